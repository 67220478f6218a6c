import { MatchStateKind } from '#/match_detail/type/match_state_kind.ts'

/** A line on a match that was played, and how the match ended against it. */
export interface PanKouResultModel {
  readonly panKou: number
  /** The result in the words of the server. */
  readonly result: string
  /**
   * The part of the match that the line is about. It is undefined if the app doesn't know the server's number for it.
   */
  readonly kind: MatchStateKind | undefined
}

/** The fields that the messages of both sports share. */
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
