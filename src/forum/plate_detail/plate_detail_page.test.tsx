/*
 * Mounts the board page in a browser against a mocked forum service and checks what swipes, tabs
 * and taps do to it. Before each test the page opens at board 1, the middle one of boards 0 to 2,
 * and waits for its head and its list. The one topic in a list carries the requested order and
 * board in its title, so a test can tell which request filled the list.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { INoticeService } from '#/core/contract/notice_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import type { PlateDetailInfoModel } from '#/forum/model/plate_detail_model.ts'
import type { TopicModel } from '#/forum/model/topic_models.ts'
import { PlateDetailPage } from '#/forum/plate_detail/plate_detail_page.tsx'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { TopicOrderType } from '#/forum/type/topic_order_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Paging } from '#/framework/vq/paging.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import '#/ui/theme/theme.ts'
import { finger } from '#/ui/view_kit/test_finger.ts'

const member = (userId: number) => ({ userId, userName: `User ${userId}`, isFollowed: false, desc: '' })
/**
 * The ends of the row differ on purpose: board 0 has no previous board and no active users, board
 * 2 has no next board.
 */
const headOf = (pubId: number): Result<PlateDetailInfoModel> =>
  new Success({
    pubId,
    pubName: `Board ${pubId}`,
    prePubId: pubId > 0 ? pubId - 1 : undefined,
    nextPubId: pubId < 2 ? pubId + 1 : undefined,
    totalTopicNum: 8,
    activeUsers: pubId === 0 ? [] : [member(1), member(2)],
  })
const topicOf = (pubId: number, order: TopicOrderType): TopicModel => ({
  id: 1,
  title: `${TopicOrderType[order]} of ${pubId}`,
  author: member(1),
  yuanbao: 0,
  browseNum: 0,
  commentNum: 0,
  likeNum: 0,
  queryNum: 0,
  ballPub: { pubId, pubName: '' },
  isAd: false,
  isTop: false,
  timeDesc: '',
})

/**
 * Shared by all tests, so that one can change the answer while the page is already open.
 */
const getPlateDetailInfo = vi.fn<IForumRemoteService['getPlateDetailInfo']>()
const name = (text: string) => expect.element(page.getByRole('heading', { name: text }))
const topic = (text: string) => expect.element(page.getByText(text))

beforeEach(async () => {
  await page.viewport(320, 640)
  // Drops the counted calls and the answers that the last test has set. Otherwise the count of
  // loads below would include those of earlier tests.
  getPlateDetailInfo.mockReset()
  getPlateDetailInfo.mockImplementation(async (pubId) => headOf(pubId))
  const user = new ValueSubject(undefined)
  const service: Partial<IForumRemoteService> = {
    getPlateDetailInfo,
    getBallPubTopicPaging: async (pubId, order) => new Success(new Paging([topicOf(pubId, order)])),
    dispose() {},
  }
  mount(
    <div style={{ position: 'fixed', inset: 0 }}>
      <PlateDetailPage plateId={1} />
    </div>,
    {
      services: servicesOf(
        [IForumRemoteService, service],
        [INoticeService, { notices: new ValueSubject([]) }],
        [IToastService, { show: () => () => {} }],
        [IAppearanceService, { getMonetaryUnit: () => '' }],
        [IUserLoginManager, { user }],
        [ICurrentUserService, { user }],
      ),
    },
  )
  // The ids of the neighbours come with the head, so a swipe before this point would have no board
  // to go to.
  await name('#Board 1').toBeVisible()
  await topic('latestPublish of 1').toBeVisible()
})

/**
 * Starts in the middle of the 320 pixels. A negative `x` moves the finger to the left, which leads
 * to the next board.
 */
const swipe = async (x: number, y = 0) => {
  await finger.down({ x: 160, y: 400 })
  await finger.move({ x: 160, y: 400 }, { x: 160 + x, y: 400 + y })
  await finger.up()
}

// These cases lie at the limits of 50 pixels and of twice the vertical way. -50 by 10 just passes,
// -49 is one pixel short, and -80 by 60 fails because 80 is less than 2 * 60.
test.each([
  ['to the left', [-50, 10], 2],
  ['to the right', [60, 0], 0],
  ['too short', [-49, 0], 1],
  ['in a curve', [-80, 60], 1],
] as const)('a swipe %s', async (_, [x, y], board) => {
  await swipe(x, y)
  await name(`#Board ${board}`).toBeVisible()
  await topic(`latestPublish of ${board}`).toBeVisible()
  // The first call is the one for board 1. A turned page adds exactly one more, an ignored swipe
  // adds none.
  expect(getPlateDetailInfo).toHaveBeenCalledTimes(board === 1 ? 1 : 2)
})

test('the head of the previous board disappears at once, and swipes wait until the new one has loaded', async () => {
  // Only the head fails from here on. The topics come from another method and still arrive.
  getPlateDetailInfo.mockResolvedValue(new Failure({ message: 'down' }))
  await page.getByRole('tab', { name: '最新回复' }).click()
  await swipe(-100)
  await topic('latestReply of 2').toBeVisible()
  await expect.element(page.getByRole('heading')).not.toBeInTheDocument()
  // Without a head, the neighbours of board 2 are unknown, so this swipe must not lead back to
  // board 1.
  await swipe(100)
  await topic('latestReply of 2').toBeVisible()
  getPlateDetailInfo.mockResolvedValue(headOf(2))
  // The failed head shows its message as a button, and a tap on it loads the head again.
  await page.getByRole('button', { name: 'down' }).click()
  await name('#Board 2').toBeVisible()
})

test('a tap on a picture shows the name, and a board without members has no list of them', async () => {
  await page.getByRole('button', { name: 'User 2' }).click()
  await expect.element(page.getByText('User 2')).toBeVisible()
  // Leads to board 0, whose list of active users is empty.
  await swipe(100)
  await name('#Board 0').toBeVisible()
  await expect.element(page.getByRole('button', { name: '活跃成员' })).not.toBeInTheDocument()
})
