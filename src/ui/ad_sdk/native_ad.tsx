import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { NativeAdModel } from '#/core/contract/ad_platform_model.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import type { NativeAdPlace } from '#/core/type/native_ad_place.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { NativeAdBloc } from '#/ui/ad_sdk/native_ad_bloc.ts'
import { NativeAdHelper } from '#/ui/ad_sdk/native_ad_helper.ts'
import type { NativeAdSdkPlugin } from '#/ui/ad_sdk/native_ad_sdk_plugin.ts'
import { useIsAdFree } from '#/ui/ad_sdk/use_is_ad_free.ts'
import { viewTexts } from '#/ui/intl/view_texts.ts'
import { keepTextInPlace } from '#/ui/view_kit/refresh/keep_text_in_place.ts'
import { scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'
import { useVisibility } from '#/ui/view_kit/visibility/use_visibility.ts'
import { useIsLateContentShown, useUnseen } from '#/ui/view_kit/visibility/use_when_unseen.ts'
import styles from './native_ad.module.css'

interface Props {
  place: NativeAdPlace
  /** False while the content before the advert is awaited. The advert already loads, so that both can come together. */
  isDue?: boolean
  /** Tells the parent whether the advert takes room, for example to hide a divider. */
  onVisibleChange?: (isVisible: boolean) => void
}

/**
 * An advert of an advertising platform inside a page. It is as wide as its place, and takes no room until it has
 * loaded. If that is late, it waits until its place is out of sight.
 */
export function NativeAd(props: Props) {
  const settings = useSubject(useService(IAppConfigService).nativeAdModel)
  const isAdFree = useIsAdFree()
  return settings && !isAdFree && <Place {...props} settings={settings} />
}

function Place({ settings, ...props }: Props & { settings: NativeAdModel }) {
  // The platform is chosen only once. Each shown advert changes the counts that the choice depends on.
  const [plugin] = useState(() => NativeAdHelper.choosePlugin(settings, props.place))
  return plugin && <Advert {...props} plugin={plugin} displaySeconds={settings.displaySeconds ?? 5} />
}

function Advert({
  plugin,
  place,
  displaySeconds,
  isDue = true,
  onVisibleChange,
}: Props & { plugin: NativeAdSdkPlugin; displaySeconds: number }) {
  const bloc = useBloc((it) => new NativeAdBloc(it.getRequired(IStorage), plugin, place, displaySeconds))
  const room = useRef<HTMLDivElement>(null)
  const isReady = useSubject(bloc.isVisible) && isDue
  const isVisible = useIsLateContentShown(room, isReady, isDue) && isReady
  useEffect(() => {
    const observer = new ResizeObserver(([entry]) => bloc.load(entry!.contentRect.width))
    observer.observe(room.current!)
    return () => observer.disconnect()
  }, [bloc])
  useVisibility(
    room,
    { onVisibleFractionChanged: (fraction) => bloc.setIsOnScreen(isVisible && fraction >= 0.5) },
    isVisible,
  )
  const isOver = useSubject(bloc.isOver)
  useUnseen(room, isOver, () => {
    // The observer may still call after the advert has left the page.
    if (!isOver || !room.current) return
    leaveAbove(room.current)
    bloc.close()
  })

  const tellVisible = useEffectEvent((isVisible: boolean) => onVisibleChange?.(isVisible))
  useEffect(() => {
    if (!isVisible) return
    tellVisible(true)
    return () => tellVisible(false)
  }, [isVisible])
  return <div ref={room}>{isVisible && <Picture bloc={bloc} />}</div>
}

/** Hides an element that the user has scrolled past. The text that they read stays where it is. */
function leaveAbove(element: HTMLElement): void {
  const scroller = scrollerOf(element)
  const { top, height } = element.getBoundingClientRect()
  if (top >= scroller.getBoundingClientRect().top) return
  keepTextInPlace(scroller, () => {
    element.hidden = true
    return -height
  })
}

function Picture({ bloc }: { bloc: NativeAdBloc }) {
  const box = useRef<HTMLDivElement>(null)
  const texts = useTexts(viewTexts)
  const seconds = useSubject(bloc.secondsLeft)
  useEffect(() => bloc.show(box.current!), [bloc])
  return (
    <div className={styles.advert}>
      <div ref={box} className={styles.box} />
      <button type="button" className={styles.close} onClick={() => bloc.close()}>
        {texts.viewNativeAdClose(seconds)}
      </button>
    </div>
  )
}
