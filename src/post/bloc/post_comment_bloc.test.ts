import { beforeEach, describe, expect, test, vi } from 'vitest'
import type { CurrentUser } from '#/core/contract/current_user_service.ts'
import { TestServer } from '#/core/http/test_server.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { PostCommentBloc } from '#/post/bloc/post_comment_bloc.ts'
import { CommentListSchema } from '#/post/protos/comments_pb.ts'
import { PostService } from '#/post/service/post_service.ts'
import { UnsentComments } from '#/post/service/unsent_comments.ts'

let server: TestServer
let service: PostService

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  server = new TestServer()
  service = new PostService(server.client)
})

test.each<[string, () => Promise<unknown>, object?]>([
  ['GET /NewBallPub/NewCommentList?themeId=12', () => service.getComments(12)],
  ['GET /NewBallPub/NewCommentList?pageIndex=2&themeId=12', () => service.getComments(12, 2)],
  [
    'POST /NewBallPub/NewPublishComment',
    () => service.publishComment(12, ' a\n&b'),
    { ThemeId: 12, Content: ' a\n&b' },
  ],
  ['POST /BallPub/LikeTheme', () => service.like(12), { kind: 1, fid: 12, status: true }],
  ['POST /BallPub/FocusUser?likeId=7&status=false', () => service.followUser(7, false)],
])('%s', async (request, ask, form) => {
  await ask()
  const { method, uri, body } = server.sent[0]!
  expect(`${method} ${uri.replace('https://api.example', '')}`).toBe(request)
  expect(body).toEqual(form)
})

test.each([
  ['taken', { Result: true }, Success, ''],
  ['refused', { Result: false, Msg: '禁言中' }, Failure, 'well played'],
  ['lost', 'no JSON', Failure, 'well played'],
])('a comment that is %s', async (_, answer, outcome, text) => {
  const bloc = new PostCommentBloc(12, service, new UnsentComments({ user: new ValueSubject(undefined) }))
  const published = vi.fn()
  bloc.published.subscribe(published)
  server.answerWith(CommentListSchema, {})
  await bloc.reload()
  server.sent.length = 0
  bloc.text.next('well played')
  server.answer = answer

  const [first, second] = await Promise.all([bloc.publish(), bloc.publish()])
  expect(first).toBeInstanceOf(outcome)
  expect(second, 'a second tap').toBeUndefined()
  expect(bloc.text.value).toBe(text)
  expect(published).toHaveBeenCalledTimes(outcome === Success ? 1 : 0)
  expect(server.sent.map(({ method }) => method)).toEqual(['POST', 'GET'])
})

