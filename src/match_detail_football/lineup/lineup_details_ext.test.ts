/*
 * Checks how the feeds' messages become the line-up model, both for the official reply and for the
 * prediction. Each case builds a protobuf message from a few fields, converts it and compares the
 * parts it is about. The official cases centre on the join of two sources, the line-up itself and
 * the match statistics, and on which of them wins. They also pin down when a protobuf default such
 * as 0 or an empty text has to come out as unknown.
 */
import { create, type MessageInitShape } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import {
  OfficialLineupResponseExt,
  PredictedLineupExt,
} from '#/match_detail_football/lineup/lineup_details_ext.ts'
import {
  type LineupPlayerDetailsModel,
  LineupPlayerEventType,
  LineupPlayerKind,
} from '#/match_detail_football/lineup/lineup_details_model.ts'
import {
  VqAirLivePlayerTech_VqTechDataKind as Column,
  VqAirLivePlayerTech_VqTechEventKind as KeyEvent,
  PerLineupSchema,
  type VqAirLivePlayerTech_VqPlayerTechInfoSchema,
  type VqLineup_VqPlayerSchema,
} from '#/match_detail_football/protos/lineup_pb.ts'
import { VqAirLiveFullSchema } from '#/match_detail_football/protos/live_pb.ts'

/**
 * Fields that a case leaves out get their protobuf defaults, so each case names just what it is
 * about.
 */
const official = (reply: MessageInitShape<typeof VqAirLiveFullSchema>) =>
  OfficialLineupResponseExt.toLineupDetailsModel(create(VqAirLiveFullSchema, reply))

type Player = MessageInitShape<typeof VqLineup_VqPlayerSchema>
type Tech = MessageInitShape<typeof VqAirLivePlayerTech_VqPlayerTechInfoSchema>

/**
 * A row of statistics with nothing but a rating. The value is text, as in the feed, so the cases
 * also cover its parsing.
 */
const rated = (infoValue: string): Tech => ({ techInfos: [{ infoKind: Column.Ranking, infoValue }] })
const { goal, varReview } = LineupPlayerEventType

// Each row has a name, the player in the line-up, their rows of statistics and the fields expected
// in the model. The first two rows show the rule for places: 3 and 0 is a real place, while 0 and
// 0 means that none is known.
test.each<[string, Player, Tech[], Partial<LineupPlayerDetailsModel>]>([
  ['a place of which half is 0', { siteY: 3 }, [], { siteY: 3, siteX: 0 }],
  ['no place', {}, [], { siteY: undefined, siteX: undefined }],
  ['a number of their own', { number: '10' }, [{ playerNum: 7 }], { number: '10' }],
  ['a number from the statistics', {}, [{ playerNum: 7 }], { number: '7' }],
  ['no number', {}, [{ playerNum: 0 }], { number: undefined }],
  ['the captain', { captainType: 1 }, [], { isCaptain: true }],
  ['another one than the captain', { captainType: 2 }, [], { isCaptain: false }],
  [
    'an injury',
    { playerKind: 4, injuryReson: '膝盖' },
    [],
    { kind: LineupPlayerKind.injury, injuryReason: '膝盖' },
  ],
  ['a suspension', { playerKind: 5 }, [], { kind: LineupPlayerKind.suspension, injuryReason: undefined }],
  ['another reason', { playerKind: 3 }, [], { kind: undefined }],
  ['the later of two ratings', {}, [rated('6.1'), rated(' 7.5 ')], { rating: 7.5 }],
  ['a rating that is no number', {}, [rated('-')], { rating: undefined }],
  [
    'events, of which one says nothing',
    {},
    [{ events: [{ kind: KeyEvent.Goal, happentTime: 0 }, { kind: 15 as KeyEvent }, { kind: KeyEvent.Var }] }],
    {
      events: [
        { type: goal, minute: 0 },
        { type: varReview, minute: undefined },
      ],
    },
  ],
])('A player of the official line-up with %s', (_name, player, techs, expected) => {
  // Id 9 on both sides is what joins the player with the statistics. With two ratings, both rows
  // have id 9 and the later one replaces the earlier, so the rating is 7.5 and not 6.1.
  const { homeTeam } = official({
    lineup: { homePlayerList: [{ id: 9, ...player }] },
    playerTech: { homeTeamDatas: { playerTechInfo: techs.map((tech) => ({ playerId: 9, ...tech })) } },
  })
  const [shown] = homeTeam.regularPlayers
  // Spreading the expected fields over the result limits the check to those fields. `toEqual`
  // treats a missing key like an undefined one, which the row without a place needs, as its
  // `siteY` and `siteX` are left out altogether.
  expect(shown).toEqual({ ...shown, ...expected })
})

