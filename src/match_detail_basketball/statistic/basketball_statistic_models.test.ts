/*
 * Checks how the two feeds behind the basketball figures are read: the players' text feed and the
 * protobuf message with the teams' figures. The cases cover complete data as well as empty,
 * malformed and partly missing data.
 */
import { create, type MessageInitShape } from '@bufbuild/protobuf'
import { expect, test, vi } from 'vitest'
import { TechStatSchema } from '#/match_detail_basketball/protos/live_pb.ts'
import { MatchNowStatisticListDecoder } from '#/match_detail_basketball/statistic/basketball_match_detail_now_statistic_model.ts'
import {
  BasketballMatchNowTechSectionKind,
  toBasketballMatchNowTechModel,
} from '#/match_detail_basketball/statistic/basketball_match_now_tech_model.ts'

const { All, Fst, Snd } = BasketballMatchNowTechSectionKind

/**
 * Fields are separated by ^, records by ! and the teams by $. The rebounds stand as offensive,
 * defensive and total: 1, 5 and 6.
 */
const ann = '101^Ann^^^1^G^32^8^15^3^7^4^4^1^5^6^9^2^10^11^12^23^1^^+5'
/**
 * A record whose figures are all left empty still counts as a player.
 */
const absent = '102^Bea^^^0^C^^^^^^^^^^^^^^^^^0'

test('A player gets the figures from the record', () => {
  expect(MatchNowStatisticListDecoder.decode(`7$${ann}$`)).toEqual({
    homePlayers: [
      {
        playerName: 'Ann',
        position: 'G',
        isPlaying: true,
        isStarter: true,
        minutes: 32,
        fieldGoalsMade: 8,
        fieldGoalsAttempted: 15,
        threePointsMade: 3,
        threePointsAttempted: 7,
        freeThrowsMade: 4,
        freeThrowsAttempted: 4,
        offensiveRebounds: 1,
        defensiveRebounds: 5,
        rebounds: 6,
        assists: 9,
        fouls: 2,
        steals: 10,
        turnovers: 11,
        blocks: 12,
        points: 23,
        plusMinus: '+5',
      },
    ],
    awayPlayers: [],
  })
})

// The third feed has empty records around the separators, which are skipped, and a further part
// after the away team, which adds no players. In the last feed both home records are dropped while
// the away team is still read.
test.each<[string, string[], string[]]>([
  ['7', [], []],
  [`7$${ann}`, ['Ann'], []],
  [`7$!${ann}!${absent}!$${absent}$${ann}`, ['Ann', 'Bea'], ['Bea']],
  // The first record has one field too few. The second one has a figure that isn't a number.
  [`7$${absent.slice(0, -2)}!${ann.replace('32', '?')}$${ann}`, [], ['Ann']],
])('%s has the players %j and %j', (feed, home, away) => {
  // Keeps the output quiet should a malformed record cause a warning.
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const { homePlayers, awayPlayers } = MatchNowStatisticListDecoder.decode(feed)!
  expect(homePlayers.map(({ playerName }) => playerName)).toEqual(home)
  expect(awayPlayers.map(({ playerName }) => playerName)).toEqual(away)
})

// The whole match is put first if only the item list has it, stays in place if it is a section
// already, and isn't made up when the item list is empty.
test.each<[MessageInitShape<typeof TechStatSchema>, BasketballMatchNowTechSectionKind[]]>([
  [{ itemList: [{}] }, [All]],
  [{ itemList: [{}], sectionList: [{ sectionKind: Fst }, { sectionKind: Snd }] }, [All, Fst, Snd]],
  [{ itemList: [{}], sectionList: [{ sectionKind: Fst }, { sectionKind: All }] }, [Fst, All]],
  [{ sectionList: [{ sectionKind: Fst }] }, [Fst]],
  [{}, []],
])('%j tells of the periods %j', (told, kinds) => {
  const { sections } = toBasketballMatchNowTechModel(create(TechStatSchema, told))
  expect(sections.map(({ kind }) => kind)).toEqual(kinds)
})
