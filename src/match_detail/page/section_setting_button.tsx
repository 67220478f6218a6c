import { Settings } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { matchPageTexts } from '#/match_detail/intl/match_page_texts.ts'
import { Personalization } from '#/match_detail/routes.ts'
import styles from './section_setting_button.module.css'

/** The button to arrange the sections of a tab. `name` is that of the service that stores the arrangement. */
export function SectionSettingButton({ name }: { name: string }) {
  const { sectionSetting } = useTexts(matchPageTexts)
  const router = useRouter()
  return (
    <button
      type="button"
      className={styles.button}
      aria-label={sectionSetting}
      onClick={() => void router.navigate(new Personalization({ name }))}
    >
      <Settings size={22} />
    </button>
  )
}
