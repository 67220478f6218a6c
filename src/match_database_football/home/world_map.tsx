import { useTexts } from '#/core/intl/texts.ts'
import type { ContinentModel } from '#/match_database/model/database_content_model.ts'
import { footballDatabaseTexts } from '#/match_database_football/intl/football_database_texts.ts'
import { MatchDatabaseFootballCountryResult } from '#/match_database_football/routes.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './world_map.module.css'

/** The id under which the index lists cups between nations or continents. */
const international = 0

/** The position of each name on the picture, which is 324 wide and 182 high. */
const places: Readonly<Record<number, { left: number; top: number }>> = {
  [international]: { left: 92, top: 148 },
  1: { left: 138, top: 32 },
  2: { left: 25, top: 40 },
  3: { left: 227, top: 57 },
  4: { left: 235, top: 118 },
  5: { left: 135, top: 95 },
}

const percent = (part: number, whole: number) => `${(100 * part) / whole}%`

/**
 * A map of the world on which a tap on a continent opens its countries. It leaves out continents whose place it doesn't
 * know.
 */
export function WorldMap({ continents }: { continents: readonly ContinentModel[] }) {
  const texts = useTexts(footballDatabaseTexts)
  return (
    <div className={styles.map}>
      {continents.map(({ id, name }) => {
        const place = places[id]
        if (!place) return null
        return (
          <PageLink
            key={id}
            className={styles.continent}
            style={{
              left: percent(place.left, 324),
              top: percent(place.top, 182),
              width: id === international ? 80 : 70,
            }}
            page={new MatchDatabaseFootballCountryResult({ continentName: name, continentId: id })}
          >
            <FittingText isYielding>
              {id === international ? texts.maDaFoMainInternationalMatch : name}
            </FittingText>
          </PageLink>
        )
      })}
    </div>
  )
}
