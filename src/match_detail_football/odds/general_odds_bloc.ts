/*
 * Gathers the odds on corners, cards, scores and goals of a match into one model that grows as
 * replies arrive. Each load starts its requests together, merges every successful reply into one
 * shared object and publishes it. The load itself ends when all have answered, with a failure or
 * with that object.
 */
import { Failure, type Result } from '#/framework/vq/result.ts'
import type { Loaded } from '#/framework/vq_rx_bloc/content_loader.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { LineOddsType } from '#/match_detail/type/line_odds_type.ts'
import {
  type GeneralOddsModel,
  toGeneralOddsModel,
  toPenaltyCardOddsModel,
} from '#/match_detail_football/odds/general_odds_model.ts'
import { toLetGoalOverUnderOddsModel } from '#/match_detail_football/odds/line_odds_models.ts'
import type { FootballOddsRemote } from '#/match_detail_football/service/football_odds_remote.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

type Remote = Pick<FootballOddsRemote, 'fetchLetGoalOverUnder' | 'getPenaltyCardOdds' | 'getGeneralOdds'>

/**
 * Loads the other odds with four requests. The odds of each are shown as soon as they come, even if other requests
 * fail.
 */
export class GeneralOddsBloc extends RxContentBloc<GeneralOddsModel> {
  private readonly remote: Remote
  private readonly matchId: number
  /**
   * The object that the latest load fills. It is compared by identity, so an earlier load that
   * answers late no longer publishes.
   */
  private newest: GeneralOddsModel | undefined

  constructor(remote: Remote, matchId: number) {
    super()
    this.remote = remote
    this.matchId = matchId
  }

  /** Fails if any request fails, even if there is something to show. */
  protected async getContentData(): Loaded<GeneralOddsModel> {
    const { remote, matchId } = this
    const odds: GeneralOddsModel = {}
    this.newest = odds
    const take = async <T>(asked: Promise<Result<T>>, convert: (reply: T) => GeneralOddsModel) => {
      const reply = await asked
      if (reply instanceof Failure) return reply
      Object.assign(odds, convert(reply.data))
      const hasOdds = Object.values(odds).some((market) => market !== undefined)
      // The old content is spread first, so markets of a previous load stay until a reply replaces
      // them. A market that is now `undefined` overwrites its old value too.
      if (hasOdds && this.newest === odds) this.content.next({ ...this.content.value, ...odds })
      return reply
    }
    // An empty list of companies becomes `undefined`, so it doesn't count as odds in `take`.
    const corners = async (type: LineOddsType, name: 'cornerLetGoalOdds' | 'cornerOverUnderOdds') =>
      take(remote.fetchLetGoalOverUnder(matchId, type, { isCorner: true }), ({ companies }) => ({
        [name]: companies.length > 0 ? companies.map(toLetGoalOverUnderOddsModel) : undefined,
      }))
    const replies = await Promise.all([
      corners(OddsType.asian, 'cornerLetGoalOdds'),
      corners(OddsType.overUnder, 'cornerOverUnderOdds'),
      take(remote.getPenaltyCardOdds(matchId), ({ items: [first] }) => ({
        penaltyCardOdds: first && toPenaltyCardOddsModel(first),
      })),
      take(remote.getGeneralOdds(matchId), toGeneralOddsModel),
    ])
    // The first failure in the order of the requests wins, not the first to arrive.
    return replies.find((reply) => reply instanceof Failure) ?? odds
  }
}
