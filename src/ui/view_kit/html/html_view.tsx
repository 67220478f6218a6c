import type { MouseEvent } from 'react'
import { LoadingBoundary, lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { openExternal } from '#/platform/external_links.ts'
import { PageRouterHelper } from '#/ui/view/page_router_helper.ts'
import { showImageViewer } from '#/ui/view_kit/picture/image_viewer.tsx'
import styles from './html_view.module.css'

const HtmlContent = lazyScreen(() =>
  import('#/ui/view_kit/html/html_content.tsx').then((file) => file.HtmlContent),
)

/** A picture up to this width counts as a part of the text. In pixels. */
const smileyWidth = 48

/** Links in a server's text may open everything. Links in a user's text only open what can do no harm. */
export type TextAuthor = 'server' | 'user'

interface Props {
  html: string
  writtenBy: TextAuthor
  /** Makes all text look the same, whatever the author has set. */
  isPlain?: boolean
  /** A class that sets the font, colour and white space for text that has none of its own. */
  className?: string
}

/**
 * Shows HTML from a server or a user. Everything that could do harm is removed. Use it for all HTML in the app. Links
 * open through the app, never by the browser itself.
 */
export function HtmlView({ html, writtenBy, isPlain = false, className = '' }: Props) {
  return (
    <div
      className={`${styles.html} ${isPlain ? styles.plain : ''} ${className}`}
      onClick={(event) => openTapped(event, writtenBy)}
    >
      <LoadingBoundary>
        <HtmlContent html={html} isPlain={isPlain} />
      </LoadingBoundary>
    </div>
  )
}

function openTapped(event: MouseEvent, writtenBy: TextAuthor): void {
  const target = event.target as Element
  const link = target.closest('a')
  const isPicture = target instanceof HTMLImageElement && target.clientWidth > smileyWidth
  if (!link && !isPicture) return
  event.preventDefault()
  // If the text stands in a row that reacts to taps, the row must not get this one.
  event.stopPropagation()
  if (link) openLink(link.getAttribute('href') ?? '', writtenBy)
  else {
    // Pictures far below load later. Until then their width is 0.
    const pictures = [...event.currentTarget.querySelectorAll('img')].filter(
      ({ clientWidth }) => clientWidth === 0 || clientWidth > smileyWidth,
    )
    showImageViewer(
      pictures.map(({ src }) => src),
      pictures.indexOf(target as HTMLImageElement),
    )
  }
}

function openLink(href: string, writtenBy: TextAuthor): void {
  if (!href || href.startsWith('#')) return
  // Some authors write "HTTP://" or "//". The router would take that for a location inside the app.
  const address = href.replace(/^\/\//, 'https://').replace(/^https?:/i, (scheme) => scheme.toLowerCase())
  if (writtenBy === 'user') PageRouterHelper.openUserLink(address)
  else if (/^(?!https?:)[a-z][a-z+.-]*:/i.test(address)) void openExternal(address)
  else void PageRouterHelper.navigatePath(address)
}
