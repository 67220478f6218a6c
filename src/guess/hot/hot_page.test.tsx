/*
 * Tests the hot tab in a real browser with fake services. The fake server answers with predictions
 * whose user names are single characters, and one fixed hot predictor. The tests then read the
 * visible names from top to bottom as one string, which shows both what is on the screen and in
 * which order.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { INoticeService } from '#/core/contract/notice_service.ts'
import { IPaymentService } from '#/core/contract/payment_service.ts'
import { IPriceService } from '#/core/contract/price_service.ts'
import { ISpotService } from '#/core/contract/spot_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Paging } from '#/framework/vq/paging.ts'
import { Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { HotPage } from '#/guess/hot/hot_page.tsx'
import type { GuessInfoModel } from '#/guess/model/prediction_models.ts'
import { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import '#/ui/theme/theme.ts'

const { mandarin } = LanguageType
const { football, basketball } = SportsType

/**
 * Mounts the page and returns the fake request, so that a test can check its calls or replace an
 * answer. The names are listed by sports type, and a sport without an entry gets an empty list.
 */
function open(names: Readonly<Record<number, readonly string[]>>) {
  const getHotGuessInfoPaging2 = vi.fn<IGuessRemoteService['getHotGuessInfoPaging2']>(
    async (_, sportsType) =>
      new Success(
        new Paging(
          (names[sportsType] ?? []).map((userName, userId): GuessInfoModel => {
            // The name doubles as the key of the row, so the names in one list must differ. The
            // user id is just the position in the list.
            return { key: userName, user: { userId, userName }, plays: [] }
          }),
        ),
      ),
  )
  // This single name marks where the block of hot predictors stands among the predictions.
  const getHotRanking = async () => new Success([{ userId: 9, userName: '高手', joinNum: 0 }])
  const services = servicesOf(
    [IGuessRemoteService, { getHotGuessInfoPaging2, getHotRanking, dispose() {} }],
    [IAppService, { languageType: new ValueSubject<LanguageType | undefined>(mandarin) }],
    [IAppConfigService, { openControl: new ValueSubject({}) as never }],
    [ICurrentUserService, { user: new ValueSubject(undefined) }],
    [IUserLoginManager, { user: new ValueSubject(undefined) }],
    [INoticeService, { notices: new ValueSubject([]) }],
    [ISpotService, { spot: new ValueSubject({}) }],
    [IPaymentService, {}],
    [IPriceService, {}],
    [IToastService, { show: () => () => {} }],
  )
  mount(
    <div style={{ position: 'fixed', inset: 0 }}>
      <HotPage />
    </div>,
    { services },
  )
  return getHotGuessInfoPaging2
}

/** The names on the screen, from top to bottom. */
const people = () =>
  page
    .getByText(/^(甲|乙|丙|丁|高手)$/)
    .elements()
    .sort((a, b) => a.getBoundingClientRect().top - b.getBoundingClientRect().top)
    .map((element) => element.textContent)
    .join('')

// The cases have fewer than, exactly and more than two predictions. With only one, the predictors
// follow it directly.
test.each([
  ['甲', '甲高手'],
  ['甲乙', '甲乙高手'],
  ['甲乙丙丁', '甲乙高手丙丁'],
])('below the first two predictions of %s stand the hot predictors', async (names, shown) => {
  // Spreading the string gives one prediction for each character. The sport 0 is the one the page
  // requests first.
  open({ 0: [...names] })
  await expect.poll(people).toBe(shown)
})

test('another sport is requested once, and the rows of the previous one disappear at once', async () => {
  const request = open({ 0: ['甲'], [football]: ['乙'] })
  await expect.poll(people).toBe('甲高手')
  // The next request never ends, so the old rows can only vanish if the page drops them without
  // waiting for the answer. It applies once; the request for football gets the usual answer again.
  request.mockReturnValueOnce(new Promise(() => {}))
  await userEvent.click(page.getByRole('radio', { name: '篮球' }))
  // The second click on the chosen sport must not cause another request, which the list of calls
  // below proves.
  await userEvent.click(page.getByRole('radio', { name: '篮球' }))
  // The hot predictor disappears too, because that block is a row of the same list.
  await expect.poll(people).toBe('')
  await userEvent.click(page.getByRole('radio', { name: '足球' }))
  await expect.poll(people).toBe('乙高手')
  // An undefined page index stands for the first page, so each change of sport starts from the
  // beginning.
  expect(request.mock.calls).toEqual([
    [mandarin, 0, undefined],
    [mandarin, basketball, undefined],
    [mandarin, football, undefined],
  ])
})
