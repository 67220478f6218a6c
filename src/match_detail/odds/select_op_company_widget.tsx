/*
 * Lets the user tick bookmakers one by one, by group or all together, and reports the result once
 * on confirmation. Each tick replaces an immutable-style choice held in state, and the choice from
 * the time of opening is kept beside it for comparison. The groups, their titles and the index at
 * the side are tied together by position alone. Nothing reaches the caller before the confirm
 * button is pressed.
 */
import { Check } from 'lucide-react'
import { useMemo, useRef, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { oddsListTexts } from '#/match_detail/intl/odds_list_texts.ts'
import { OpCompanyChoice } from '#/match_detail/odds/op_company_choice.ts'
import { groupCompanies } from '#/match_detail/odds/op_company_groups.ts'
import type { OpOddsModel } from '#/match_detail/odds/op_odds_model.ts'
import { NoData } from '#/match_detail/view/no_data.tsx'
import { TitleCheckbox } from '#/ui/view_kit/control/title_checkbox.tsx'
import { SectionList, type SectionListHandle } from '#/ui/view_kit/list/section_list.tsx'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './select_op_company_widget.module.css'

interface Props {
  /**
   * The bookmakers on offer, ticked or not. The buttons in the footer tick or untick exactly this
   * list.
   */
  companyList: readonly OpOddsModel[]
  /** An empty list means all bookmakers. */
  selectedCompanyIdList: readonly string[]
  /** Called with the chosen ids, or with undefined if nothing has changed. */
  onConfirm: (ids: readonly string[] | undefined) => void
}

/** The page on which the user chooses the bookmakers for the list of odds on the winner. */
export function SelectOpCompanyWidget({ companyList, selectedCompanyIdList, onConfirm }: Props) {
  const texts = useTexts(oddsListTexts)
  // The order must match that of the groups from `groupCompanies`, because title and group meet by
  // index: the third title heads `groups[2]`, and a tap on it in the index jumps to section 2. The
  // titles also serve as keys, so no two may be the same.
  const titles = [
    texts.maDeSelectOpCompanyTypeMain,
    texts.maDeSelectOpCompanyTypeExchange,
    texts.maDeSelectOpCompanyTypeChinese,
    texts.maDeSelectOpCompanyTypeNumber,
    texts.maDeSelectOpCompanyTypeA2D,
    texts.maDeSelectOpCompanyTypeE2H,
    texts.maDeSelectOpCompanyTypeI2L,
    texts.maDeSelectOpCompanyTypeM2P,
    texts.maDeSelectOpCompanyTypeQ2T,
    texts.maDeSelectOpCompanyTypeU2Z,
  ]
  const { show } = usePrompt()
  const list = useRef<SectionListHandle>(null)
  // Undefined until the first tap, so no title is marked at first. Only a tap on a title changes
  // it; scrolling through the list by hand doesn't.
  const [current, setCurrent] = useState<number>()
  // Worked out once, at the first draw, and never set again. Later changes of the props don't
  // reach it, so `confirm` compares with what the user saw on opening.
  const [before] = useState(() => OpCompanyChoice.of(companyList, selectedCompanyIdList))
  const [choice, setChoice] = useState(before)
  // Ticking doesn't group the companies again, as only a new `companyList` does. A group without
  // companies gets a single undefined row, which is drawn as the note that there is no data.
  const groups = useMemo(() => groupCompanies(companyList), [companyList])
  // All ticks pass through here: a row sends one company, a header its group, the footer the whole
  // list. The function form builds on the latest choice even if several ticks come before the next
  // draw. `with` has to return a new choice and leave the old one alone, since `before` and
  // `choice` start out as the same object.
  const tick = (companies: readonly OpOddsModel[], isTicked: boolean) =>
    setChoice((choice) => choice.with(companies, isTicked))

  const confirm = () => {
    // An empty list would mean all bookmakers to the caller, the opposite of what the user sees.
    // So with nothing ticked the page only shows a hint and stays open.
    if (choice.count === 0) show(texts.maDeSelectOpCompanyTips)
    else onConfirm(choice.changesFrom(before))
  }
  return (
    <div className={styles.page}>
      <AppBar
        title={texts.maDeSelectOpCompanyTitle}
        actions={
          <button type="button" className={styles.confirm} onClick={confirm}>
            {texts.maDeSelectOpCompanyConfirm}
          </button>
        }
      />
      <main className={styles.content}>
        <nav className={styles.index}>
          {titles.map((title, group) => (
            <button
              key={title}
              type="button"
              className={styles.jump}
              aria-current={group === current}
              onClick={() => {
                // The handle is set once the section list is mounted, which is before anyone can
                // tap a title.
                list.current!.jumpTo(group)
                setCurrent(group)
              }}
            >
              {title}
            </button>
          ))}
        </nav>
        <div className={styles.groups}>
          <SectionList<OpOddsModel | undefined>
            ref={list}
            sections={groups.map((companies, group) => ({
              header: (
                <div className={styles.header}>
                  <TitleCheckbox
                    title={<span className={styles.title}>{titles[group]}</span>}
                    value={choice.hasAll(companies)}
                    onChanged={(isTicked) => tick(companies, isTicked)}
                  />
                </div>
              ),
              rows: companies.length > 0 ? companies : [undefined],
            }))}
            rowHeight={rowHeight}
            rowBuilder={(company) =>
              company ? (
                <button
                  type="button"
                  className={styles.company}
                  aria-pressed={choice.has(company)}
                  onClick={() => tick([company], !choice.has(company))}
                >
                  <span className={styles.name}>{company.companyName}</span>
                  {choice.has(company) && <Check size={16} />}
                </button>
              ) : (
                <NoData />
              )
            }
          />
        </div>
      </main>
      <footer className={styles.selection}>
        {texts.maDeSelectOpCompanySelected}
        <output className={styles.count}>{choice.count}</output>
        <button type="button" className={styles.all} onClick={() => tick(companyList, true)}>
          {texts.maDeSelectOpCompanySelectedAll}
        </button>
        <button type="button" className={styles.all} onClick={() => tick(companyList, false)}>
          {texts.maDeSelectOpCompanyUnSelecte}
        </button>
      </footer>
    </div>
  )
}

/** The height in pixels, with the dividing line. */
const rowHeight = 31
