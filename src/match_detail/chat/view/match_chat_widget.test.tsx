/*
 * Runs the chat widget in a real browser against a TestRoom, which plays the server and the other
 * users. The services, the header of the match page and the routes are set up once for all tests;
 * beforeEach puts the shared values back and makes a new room. A test first fills the room if it
 * needs a history, then calls enter, and after that acts through the page or the room and waits
 * for the outcome on the screen.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { FollowUserService } from '#/core/service/follow_user_service.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Failure } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import type { MatchChatConfigModel } from '#/match_detail/chat/match_chat_config_model.ts'
import { TestRoom } from '#/match_detail/chat/test_room.ts'
import { MatchChatWidget } from '#/match_detail/chat/view/match_chat_widget.tsx'
import { type MatchPage, MatchPageContext } from '#/match_detail/match_page.ts'
import { Login } from '#/pages/member.ts'

/**
 * The Match route reads this variable when it draws, so it has to be set before enter is called.
 */
let room: TestRoom
const toast = vi.fn()
const setSelectedLiveChat = vi.fn()
const isChatRoomListShow = new ValueSubject(false)
const matchChatConfig = new ValueSubject<MatchChatConfigModel | undefined>(undefined)

/**
 * Shared by all tests and subscribed to once, outside beforeEach; otherwise each test would add
 * another subscriber.
 */
const follows = new FollowUserService()
// The page of the match does the same.
follows.followUserController.subscribe(({ userId, isFollowed }) => {
  // The userId of a follow event is matched with a room's tagId, not with its userId: following
  // 812 marks the first room and leaves the official one, which has no tagId, as it was. A
  // configuration must be set by then.
  const { rooms, ...rest } = matchChatConfig.value!
  const changed = rooms.map((it) => (it.tagId === userId ? { ...it, isFollowedUser: isFollowed } : it))
  matchChatConfig.next({ ...rest, rooms: changed })
})

/**
 * Has only what these tests need of the match page's bloc, hence the cast below. The plain fields
 * keep their values between tests unless beforeEach resets them.
 */
const header = {
  matchChatConfig,
  selectedChatRoomId: new ValueSubject('a/b'),
  isChatRoomListShow,
  isChatRoomListPassing: false,
  setIsChatRoomListShow: (isShown: boolean) => isChatRoomListShow.next(isShown),
  setSelectedLiveChat,
  unsentText: '',
}

const Match = declarePage()('Match')
PageRouter.register({
  ...route(Match, () => (
    <MatchPageContext value={{ bloc: header } as unknown as MatchPage<unknown>}>
      <div style={{ display: 'flex', height: 500 }}>
        <MatchChatWidget bloc={room.bloc} />
      </div>
    </MatchPageContext>
  )),
  ...route(Login, () => <p>login page</p>),
})

beforeEach(() => {
  vi.clearAllMocks()
  room = new TestRoom()
  header.unsentText = ''
  header.isChatRoomListPassing = false
  isChatRoomListShow.next(false)
  // tagId and userId differ on purpose of the checks: a mix-up of 812 and 7 would show.
  const host = { id: 'a/b', name: '北岸', tagId: 812, userId: 7, isFollowedUser: false, isOfficial: false }
  const official = { id: 'c', name: '官方', tag: 'own', isFollowedUser: false, isOfficial: true }
  // The heat counts lie on both sides of a limit: 999 is expected as it is, 1000 as "999+".
  matchChatConfig.next({
    rooms: [
      { ...host, hotCount: 999, warRecord: '近10中7' },
      { ...official, hotCount: 1000 },
    ],
    quickReplyList: ['好球'],
  })
})

/**
 * Without a number the user is a guest. A second call mounts another page beside the first, which
 * the last test makes use of.
 */
function enter(userId?: number) {
  room.logIn(userId)
  mountAt('/match', {
    services: servicesOf(
      [IUserLoginManager, { user: room.user as IUserLoginManager['user'] }],
      [IFollowUserService, follows],
      [IToastService, { show: toast }],
    ),
  })
}

/**
 * A locator searches anew at each use, so it also finds the field after the page was drawn again.
 */
const field = page.getByRole('textbox')
/**
 * The name has to match exactly, since "关注" is also a part of "已关注".
 */
const press = (name: string) => userEvent.click(page.getByRole('button', { name, exact: true }))
/**
 * Tries again until the expectation holds or time runs out, so the result has to be awaited.
 */
const shown = (text: string) => expect.element(page.getByText(text, { exact: true }))

