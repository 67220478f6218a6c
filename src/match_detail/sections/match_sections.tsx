import { type ReactNode, useContext, useDeferredValue, useRef, useState } from 'react'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { useTexts } from '#/core/intl/texts.ts'
import type { NativeAdPlace } from '#/core/type/native_ad_place.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { SectionHeader } from '#/match/view/section_header.tsx'
import { matchPageTexts } from '#/match_detail/intl/match_page_texts.ts'
import { IPersonalizationService } from '#/match_detail/sections/personalization_service.ts'
import { offered } from '#/match_detail/sections/personalization_type.ts'
import { useSteadySections } from '#/match_detail/sections/use_steady_sections.tsx'
import { NoData } from '#/match_detail/view/no_data.tsx'
import { NativeAd } from '#/ui/ad_sdk/native_ad.tsx'
import {
  CustomExpandablePanelList,
  type PanelItem,
  type ViewItem,
} from '#/ui/view_kit/list/custom_expandable_panel_list.tsx'
import { RefreshTimeContext } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import { useWhenUnseen } from '#/ui/view_kit/visibility/use_when_unseen.ts'
import styles from './match_sections.module.css'

export interface MatchSection {
  /** A control beside the title, such as a choice of what is counted. */
  readonly control?: ReactNode
  readonly hasData: boolean
  /** The content of the section. It is drawn only if there are data. */
  readonly body: ReactNode
  /**
   * Whether nobody knows yet if there are data. The sections below wait for this one for a while. Then it takes its
   * place, and `body` shows that it is still loading.
   */
  readonly isAwaited?: boolean
}

interface Props<V extends string> {
  /** The name under which the tab's sections are registered. */
  page: string
  /** False until it is known which sections have data. */
  isLoaded: boolean
  sections: Readonly<Partial<Record<V, MatchSection>>>
  /** When this changes, the user expects another page, so that late sections may appear at once. */
  occasion?: unknown
  /**
   * An advert behind the section `after`. If that section isn't shown, the advert stands on top, or with `isNeverFirst`
   * behind the first section.
   */
  advert?: { readonly place: NativeAdPlace; readonly after: V; readonly isNeverFirst?: boolean }
  /** Tells below the sections that others could not be loaded. */
  failure?: ReactNode
}

/** The number of sections that are drawn first. They fill any screen. */
const firstSections = 3

/**
 * The sections of a tab, selected, ordered and folded as the user wants them. None of them appears above what the user
 * reads.
 */
export function MatchSections<V extends string>(props: Props<V>) {
  const { page, isLoaded, sections, occasion, advert, failure } = props
  const { maDeLoading } = useTexts(matchPageTexts)
  const service = useService(IPersonalizationService, page)
  const layout = useSubject(service.layout)
  const collapsed = useSubject(service.collapse.collapsed)
  const list = useRef<HTMLDivElement>(null)
  const refreshTime = useContext(RefreshTimeContext)
  const control = useWhenUnseen(list, useOpenControl(), refreshTime)

  const all = sections as Readonly<Record<string, MatchSection | undefined>>
  const types = offered(service.layoutUnder(control).dataTypes, control)
  const { shown, hasBody, isAwaited, markerOf } = useSteadySections({
    list,
    order: types.map(({ value }) => value),
    sections: all,
    isLoaded,
    hasEmptyOnes: layout.showDataTypeWhenNoData,
    // A failure has told the user that something is missing.
    occasion: [occasion, refreshTime?.getTime(), Boolean(failure)].join(),
  })
  /** The first sections are shown before the others are drawn. */
  const areAllDrawn = useDeferredValue(shown.length > 0, false)
  const drawn = areAllDrawn ? shown : shown.slice(0, firstSections)
  const panels = types.filter(({ value }) => drawn.includes(value))

  const items = types.flatMap((type): PanelItem | ViewItem | [] => {
    const { value } = type
    const marker = markerOf(value)
    if (marker) return { key: `late ${value}`, view: marker, isVisible: false }
    if (!panels.includes(type)) return []
    const { control, body } = all[value]!
    return {
      key: value,
      header: (
        <SectionHeader>
          <div className={styles.header}>
            <h2 className={styles.title}>{type.text()}</h2>
            {control}
          </div>
        </SectionHeader>
      ),
      body: hasBody(value) ? body : <NoData />,
      isExpanded: !collapsed.includes(type),
    }
  })
  const [isAdvertVisible, setIsAdvertVisible] = useState(false)
  if (advert) {
    const { place, after, isNeverFirst = false } = advert
    const isAlone = areAllDrawn && !shown.includes(after) && !isAwaited(after)
    const index = items.findIndex(({ key }) => key === (isAlone && isNeverFirst ? shown[0] : after))
    const isOnTop = isAlone && !isNeverFirst
    items.splice(index + 1, 0, {
      key: 'advert',
      view: <NativeAd place={place} isDue={index >= 0 || isOnTop} onVisibleChange={setIsAdvertVisible} />,
      isVisible: isAdvertVisible,
    })
  }

  const isEmpty = shown.length === 0
  const isWaiting = isEmpty && types.some(({ value }) => isAwaited(value))
  return (
    <div ref={list} className={styles.list} data-empty={isEmpty || undefined}>
      <CustomExpandablePanelList
        items={items}
        expansionCallback={(index) => service.collapse.setCollapsePanel(panels[index]!)}
      />
      {isWaiting ? <NoData tips={maDeLoading} /> : failure || (isEmpty && <NoData />)}
    </div>
  )
}
