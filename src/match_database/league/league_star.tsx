import { Star } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { leagueSelectTexts } from '#/match_database/intl/league_select_texts.ts'
import type { SportDatabase } from '#/match_database/sport_database.ts'
import bars from '#/ui/theme/bar.module.css'
import styles from './league_star.module.css'

interface Props {
  database: SportDatabase
  leagueId: number
  /** Undefined until the league is known. Until then the star can only remove the league. */
  name: string | undefined
}

/** The star that adds the league to the user's own leagues, or removes it. */
export function LeagueStar({ database, leagueId, name }: Props) {
  const texts = useTexts(leagueSelectTexts)
  const service = useService(database.matches.selectedLeagues)
  const isSelected = useSubject(service.leagueListController).some(({ id }) => id === leagueId)
  return (
    <button
      type="button"
      className={`${bars.iconButton} ${styles.star}`}
      aria-label={texts.maDaLeagueSelectMarkTitle}
      aria-pressed={isSelected}
      onClick={() =>
        name === undefined ? service.remove(leagueId) : service.toggle({ id: leagueId, shortName: name })
      }
    >
      <Star size={22} />
    </button>
  )
}
