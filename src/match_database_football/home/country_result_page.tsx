/*
 * Fills the shared list page with the countries of one continent. The id alone decides which
 * countries appear, while the name only goes into the title, so the caller has to pass a name and
 * an id that belong together.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { databaseTexts } from '#/match_database/intl/database_texts.ts'
import { IndexListPage } from '#/match_database/result/index_list_page.tsx'
import { footballDatabase } from '#/match_database_football/football_database.ts'

interface Props {
  continentName: string
  continentId: number
}

/** A page with the countries of one continent. */
export function CountryResultPage({ continentName, continentId }: Props) {
  const texts = useTexts(databaseTexts)
  return (
    <IndexListPage
      title={`${continentName}${texts.maDaCountryResultPageTitleSuffix}`}
      content={footballDatabase.content}
      select={({ countryList }) => countryList.filter((country) => country.continentId === continentId)}
      routeOf={footballDatabase.countryRoute}
    />
  )
}
