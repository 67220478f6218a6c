/*
 * Demonstrates notices and adverts, including those that the app shows only if its settings allow
 * it. For these, useOpenAdverts writes suitable settings into the shared config service after the
 * first render and then reports that it is done. Examples that depend on the settings at mount
 * wait for that report. The others take their notices from the servers by place, or bring their
 * own slides and texts.
 */
import { useEffect, useState } from 'react'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { NoticeType } from '#/core/contract/notice_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { AdPlatform } from '#/core/type/ad_platform.ts'
import { AdPlatformMode } from '#/core/type/ad_platform_mode.ts'
import { NativeAdPlace } from '#/core/type/native_ad_place.ts'
import { type EmptyState, HasContent } from '#/framework/vq/empty_state.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { NativeAd } from '#/ui/ad_sdk/native_ad.tsx'
import styles from '#/ui/gallery/example.module.css'
import type { Section } from '#/ui/gallery/section.ts'
import buttons from '#/ui/theme/button.module.css'
import { AdHelper } from '#/ui/view/advert/ad_helper.tsx'
import { loadedPictures, loadPicture } from '#/ui/view/advert/advert_pictures.ts'
import { ImageAd } from '#/ui/view/advert/image_ad.tsx'
import { BannerAdWidget } from '#/ui/view/banner/banner_ad_widget.tsx'
import { Carousel } from '#/ui/view/banner/carousel.tsx'
import { BottomNoticeWidget } from '#/ui/view/notice/bottom_notice_widget.tsx'
import { NoticeBroadcastWidget } from '#/ui/view/notice/notice_broadcast_widget.tsx'
import { FloatingAside } from '#/ui/view_kit/floating_aside/floating_aside.tsx'
import { AboveRows } from '#/ui/view_kit/refresh/above_rows.tsx'

/**
 * The same text gives the same address each time. The ImageAd example relies on this, as it looks
 * its picture up by address.
 */
const picture = (text: string) => getMarkUri(HttpRequestUrlType.pic, `/banner/2.svg?text=${text}`)

/**
 * Made once for the module, so AboveRows sees the same subject on every render. It has content
 * from the start, like a list that has already loaded.
 */
const someRows = new ValueSubject<EmptyState>(new HasContent(['一', '二']))

/** Switches the adverts on, as the servers' settings would. Returns true when that is done. */
function useOpenAdverts(): boolean {
  // False during the first render, because effects run after it. This gives callers a moment at
  // which they can hold the advert back.
  const [isDone, setIsDone] = useState(false)
  const config = useService(IAppConfigService)
  useEffect(() => {
    // The settings must come before the flag: a caller mounts its advert as soon as it sees true,
    // and by then the adverts have to be on.
    openAdverts(config)
    setIsDone(true)
  }, [config])
  return isDone
}

/**
 * Writes to the service that the whole app shares. The effect above has no clean-up, so the
 * adverts stay on after the section is left, until something else sets these values.
 */
function openAdverts(config: IAppConfigService) {
  // Copies the current switches and changes one, so that the others keep their values.
  config.openControl.next({ ...config.openControl.value, isOpenAdBanner: true })
  // Replaces the whole model. The hours 0 to 24 cover the full day and the request limit is
  // practically endless, so neither holds the advert back. The place must be the one that the
  // NativeAd example asks for.
  config.nativeAdModel.next({
    mode: AdPlatformMode.time,
    maxRequestCount: Number.MAX_SAFE_INTEGER,
    displaySeconds: 30,
    platforms: [{ platform: AdPlatform.taku, enable: true, startHour: 0, endHour: 24 }],
    adPlaces: [NativeAdPlace.footballMatchDetailLive],
  })
}

