import { filter, map, merge, type Observable, type Subscription, switchMap, take, timer } from 'rxjs'
import { IHomeBloc } from '#/app/app_services/welcome/home_bloc.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IVersionManager } from '#/core/contract/version_manager.ts'
import { promptInTurn } from '#/core/service/prompt_in_turn.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { AdHelper } from '#/ui/view/advert/ad_helper.tsx'

const promptsAfterMs = 5000

/**
 * Shows the questions and adverts of the start: first a new version, then the popup advert if one is due. Both depend
 * on the servers' settings, which may come late.
 */
export function showStartPrompts(container: ObjectContainer): Subscription {
  const { appVersion, advertList } = container.getRequired(IAppConfigService)
  const { isShowHome } = container.getRequired(IHomeBloc)
  const isReady = timer(promptsAfterMs).pipe(
    switchMap(() => isShowHome),
    filter(Boolean),
    take(1),
  )
  const onceReady = <T>(value: Observable<T>) => isReady.pipe(switchMap(() => value))

  const newVersion = onceReady(appVersion).pipe(
    take(1),
    map(() => () => container.getRequired(IVersionManager).checkVersion()),
  )
  const popupAdvert = onceReady(advertList).pipe(
    map(({ popup }) => popup),
    filter((popup) => popup !== undefined),
    take(1),
    map((popup) => () => AdHelper.showPopupAd(popup)),
  )
  return merge(newVersion, popupAdvert).subscribe(promptInTurn)
}
