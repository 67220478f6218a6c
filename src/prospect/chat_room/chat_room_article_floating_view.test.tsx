/*
 * Checks when the card with a chat room host's article comes up and when it goes for good. `room`
 * sets whether the page is visible and whether the card has space, and `enter` mounts it with a
 * given reply and blacklist. A test then calls `show` with another `room` to hide the card or
 * bring it back, without mounting it anew.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { type BlacklistModel, IBlacklistService } from '#/core/contract/blacklist_service.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { VisibleContext } from '#/framework/vq_router2/use_router.ts'
import { ChatRoomArticleFloatingView } from '#/prospect/chat_room/chat_room_article_floating_view.tsx'
import type { ArticleSimpleDetailModel } from '#/prospect/model/article_models.ts'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import '#/ui/theme/theme.ts'

const author = { id: 12, name: '老王', isPush: false, isFocus: false }
const content = { id: 9, title: '前瞻', brief: '', queryNum: 0, yuanbao: 38 }

// Runs after a failed test too, so faked timers can't leak into the next one.
afterEach(() => void vi.useRealTimers())

/**
 * The card can be out of sight in two ways: its page is not visible, or an element around it is
 * hidden.
 */
const room = (isInSight: boolean, hasSpace = true) => (
  <VisibleContext value={isInSight}>
    <div hidden={!hasSpace}>
      <ChatRoomArticleFloatingView userId={1101} />
    </div>
  </VisibleContext>
)
/**
 * The default -1 matches no author here, so the blacklist has an entry that blocks nobody.
 */
function enter(reply: Result<ArticleSimpleDetailModel>, { blockedId = -1, isInSight = true } = {}) {
  const getChatRoomCreatorLastArticle = vi.fn(async () => reply)
  const blocked = new ValueSubject<readonly BlacklistModel[]>([{ id: blockedId } as BlacklistModel])
  const services = servicesOf(
    [IProspectRemoteService, { getChatRoomCreatorLastArticle, dispose() {} }],
    [IBlacklistService, { blacklists: () => blocked }],
  )
  return { ...mount(room(isInSight), { services }), getChatRoomCreatorLastArticle }
}
/**
 * A search by role skips hidden elements, so this finds the card only while it is shown.
 */
const card = page.getByRole('article')

test('the card comes up once, for the ten seconds after it came into sight', async () => {
  // Only the interval is faked. `setTimeout` stays real, because the wait below needs it.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  const { show } = enter(new Success({ author, content }), { isInSight: false })
  const hidden = page.getByRole('article', { includeHidden: true })
  await expect.element(hidden).toBeInTheDocument()
  // A minute out of sight must not use up any of the ten seconds.
  vi.advanceTimersByTime(60_000)
  // The page is visible now, but the card still has no space, so the countdown must not start yet.
  show(room(true, false))
  await new Promise((done) => setTimeout(done, 100))
  vi.advanceTimersByTime(60_000)
  show(room(true))
  await expect.element(card).toHaveTextContent('老王10')
  // 10 less 4 ticks leaves 6.
  vi.advanceTimersByTime(4000)
  await expect.element(card).toHaveTextContent('老王6')
  // Going out of sight neither stops nor restarts the countdown: 5 more ticks take it from 6 to 1.
  show(room(false))
  show(room(true))
  vi.advanceTimersByTime(5000)
  await expect.element(card).toHaveTextContent('老王1')
  vi.advanceTimersByTime(1000)
  await expect.element(card).not.toBeInTheDocument()
})

test('a closed card stays away', async () => {
  // This reply has no author, and the card comes up all the same.
  const { show } = enter(new Success({ content }))
  await userEvent.click(page.getByRole('button', { name: '关闭' }))
  await expect.element(card).not.toBeInTheDocument()
  show(room(false))
  show(room(true))
  await new Promise(requestAnimationFrame)
  expect(card.elements()).toEqual([])
})

// The third value is the blocked id. Where it is missing, `enter` falls back to -1. An article id
// of 0 means that nothing is on sale.
test.each<[string, Result<ArticleSimpleDetailModel>, number?]>([
  ['has nothing on sale', new Success({ content: { ...content, id: 0 } })],
  ['is blocked', new Success({ author, content }), author.id],
  ['can’t be asked for', new Failure({})],
])('no card comes up if the host %s', async (_, reply, blockedId) => {
  const { getChatRoomCreatorLastArticle } = enter(reply, { blockedId })
  // Without this wait the test could pass before the host's article was even requested. The 50 ms
  // after it give a card time to appear.
  await vi.waitFor(() => expect(getChatRoomCreatorLastArticle).toHaveBeenCalled())
  await new Promise((done) => setTimeout(done, 50))
  expect(card.elements()).toEqual([])
})
