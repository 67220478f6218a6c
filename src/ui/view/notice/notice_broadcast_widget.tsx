import { Megaphone } from 'lucide-react'
import { type ReactNode, useEffect, useState } from 'react'
import type { NoticeType } from '#/core/contract/notice_service.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { openNotice } from '#/ui/view/notice/open_notice.ts'
import { useNotices } from '#/ui/view/notice/use_notices.ts'
import styles from './notice_broadcast_widget.module.css'

interface Props {
  /** How many seconds each notice stays. */
  interval: number
  noticeType: NoticeType
  /** Sets the margin of the bar. */
  className?: string
  /** Stands below the bar, and is hidden together with it. */
  divider?: ReactNode
}

/** A line that shows the notices of one kind in turn. Hidden if there are none. */
export function NoticeBroadcastWidget({ interval, noticeType, className, divider }: Props) {
  const notices = useNotices(noticeType)
  const [turn, setTurn] = useState(0)
  const isTurning = useIsPageVisible() && notices.length > 1
  useEffect(() => {
    if (!isTurning) return
    const timer = setInterval(() => setTurn((turn) => turn + 1), interval * 1000)
    return () => clearInterval(timer)
  }, [isTurning, interval])

  const notice = notices[turn % notices.length]
  return (
    notice && (
      <>
        <div className={className}>
          <button
            type="button"
            className={styles.bar}
            disabled={!notice.link}
            onClick={() => openNotice(notice)}
          >
            <Megaphone size={16} />
            <span key={notice.title} className={styles.title}>
              {notice.title}
            </span>
          </button>
        </div>
        {divider}
      </>
    )
  )
}
