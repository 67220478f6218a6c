import { Settings } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { matchPageTexts } from '#/match_detail/intl/match_page_texts.ts'
import { Personalization } from '#/match_detail/routes.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import styles from './section_setting_button.module.css'

/** The button to arrange the sections of a tab. `name` is that of the service that stores the arrangement. */
export function SectionSettingButton({ name }: { name: string }) {
  const { sectionSetting } = useTexts(matchPageTexts)
  return (
    <PageLink className={styles.button} aria-label={sectionSetting} page={new Personalization({ name })}>
      <Settings size={22} />
    </PageLink>
  )
}
