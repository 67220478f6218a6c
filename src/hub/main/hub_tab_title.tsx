import { useState } from 'react'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { HubTabModel } from '#/hub/main/hub_tab_model.ts'
import { isDarkMode } from '#/ui/theme/theme_mode.ts'
import styles from './hub_tab_title.module.css'

/** The title of a tab: its name, or its logo if the tab is chosen and the logo has loaded. */
export function HubTabTitle({ model, isChosen }: { model: HubTabModel; isChosen: boolean }) {
  const { name, lightLogoUrl, darkLogoUrl, badgeUrl } = model
  const logo = useSubject(isDarkMode) ? darkLogoUrl : lightLogoUrl
  const [loadedLogo, setLoadedLogo] = useState<string>()
  const isLogoShown = isChosen && logo !== undefined && logo === loadedLogo
  return (
    <span className={styles.title}>
      {!isLogoShown && name}
      {isChosen && logo && (
        <img
          className={styles.logo}
          src={logo}
          alt={name}
          hidden={!isLogoShown}
          onLoad={() => setLoadedLogo(logo)}
        />
      )}
      {badgeUrl && <img className={styles.badge} src={badgeUrl} alt="" />}
    </span>
  )
}