test('a busy room neither moves nor takes away what somebody reads further up', async () => {
  room.historyLength = 1000
  const say = (word: string) => {
    for (let number = 1; number <= 400; number++) room.say(`${word} ${number}`, 8)
  }
  say('early')
  enter()
  await shown('early 400').toBeInViewport()

  const row = (text: string) => page.getByText(text, { exact: true })
  const scroller = row('early 400').element().closest('[class*=scroller]')!
  // A live collection: its length follows the rows as they are mounted and removed.
  const rows = scroller.firstElementChild!.children
  // Only a part of the 400 messages is in the document. Going up in steps of 300 pixels, with a
  // wait after each, lets earlier rows be mounted until number 150 is among them.
  while (rows.length > 0 && !row('early 150').query()) {
    scroller.scrollTop -= 300
    await wait(20)
  }
  row('early 150').element().scrollIntoView({ block: 'center' })
  await wait(100)
  const { top } = row('early 150').element().getBoundingClientRect()
  say('late')
  // As long as the pause between two draws of the list, so that the new messages can arrive on the
  // screen before the row is measured again.
  await wait(200)
  // With 0 digits the row may be off by less than half a pixel.
  expect(row('early 150').element().getBoundingClientRect().top).toBeCloseTo(top, 0)
  // 800 messages have been said by now, so the limit shows that old rows are removed as others
  // come.
  expect(rows.length).toBeLessThanOrEqual(200)

  // The widget scrolls to the last message when typing starts. From then on the list is at its end
  // and follows new messages, as "now" shows below.
  await userEvent.click(field)
  await shown('late 400').toBeInViewport()
  expect(rows.length).toBeLessThanOrEqual(200)
  room.say('now', 8)
  await shown('now').toBeInViewport()
})

test('new messages move nothing after a long silence, even if none of those is left that the user was reading', async () => {
  room.historyLength = 100
  const say = (word: string, count: number) => {
    for (let number = 1; number <= count; number++) room.say(`${word} ${number}`, 8)
  }
  say('early', 100)
  enter()
  await shown('early 100').toBeInViewport()
  // The socket has to be open first, because the test drops it later.
  await vi.waitFor(() => expect(room.openSockets).toBe(1))
  const scroller = page.getByText('early 100').element().closest<HTMLElement>('[class*=scroller]')!
  // Safari doesn't keep the rows in place by itself.
  scroller.style.overflowAnchor = 'none'
  // Negative, because this scroller counts from its end: 0 is the newest message and -600 lies 600
  // pixels above it.
  scroller.scrollTop = -600
  await wait(100)
  room.isSilent = true
  // 150 messages are more than the history length of 100, so none of the early ones is left once
  // the room has connected again.
  say('missed', 150)
  room.isSilent = false
  room.sockets.at(-1)!.drop()
  await expect.element(page.getByText('missed 140')).toBeInTheDocument()
  // Makes the scroller call onScroll once more, now with the new rows in place, before the
  // position is measured.
  scroller.scrollTop -= 10
  await wait(100)
  const row = page.getByText('missed 130', { exact: true }).element()
  const { top } = row.getBoundingClientRect()
  say('late', 5)
  await wait(200)
  expect(row.getBoundingClientRect().top).toBeCloseTo(top, 0)
})

test('scrolling goes on while moderators clear the room', async () => {
  room.historyLength = 1000
  for (let number = 1; number <= 400; number++) room.say(`early ${number}`, 8)
  enter()
  await shown('early 400').toBeInViewport()
  await vi.waitFor(() => expect(room.openSockets).toBe(1))
  const scroller = page.getByText('early 400').element().closest('[class*=scroller]')!
  scroller.scrollTop = -1000
  await wait(300)
  // After this message is drawn, the next change waits for a moment.
  room.say('last', 8)
  await wait(20)
  // Comes about 20 ms after the last message and so within the list's pause of 200 ms: the old
  // rows can still be on the screen when the next line scrolls through them.
  room.tell({ case: 'clearAllEvent', value: {} })
  // Further than the scroller can go; the browser stops at the oldest row.
  scroller.scrollTop = -scroller.scrollHeight
  await wait(100)
  room.say('late', 8)
  await shown('late').toBeInViewport()
})