describe('a comment whose answer is lost', () => {
  const text = 'well played <3\nby both'
  const html = '<p>well&nbsp;played <3<br>by both</p>'
  const noAnswer = new Failure({ error: new Error('No answer') })
  let unsentComments: UnsentComments
  let bloc: PostCommentBloc

  const answerList = (...commentList: { commentId: number; userId: number; content: string }[]) =>
    server.answerWith(CommentListSchema, { commentList })

  beforeEach(async () => {
    unsentComments = new UnsentComments({ user: new ValueSubject({ userId: 7 } as CurrentUser) })
    bloc = new PostCommentBloc(12, service, unsentComments)
    answerList({ commentId: 3, userId: 7, content: html })
    await bloc.reload()
    bloc.text.next(text)
  })

  test.each([
    ['counts as sent once it stands in the list', { commentId: 4, userId: 7, content: html }, Success],
    ['has failed if only an older one is there', { commentId: 3, userId: 7, content: html }, Failure],
    ['has failed if only another user’s is there', { commentId: 4, userId: 8, content: html }, Failure],
  ])('%s', async (_, latest, outcome) => {
    vi.spyOn(service, 'publishComment').mockResolvedValue(noAnswer)
    answerList(latest)
    expect(await bloc.publish()).toBeInstanceOf(outcome)
    expect(bloc.text.value).toBe(outcome === Success ? '' : text)
  })

  test('is looked for before a second try', async () => {
    const publish = vi.spyOn(service, 'publishComment').mockResolvedValue(noAnswer)
    server.answer = 'no message'
    expect(await bloc.publish()).toBe(noAnswer)
    expect(await bloc.publish()).toBeInstanceOf(Failure)
    answerList({ commentId: 4, userId: 7, content: html })
    expect(await bloc.publish()).toBeInstanceOf(Success)
    expect([publish.mock.calls.length, bloc.text.value]).toEqual([1, ''])
  })

  test('can be told from an older one even if the list didn’t come before', async () => {
    const publish = vi.spyOn(service, 'publishComment').mockResolvedValue(noAnswer)
    const opened = new PostCommentBloc(12, service, unsentComments)
    expect(await opened.publish()).toBe(noAnswer)
    expect([publish.mock.calls.length, opened.text.value]).toEqual([1, text])
  })

  test.each([
    ['is not taken for', [4], Failure],
    ['is told from', [4, 5], Success],
  ])('%s an earlier one with the same text that the list lacked', async (_, ids, outcome) => {
    const publish = vi.spyOn(service, 'publishComment')
    publish.mockResolvedValueOnce(new Success()).mockResolvedValueOnce(noAnswer)
    server.answer = 'no message'
    expect(await bloc.publish()).toBeInstanceOf(Success)
    answerList(...ids.map((commentId) => ({ commentId, userId: 7, content: html })))
    bloc.text.next(text)
    expect(await bloc.publish()).toBeInstanceOf(outcome)
    expect(bloc.text.value).toBe(outcome === Success ? '' : text)
  })

  test.each([false, true])(
    'counts as sent although the list already had the same one (a refresh has failed since: %s)',
    async (hasFailed) => {
      const publish = vi.spyOn(service, 'publishComment')
      publish.mockResolvedValueOnce(new Success()).mockResolvedValueOnce(noAnswer)
      const earlier = { commentId: 4, userId: 7, content: html }
      answerList(earlier)
      await bloc.publish()
      await vi.waitFor(() => expect(bloc.currentListItems[0]?.commentId).toBe(4))
      server.answer = 'no message'
      if (hasFailed) await bloc.reload(() => {})
      answerList({ commentId: 5, userId: 7, content: html }, earlier)
      bloc.text.next(text)
      expect(await bloc.publish()).toBeInstanceOf(Success)
    },
  )

  test('leaves what the user has typed since then, also on a page that was opened later', async () => {
    vi.spyOn(service, 'publishComment').mockResolvedValue(noAnswer)
    await bloc.publish()
    const later = new PostCommentBloc(12, service, unsentComments)
    later.text.next('and now?')
    answerList({ commentId: 4, userId: 7, content: html })
    await later.reload()
    expect([unsentComments.of(12).unanswered, later.text.value]).toEqual([undefined, 'and now?'])
  })
})

test('a comment is sent once, even if its post is opened again meanwhile', async () => {
  const unsentComments = new UnsentComments({ user: new ValueSubject(undefined) })
  const first = new PostCommentBloc(12, service, unsentComments)
  server.answerWith(CommentListSchema, {})
  await first.reload()
  first.text.next('well played')
  let answer = (_: Result) => {}
  const publish = vi
    .spyOn(service, 'publishComment')
    .mockReturnValue(new Promise((resolve) => (answer = resolve)))
  const sent = first.publish()
  first.dispose()
  const serverOfSecond = new TestServer()
  const second = new PostCommentBloc(12, new PostService(serverOfSecond.client), unsentComments)
  expect(await second.publish()).toBeUndefined()
  answer(new Success())
  serverOfSecond.answerWith(CommentListSchema, { commentList: [{ commentId: 4 }] })
  await sent
  expect([publish.mock.calls.length, second.text.value, second.isPublishing.value]).toEqual([1, '', false])
  await vi.waitFor(() => expect(second.currentListItems).toHaveLength(1))
})

test('comments that arrive while the user reads are listed once', async () => {
  const bloc = new PostCommentBloc(12, service, new UnsentComments({ user: new ValueSubject(undefined) }))
  const commentList = [{ commentId: 3 }, { commentId: 2, userPhoto: '', timeDesc: '' }]
  server.answerWith(CommentListSchema, { commentList, pageIndex: 1, pageCount: 2 })
  await bloc.reload()
  server.answerWith(CommentListSchema, { commentList: [{ commentId: 2 }, { commentId: 1 }] })
  await bloc.loadNext()
  expect(bloc.currentListItems.map(({ commentId }) => commentId)).toEqual([3, 2, 1])
  expect(bloc.currentListItems[1]).toMatchObject({ timeDesc: undefined, author: { userPhoto: undefined } })
})

test('a typed comment is there again when its post is opened once more', () => {
  const unsentComments = new UnsentComments({ user: new ValueSubject(undefined) })
  const first = new PostCommentBloc(12, service, unsentComments)
  first.text.next('well played')
  first.dispose()
  expect(new PostCommentBloc(12, service, unsentComments).text.value).toBe('well played')
})
