import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { IPaymentService } from '#/core/contract/payment_service.ts'
import { IPriceService } from '#/core/contract/price_service.ts'
import { IRedDotService, type RedDotModel } from '#/core/contract/red_dot_service.ts'
import { ISpotService } from '#/core/contract/spot_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { FollowUserService } from '#/core/service/follow_user_service.ts'
import { RedDotType } from '#/core/type/red_dot_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Paging } from '#/framework/vq/paging.ts'
import { Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { VisibleContext } from '#/framework/vq_router2/use_router.ts'
import { FollowGuessWidget } from '#/guess/follow/follow_guess_widget.tsx'
import { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'

const dots = new ValueSubject<RedDotModel[]>([])
const clean = vi.fn(() => dots.next([]))
/** How often the first page has been requested. The rows show this number. */
let round = 0

const services = servicesOf(
  [IAppConfigService, { openControl: new ValueSubject({}) as never }],
  [IAppService, { languageType: new ValueSubject(undefined) }],
  [ICurrentUserService, { user: new ValueSubject(undefined) as never }],
  [IUserLoginManager, { user: new ValueSubject(undefined) as never }],
  [IFollowUserService, new FollowUserService()],
  [IPaymentService, {}],
  [IPriceService, {}],
  [IRedDotService, { redDotListController: dots, clean }],
  [ISpotService, { spot: new ValueSubject(undefined) as never }],
  [IToastService, { show: () => () => {} }],
  [
    IGuessRemoteService,
    {
      dispose() {},
      async getFollowedGuessInfoPaging(_language, _sportsType, pageIndex = 1) {
        if (pageIndex === 1) round++
        const userName = `Round ${round}, page ${pageIndex}`
        const info = { key: userName, user: { userId: 1, userName }, plays: [] }
        return new Success(new Paging([info], pageIndex === 1 ? 2 : undefined))
      },
    },
  ],
)

test('the red dot stays until the user has seen the new predictions, which load when the user returns', async () => {
  const widget = (isVisible: boolean) => (
    <VisibleContext value={isVisible}>
      <div style={{ height: 400 }}>
        <FollowGuessWidget sportsType={SportsType.football} />
      </div>
    </VisibleContext>
  )
  dots.next([{ type: RedDotType.guessFollow, num: 1 }])
  const { show } = mount(widget(false), { services })
  await expect.element(page.getByText('Round 1, page 2')).toBeVisible()
  expect(clean).not.toHaveBeenCalled()

  show(widget(true))
  await expect.element(page.getByText('Round 2, page 2')).toBeVisible()
  expect(clean).toHaveBeenCalledExactlyOnceWith(RedDotType.guessFollow)

  show(widget(false))
  show(widget(true))
  await expect.element(page.getByText('Round 2, page 2')).toBeVisible()
  expect(round, 'without a dot nothing is new').toBe(2)
})
