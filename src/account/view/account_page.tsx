import { ChevronLeft } from 'lucide-react'
import type { ReactNode } from 'react'
import { accountTexts } from '#/account/intl/account_texts.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import bars from '#/ui/theme/bar.module.css'
import styles from './account_page.module.css'

interface Props {
  title?: string
  /** At the right end of the bar. */
  action?: ReactNode
  children: ReactNode
}

/** The frame of the account pages: the way back, a title, and a form as high as the screen. */
export function AccountPage({ title, action, children }: Props) {
  const texts = useTexts(accountTexts)
  const router = useRouter()
  return (
    <div className={styles.page}>
      <header className={`${bars.appBar} ${styles.bar}`}>
        <div>
          <button
            type="button"
            className={bars.iconButton}
            aria-label={texts.back}
            onClick={() => router.back()}
          >
            <ChevronLeft />
          </button>
        </div>
        {title && <h1 className={bars.appBarTitle}>{title}</h1>}
        <div className={bars.appBarActions}>{action}</div>
      </header>
      <main className={styles.content}>{children}</main>
    </div>
  )
}
