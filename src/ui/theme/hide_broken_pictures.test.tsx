import { expect, test, vi } from 'vitest'
import { mount } from '#/framework/vq/mount.tsx'
import { hideBrokenPictures } from '#/ui/theme/hide_broken_pictures.ts'

const pixel = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw=='

test('when the network is back, the pictures that have failed load again, and no others', async () => {
  hideBrokenPictures()
  const [load, fail, failInOneSize] = [vi.fn(), vi.fn(), vi.fn()]
  mount(
    <>
      <img src={pixel} alt="" onLoad={load} />
      <img src="data:image/gif;base64," alt="" onError={fail} />
      <img srcSet="data:image/gif;base64, 3x" alt="" onError={failInOneSize} />
    </>,
  )
  const loads = () => [load, fail, failInOneSize].map(({ mock }) => mock.calls.length)
  await expect.poll(loads).toEqual([1, 1, 1])
  dispatchEvent(new Event('online'))
  await expect.poll(loads).toEqual([1, 2, 2])
})
