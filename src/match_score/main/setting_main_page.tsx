import { useState } from 'react'
import { ISportsService } from '#/core/contract/sports_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { EmbeddedPage } from '#/framework/vq_router2/embedded_page.tsx'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import { MatchScoreBasketballSetting } from '#/pages/match_score_basketball.ts'
import { MatchScoreFootballSetting } from '#/pages/match_score_football.ts'
import { MultipageContainer } from '#/ui/view_kit/list/multipage_container.tsx'

const sports = [SportsType.football, SportsType.basketball] as const

/**
 * The settings of the score lists. Looking at the other sport's settings doesn't change the current sport of the app.
 */
export function SettingMainPage() {
  const texts = useTexts(matchScoreTexts)
  const { currentSportsType } = useService(ISportsService)
  const [sport, setSport] = useState(() => currentSportsType.value)
  return (
    <MultipageContainer
      look="largen"
      pages={sports}
      value={sport}
      onTap={setSport}
      titleBuilder={(page) =>
        page === SportsType.football ? texts.maScFootballText : texts.maScBasketballText
      }
    >
      {(page) => {
        const Page = page === SportsType.football ? MatchScoreFootballSetting : MatchScoreBasketballSetting
        return <EmbeddedPage page={new Page({ isDisableTitle: true })} />
      }}
    </MultipageContainer>
  )
}
