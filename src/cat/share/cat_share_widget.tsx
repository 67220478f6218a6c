/*
 * Lays out a briefing as a card to be shared as a picture: the app's name and slogan, the match,
 * then the title and text of the entry. It loads no briefing data itself; the match, texts, link
 * and app details come in as props.
 */
import { catTexts } from '#/cat/intl/cat_texts.ts'
import { TeamLogo } from '#/cat/match/team_logo.tsx'
import type { MatchModel } from '#/cat/model/cat_models.ts'
import { kickOffText, scoreText } from '#/cat/share/match_texts.ts'
import { QrCode } from '#/cat/share/qr_code.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import styles from './cat_share_widget.module.css'

interface Props {
  match: MatchModel
  title: string
  content: string
  /**
   * Without a link, or with an empty one, the card has no QR code.
   */
  shareLink?: string
  appName: string
  appIcon?: string
}

/** The picture that is shared of a briefing. It is light even while the app is dark. */
export function CatShareWidget({ match, title, content, shareLink, appName, appIcon }: Props) {
  const texts = useTexts(catTexts)
  // The app's icon, the QR code and the league are left out when their value is missing. The line
  // for the kick-off stays in place, empty if the match has no time.
  return (
    <article className={styles.card} data-theme="light">
      <header className={styles.app}>
        {appIcon && <img src={appIcon} alt="" width={40} height={40} />}
        <div className={styles.names}>
          <p className={styles.appName}>{appName}</p>
          <p className={styles.slogan}>{texts.catShareAppDesc}</p>
        </div>
        {shareLink && <QrCode text={shareLink} />}
      </header>
      <div className={styles.match}>
        <Team name={match.homeTeam} flag={match.homeTeamFlag} />
        <div className={styles.middle}>
          {match.leagueName && <p>{match.leagueName}</p>}
          <p>{kickOffText(match)}</p>
          <p className={styles.score}>{scoreText(match)}</p>
        </div>
        <Team name={match.awayTeam} flag={match.awayTeamFlag} />
      </div>
      <h1 className={styles.title}>{title}</h1>
      <p className={styles.content}>{content}</p>
      <footer className={styles.more}>{texts.catShareMoreInfo}</footer>
    </article>
  )
}

/**
 * TeamLogo keeps a box of 30 pixels even without a badge, so the name of a team that has none
 * stays level with the other one.
 */
const Team = ({ name, flag }: { name: string; flag?: string }) => (
  <div className={styles.team}>
    <TeamLogo flag={flag} size={30} />
    <p>{name}</p>
  </div>
)
