import { definePort } from '#/platform/port.ts'

export interface ViewPicturePort {
  /**
   * The element as it looks, as PNG. It may lie off the screen, but must be laid out. The picture is as sharp as the
   * screen, and has at least so many dots for each pixel.
   */
  take(element: HTMLElement, leastDensity?: number): Promise<Uint8Array<ArrayBuffer>>
}

/** The phone's web view draws as a browser does. */
const byDrawing = (): ViewPicturePort => ({
  take: async (element, leastDensity) =>
    (await import('#/platform/browser/draw_view.ts')).drawView(element, leastDensity),
})

export const viewPicture = definePort<ViewPicturePort>({
  name: 'viewPicture',
  phone: byDrawing,
  browser: byDrawing,
})
