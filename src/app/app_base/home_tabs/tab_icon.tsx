/*
 * Chooses between two kinds of icon: the hub gets a ready-made one from lucide, the other tabs get
 * shapes from a table, placed in a shared svg frame.
 */
import { UsersRound } from 'lucide-react'
import type { ReactNode } from 'react'
import { HomePageChannel } from '#/core/type/home_page_channel.ts'
import styles from './tab_icon.module.css'

/**
 * The type demands a picture for each channel but the hub, so a new channel without one doesn't
 * compile. The shapes use the frame's 24 by 24 units. The tilted square of the prospect icon turns
 * around its own centre, 13.9 + 6.7 / 2 = 17.25 across and 3.4 + 6.7 / 2 = 6.75 down, so it stays
 * in its corner.
 */
const pictures: Readonly<Record<Exclude<HomePageChannel, HomePageChannel.hub>, ReactNode>> = {
  [HomePageChannel.score]: (
    <>
      <circle cx="12" cy="12" r="9.25" />
      <path
        className={styles.detail}
        d="m12 8.4 3.4 2.5-1.3 4H9.9l-1.3-4ZM12 8.4V2.8M15.4 10.9l5.3-1.7M14.1 14.9l3.3 4.5M9.9 14.9l-3.3 4.5M8.6 10.9 3.3 9.2"
      />
    </>
  ),
  [HomePageChannel.prospect]: (
    <>
      <rect x="3" y="3" width="7.5" height="7.5" rx="2" />
      <rect x="3" y="13.5" width="7.5" height="7.5" rx="2" />
      <rect x="13.5" y="13.5" width="7.5" height="7.5" rx="2" />
      <rect x="13.9" y="3.4" width="6.7" height="6.7" rx="1.6" transform="rotate(45 17.25 6.75)" />
    </>
  ),
  [HomePageChannel.cat]: (
    <>
      <path d="M4 4.6c0-.9 1-1.4 1.7-.9l3 2.1a12 12 0 0 1 6.6 0l3-2.1c.7-.5 1.7 0 1.7.9v8.2c0 4.4-3.5 7.7-8 7.7s-8-3.3-8-7.7Z" />
      <path
        className={styles.detail}
        d="M8.8 11.6v1M15.2 11.6v1M10.4 15.6c.3.6 1.3.6 1.6 0 .3.6 1.3.6 1.6 0"
      />
    </>
  ),
  [HomePageChannel.mine]: (
    <>
      <circle cx="12" cy="7.8" r="4.3" />
      <path d="M4 19.4c.6-3.7 3.9-5.4 8-5.4s7.4 1.7 8 5.4c.1.9-.5 1.6-1.4 1.6H5.4c-.9 0-1.5-.7-1.4-1.6Z" />
    </>
  ),
}

/**
 * The icon of a tab: an outline that is filled while the tab is chosen. The hub's icon is larger, because its tab has
 * no label.
 */
export function TabIcon({ channel }: { channel: HomePageChannel }) {
  // Must come before the lookup below, as the table has no entry for the hub.
  if (channel === HomePageChannel.hub) {
    return (
      <span className={styles.hub}>
        <UsersRound size={26} />
      </span>
    )
  }
  // Hidden from screen readers, because the tab's button already carries the name.
  return (
    <svg className={styles.icon} viewBox="0 0 24 24" aria-hidden>
      {pictures[channel]}
    </svg>
  )
}
