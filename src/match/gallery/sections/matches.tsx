/*
 * Shows the match views in the gallery with made-up data, one entry for each view with a note on
 * its use and an example. The samples are chosen to cover the different states of a view, not to
 * look like a real list.
 */
import { MatchLine } from '#/match/view/match_line.tsx'
import { PassingMinute } from '#/match/view/passing_minute.tsx'
import { SaleList } from '#/match/view/sale_list.tsx'
import type { Section } from '#/ui/gallery/section.ts'

/**
 * One tip on sale, one past tip that won and one past tip without `isWin`. The titles serve as
 * keys in the list below, so they must differ.
 */
const itemsOfAuthor = [
  { title: '今晚主胜', isHistory: false },
  { title: '昨天大球', isHistory: true, isWin: true },
  { title: '前天客胜', isHistory: true },
]

const hours = 3_600_000
/**
 * Both dates are relative to the time of loading, so the first sample match stays ahead and the
 * others stay in the past.
 */
const yesterday = new Date(Date.now() - 24 * hours)
const tomorrow = new Date(Date.now() + 24 * hours)
/**
 * Long names in two scripts show how a line copes when space is short.
 */
const longNames = { home: '伍尔弗汉普顿流浪者', away: 'Borussia Mönchengladbach' }

const matchSection: Section = {
  MatchLine: {
    use: 'A match in a list. A card that arranges the teams by itself takes `MatchOutcome` and `KickOff`.',
    // A match still to come, one with a score, and one with a state but no score.
    Example: () => (
      <div style={{ display: 'grid', gap: 12, padding: 12, background: 'var(--bg1)' }}>
        <MatchLine match={{ matchTime: tomorrow, matchState: 0 }} home="狼队" away="伯恩利" />
        <MatchLine match={{ matchTime: yesterday, homeScore: 2, awayScore: 1 }} {...longNames} />
        <MatchLine match={{ matchTime: yesterday, matchState: -14 }} {...longNames} />
      </div>
    ),
  },
  PassingMinute: {
    use: 'The minute of a running match.',
    // A fixed reading, so the example looks the same at any time.
    Example: () => <PassingMinute read={() => '67'} />,
  },
  SaleList: {
    use: 'What an author has on sale, followed by the outcomes of their earlier tips.',
    Example: () => (
      <SaleList
        items={itemsOfAuthor}
        itemKey={({ title }) => title}
        estimateHeight={() => 60}
        titles={{ onSale: '最新推荐', history: '历史推荐' }}
        isWin={({ isWin }) => isWin}
      >
        {({ title }) => <p style={{ padding: 20, background: 'var(--bg1)' }}>{title}</p>}
      </SaleList>
    ),
  },
}
export default matchSection
