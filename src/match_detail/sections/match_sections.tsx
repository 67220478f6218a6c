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
import { NoData } from '#/match_detail/view/no_data.tsx'
import { NativeAd } from '#/ui/ad/native_ad.tsx'
import { useWhenUnseen } from '#/ui/view/use_when_unseen.ts'
import {
  CustomExpandablePanelList,
  type PanelItem,
  type ViewItem,
} from '#/ui/view_kit/list/custom_expandable_panel_list.tsx'
import { RefreshTimeContext } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import styles from './match_sections.module.css'

export interface MatchSection {
  /** A control beside the title, such as a choice of what is counted. */
  readonly control?: ReactNode
  readonly hasData: boolean
  /** The content of the section. It is drawn only if there are data. */
  readonly body: ReactNode
}

interface Props<V extends string> {
  /** The name under which the tab's sections are registered. */
  page: string
  /** False until it is known which sections have data. */
  isLoaded: boolean
  sections: Readonly<Partial<Record<V, MatchSection>>>
  /** An advert behind the section `after`. If that section isn't shown, the advert stands on top. */
  advert?: { readonly place: NativeAdPlace; readonly after: V }
  /** Tells below the sections that others could not be loaded. */
  failure?: ReactNode
}

/** The number of sections that are drawn first. They fill any screen. */
const firstSections = 3

/** The sections of a tab, selected, ordered and folded as the user wants them. */
export function MatchSections<V extends string>({ page, isLoaded, sections, advert, failure }: Props<V>) {
  const { maDeLoading } = useTexts(matchPageTexts)
  const service = useService(IPersonalizationService, page)
  const layout = useSubject(service.layout)
  const collapsed = useSubject(service.collapse.collapsed)
  const list = useRef<HTMLDivElement>(null)
  const control = useWhenUnseen(list, useOpenControl(), useContext(RefreshTimeContext))

  /**
   * A section that once had data stays. If a filter leaves no rows, the user could not change it back without the
   * section.
   */
  const [filled, setFilled] = useState<ReadonlySet<string>>(new Set())
  const all = sections as Readonly<Record<string, MatchSection | undefined>>
  const added = Object.keys(all).filter((value) => all[value]!.hasData && !filled.has(value))
  if (added.length > 0) setFilled(new Set([...filled, ...added]))

  const [isAdvertVisible, setIsAdvertVisible] = useState(false)

  const [hasLoaded, setHasLoaded] = useState(isLoaded)
  if (isLoaded && !hasLoaded) setHasLoaded(true)
  /** The first sections are shown before the others are drawn. */
  const areAllDrawn = useDeferredValue(hasLoaded, false)
  if (!hasLoaded) return <NoData tips={maDeLoading} />

  const shown = offered(service.layoutUnder(control).dataTypes, control).filter(
    ({ value }) => all[value] && (layout.showDataTypeWhenNoData || filled.has(value)),
  )
  if (shown.length === 0) return failure || <NoData />
  const items: (PanelItem | ViewItem)[] = shown
    .slice(0, areAllDrawn ? undefined : firstSections)
    .map((type) => {
      const { control, hasData, body } = all[type.value]!
      return {
        key: type.value,
        header: (
          <SectionHeader>
            <div className={styles.header}>
              <h2 className={styles.title}>{type.text()}</h2>
              {control}
            </div>
          </SectionHeader>
        ),
        body: hasData ? body : <NoData />,
        isExpanded: !collapsed.includes(type),
      }
    })
  if (advert) {
    items.splice(shown.findIndex(({ value }) => value === advert.after) + 1, 0, {
      key: 'advert',
      view: <NativeAd place={advert.place} onVisibleChange={setIsAdvertVisible} />,
      isVisible: isAdvertVisible,
    })
  }
  return (
    <div ref={list}>
      <CustomExpandablePanelList
        items={items}
        expansionCallback={(index) => service.collapse.setCollapsePanel(shown[index]!)}
      />
      {failure}
    </div>
  )
}
