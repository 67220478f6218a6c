/*
 * Lists views of the database pages, with a line on their use and a live example each, as one
 * object for the gallery. Loading the module also installs the area's theme, before an example is
 * rendered. The sample data at the top is shared between examples, and choices that change, such
 * as a season or a round, live in the state of the example itself.
 */
import { MapPin } from 'lucide-react'
import { useState } from 'react'
import { ChoiceBar } from '#/match_database/league/choice_bar.tsx'
import { DropDownButton } from '#/match_database/league/drop_down_button.tsx'
import { SeasonTitle } from '#/match_database/league/season_title.tsx'
import { SectionWidget } from '#/match_database/league/section_widget.tsx'
import { getMatchDatabaseTheme } from '#/match_database/theme.ts'
import { DatabaseSection } from '#/match_database/view/database_section.tsx'
import { EmptySelectedLeagues } from '#/match_database/view/empty_selected_leagues.tsx'
import { OptionsGrid } from '#/match_database/view/options_grid.tsx'
import { SearchWidget } from '#/match_database/view/search_widget.tsx'
import { SimpleListItem } from '#/match_database/view/simple_list_item.tsx'
import type { Section } from '#/ui/gallery/section.ts'
import { installAreaThemes } from '#/ui/theme/theme.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'

// The gallery can be opened by its address, before the later areas have installed their themes.
installAreaThemes([{ theme: { matchDatabase: getMatchDatabaseTheme } }])

/**
 * The names range from three Chinese characters to a long Latin name, which shows how the grid
 * copes with both. The index serves as id, from 0 to 4.
 */
const leagues = ['英星联', '北美星盟', '圣彼得堡泽尼特青年联赛', 'Champions League', '世界杯'].map(
  (name, id) => ({
    id,
    name,
  }),
)
const rounds = [1, 2, 3, 4, 5]
const seasons = ['2026-2027', '2025-2026']

/**
 * Places run from 1 to 4 and points fall by 4 a row: 30, 26, 22, 18. Only the first row has a
 * colour and only the third a note, so both the filled and the undefined case can be seen.
 */
const teams = ['利物浦', '门兴格拉德巴赫', 'Wolverhampton Wanderers', '圣彼得堡泽尼特'].map(
  (name, index) => ({
    place: index + 1,
    name,
    points: 30 - index * 4,
    color: index === 0 ? '#d0341880' : undefined,
    note: index === 2 ? '因财务问题扣 6 分' : undefined,
  }),
)
/**
 * Spreading the string splits it into six characters, each the title of a narrow column whose
 * cells show 12. With the three columns written out, the table has nine. The colour goes to the
 * place cell alone, and rows without one pass undefined.
 */
const columns: Column<(typeof teams)[number]>[] = [
  { title: '排名', width: 30, cell: ({ place }) => place, backgroundOf: ({ color }) => color },
  { title: '球队', hasTwoLines: true, cell: ({ name }) => name, onTap: () => {} },
  ...[...'赛胜平负得失'].map((title) => ({ title, width: 30, cell: () => 12 })),
  { title: '积', width: 30, cell: ({ points }) => points },
]

const leagueDatabaseSection: Section = {
  SeasonTitle: {
    use: 'The title of a league’s page. A tap changes the season.',
    Example: () => {
      const [season, setSeason] = useState(seasons[0])
      return (
        <SeasonTitle leagueName="英格兰星耀联赛" seasons={seasons} season={season} onChosen={setSeason} />
      )
    },
  },
  DropDownButton: {
    use: 'A choice above the rows of a tab. It stands in a ChoiceBar, and the tab’s SeasonTabBloc keeps it.',
    // The choice starts at 3, shown as 第3轮. The two buttons beside it have no handler; they fill
    // the ends of the bar.
    Example: () => {
      const [round, setRound] = useState(3)
      return (
        <ChoiceBar start={<button type="button">上一轮</button>} end={<button type="button">下一轮</button>}>
          <DropDownButton
            options={rounds}
            selected={round}
            titleOf={(round) => `第${round}轮`}
            onChosen={setRound}
          />
        </ChoiceBar>
      )
    },
  },
  SectionWidget: {
    use: 'A group of a cup, or a conference. A tap on its header folds the rows.',
    // The name is the row's key, so two sample teams must not share one.
    Example: () => (
      <SectionWidget title="A 组积分">
        <DataTable
          columns={columns}
          rows={teams}
          rowKey={({ name }) => name}
          noteOf={({ note }) => note}
          isStriped
        />
      </SectionWidget>
    ),
  },
  DatabaseSection: {
    use: 'A section of the database’s home, usually with an OptionsGrid of leagues or countries.',
    Example: () => (
      <DatabaseSection icon={MapPin} title="地区赛事" tail={<button type="button">编辑</button>}>
        <OptionsGrid options={leagues} onTap={() => {}} />
      </DatabaseSection>
    ),
  },
  EmptySelectedLeagues: {
    use: 'A hint that is shown while the user has no own leagues.',
    Example: () => <EmptySelectedLeagues onToSetting={() => {}} />,
  },
  SearchWidget: {
    use: 'The field that opens the search.',
    Example: () => <SearchWidget hintText="搜索国家或联赛" onSubmitted={() => {}} />,
  },
  SimpleListItem: {
    use: 'A league, a country or a team in a list.',
    Example: () => (
      <>
        <SimpleListItem title="英格兰星耀联赛" onTap={() => {}} />
        <SimpleListItem isCard title="英格兰星耀联赛" onTap={() => {}} />
      </>
    ),
  },
}
export default leagueDatabaseSection
