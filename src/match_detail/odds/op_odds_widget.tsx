/*
 * Draws the table of odds with three summary lines on top, and lays one bookmaker's history over
 * it. The list narrows the loaded companies to the selected ids, sums up what remains, sorts it
 * and hands the lines to a virtual list. A tap on a line goes to `bloc.showOddsDetail`, and the
 * history panel stands for as long as `bloc.history.chosen` holds a company. The selected ids live
 * in the bloc, while the filter and the sorting are local to the list and last only while it is
 * mounted.
 */
import { memo, useMemo, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { oddsListTexts } from '#/match_detail/intl/odds_list_texts.ts'
import { HistoryPanel } from '#/match_detail/odds/history_panel.tsx'
import { OddsContent } from '#/match_detail/odds/odds_content.tsx'
import { type OddsLook, summaries, summaryOf } from '#/match_detail/odds/odds_look.ts'
import { OddsFilter, useOddsRefresh } from '#/match_detail/odds/odds_tab.tsx'
import { idOf } from '#/match_detail/odds/op_company_choice.ts'
import type { MatchDetailOpOddsBloc } from '#/match_detail/odds/op_odds_bloc.ts'
import { OpOddsHeads } from '#/match_detail/odds/op_odds_heads.tsx'
import { OpOddsHistory } from '#/match_detail/odds/op_odds_history.tsx'
import { sortOdds } from '#/match_detail/odds/op_odds_order.ts'
import { lineHeight, type OpOddsLine, OpOddsRow } from '#/match_detail/odds/op_odds_row.tsx'
import { SelectOpCompanyWidget } from '#/match_detail/odds/select_op_company_widget.tsx'
import { OpOddsFilterType, type OpOddsSortType } from '#/match_detail/type/op_odds_types.ts'
import { CompanyFilterButton } from '#/match_detail/view/company_filter_button.tsx'
import { SectionSwitch } from '#/match_detail/view/section_switch.tsx'
import { usePopup } from '#/ui/view_kit/popup/use_popup.ts'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './op_odds_widget.module.css'

interface Props {
  bloc: MatchDetailOpOddsBloc
  look: OddsLook
}

/**
 * The first and the present odds of all bookmakers on the winner. A tap on a bookmaker shows its history over the list.
 */
export function OpOddsWidget({ bloc, look }: Props) {
  const { maDeOpOddsDetailTitle } = useTexts(oddsListTexts)
  useOddsRefresh(bloc, bloc.refresh)
  // While a company is chosen, the list below is inert but still mounted, so its filter and
  // sorting are there again when the panel closes.
  const company = useSubject(bloc.history.chosen)
  const changes = useSubject(bloc.history.content)
  return (
    <div className={styles.frame}>
      <div inert={company !== undefined}>
        <List bloc={bloc} look={look} />
      </div>
      {company && (
        <div className={styles.history}>
          <HistoryPanel
            title={`${company.companyName}${maDeOpOddsDetailTitle}`}
            onClose={bloc.closeOddsDetail}
            isOverList
          >
            <OddsContent bloc={bloc.history} isEmpty={!changes?.length}>
              {(changes) => <OpOddsHistory changes={changes} look={look} />}
            </OddsContent>
          </HistoryPanel>
        </div>
      )}
    </div>
  )
}

/** The list of the bookmakers. `memo` keeps it from being drawn again when a history opens over it. */
const List = memo(function List({ bloc, look }: Props) {
  const texts = useTexts(oddsListTexts)
  const { open } = usePopup()
  const loaded = useSubject(bloc.content)
  const selectedIds = useSubject(bloc.selectedCompanyIdList)
  const [filter, setFilter] = useState(OpOddsFilterType.all)
  // Undefined until the user picks a column to sort by; `sortOdds` and the heads are given it as
  // it is.
  const [sort, setSort] = useState<OpOddsSortType>()
  // No selected ids means no narrowing. Ids that match no loaded company give an empty list, not
  // the full one: with companies 1, 3 and 8 loaded, the selection 3 and 8 leaves two, and the
  // selection 9 leaves none. Before loading, the result is empty too.
  const companies = useMemo(() => {
    const ids = new Set(selectedIds)
    return loaded?.filter((company) => ids.size === 0 || ids.has(idOf(company))) ?? []
  }, [loaded, selectedIds])
  // The sums cover the narrowed companies, not all loaded ones: with 3 of 20 selected, the
  // average's title is given 3. Filter and sorting aren't dependencies, as they don't change which
  // companies count.
  const sums = useMemo((): readonly OpOddsLine[] => {
    const rows = [
      [texts.maDeOddsOpStatisticMax, summaries.highest],
      [texts.maDeOddsOpStatisticMin, summaries.lowest],
      [texts.maDeOddsOpStatisticAvg(companies.length), summaries.average],
    ] as const
    // The title is also the line's key, so the three texts must differ from each other.
    return rows.map(([name, summarize]) => {
      return { key: name, name, odds: summaryOf(companies, look, summarize) }
    })
  }, [companies, look, texts])
  // The sums are put in front after the sorting, so they stay on top in any order. With 12
  // companies there are 15 lines, and the first bookmaker has index 3. Only the bookmakers' lines
  // carry a `company`.
  const lines = useMemo(
    (): readonly OpOddsLine[] => [
      ...sums,
      ...sortOdds(companies, look, sort, filter).map((company) => ({
        ...{ key: company.oddsId, name: company.companyName, odds: company, company },
      })),
    ],
    [sums, companies, look, sort, filter],
  )

  // The page is offered all loaded companies, not the narrowed ones; otherwise a bookmaker once
  // left out could never be ticked again.
  const choose = () => {
    if (!loaded?.length) return
    void open(
      (close) => (
        <SelectOpCompanyWidget
          companyList={sortOdds(loaded, look, sort, filter)}
          selectedCompanyIdList={selectedIds}
          onConfirm={(ids) => {
            // Undefined means that nothing has changed, and the bloc keeps its ids. An empty array
            // is truthy, so a return to all bookmakers does get through. The page closes either
            // way.
            if (ids) bloc.setSelectedCompanyIdList(ids)
            close()
          }}
        />
      ),
      { level: 'page' },
    )
  }
  // With both kinds of odds a row is estimated at two line heights, otherwise at one. A switch
  // between first and live leaves the list's key as it is, so only a change to or from "all"
  // mounts the list anew.
  const hasBoth = filter === OpOddsFilterType.all
  return (
    <OddsFilter
      filter={
        <>
          <CompanyFilterButton text={texts.maDeOddsCompanyFilter} onClick={choose} />
          <SectionSwitch
            label={texts.maDeOddsSubTitleCompany}
            choices={[
              [OpOddsFilterType.all, texts.maDeOddsOpFilterTypeAll],
              [OpOddsFilterType.first, texts.maDeOddsOpFilterTypeFirst],
              [OpOddsFilterType.live, texts.maDeOddsOpFilterTypeLive],
            ]}
            value={filter}
            onChanged={setFilter}
          />
        </>
      }
    >
      <OpOddsHeads look={look} sort={sort} onSort={setSort} />
      <OddsContent bloc={bloc} isEmpty={companies.length === 0}>
        {() => (
          <VirtualList
            // The rows change their height with this, so the list must measure them again.
            key={String(hasBoth)}
            items={lines}
            itemKey={({ key }) => key}
            estimateHeight={() => lineHeight * (hasBoth ? 2 : 1)}
            hasDividers
          >
            {(line, index) => (
              <OpOddsRow
                line={line}
                isEven={index % 2 === 0}
                look={look}
                filter={filter}
                onTap={bloc.showOddsDetail}
              />
            )}
          </VirtualList>
        )}
      </OddsContent>
    </OddsFilter>
  )
})
