import { useTexts } from '#/core/intl/texts.ts'
import { SectionHeader } from '#/match/view/section_header.tsx'
import { teamTexts } from '#/match_detail/intl/team_texts.ts'
import styles from './team_honor_view.module.css'

export interface TeamHonorModel {
  readonly name: string
  /** The seasons in which the team won this title. */
  readonly seasons: readonly string[]
}

/** The titles that a team has won, with their seasons. */
export function TeamHonorView({ honors }: { honors: readonly TeamHonorModel[] }) {
  const texts = useTexts(teamTexts)
  return (
    <section>
      <SectionHeader look="band">{texts.maDeTeamHomePageTabHonorTitle}</SectionHeader>
      {honors.map(({ name, seasons }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two honours may lack a name.
        <div key={index}>
          <h3 className={styles.honor}>
            <span className={styles.name}>{name}</span>
            {`${seasons.length}${texts.maDeTeamHomePageCount}`}
          </h3>
          <ul className={styles.seasons}>
            {seasons.map((season, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a cup may be won twice in a season.
              <li key={index}>{season}</li>
            ))}
          </ul>
        </div>
      ))}
    </section>
  )
}
