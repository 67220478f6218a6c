/*
 * Draws the cheering pictures as inline SVG from shared colours and outlines. CheerPicture finds
 * its drawing by position: id 1 is index 0, the crown, and id 12 is index 11, the whistle. An id
 * such as 0 or 13 finds nothing and falls back to index 8, the star. A new picture therefore
 * belongs at the end, since an insertion further up would change what later ids show and which
 * picture is the fallback.
 */
import type { ReactNode } from 'react'
import styles from './cheer_picture.module.css'

/**
 * Also fills the disc of CheerMark, so a change here alters the button as well as the pictures.
 */
const red = '#f4523f'
const orange = '#ffab2e'
const yellow = '#ffd64a'
const green = '#3fb56b'
const blue = '#3f9bf0'
const purple = '#9a6bea'
const dark = '#3a2a2a'

/**
 * CheerMark joins this outline and the grip into one path, which works because each starts with an
 * absolute M and ends with z. Scaled by .7, the field of 40 units becomes 28, and the shift of 8
 * centres it in the mark: 8 + 28 + 8 = 44.
 */
const horn = 'M6 16h9L32 7v26l-17-8H6z'
/**
 * Starts at y = 25, the lower edge of the horn's body (33 - 8), so the two outlines have to be
 * moved together.
 */
const grip = 'M10 25h6l2 9h-5z'

/** The pictures to cheer with, in the order of their numbers from 1. Each is drawn over a white rim. */
const pictures: readonly ReactNode[] = [
  <path key="crown" d="m5 11 8 7 7-12 7 12 8-7-3 21H8z" fill={yellow} />,
  <path key="heart" d="M20 34C6 24 4 18 6 12c3-7 11-6 14 0 3-6 11-7 14 0 2 6 0 12-14 22z" fill={red} />,
  <g key="thumb">
    <path d="M13 18c5-3 6-7 6-12 5-1 7 4 5 10h8c3 0 4 3 3 5l-3 10c-1 2-2 3-4 3H13z" fill={yellow} />
    <path d="M5 18h8v16H5z" fill={blue} />
  </g>,
  <g key="flag">
    <path d="M8 5h3v31H8z" fill={dark} />
    <path d="M11 6c8-4 13 4 24 0v16c-11 4-16-4-24 0z" fill={green} />
  </g>,
  <g key="horn">
    <path d={horn} fill={orange} />
    <path d={grip} fill={red} />
  </g>,
  <g key="football">
    <circle cx="20" cy="20" r="15" fill="#f4f4f4" />
    <path
      d="m20 13 6 5-2 7h-8l-2-7zM20 5v8M34 16l-8 2M29 32l-5-7M11 32l5-7M6 16l8 2"
      fill={dark}
      className={styles.line}
    />
  </g>,
  <g key="basketball">
    <circle cx="20" cy="20" r="15" fill={orange} />
    <path d="M20 5v30M5 20h30M9 9c7 6 7 16 0 22M31 9c-7 6-7 16 0 22" fill="none" className={styles.line} />
  </g>,
  <g key="fire">
    <path
      d="M21 4c1 8 11 11 11 20 0 7-5 12-12 12S8 31 8 24c0-5 3-7 4-11 2 1 3 3 3 5 4-3 6-8 6-14z"
      fill={red}
    />
    <path d="M21 19c0 4 5 5 5 10 0 4-3 7-6 7s-6-3-6-7c0-4 6-5 7-10z" className={styles.bare} fill={yellow} />
  </g>,
  <path
    key="star"
    d="m20 5 4.6 9.6 10.4 1.3-7.7 7.2 2 10.4L20 28.4l-9.3 5.1 2-10.4L5 15.9l10.4-1.3z"
    fill={yellow}
  />,
  <g key="cup">
    <path d="M10 9H4c0 8 3 12 9 12M30 9h6c0 8-3 12-9 12" fill="none" stroke={orange} strokeWidth="3" />
    <path d="M10 6h20v10c0 7-4 11-10 11s-10-4-10-11z" fill={yellow} />
    <path d="M18 26h4v4h6v5H12v-5h6z" fill={orange} />
  </g>,
  <path key="lightning" d="M23 3 8 22h9l-3 15 18-21H21z" fill={purple} />,
  <g key="whistle">
    <path d="M3 11h22a11 11 0 1 1-11 11L3 19z" fill={blue} />
    <circle cx="25" cy="22" r="4" fill="white" className={styles.bare} />
  </g>,
]

/** A picture to cheer with. A number that only newer servers know shows a star. */
export const CheerPicture = ({ id }: { id: number }) => (
  <svg className={styles.picture} width="40" height="40" viewBox="0 0 40 40" aria-hidden="true">
    {pictures[id - 1] ?? pictures[8]}
  </svg>
)

/** The picture on the button to cheer. */
export const CheerMark = () => (
  <svg width="44" height="44" viewBox="0 0 44 44" aria-hidden="true">
    <circle cx="22" cy="22" r="21" fill={red} stroke="white" strokeWidth="2" />
    <path d={`${horn}${grip}`} fill="white" transform="translate(8 8) scale(.7)" />
  </svg>
)
