import { BrainCircuit, Sparkles } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { teamPictureAddress } from '#/match/helper/team_picture_address.ts'
import { TeamPicture } from '#/match/view/team_picture.tsx'
import { wholeWebPage } from '#/pages/web.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { HtmlView } from '#/ui/view_kit/html/html_view.tsx'
import { HighlightedText } from '#/ui/view_kit/text/highlighted_text.tsx'
import { vipMatchTexts } from '#/wallet/intl/vip_match_texts.ts'
import type { AiPredictModel } from '#/wallet/vip_match/vip_match_models.ts'
import styles from './ai_prediction.module.css'

export function AiPrediction({ prediction }: { prediction: AiPredictModel }) {
  const texts = useTexts(vipMatchTexts)
  const { avgWinRate, tips, homeTeam, homeTeamFlag, awayTeam, awayTeamFlag, homeScore, awayScore } =
    prediction
  return (
    <section className={styles.card}>
      <header className={styles.header}>
        <BrainCircuit size={18} />
        <h2>{texts.meMatchVipAIPredict}</h2>
        {avgWinRate && (
          <span className={styles.rate}>
            <HighlightedText highlighted={avgWinRate}>
              {texts.meMatchVipAIPredictWinRate(avgWinRate)}
            </HighlightedText>
          </span>
        )}
        {tips && <HtmlView html={tips} writtenBy="server" className={styles.tips} />}
      </header>
      <div className={styles.teams}>
        <span>{homeTeam}</span>
        <TeamPicture address={teamPictureAddress(SportsType.football, homeTeamFlag)} size={24} />
        <b>{`${homeScore ?? ''} - ${awayScore ?? ''}`}</b>
        <TeamPicture address={teamPictureAddress(SportsType.football, awayTeamFlag)} size={24} />
        <span>{awayTeam}</span>
      </div>
      <div className={styles.content}>
        {prediction.predictContent.map((html, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two entries may be the same, and their order never changes.
          <HtmlView key={index} html={html} writtenBy="server" className={styles.line} />
        ))}
        <Sparkles className={styles.watermark} />
      </div>
      <PageLink className={styles.more} page={wholeWebPage('/vip')}>
        {texts.meMatchVipAIPredictMore}
      </PageLink>
    </section>
  )
}
