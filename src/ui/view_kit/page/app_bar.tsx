import { ChevronLeft } from 'lucide-react'
import type { ReactNode } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { widgetTexts } from '#/ui/intl/widget_texts.ts'
import bars from '#/ui/theme/bar.module.css'

export interface AppBarProps {
  title?: ReactNode
  /** Beside the way back in place of the middle. */
  isTitleAtStart?: boolean
  /** At the right end. */
  actions?: ReactNode
  /** In place of leaving the page. */
  onBack?: () => void
}

/** Leaves the page. */
export function BackButton({ onBack }: Pick<AppBarProps, 'onBack'>) {
  const texts = useTexts(widgetTexts)
  const router = useRouter()
  return (
    <button
      type="button"
      className={bars.iconButton}
      aria-label={texts.back}
      onClick={onBack ?? (() => router.back())}
    >
      <ChevronLeft />
    </button>
  )
}

/** The bar on top of a page that was opened: the way back, a title and what the page offers. */
export function AppBar({ title, isTitleAtStart, actions, onBack }: AppBarProps) {
  return (
    <header className={bars.appBar} data-title={isTitleAtStart ? 'start' : undefined}>
      <div>
        <BackButton onBack={onBack} />
      </div>
      {title && <h1 className={bars.appBarTitle}>{title}</h1>}
      <div className={bars.appBarActions}>{actions}</div>
    </header>
  )
}
