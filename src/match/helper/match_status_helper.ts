const stopped = '#fe3b18'
const paused = '#53a6f3'
const playing = '#519607'

/** In both sports a negative code is an end of some kind: played out or called off. */
export const isOver = (status: number): boolean => status < 0

/** The same in light and dark. A match that has not started has no colour of its own. */
export function matchStatusColor(
  status: number,
  half: number,
  playingColor: string = playing,
): string | undefined {
  if (isOver(status)) return stopped
  if (status === 0) return undefined
  return status === half ? paused : playingColor
}
