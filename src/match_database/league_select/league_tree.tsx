/*
 * Draws the index of one sport as rows that open and close. LeagueTree keeps the ids of the open
 * continents and countries, and filters the flat lists of the index by continentId and countryId
 * when a row is open. LeagueRows draws the leagues of an open country and follows the user's own
 * leagues, so that each mark button shows the current state.
 */
import { ChevronDown, ChevronRight, SquareMinus, SquarePlus } from 'lucide-react'
import { useState } from 'react'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { MarkButton } from '#/match_database/league_select/mark_button.tsx'
import type {
  CountryModel,
  DatabaseContentModel,
  LeaguePlusModel,
} from '#/match_database/model/database_content_model.ts'
import type { SportDatabase } from '#/match_database/sport_database.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import styles from './league_rows.module.css'

interface Props {
  sport: SportDatabase
  index: DatabaseContentModel
}

/**
 * Holds a set of open ids as an array and returns it with a function that flips one id. The
 * argument counts only on the first render.
 */
function useOpenIds(first: readonly number[] = []) {
  const [ids, setIds] = useState(first)
  // Works from the latest state and builds a new array, because React skips a render when it gets
  // the same one. From [3, 5], toggling 3 gives [5], and toggling it again gives [5, 3]; the order
  // has no meaning, as the rows only ask whether an id is included.
  const toggle = (id: number) =>
    setIds((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]))
  return [ids, toggle] as const
}

/** A tree of continents, countries and leagues. It begins with the countries if the index has no continents. */
export function LeagueTree({ sport, index: { continentList, countryList, leagueList } }: Props) {
  const [openContinents, toggleContinent] = useOpenIds()
  const { openCountryId } = sport
  // Compared with undefined and not tested for truth, so an id of 0 would count as a country too.
  // If there are continents, this country's row appears only after its continent is opened, since
  // those all start closed.
  const [openCountries, toggleCountry] = useOpenIds(openCountryId === undefined ? [] : [openCountryId])

  // Shared by both forms of the tree: it gets all countries, or those of one continent. The open
  // ids are kept above it, so a country that was open is still open after its continent is closed
  // and opened again.
  const countryRows = (countries: readonly CountryModel[]) =>
    countries.map(({ id, name }) => {
      // Leagues are filtered and mounted only for an open country, so closed rows cost little in a
      // long index.
      const isOpen = openCountries.includes(id)
      const Icon = isOpen ? SquareMinus : SquarePlus
      return (
        <div key={id}>
          <button
            type="button"
            className={styles.country}
            aria-expanded={isOpen}
            onClick={() => toggleCountry(id)}
          >
            <Icon size={16} />
            <span className={styles.name}>{name}</span>
          </button>
          {isOpen && (
            <LeagueRows sport={sport} leagues={leagueList.filter(({ countryId }) => countryId === id)} />
          )}
        </div>
      )
    })

  // Only a missing list leads to the flat form. An empty one still counts as having continents,
  // and gives no rows.
  if (!continentList) return countryRows(countryList)
  return continentList.map(({ id, name }) => {
    const isOpen = openContinents.includes(id)
    const Arrow = isOpen ? ChevronDown : ChevronRight
    return (
      <div key={id} className={styles.continent}>
        <button
          type="button"
          className={styles.continentName}
          aria-expanded={isOpen}
          onClick={() => toggleContinent(id)}
        >
          <span className={styles.name}>{name}</span>
          <Arrow size={16} />
        </button>
        {isOpen && countryRows(countryList.filter(({ continentId }) => continentId === id))}
      </div>
    )
  })
}

interface LeagueRowsProps {
  sport: SportDatabase
  leagues: readonly LeaguePlusModel[]
}

function LeagueRows({ sport, leagues }: LeagueRowsProps) {
  const selectedLeagues = useService(sport.matches.selectedLeagues)
  const selected = useSubject(selectedLeagues.leagueListController)
  return leagues.map(({ id, name }) => {
    // Matched by id, because the chosen leagues and those of the index are separate objects.
    const isMarked = selected.some((league) => league.id === id)
    // The toggle passes the index's name as shortName, the field that the list of the user's own
    // leagues displays.
    return (
      <div key={id} className={styles.league}>
        <PageLink className={styles.name} page={sport.leagueRoute(id)}>
          {name}
        </PageLink>
        <MarkButton isMarked={isMarked} onTap={() => selectedLeagues.toggle({ id, shortName: name })} />
      </div>
    )
  })
}
