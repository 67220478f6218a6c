/*
 * Offers a newer version of the app and runs its download. A check compares the version from the
 * configuration with the installed one, lets the update settings decide whether a dialog is due,
 * and opens it as a router layer. The dialog's button starts the download, whose events flow back
 * to the dialog through one subject. A single timer, shared by the download and the closing of the
 * dialog, ends a download that has gone quiet.
 */
import { firstValueFrom } from 'rxjs'
import { appUpdateTexts } from '#/app/app_update/intl/app_update_texts.ts'
import { toUpdatePackage } from '#/app/app_update/service/update_package.ts'
import { canShowDialog } from '#/app/app_update/service/update_schedule.ts'
import type { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { IAppService } from '#/core/contract/app_service.ts'
import { type AppVersionModel, UpdateMode } from '#/core/contract/app_version_model.ts'
import type { IToastService } from '#/core/contract/toast_service.ts'
import type { CheckVersionOptions, IVersionManager } from '#/core/contract/version_manager.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { toIntOrNull } from '#/framework/vq/value_ext.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { type InstallEvent, type InstallStatus, updateInstaller } from '#/platform/update_installer.ts'

const downloadFailures: readonly InstallStatus[] = ['downloadFailed', 'checksumFailed', 'internalError']
/** A download without progress for this long is given up. Even a slow one gains a percent in this time. */
const longestSilenceMs = 60_000
/** The key for the time when the dialog was last shown, in milliseconds since 1970. */
const lastShownKey = 'AppUpdate.lastShowUpdateDialogMilliseconds'

export class VersionManager implements IVersionManager {
  readonly showUpdateRedPoint = new ValueSubject(false)
  /**
   * Undefined until a download reports, and again after a failed attempt, so that the dialog goes
   * back to its button.
   */
  readonly installEvent = new ValueSubject<InstallEvent | undefined>(undefined)
  private readonly appService: IAppService
  private readonly appConfigService: IAppConfigService
  private readonly toastService: IToastService
  private readonly storage: IStorage
  private isShowingUpdateDialog = false
  private silence: ReturnType<typeof setTimeout> | undefined

  constructor(
    appService: IAppService,
    appConfigService: IAppConfigService,
    toastService: IToastService,
    storage: IStorage,
  ) {
    this.appService = appService
    this.appConfigService = appConfigService
    this.toastService = toastService
    this.storage = storage
  }

  async checkVersion({ forceShowVersionDialog, onNoNewVersion }: CheckVersionOptions = {}): Promise<void> {
    const { appVersion } = this.appConfigService
    // A check by the user answers at once. The check at the start may wait for a slow network.
    if (!forceShowVersionDialog) await firstValueFrom(appVersion)
    // No await lies between this test and the line that sets the flag, so of two checks that
    // waited for the same configuration only the first opens a dialog.
    if (this.isShowingUpdateDialog) return
    // A check by the user can come before the configuration. The version is then undefined, and
    // the caller hears that there is nothing new.
    const version = appVersion.value
    if (!version || !this.canUpdateTo(version)) {
      onNoNewVersion?.()
      return
    }
    // Called outside the condition below, because a forced dialog would otherwise skip the red
    // point and the stored time.
    const isDue = this.announce()
    if (forceShowVersionDialog || version.ifForcedUpdate || isDue) await this.createNewVersionDialog(version)
  }

  async tryOtaUpdate(website: string): Promise<void> {
    const texts = currentTexts(appUpdateTexts)
    const update = toUpdatePackage(website, this.appService.channel)
    // Does nothing until the toast exists, so that fail() also works when there is no package.
    let closeToast = () => {}
    const fail = () => {
      closeToast()
      this.installEvent.next(undefined)
      this.toastService.show(texts.appDownloadFail)
    }
    const waitForNews = () => {
      clearTimeout(this.silence)
      // Each sign of life replaces the timer, so the limit counts from the last event and not from
      // the start of the download.
      this.silence = setTimeout(() => {
        void updateInstaller.cancel()
        fail()
      }, longestSilenceMs)
    }
    try {
      // Thrown inside the try, so a missing package ends in the same toast as a failed
      // installation.
      if (!update) throw new TypeError(`No package lies at ${website}`)
      closeToast = this.toastService.show(texts.appDownloading)
      waitForNews()
      await updateInstaller.install(update, (event) => {
        // An installation that is already running closes the toast but stays under watch. Other
        // statuses end the watch.
        if (event.status === 'downloading' || event.status === 'alreadyRunning') waitForNews()
        else clearTimeout(this.silence)
        if (event.status !== 'downloading') closeToast()
        if (downloadFailures.includes(event.status)) this.toastService.show(texts.appDownloadFail)
        this.installEvent.next(event)
      })
    } catch {
      // A timer left running would show the failure a second time a minute later.
      clearTimeout(this.silence)
      fail()
    }
  }

  /**
   * Whether the version can be installed. While the server closes parts of the app, no new version is offered either.
   */
  private canUpdateTo({ hasVersion, website, versionNum }: AppVersionModel): boolean {
    const { hasSwitchList, isOpen } = this.appConfigService
    // A number that can't be read counts as 0. With 100 installed, '101' is newer, while '100' or
    // an unreadable text is not.
    const isNewer = (toIntOrNull(versionNum) ?? 0) > (toIntOrNull(this.appService.versionCode) ?? 0)
    return (isOpen || !hasSwitchList) && isNewer && hasVersion && website !== ''
  }

  /** Shows the red point if the settings say so. Returns whether the dialog may open by itself. */
  private announce(): boolean {
    const setting = this.appConfigService.updateSettingModel.value
    // Without settings the dialog is due at each check, and no time is stored.
    if (!setting) return true
    if (setting.mode === UpdateMode.onlyRedPoint) this.showUpdateRedPoint.next(true)
    const now = new Date()
    const isDue = canShowDialog(setting, new Date(this.storage.getInt(lastShownKey, 0)), now)
    // Stored only when due. Storing it at each check would keep moving the last time forward
    // although no dialog had opened.
    if (isDue) this.storage.putInt(lastShownKey, now.getTime())
    return isDue
  }

  private async createNewVersionDialog(version: AppVersionModel): Promise<void> {
    // Set before the import, which already gives other checks a chance to run. The finally block
    // resets it even if the import fails, or no dialog could open again in this run.
    this.isShowingUpdateDialog = true
    try {
      const { NewVersionDialog } = await import('#/app/app_update/view/new_version_dialog.tsx')
      // A forced version gets neither a close button nor a way back, so the layer stays open.
      await router.showLayer(
        (close) => (
          <NewVersionDialog
            notes={version.updatedInfo}
            installEvent={this.installEvent}
            onUpdate={() => void this.tryOtaUpdate(version.website)}
            onClose={version.ifForcedUpdate ? undefined : () => this.giveUp(close)}
          />
        ),
        { closedBy: version.ifForcedUpdate ? 'none' : 'back' },
      )
    } finally {
      this.isShowingUpdateDialog = false
    }
  }

  /**
   * Stops the timer too, or the user would see a failure toast for a download they gave up.
   */
  private giveUp(close: () => void): void {
    close()
    clearTimeout(this.silence)
    void updateInstaller.cancel()
  }
}
