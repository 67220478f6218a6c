/*
 * Lists the followed experts, each with a link to the expert's page and buttons to follow and to
 * get push messages. `FocusAuthorWidget` makes the bloc and filters its items, and `AuthorRow`
 * draws one of them. The list gives the buttons no callback for changes: these come back through
 * the bloc, which hears of them from the follow and push services.
 */
import { useRenewAtTop } from '#/account/hook/use_renew_at_top.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { FocusAuthorBloc, type FollowedAuthor } from '#/prospect/focus/focus_author_bloc.ts'
import { focusTexts } from '#/prospect/intl/focus_texts.ts'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { IPushAuthorService } from '#/prospect/service/push_author_service.ts'
import { FollowExpertButton, PushExpertButton } from '#/prospect/view/expert_buttons.tsx'
import { ExpertLink } from '#/prospect/view/expert_link.tsx'
import { AuthorRecordWidget } from '#/prospect/view/record_badges.tsx'
import { PictureWithCount } from '#/ui/view/author/picture_with_count.tsx'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { drawInPlace } from '#/ui/view_kit/list/draw_in_place.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './focus_author_widget.module.css'

/** The experts whom the user follows. An expert who is unfollowed leaves the list. */
export function FocusAuthorWidget() {
  // The bloc disposes of the remote service along with itself, but from the push service it merely
  // unsubscribes.
  const bloc = useBloc(
    (it) =>
      new FocusAuthorBloc(
        it.getRequired(IProspectRemoteService),
        it.getRequired(IFollowUserService),
        it.getRequired(IPushAuthorService),
      ),
  )
  // The filter works on loaded items. If 2 of the authors 1, 2 and 3 is unfollowed, 1 and 3 are
  // drawn at once, without a request, though the bloc may still hold 2.
  return (
    <PagingView bloc={bloc} ref={useRenewAtTop(bloc)} filter={({ isFollowed }) => isFollowed}>
      {(authors) => (
        <VirtualList items={authors} itemKey={({ id }) => id} estimateHeight={() => 92} hasDividers>
          {(author) => <AuthorRow key={author.id} author={author} />}
        </VirtualList>
      )}
    </PagingView>
  )
}

/**
 * The buttons stand beside the link and not inside it, so a click on one of them does not also
 * open the expert's page.
 */
function AuthorRow({ author }: { author: FollowedAuthor }) {
  const texts = useTexts(focusTexts)
  // The default gives an author without `records` an empty list, so that no badges are drawn. It
  // covers undefined, but not null.
  const { id, name, avatar, articleNum, introduce, records = [] } = author

  // Handed to `FollowExpertButton`, which gets the answer as a promise of a boolean. Only an
  // explicit confirmation gives true, so every other result of the dialog counts as a refusal.
  async function confirmUnfollow() {
    const answer = await ConfirmDialog.simple(texts.prFocusCancelFocusDialogContent, {
      confirmText: texts.prFocusCancelFocusDialogConfirmText,
      cancelText: texts.prFocusCancelFocusDialogCancelText,
    })
    return answer === ConfirmDialogResult.confirm
  }
  return (
    <div className={styles.row}>
      <ExpertLink authorId={id} className={styles.author}>
        <PictureWithCount path={avatar} size={44} count={articleNum} />
        <span className={styles.about}>
          <span className={styles.badges}>
            <bdi className={styles.name}>{name}</bdi>
            {drawInPlace(records, (record) => (
              <AuthorRecordWidget {...record} />
            ))}
          </span>
          {introduce && <bdi className={styles.introduce}>{introduce}</bdi>}
        </span>
      </ExpertLink>
      <div className={styles.buttons}>
        <FollowExpertButton author={author} confirmUnfollow={confirmUnfollow} />
        <PushExpertButton author={author} />
      </div>
    </div>
  )
}
