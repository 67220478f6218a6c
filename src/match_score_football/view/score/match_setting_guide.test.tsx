/*
 * Mounts a small page with a settings button and the guide, and checks when the guide appears and
 * when it stays away. The services are built from subjects and a map held at module level, so a
 * test can push a new setting into a mounted page or mount the page again on the same storage.
 * Intervals are faked, so the guide looks around only when a test moves the clock on.
 */
import { useRef } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { defaultFootballLiveSetting } from '#/match_score_football/model/football_live_setting_model.ts'
import { IFootballLiveSettingService } from '#/match_score_football/service/service_keys.ts'
import { MatchSettingGuide } from '#/match_score_football/view/score/match_setting_guide.tsx'
import { MatchScoreSettingMain } from '#/pages/match_score.ts'
import { ConfirmDialog } from '#/ui/view_kit/dialog/confirm_dialog.tsx'

function Scores() {
  const button = useRef<HTMLButtonElement>(null)
  return (
    <>
      <button ref={button} type="button">
        settings
      </button>
      <MatchSettingGuide button={button} />
    </>
  )
}
PageRouter.register({
  ...route(declarePage()('Scores'), () => <Scores />),
  ...route(MatchScoreSettingMain, () => 'all settings'),
})

/**
 * The map outlives a mounted page, so a second `start()` finds what the first one stored.
 * `beforeEach` empties it between tests.
 */
const phone = new Map<string, string>()
const openControl = new ValueSubject({} as OpenControlModel)
const setting = (isProfessional: boolean) => ({ ...defaultFootballLiveSetting(''), isProfessional })
const settingController = new ValueSubject(setting(false))
/**
 * It is copied into the service when `start()` runs, so a test has to set it before that call.
 */
let isProfessionalChosen: boolean
const guide = page.getByText('开启数据版，可查看更多专业数据')

async function start() {
  const services = servicesOf(
    [IStorage, memoryStorage(phone)],
    [IAppConfigService, { openControl }],
    [IFootballLiveSettingService, { settingController, isProfessionalChosen }],
  )
  const { unmount } = mountAt('/scores', { services })
  await expect.element(page.getByText('settings')).toBeVisible()
  return unmount
}
/**
 * This is as long as the guide's check interval, so each call lets one check run. The async
 * variant also lets promises settle along the way.
 */
const aSecondLater = () => vi.advanceTimersByTimeAsync(1000)

beforeEach(() => {
  // Only intervals are faked. Timeouts run in real time and are left out of `vi.getTimerCount()`,
  // which therefore counts just the guide's checks here.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  phone.clear()
  openControl.next({ isOpenProfessionalToggleButton: true } as OpenControlModel)
  settingController.next(setting(false))
  isProfessionalChosen = false
  return () => void vi.useRealTimers()
})

test('The guide waits until nothing is in the way, and comes until the user has answered it', async () => {
  const close = await start()
  const question = ConfirmDialog.simple('a question')
  await aSecondLater()
  await expect.element(page.getByText('a question')).toBeVisible()
  // The check has run by now, so the guide is missing because of the open dialog and not because
  // it is too early.
  expect(guide.elements()).toHaveLength(0)
  question.close()
  await aSecondLater()
  await expect.element(guide).toBeVisible()
  // Leaving the page takes the guide away, but that is no answer. After `router.back()` the next
  // check brings it up again.
  void router.navigate(new MatchScoreSettingMain())
  await expect.element(guide).not.toBeInTheDocument()
  router.back()
  await aSecondLater()
  await page.getByText('前往设置').click()
  await expect.element(page.getByText('all settings')).toBeVisible()
  close()

  // The page is mounted afresh on the same storage. Going to the settings was an answer, so the
  // guide must not return.
  await start()
  await aSecondLater()
  await expect.element(guide).not.toBeInTheDocument()
})

test.each([
  ['as the page opens', true],
  ['meanwhile', false],
])('A user who has the data mode on %s and then turns it off is not shown the guide', async (_, isOn) => {
  // In the first case the service reports the earlier choice from the start. In the second, the
  // mode is switched on while the guide is already open, which has to close it.
  isProfessionalChosen = isOn
  await start()
  if (!isOn) {
    await aSecondLater()
    await expect.element(guide).toBeVisible()
    settingController.next(setting(true))
    await expect.element(guide).not.toBeInTheDocument()
  }
  settingController.next(setting(false))
  await aSecondLater()
  // The timer count shows that the checks have stopped altogether. An absent guide alone could
  // also mean that it is still waiting.
  expect([guide.elements(), vi.getTimerCount()]).toEqual([[], 0])
})
