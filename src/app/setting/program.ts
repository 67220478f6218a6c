/*
 * Connects the settings to the app: their routes, their two services, and a step that puts the
 * stored choices into effect.
 */
import { settingRouter } from '#/app/setting/router.tsx'
import { HttpProxyManager, IHttpProxyManager } from '#/app/setting/service/http_proxy_manager.ts'
import { SettingManager } from '#/app/setting/service/setting_manager.ts'
import type { PackageModule } from '#/core/contract/package_module.ts'
import { ISettingManager } from '#/core/contract/setting_manager.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { IStorage } from '#/framework/vq/storage.ts'

export const settingModule: PackageModule = {
  routes: settingRouter,
  register(container) {
    // Both are singletons because the managers hold state, such as subjects that the page follows
    // and the count that tells the latest proxy call.
    container.registerSingleton(ISettingManager, (it) => new SettingManager(it.getRequired(IStorage)))
    container.registerSingleton(
      IHttpProxyManager,
      (it) => new HttpProxyManager(it.getRequired(IStorage), it.getRequired(ILogger)),
    )
  },
  configure(container) {
    // `applyProxy` logs its own failures, while `setup` can reject and needs the catch. Neither is
    // waited for.
    void container.getRequired(IHttpProxyManager).applyProxy()
    container
      .getRequired(ISettingManager)
      .setup()
      .catch((error) => container.getRequired(ILogger).e('The screen may darken', error))
  },
}
