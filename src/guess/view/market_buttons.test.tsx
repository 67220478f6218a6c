/*
 * Tests the path of a prediction in a browser, from the tap on a side through the confirmation to
 * the request and its outcome. `MarketButtons` and `useGuess` are real, while the services are
 * mocks. The offer, the answer and the user are variables of the module: `beforeEach` resets them,
 * a test changes what it needs, and only then calls `show`.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { userJson } from '#/account/test_account.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import type { MarketModel } from '#/guess/model/game_models.ts'
import { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import { MarketButtons } from '#/guess/view/market_buttons.tsx'
import { useGuess } from '#/guess/view/use_guess.tsx'
import { PlayType } from '#/match/type/play_type.ts'
import { Login } from '#/pages/member.ts'
import '#/ui/theme/theme.ts'

const setPick = vi.fn()
const load = vi.fn()
/**
 * Read when `guess` is called, so a test can replace the answer without making a new mock.
 */
let answer: Result
const guess = vi.fn(async () => answer)
const refreshUser = vi.fn(async () => new Success(user.value!))
const user = new ValueSubject<User | undefined>(undefined)
const toasts = vi.fn()

const match = {
  sportsType: SportsType.football,
  guessId: 7,
  homeName: '狼队',
  awayName: '伯恩利',
  isClosed: false,
}
/**
 * Plain variables don't cause a render. `Offer` reads them when it is drawn, so they have to be
 * set before `show`.
 */
let market: MarketModel
let isClosed: boolean
function Offer() {
  // Inside this component, `guess` is the function from the hook, which asks for confirmation. It
  // hides the mock of the same name, which stands for the request.
  const guess = useGuess({ setPick, load })
  return (
    <MarketButtons
      market={market}
      minOdd={0.8}
      isClosed={isClosed}
      onTap={(side) => guess({ ...match, isClosed }, market, side)}
    />
  )
}
const Game = declarePage()('Game')
// The login page is only a text here, by which a test can tell that the user was sent there.
PageRouter.register({
  ...route(Game, () => <Offer />),
  ...route(Login, () => 'log in'),
})

const show = () =>
  mountAt('/game', {
    services: servicesOf(
      [IUserLoginManager, { user, refreshUser }],
      [IAppService, { languageType: new ValueSubject<LanguageType | undefined>(LanguageType.mandarin) }],
      [IToastService, { show: toasts }],
      [IGuessRemoteService, { guess, dispose() {} }],
    ),
  })
const tap = (name: string) => userEvent.click(page.getByRole('button', { name }))

// The mocks are shared by the tests, so their recorded calls are cleared, or the counts would add
// up. Their implementations stay. Each test starts with an open market without a prediction and a
// user who is logged in.
beforeEach(() => {
  vi.clearAllMocks()
  answer = new Success(undefined, '预测成功')
  market = { type: PlayType.rq, line: 0.5 }
  isClosed = false
  user.next(User.fromJson(userJson))
})

// The line of a handicap is given from the home team's side. At 0.5 the question says that the
// home team gives half a ball, and for the away team that it receives half a ball. Over and under
// share one line, so 2.5 appears unchanged.
test.each<[string, MarketModel, string, string]>([
  ['the home team', { type: PlayType.rq, line: 0.5 }, '支持主', '狼队 胜出让半球'],
  ['the away team, at its own line', { type: PlayType.rq, line: 0.5 }, '支持客', '伯恩利 胜出受半球'],
  ['under', { type: PlayType.dx, line: 2.5 }, '支持小', '大小 支持小2.5球'],
])('%s is predicted once it is confirmed', async (_, offered, side, question) => {
  market = offered
  show()
  await tap(side)
  await expect.element(page.getByRole('alertdialog')).toHaveTextContent(question)
  // The tap alone sends nothing. The request follows the confirmation.
  expect(guess).not.toHaveBeenCalled()
  await tap('确认')
  // The away team and under are both side 1.
  const pick = side === '支持主' ? 0 : 1
  await vi.waitFor(() => expect(setPick).toHaveBeenCalledExactlyOnceWith(7, offered.type, pick))
  expect(guess).toHaveBeenCalledExactlyOnceWith(SportsType.football, 7, offered, pick)
  expect(toasts).toHaveBeenCalledWith('预测成功', expect.anything())
  expect(refreshUser).toHaveBeenCalledOnce()
})

// A refusal shows the server's message and calls `load` instead of `setPick`, so no pick is marked
// that the server hasn't accepted.
test('after a refusal the offer is loaded again', async () => {
  answer = new Failure({ message: '本场已截止' })
  show()
  await tap('支持主')
  await tap('确认')
  await vi.waitFor(() => expect(load).toHaveBeenCalledOnce())
  expect(setPick).not.toHaveBeenCalled()
  expect(toasts).toHaveBeenCalledWith('本场已截止', expect.anything())
})

// Without a message, the login page is expected instead of a toast. In the second case the
// existing pick is the away side, yet a tap on the home side is refused too: a pick blocks the
// whole market.
test.each<[string, () => void, string | undefined]>([
  ['is over', () => (isClosed = true), '本赛事已截止，请选择另一场'],
  ['has a prediction', () => (market = { ...market, pick: 1 }), '大小，让球（让分）只能各预测一次'],
  ['nobody is logged in for', () => user.next(undefined), undefined],
])('a market that %s takes no prediction', async (_, arrange, message) => {
  // Has to run before `show`, because `Offer` reads the variables when it is drawn.
  arrange()
  show()
  const side = page.getByRole('button', { name: '支持主' })
  await expect.element(side)[isClosed ? 'toBeDisabled' : 'toBeEnabled']()
  // A closed market looks disabled, but takes the tap.
  await userEvent.click(side, { force: true })
  if (message) await vi.waitFor(() => expect(toasts).toHaveBeenCalledWith(message, expect.anything()))
  else await expect.element(page.getByText('log in')).toBeVisible()
  // Checked after the toast or the login page has appeared, when the tap has had its effect.
  // Neither a question nor a request may have come of it.
  expect(page.getByRole('alertdialog').elements()).toEqual([])
  expect(guess).not.toHaveBeenCalled()
})

test('a side below the lowest odds can’t be chosen', async () => {
  // The lowest odds in `Offer` are 0.8, so 0.7 for the home team is too low and 0.95 for the away
  // team is enough. The other tests give no odds, and there the sides of an open market stay
  // enabled.
  market = { ...market, odds: [0.7, 0.95] }
  show()
  await expect.element(page.getByRole('button', { name: '支持主' })).toBeDisabled()
  await expect.element(page.getByRole('button', { name: '支持客' })).toBeEnabled()
})