test('a text is sent once; until then the field can neither be changed nor lose the keyboard', async () => {
  enter(5)
  await userEvent.click(field)
  await userEvent.fill(field, 'goal')
  // A refused text has to stay in the field, so that the user can send it again.
  room.refusal = new Failure({ message: 'not now' })
  await press('发送')
  await vi.waitFor(() => expect(toast.mock.lastCall?.[0]).toBe('not now'))
  await expect.element(field).toHaveValue('goal')

  room.refusal = undefined
  // If both clicks sent the text, "goal" would be twice in the list that is compared below.
  await userEvent.dblClick(page.getByRole('button', { name: '发送' }))
  await expect.element(field).toHaveValue('')
  await userEvent.fill(field, 'half')
  // A quick reply sends its own words and leaves the half-written text alone.
  await press('好球')
  await vi.waitFor(() => expect(room.shown).toEqual(['goal', '好球']))
  await expect.element(field).toHaveValue('half')
  await expect.element(field).toHaveFocus()

  // Set by hand, so that the state lasts long enough to be looked at. The field is expected to be
  // read-only rather than disabled, since it must keep the focus.
  room.bloc.isSending.next(true)
  await expect.element(field).toHaveAttribute('readonly')
  await expect.element(field).toHaveFocus()
})

// Sending, a quick reply, cheering and following each need a login. After the return the typed
// text is still there and nothing has been sent.
test.each(['发送', '好球', '加油', '关注'])('"%s" asks a guest to log in', async (name) => {
  enter()
  await userEvent.fill(field, 'goal')
  await press(name)
  await shown('login page').toBeVisible()
  router.pop()
  await expect.element(field).toHaveValue('goal')
  expect(room.shown ?? []).toEqual([])
})

test('a double tap follows the host once, and the host stays followed when the server refuses an unfollow', async () => {
  enter(5)
  // Were both clicks counted, the second would take the follow back.
  await userEvent.dblClick(page.getByRole('button', { name: '关注', exact: true }))
  await expect.element(page.getByRole('button', { name: '已关注' })).toBeVisible()
  await vi.waitFor(() => expect(toast.mock.lastCall?.[0]).toBe('关注成功'))
  await wait(300)
  room.refusal = new Failure({ message: 'too often' })
  await press('已关注')
  await vi.waitFor(() => expect(toast.mock.lastCall?.[0]).toBe('too often'))
  await expect.element(page.getByRole('button', { name: '已关注' })).toBeVisible()
})

test('another room is chosen with the video of its host; "back" only closes a list that the user opened', async () => {
  enter()
  isChatRoomListShow.next(true)
  // The name, the record and the heat count are separate texts that run together here: 北岸, 近10中7
  // and 999.
  await expect.element(page.getByRole('button', { name: '北岸' })).toHaveTextContent('北岸近10中7999')
  await expect.element(page.getByRole('button', { name: '官方' })).toHaveTextContent('官方999+')
  router.back()
  await expect.element(page.getByRole('button', { name: '官方' })).not.toBeInTheDocument()
  isChatRoomListShow.next(true)
  await userEvent.click(page.getByRole('button', { name: '官方' }))
  expect(setSelectedLiveChat.mock.calls).toEqual([[{ roomId: 'c', tag: 'own' }]])
  expect(isChatRoomListShow.value).toBe(false)

  // Now the list counts as shown without the user's doing, so "back" finds nothing to close and
  // returns false.
  header.isChatRoomListPassing = true
  isChatRoomListShow.next(true)
  await expect.element(page.getByRole('button', { name: '官方' })).toBeVisible()
  expect(router.back(), 'closes something else than the page').toBe(false)
})

test('cheers of others fly up only from a button that can be seen', async () => {
  enter()
  await expect.element(page.getByRole('button', { name: '加油' })).toBeVisible()
  // Counts the flying pictures alone: they are 40 wide, while the mark on the button is 44.
  const pictures = () => document.querySelectorAll('svg[width="40"]').length
  const cheer = () => room.tell({ case: 'cheerEvent', value: { cheer: { id: 2 }, sender: { userId: 8 } } })
  await vi.waitFor(() => expect(room.openSockets).toBe(1))
  await wait(50)
  cheer()
  await vi.waitFor(() => expect(pictures()).toBe(1))
  await vi.waitFor(() => expect(pictures()).toBe(0), 5000)
  // The login page now covers the button, so the element at the button's centre is no longer a
  // part of it.
  void router.navigate(new Login())
  await shown('login page').toBeVisible()
  cheer()
  // That nothing appears can only be checked after giving it time to appear.
  await wait(100)
  expect(pictures()).toBe(0)
})

test('a text that was not sent goes along into another room', async () => {
  enter(7)
  await userEvent.fill(field, 'half a thought')
  // The new room knows nothing of the text; what carries it over is the header, which both rooms
  // share.
  room = new TestRoom()
  enter(7)
  await expect.element(field.last()).toHaveValue('half a thought')
  // Both widgets are still mounted, which is why the line above asks for the last field.
  expect(field.all()).toHaveLength(2)
})
