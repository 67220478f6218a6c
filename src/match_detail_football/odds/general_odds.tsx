/*
 * Shows a match's odds on scores, goals, half and full time, odd or even, first and last goal,
 * cards and corners. Four requests fill one shared object of markets, and each section appears as
 * soon as its own reply is in. A market's key tells three cases apart: a missing key means no
 * answer yet, a key with undefined means an answer without odds, and anything else is drawn. So
 * the code tests `in` for the answer and the value for the odds, and the two must not be swapped.
 */
import { type ReactNode, useMemo, useState } from 'react'
import { HttpService } from '#/core/http/http_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { emptyStateOf } from '#/framework/vq_rx_bloc/content_loader.ts'
import { SectionHeader } from '#/match/view/section_header.tsx'
import { priceText } from '#/match_detail/analysis/opening_odds_table.tsx'
import { PriceGrid } from '#/match_detail/analysis/price_grid.tsx'
import { matchPageTexts } from '#/match_detail/intl/match_page_texts.ts'
import { useMatchPage } from '#/match_detail/match_page.ts'
import { LineOddsTable } from '#/match_detail/odds/line_odds_table.tsx'
import { OddsContent } from '#/match_detail/odds/odds_content.tsx'
import { plainLineLook } from '#/match_detail/odds/odds_look.ts'
import { useOddsRefresh } from '#/match_detail/odds/odds_tab.tsx'
import type { LineOddsType } from '#/match_detail/type/line_odds_type.ts'
import { NoData } from '#/match_detail/view/no_data.tsx'
import { SectionSwitch } from '#/match_detail/view/section_switch.tsx'
import { footballOddsTexts } from '#/match_detail_football/intl/football_odds_texts.ts'
import { CardOdds } from '#/match_detail_football/odds/card_odds.tsx'
import { GeneralOddsBloc } from '#/match_detail_football/odds/general_odds_bloc.ts'
import {
  type FirstAfterGoalOddsModel,
  type GeneralOddsModel,
  type ScoreOddsModel,
  scoreCells,
} from '#/match_detail_football/odds/general_odds_model.ts'
import { FootballOddsRemote } from '#/match_detail_football/service/football_odds_remote.ts'
import { FootballCornerOddsDetail } from '#/pages/match_detail_football.ts'
import { OddsType } from '#/pages/type/odds_type.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { useRecovery } from '#/ui/view_kit/refresh/use_recovery.ts'
import styles from './general_odds.module.css'

/** The odds on everything except the winner, handicaps and the number of goals. */
export function GeneralOdds() {
  const { matchId } = useMatchPage()
  const remote = useBloc((it) => new FootballOddsRemote(HttpService.createHttpClient(it)))
  // Shares the remote made above. The same bloc serves the first load, refreshes and the retry
  // button.
  const bloc = useBloc(() => new GeneralOddsBloc(remote, matchId))
  useOddsRefresh(bloc, () => bloc.load())
  const odds = useSubject(bloc.content)
  // Markets that were answered without odds have a key but an undefined value, so counting keys
  // would not do. The section is also empty while there is no content at all.
  const isEmpty = !Object.values(odds ?? {}).some((market) => market !== undefined)
  return (
    <OddsContent bloc={bloc} isEmpty={isEmpty}>
      {(odds) => <Markets bloc={bloc} odds={odds} />}
    </OddsContent>
  )
}

/** One market from the reply to each of the four requests. If it is there, that request was answered. */
const asked = ['scoreOdds', 'penaltyCardOdds', 'cornerLetGoalOdds', 'cornerOverUnderOdds'] as const

/** Shows the markets that have loaded. Each missing one has a button that sends all requests again. */
function Markets({ bloc, odds }: { bloc: GeneralOddsBloc; odds: GeneralOddsModel }) {
  const { maDeLoading } = useTexts(matchPageTexts)
  const progress = useSubject(bloc.contentProgress)
  // Tests keys, not values: a market without odds is still complete. With values, a match without
  // card odds would wait forever.
  const isComplete = asked.every((market) => market in odds)
  // Passes true or undefined, never false, so incomplete odds look like absent content, and the
  // progress can decide what the gaps show.
  const state = useMemo(() => emptyStateOf(isComplete || undefined, progress), [isComplete, progress])
  const load = () => bloc.load()
  const { shown, retry } = useRecovery(state, load)
  // One element is used for every gap, so all gaps show the same state and each retry loads
  // everything.
  const awaited = (
    <EmptyLayout state={shown} loading={maDeLoading} layoutHeight={90} onRetry={() => retry(load)} />
  )
  return <Sections odds={odds} awaited={awaited} />
}