const noticeSection: Section = {
  NoticeBroadcastWidget: {
    use: 'One line that shows the servers’ notices for a place in turn.',
    Example: () => <NoticeBroadcastWidget interval={6} noticeType={NoticeType.forumMain} />,
  },
  AboveRows: {
    use: 'For content above a list that may come late. It waits until its place is out of sight, so that it doesn’t push the rows down.',
    Example: () => (
      <AboveRows state={someRows} isReady>
        <NoticeBroadcastWidget interval={6} noticeType={NoticeType.forumMain} />
      </AboveRows>
    ),
  },
  BottomNoticeWidget: {
    use: 'A notice at the bottom of a page. It stays until the user closes it.',
    Example: () => {
      const [isOpen, setIsOpen] = useState(true)
      // The text is given as a function here, while other callers pass a plain string. `as const`
      // keeps the alignment a literal type.
      const notice = {
        text: () => '您有3张优惠券即将到期',
        alignment: 'start',
        onClose: () => setIsOpen(false),
      } as const
      // After closing, this returns false, which React draws as nothing.
      return isOpen && <BottomNoticeWidget model={notice} />
    },
  },
  BannerAdWidget: {
    use: 'The servers’ pictures for a place, shown in turn. A tap opens the link of a picture.',
    Example: () => {
      const [isOpen, setIsOpen] = useState(true)
      // The result isn't used, so the banner is mounted from the first render, before the adverts
      // are switched on.
      useOpenAdverts()
      return (
        isOpen && (
          <BannerAdWidget
            noticeType={NoticeType.rechargeBanner}
            className={styles.banner}
            onClose={() => setIsOpen(false)}
          />
        )
      )
    },
  },
  Carousel: {
    use: 'Slides of your own that go round by themselves.',
    // The slides are ordinary elements built here, so the names only have to be unique as keys. No
    // advert setting is involved.
    Example: () => (
      <div className={styles.banner}>
        <Carousel
          slides={['一', '二', '三'].map((name) => <img key={name} src={picture(name)} alt={name} />)}
        />
      </div>
    ),
  },
  ImageAd: {
    use: 'A single picture of the app’s own adverts.',
    Example: () => {
      const imageUrl = picture('广告')
      // The effect returns whatever loadPicture returns, and React would take a function there as
      // the clean-up. It runs again only when the address changes.
      useEffect(() => loadPicture(imageUrl), [imageUrl])
      // Without its picture the advert would come late, and so wait until nobody looks at its place.
      const isThere = useSubject(loadedPictures).has(imageUrl)
      // Called before the return and without a condition, since hooks must run in the same order
      // on every render. Loading the picture and switching on the adverts can thus go on side by
      // side.
      const isOpen = useOpenAdverts()
      // The advert is mounted only when both are done, in whichever order they finish.
      return (
        isThere && isOpen && <ImageAd advert={{ id: 2, imageUrl, route: '/gallery', isOutside: false }} />
      )
    },
  },
  NativeAd: {
    use: 'An advert of an advertising platform inside a page. It takes no room until it has loaded.',
    // The hook has to be on the left of `&&`. There it runs on every render, and the advert is
    // mounted once it returns true.
    Example: () => useOpenAdverts() && <NativeAd place={NativeAdPlace.footballMatchDetailLive} />,
  },
  FloatingAside: {
    use: 'Something that floats over the tabs of a page. It hides while the user scrolls down, and moves off small controls when a tab opens.',
    // The tab never changes here, so the example shows the floating element within a single tab.
    // The `!` is needed where the type of a CSS module lets a class be undefined.
    Example: () => (
      <div className={styles.screen}>
        <button type="button" className={buttons.text}>
          按钮
        </button>
        <FloatingAside tab={0} className={styles.aside!}>
          🎁
        </FloatingAside>
      </div>
    ),
  },
  AdHelper: {
    use: 'Opens the link of an advert, or shows an advert over the whole app.',
    // The popup is opened by a call and not by drawing a component, so this example needs no
    // state. It doesn't go through useOpenAdverts either.
    Example: () => (
      <button
        type="button"
        className={buttons.outlined}
        onClick={() =>
          AdHelper.showPopupAd({ id: 1, url: getMarkUri(HttpRequestUrlType.api, '/popup'), isOutside: false })
        }
      >
        弹窗
      </button>
    ),
  },
}
export default noticeSection
