/*
 * Shows the app's own notice widgets together: a bar with an unread mark, the running notices, two
 * banners, two bottom notices and the number badge. The bar works on the app's shared red dot
 * service, so its button affects whatever else listens to that service. The banners and bottom
 * notices remember what was closed in local state, so they come back when the section is opened
 * anew.
 */
import { useState } from 'react'
import { NoticeType } from '#/core/contract/notice_service.ts'
import { IRedDotService } from '#/core/contract/red_dot_service.ts'
import { RedDotType } from '#/core/type/red_dot_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import bars from '#/ui/theme/bar.module.css'
import buttons from '#/ui/theme/button.module.css'
import { BannerAdWidget } from '#/ui/view/banner/banner_ad_widget.tsx'
import { CouponMarketWidget } from '#/ui/view/bar/coupon_market_widget.tsx'
import { MessageWidget } from '#/ui/view/bar/message_widget.tsx'
import { SearchWidget } from '#/ui/view/bar/search_widget.tsx'
import { BottomNoticeWidget } from '#/ui/view/notice/bottom_notice_widget.tsx'
import { NoticeBroadcastWidget } from '#/ui/view/notice/notice_broadcast_widget.tsx'
import { RedDotNumWidget } from '#/ui/view/red_dot_num_widget.tsx'
import styles from './notices.module.css'

/**
 * The badge is tried with none, one, two and three digits, as zero and large numbers are the cases
 * where its look may change.
 */
export default function Notices() {
  return (
    <div className={styles.groups}>
      <Bar />
      <NoticeBroadcastWidget interval={6} noticeType={NoticeType.forumMain} />
      <Banner />
      <BottomNotices />
      <p className={styles.row}>
        {[0, 1, 12, 120].map((count) => (
          <span key={count}>
            {count} <RedDotNumWidget count={count} />
          </span>
        ))}
      </p>
    </div>
  )
}

function Bar() {
  // The subject belongs to the service and outlives this component, so a change made here remains
  // after the section is left.
  const { redDotListController: redDots } = useService(IRedDotService)
  // Reading through useSubject redraws the bar on each change. Any entry in the list counts as
  // unread, whatever its type or number.
  const isUnread = useSubject(redDots).length > 0
  // The button replaces the whole list: with entries present it empties it, otherwise it puts in a
  // single message dot. Dots of other types are lost in the process.
  return (
    <div className={bars.appBar}>
      <button
        type="button"
        className={buttons.text}
        onClick={() => redDots.next(isUnread ? [] : [{ type: RedDotType.message, num: 1 }])}
      >
        {isUnread ? 'Read' : 'Unread'}
      </button>
      <div className={bars.appBarActions}>
        <SearchWidget />
        <MessageWidget />
        <CouponMarketWidget />
      </div>
    </div>
  )
}

/**
 * Only the second banner gets `onClose`. Closing it takes the widget out of the tree, while the
 * first one stays.
 */
function Banner() {
  const [isOpen, setIsOpen] = useState(true)
  return (
    <>
      <BannerAdWidget noticeType={NoticeType.prospectBanner} className={styles.banner} />
      {isOpen && (
        <BannerAdWidget
          noticeType={NoticeType.rechargeBanner}
          className={styles.banner}
          onClose={() => setIsOpen(false)}
        />
      )}
    </>
  )
}

function BottomNotices() {
  // The texts of the closed notices. The text serves as identity here and as the key below, so two
  // notices with the same text would disappear together.
  const [closed, setClosed] = useState<string[]>([])
  // `as const` keeps the alignments as the literals 'start' and 'center'. Otherwise their type
  // would widen to string.
  const notices = [
    { text: '您有3张优惠券即将到期', alignment: 'start' },
    { text: '本平台仅提供比分资讯，请理性看球', alignment: 'center' },
  ] as const
  // Closing the first notice adds its text to `closed`, and the next render leaves only the
  // second. With both closed the array is empty and nothing is drawn.
  return notices
    .filter(({ text }) => !closed.includes(text))
    .map((notice) => (
      <BottomNoticeWidget
        key={notice.text}
        model={{ ...notice, onClose: () => setClosed([...closed, notice.text]) }}
      />
    ))
}
