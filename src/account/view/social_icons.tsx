/*
 * Draws the marks for the social logins as ready elements, built once when the module loads.
 * `mark` gives them a common frame, 24 units wide and shown at 26 pixels, whose white fill the
 * shapes inherit unless they set their own. An element around the mark must define `--badge`.
 */
import type { ReactNode } from 'react'

/** A white mark on a coloured badge. What is drawn inside the mark has the badge's colour, `--badge`. */
const mark = (children: ReactNode) => (
  <svg viewBox="0 0 24 24" width="26" height="26" fill="white" aria-hidden="true">
    {children}
  </svg>
)

/**
 * The second bubble is drawn later and so covers the first. Its outline in the badge's colour
 * keeps the two white shapes apart.
 */
export const wechatMark = mark(
  <>
    <path d="M9.3 4C5.3 4 2 6.7 2 10c0 1.9 1.1 3.6 2.8 4.7l-.7 2.1 2.5-1.2c.9.3 1.8.4 2.7.4 4 0 7.3-2.7 7.3-6S13.3 4 9.3 4Z" />
    <path
      stroke="var(--badge)"
      strokeWidth="1.2"
      d="M15.8 9.8c-3.5 0-6.3 2.3-6.3 5.2s2.8 5.2 6.3 5.2c.8 0 1.5-.1 2.2-.3l2.3 1.1-.6-2c1.4-.9 2.3-2.4 2.3-4 0-2.9-2.8-5.2-6.2-5.2Z"
    />
    <g fill="var(--badge)">
      <circle cx="6.9" cy="8.4" r=".95" />
      <circle cx="11.5" cy="8.4" r=".95" />
      <circle cx="13.8" cy="13.9" r=".8" />
      <circle cx="17.8" cy="13.9" r=".8" />
    </g>
  </>,
)

export const qqMark = mark(
  <>
    <path d="M12 2.5c-3.3 0-5.3 2.4-5.3 5.5v2.2c-1.3 1.7-2.4 3.9-2.4 5.5 0 1 .6 1.2 1.2.6l.9-1c.4 1 1 1.9 1.9 2.6-1 .3-1.7.9-1.7 1.5 0 1 1.4 1.6 3.1 1.6 1 0 1.8-.2 2.3-.6.5.4 1.3.6 2.3.6 1.7 0 3.1-.6 3.1-1.6 0-.6-.7-1.2-1.7-1.5.9-.7 1.5-1.6 1.9-2.6l.9 1c.6.6 1.2.4 1.2-.6 0-1.6-1.1-3.8-2.4-5.5V8c0-3.1-2-5.5-5.3-5.5Z" />
    <g fill="var(--badge)">
      <ellipse cx="10.2" cy="6.8" rx=".8" ry="1.2" />
      <ellipse cx="13.8" cy="6.8" rx=".8" ry="1.2" />
      <path d="M9.2 9.3c1.7.8 3.9.8 5.6 0-.5 1.1-1.5 1.7-2.8 1.7s-2.3-.6-2.8-1.7Z" />
      <path d="M6.6 11.4c3.3 1.8 7.5 1.8 10.8 0l.4 1.4c-3.5 1.9-8.1 1.9-11.6 0l.4-1.4Z" />
    </g>
  </>,
)

/**
 * The arcs need `fill="none"`, or the inherited white would fill them. The ellipse and circles
 * must stay in this order, as each covers part of the one before.
 */
export const weiboMark = mark(
  <>
    <path d="M10 9.1c1.7-1.3 3.5-1.2 3.3.7 1.8-.6 3.5-.2 2.9 1.7 1.7.5 2.6 1.5 2.6 2.9 0 3-3.9 5.6-8.6 5.6S2 17.9 2 15c0-2 3.4-6.2 6.3-6.9 1.3-.3 1.9.1 1.7 1Z" />
    <path
      fill="none"
      stroke="white"
      strokeWidth="1.5"
      strokeLinecap="round"
      d="M15.3 4.2c3.8-.8 7 2.3 6 6.1M15.9 7.2c1.7-.3 3 .9 2.7 2.6"
    />
    <ellipse fill="var(--badge)" cx="9.9" cy="14.7" rx="5.6" ry="3.7" />
    <circle cx="9.4" cy="14.8" r="2.7" />
    <circle fill="var(--badge)" cx="8.7" cy="15.3" r="1.1" />
  </>,
)
