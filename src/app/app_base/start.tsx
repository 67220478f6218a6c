import { type ReactNode, StrictMode } from 'react'
import { createRoot } from 'react-dom/client'
import { packageModules } from '#/app/app_base/package_modules.ts'
import { configureProgram } from '#/app/app_base/program.ts'
import { Application } from '#/app/app_base/view/application.tsx'
import { PageFailure } from '#/app/app_base/view/page_failure.tsx'
import { AppearanceService } from '#/app/app_services/service/appearance_service.ts'
import { IHomeBloc } from '#/app/app_services/welcome/home_bloc.ts'
import { IActiveAppService } from '#/app/config/service/active_app_service.ts'
import { AppService } from '#/core/service/app_service.ts'
import { LocalStorage } from '#/core/storage/local_storage.ts'
import { tellUnlessKept } from '#/core/storage/tell_unless_kept.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { ServicesContext } from '#/framework/vq/use_service.ts'
import { FailureBoundary } from '#/framework/vq_router2/failure_boundary.tsx'
import { deviceIdentity } from '#/platform/device_identity.ts'
import { display } from '#/platform/display.ts'
import { serverInTime } from '#/platform/in_time.ts'
import { installThemes } from '#/ui/theme/theme.ts'
import styles from './start.module.css'

const agreePrivacyKey = 'AppBase.isAgreePrivacy'
const activateAfterMs = 5000

/** Starts the app in the element. Until the user has agreed to the privacy policy, nothing else runs. */
export async function start(element: HTMLElement): Promise<void> {
  const storage = await LocalStorage.init()
  installThemes(packageModules)
  const root = createRoot(element)
  const show = (view: ReactNode) =>
    root.render(
      <StrictMode>
        <div className={styles.frame}>
          {/* Pages and layers catch their own errors. An error that gets past them must not leave an empty screen. */}
          <FailureBoundary failure={(retry) => <PageFailure onRetry={retry} />}>{view}</FailureBoundary>
        </div>
      </StrictMode>,
    )
  try {
    await open(storage, show)
  } catch (error) {
    console.error('The app could not start', error)
    show(<PageFailure onRetry={() => location.reload()} />)
  }
}

async function open(storage: IStorage, show: (view: ReactNode) => void): Promise<void> {
  const isAgreed = storage.getBool(agreePrivacyKey, false)
  let keeping: Promise<boolean> | undefined
  if (!isAgreed) {
    const question = import('#/app/app_base/view/consent/main_privacy_widget.tsx')
    const { MainPrivacyWidget } = await serverInTime(question)
    await new Promise<void>((agree) => show(<MainPrivacyWidget onAgree={agree} />))
    keeping = storage.putBool(agreePrivacyKey, true)
  }
  await startServices(storage)
  // If the user was asked for consent, the welcome picture only appears now. Otherwise it came with the page.
  void Ioc.getRequired(IHomeBloc).mayShowOpenAd(isAgreed ? performance.now() : 0)
  show(
    <ServicesContext value={Ioc.container}>
      <Application />
    </ServicesContext>,
  )
  if (keeping) void tellUnlessKept(keeping)
}

async function startServices(storage: IStorage): Promise<void> {
  const appService = await AppService.create()
  const appearanceService = new AppearanceService(storage, appService)
  // Before the first request, because requests tell the servers the language.
  appearanceService.localeListResolutionCallback(navigator.languages)
  configureProgram(storage, appService, appearanceService)

  const logger = Ioc.getRequired(ILogger)
  deviceIdentity
    .registerIdentity()
    .catch((error) => logger.e('The phone gives no advertising identity', error))
  display.setHighestRefreshRate().catch((error) => logger.e('setHighRefreshRate error:', error))
  setTimeout(() => {
    activateApp().catch((error) => logger.e('This start was not reported', error))
  }, activateAfterMs)
}

/** Reports this installation to the servers, on phones that have an advertising identity. */
async function activateApp(): Promise<void> {
  const oaid = await deviceIdentity.getOaid()
  const imei = await deviceIdentity.getImei()
  if (oaid) await Ioc.getRequired(IActiveAppService).active(oaid, imei)
}
