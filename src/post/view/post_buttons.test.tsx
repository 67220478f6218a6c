/*
 * Drives the like and comment buttons in a browser, through the real router, comment bloc and
 * counts service, against a fake post service. A request hangs until the test calls `answer`, so a
 * test can act while one is under way. The tests share the variables below: `beforeEach` resets
 * them, a test may then change `options`, and `open` signs a user in or out and mounts the page.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { userJson } from '#/account/test_account.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { toPaging } from '#/framework/vq/paging.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { IdentifyVerification, Login } from '#/pages/member.ts'
import { PostCommentBloc } from '#/post/bloc/post_comment_bloc.ts'
import { IPostCountsService, PostCountsService } from '#/post/service/post_counts_service.ts'
import { IPostService } from '#/post/service/post_service.ts'
import { IUnsentComments, UnsentComments } from '#/post/service/unsent_comments.ts'
import { PostButtons } from '#/post/view/post_buttons.tsx'
import type { CommentOptions } from '#/post/view/show_comments.tsx'

const toast = vi.fn()
const onLiked = vi.fn()
const user = new ValueSubject<User | undefined>(undefined)
const counts = { isLike: false, likeNum: 0, commentNum: 7 }

/** The requests that the server has got. Each one waits for a call of `answer`. */
const sent: string[] = []
/**
 * Settles the newest request only, because each call of `ask` replaces it. A test has to answer
 * one request before it causes the next.
 */
let answer: (result: Result) => void
const ask = (what: string) => {
  sent.push(what)
  return new Promise<Result>((resolve) => {
    answer = resolve
  })
}
const comment = {
  commentId: 1,
  author: { userId: 8, userName: 'Lin', isFollowed: false },
  content: '<a href="/login">win!</a>',
}
/**
 * Records the text of a comment as it stands and a like with its post id, so `sent` shows both
 * what was requested and how often.
 */
const service: IPostService = {
  getComments: async () => new Success(toPaging([comment], { pageIndex: 1, pageCount: 1 })),
  publishComment: (_, text) => ask(text),
  like: (postId) => ask(`like ${postId}`),
  followUser: () => ask('follow'),
  dispose() {},
}

let latest: PostCountsService
/**
 * The page reads it when it renders, so a test sets it before it calls `open`.
 */
let options: CommentOptions
PageRouter.register({
  ...route(declarePage()('Post'), function Post() {
    // The post has id 12, which returns in `like 12` and as the key in `latest.seen`.
    const comments = useBloc(
      (it) => new PostCommentBloc(12, it.getRequired(IPostService), it.getRequired(IUnsentComments)),
    )
    return <PostButtons post={counts} comments={comments} onLiked={onLiked} {...options} />
  }),
  ...route(Login, () => <p>login page</p>),
  ...route(IdentifyVerification, () => <p>identity page</p>),
})

// `user` keeps its value from the test before, but `open` sets it again before it mounts the page.
beforeEach(() => {
  vi.clearAllMocks()
  sent.length = 0
  options = {}
  latest = new PostCountsService()
})

/**
 * Without an argument nobody is logged in. False stands for a user who has not bound an identity
 * number, true for one who has.
 */
function open(isBindIdNumber?: boolean) {
  user.next(
    isBindIdNumber === undefined ? undefined : User.fromJson({ ...userJson, IsBindIdNumber: isBindIdNumber }),
  )
  mountAt('/post', {
    services: servicesOf(
      [IUserLoginManager, { user }],
      [ICurrentUserService, { user }],
      [IToastService, { show: toast }],
      [IPostCountsService, latest],
      [IUnsentComments, new UnsentComments({ user })],
      [IPostService, service],
    ),
  })
}

/**
 * A locator searches anew on each use, so it can be made before the page is mounted and still
 * finds the field of a sheet that was opened again.
 */
