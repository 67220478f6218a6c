import { useRef, useState } from 'react'
import { OpenUrl } from '#/core/config/open_url.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { ISportsService } from '#/core/contract/sports_service.ts'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { EmbeddedPage } from '#/framework/vq_router2/embedded_page.tsx'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import { MatchScoreBasketballScoreMain } from '#/pages/match_score_basketball.ts'
import { MatchScoreFootballScoreMain } from '#/pages/match_score_football.ts'
import { isDarkMode } from '#/ui/theme/theme_mode.ts'
import { MultipageContainer } from '#/ui/view_kit/list/multipage_container.tsx'
import { useWhenUnseen } from '#/ui/view_kit/visibility/use_when_unseen.ts'
import { WebPage } from '#/ui/web/router.tsx'
import styles from './score_main_page.module.css'

const calculator = 'calculator'
const titleKeys = {
  [SportsType.football]: 'maScFootballText',
  [SportsType.basketball]: 'maScBasketballText',
  [calculator]: 'maScCaiPText',
} as const
const sports = [SportsType.football, SportsType.basketball] as const

/**
 * The scores of both sports, under one row of titles. The sport that the user chooses here is the current sport of the
 * app. Only its live list is kept up to date.
 */
export function ScoreMainPage() {
  const texts = useTexts(matchScoreTexts)
  const sportsService = useService(ISportsService)
  const sport = useSubject(sportsService.currentSportsType)
  const { isOpenJcCalculator } = useOpenControl()
  const appService = useService(IAppService)
  const titles = useRef<HTMLDivElement>(null)
  const isOffered = isOpenJcCalculator && !appService.isAppStoreChannel()
  const hasCalculator = useWhenUnseen(titles, isOffered, sport) && isOffered
  const [isCalculator, setIsCalculator] = useState(false)
  if (isCalculator && !hasCalculator) setIsCalculator(false)

  function choose(page: keyof typeof titleKeys) {
    setIsCalculator(page === calculator)
    if (page === calculator) UmengEventHelper.addEvent(UmengEventType.scoreCalculator)
    else if (page !== sport) sportsService.setCurrentSportsType(page)
  }
  return (
    <MultipageContainer
      titles={titles}
      look="arcIndicator"
      pages={hasCalculator ? [...sports, calculator] : sports}
      value={isCalculator ? calculator : sport}
      onTap={choose}
      titleBuilder={(page) => texts[titleKeys[page]]}
    >
      {(page) => {
        if (page === calculator) return <Calculator />
        const Page =
          page === SportsType.football ? MatchScoreFootballScoreMain : MatchScoreBasketballScoreMain
        return <EmbeddedPage page={new Page({ isDisableTitle: true })} />
      }}
    </MultipageContainer>
  )
}

function Calculator() {
  const isDark = useSubject(isDarkMode)
  const url = getMarkUri(HttpRequestUrlType.m, OpenUrl.caipPath('1', isDark))
  return (
    <div className={styles.calculator}>
      <WebPage key={url} url={url} isNoAppBar isPart />
    </div>
  )
}
