import { type MouseEvent, Suspense } from 'react'
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { openExternal } from '#/platform/external_links.ts'
import { PageRouterHelper } from '#/ui/view/page_router_helper.ts'
import styles from './html_view.module.css'

const HtmlContent = lazyScreen(() =>
  import('#/ui/view_kit/html/html_content.tsx').then((file) => file.HtmlContent),
)

interface Props {
  html: string
  /** Its font, colour and white space go for all text that brings none of its own. */
  className?: string
}

/**
 * Shows HTML of a server or a user without anything in it that could do harm. Nothing else in the app writes HTML, and
 * the browser follows none of its links by itself.
 */
export function HtmlView({ html, className = '' }: Props) {
  return (
    <div className={`${styles.html} ${className}`} onClick={openLink}>
      <Suspense>
        <HtmlContent html={html} />
      </Suspense>
    </div>
  )
}

function openLink(event: MouseEvent): void {
  const link = (event.target as Element).closest('a')
  if (!link) return
  event.preventDefault()
  // The text may stand in a row that can be tapped too.
  event.stopPropagation()
  const address = link.getAttribute('href')
  if (!address || address.startsWith('#')) return
  if (/^(?!https?:)[a-z][a-z+.-]*:/i.test(address)) void openExternal(address)
  else void PageRouterHelper.navigatePath(address)
}
