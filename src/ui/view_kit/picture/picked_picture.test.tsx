import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { IToastService } from '#/core/contract/toast_service.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { imagePicker } from '#/platform/image_picker.ts'
import { disturb } from '#/platform/port.ts'
import { PickedPicture } from '#/ui/view_kit/picture/picked_picture.tsx'

async function photo(width: number, height: number): Promise<File> {
  const canvas = new OffscreenCanvas(width, height)
  canvas.getContext('2d')!.fillRect(0, 0, width, height)
  return new File([await canvas.convertToBlob()], 'goal.PNG', { type: 'image/png' })
}

const picked = vi.fn<(picture: File) => void>()
function Form() {
  const [picture, setPicture] = useState<File>()
  return (
    <PickedPicture
      picture={picture}
      onPicked={(file) => {
        picked(file)
        setPicture(file)
      }}
    />
  )
}

test('a picture is scaled before it is passed on; a file that isn’t a picture is refused with a message', async () => {
  const show = vi.fn()
  mount(<Form />, { services: servicesOf([IToastService, { show }]) })
  const add = page.getByRole('button', { name: '添加图片' })

  disturb(imagePicker, 'pick', { answer: new File(['%PDF'], 'a.jpg', { type: 'image/jpeg' }) })
  await add.click()
  await vi.waitFor(() => expect(show).toHaveBeenCalledWith('这张图片无法读取，请换一张', expect.anything()))
  expect(picked).not.toHaveBeenCalled()

  disturb(imagePicker, 'pick', { answer: await photo(4000, 1000) })
  await add.click()
  await expect.element(add).not.toBeInTheDocument()
  const [file] = picked.mock.lastCall!
  expect([file.name, file.type]).toEqual(['goal.jpg', 'image/jpeg'])
  const { width, height } = await createImageBitmap(file)
  expect([width, height]).toEqual([1600, 400])
  await vi.waitFor(() => expect(document.querySelector('img')!.naturalWidth).toBe(1600))
})
