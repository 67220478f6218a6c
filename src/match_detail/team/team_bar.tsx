/*
 * Draws the back button at once and adds the team's picture and name when the headline is there.
 * The subject `isFolded` drives the `data-shown` attribute, so the style sheet can show or hide
 * the title.
 */
import type { SeededSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { TeamPicture } from '#/match/view/team_picture.tsx'
import type { TeamHeadline } from '#/match_detail/team/team_header_info_view.tsx'
import { BackButton } from '#/ui/view_kit/page/app_bar.tsx'
import styles from './team_bar.module.css'

interface Props {
  headline?: TeamHeadline
  /**
   * A length in pixels, handed to the style sheet as `--fades-over`.
   */
  fadesOver: number
  isFolded: SeededSubject<boolean>
}

/** The bar of a team's page. The team's name appears in it while the header folds. */
export function TeamBar({ headline, fadesOver, isFolded }: Props) {
  const isShown = useSubject(isFolded)
  return (
    <header className={styles.bar}>
      <BackButton />
      {headline && (
        <h1 className={styles.title} data-shown={isShown} style={{ '--fades-over': `${fadesOver}px` }}>
          <TeamPicture address={headline.picture} size={24} />
          <span className={styles.name}>{headline.name}</span>
        </h1>
      )}
    </header>
  )
}
