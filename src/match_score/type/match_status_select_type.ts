/** Which matches a list shows, depending on their state. */
export enum MatchStatusSelectType {
  all = 'all',
  notStarted = 'notStarted',
  playing = 'playing',
  end = 'end',
}

export namespace MatchStatusSelectType {
  /**
   * In both sports, status 0 means "not started" and -1 means "ended". A match with a higher status is running. One
   * with a lower status was called off.
   */
  export const isSelected = (type: MatchStatusSelectType, status: number): boolean =>
    type === MatchStatusSelectType.all || type === kindOf(status)
}

function kindOf(status: number): MatchStatusSelectType | undefined {
  if (status > 0) return MatchStatusSelectType.playing
  if (status === 0) return MatchStatusSelectType.notStarted
  return status === -1 ? MatchStatusSelectType.end : undefined
}
