/*
 * Drives the personalization page in a browser and compares the arrangement that the service holds
 * afterwards with an expected order of three sections: events, teams and goals. Before each test,
 * new services over a new memory storage are mounted at a match page, and the personalization page
 * is opened on top of it. The tests then press buttons by their accessible names or send touches,
 * and read the outcome through the service. The user subject and the service variable are shared
 * between tests, so the setup sets both again.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import type { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { Personalization } from '#/match_detail/routes.ts'
import { addPersonalizationService } from '#/match_detail/sections/add_personalization_service.ts'
import { PersonalizationPage } from '#/match_detail/sections/personalization_page.tsx'
import {
  IPersonalizationService,
  type PersonalizationService,
} from '#/match_detail/sections/personalization_service.ts'
import { Login } from '#/pages/member.ts'
import { scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'
import { finger, middleOf } from '#/ui/view_kit/test_finger.ts'

const Match = declarePage()('Match')
PageRouter.register({
  ...route(Match, () => <p>match</p>),
  ...route(Login, () => <p>login</p>),
  ...route(Personalization, ({ name }) => <PersonalizationPage name={name} />),
})

/**
 * The current user service and the login manager get this same subject, so one `next` logs the
 * user in or out for both.
 */
const user = new ValueSubject<User | undefined>(undefined)
let service: PersonalizationService

beforeEach(async () => {
  user.next({ userId: 7, userName: 'Bob' } as User)
  const services = servicesOf(
    [IStorage, memoryStorage()],
    [ICurrentUserService, { user }],
    [IUserLoginManager, { user }],
    [IAppConfigService, { openControl: new ValueSubject({} as OpenControlModel) }],
  )
  addPersonalizationService(services, {
    page: 'testPage',
    typeName: 'TestType',
    collapseKey: 'Test.collapse',
    types: ['events', 'teams', 'goals'].map((value) => ({ value, text: () => value })),
  })
  service = services.getRequired(IPersonalizationService, 'testPage')
  mountAt('/match', {
    services,
  })
  void router.navigate(new Personalization({ name: 'testPage' }))
  await expect.element(page.getByText('events')).toBeVisible()
})

/**
 * Reads the service and not the page, so edits that are not saved yet don't show up here.
 */
const kept = () => service.layout.value.dataTypes.map(({ value }) => value).join(' ')
const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
/**
 * A removed section still has a row in the hidden list, so the text disappears only when the whole
 * page has gone.
 */
const hasLeft = () => expect.element(page.getByText('events')).not.toBeInTheDocument()

test.each([
  ['确认', 'teams goals'],
  ['取消', 'events teams goals'],
])('"back" with unsaved changes asks the user: %s', async (answer, expected) => {
  await press('events')
  router.back()
  await press(answer)
  await hasLeft()
  expect(kept()).toBe(expected)
})

test('without a change the way back is free, and saving asks nothing', async () => {
  await press('events')
  await press('events')
  await press('重置')
  // No step answers a dialog here. If one opened, the page would stay and the next check would
  // fail.
  router.back()
  await hasLeft()

  void router.navigate(new Personalization({ name: 'testPage' }))
  await press('goals')
  await press('保存')
  await hasLeft()
  expect(kept()).toBe('events teams')
})

test('another preset asks first, then shows its own arrangement', async () => {
  await press('events')
  await press('预设2')
  // Confirming stores "teams goals" before the preset changes. The second preset has nothing
  // stored and so starts with all three sections.
  await press('确认')
  await expect.element(page.getByRole('button', { name: '预设2' })).toHaveAttribute('aria-pressed', 'true')
  expect(kept()).toBe('events teams goals')
  await press('预设1')
  // The page switches presets only after an await, so the click can return before the layout has
  // changed. Polling covers that gap.
  await expect.poll(kept).toBe('teams goals')
})

/** Drags a section onto another with a finger that rests for `restMs` before it moves. */
async function drag(name: string, target: string, restMs: number) {
  const element = page.getByText(name).element()
  const placeOf = (text: string) => {
    const { left, top, height } = page.getByText(text).element().getBoundingClientRect()
    return { clientX: left + 5, clientY: top + height / 2 }
  }
  // Both places are measured before the first touch, because rows shift while one is dragged.
  const [from, to] = [placeOf(name), placeOf(target)]
  const touch = (type: string, place: typeof from) => {
    const finger = new Touch({ identifier: 1, target: element, ...place })
    // A finger that has been lifted is no longer among the current touches and appears only in
    // `changedTouches`.
    const touches = type === 'touchend' ? [] : [finger]
    element.dispatchEvent(
      new TouchEvent(type, { bubbles: true, cancelable: true, touches, changedTouches: [finger] }),
    )
    return wait(50)
  }
  await touch('touchstart', from)
  await wait(restMs)
  // Moves in steps: from y 100 to y 200 the finger passes 130, 160 and 200.
  for (const share of [0.3, 0.6, 1]) {
    await touch('touchmove', { ...from, clientY: from.clientY + (to.clientY - from.clientY) * share })
  }
  await touch('touchend', to)
}

// A rest of 600 ms outlasts the 500 ms long press, so the drag starts. With 0 ms the finger
// travels beyond the tolerance of 8 pixels too early, and the order stays. The heading of the
// hidden sections lies below the list, where the nearest row is the last one.
test.each([
  ['rests on a section drags it', 'goals', 600, 'teams goals events'],
  ['lets go below the last section puts it there', '隐藏模块', 600, 'teams goals events'],
  ['moves at once scrolls', 'goals', 0, 'events teams goals'],
])('a finger that %s', async (_what, target, restMs, expected) => {
  await drag('events', target, restMs)
  await press('保存')
  await hasLeft()
  expect(kept()).toBe(expected)
})

test('a section at the lower edge of the screen does not make the page longer', async () => {
  const row = page.getByText('events').element()
  const scroller = scrollerOf(row)
  const { scrollHeight } = scroller
  const from = middleOf(row)
  await finger.down(from)
  await wait(600)
  // The finger goes far below the list while the row has to stop at the list's end. The wait that
  // follows gives automatic scrolling time to lengthen the page if the row did get out.
  await finger.move(from, { x: from.x, y: innerHeight - 2 })
  await wait(300)
  expect(scroller.scrollHeight).toBe(scrollHeight)
})

test.each(['events', '预设2'])('without a login, a tap on %s opens it', async (name) => {
  user.next(undefined)
  await vi.waitFor(() => expect(service.layout.value).toBeDefined())
  await press(name)
  await expect.element(page.getByText('login')).toBeVisible()
  expect(kept()).toBe('events teams goals')
})
