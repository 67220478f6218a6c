const stopped = '#fe3b18'
const paused = '#53a6f3'
const playing = '#519607'

/** In both sports, a negative status means that the match was played to the end or called off. */
export const isOver = (status: number): boolean => status < 0

/** The colour is the same on light and dark pages. A match that has not started has no colour of its own. */
export function matchStatusColor(
  status: number,
  half: number,
  playingColor: string = playing,
): string | undefined {
  if (isOver(status)) return stopped
  if (status === 0) return undefined
  return status === half ? paused : playingColor
}
