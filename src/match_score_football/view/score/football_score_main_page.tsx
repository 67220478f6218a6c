import { useRef } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { IMatchRemoteService } from '#/match/service/match_remote_service.ts'
import { LiveScoreBloc } from '#/match_score/live/live_score_bloc.ts'
import { SportMainPage } from '#/match_score/main/sport_main_page.tsx'
import { scoreServicesOf } from '#/match_score/score_services.ts'
import { footballSportList } from '#/match_score_football/football_sport_list.ts'
import { matchScoreFootballTexts } from '#/match_score_football/intl/match_score_football_texts.ts'
import { MatchSettingGuide } from '#/match_score_football/view/score/match_setting_guide.tsx'

export function FootballScoreMainPage({ isDisableTitle }: { isDisableTitle?: boolean }) {
  const texts = useTexts(matchScoreFootballTexts)
  const bloc = useBloc(
    (it) =>
      new LiveScoreBloc(
        footballSportList,
        scoreServicesOf(it, footballSportList),
        it.getRequired(IStorage),
        it.getRequired(IMatchRemoteService),
      ),
  )
  const settingButton = useRef<HTMLButtonElement>(null)
  const title = isDisableTitle ? undefined : texts.maScFoScoreMainPageTitle
  return (
    <>
      <SportMainPage sport={footballSportList} bloc={bloc} title={title} settingButton={settingButton} />
      <MatchSettingGuide button={settingButton} />
    </>
  )
}
