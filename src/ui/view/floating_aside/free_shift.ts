/** The upper and the lower edge, in pixels from the top of the screen. */
export interface Span {
  readonly top: number
  readonly bottom: number
}

/**
 * How far something that floats has to move down, or up if negative, so that it covers none of the controls. It takes
 * the nearest free place within the bounds. If there is none, it stays.
 */
export function freeShift(floating: Span, controls: readonly Span[], bounds: Span): number {
  const height = floating.bottom - floating.top
  const places = [floating.top, ...controls.flatMap(({ top, bottom }) => [top - height, bottom])]
  const free = places.filter(
    (place) =>
      (place === floating.top || (place >= bounds.top && place + height <= bounds.bottom)) &&
      controls.every(({ top, bottom }) => bottom <= place || top >= place + height),
  )
  const shifts = free.map((place) => place - floating.top)
  return shifts.reduce(
    (nearest, shift) => (Math.abs(shift) < Math.abs(nearest) ? shift : nearest),
    shifts[0] ?? 0,
  )
}