interface SectionsProps {
  odds: GeneralOddsModel
  /** Stands in for a market that hasn't loaded. */
  awaited: ReactNode
}

function Sections({ odds, awaited }: SectionsProps) {
  const texts = useTexts(footballOddsTexts)
  // The first five markets come with one reply, and `scoreOdds` stands for them all. That is why
  // only its key is checked below, and a failure leaves one gap rather than five.
  const { scoreOdds, goalsOdds, halfFullOdds, oddEvenOdds, firstAfterGoalOdds, penaltyCardOdds } = odds
  // Home, draw, away: the order matters, because the names below are paired with prices by
  // position.
  const results = [
    texts.maDeFoTrendGeneralOddsHomeTeamShort,
    texts.maDeFoTrendGeneralOddsDrawShort,
    texts.maDeFoTrendGeneralOddsAwayTeamShort,
  ]
  // Gives nine names with the half-time result as the outer loop: home/home, home/draw, home/away,
  // then draw/home and so on. The properties of `halfFullOdds` must come in this order.
  const halfFull = results.flatMap((half) => results.map((full) => `${half}/${full}`))
  // Corners have two requests but one section. It appears once either market has odds. If neither
  // has, a gap is shown while at least one key is missing, and nothing once both were answered
  // without odds.
  return (
    <>
      {!('scoreOdds' in odds) && awaited}
      {scoreOdds && (
        <Section title={texts.maDeFoTrendGeneralOddsSectionTitleScore}>
          <ScoreOdds odds={scoreOdds} />
        </Section>
      )}
      {goalsOdds && (
        <Section title={texts.maDeFoTrendGeneralOddsSectionTitleGoals}>
          <PriceGrid columns={4} prices={named(['0-1', '2-3', '4-6', '7+'], goalsOdds)} />
        </Section>
      )}
      {halfFullOdds && (
        <Section title={texts.maDeFoTrendGeneralOddsSectionTitleHalfFull}>
          <PriceGrid columns={3} prices={named(halfFull, halfFullOdds)} />
        </Section>
      )}
      {oddEvenOdds && (
        <Section title={texts.maDeFoTrendGeneralOddsSectionTitleOddEven}>
          <PriceGrid
            columns={2}
            prices={named([texts.maDeFoTrendGeneralOddsOdd, texts.maDeFoTrendGeneralOddsEven], oddEvenOdds)}
          />
        </Section>
      )}
      {firstAfterGoalOdds && (
        <Section title={texts.maDeFoTrendGeneralOddsSectionTitleFirstAfterGoal}>
          <FirstAfterGoalOdds odds={firstAfterGoalOdds} />
        </Section>
      )}
      {!('penaltyCardOdds' in odds) && awaited}
      {penaltyCardOdds && (
        <Section title={texts.maDeFoTrendGeneralOddsSectionTitlePenaltyCard}>
          <CardOdds odds={penaltyCardOdds} />
        </Section>
      )}
      {odds.cornerLetGoalOdds || odds.cornerOverUnderOdds ? (
        <CornerOddsChanges odds={odds} awaited={awaited} />
      ) : (
        !('cornerLetGoalOdds' in odds && 'cornerOverUnderOdds' in odds) && awaited
      )}
    </>
  )
}

/** The prices of a market with their names. Both must be in the same order. */
const named = (names: readonly string[], odds: Readonly<Record<string, number | undefined>>) =>
  Object.values(odds).map((price, index) => [names[index]!, price] as const)

interface SectionProps {
  title: string
  /**
   * Sits beside the title. Only the corners use it, for their switch.
   */
  control?: ReactNode
  children: ReactNode
}

const Section = ({ title, control, children }: SectionProps) => (
  <section>
    <SectionHeader look="band">
      <div className={styles.header}>
        <h2 className={styles.title}>{title}</h2>
        {control}
      </div>
    </SectionHeader>
    {children}
  </section>
)

