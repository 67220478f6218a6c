import { useTexts } from '#/core/intl/texts.ts'
import { widgetTexts } from '#/ui/intl/widget_texts.ts'
import styles from './unfinished_page.module.css'

/** Says in one line that a tab's screen doesn't exist yet. */
export const UnfinishedPage = () => <p className={styles.centre}>{useTexts(widgetTexts).unfinished}</p>
