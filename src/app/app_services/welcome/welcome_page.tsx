/*
 * Draws the welcome page: the launch picture, and a small icon beside the app's name, which comes
 * from IAppService.
 */
import { IAppService } from '#/core/contract/app_service.ts'
import { useService } from '#/framework/vq/use_service.ts'
import styles from './welcome_page.module.css'

export function WelcomePage() {
  return (
    <div className={styles.page}>
      <img src="/launch.svg" alt="" width={160} />
      <p className={styles.name}>
        <img src="/icon.svg" alt="" width={28} />
        {useService(IAppService).appName}
      </p>
    </div>
  )
}
