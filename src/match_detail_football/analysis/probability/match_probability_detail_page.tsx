/*
 * Shows the page with earlier matches for one match id: a tab for each known choice of leagues,
 * two switches, and a block for each bookmaker. The page creates the bloc and hands its content to
 * `Probabilities`, which keeps the chosen leagues, odds type and number of matches. Each `Company`
 * receives these choices as props and keeps to itself only whether it is expanded. Changing a
 * choice filters the lists that are already loaded and sends no new request.
 */
import { useState } from 'react'
import { HttpService } from '#/core/http/http_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { NoData } from '#/match_detail/view/no_data.tsx'
import { MatchProbabilityDetailBloc } from '#/match_detail_football/analysis/probability/match_probability_detail_bloc.ts'
import type {
  MatchProbabilityDetailListModel,
  MatchProbabilityDetailModel,
} from '#/match_detail_football/analysis/probability/match_probability_model.ts'
import {
  MatchProbabilityKind,
  ProbabilityOddsType,
  StatisticCount,
} from '#/match_detail_football/analysis/probability/match_probability_types.ts'
import { ProbabilityShares } from '#/match_detail_football/analysis/probability/probability_shares.tsx'
import { ProbabilitySwitch } from '#/match_detail_football/analysis/probability/probability_switch.tsx'
import { SimilarMatches } from '#/match_detail_football/analysis/probability/similar_matches.tsx'
import { footballProbabilityTexts } from '#/match_detail_football/intl/football_probability_texts.ts'
import { footballSectionTexts } from '#/match_detail_football/intl/football_section_texts.ts'
import { FootballAnalysisRemote } from '#/match_detail_football/service/football_analysis_remote.ts'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { TabPages } from '#/ui/view_kit/list/tab_pages.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './match_probability_detail_page.module.css'

type Lists = readonly MatchProbabilityDetailListModel[]

/** The choices of leagues in the reply. Those that the app doesn't know are left out. */
const kindsOf = (lists: Lists) => [...new Set(lists.flatMap(({ kind }) => kind ?? []))]

/** A page with the earlier matches that had the same odds as this match, and how they ended. */
export function MatchProbabilityDetailPage({ matchId }: { matchId: number }) {
  const { maDeFoMatchProbabilityTitle } = useTexts(footballSectionTexts)
  // The remote is made here for this bloc alone, because the bloc disposes it.
  const bloc = useBloc(
    (it) =>
      new MatchProbabilityDetailBloc(
        it,
        new FootballAnalysisRemote(HttpService.createHttpClient(it)),
        matchId,
      ),
  )
  // Without content the list is empty, and so are the kinds. A reply in which no kind is known
  // counts as empty too, which keeps `Probabilities` from being shown without a tab.
  const kinds = kindsOf(useSubject(bloc.content) ?? [])
  return (
    <PageFrame title={maDeFoMatchProbabilityTitle} className={styles.page}>
      <ContentView bloc={bloc} isFixed isEmpty={kinds.length === 0}>
        {(lists) => <Probabilities lists={lists} />}
      </ContentView>
    </PageFrame>
  )
}

const { letGoal, ou, euro } = ProbabilityOddsType
const { ten, twenty } = StatisticCount

/**
 * Needs at least one list with a known kind. The page above makes sure of it through `isEmpty`.
 */
function Probabilities({ lists }: { lists: Lists }) {
  const kinds = kindsOf(lists)
  // Starts with the kind that comes first in the reply, which need not be `all`. The assertion
  // relies on the kinds not being empty.
  const [kind, setKind] = useState(kinds[0]!)
  const [type, setType] = useState(letGoal)
  // The type and the count stand outside the tabs, so they stay as chosen when another tab is
  // opened.
  const [count, setCount] = useState(ten)
  // The tabs read and change `kind`, so the bar and the pages below follow the same choice.
  const tabs = useTabs(kinds, kind, setKind)
  return (
    <>
      <TabBar tabs={tabs} className={styles.tabs} titleBuilder={MatchProbabilityKind.text} />
      <div className={styles.filters}>
        <ProbabilitySwitch
          choices={[letGoal, ou, euro]}
          textOf={ProbabilityOddsType.text}
          value={type}
          onChanged={setType}
        />
        <ProbabilitySwitch
          choices={[ten, twenty]}
          textOf={StatisticCount.text}
          value={count}
          onChanged={setCount}
        />
      </div>
      <TabPages tabs={tabs}>
        {(shown) => {
          // Each tab comes from a kind in `lists`, so a list is found. If two lists have the same
          // kind, there is one tab and the first list is used.
          const { list } = lists.find((it) => it.kind === shown)!
          // A bookmaker has a separate entry for each odds type, so this leaves the entries of the
          // chosen type. Entries with an unknown type equal none of the choices and drop out.
          const companies = list.filter(({ oddsType }) => oddsType === type)
          if (companies.length === 0) return <NoData />
          return companies.map((company) => (
            <Company key={company.companyName} company={company} type={type} count={count} />
          ))
        }}
      </TabPages>
    </>
  )
}

/**
 * The type and the count are the choices of the whole page, passed on so that the shares and the
 * matches below them agree.
 */
interface CompanyProps {
  company: MatchProbabilityDetailModel
  type: ProbabilityOddsType
  count: StatisticCount
}

function Company({ company, type, count }: CompanyProps) {
  const texts = useTexts(footballProbabilityTexts)
  // Each bookmaker opens and closes on its own. When open, it lists the first 10 or 20 matches
  // according to `count`, and as the latest match comes first, these are the most recent ones.
  // With 7 matches and a count of twenty, `slice` gives all 7.
  const [isExpanded, setIsExpanded] = useState(false)
  return (
    <section>
      <div className={styles.company}>
        <h2 className={styles.name}>{company.companyName}</h2>
        <ProbabilityShares type={type} statistics={company.probStatistics} count={count} />
        <button
          type="button"
          className={styles.toggle}
          aria-expanded={isExpanded}
          onClick={() => setIsExpanded(!isExpanded)}
        >
          {isExpanded ? texts.maDeFoMatchProbabilityClosed : texts.maDeFoMatchProbabilityExpand}
        </button>
      </div>
      {isExpanded && (
        <SimilarMatches matches={company.details.slice(0, StatisticCount.matches(count))} type={type} />
      )}
    </section>
  )
}
