import type { Messages } from './messages.ts'

/** The briefings on matches. */
export const cat: Messages = {
  'cat.BriefingList': [
    {
      1: {
        1: 70,
        2: 'title',
        3: 'content',
        4: { 1: 1 },
        5: 36,
        6: '英超',
        7: 11,
        8: 12,
        9: 'Leeds',
        10: 'Hull',
        11: { 1: 2 },
        12: { 1: 0 },
        13: 9,
        14: { 1: 2, 2: 'block', 3: { 1: '/b.svg' } },
        15: { 1: '/h.png' },
        16: { 1: '/g.png' },
        17: 1,
        18: { 1: '#FF0000' },
        19: -1,
      },
    },
    {
      list: [
        {
          scheduleId: 70,
          title: 'title',
          content: 'content',
          matchTime: '1970-01-01T00:00:01Z',
          sclassId: 36,
          sclassName: '英超',
          hTeamId: 11,
          gTeamId: 12,
          hTeam: 'Leeds',
          gTeam: 'Hull',
          hScore: 2,
          gScore: 0,
          num: 9,
          blocks: [{ blockId: 2, blockName: 'block', blockPic: '/b.svg' }],
          hTeamFlag: '/h.png',
          gTeamFlag: '/g.png',
          sportType: 1,
          color: '#FF0000',
          matchState: -1,
        },
      ],
    },
  ],
  'cat.Briefing': [
    {
      1: 70,
      2: 'Leeds',
      3: 'Hull',
      4: { 1: '/h.png' },
      5: { 1: '/g.png' },
      6: {
        1: 2,
        2: 'block',
        3: { 1: 3, 2: 'title', 3: 'content' },
        4: { 1: true, 2: 'Player', 3: '前锋', 4: 'intro', 5: 'reason' },
        5: { 1: 1 },
        6: { 1: '/b.svg' },
      },
      7: 1,
    },
    {
      scheduleId: 70,
      hTeam: 'Leeds',
      gTeam: 'Hull',
      hTeamFlag: '/h.png',
      gTeamFlag: '/g.png',
      contentList: [
        {
          blockId: 2,
          blockName: 'block',
          subItemList: [{ cType: 3, title: 'title', content: 'content' }],
          injuryList: [
            { isHome: true, playerName: 'Player', position: '前锋', intro: 'intro', reason: 'reason' },
          ],
          displayType: 1,
          blockPic: '/b.svg',
        },
      ],
      sportType: 1,
    },
  ],
}
