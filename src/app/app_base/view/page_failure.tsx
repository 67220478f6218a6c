import { appBaseTexts } from '#/app/app_base/intl/app_base_texts.ts'
import { useTexts } from '#/core/intl/texts.ts'
import buttons from '#/ui/theme/button.module.css'
import styles from './page_failure.module.css'

export function PageFailure({ onRetry }: { onRetry: () => void }) {
  const texts = useTexts(appBaseTexts)
  return (
    <div className={styles.failure}>
      <p>{texts.pageFailed}</p>
      <button type="button" className={buttons.outlined} onClick={onRetry}>
        {texts.retry}
      </button>
    </div>
  )
}
