import { IAppService } from '#/core/contract/app_service.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import styles from './welcome_page.module.css'

export function WelcomePage() {
  return (
    <div className={styles.page}>
      <img src="/launch.svg" alt="" width={160} />
      <p className={styles.name}>
        <img src="/icon.svg" alt="" width={28} />
        {Ioc.getRequired(IAppService).appName}
      </p>
    </div>
  )
}
