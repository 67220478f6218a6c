/*
 * Shows the odds on the winner for the match that the surrounding page has open. The widget makes
 * a remote and gives its bloc two loaders, one for the list of odds and one for the history of a
 * single entry, and both turn a reply into the models that the shared odds widget draws. The bloc
 * also receives the storage and a key built from the basketball matches.
 */
import { IAppService } from '#/core/contract/app_service.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { basketballMatches } from '#/match/basketball_matches.ts'
import { useMatchPage } from '#/match_detail/match_page.ts'
import { matchStorageKey } from '#/match_detail/match_storage_key.ts'
import type { OddsLook } from '#/match_detail/odds/odds_look.ts'
import { MatchDetailOpOddsBloc } from '#/match_detail/odds/op_odds_bloc.ts'
import { OpOddsWidget } from '#/match_detail/odds/op_odds_widget.tsx'
import { toOpOddsDetailModel, toOpOddsModel } from '#/match_detail_basketball/odds/odds_models.ts'
import { BasketballOddsRemote } from '#/match_detail_basketball/service/basketball_odds_remote.ts'

/** Basketball has no draws, so there are only two prices. */
const look: OddsLook = { places: ['home', 'away'] }

/** The odds on the winner. */
export function BasketballOpOddsWidget() {
  const { matchId } = useMatchPage()
  const { languageType } = useService(IAppService)
  const remote = useBloc((it) => new BasketballOddsRemote(HttpService.createHttpClient(it)))
  const bloc = useBloc(
    (it) =>
      new MatchDetailOpOddsBloc(
        {
          // Until a language is set, the request goes out in Mandarin. `dataOrThrow` turns a
          // failed reply into a rejected promise.
          async companies() {
            const reply = await remote.fetchOpOdds(languageType.value ?? LanguageType.mandarin, matchId)
            return dataOrThrow(reply).details.map(toOpOddsModel)
          },
          // No language is sent here, unlike in `companies`.
          async history(oddsId) {
            return dataOrThrow(await remote.fetchOpOddsDetail(matchId, oddsId)).details.map(
              toOpOddsDetailModel,
            )
          },
        },
        it.getRequired(IStorage),
        matchStorageKey(basketballMatches, 'basketballWinDrawLossCompanyIds'),
      ),
  )
  return <OpOddsWidget bloc={bloc} look={look} />
}
