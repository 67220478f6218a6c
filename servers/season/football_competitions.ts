import {
  type Competition,
  colorOf,
  homeCompetitionIdOf,
  type LeagueToCome,
  placeOf,
  teamIdOf,
} from './competition.ts'
import { countries } from './countries.ts'
import { joined, longName, type Names, placeName, undecided, words } from './names.ts'

const teamsEach = 14
/** The number of teams in the leagues that stand first. */
const topTeams = 20
/** The number of countries whose leagues are worth watching. */
const hotCountries = 50

/** Whether a country's leagues have untidy data. One of the best leagues of these countries plays each day. */
const isUnkindCountry = (countryId: number) => countryId >= 43 && countryId <= 49

/**
 * The leagues of every country: the same ten. The last four are for the best clubs' women's, youth and reserve teams.
 */
const grades: { short: Names; full: Names; suffix?: Names }[] = [
  { short: ['星联', '星聯', 'Star'], full: ['星耀联赛', '星耀聯賽', ' Star League'] },
  { short: ['曦联', '曦聯', 'Dawn'], full: ['晨曦联赛', '晨曦聯賽', ' Dawn League'] },
  { short: ['风联', '風聯', 'Gale'], full: ['长风联赛', '長風聯賽', ' Gale League'] },
  { short: ['石联', '石聯', 'Slate'], full: ['青石联赛', '青石聯賽', ' Slate League'] },
  { short: ['湾联', '灣聯', 'Bay'], full: ['蓝湾联赛', '藍灣聯賽', ' Bay League'] },
  { short: ['岭联', '嶺聯', 'Ridge'], full: ['远岭联赛', '遠嶺聯賽', ' Ridge League'] },
  {
    short: ['女星', '女星', 'Star W'],
    full: ['女子星耀联赛', '女子星耀聯賽', " Women's Star League"],
    suffix: ['女足', '女足', ' Women'],
  },
  {
    short: ['青年', '青年', 'U21'],
    full: ['U21联赛', 'U21聯賽', ' U21 League'],
    suffix: ['U21', 'U21', ' U21'],
  },
  {
    short: ['少年', '少年', 'U19'],
    full: ['U19联赛', 'U19聯賽', ' U19 League'],
    suffix: ['U19', 'U19', ' U19'],
  },
  {
    short: ['后备', '後備', 'Res'],
    full: ['后备联赛', '後備聯賽', ' Reserve League'],
    suffix: ['后备队', '後備隊', ' Reserves'],
  },
]

const youthGrades = [7, 8]

const cupNames =
  words(`环洋杯 環洋盃 Ocean, 赤道杯 赤道盃 Equator, 极光杯 極光盃 Aurora, 金帆杯 金帆盃 Sail, 北斗杯 北斗盃 Dipper, 绿洲杯 綠洲盃 Oasis,
  琥珀杯 琥珀盃 Amber, 灯塔杯 燈塔盃 Beacon, 罗盘杯 羅盤盃 Compass, 雪松杯 雪松盃 Cedar, 红礁杯 紅礁盃 Reef, 飞鱼杯 飛魚盃 Marlin, 白桦杯 白樺盃 Birch`)

/** The only league with conferences: the best one of country number 3. */
const conferenceLeagueId = 21

/** The number of the competition that the app shows on its own page. */
const nationsCupId = 67

const teamsFrom = (competitionId: number, count: number) =>
  Array.from({ length: count }, (_, place) => teamIdOf(competitionId, place))

function createCompetitions(): Competition[] {
  const list: Competition[] = []
  const add = (competition: Omit<Competition, 'id' | 'color' | 'teamIds'>, teamIds?: number[]) => {
    const id = list.length + 1
    list.push({
      ...competition,
      id,
      color: competition.isUnkind ? '' : colorOf(id),
      hasConferences: id === conferenceLeagueId,
      teamIds: teamIds ?? teamsFrom(id, competition.isTop ? topTeams : teamsEach),
    })
  }
  const cup = { isTop: true, isUnkind: false, isCup: true }
  for (const country of countries) {
    for (const [grade, { short, full }] of grades.entries()) {
      if (list.length + 1 === nationsCupId) {
        const name: Names = ['欧陆杯', '歐陸盃', 'Nations']
        const nations = teamsFrom(nationsCupId, 16)
        // The cup has a round every day, so that there is always something to see.
        add(
          { ...cup, shortName: name, fullName: name, isHot: true, interval: 1, spread: 1, legs: 1 },
          nations,
        )
      }
      const isUnkind = isUnkindCountry(country.id)
      const fullName = joined(country.names, full)
      add({
        shortName: isUnkind ? fullName : joined(country.prefix, short),
        fullName,
        countryId: country.id,
        isHot: grade < 3 && country.id <= hotCountries,
        isTop: grade === 0 && country.id <= hotCountries,
        isUnkind,
        isCup: false,
        interval: 7,
        spread: 1,
        legs: 1,
      })
    }
  }
  const bestLeagues = list.filter(
    ({ countryId }, index) => countryId && list.findIndex((it) => it.countryId === countryId) === index,
  )
  for (const [index, name] of cupNames.entries()) {
    const [place, first] = [index % 4, (index * 8) % 80]
    const id = list.length + 1
    // The cup's weekday must not be that of the leagues. Their matches last until the next morning.
    const leagues = [...bestLeagues.slice(first), ...bestLeagues].filter((league) => (id - league.id) % 7 > 1)
    const teamIds = leagues.slice(0, 16).map((league) => league.teamIds[place]!)
    const fullName = joined(name, ['', '', ' Cup'])
    const isHot = index < 4
    add({ ...cup, shortName: name, fullName, isHot, isTop: isHot, interval: 7, spread: 1, legs: 2 }, teamIds)
  }
  return list
}

export const footballCompetitions: readonly Competition[] = createCompetitions()

export const footballLeagueToCome: LeagueToCome = {
  id: 2001,
  shortName: ['英冬联', '英冬聯', 'ENG Winter'],
  fullName: ['英格兰冬日联赛', '英格蘭冬日聯賽', 'England Winter League'],
  countryId: 1,
  isCup: false,
}

/** The place of a league in `grades`. */
const gradeOf = ({ id }: Competition) => (id - 1 - (id > nationsCupId ? 1 : 0)) % grades.length

export const isYouthLeague = (competition: Competition): boolean =>
  !competition.isCup && youthGrades.includes(gradeOf(competition))

/** They play for the nations' cup. */
const europeans = countries.filter(({ continentId }) => continentId === 1)

export function footballTeamName(teamId: number): Names {
  if (teamId === 0) return undecided
  const league = footballCompetitions[homeCompetitionIdOf(teamId) - 1]!
  if (league.id === nationsCupId) return europeans[placeOf(teamId)]!.names
  const [country, grade] = [league.countryId! - 1, gradeOf(league)]
  const { suffix } = grades[grade]!
  const earlier = suffix || grade === 0 ? 0 : topTeams + (grade - 1) * teamsEach
  const number = country * grades.length * teamsEach + earlier + placeOf(teamId)
  const name = league.isUnkind ? longName(number) : placeName(number)
  return suffix ? joined(name, suffix) : name
}
