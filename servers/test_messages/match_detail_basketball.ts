/*
 * Holds samples of basketball messages, from the match header and live scores to odds, team pages
 * and analysis, each pairing content by field number with its JSON reading. Many values echo their
 * field number, such as 9 in field 9 or 109 for the time in field 9, so a field read under the
 * wrong name shows up as a wrong value. Nested messages are filled just deep enough to reach a
 * field of interest. The fractions, such as 0.75 and 12.5, are exact in binary, so they compare
 * equal whether a field has single or double precision.
 */
import type { Messages } from './messages.ts'

/**
 * Zero and false are content here: `8: 0` in the header must read as `homeScore1: 0`, and `{ 1:
 * false }` as `isHaveQiuBaChat: false`, not vanish as unset. An empty message also stays, as
 * `sfOdds: {}` shows. The header's language tables are maps: each entry has its key in field 1 and
 * its value in field 2, so `{ 1: 8, 2: { 1: '甲' } }` becomes `{ 8: { cn: '55Sy' } }`, with the
 * bytes in base64. In the score odds, fields 1, 6, 7 and 12 pin both ends of the home run and of
 * the away run.
 */
export const matchDetailBasketball: Messages = {
  'match_detail_basketball.VqAnalysisHeader': [
    {
      1: {
        1: 70,
        2: 8,
        3: 20,
        4: 21,
        5: 3,
        6: 60,
        7: 55,
        8: 0,
        9: 9,
        10: 10,
        11: 11,
        12: 12,
        13: 13,
        14: 14,
        15: 15,
        16: 16,
        17: 17,
        18: '20240511193000',
        20: '/home.png',
        21: '/away.png',
        22: 'E1',
        23: 'W2',
        24: 4,
        37: '08:30',
        44: '23-24',
      },
      2: {
        1: { 1: 8, 2: { 1: '甲' } },
        2: { 1: 20, 2: { 2: '乙' } },
        3: { 1: 20, 2: { 3: 'E1' } },
        4: { 1: 70, 2: {} },
      },
      3: {
        5: true,
        7: true,
        11: true,
        13: { 1: false },
        16: { 1: 2 },
        18: { 1: true },
        19: { 1: true },
        22: '010',
      },
    },
    {
      detail: {
        scheduleID: 70,
        leagueID: 8,
        homeTeamID: 20,
        awayTeamID: 21,
        matchState: 3,
        homeScore: 60,
        awayScore: 55,
        homeScore1: 0,
        homeScore2: 9,
        homeScore3: 10,
        homeScore4: 11,
        homeScoreOT: 12,
        awayScore1: 13,
        awayScore2: 14,
        awayScore3: 15,
        awayScore4: 16,
        awayScoreOT: 17,
        matchTime: '20240511193000',
        homeFlag: '/home.png',
        awayFlag: '/away.png',
        homeOrder: 'E1',
        awayOrder: 'W2',
        quarterCount: 4,
        remainTime: '08:30',
        matchSeason: '23-24',
      },
      language: {
        // "甲", "乙" and "E1" in UTF-8.
        sclass: { 8: { cn: '55Sy' } },
        team: { 20: { hk: '5LmZ' } },
        order: { 20: { en: 'RTE=' } },
        qualify: { 70: {} },
      },
      controller: {
        isHaveAnimation: true,
        isHaveQiuquanLive: true,
        isHaveVideoLive: true,
        isHaveQiuBaChat: false,
        videoType: 2,
        isHaveLiveRoom: true,
        isTenantLive: true,
        kaironLive: '010',
      },
    },
  ],

  'match_detail_basketball.VqLqAirlive': [
    {
      1: { 1: 70, 5: 2, 8: 20, 9: 0, 13: 18, 18: 118, 19: '08:30', 22: 4, 23: 'text' },
      2: {
        1: [
          { 1: 0.5, 2: 5.5, 3: 0.75, 4: true, 6: 2 },
          { 5: true, 6: 9 },
        ],
      },
      4: { 1: { 6: 0 } },
    },
    {
      baseInfo: {
        scheduleID: 70,
        matchState: 2,
        homeScore1: 20,
        homeScore2: 0,
        awayScore1: 18,
        matchTime: '118',
        remainTime: '08:30',
        quarterCount: 4,
        textLive: 'text',
      },
      odds: {
        // An unknown number of an enumeration is left out, so it reads as the first member.
        oddsList: [
          { homeOdds: 0.5, drawOdds: 5.5, awayOdds: 0.75, isInitial: true, kind: 'OVER_UNDER' },
          { isClosed: true },
        ],
      },
      oddsHalf: { oddsList: [{ kind: 'HANDICAP' }] },
    },
  ],
  'match_detail_basketball.VqMatchLiveDetails': [
    {
      2: {
        1: { 1: { 1: 1.5, 2: '1.5', 3: { 1: '50%' } }, 2: { 2: '2' }, 3: 'Fouls', 4: 21 },
        2: { 1: { 3: 'Rebounds' }, 2: 5 },
      },
      5: { 1: 70, 4: 20, 5: 21, 6: { 1: 20, 2: 1, 3: 'In', 4: 'Out', 5: 2, 6: 6, 7: 7 } },
    },
    {
      techStat: {
        itemList: [
          {
            home: { value: 1.5, text: '1.5', optionalText: '50%' },
            away: { text: '2' },
            name: 'Fouls',
            kind: 'CUR_FOULS',
          },
        ],
        sectionList: [{ sectionDatas: [{ name: 'Rebounds' }], sectionKind: 'Ot' }],
      },
      events: {
        scheduleId: 70,
        homeId: 20,
        guestId: 21,
        events: [
          {
            teamId: 20,
            kind: 'Change',
            playerFirst: 'In',
            playerSecond: 'Out',
            matchState: 2,
            happenMinutes: 6,
            happenSeconds: 7,
          },
        ],
      },
    },
  ],
  'match_detail_basketball.VqLqAirliveBaseInfo': [
    { 12: 0, 17: 5 },
    { homeScoreOT: 0, awayScoreOT: 5 },
  ],
  'match_detail_basketball.VqMultiHandicap': [
    {
      1: 70,
      2: { 1: 3, 2: '甲', 3: 'A', 4: { 1: 11, 2: 2, 3: { 1: 0.5, 2: 5.5, 3: 0.75 }, 4: { 1: 1.5 }, 9: 109 } },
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
              firstOdds: { homeOdds: 0.5, drawOdds: 5.5, awayOdds: 0.75 },
              realOdds: { homeOdds: 1.5 },
              modifyTime: '109',
            },
          ],
        },
      ],
    },
  ],
  'match_detail_basketball.VqEuroAllOdds': [
    { 2: { 1: 3, 2: 'A', 3: 3.5, 4: 4.5, 5: 5.5, 6: 6.5, 7: 1, 8: 11 } },
    {
      details: [
        {
          companyId: 3,
          name: 'A',
          homeWinFirst: 3.5,
          awayWinFirst: 4.5,
          homeWin: 5.5,
          awayWin: 6.5,
          companyKind: 'Primary',
          oddsId: 11,
        },
      ],
    },
  ],
  'match_detail_basketball.VqLqSbDetail': [
    { 1: 70, 2: { 1: '08:30', 2: '9-8', 3: 0.5, 4: 5.5, 5: 0.75, 6: 106, 7: true } },
    {
      scheduleID: 70,
      detailList: [
        {
          happenTime: '08:30',
          score: '9-8',
          homeOdds: 0.5,
          drawOdds: 5.5,
          awayOdds: 0.75,
          matchTime: '106',
          isClosed: true,
        },
      ],
    },
  ],
  'match_detail_basketball.VqTeamInfo': [
    {
      1: 20,
      2: 'Home',
      7: 8,
      10: {
        1: { 1: 1, 2: { 2: 2, 3: 3, 4: 4, 8: 8, 9: 9.5, 10: 3 }, 3: { 2: 2, 3: 3, 7: 7, 9: 9.5, 10: 1 } },
      },
      15: 'Coach',
      16: '/home.png',
      19: { 2: { 1: 'Cup', 2: ['22', '23'] } },
      20: 'Home Team',
    },
    {
      teamId: 20,
      teamName: 'Home',
      sclassId: 8,
      points: {
        teamPointList: [
          {
            matchKind: 'Half',
            points: [{ total: 2, win: 3, loss: 4, rank: 8, winScale: 9.5, pointKind: 'NEAR' }],
            panLu: [{ win: 2, zou: 3, zouOu: 7, overScale: 9.5, pointKind: 'HOME' }],
          },
        ],
      },
      coachName: 'Coach',
      teamFlag: '/home.png',
      teamHonor: { honors: [{ honorName: 'Cup', seasons: ['22', '23'] }] },
      teamNameEn: 'Home Team',
    },
  ],
  'match_detail_basketball.VqAnalysisPage': [
    {
      1: 70,
      3: {
        1: 20,
        2: 21,
        5: { 1: 60, 4: 104, 5: { 1: 20, 3: 90, 4: 45, 5: 22 }, 7: { 1: 2, 2: 5.5, 3: '赢' } },
      },
      5: { 3: { 1: 1, 2: 10, 3: { 3: { 2: 2, 7: 7 }, 4: ['赢', '输'] }, 5: 2 } },
      7: { 1: { 3: { 1: 61, 2: 102, 5: 20, 7: 21, 9: 9 } } },
      8: { 2: { 4: { 1: 7, 3: 'Player', 4: 77 } } },
      9: { 1: { 1: 20, 3: 'Player', 5: 'Knee', 8: 77 } },
      10: { 1: { 3: 'WWL' }, 2: 'remarks' },
      19: { 1: { 1: 'A', 2: 1, 8: 8, 12: 12.5 }, 2: 5 },
    },
    {
      scheduleId: 70,
      vsMatches: {
        homeTeamId: 20,
        awayTeamId: 21,
        matches2: [
          {
            id: 60,
            matchTime: '104',
            homeTeam: { id: 20, score: 90, halfScore: 45, quarty1Score: 22 },
            letgoal: [{ kind: 'QUARTER_1', panKou: 5.5, result: '赢' }],
          },
        ],
      },
      leaguePanlu: {
        nearList: [
          {
            kind: 'HALF_TIME',
            nearCount: 10,
            homePanlus: { panlus: [{ win: 2, zouOu: 7 }], near6Letgoal: ['赢', '输'] },
            countType: 'All',
          },
        ],
      },
      future3Matches: {
        homeMatches: {
          matches: [{ id: 61, matchTime: '102', homeTeamId: 20, awayTeamId: 21, seperator: 9 }],
        },
      },
      lineup: { awayLineup: { backupPlayers: [{ number: 7, name: 'Player', playerId: 77 }] } },
      injury: { injuryPlayers: [{ teamId: 20, playerName: 'Player', reason: 'Knee', playerId: 77 }] },
      xinShuiRecommend: { nearStates: [{ nearResults: 'WWL' }], remarks: 'remarks' },
      cupPoints: { points: [{ groupName: 'A', rank: 1, lose: 8, winRate: 12.5 }], cupQualifyId: 5 },
    },
  ],
  'match_detail_basketball.LqJcOdds': [
    {
      2: { 1: 1, 2: { 1: 1.5, 2: 2.5, 3: 3.5 } },
      3: { 3: { 1: 1.5 } },
      4: {},
      7: { 4: { 1: 1.5, 6: 6.5, 7: 7.5, 12: 12.5 } },
    },
    {
      rfsfOdds: { type: 1, first: { win: 1.5, lose: 2.5, rf: 3.5 } },
      goalsOdds: { live: { win: 1.5 } },
      sfOdds: {},
      scoreOdds: { scoreLive: { home15: 1.5, home26: 6.5, away15: 7.5, away26: 12.5 } },
    },
  ],
}
