import { useEffect, useEffectEvent } from 'react'
import { useUnblocked } from '#/account/hook/use_unblocked.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IVisibleService } from '#/core/contract/visible_service.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { HomePageChannel } from '#/core/type/home_page_channel.ts'
import { Success } from '#/framework/vq/result.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { RecommendUsersWidget } from '#/prospect/main/recommend_users_widget.tsx'
import type { AuthorModel } from '#/prospect/model/author_models.ts'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'

/** Written by the login when a user has just registered. It has the user's id, and whether the offer is still due. */
const newUserKey = 'currentUserIsNew'

/** Offers a new user some authors to follow. This happens once. */
export function useRecommendedUsers(): void {
  const service = useBloc((it) => it.getRequired(IProspectRemoteService))
  const storage = useService(IStorage)
  const userId = useSubject(useService(ICurrentUserService).user)?.userId
  const channel = useSubject(useService(IVisibleService).currentHomePageChannel)
  const isDue = useIsPageVisible() && channel === HomePageChannel.prospect
  const isUnblocked = useUnblocked(BlacklistTargetType.prospectUser, ({ id }: AuthorModel) => id)

  const offer = useEffectEvent((all: readonly AuthorModel[]) => {
    void storage.putString(newUserKey, `${userId}-false`)
    const authors = all.filter(isUnblocked)
    if (authors.length === 0) return
    void showModalPopup((close) => <RecommendUsersWidget authors={authors} close={close} />, {
      borderRadius: 16,
    })
  })
  useEffect(() => {
    if (!isDue || userId === undefined || storage.getString(newUserKey) !== `${userId}-true`) return
    // If the user has left the page before the answer comes, or another user has logged in, the offer waits for the
    // next visit.
    let isWanted = true
    void service.getAllAuthorList().then((result) => {
      if (isWanted && result instanceof Success) offer(result.data)
    })
    return () => {
      isWanted = false
    }
  }, [isDue, userId, storage, service])
}
