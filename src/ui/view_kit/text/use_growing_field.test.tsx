import { useState } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { useGrowingField } from '#/ui/view_kit/text/use_growing_field.ts'

afterEach(() => void vi.restoreAllMocks())

function Chat() {
  const [text, setText] = useState('')
  const field = useGrowingField()
  return (
    <>
      <textarea
        ref={field}
        style={{ boxSizing: 'border-box', border: '10px solid' }}
        rows={1}
        value={text}
        onChange={({ target }) => setText(target.value)}
      />
      <button type="button" onClick={() => setText('')}>
        send
      </button>
    </>
  )
}

test('without `field-sizing`, a field grows while the user types and shrinks after the text was sent', async () => {
  vi.spyOn(CSS, 'supports').mockReturnValue(false)
  mount(<Chat />)
  const field = page.getByRole('textbox')
  await expect.element(field).toBeVisible()
  const { clientHeight } = field.element()
  await field.fill('first\nsecond\nthird')
  await expect.poll(() => field.element().clientHeight).toBeGreaterThan(2 * clientHeight)
  expect(field.element().scrollHeight).toBe(field.element().clientHeight)
  await userEvent.click(page.getByText('send'))
  await expect.poll(() => field.element().clientHeight).toBe(clientHeight)
})
