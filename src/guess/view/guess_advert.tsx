/*
 * Shows the game's banner until the user closes it. The closing is remembered in the component's
 * state alone, so the banner is back when the component is mounted anew.
 */
import { useState } from 'react'
import { NoticeType } from '#/core/contract/notice_service.ts'
import { BannerAdWidget } from '#/ui/view/banner/banner_ad_widget.tsx'
import styles from './guess_advert.module.css'

/** The adverts of the game. The user can close them. */
export function GuessAdvert() {
  const [isClosed, setIsClosed] = useState(false)
  return (
    !isClosed && (
      <BannerAdWidget
        noticeType={NoticeType.guessMain}
        className={styles.banner!}
        hasDots={false}
        onClose={() => setIsClosed(true)}
      />
    )
  )
}
