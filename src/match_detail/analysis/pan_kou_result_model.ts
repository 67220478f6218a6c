import { MatchStateKind } from '#/match_detail/type/match_state_kind.ts'

/** A line on a match that has been played, and how it ended. */
export interface PanKouResultModel {
  readonly panKou: number
  /** In the words of the server. */
  readonly result: string
  /** Nothing where the server names a period that nobody knows. */
  readonly kind: MatchStateKind | undefined
}

/** As the messages of both sports have it. */
export interface PanKouResultMessage {
  readonly kind: number
  readonly panKou: number
  readonly result: string
}

const none: PanKouResultMessage = { kind: MatchStateKind.full, panKou: 0, result: '' }

export function toPanKouResultModel(message: PanKouResultMessage = none): PanKouResultModel {
  const { panKou, result, kind } = message
  return { panKou, result, kind: MatchStateKind.of(kind) }
}
