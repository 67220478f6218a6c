import { definePort } from '#/platform/port.ts'

export interface ViewPicturePort {
  /**
   * Makes a PNG picture of an element. The element may be outside of the visible area, but needs a size. The picture is
   * as sharp as the screen, and has at least `leastDensity` dots for each CSS pixel in both directions.
   */
  take(element: HTMLElement, leastDensity?: number): Promise<Uint8Array<ArrayBuffer>>
}

/** A phone's web view can draw the picture just as a browser can. */
const byDrawing = (): ViewPicturePort => ({
  take: async (element, leastDensity) =>
    (await import('#/platform/browser/draw_view.ts')).drawView(element, leastDensity),
})

export const viewPicture = definePort<ViewPicturePort>({
  name: 'viewPicture',
  phone: byDrawing,
  browser: byDrawing,
})
