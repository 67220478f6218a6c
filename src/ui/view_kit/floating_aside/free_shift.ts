/** The upper and the lower edge, in pixels from the top of the screen. */
export interface Span {
  readonly top: number
  readonly bottom: number
}

/**
 * How far something that floats has to move down, or up if negative, so that it covers none of the controls. It takes
 * the nearest free place within the bounds. Nothing if there is none.
 */
export function freeShift(floating: Span, controls: readonly Span[], bounds: Span): number | undefined {
  const height = floating.bottom - floating.top
  const places = [floating.top, ...controls.flatMap(({ top, bottom }) => [top - height, bottom])]
  const free = places.filter(
    (place) =>
      (place === floating.top || (place >= bounds.top && place + height <= bounds.bottom)) &&
      controls.every(({ top, bottom }) => bottom <= place || top >= place + height),
  )
  return free.map((place) => place - floating.top).sort((one, other) => Math.abs(one) - Math.abs(other))[0]
}
