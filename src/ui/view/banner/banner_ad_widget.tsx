/*
 * Turns the notices of one kind into slides for the Carousel, one picture button per notice. A tap
 * first reports the event, if the caller named one, and then hands the notice to openNotice. The
 * close button exists only when onClose is given, and the widget does not hide itself: the caller
 * has to stop rendering it.
 */
import { CircleX } from 'lucide-react'
import { useState } from 'react'
import type { NoticeModel, NoticeType } from '#/core/contract/notice_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import type { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { viewTexts } from '#/ui/intl/view_texts.ts'
import bars from '#/ui/theme/bar.module.css'
import { Carousel, type CarouselLook } from '#/ui/view/banner/carousel.tsx'
import { openNotice } from '#/ui/view/notice/open_notice.ts'
import { useNotices } from '#/ui/view/notice/use_notices.ts'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import styles from './banner_ad_widget.module.css'

interface Props extends CarouselLook {
  noticeType: NoticeType
  /** Sets the height or the proportions of the banner, and its margins. */
  className: string
  umengEventType?: UmengEventType
  onClose?: () => void
}

/** A banner with the pictures of all notices of one kind. Hidden if there are none. */
export function BannerAdWidget({ noticeType, className, umengEventType, onClose, ...look }: Props) {
  const texts = useTexts(viewTexts)
  // Pictures are checked before the count, so notices that all lack one hide the banner too. Of
  // three notices with one picture missing, two become slides.
  const notices = useNotices(noticeType).filter((notice) => notice.picUrl)
  if (notices.length === 0) return null

  function open(notice: NoticeModel) {
    if (umengEventType) UmengEventHelper.addEvent(umengEventType)
    openNotice(notice)
  }
  return (
    <div className={`${styles.banner} ${className}`}>
      <Carousel
        {...look}
        slides={notices.map((notice) => (
          <Picture key={notice.picUrl} notice={notice} onTap={() => open(notice)} />
        ))}
      />
      {onClose && (
        <button
          type="button"
          className={`${bars.iconButton} ${styles.close}`}
          aria-label={texts.viewClose}
          onClick={onClose}
        >
          <CircleX />
        </button>
      )}
    </div>
  )
}

function Picture({ notice, onTap }: { notice: NoticeModel; onTap: () => void }) {
  const { viewAdvert } = useTexts(viewTexts)
  // The key of a Picture is its picUrl, so another picture in the same place mounts anew and shows
  // the spinner again.
  const [isLoading, setIsLoading] = useState(true)
  // Serves both load and error, or a picture that fails would leave the spinner turning.
  const stopLoading = () => setIsLoading(false)
  return (
    <button
      type="button"
      className={styles.picture}
      aria-label={notice.title ?? viewAdvert}
      disabled={!notice.link}
      onClick={onTap}
    >
      {isLoading && <Spinner />}
      <img src={notice.picUrl} alt="" onLoad={stopLoading} onError={stopLoading} />
    </button>
  )
}
