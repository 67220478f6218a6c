/** The upper and the lower edge, in pixels from the top of the screen. */
export interface Span {
  readonly top: number
  readonly bottom: number
}

export interface Obstacle extends Span {
  /** How bad it is to cover this. */
  readonly weight: number
}

/**
 * How far something that floats has to move down, or up if negative, so that it covers as little as possible. It takes
 * the nearest of such places within the bounds.
 */
export function freeShift(floating: Span, obstacles: readonly Obstacle[], bounds: Span): number {
  const height = floating.bottom - floating.top
  const costAt = (place: number) =>
    obstacles.reduce(
      (sum, { top, bottom, weight }) => (bottom <= place || top >= place + height ? sum : sum + weight),
      0,
    )
  const places = obstacles
    .flatMap(({ top, bottom }) => [top - height, bottom])
    .filter((place) => place >= bounds.top && place + height <= bounds.bottom)
  const [best] = [floating.top, ...places]
    .map((place) => ({ shift: place - floating.top, cost: costAt(place) }))
    .sort((one, other) => one.cost - other.cost || Math.abs(one.shift) - Math.abs(other.shift))
  return best!.shift
}
