/*
 * Shows the handicap or over/under odds of a football match, with a filter for bookmakers and a
 * switch between full time and half-time. The component builds a remote, wraps it as a source for
 * LineOddsBloc and hands the bloc to LineOdds, which draws the lines. The stored choice of
 * bookmakers becomes the `arrange` function on the way. For the history of a line, LineOdds calls
 * back with the changes, and History puts them in a table.
 */
import { useMemo, useState } from 'react'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSelected, useSubject } from '#/framework/vq/use_subject.ts'
import { footballMatches } from '#/match/football_matches.ts'
import { oddsListTexts } from '#/match_detail/intl/odds_list_texts.ts'
import { useMatchPage } from '#/match_detail/match_page.ts'
import { matchStorageKey } from '#/match_detail/match_storage_key.ts'
import { dayAndTimeColumn } from '#/match_detail/odds/change_columns.tsx'
import { CompanyFilter } from '#/match_detail/odds/company_filter.tsx'
import { arrangedBy, KeptCompanyFilter } from '#/match_detail/odds/kept_company_filter.ts'
import { LineOdds } from '#/match_detail/odds/line_odds.tsx'
import { LineOddsBloc, type LineOddsSource } from '#/match_detail/odds/line_odds_bloc.ts'
import { type OddsChangeColumns, OddsChangeTable } from '#/match_detail/odds/odds_change_table.tsx'
import { type OddsLook, summaries } from '#/match_detail/odds/odds_look.ts'
import { OddsFilter, useOddsRefresh } from '#/match_detail/odds/odds_tab.tsx'
import type { LineOddsType } from '#/match_detail/type/line_odds_type.ts'
import { SectionSwitch } from '#/match_detail/view/section_switch.tsx'
import { footballOddsTexts } from '#/match_detail_football/intl/football_odds_texts.ts'
import {
  type FootballSBOddsDetailModel,
  FootballSBOddsType,
  toFootballSBOddsDetailModel,
  toLetGoalOverUnderOddsModel,
} from '#/match_detail_football/odds/line_odds_models.ts'
import { useOddsLook } from '#/match_detail_football/odds/use_odds_look.ts'
import { FootballOddsRemote } from '#/match_detail_football/service/football_odds_remote.ts'
import { OddsType } from '#/pages/type/odds_type.ts'
import { ImageAd } from '#/ui/view/advert/image_ad.tsx'
import styles from './let_goal_over_under_odds.module.css'

type Part = 'full' | 'half'

/**
 * Adapts the remote to the two questions that LineOddsBloc asks. Both unwrap the reply with
 * `dataOrThrow` before mapping, so the converters get data and never a failed Result.
 */
const sourceOf = (
  remote: FootballOddsRemote,
  matchId: number,
  type: LineOddsType,
): LineOddsSource<Part, FootballSBOddsDetailModel> => ({
  async companies(part) {
    const reply = await remote.fetchLetGoalOverUnder(matchId, type, { isHalf: part === 'half' })
    return dataOrThrow(reply).companies.map(toLetGoalOverUnderOddsModel)
  },
  // Needs no part: the match, the id of the line and the type are enough for the request.
  async history(oddsId) {
    const reply = await remote.fetchLetGoalOverUnderDetail(matchId, oddsId, type)
    return dataOrThrow(reply).details.map(toFootballSBOddsDetailModel)
  },
})

