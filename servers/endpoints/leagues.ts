/*
 * Answers requests about leagues and teams for football and basketball alike: the top leagues, one
 * league with its seasons, and a search for teams by name. Where the request names a type, '2'
 * means basketball and anything else football; the two search addresses each have their own sport.
 * Everything is read from the sport's calendar, and names go out in the language asked for.
 */
import { kindOf } from '../database/league_records.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { bytes, message, notFound, result } from '../http/reply.ts'
import { basketballLeagueToCome, basketballTeamName } from '../season/basketball_competitions.ts'
import { footballLeagueToCome, footballTeamName } from '../season/football_competitions.ts'
import { inLanguage, type Names } from '../season/names.ts'
import { seasonsOf } from '../season/season_sums.ts'

/**
 * Compared as text, because it arrives in the query.
 */
const basketballType = '2'

/**
 * Applied to both the key and the names, so that "newyork" and "New York" match.
 */
const plain = (text: string) => text.replaceAll(' ', '').toLowerCase()

/** The requests that the league databases of both sports share. */
export default endpoints(({ football, basketball, clock }) => {
  const calendarOf = (type?: string) => (type === basketballType ? basketball : football).calendar

  function search(
    { calendar }: typeof football | typeof basketball,
    teamName: (teamId: number) => Names,
    key: string,
    lang?: string,
  ) {
    const wanted = plain(key)
    // A team can play in several competitions. The set keeps it from being found more than once.
    const teamIds = new Set(calendar.competitions.flatMap((competition) => competition.teamIds))
    const found = [...teamIds].flatMap((teamId) => {
      const names = teamName(teamId)
      // Every text includes the empty one, so without the first check a key of nothing but spaces
      // would find all teams. The key may match a name in any language, whatever `lang` is; that
      // decides only the name sent back.
      const isFound = wanted !== '' && names.some((name) => plain(name).includes(wanted))
      return isFound ? message([1, teamId], [2, inLanguage(names, lang)]) : []
    })
    return bytes(message(...found.map((team) => [1, team] as const)))
  }

  return [
    get('api', '/info/sclasspop', ({ query: { lang, typeid } }) =>
      result(
        calendarOf(typeid)
          .competitions.filter(({ isTop }) => isTop)
          .slice(0, 20)
          .map((league) => ({
            sclassID: league.id,
            name: inLanguage(league.shortName, lang),
            kind: kindOf(league),
            sclassPic: league.countryId ? `/flag/${league.countryId}.svg` : null,
          })),
      ),
    ),

    get('pcf', '/bfmatch/api/database/v1/leaguedetail', ({ query: { lang, sid, kind } }) => {
      const calendar = calendarOf(kind)
      // Ids count from one and follow the order of the competitions, so sid 1 is at index 0. A
      // missing sid becomes NaN and finds nothing.
      const competition = calendar.competitions[Number(sid) - 1]
      const toCome = kind === basketballType ? basketballLeagueToCome : footballLeagueToCome
      // The league to come is known by its id and is preferred to whatever the calendar has at
      // that position.
      const league = Number(sid) === toCome.id ? toCome : competition
      if (!league) return notFound()
      // Without a competition in the calendar there are no seasons to name, and the league is sent
      // without field 4.
      const seasons = competition ? seasonsOf(calendar, competition, clock.now) : []
      return bytes(
        message(
          [1, league.id],
          [2, inLanguage(league.shortName, lang)],
          [3, kindOf(league)],
          ...seasons.map(({ name }) => [4, name] as const),
        ),
      )
    }),

    get('pcf', '/bfmatch/api/info/fb/search', ({ query: { key = '', lang } }) =>
      search(football, footballTeamName, key, lang),
    ),
    get('pcf', '/bfmatch/api/info/bb/search', ({ query: { key = '', lang } }) =>
      search(basketball, basketballTeamName, key, lang),
    ),
  ]
})
