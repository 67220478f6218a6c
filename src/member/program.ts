/*
 * Connects the member package to the app: its routes, its services and the offer that follows a
 * first login with another app. Registering only hands factories to the container, and each
 * factory looks up what it needs when it runs. The red dots and the expired coupons both get their
 * data through the member service, which they receive as a function to call.
 */
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { IBlacklistService } from '#/core/contract/blacklist_service.ts'
import { IBallDAO } from '#/core/contract/blacklist_store.ts'
import { ICouponExpireService } from '#/core/contract/coupon_expire_service.ts'
import { laterUserIds } from '#/core/contract/current_user_service.ts'
import { IDeviceService } from '#/core/contract/device_service.ts'
import { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import type { PackageModule } from '#/core/contract/package_module.ts'
import { IPushService } from '#/core/contract/push_service.ts'
import { IRedDotService } from '#/core/contract/red_dot_service.ts'
import { ISpotService } from '#/core/contract/spot_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { CouponExpireService } from '#/core/service/coupon_expire_service.ts'
import { RedDotService } from '#/core/service/red_dot_service.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { memberRouter } from '#/member/router.tsx'
import { offerBindOrCreate } from '#/member/service/bind_or_create_offer.tsx'
import { BlacklistService } from '#/member/service/blacklist_service.ts'
import { copyUnreadCount } from '#/member/service/copy_unread_count.ts'
import { IMemberRemoteService, MemberRemoteService } from '#/member/service/member_remote_service.ts'
import { IMemberService, MemberService } from '#/member/service/member_service.ts'

/**
 * The function under configure looks up its callback service at once, and that service isn't
 * registered here. So it has to be registered elsewhere before configure runs.
 */
export const memberModule: PackageModule = {
  routes: memberRouter,
  register(container) {
    container.register(
      IMemberRemoteService,
      (it) =>
        new MemberRemoteService(
          HttpService.createHttpClient(it, HttpRequestUrlType.api),
          it.getRequired(IPushService),
        ),
    )
    // Only the password rule is passed as a function. The other dependencies are built together
    // with this service.
    container.registerSingleton(
      IMemberService,
      (it) =>
        new MemberService(HttpService.createHttpClient(it, HttpRequestUrlType.api), {
          loginManager: it.getRequired(IUserLoginManager),
          tokenManager: it.getRequired(IHttpAuthenticationTokenManager),
          // The service is only looked up when the rule is needed, because it starts a request as soon as it is built.
          getPasswordRule: () => it.getRequired(ISpotService).spot.value?.pwdTips,
          appService: it.getRequired(IAppService),
          deviceService: it.getRequired(IDeviceService),
          pushService: it.getRequired(IPushService),
        }),
    )
    // One shared instance matters, because the lists and the lock for changes live in the object.
    // A second instance would not notice the changes of the first.
    container.registerSingleton(IBlacklistService, (it) => new BlacklistService(it.getRequired(IBallDAO)))
    // This factory does more than build the service: it also starts the copying of the unread
    // count. Until something asks for the red dots, the user's count isn't updated from them.
    container.registerSingleton(IRedDotService, (it) => {
      const memberService = it.getRequired(IMemberService)
      const service = new RedDotService(
        it.getRequired(IHttpAuthenticationTokenManager).authenticationToken,
        () => memberService.getRedDotList(),
        it.getRequired(ILogger),
      )
      // Subscribes once for each service built, so as a singleton the copying runs once.
      copyUnreadCount(it.getRequired(IUserLoginManager), service)
      return service
    })
    container.registerSingleton(ICouponExpireService, (it) => {
      const memberService = it.getRequired(IMemberService)
      // Gets a function instead of a count, so the count is requested when this service calls for
      // it and not during construction.
      return new CouponExpireService(
        it.getRequired(IStorage),
        () => memberService.getExpiredCouponCount(),
        laterUserIds(it.getRequired(IUserLoginManager)),
      )
    })
  },
  configure: offerBindOrCreate,
}
