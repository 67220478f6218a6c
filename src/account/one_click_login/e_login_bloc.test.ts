/*
 * Plays the carrier against a real `ELoginBloc`: the fake SDK keeps the handlers that the bloc
 * sets, and the tests call them with events. The bloc is started anew before each test, and
 * `initialise` answers by calling `onInitialised`, so the first `preLogin` is already made when a
 * test begins. The tests then send events, let the promises run and look at the subjects, the
 * failures and the calls to the remote service.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { ELoginBloc, ELoginFailure } from '#/account/one_click_login/e_login_bloc.ts'
import { LoginType } from '#/account/type/login_type.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import { type OneClickLoginHandlers, oneClickLogin } from '#/platform/one_click_login.ts'
import { replaceSide } from '#/platform/port.ts'
import { replaceLifeCycle } from '#/platform/test_life_cycle.ts'

let handlers: OneClickLoginHandlers
const sdk = {
  setHandlers: (next: OneClickLoginHandlers) => {
    handlers = next
  },
  initialise: vi.fn(async () => handlers.onInitialised!({})),
  preLogin: vi.fn(async () => {}),
  isPreLoginValid: async () => true,
  getPreLoginResult: vi.fn(async () => ({ privacyName: '《terms》', privacyUrl: 'https://carrier.example' })),
  login: vi.fn(async () => {}),
}
const remoteService = { thirdPartyLogin: vi.fn() }
const logger = { d: vi.fn(), e: vi.fn() }
let bloc: ELoginBloc
let failures: ELoginFailure[]
/**
 * The timer fires after the promise callbacks that are already waiting, so the bloc's asynchronous
 * steps can run first.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))

const number = { isSuccess: true, operator: 'CM', gyuid: 'card', msg: '{"number":"138****2046"}' }
const token = { msg: '{"data":{"token":"t"}}' }

beforeEach(async () => {
  replaceLifeCycle()
  vi.clearAllMocks()
  replaceSide(oneClickLogin, sdk)
  remoteService.thirdPartyLogin.mockResolvedValue(new Success())
  bloc = new ELoginBloc(remoteService, logger, (work) => work)
  failures = []
  bloc.failures.subscribe((failure) => failures.push(failure))
  bloc.start()
})

test('the number is shown with its carrier, and good for one login', async () => {
  handlers.onPreLogin!(number)
  await settle()
  expect(bloc.preLoginResult.value).toEqual({ number: '138****2046', operator: 'cm', gyuid: 'card' })
  expect(bloc.privacyModel.value?.privacyName).toBe('《terms》')

  remoteService.thirdPartyLogin.mockResolvedValue(new Failure({ message: 'closed' }))
  bloc.login()
  handlers.onLogin!(token)
  // The card's id is encrypted before the service is called, so this polls instead of trusting in
  // a single turn of the event loop.
  await vi.waitFor(() => expect(remoteService.thirdPartyLogin).toHaveBeenCalled())
  expect(remoteService.thirdPartyLogin.mock.lastCall).toEqual([
    LoginType.oneClick,
    { accessToken: 't', openId: expect.stringMatching(/.{80}/), api: 2 },
    expect.any(AbortSignal),
  ])
  await settle()
  expect(failures).toEqual([ELoginFailure.login])
  // One call is from the start, the other fetches the next number. It comes although this login
  // has failed.
  expect(sdk.preLogin).toHaveBeenCalledTimes(2)
})

// A message that can't be read is dropped before `isSuccess` is looked at, so nobody is told. A
// readable one without success is told as a failure.
test.each([
  [{ isSuccess: true, msg: 'no JSON' }, []],
  [{ ...number, isSuccess: undefined }, [ELoginFailure.number]],
])('the number does not come: %j', async (data, told) => {
  handlers.onPreLogin!(data)
  await settle()
  expect(bloc.preLoginResult.value).toBeUndefined()
  expect(failures).toEqual(told)
  bloc.login()
  expect(sdk.login).not.toHaveBeenCalled()
  expect(sdk.preLogin, 'asked for once more').toHaveBeenCalledTimes(2)
})

test.each([[{}], [{ msg: 'no JSON' }], [{ msg: '{"data":null}' }]])(
  'the login event %j without token leads to nothing',
  async (data) => {
    handlers.onPreLogin!(number)
    handlers.onLogin!(data)
    await settle()
    expect(logger.d).toHaveBeenCalled()
    expect(remoteService.thirdPartyLogin).not.toHaveBeenCalled()
    expect(failures).toEqual([])
  },
)

test('a closed page is told nothing more, and a number is kept ready for the next login page', async () => {
  handlers.onPreLogin!(number)
  bloc.dispose()
  // The idle handlers have no `onLogin`, hence the `?.`.
  handlers.onLogin?.(token)
  await settle()
  expect(remoteService.thirdPartyLogin).not.toHaveBeenCalled()
  handlers.onInitialised!({})
  expect(sdk.preLogin).toHaveBeenCalledTimes(2)
})
