import { useTexts } from '#/core/intl/texts.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { IMatchRemoteService } from '#/match/service/match_remote_service.ts'
import { LiveScoreBloc } from '#/match_score/live/live_score_bloc.ts'
import { SportMainPage } from '#/match_score/main/sport_main_page.tsx'
import { scoreServicesOf } from '#/match_score/score_services.ts'
import { basketballSportList } from '#/match_score_basketball/basketball_sport_list.ts'
import { matchScoreBasketballTexts } from '#/match_score_basketball/intl/match_score_basketball_texts.ts'

export function BasketballScoreMainPage({ isDisableTitle }: { isDisableTitle?: boolean }) {
  const texts = useTexts(matchScoreBasketballTexts)
  const bloc = useBloc(
    (it) =>
      new LiveScoreBloc(
        basketballSportList,
        scoreServicesOf(it, basketballSportList),
        it.getRequired(IStorage),
        it.getRequired(IMatchRemoteService),
      ),
  )
  const title = isDisableTitle ? undefined : texts.maScBaScoreMainPageTitle
  return <SportMainPage sport={basketballSportList} bloc={bloc} title={title} />
}
