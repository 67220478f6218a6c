/*
 * Splits a warning at its marks and draws it behind a triangle icon, with each marked part as a
 * link to a web page.
 */
import { TriangleAlert } from 'lucide-react'
import { OpenUrl } from '#/core/config/open_url.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { splitMarks } from '#/core/text/split_marks.ts'
import { Web } from '#/pages/web.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import styles from './disclaimer.module.css'

/**
 * Functions, not strings, so that a path is asked for only while the text is drawn.
 */
const linkedPaths: Partial<Record<string, () => string>> = {
  '@': OpenUrl.risksAndDisclaimersPath,
  '#': OpenUrl.valueAddedServiceAgreementPath,
}

/** The warning below what experts sell. In the text, "@" and "#" enclose the names of the two linked documents. */
export function Disclaimer({ children }: { children: string }) {
  return (
    <p className={styles.disclaimer}>
      <TriangleAlert size={14} />
      <span>
        {splitMarks(children, '@#').map(({ text, mark = '' }) => {
          const path = linkedPaths[mark]
          if (!path) return text
          const url = getMarkUri(HttpRequestUrlType.api, path())
          return (
            <PageLink key={text} page={new Web({ url })}>
              {text}
            </PageLink>
          )
        })}
      </span>
    </p>
  )
}
