/** The matches that a list is narrowed to by how far they have come. */
export enum MatchStatusSelectType {
  all = 'all',
  notStarted = 'notStarted',
  playing = 'playing',
  end = 'end',
}

export namespace MatchStatusSelectType {
  /** In both sports 0 is to come, -1 is over, what is above runs, and what is below was called off. */
  export const isSelected = (type: MatchStatusSelectType, status: number): boolean =>
    type === MatchStatusSelectType.all || type === kindOf(status)
}

function kindOf(status: number): MatchStatusSelectType | undefined {
  if (status > 0) return MatchStatusSelectType.playing
  if (status === 0) return MatchStatusSelectType.notStarted
  return status === -1 ? MatchStatusSelectType.end : undefined
}
