import { counted } from '../counted.ts'
import { isWrittenAbout } from '../experts.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { envelope, message, text } from '../http/reply.ts'
import { records, sections } from '../http/text_feed.ts'
import { type Fixture, hasTeams } from '../season/calendar.ts'
import { countries } from '../season/countries.ts'
import { LotteryGame } from '../season/lottery.ts'
import { inLanguage } from '../season/names.ts'
import { bookmakers, footballLines } from '../season/odds.ts'
import { between } from '../season/random.ts'
import type { Sport } from '../season/sport.ts'

/**
 * The competitions that stand first in the score lists: in football, the best leagues of five countries and the nations'
 * cup. They are few, so that users soon find the running matches of all other leagues.
 */
const firstInLists = { football: [1, 11, 21, 31, 41, 67], basketball: [1, 5, 8] }

/**
 * The choices that narrow the lists of matches: leagues, countries, lines and bookmakers. Also the matches that experts
 * write about.
 */
export default endpoints(({ football, basketball, articles, clock }) => {
  const today = () => football.live(clock.now)

  const leagues = (fixtures: readonly Fixture[], lang: string | undefined) =>
    records(
      counted(fixtures.map(({ competition }) => competition)).map(([{ shortName, id, isHot }, count]) =>
        [inLanguage(shortName, lang), id, Number(isHot), count].join('^'),
      ),
    )

  const byLine = (kind: 'handicap' | 'total') => {
    const lines = new Map<number, number[]>()
    for (const fixture of today().filter(hasTeams)) {
      const line = footballLines(fixture)[kind]
      lines.set(line, [...(lines.get(line) ?? []), fixture.id])
    }
    return records([...lines].sort(([a], [b]) => a - b).map(([line, ids]) => `${line}^${ids.join()}`))
  }

  const sportOf = (sportType: 1 | 2): Pick<Sport<never, never>, 'live' | 'isBig'> =>
    sportType === 2 ? basketball : football

  return [
    get('txt', '/phone/filter/oddsfilter.txt', () => text(sections(byLine('handicap'), byLine('total')))),

    get('apk', '/Phone/RefreshAspx/ZqItemSelect.aspx', ({ query: { lang } }) => {
      const inGame = (game: number) => football.liveInGame(game, clock.now)
      const countryIds = today().flatMap(({ competition }) => competition.countryId ?? [])
      return text(
        sections(
          leagues(today(), lang),
          leagues(inGame(LotteryGame.pool), lang),
          leagues(inGame(LotteryGame.sports), lang),
          leagues(inGame(LotteryGame.single), lang),
          records(
            counted(countryIds.sort((a, b) => a - b)).map(([id, count]) =>
              [id, inLanguage(countries[id - 1]!.names, lang), count].join('^'),
            ),
          ),
        ),
      )
    }),

    get('api', '/info/GetTopSclass', ({ query }) =>
      text((query.sportType === '2' ? firstInLists.basketball : firstInLists.football).join()),
    ),

    get('api', '/info/company', ({ query: { lang } }) =>
      text(records(bookmakers.map(({ id, names }) => `${id}^${inLanguage(names, lang)}^1^1^1`))),
    ),

    /** The matches that experts write about, as a list of {sport = 1, match = 2, articles = 3, predictions = 4}. */
    get('api', '/info/GetRecommendSchedules', () => {
      const matches = ([1, 2] as const).flatMap((sport) =>
        sportOf(sport)
          .live(clock.now)
          .filter((match) => isWrittenAbout(sportOf(sport), match))
          .map((match) =>
            message(
              [1, sport],
              [2, match.id],
              [3, articles.on(sport, match.id).length],
              [4, between(0, 200, 32, match.id)],
            ),
          ),
      )
      return envelope(message(...matches.map((match) => [1, match] as const)))
    }),
  ]
})
