/*
 * Shows the live parts of a match page in the gallery with made-up figures, so that they can be
 * seen without a running match. The colours are installed on import, before an example is drawn.
 * The sample events and odds are built once, outside the components, and handed to the examples as
 * props. The exported record pairs each widget's name with a line on its use and an Example to
 * render.
 */
import { ArrowLeftRight, Circle, Pause } from 'lucide-react'
import { useState } from 'react'
import { SectionHeader } from '#/match/view/section_header.tsx'
import { CommentaryLine } from '#/match_detail/live/commentary_line.tsx'
import { CommentaryPage } from '#/match_detail/live/commentary_page.tsx'
import { ComparisonTable } from '#/match_detail/live/comparison_table.tsx'
import { markOdds, toOddsModel } from '#/match_detail/live/live_odds.ts'
import { LiveOddsCells } from '#/match_detail/live/live_odds_cells.tsx'
import { MatchTimeline, type TimelineEvent } from '#/match_detail/live/match_timeline.tsx'
import { getMatchDetailTheme } from '#/match_detail/theme.ts'
import { SectionSwitch } from '#/match_detail/view/section_switch.tsx'
import styles from '#/ui/gallery/example.module.css'
import type { Section } from '#/ui/gallery/section.ts'
import { installAreaThemes } from '#/ui/theme/theme.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'

// When the gallery is opened by its address, the areas that load later haven't set their colours yet.
installAreaThemes([{ theme: { matchDetail: getMatchDetailTheme } }])

/**
 * The rows differ in what they leave out and how long they are: the second has a text that may
 * need more than one line, and the last has just a time, with no side, icon or text.
 */
const events: TimelineEvent[] = [
  { side: 'home', time: "23'", icon: <Circle size={16} />, text: '张三' },
  {
    side: 'away',
    time: "45+2'",
    icon: <ArrowLeftRight size={16} />,
    text: 'Konstantinos Papadopoulos-Athanasiadis 李四',
  },
  { side: 'home', time: '第四节 1:05', icon: <Pause size={16} />, text: '暂停' },
  { time: '点球' },
]

const opening = toOddsModel({ home: 0.9, draw: -0.5, away: 0.9 })
/**
 * Serves twice: as the row of minute 58 and as the odds that those of minute 63 are marked
 * against. Against it, home rises from 0.95 to 1.02, away falls from 0.9 to 0.84 and the draw
 * stays, so one row has all three cases.
 */
const last = toOddsModel({ home: 0.95, draw: -0.5, away: 0.9 })
/**
 * The newest comes first. The row of minute 57 has no odds, which the last column takes as closed.
 * The times are also the row keys, so they must differ.
 */
const odds = [
  { time: "63'", now: markOdds(toOddsModel({ home: 1.02, draw: -0.5, away: 0.84 }), last) },
  { time: "58'", now: last },
  { time: "57'" },
]
/**
 * The middle place ignores its value and gets a fixed text. The others get two decimals, so 0.9 is
 * written as "0.90".
 */
const write = (value: number, place: string) => (place === 'draw' ? '*半/一' : value.toFixed(2))
const oddsColumns: Column<(typeof odds)[number]>[] = [
  { title: '时间', width: 44, cell: ({ time }) => time },
  { title: '初', cell: () => <LiveOddsCells odds={opening} write={write} /> },
  {
    title: '即',
    // With odds present, closed is false; without them it is the text to show instead. The opening
    // goes along for comparison.
    cell: ({ now }) => <LiveOddsCells odds={now} opening={opening} closed={!now && '封'} write={write} />,
  },
]

const liveMatchSection: Section = {
  MatchTimeline: {
    use: 'What happened in a match, each event on its team’s side.',
    Example: () => <MatchTimeline homeName="英格兰星耀联队" awayName="客队" events={events} />,
  },
  ComparisonTable: {
    use: 'Figures of both teams. In a DataTable with other columns, ComparedFigure lights the higher one.',
    // Each figure has a number beside its written form, since "48%" can't be compared as it
    // stands. The last row is a tie.
    Example: () => (
      <ComparisonTable
        rows={[
          { name: '射门', home: { value: 12, text: '12' }, away: { value: 7, text: '7' } },
          { name: '控球率', home: { value: 48, text: '48%' }, away: { value: 52, text: '52%' } },
          { name: '黄牌', home: { value: 1, text: '1' }, away: { value: 1, text: '1' } },
        ]}
      />
    ),
  },
  LiveOddsCells: {
    use: 'In a column of a DataTable: odds against their opening, marked when they have just moved.',
    Example: () => <DataTable columns={oddsColumns} rows={odds} rowKey={({ time }) => time} isRuled />,
  },
  SectionSwitch: {
    use: 'Beside the title of a section: whose odds, or which matches.',
    Example: () => {
      // Starts at 3, the value of the first choice. The type widens to number, so the setter takes
      // either choice.
      const [value, setValue] = useState(3)
      // Without "as const" each pair would be an array of mixed strings and numbers, not a pair of
      // a value and its label.
      const choices = [
        [3, 'Crow*'],
        [8, '36*'],
      ] as const
      return (
        <SectionHeader>
          <SectionSwitch label="公司" choices={choices} value={value} onChanged={setValue} />
        </SectionHeader>
      )
    },
  },
  CommentaryPage: {
    use: 'A match told in words; each is a CommentaryLine.',
    Example: () => (
      <div className={styles.screen}>
        <CommentaryPage
          title="直播明细"
          match={{
            match: { homeName: '英格兰星耀联队', awayName: '客队', homeScore: 57, awayScore: 61 },
            state: '第四节',
          }}
        >
          <CommentaryLine color="var(--red4-color)" heading="第4节   11:32   主队   57-61">
            张三跳投命中
          </CommentaryLine>
          <CommentaryLine>比赛开始</CommentaryLine>
        </CommentaryPage>
      </div>
    ),
  },
}
export default liveMatchSection
