/*
 * Joins the football score page with the guide that points at its settings button. Both get the
 * same ref: the page receives it as `settingButton`, and the guide reads the element from it. The
 * ref is null until a button is attached, so the guide must cope with that.
 */
import { useRef } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { SportMainPage } from '#/match_score/main/sport_main_page.tsx'
import { footballSportList } from '#/match_score_football/football_sport_list.ts'
import { matchScoreFootballTexts } from '#/match_score_football/intl/match_score_football_texts.ts'
import { MatchSettingGuide } from '#/match_score_football/view/score/match_setting_guide.tsx'

export function FootballScoreMainPage({ isDisableTitle }: { isDisableTitle?: boolean }) {
  const texts = useTexts(matchScoreFootballTexts)
  const settingButton = useRef<HTMLButtonElement>(null)
  const title = isDisableTitle ? undefined : texts.maScFoScoreMainPageTitle
  return (
    <>
      <SportMainPage sport={footballSportList} title={title} settingButton={settingButton} />
      <MatchSettingGuide button={settingButton} />
    </>
  )
}