/** The odds with a handicap or on the number of goals, for the whole match or its first half. */
export function LetGoalOverUnderOdds({ type }: { type: LineOddsType }) {
  const texts = useTexts(footballOddsTexts)
  const { maDeOddsOpStatisticMax, maDeOddsOpStatisticMin } = useTexts(oddsListTexts)
  const { matchId } = useMatchPage()
  const remote = useBloc((it) => new FootballOddsRemote(HttpService.createHttpClient(it)))
  const bloc = useBloc(
    () => new LineOddsBloc<Part, FootballSBOddsDetailModel>(sourceOf(remote, matchId, type), 'full'),
  )
  useOddsRefresh(bloc.companies, bloc.refresh)
  const lineLook = useOddsLook(type)
  // Distances are compared for Asian handicaps but not for over/under. The memo keeps the object
  // the same between renders. Otherwise the columns in History, which depend on `look`, would be
  // rebuilt each time.
  const look = useMemo(() => ({ ...lineLook, comparesDistance: type === OddsType.asian }), [lineLook, type])
  const storage = useService(IStorage)
  // The initialiser runs once per mount, so the storage key keeps the first `type`. The odds page
  // gives each type its own view component, which makes React mount this one anew when the tab
  // changes. The type in the key keeps the two choices apart.
  const [filter] = useState(
    () => new KeptCompanyFilter(storage, matchStorageKey(footballMatches, `oddsCompanyFilter.${type}`)),
  )
  const config = useSubject(filter.chosen)
  // Built again only when the stored choice changes, so LineOdds gets the same function on other
  // renders.
  const arrange = useMemo(() => arrangedBy(config), [config])
  // Selected for both types, because hooks can't be called conditionally. The type is checked
  // where the advert is rendered.
  const advert = useSelected(useService(IAppConfigService).advertList, (it) => it?.analysisSoccerLet)
  return (
    <>
      {type === OddsType.asian && advert && <ImageAd advert={advert} />}
      <OddsFilter
        filter={
          <>
            <CompanyFilter filter={filter} companies={bloc.companies.content} />
            <SectionSwitch<Part>
              label={texts.maDeFoFullTime}
              choices={[
                ['full', texts.maDeFoFullTime],
                ['half', texts.maDeFoHalfTime],
              ]}
              value={useSubject(bloc.companies.chosen)}
              onChanged={bloc.setFilter}
            />
          </>
        }
      >
        <LineOdds
          bloc={bloc}
          look={look}
          arrange={arrange}
          summaries={[
            [maDeOddsOpStatisticMax, summaries.highest],
            [maDeOddsOpStatisticMin, summaries.lowest],
          ]}
        >
          {(changes) => <History changes={changes} look={look} />}
        </LineOdds>
      </OddsFilter>
    </>
  )
}

/**
 * `live` doesn't count as running, in spite of its name. A change of unknown kind does, as the
 * converters turn it into `score`.
 */
const isRunning = ({ type }: FootballSBOddsDetailModel) => type === FootballSBOddsType.score

interface HistoryProps {
  changes: readonly FootballSBOddsDetailModel[]
  look: OddsLook
}

/** The changes of a line. Changes during the match are folded away if there are others. */
function History({ changes, look }: HistoryProps) {
  const texts = useTexts(footballOddsTexts)
  const { maDeOddsDetailKindEarly, maDeOddsDetailKindReal } = useTexts(oddsListTexts)
  // Starts unfolded if all changes are running, since folding them would leave an empty table.
  // Later changes to the list don't alter this state, so the user's choice stays.
  const [isUnfolded, setIsUnfolded] = useState(() => changes.every(isRunning))
  const columns = useMemo((): OddsChangeColumns<FootballSBOddsDetailModel> => {
    // Keyed by the kind of change. A new member of FootballSBOddsType needs a label here, or its
    // cells stay blank.
    const marks = {
      [FootballSBOddsType.early]: maDeOddsDetailKindEarly,
      [FootballSBOddsType.live]: maDeOddsDetailKindReal,
      [FootballSBOddsType.score]: texts.maDeFoRunningOddsTitle,
    }
    return {
      before: [{ width: 24, cell: ({ type }) => marks[type] }],
      look,
      share: 1,
      after: [dayAndTimeColumn],
    }
  }, [texts, maDeOddsDetailKindEarly, maDeOddsDetailKindReal, look])
  // Folding keeps the order of the rest: of early, score, live, the table shows early and live.
  const shown = useMemo(
    () => (isUnfolded ? changes : changes.filter((change) => !isRunning(change))),
    [changes, isUnfolded],
  )
  return (
    <>
      {changes.some(isRunning) && (
        <button type="button" className={styles.fold} onClick={() => setIsUnfolded(!isUnfolded)}>
          {isUnfolded ? texts.maDeFoCloseToShowRunningOddsTitle : texts.maDeFoExpandToShowRunningOddsTitle}
        </button>
      )}
      <OddsChangeTable columns={columns} changes={shown} rowHeight={30} />
    </>
  )
}
