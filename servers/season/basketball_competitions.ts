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

/** Competitions whose numbers the app knows: the first two have lists of their own, the third plays halves. */
const northAmericaId = 1
const chinaId = 5
export const collegeId = 8
const cupId = 9
const unkindId = 12

interface Special extends Pick<Competition, 'playOffTeams' | 'hasConferences'> {
  readonly names?: Names
  readonly teams?: number
  readonly countryId?: number
  readonly isCup?: boolean
}

const known: Record<number, Special> = {
  [northAmericaId]: {
    names: ['北美星盟', '北美星盟', 'Star Union'],
    teams: 30,
    countryId: 15,
    playOffTeams: 16,
    hasConferences: true,
  },
  [chinaId]: { names: ['华夏联盟', '華夏聯盟', 'Huaxia League'], teams: 20, countryId: 14, playOffTeams: 8 },
  [collegeId]: { names: ['大学联赛', '大學聯賽', 'Campus League'], teams: 64, countryId: 15 },
  [cupId]: { names: ['洲际篮杯', '洲際籃盃', 'Hoop Cup'], teams: 16, isCup: true },
  [unkindId]: {
    names: ['东洋篮球超级联赛季前赛', '東洋籃球超級聯賽季前賽', 'Eastern Super League Preseason'],
    teams: 40,
    countryId: 12,
  },
  // The app opens country number 1 first, so that country needs a league.
  15: { countryId: 1 },
}

const nicknames =
  words(`飞鹰 飛鷹 Falcons, 巨浪 Breakers, 铁匠 鐵匠 Smiths, 彗星 Comets, 山猫 山貓 Bobcats, 骑兵 騎兵 Lancers, 灯塔 燈塔 Beacons, 雷鸟 雷鳥 Firebirds,
  白熊 Bears, 航海家 Sailors, 猎户 獵戶 Orions, 火山 Volcanos`)

export const basketballCompetitions: readonly Competition[] = Array.from({ length: 32 }, (_, index) => {
  const id = index + 1
  const special = known[id]
  const country = countries[special?.countryId ? special.countryId - 1 : index]!
  const name = special?.names
  const isHot = Boolean(name) || index % 5 === 1
  return {
    id,
    shortName: name ?? joined(country.prefix, ['篮联', '籃聯', 'Hoops']),
    fullName: name ?? joined(country.names, ['篮球联赛', '籃球聯賽', ' Hoops League']),
    countryId: special?.isCup ? undefined : country.id,
    color: id === unkindId ? '' : colorOf(id),
    isHot,
    isTop: isHot,
    isUnkind: id === unkindId,
    isCup: Boolean(special?.isCup),
    teamIds: Array.from({ length: special?.teams ?? 12 }, (_, place) => teamIdOf(id, place)),
    interval: id === collegeId ? 7 : 2,
    spread: id === collegeId ? 7 : 2,
    legs: 1,
    playOffTeams: special?.playOffTeams,
    hasConferences: special?.hasConferences,
  }
})

export const basketballLeagueToCome: LeagueToCome = {
  id: 901,
  shortName: ['英夏篮', '英夏籃', 'ENG Summer'],
  fullName: ['英格兰夏日篮球联赛', '英格蘭夏日籃球聯賽', 'England Summer Hoops'],
  countryId: 1,
  isCup: false,
}

export function basketballTown(teamId: number): Names {
  // Football's clubs use the lower numbers for their names. So no two clubs share a name.
  const competitionId = homeCompetitionIdOf(teamId)
  // The college league needs more than the 40 numbers of a league, and takes those of the cup after it. So the cup has
  // the numbers that follow the last league.
  const block = competitionId === cupId ? basketballCompetitions.length + 1 : competitionId
  const number = 14_500 + block * 40 + placeOf(teamId)
  return competitionId === unkindId ? longName(number) : placeName(number)
}

export function basketballTeamName(teamId: number): Names {
  if (teamId === 0) return undecided
  const nickname = nicknames[teamId % nicknames.length]!
  return joined(basketballTown(teamId), [nickname[0], nickname[1], ` ${nickname[2]}`])
}
