import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { Web } from '#/pages/web.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import styles from './linked_text.module.css'

/** A `#` only marks a link if there is no letter or digit right outside of it. */
const links = /\B#(.*?)#\B/

/** A text from the server that may contain links, such as "See #the rules-/help/rules.html#". */
export const LinkedText = ({ text }: { text: string }) =>
  text.split(links).map((part, index) => {
    if (index % 2 === 0) return part
    const { label, address } = readLink(part)
    const page = new Web({ url: UrlExt.fillWith(address, url(HttpRequestUrlType.api)) })
    return (
      <PageLink key={part} className={styles.link} page={page}>
        {label}
      </PageLink>
    )
  })

/** Splits a link into label and address. The address may contain a "-" too. */
function readLink(link: string) {
  const pieces = link.split('-')
  const start = link.search(/-(?:\/|http)/)
  return { label: pieces[0]!, address: start < 0 ? pieces.at(-1)! : link.slice(start + 1) }
}
