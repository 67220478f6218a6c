/*
 * Lists four facts about a team as lines of title and value under a section header. A fact that is
 * missing or holds only spaces is shown as "-", so the number of lines stays the same.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { SectionHeader } from '#/match/view/section_header.tsx'
import { teamTexts } from '#/match_detail/intl/team_texts.ts'
import styles from './team_base_info_view.module.css'

interface Props {
  city?: string
  stadium?: string
  coach?: string
  /** When the team was founded or joined its league. */
  since: { readonly title: string; readonly value?: string }
}

/** The basic facts about a team. */
export function TeamBaseInfoView({ city, stadium, coach, since }: Props) {
  const texts = useTexts(teamTexts)
  // The titles also serve as React keys, so the four must differ.
  const facts = [
    [texts.maDeTeamHomepageCity, city],
    [texts.maDeTeamHomepageHome, stadium],
    [since.title, since.value],
    [texts.maDeTeamHomepageCoach, coach],
  ]
  return (
    <section>
      <SectionHeader look="band">{texts.maDeTeamHomePageTabInformationTitleOfTeam}</SectionHeader>
      <div className={styles.facts}>
        {facts.map(([title, value]) => (
          <p key={title}>{`${title}: ${value?.trim() || '-'}`}</p>
        ))}
      </div>
    </section>
  )
}
