import { ChevronRight } from 'lucide-react'
import { memo, useRef } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { hubTexts } from '#/hub/intl/hub_texts.ts'
import type { MatchInfoModel } from '#/hub/main/match_info_model.ts'
import { KickOff, MatchOutcome } from '#/match/view/match_line.tsx'
import { BasketballMatchDetail } from '#/pages/match_detail_basketball.ts'
import { FootballMatchDetail } from '#/pages/match_detail_football.ts'
import { MatchDetailTabType } from '#/pages/type/match_detail_tab_type.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './hot_match_strip.module.css'

const mostExperts = 10

/** The hot matches as cards side by side. Without a match, an empty card keeps their room. */
export const HotMatchStrip = memo(({ matches }: { matches: readonly MatchInfoModel[] }) => {
  const thumb = useRef<HTMLSpanElement>(null)
  return (
    <div className={styles.strip} style={{ '--count': matches.length }}>
      <div
        className={styles.cards}
        onScroll={({ currentTarget: { scrollLeft, scrollWidth, clientWidth } }) => {
          thumb.current?.style.setProperty('--way', String(scrollLeft / (scrollWidth - clientWidth)))
        }}
      >
        {matches.map((match) => (
          <HotMatchCard key={`${match.sportsType} ${match.scheduleId}`} match={match} />
        ))}
        {matches.length === 0 && <span className={styles.card} />}
      </div>
      {matches.length > 1 && (
        <div className={styles.track}>
          <span ref={thumb} className={styles.thumb} />
        </div>
      )}
    </div>
  )
})

const matchPage = ({ sportsType, scheduleId: matchId }: MatchInfoModel) =>
  sportsType === SportsType.football
    ? new FootballMatchDetail({ matchId, defaultTab: MatchDetailTabType.information })
    : new BasketballMatchDetail({ matchId })

function HotMatchCard({ match }: { match: MatchInfoModel }) {
  const texts = useTexts(hubTexts)
  return (
    <PageLink
      className={styles.card}
      style={{ '--league': match.sclassColor }}
      page={matchPage(match)}
      onOpen={() => UmengEventHelper.addEvent(UmengEventType.hubHotMatch)}
    >
      <span className={styles.about}>
        <span className={styles.league}>{match.sclassName}</span>
        {match.matchTime && <KickOff matchTime={match.matchTime} />}
        {match.infoCatNum > 0 && (
          <span className={styles.briefing}>{texts.hubInternalNews(match.infoCatNum)}</span>
        )}
      </span>
      <span className={styles.teams}>
        <FittingText hasTwoLines>{match.homeTeam}</FittingText>
        <MatchOutcome match={match} />
        <FittingText hasTwoLines>{match.awayTeam}</FittingText>
      </span>
      <span className={styles.experts}>
        {match.headerPicList.length > 0 && (
          <span className={styles.faces}>
            {match.headerPicList.slice(0, mostExperts).map((path, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: several experts may have the same picture.
              <UserPicture key={`${index} ${path}`} path={path} size="calc(18 * var(--u))" />
            ))}
          </span>
        )}
        <span className={styles.expertCount}>{texts.hubMainProspectArticleLabel(match.newsNum)}</span>
        <ChevronRight />
      </span>
    </PageLink>
  )
}
