import { createElement, type ReactNode } from 'react'
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { Ioc } from '#/framework/vq/object_container.ts'
import { ServicesContext } from '#/framework/vq/use_service.ts'
import { wait } from '#/framework/vq/wait.ts'
import { viewPicture } from '#/platform/view_picture.ts'

/** How long to wait after the view was drawn. Only then does it ask for some things, such as the app's icon. */
const settleMs = 100
const longestLoadMs = 5000
/** In device pixels for each CSS pixel. With fewer, phones can't read a small QR code on the picture. */
const leastDensity = 3

/**
 * Draws a view outside the screen, in its natural size, and returns it as a PNG. Images that don't load in time leave a
 * gap.
 */
export async function pictureOfView(view: ReactNode): Promise<Uint8Array> {
  const stage = document.body.appendChild(document.createElement('div'))
  stage.inert = true
  stage.style.cssText = 'position: fixed; right: 100%; width: max-content'
  const root = createRoot(stage)
  try {
    flushSync(() => root.render(createElement(ServicesContext, { value: Ioc.container }, view)))
    await wait(settleMs)
    const pictures = [...stage.querySelectorAll('img')]
    await Promise.race([Promise.allSettled(pictures.map((it) => it.decode())), wait(longestLoadMs)])
    // Taking the picture would wait for the missing images once more, so they are removed.
    for (const picture of pictures) if (!picture.complete) picture.removeAttribute('src')
    return await viewPicture.take(stage.firstElementChild as HTMLElement, leastDensity)
  } finally {
    root.unmount()
    stage.remove()
  }
}
