import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import type { PackageModule } from '#/core/contract/package_module.ts'
import { addBallDbService } from '#/core/db/ball_db_service.ts'
import { addBallDeviceService } from '#/core/device/add_ball_device_service.ts'
import { addBallHttpService } from '#/core/http/add_ball_http_service.ts'
import { setServerHttpRequestUrl } from '#/core/http/server_config_remote_service.ts'
import { addBallPushGetuiService, configurePush } from '#/core/push/add_ball_push_getui_service.ts'
import { FollowUserService } from '#/core/service/follow_user_service.ts'

export const coreModule: PackageModule = {
  register(container) {
    addBallHttpService(container)
    addBallDeviceService(container)
    addBallDbService(container)
    addBallPushGetuiService(container)
    container.registerSingleton(IFollowUserService, () => new FollowUserService())
  },
  configure(container) {
    void setServerHttpRequestUrl(container)
    void configurePush(container)
  },
}
