/*
 * Checks in a real browser when `IfKnown` replaces its children with a message and when it brings
 * them back. A mocked `load` feeds a `ContentBloc`, and a mocked toast service records what the
 * user is told. Each test queues its answer before it calls `open`, because that already runs the
 * first load.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IToastService } from '#/core/contract/toast_service.ts'
import { HttpRefusalException } from '#/core/http/http_errors.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { HttpStatusException } from '#/framework/vq_http/problem_details.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { IfKnown } from '#/ui/view_kit/refresh/if_known.tsx'

const load = vi.fn<() => Promise<Result<string>>>()
const show = vi.fn(() => () => {})
const bloc = () => new ContentBloc(load)
const shown = (text: string) => expect.element(page.getByText(text))

beforeEach(() => {
  vi.resetAllMocks()
})

async function open() {
  const board = bloc()
  mount(<IfKnown bloc={board}>the list</IfKnown>, { services: servicesOf([IToastService, { show }]) })
  // While `IfKnown` draws its children it starts no load, so the test has to run the first one.
  await board.load()
}

test.each([
  [
    'the servers don’t know it',
    new HttpStatusException({ title: 'Not Found', status: 404 }),
    '内容不存在或已删除',
  ],
  ['the server refuses it', new HttpRefusalException({ title: '板块不存在' }), '板块不存在'],
  ['the network fails', new HttpStatusException({ title: 'Bad Gateway', status: 502 }), 'the list'],
])('if %s, the page says so or shows its list', async (_, error, text) => {
  // Only the refusal brings its own message. For the 404 the text has to come from the error.
  const message = error instanceof HttpRefusalException ? error.message : undefined
  load.mockResolvedValue(new Failure({ message, error }))
  await open()
  await shown(text).toBeVisible()
  // The children must be gone, not just joined by a message: 404 expects 0 matches, 502 expects 1.
  expect(page.getByText('the list').elements()).toHaveLength(text === 'the list' ? 1 : 0)
})

test('the list comes back only once the thing is known', async () => {
  const unknown = new Failure({ error: new HttpStatusException({ title: 'Not Found', status: 404 }) })
  load.mockResolvedValueOnce(unknown)
  await open()
  // The promise hands its `resolve` to `answer` at once, so the second load stays pending until
  // the test ends it. That leaves time to see that loading doesn't bring the list back.
  let answer = (_: Result<string>) => {}
  load.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)))
  await userEvent.click(page.getByText('内容不存在或已删除'))
  await shown('正在加载...').toBeVisible()
  answer(unknown)
  await shown('内容不存在或已删除').toBeVisible()
  expect(show.mock.lastCall).toEqual(['内容不存在或已删除', expect.anything()])

  load.mockResolvedValueOnce(new Success('board'))
  await userEvent.click(page.getByText('内容不存在或已删除'))
  await shown('the list').toBeVisible()
})
