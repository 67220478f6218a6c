/*
 * Connects the shared schedule page to football: its sport list, its texts, its filter and the
 * advert for results. The route decides just the list type that is shown first.
 */
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'
import { ScheduleListPage } from '#/match_score/schedule/schedule_list_page.tsx'
import { footballSportList } from '#/match_score_football/football_sport_list.ts'
import { matchScoreFootballTexts } from '#/match_score_football/intl/match_score_football_texts.ts'
import { openScheduleFilter } from '#/match_score_football/view/filter/open_filter.tsx'

interface Props {
  defaultScheduleListType: FootballScheduleListType
}

export function FootballScheduleListPage({ defaultScheduleListType }: Props) {
  const texts = useTexts(matchScoreFootballTexts)
  // The adverts come from a subject of the app's configuration, so the page can draw before they
  // are there. Until then `advertList?.topSoccerResult` is `undefined` and the list page gets no
  // advert.
  const advertList = useSubject(useService(IAppConfigService).advertList)
  return (
    <ScheduleListPage
      sport={footballSportList}
      title={texts.maScFoScheduleListPageTitle}
      topTips={texts.maScFoScheduleListTopTips}
      advert={advertList?.topSoccerResult}
      defaultScheduleListType={defaultScheduleListType}
      openFilter={openScheduleFilter}
    />
  )
}
