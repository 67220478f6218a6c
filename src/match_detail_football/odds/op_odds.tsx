/*
 * Connects the shared widget for win, draw and loss odds to the football requests. The bloc gets
 * two functions, one for the list of bookmakers and one for the history of a line, together with
 * the storage and a key for the chosen bookmakers. The same component serves both tabs, and
 * `isKelly` picks the list and the key.
 */
import { HttpService } from '#/core/http/http_service.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { footballMatches } from '#/match/football_matches.ts'
import { useMatchPage } from '#/match_detail/match_page.ts'
import { matchStorageKey } from '#/match_detail/match_storage_key.ts'
import { priceLook } from '#/match_detail/odds/odds_look.ts'
import { MatchDetailOpOddsBloc } from '#/match_detail/odds/op_odds_bloc.ts'
import { OpOddsWidget } from '#/match_detail/odds/op_odds_widget.tsx'
import { FootballOddsRemote } from '#/match_detail_football/service/football_odds_remote.ts'

/**
 * The odds on the winner, or the Kelly figures. The user's choice of bookmakers is stored for each of them separately.
 */
export function OpOdds({ isKelly = false }: { isKelly?: boolean }) {
  const { matchId } = useMatchPage()
  const remote = useBloc((it) => new FootballOddsRemote(HttpService.createHttpClient(it)))
  const bloc = useBloc(
    (it) =>
      new MatchDetailOpOddsBloc(
        {
          // `isKelly` matters for the list alone. The history is requested in the same way in both
          // modes.
          companies: () => remote.fetchOpOdds(matchId, isKelly),
          history: (oddsId) => remote.fetchOpDetailOdds(matchId, oddsId),
        },
        it.getRequired(IStorage),
        matchStorageKey(footballMatches, `football${isKelly ? 'Kelly' : 'WinDrawLoss'}CompanyIds`),
      ),
  )
  return <OpOddsWidget bloc={bloc} look={priceLook} />
}
