/*
 * Shows the odds pages' tables, header and bookmaker filter in the gallery, with invented odds.
 * Colours are installed on import, and the sample data is built once and shared: one look serves
 * both tables, and one list of bookmakers serves the line table and the filter. The examples of
 * those two hold the state that a page would otherwise hold, so a tap or a change of order comes
 * back to them as new props.
 */
import { useState } from 'react'
import { minuteColumn, timeColumn } from '#/match_detail/odds/change_columns.tsx'
import { LineOddsTable } from '#/match_detail/odds/line_odds_table.tsx'
import type { OddsChangeModel } from '#/match_detail/odds/odds_change_model.ts'
import { type OddsChangeColumns, OddsChangeTable } from '#/match_detail/odds/odds_change_table.tsx'
import { OddsCompanyFilterWidget } from '#/match_detail/odds/odds_company_filter_widget.tsx'
import { allPlaces, type OddsLook, summaries } from '#/match_detail/odds/odds_look.ts'
import { OddsMatchHeader } from '#/match_detail/odds/odds_match_header.tsx'
import { getMatchDetailTheme } from '#/match_detail/theme.ts'
import type { Section } from '#/ui/gallery/section.ts'
import { installAreaThemes } from '#/ui/theme/theme.ts'

// When the gallery is opened by its address, the areas that load later haven't set their colours yet.
installAreaThemes([{ theme: { matchDetail: getMatchDetailTheme } }])

/**
 * String writes the line as a plain number, so -2.5 is shown as "-2.5".
 */
const look: OddsLook = { places: allPlaces, writeLine: String, lineShare: 2 }
/**
 * The three titles belong to home, middle and away, in that order. The columns in "before" and
 * "after" stand on either side of them.
 */
const columns: OddsChangeColumns<OddsChangeModel> = {
  before: [minuteColumn('时'), { title: '比分', cell: ({ score }) => score }],
  look,
  titles: ['主', '盘', '客'],
  closed: '封',
  after: [timeColumn('变化')],
}
/**
 * Months count from 0, so this is in January, in the time zone of the browser.
 */
const time = new Date(2026, 0, 1, 20, 30)
/**
 * The newest stands first: home went from 0.91 to 0.95 while the line went from -1.5 to -2.5, and
 * then the odds were closed. The oldest has neither minute nor score, so its score cell is empty.
 */
const changes: readonly OddsChangeModel[] = [
  { home: 0, middle: 0, away: 0, time, minute: '第二节 07:05', score: '28-33', isClosed: true },
  { home: 0.95, middle: -2.5, away: 0.89, time, minute: '中场', score: '28-33' },
  { home: 0.91, middle: -1.5, away: 0.93, time },
]

/**
 * The first odds are the same for every line, so homeOdds decides how it has moved: 0.95 is above
 * the first 0.9 and 0.85 below it. The two spreads share no key and merge into one flat object.
 */
const line = (oddsId: number, homeOdds: number) => ({
  ...{ oddsId, num: oddsId, firstHomeOdds: 0.9, firstDrawOdds: -0.5, firstAwayOdds: 0.94 },
  ...{ homeOdds, drawOdds: -0.5, awayOdds: 0 },
})
/**
 * The ids of the lines differ across bookmakers too, because the table's open line is known by
 * that id alone.
 */
const companies = [
  { companyId: 3, companyName: 'Crow*', details: [line(1, 0.95), line(2, 1.2)] },
  { companyId: 8, companyName: '很长的名字', details: [line(3, 0.85)] },
]

const oddsSection: Section = {
  OddsMatchHeader: {
    use: 'Which match a page of odds is about.',
    Example: () => (
      <OddsMatchHeader
        match={{
          home: { name: '主队', place: '1', picture: '', score: 2 },
          away: { name: 'Konstantinopel-Halnastede Athletic Wanderers', picture: '', score: 1 },
          halfTimeScore: '(1 : 0)',
          leagueName: '英格兰超级联赛',
          matchTime: time,
        }}
      />
    ),
  },
  OddsChangeTable: {
    use: 'How odds have moved, the newest first. On a page it stands in OddsChanges.',
    Example: () => <OddsChangeTable columns={columns} changes={changes} rowHeight={44} />,
  },
  LineOddsTable: {
    use: 'Bookmakers with several lines each. LineOdds loads them and shows the history of one.',
    Example: () => {
      const [oddsId, setOddsId] = useState<number>()
      return (
        <LineOddsTable
          companies={companies}
          look={look}
          summaries={[['最高值', summaries.highest]]}
          onLineTap={(id) => setOddsId(id === oddsId ? undefined : id)}
          openOddsId={oddsId}
        />
      )
    },
  },
  OddsCompanyFilterWidget: {
    use: 'Hides bookmakers and puts the others in order. CompanyFilter opens it and keeps the choice.',
    Example: () => {
      const [isEditing, setIsEditing] = useState(true)
      // Both lists are one state, since onChanged delivers them together, the visible ids first.
      // The type doesn't promise two entries, hence the "!" where they are read.
      const [[visible, hidden], setIds] = useState<readonly (readonly number[])[]>([[3, 8], []])
      return (
        <OddsCompanyFilterWidget
          companies={companies}
          visibleCompanyIds={visible!}
          hiddenCompanyIds={hidden!}
          isEditing={isEditing}
          onEditingChanged={setIsEditing}
          onChanged={(...ids) => setIds(ids)}
        />
      )
    },
  },
}
export default oddsSection
