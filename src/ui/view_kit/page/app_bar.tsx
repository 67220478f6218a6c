import { ChevronLeft } from 'lucide-react'
import type { ReactNode } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { widgetTexts } from '#/ui/intl/widget_texts.ts'
import bars from '#/ui/theme/bar.module.css'

export interface AppBarProps {
  title?: ReactNode
  /** Puts the title beside the back button instead of in the middle. */
  isTitleAtStart?: boolean
  /** Stands at the right end. */
  actions?: ReactNode
  /** Replaces the usual action of the back button, which closes the page. */
  onBack?: () => void
}

/** The button that closes the page. */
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

/** The bar at the top of a page, with the back button, a title and buttons for actions. */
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
