/*
 * Checks the version manager from the offer of a new version to the end of its download.
 * managerWhere builds a manager from a described situation, and outcomeOf runs one check and
 * reduces it to a dialog, nothing or the callback for no new version. Dialogs are seen through the
 * shared router, so each test has to leave the screen empty. The installer is a mock whose events
 * the tests send by hand.
 */
import { filter, firstValueFrom, map } from 'rxjs'
import { beforeEach, expect, test, vi } from 'vitest'
import { VersionManager } from '#/app/app_update/service/version_manager.tsx'
import type { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { IAppService } from '#/core/contract/app_service.ts'
import {
  type AppVersionModel,
  UpdateMode,
  type UpdateSettingModel,
} from '#/core/contract/app_version_model.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { replaceSide } from '#/platform/port.ts'
import { updateInstaller } from '#/platform/update_installer.ts'

/**
 * Version number 101 is newer than the 100 of the app below, so this model offers an update unless
 * a test changes it.
 */
const version: AppVersionModel = {
  website: 'https://h/app/kairon.apk',
  updatedInfo: '比分更快',
  versionName: '1.0.1',
  versionNum: '101',
  ifForcedUpdate: false,
  hasVersion: true,
}
const daily: UpdateSettingModel = { mode: UpdateMode.date, intervalMinutes: 1440 }
const redPoint: UpdateSettingModel = { mode: UpdateMode.onlyRedPoint }

const no = 'no new version'
const closeToast = vi.fn()
/**
 * Returns the function that closes the toast, so a test can see when the manager calls it.
 */
const show = vi.fn(() => closeToast)
const install = vi.fn<typeof updateInstaller.install>()

beforeEach(() => {
  vi.clearAllMocks()
  replaceSide(updateInstaller, { install, cancel: async () => {} })
})

interface Situation {
  latest?: Partial<AppVersionModel>
  setting?: UpdateSettingModel
  isOpen?: boolean
  hasSwitchList?: boolean
}

function managerWhere({ latest, setting, isOpen = true, hasSwitchList = true }: Situation) {
  // Without latest the subject has no value at all, as before the servers have answered.
  const appVersion: ValueSubject<AppVersionModel> = latest
    ? new ValueSubject({ ...version, ...latest })
    : new ValueSubject()
  const updateSettingModel = new ValueSubject(setting)
  const config: Partial<IAppConfigService> = { appVersion, updateSettingModel, isOpen, hasSwitchList }
  const app: Partial<IAppService> = { channel: 'kairon', versionCode: '100' }
  const manager = new VersionManager(
    app as IAppService,
    config as IAppConfigService,
    { show },
    memoryStorage(),
  )
  return { manager, appVersion }
}

const dialogOpens = () =>
  firstValueFrom(
    router.screen.pipe(
      filter((screen) => screen.length > 0),
      map(() => 'dialog'),
    ),
  )

/** What a check leads to. If it opens the dialog, "back" closes that again. */
async function outcomeOf(manager: VersionManager, forceShowVersionDialog = false) {
  const onNoNewVersion = vi.fn()
  const check = manager.checkVersion({ forceShowVersionDialog, onNoNewVersion })
  // A check stays pending while its dialog is open, so waiting for the check alone would hang. If
  // the check ends first, no dialog has opened.
  const outcome = await Promise.race([dialogOpens(), check.then(() => 'nothing')])
  // Empties the screen, or the next call would take this dialog for its own.
  if (outcome === 'dialog') router.back()
  // The callback comes first, because a check that finds no new version would otherwise look like
  // 'nothing'.
  return onNoNewVersion.mock.calls.length > 0 ? no : outcome
}

// A daily setting allows the first dialog and holds back the second, as 1440 minutes haven't
// passed. A request by the user opens the dialog whatever the setting says, but doesn't help where
// there is no usable version: an equal or unreadable number, or no address.
test.each<[Situation, first: string, second: string, whenAsked: string]>([
  [{ latest: {} }, 'dialog', 'dialog', 'dialog'],
  [{ latest: {}, setting: daily }, 'dialog', 'nothing', 'dialog'],
  [{ latest: {}, setting: redPoint }, 'nothing', 'nothing', 'dialog'],
  [{ latest: {}, isOpen: false, hasSwitchList: false }, 'dialog', 'dialog', 'dialog'],
  [{ latest: {}, isOpen: false }, no, no, no],
  [{ latest: { versionNum: '100' } }, no, no, no],
  [{ latest: { versionNum: 'new' } }, no, no, no],
  [{ latest: { hasVersion: false } }, no, no, no],
  [{ latest: { website: '' } }, no, no, no],
])('With %o: %s, then %s, and when the user asks: %s', async (situation, first, second, whenAsked) => {
  const { manager } = managerWhere(situation)
  expect(await outcomeOf(manager)).toBe(first)
  expect(await outcomeOf(manager)).toBe(second)
  // The red point belongs to a version that was found but not announced at the first check. A
  // daily dialog that has been shown once leaves none.
  expect(manager.showUpdateRedPoint.value).toBe(first === 'nothing')
  expect(await outcomeOf(manager, true)).toBe(whenAsked)
})

test('The check at the start waits for the version; a check by the user doesn’t', async () => {
  const { manager, appVersion } = managerWhere({})
  // Not awaited, since this check can't end before the version arrives below.
  const atStart = outcomeOf(manager)
  expect(await outcomeOf(manager, true)).toBe(no)
  appVersion.next(version)
  expect(await atStart).toBe('dialog')
})

test('The dialog of a forced update stays on the screen, whatever its setting says', async () => {
  const { manager } = managerWhere({ latest: { ifForcedUpdate: true }, setting: redPoint })
  const check = manager.checkVersion()
  await dialogOpens()
  router.back()
  await manager.checkVersion()
  // Going back has not closed the dialog, and the second check has not put another on top of it.
  expect(router.screen.value).toHaveLength(1)
  // Closing the entry itself does end the dialog, which lets the first check finish and leaves the
  // shared screen empty.
  router.close(router.screen.value![0]!.entry)
  await check
})

test('The message about a download disappears when the download ends', async () => {
  const { manager } = managerWhere({ latest: {} })
  install.mockImplementationOnce(async (_, hear) => {
    hear({ status: 'downloading', value: '1' })
    expect(closeToast).not.toHaveBeenCalled()
    // The failure has to close the progress toast and show its own message. The progress report
    // before it adds no toast.
    hear({ status: 'downloadFailed' })
  })
  await manager.tryOtaUpdate(version.website)
  expect(closeToast).toHaveBeenCalled()
  expect(show.mock.calls.flat()).toEqual(['正在下载中', '应用下载失败'])
})

test('A download that stands still is given up, a slow one isn’t', async () => {
  vi.useFakeTimers()
  const cancel = vi.fn(async () => {})
  replaceSide(updateInstaller, { install, cancel })
  const { manager } = managerWhere({ latest: { ifForcedUpdate: true } })
  // Keeps the manager's listener, so that the test can report progress after install has already
  // returned.
  let hear: Parameters<typeof updateInstaller.install>[1] = () => {}
  install.mockImplementationOnce(async (_, listener) => {
    hear = listener
  })
  void manager.tryOtaUpdate(version.website)
  // The reports span 150 seconds in all, but no gap reaches the limit of 60, so each one must
  // start the wait anew.
  for (const value of ['0', '1', '2']) {
    vi.advanceTimersByTime(50_000)
    hear({ status: 'downloading', value })
  }
  expect(cancel).not.toHaveBeenCalled()
  // A full minute without a report ends the download: the installer is told to cancel, the event
  // is cleared and the user sees the failure.
  vi.advanceTimersByTime(60_000)
  vi.useRealTimers()
  expect(cancel).toHaveBeenCalledOnce()
  expect(manager.installEvent.value).toBeUndefined()
  expect(show.mock.calls.flat()).toEqual(['正在下载中', '应用下载失败'])
})

test('The user is told when a package can’t be loaded or has no safe address', async () => {
  const { manager } = managerWhere({ latest: {} })
  install.mockRejectedValue(new Error('no installer'))
  await manager.tryOtaUpdate(version.website)
  expect(install).toHaveBeenCalledWith({ url: version.website, fileName: 'kairon.apk' }, expect.anything())
  // An address that isn't http or https gives no package, so the installer isn't called again and
  // the failure appears without a message about downloading.
  await manager.tryOtaUpdate('file:///data/kairon.apk')
  expect(install).toHaveBeenCalledTimes(1)
  expect(show.mock.calls.flat()).toEqual(['正在下载中', '应用下载失败', '应用下载失败'])
})
