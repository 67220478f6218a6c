/*
 * Builds a football briefing as a title, a summary and seven blocks, each text in three languages.
 * historyOf is asked once, and the lists of matches it returns are cut to the length a block needs
 * and counted by formOf. A block with nothing to say stays in the list without entries. A match
 * without data gets a fixed text and one empty block instead.
 */
import { historyOf } from '../football/analysed_football.ts'
import { missingPlayers } from '../football/lineups.ts'
import { playedUnder, refereeNameOf } from '../football/referees.ts'
import { coachOf, positionOf, worthOf } from '../football/squads.ts'
import type { Fixture } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { footballTeamName } from '../season/football_competitions.ts'
import { joined, type Names } from '../season/names.ts'
import { footballOddsBefore } from '../season/odds.ts'
import { type Block, type Briefing, type Entry, type MissingPlayer, Side } from './briefing.ts'
import { formOf } from './form.ts'

const same = (text: string | number): Names => [`${text}`, `${text}`, `${text}`]
/**
 * Asks once for each text of Names, in its fixed order: simplified Chinese, traditional Chinese,
 * English. Another order would show readers the wrong language.
 */
const inEach = (of: (lang: string) => string): Names => [of('0'), of('1'), of('4')]

/** The bookmaker whose odds the briefing quotes. */
const macauId = 1

/** What there is to know before a match, from the season alone: results, line-ups, the referee, the odds. */
export function footballBriefing(football: Football, match: Fixture, now: number): Briefing {
  const { homeId, awayId, id, competition } = match
  const { eve, meetings, ofHome, ofAway } = historyOf(football, match, now)
  const [home, away] = [footballTeamName(homeId), footballTeamName(awayId)]
  // Home must stay first: the summary at the end takes form[0] for the home team and form[1] for
  // the away team.
  const sides = [
    { side: Side.home, teamId: homeId, name: home, played: ofHome },
    { side: Side.away, teamId: awayId, name: away, played: ofAway },
  ] as const

  const decoded = (): Entry[] => [
    ...sides.flatMap(({ side, teamId, name, played }): Entry[] => {
      // Filtered before the cut to six, so this can reach further back than the form entry: a home
      // team with twelve matches, six of them at home, still gets a record of six.
      const atSamePlace = played.filter((it) => (side === Side.home ? it.homeId : it.awayId) === teamId)
      const place = football.ranking(teamId, match, now)
      // A team without a place in the ranking gets two entries instead of three. With both teams
      // ranked, the block holds 3 + 3 + 2 = 8.
      return [
        { side, title: ['近期状态', '近期狀態', 'Form'], text: formOf(football, teamId, played.slice(0, 6)) },
        {
          side,
          title: side === Side.home ? ['主场', '主場', 'At home'] : ['客场', '客場', 'Away'],
          text: formOf(football, teamId, atSamePlace.slice(0, 6)),
        },
        ...(place === undefined
          ? []
          : [
              {
                side,
                title: ['排名', '排名', 'Table'],
                text: joined(name, [`目前第${place}名。`, `目前第${place}名。`, ` are number ${place}.`]),
              } as const,
            ]),
      ]
    }),
    {
      side: Side.neutral,
      title: ['交锋', '交鋒', 'Meetings'],
      text: joined(home, ['：', '：', ': '], formOf(football, homeId, meetings.slice(0, 6))),
    },
    {
      side: Side.unknown,
      title: ['提示', '提示', 'Note'],
      text: ['首发名单以赛前公布为准。', '首發名單以賽前公佈為準。', 'Line-ups may still change.'],
    },
  ]

  // worthOf counts in units of ten thousand, as the Chinese texts print it: 4500 reads 身价4500万
  // and, divided by 100, €45m.
  const missing = (): MissingPlayer[] =>
    sides.flatMap(({ side, teamId }) =>
      missingPlayers(match, teamId).map(({ member, reason }) => ({
        isHome: side === Side.home,
        name: member.names,
        position: positionOf(member),
        intro: [`身价${worthOf(member)}万`, `身價${worthOf(member)}萬`, `€${worthOf(member) / 100}m`],
        reason,
      })),
    )

  function refereed(): Entry[] {
    const title = refereeNameOf(match)
    // Without a referee's name the entries have no title, so the block stays empty and
    // entryCountOf adds 0 for it.
    if (!title) return []
    return sides.map(({ side, teamId }) => {
      return { side, title, text: formOf(football, teamId, playedUnder(football, match, teamId, eve)) }
    })
  }

  const coached = (): Entry[] =>
    sides.map(({ side, teamId, played }) => ({
      side,
      title: inEach((lang) => coachOf(teamId, lang)),
      text: formOf(football, teamId, played.slice(0, 10)),
    }))

  function quoted(): Entry[] {
    // Both markets need a line by eve, since same() turns whatever it gets into text.
    const { handicap, total } = footballOddsBefore(match, macauId, eve)
    return [
      { side: Side.neutral, title: ['让球', '讓球', 'Handicap'], text: same(handicap.line!) },
      { side: Side.neutral, title: ['大小球', '大小球', 'Total'], text: same(total.line!) },
    ]
  }

  /** In half of the matches a block has layout 1, in the other half layout 2. */
  const layoutOf = (blockId: number) => ((id + blockId) % 2 === 0 ? 1 : 2)
  // The extra fields are spread last so that they can replace the computed layout, even with
  // undefined: that hides block 1 and keeps it out of entryCountOf. With match id 10, blocks 2, 4
  // and 6 get layout 1, and blocks 3, 5 and 7 layout 2.
  const block = (blockId: number, name: Names, entries: Entry[], more: Partial<Block> = {}): Block => ({
    id: blockId,
    name,
    entries,
    layout: layoutOf(blockId),
    ...more,
  })

  const form = sides.map(({ teamId, played }) => formOf(football, teamId, played.slice(0, 6)))
  return {
    title: joined(home, [' VS ', ' VS ', ' – '], away, ['：看点', '：看點', ': what to know']),
    text: joined(home, [' ', ' ', ' '], form[0]!, ['；', '；', '; '], away, [' ', ' ', ' '], form[1]!),
    blocks: [
      // This block has no layout, as if it was made for a later version of the app.
      block(
        1,
        ['编辑手记', '編輯手記', 'Editor'],
        [{ side: Side.neutral, title: same(''), text: same('…') }],
        {
          layout: undefined,
        },
      ),
      block(2, ['赛前解码', '賽前解碼', 'Decoded'], decoded()),
      block(3, ['阵容透视', '陣容透視', 'X-ray'], [], { missing: missing() }),
      block(5, ['裁判', '裁判', 'Referee'], refereed()),
      block(6, ['教练', '教練', 'Coaches'], coached()),
      block(7, ['澳门盘口', '澳門盤口', 'Odds'], quoted()),
      // The app doesn't know this block's number, as if it was made for a later version.
      block(
        4,
        ['赛事', '賽事', 'Competition'],
        [
          {
            side: Side.neutral,
            title: competition.fullName,
            text: ['本轮焦点战。', '本輪焦點戰。', 'The match of the round.'],
          },
        ],
      ),
    ],
  }
}

/** The briefing of a match that nobody knows anything about. */
export const emptyBriefing = (match: Fixture): Briefing => ({
  title: joined(footballTeamName(match.homeId), [' VS ', ' VS ', ' – '], footballTeamName(match.awayId)),
  text: ['资料整理中', '資料整理中', 'To come'],
  blocks: [{ id: 5, name: ['裁判', '裁判', 'Referee'], entries: [], layout: 1 }],
})
