import type { MouseEvent } from 'react'
import { LoadingBoundary, lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { openExternal } from '#/platform/external_links.ts'
import { PageRouterHelper } from '#/ui/view/page_router_helper.ts'
import { showImageViewer } from '#/ui/view_kit/picture/image_viewer.tsx'
import styles from './html_view.module.css'

const HtmlContent = lazyScreen(() =>
  import('#/ui/view_kit/html/html_content.tsx').then((file) => file.HtmlContent),
)

/** Up to this many pixels a picture is part of the line. */
const smileyWidth = 48

/** Links in a server's text open everything, those in a user's only what he can do no harm with. */
export type TextAuthor = 'server' | 'user'

interface Props {
  html: string
  writtenBy: TextAuthor
  /** All its text looks alike, whatever the author has set. */
  isPlain?: boolean
  /** Its font, colour and white space go for all text that brings none of its own. */
  className?: string
}

/**
 * Shows HTML of a server or a user without anything in it that could do harm. Nothing else in the app writes HTML, and
 * the browser follows none of its links by itself.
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
  // The text may stand in a row that can be tapped too.
  event.stopPropagation()
  if (link) openLink(link.getAttribute('href') ?? '', writtenBy)
  else {
    // Those far below are loaded later, and have no width until then.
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
  // Authors also write "HTTP://" and "//", which the router would take for locations of the app.
  const address = href.replace(/^\/\//, 'https://').replace(/^https?:/i, (scheme) => scheme.toLowerCase())
  if (writtenBy === 'user') PageRouterHelper.openUserLink(address)
  else if (/^(?!https?:)[a-z][a-z+.-]*:/i.test(address)) void openExternal(address)
  else void PageRouterHelper.navigatePath(address)
}
