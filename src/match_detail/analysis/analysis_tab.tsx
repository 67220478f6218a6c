import { type ReactNode, useState } from 'react'
import type { AdvertListModel } from '#/core/contract/advert_model.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import type { NativeAdPlace } from '#/core/type/native_ad_place.ts'
import { EmptyFailure, EmptyLoading, type EmptyState, HasContent } from '#/framework/vq/empty_state.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSelected, useSubject } from '#/framework/vq/use_subject.ts'
import type { AnalysisLoad } from '#/match_detail/analysis/analysis_load.ts'
import type { AnalysisRequest } from '#/match_detail/analysis/analysis_request.ts'
import { matchPageTexts } from '#/match_detail/intl/match_page_texts.ts'
import { type MatchSection, MatchSections } from '#/match_detail/sections/match_sections.tsx'
import { NoData } from '#/match_detail/view/no_data.tsx'
import { ImageAd } from '#/ui/view/advert/image_ad.tsx'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import { useFirstLoad } from '#/ui/view_kit/refresh/use_first_load.ts'
import { useRecovery } from '#/ui/view_kit/refresh/use_recovery.ts'
import styles from './analysis_tab.module.css'

export interface OddsSection extends MatchSection {
  /** The height of `body` in pixels. This much room is kept free for odds that come late. */
  readonly height: number
}

type Sections<V extends string, S = MatchSection> = Readonly<Partial<Record<V, S>>>

interface Props<V extends string> {
  load: AnalysisLoad
  /** The name under which the tab's sections are registered. */
  page: string
  /** The sections that the page fills, and those that the odds fill. */
  pageSections: Sections<V>
  oddsSections: Sections<V, OddsSection>
  topAdvert: keyof AdvertListModel & `topAnalysis${string}`
  advert: { readonly place: NativeAdPlace; readonly after: V }
}

/** The tab with all that is known about both teams before a match, in the sections of its sport. */
export function AnalysisTab<V extends string>(props: Props<V>) {
  const { load, topAdvert } = props
  useFirstLoad(load.page.progress, load.fetchData)
  const isLoaded = useSelected(load.refreshTimeSubject, (time) => time !== undefined)
  const page = useRequest(load.page)
  const odds = useRequest(load.odds)
  const top = useSelected(useService(IAppConfigService).advertList, (adverts) => adverts?.[topAdvert])

  const hasNothing = !isLoaded && !load.odds.isLoading && page.state instanceof EmptyFailure
  const areOddsLate = isLoaded && load.areOddsLate
  const sections = {
    ...(page.state instanceof HasContent && props.pageSections),
    ...(areOddsLate && withRoom(props.oddsSections, odds)),
    ...(!areOddsLate && odds.state instanceof HasContent && props.oddsSections),
  } as Sections<V>
  return (
    <EasyRefresh
      state={hasNothing ? page.state : undefined}
      source={load.page}
      onRefresh={() => page.retry(() => odds.retry(load.fetchData))}
    >
      {top && <ImageAd advert={top} />}
      <MatchSections
        page={props.page}
        isLoaded={isLoaded}
        sections={sections}
        advert={props.advert}
        failure={page.failure ?? (areOddsLate ? undefined : odds.failure)}
      />
    </EasyRefresh>
  )
}

const failureHeight = 90

interface RequestView {
  readonly state: EmptyState
  readonly retry: (load: () => unknown) => unknown
  /** What a section shows until its content has come. */
  readonly stateAt: (height: number) => ReactNode
  /** The failure, with its button to try again. Undefined unless the request has failed. */
  readonly failure: ReactNode
}

function useRequest(request: AnalysisRequest<object>): RequestView {
  const { maDeLoading } = useTexts(matchPageTexts)
  const { shown: state, retry } = useRecovery<object>(useSubject(request.state), request.load)
  const [hasFailed, setHasFailed] = useState(false)
  const isFailed = state instanceof EmptyFailure || (hasFailed && state instanceof EmptyLoading)
  if (isFailed !== hasFailed) setHasFailed(isFailed)
  const stateAt = (height: number) => (
    <EmptyLayout
      state={state}
      layoutHeight={height}
      loading={maDeLoading}
      onRetry={() => retry(request.load)}
    />
  )
  return { state, retry, stateAt, failure: isFailed ? stateAt(failureHeight) : undefined }
}

/** A section for odds that come later than the rest. It keeps its height, so that nothing below it moves. */
function LateOdds({ section, request }: { section: OddsSection; request: RequestView }) {
  const { height, hasData, body } = section
  const content = hasData ? body : <NoData />
  return (
    <div className={styles.late} style={{ minHeight: height }}>
      {request.state instanceof HasContent ? content : request.stateAt(height)}
    </div>
  )
}

const withRoom = <V extends string>(sections: Sections<V, OddsSection>, request: RequestView) =>
  Object.fromEntries(
    Object.entries<OddsSection | undefined>(sections).map(([value, section]) => [
      value,
      { ...section!, hasData: true, body: <LateOdds section={section!} request={request} /> },
    ]),
  )