test('What a player without an id has done is nobody’s', () => {
  // Both the player and the row have id 0 here. Matching them by id alone would give the player
  // the number 7.
  const { awayTeam } = official({
    lineup: { guestBakPlayerList: [{ name: '张三' }] },
    playerTech: { guestTeamDatas: { playerTechInfo: [{ playerId: 0, playerNum: 7 }] } },
  })
  expect(awayTeam.backupPlayers[0]).toMatchObject({ name: '张三', number: undefined })
})

test('The statistics tell of a team what its line-up doesn’t', () => {
  // The first check has no line-up at all, so the home team's id, name and formation can come from
  // nowhere but here. The away team is in neither source and shows the fallbacks.
  const playerTech = { homeTeamDatas: { teamId: 25, teamName: '主队', formation: '4-4-2' } }
  const unknown = { teamId: 0, teamName: '', formation: undefined, coachName: undefined }
  expect(official({ playerTech })).toMatchObject({
    isPredicted: false,
    homeTeam: { teamId: 25, teamName: '主队', formation: '4-4-2' },
    awayTeam: { ...unknown, regularPlayers: [], lastMatchRatings: [] },
  })
  // With both sources present the line-up wins field by field: team 3 and not 25, 3-5-2 and not
  // 4-4-2.
  const lineup = { homeTeamId: 3, homeTeamName: '另队', homeFormation: '3-5-2', homeCoachName: '李四' }
  expect(official({ lineup, playerTech }).homeTeam).toMatchObject({
    teamId: 3,
    teamName: '另队',
    formation: '3-5-2',
    coachName: '李四',
  })
})

test('Each side gets its own players, in their order', () => {
  const named = (...names: string[]) => names.map((name) => ({ name }))
  const rated = (playerName: string) => [{ playerName, rating: 6.5 }]
  const { homeTeam, awayTeam } = official({
    lineup: {
      homePlayerList: named('a', 'b'),
      homeBakPlayerList: named('c'),
      homeInjury: named('d'),
      guestPlayerList: named('f', 'g'),
      guestBakPlayerList: named('h'),
      guestInjury: named('i'),
    },
    lastMatchEval: { homeMarking: rated('e'), awayMarking: rated('j') },
  })
  // Joins the names of each list into one text, so a swapped side, a mixed-up list or a changed
  // order all show in one comparison.
  const names = [homeTeam, awayTeam].map((team) =>
    [team.regularPlayers, team.backupPlayers, team.unavailablePlayers, team.lastMatchRatings].map((players) =>
      players.map(({ name }) => name).join(''),
    ),
  )
  expect(names).toEqual([
    ['ab', 'c', 'd', 'e'],
    ['fg', 'h', 'i', 'j'],
  ])
  expect(awayTeam.lastMatchRatings[0]?.rating).toBe(6.5)
})

test('The predicted line-up can lack a team', () => {
  // `siteX` alone is set, so the place is known and `siteY` has to come out as 0, not as
  // undefined.
  const regularPlayers = [{ playerId: 9, name: '张三', siteX: 2 }]
  const reply = create(PerLineupSchema, { awayLineup: { teamId: 4, formation: '4-3-3', regularPlayers } })
  expect(PredictedLineupExt.toLineupDetailsModel(reply)).toMatchObject({
    isPredicted: true,
    homeTeam: { teamId: 0, teamName: '', regularPlayers: [] },
    awayTeam: {
      teamId: 4,
      formation: '4-3-3',
      coachName: undefined,
      regularPlayers: [{ playerId: 9, name: '张三', siteY: 0, siteX: 2, number: undefined }],
    },
  })
})
