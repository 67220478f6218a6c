/*
 * Holds samples of football messages: the live page, lineups, odds and their histories, team pages
 * and analysis. Each entry pairs content by field number with the JSON it must read as, and the
 * two halves have to change together. Where a message has alternatives, separate list elements
 * show them, as the penalty, substitution and video referee events do. The team schedule sample
 * has the page flags and years that the schedule tests rely on. Several analysis sections repeat
 * one idea at different field numbers, so a number can't be carried over from one section to
 * another.
 */
import type { Messages } from './messages.ts'

/**
 * Times take two forms: a plain count becomes a string, 108 to '108', while `{ 1: 1 }` is a
 * timestamp one second after the epoch. Translated texts are maps, so `{ 1: 'cn', 2: 'City' }`
 * reads as `{ cn: 'City' }`. Numbering needs care: a player's `siteY` comes before `siteX`, at 6
 * and 7 in one lineup message and 4 and 5 in the other, and `score21` sits at 23 but `score12` at
 * 41. An event's explicit `happentTime: 0` is kept, while the next event, which sets none, has no
 * such key.
 */
export const matchDetailFootball: Messages = {
  'match_detail_football.VqAirLiveFull': [
    {
      1: {
        1: [
          { 1: "45+2'", 2: 1, 6: { 1: { 1: 77, 2: 'Player' }, 2: 2, 3: 3 }, 11: 1 },
          { 10: { 1: { 2: 'In' }, 2: { 2: 'Out' } } },
          { 12: { 2: 'No goal' } },
        ],
      },
      2: { 1: { 1: { 1: 1.5, 2: '1.5' }, 3: 'Possession', 4: 11 } },
      6: { 1: { 1: 1, 2: { 1: '15%', 2: '20%', 3: '1-15' }, 3: { 3: '16-30' } } },
      8: {
        1: {
          1: 1,
          2: 3,
          4: {
            1: 2,
            2: 1,
            3: { 1: 11, 5: { 1: 0.5, 2: 2.5, 3: 0.75 }, 6: { 1: 1.5 }, 7: '60', 8: 108, 9: true },
          },
          5: 1,
        },
      },
      9: { 1: { 3: 'last 3' } },
      10: { 1: { 1: 3, 2: 2, 3: 3, 4: 4, 5: 5 } },
      12: { 1: { 1: 11, 2: 102, 3: 'text' } },
      16: { 1: { 3: { 1: 77, 3: { 1: '7.5', 2: 8 }, 6: [{ 1: 0, 2: 3 }, { 2: 22 }] } } },
    },
    {
      events: {
        eventList: [
          {
            time: "45+2'",
            kind: 'AWAY',
            penaltyKick: { player: { id: 77, name: 'Player' }, homeScore: 2, guestScore: 3 },
            process: 'Penalty',
          },
          { changePlayer: { onPlayer: { name: 'In' }, offPlayer: { name: 'Out' } } },
          { videoReferee: { eventType: 'No goal' } },
        ],
      },
      techStat: {
        itemList: [{ home: { value: 1.5, text: '1.5' }, name: 'Possession', kind: 'CONTROL_PERCENT' }],
      },
      jsq: {
        jsqList: [
          {
            count: 'Count_50',
            jsqInfoHome: [{ JQ: '15%', SQ: '20%', time: '1-15' }],
            jsqInfoGuest: [{ time: '16-30' }],
          },
        ],
      },
      oddsRecords: {
        odds: [
          {
            company: 'BET365',
            companyId: 3,
            oddsList: [
              {
                type: 'OU',
                kind: 'HALF',
                records: [
                  {
                    oddsId: 11,
                    firstOdds: { home: 0.5, draw: 2.5, away: 0.75 },
                    runOdds: { home: 1.5 },
                    endPlayTime: '60',
                    modifyTime: '108',
                    isClosed: true,
                  },
                ],
              },
            ],
            oddsKind: 'CORNER',
          },
        ],
      },
      last3TechStat: { itemList: [{ name: 'last 3' }] },
      allhalf: { list: [{ type: 'HA31', halfHome: 2, halfGuest: 3, allHome: 4, allGuest: 5 }] },
      txtLives: { txtLives: [{ liveId: 11, liveTime: '102', content: 'text' }] },
      playerTech: {
        homeTeamDatas: {
          playerTechInfo: [
            {
              playerId: 77,
              techInfos: [{ infoValue: '7.5', infoKind: 'Ranking' }],
              events: [{ happentTime: 0, kind: 'yellowCard' }, { kind: 'ClearanceOffLine' }],
            },
          ],
        },
      },
    },
  ],
  'match_detail_football.VqCornerEvents': [
    {
      7: [
        { 1: true, 2: '12' },
        { 2: '13', 3: true },
      ],
    },
    {
      timeCorners: [
        { isHome: true, minutes: '12' },
        { minutes: '13', isAway: true },
      ],
    },
  ],
  'match_detail_football.VqLineup': [
    {
      1: { 1: '7', 2: 'Player', 3: 77, 4: '/a.png', 6: 6, 7: 7, 9: 1 },
      3: { 12: { 1: 12.5 }, 13: { 1: 13 } },
      5: '4-4-2',
      8: { 5: 'Knee', 11: 4 },
      9: 20,
      12: 21,
      14: 'Coach',
    },
    {
      homePlayerList: [
        { number: '7', name: 'Player', id: 77, imgUrl: '/a.png', siteY: 6, siteX: 7, captainType: 1 },
      ],
      homeBakPlayerList: [{ expectedValue: 12.5, age: 13 }],
      homeFormation: '4-4-2',
      guestInjury: [{ injuryReson: 'Knee', playerKind: 4 }],
      homeTeamId: 20,
      guestTeamId: 21,
      guestCoachName: 'Coach',
    },
  ],
  'match_detail_football.PerLineup': [
    { 2: { 1: 21, 3: { 1: 77, 2: '7', 4: 4, 5: 5 }, 4: '4-4-2', 5: 'Coach' } },
    {
      awayLineup: {
        teamId: 21,
        backupPlayers: [{ playerId: 77, number: '7', siteY: 4, siteX: 5 }],
        formation: '4-4-2',
        coachName: 'Coach',
      },
    },
  ],
  'match_detail_football.VqMultiHandicapPto': [
    {
      1: 70,
      2: {
        1: 3,
        2: '甲',
        3: 'A',
        4: { 1: 11, 2: 2, 3: 3.5, 4: 4.5, 5: 5.5, 6: 6.5, 7: 7.5, 8: 8.5, 9: 109 },
      },
    },
    {
      scheduleId: 70,
      companies: [
        {
          companyId: 3,
          nameCn: '甲',
          nameEn: 'A',
          details: [
            {
              oddsId: 11,
              num: 2,
              firstHomeOdds: 3.5,
              firstDrawOdds: 4.5,
              firstAwayOdds: 5.5,
              homeOdds: 6.5,
              drawOdds: 7.5,
              awayOdds: 8.5,
              modifyTime: '109',
            },
          ],
        },
      ],
    },
  ],
  'match_detail_football.IndexGeneralOdds.OneResponse': [
    { 2: { 3: 3.5, 13: 13.5, 21: 21.5 }, 3: { 2: 2.5 }, 4: { 4: 4.5 }, 5: { 3: 3.5 }, 6: 106, 7: { 5: 5.5 } },
    {
      boDan: { home21: 3.5, guest21: 13.5, draw00: 21.5 },
      oddsEven: { doubleOdds: 2.5 },
      goals: { goals7up: 4.5 },
      banQuan: { homeGuest: 3.5 },
      modifyTime: '106',
      specialGoal: { noGoal: 5.5 },
    },
  ],
  'match_detail_football.VqLTSOddsDetail': [
    { 1: { 1: '60', 2: 2, 3: 3, 4: 4, 5: { 1: 0.5, 2: 2.5, 3: 0.75 }, 6: true, 7: { 1: 1 } } },
    {
      list: [
        {
          happenTime: '60',
          detailType: 'Live',
          homeScore: 3,
          guestScore: 4,
          odds: { homeOdds: 0.5, drawOdds: 2.5, awayOdds: 0.75 },
          isClosed: true,
          modifyTime: '1970-01-01T00:00:01Z',
        },
      ],
    },
  ],
  'match_detail_football.VqJcOddsDetail': [
    {
      1: 70,
      2: 1,
      3: [
        { 2: 2.5, 3: 3.5, 4: 4.5, 8: { 1: 1 } },
        { 1: -1.5, 5: 1, 7: 2 },
      ],
    },
    {
      scheduleId: 70,
      type: 'Spf',
      jcOddsDetails: [
        { win: 2.5, draw: 3.5, lose: 4.5, changeTime: '1970-01-01T00:00:01Z' },
        { rf: -1.5, winChangeKind: 'UP', loseChangeKind: 'DOWN' },
      ],
    },
  ],
  'match_detail_football.VqCornerOdds': [
    {
      1: { 5: 5, 6: 6, 8: 'Home' },
      2: { 1: '60', 2: '2-1', 3: 0.5, 4: 9.5, 5: 0.75, 6: 106, 7: true, 8: 3 },
    },
    {
      sche: { homeCorner: 5, awayCorner: 6, homeTeam: 'Home' },
      detailList: [
        {
          happenTime: '60',
          score: '2-1',
          homeOdds: 0.5,
          drawOdds: 9.5,
          awayOdds: 0.75,
          modifyTime: '106',
          isClose: true,
          kind: 'RUNNING',
        },
      ],
    },
  ],
  'match_detail_football.VqMatchProbabilityList': [
    {
      1: {
        5: 2,
        6: 70,
        8: {
          2: 'A',
          6: { 1: 60, 8: 8, 10: { 4: 4.5, 7: 7.5 }, 11: '赢', 13: { 1: 1 } },
          13: 2,
          14: { 1: 1, 2: 2, 3: 3.5 },
        },
      },
      2: 70,
    },
    {
      matchProbList: [
        {
          kind: 'FIVE',
          scheduleId: 70,
          probabilityDatas: [
            {
              companyName: 'A',
              details: [
                {
                  scheduleId: 60,
                  homeScore: 8,
                  odds: { firstDrawOdds: 4.5, drawOdds: 7.5 },
                  result: '赢',
                  matchTime: '1970-01-01T00:00:01Z',
                },
              ],
              oddsType: 'EURO',
              probStatistics: [{ countType: 'Twenty', count: 2, winScale: 3.5 }],
            },
          ],
        },
      ],
      scheduleId: 70,
    },
  ],
  'match_detail_football.VqTeamSchedules': [
    {
      1: 20,
      2: 'Home',
      4: { 1: 'cn', 2: 'City' },
      11: { 1: 1, 2: 2, 7: 7, 9: 9 },
      15: { 1: 'cn', 2: 'Coach' },
      16: { 1: 3, 2: { 1: { 1: 'cn', 2: 'Fast' } } },
      17: { 1: { 1: 'cn', 2: 'Cup' }, 2: ['22', '23'] },
      18: true,
    },
    {
      teamId: 20,
      teamName: 'Home',
      city: { cn: 'City' },
      points: [{ pointsKind: 'HOME', total: 2, panKouWin: 7, over: 9 }],
      coach: { cn: 'Coach' },
      teamCharacter: [{ type: 3, characters: [{ characterContent: { cn: 'Fast' } }] }],
      teamHonor: [{ names: { cn: 'Cup' }, season: ['22', '23'] }],
      isNational: true,
    },
  ],
  'match_detail_football.VqMyTeamSchedule': [
    {
      1: { 5: '2', 8: { 1: 1 }, 12: 70, 18: { 1: 1, 2: 0.5, 3: '赢' }, 21: {} },
      2: { 1: 'next' },
      3: { 1: 'previous' },
      4: [2023, 2024],
    },
    {
      scheduleInfos: [
        {
          homeScore: '2',
          matchTime: '1970-01-01T00:00:01Z',
          scheduleId: 70,
          letGoal: { kind: 'HALF_TIME', panKou: 0.5, result: '赢' },
          ouHalf: {},
        },
      ],
      nextPageFlag: 'next',
      prevPageFlag: 'previous',
      years: [2023, 2024],
    },
  ],
  'match_detail_football.VqAnalysisPage': [
    {
      1: 70,
      2: { 4: { 4: { 2: 2, 6: 6, 9: 9, 10: 10, 11: 11.5, 12: 3 } } },
      3: { 1: { 1: 20, 3: 3, 11: 11 } },
      4: {
        4: { 1: 60, 14: { 1: 1, 2: { 2: 0.5, 3: '赢' }, 5: { 1: 1 } } },
        6: { 1: 60, 4: 104, 5: { 3: 3, 4: 4 } },
      },
      5: { 2: { 1: 21, 3: { 1: 61 }, 6: { 1: 61 } } },
      7: { 1: { 1: 'cn', 2: 'text' } },
      9: { 2: { 1: 20, 3: { 1: 2, 2: 2, 4: 4.5, 9: 9.5 } } },
      10: { 3: { 1: 10, 2: 2.5 }, 5: { 1: 9, 2: { 1: 'cn', 2: 'Referee' } } },
      12: { 1: { 1: 1, 2: 2, 5: 5, 8: 8.5 } },
      13: { 3: { 3: { 3: 3, 7: 7.5 }, 5: '大' } },
      14: { 1: { 3: { 1: 62, 7: { 2: 0.5 } } } },
      15: { 2: { 3: { 1: 63, 9: 9 } } },
      16: { 1: { 1: 'title', 2: 'win', 4: 'loss' } },
    },
    {
      scheduleId: 70,
      currentPoints: {
        halfAwayPoints: {
          points: [{ total: 2, getGoal: 6, point: 9, rank: 10, winScale: 11.5, pointsKind: 'NEAR' }],
        },
      },
      cupPoints: { points: [{ teamId: 20, rank: 3, points: 11 }] },
      vsMatches: {
        odds: [
          {
            id: 60,
            companyOddsList: [
              {
                company: 'BET365',
                firstLetgoal: [{ panKou: 0.5, result: '赢' }],
                realOu: [{ kind: 'HALF_TIME' }],
              },
            ],
          },
        ],
        matches2: [{ id: 60, matchTime: '104', homeTeam: { score: 3, halfScore: 4 } }],
      },
      nearMatches: { awayMatches: { teamId: 21, matches: [{ id: 61 }], odds: [{ id: 61 }] } },
      xinShuiRecommend: { recommend: { cn: 'text' } },
      constract: {
        theSame: [{ teamId: 20, datas: [{ kind: 'NEAR_15', total: 2, avgGetGoal: 4.5, loseScale: 9.5 }] }],
      },
      referee: { matchScale: { near: 10, shangScale: 2.5 }, referee: { id: 9, name: { cn: 'Referee' } } },
      leagueStatistics: { statisticses: [{ round: 1, shang: 2, big: 5, avgCorner: 8.5 }] },
      leaguePanlu: { homeHalfPanlus: { panlus: [{ zou: 3, overScale: 7.5 }], near6Ou: ['大'] } },
      theSamePanKou: { homeMatches: { letgoalMatches: [{ id: 62, letgoal: { panKou: 0.5 } }] } },
      future3Matches: { awayMatches: { matches: [{ id: 63, seperator: 9 }] } },
      matchFeature: { features: [{ title: 'title', win: 'win', loss: 'loss' }] },
    },
  ],
  'match_detail_football.VqAnalysisRefreshPage': [
    {
      2: { 2: { 1: 2, 2: { 1: 11, 3: 3.5 } } },
      12: {
        2: { 1: -1.5, 2: { 1: 1.5 } },
        3: { 2: { 3: 3.5 } },
        6: { 1: { 11: { 1: 7.5 } } },
        7: { 1: { 14: { 1: 4.5 } } },
        8: { 1: { 23: { 1: 2.5 }, 41: { 1: 1.5 } } },
      },
      18: { 1: { 1: 'A', 5: { 1: 2, 2: 1, 3: { 2: 10 } } } },
    },
    {
      sbOdds: { sbOddsHalf: [{ kind: 'OU', odds: { oddsId: 11, firstHomeOdds: 3.5 } }] },
      jcOdds: {
        sfOdds: { rf: -1.5, first: { win: 1.5 } },
        wlOdds: { live: { lose: 3.5 } },
        goalOdds: { live: { g7: 7.5 } },
        hfOdds: { live: { hfwl: 4.5 } },
        scoreOdds: { live: { score21: 2.5, score12: 1.5 } },
      },
      probabilityDatas: {
        dataList: [
          {
            companyName: 'A',
            typeDatas: [{ kind: 'FIVE', oddsType: 'OU', probStatistics: [{ count: 10 }] }],
          },
        ],
      },
    },
  ],
}
