import { exhaustMap, map, merge } from 'rxjs'
import type { ScheduleModel } from '#/core/contract/id_model.ts'
import { type IToastService, ToastGravity } from '#/core/contract/toast_service.ts'
import { FailureExt } from '#/core/http/failure_ext.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { RouterPage } from '#/framework/vq_router2/router_page.ts'
import type { MatchFollowService } from '#/match/follow/match_follow_service.ts'
import { matchTexts } from '#/match/intl/match_texts.ts'
import type { MatchModel } from '#/match/model/match_model.ts'
import { Login } from '#/pages/member.ts'
import { Web } from '#/pages/web.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'

/**
 * Tells the user, on any page, why a match could not be followed, and when followed matches have moved into the
 * history. Works as long as the service lives.
 */
export function explainFollowOutcome<M extends MatchModel, S extends ScheduleModel<M>>(
  service: MatchFollowService<M, S>,
  toastService: IToastService,
): void {
  const texts = () => currentTexts(matchTexts)
  const show = (message = '') => toastService.show(message, { gravity: ToastGravity.CENTER })

  service.errorController.subscribe((error) => show(FailureExt.explain(error)))
  service.matchNotFoundController.subscribe(() => show(texts().maFollowLongAgoMatchError))
  service.newPutScheduleIdsController.subscribe(({ length }) =>
    show(texts().maCurrentNewPutScheduleTips(length)),
  )

  merge(
    service.loginFollowLimitedController.pipe(map(() => offerLogin)),
    service.vipFollowLimitedController.pipe(map(() => offerVip)),
  )
    // A user who taps several stars in a row sees only one dialog.
    .pipe(exhaustMap((makeOffer) => makeOffer()))
    .subscribe()
}

function offerLogin(): Promise<void> {
  const { maFollowLimitedError, maDialogLoginButton } = currentTexts(matchTexts)
  return offer(maFollowLimitedError, maDialogLoginButton, new Login())
}

function offerVip(): Promise<void> {
  const { maAllFollowLimitedError, maDialogOpenVipButton } = currentTexts(matchTexts)
  const address = getMarkUri(HttpRequestUrlType.api, '/vip')
  const page = new Web({ url: address, isNoAppBar: true, isHasStatusBar: true })
  return offer(maAllFollowLimitedError, maDialogOpenVipButton, page)
}

async function offer(message: string, confirmText: string, page: RouterPage): Promise<void> {
  const cancelText = currentTexts(matchTexts).maDialogLaterButton
  const answer = await ConfirmDialog.simple(message, { confirmText, cancelText })
  if (answer === ConfirmDialogResult.confirm) void router.navigate(page)
}