function ScoreOdds({ odds }: { odds: ScoreOddsModel }) {
  const texts = useTexts(footballOddsTexts)
  const columns = useMemo((): readonly Column<number>[] => {
    const column = (title: string, names: readonly (keyof ScoreOddsModel)[], isAway = false) => ({
      title,
      // Tables are usually filled by row objects, but here a row is just an index into the three
      // lists of scores.
      cell: (row: number) => {
        const name = names[row]
        // The lists may differ in length. A column that has run out of scores leaves its cell
        // empty.
        if (!name) return undefined
        // The score is read from the last two characters of the property's name, so each side's
        // goals must be a single digit. A name ending in 21 gives 2:1, or 1:2 in the away column,
        // where the digits are reversed. `goals` is a fresh array, so reversing it in place
        // changes nothing else.
        const goals = [...name.slice(-2)]
        return (
          <span className={styles.score}>
            <span>{(isAway ? goals.reverse() : goals).join(':')}</span>
            <b>{priceText(odds[name])}</b>
          </span>
        )
      },
    })
    return [
      column(texts.maDeFoTrendGeneralOddsHomeTeam, scoreCells.home),
      column(texts.maDeFoTrendGeneralOddsDraw, scoreCells.draw),
      column(texts.maDeFoTrendGeneralOddsAwayTeam, scoreCells.guest, true),
    ]
  }, [texts, odds])
  return <DataTable columns={columns} rows={scoreRows} rowKey={(row) => row} isRuled />
}

/**
 * The home list sets the number of rows, so it must be at least as long as the other two, or their
 * last scores would not be shown.
 */
const scoreRows = [...scoreCells.home.keys()]

function FirstAfterGoalOdds({ odds }: { odds: FirstAfterGoalOddsModel }) {
  const texts = useTexts(footballOddsTexts)
  // The columns read a row by position: name, first goal, last goal. The prices are optional, so
  // `priceText` must cope with undefined.
  const columns = useMemo(
    (): readonly Column<readonly [name: string, first?: number, last?: number]>[] => [
      { cell: ([name]) => name },
      { title: texts.maDeFoTrendGeneralOddsFirstGoal, cell: ([, first]) => priceText(first) },
      { title: texts.maDeFoTrendGeneralOddsAfterGoal, cell: ([, , last]) => priceText(last) },
    ],
    [texts],
  )
  // The price for no goal belongs to neither team, so it isn't a row here and gets a grid of its
  // own below the table.
  const rows = [
    [texts.maDeFoTrendGeneralOddsHomeTeam, odds.homeFirst, odds.homeAfter],
    [texts.maDeFoTrendGeneralOddsAwayTeam, odds.guestFirst, odds.guestAfter],
  ] as const
  return (
    <>
      <DataTable columns={columns} rows={rows} rowKey={([name]) => name} isRuled />
      <PriceGrid columns={1} prices={[[texts.maDeFoTrendGeneralOddsNoGoal, odds.noGoal]]} />
    </>
  )
}

const { asian, overUnder } = OddsType

/** The odds on corners. A tap on a bookmaker's line opens its changes. */
function CornerOddsChanges({ odds, awaited }: SectionsProps) {
  const texts = useTexts(footballOddsTexts)
  const { matchId } = useMatchPage()
  const router = useRouter()
  // Undefined means that the user hasn't chosen. The type is worked out anew on each render
  // instead of being stored, so if the totals load first, the handicaps still take over when they
  // arrive. After a tap, the choice stays.
  const [chosen, setChosen] = useState<LineOddsType>()
  // Until the user chooses, the market that has loaded first is shown.
  const type = chosen ?? (odds.cornerLetGoalOdds ? asian : overUnder)
  const market = type === asian ? 'cornerLetGoalOdds' : 'cornerOverUnderOdds'
  // Undefined both for a market that wasn't answered and for one without odds. The key decides
  // below: if it is there, `NoData` is shown, otherwise the awaited element.
  const companies = odds[market]
  const title = texts.maDeFoTrendGeneralOddsSectionTitleCorner
  // The table's key is the type, so a switch between the markets mounts a new table and no state
  // is carried over. A tapped line opens the page for the market on show, with the bookmaker's ID
  // and name.
  return (
    <Section
      title={title}
      control={
        <SectionSwitch<LineOddsType>
          label={title}
          choices={[
            [asian, texts.maDeFoCornerOddsFilterTypeLetGoal],
            [overUnder, texts.maDeFoCornerOddsFilterTypeTotal],
          ]}
          value={type}
          onChanged={setChosen}
        />
      }
    >
      {companies ? (
        <LineOddsTable
          key={type}
          companies={companies}
          look={plainLineLook}
          onLineTap={(_, { companyId, companyName }) =>
            void router.navigate(
              new FootballCornerOddsDetail({ matchId, oddsType: type, companyId, companyName }),
            )
          }
        />
      ) : market in odds ? (
        <NoData />
      ) : (
        awaited
      )}
    </Section>
  )
}