const field = page.getByRole('textbox')
/**
 * The exact match keeps `点赞` from also finding `点赞 1`, so the name proves the count as well.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })
const told = (message: string) => vi.waitFor(() => expect(toast.mock.lastCall?.[0]).toBe(message))

test('a typed comment outlasts login, identity check, a refusal and the closed sheet', async () => {
  open()
  await userEvent.click(button('评论 7'))
  await expect.element(button('发送')).toBeDisabled()
  // Blanks alone don't count as a comment.
  await userEvent.fill(field, '  ')
  await expect.element(button('发送')).toBeDisabled()
  // The leading blank shows that the text is kept and sent exactly as typed.
  await userEvent.fill(field, ' yes!')
  await userEvent.click(button('发送'))
  await expect.element(page.getByText('login page')).toBeVisible()
  user.next(User.fromJson(userJson))
  router.pop()

  // After the login the user has to send again. The question about the identity check can be
  // cancelled, and the text stays for the next attempt.
  await userEvent.click(button('发送'))
  await userEvent.click(button('取消'))
  await userEvent.click(button('发送'))
  await userEvent.click(button('确认'))
  await expect.element(page.getByText('identity page')).toBeVisible()
  user.next(User.fromJson({ ...userJson, IsBindIdNumber: true }))
  router.pop()
  await expect.element(field).toHaveValue(' yes!')
  // Neither the login nor the identity check has sent the text by itself.
  expect(sent).toEqual([])

  // Three quick clicks make one request, because the field and the button are locked while it
  // runs. The list at the end holds two texts: this refused one and the accepted one.
  await userEvent.tripleClick(button('发送'))
  await expect.element(field).toHaveAttribute('readonly')
  // The sheet closes while the request is still open. Its refusal must still be told, and the text
  // must be there when the sheet opens again.
  router.back()
  await expect.element(field).not.toBeInTheDocument()
  answer(new Failure({ message: '禁言中' }))
  await told('禁言中')
  await userEvent.click(button('评论 7'))
  await expect.element(field).toHaveValue(' yes!')

  await userEvent.click(button('发送'))
  answer(new Success(undefined, '评论成功'))
  await told('评论成功')
  await expect.element(field).toHaveValue('')
  expect(sent).toEqual([' yes!', ' yes!'])
  router.back()
  await expect.element(button('评论 8')).toBeVisible()
  // The 7 loaded comments and the user's own one make 8, and other pages can read that from the
  // counts service.
  expect(latest.seen.value.get(12)).toEqual({ likeNum: 0, commentNum: 8 })
})

test('when comments are closed, the field takes no text and a tap on it tells why', async () => {
  options = { isClosed: true, closeReason: '评论已关闭' }
  open(true)
  await userEvent.click(button('评论 7'))
  // A comment can hold a link to a page that acts in the reader's name. The tap must not open it.
  await userEvent.click(page.getByText('win!'))
  // The open sheet adds nothing to the stack, so a length of one means that the link has opened no
  // page.
  expect(router.stack).toHaveLength(1)
  await userEvent.click(field)
  await told('评论已关闭')
  await expect.element(field).toHaveAttribute('readonly')
  await expect.element(button('发送')).toBeDisabled()
})

test('a like counts as soon as the server has taken it, and only once', async () => {
  open(false)
  // The second click comes while the first request is under way, and is dropped.
  await userEvent.dblClick(button('点赞'))
  answer(new Failure({ message: '请稍后' }))
  await told('请稍后')
  await expect.element(button('点赞')).toHaveAttribute('aria-pressed', 'false')

  await userEvent.click(button('点赞'))
  answer(new Success(undefined))
  await expect.element(button('点赞 1')).toHaveAttribute('aria-pressed', 'true')
  expect(onLiked).toHaveBeenCalledOnce()
  await userEvent.click(button('点赞 1'))
  // One entry is the refused double click, the other the accepted like. The click on the liked
  // button sent nothing.
  expect(sent).toEqual(['like 12', 'like 12'])
})
