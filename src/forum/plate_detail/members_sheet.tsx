/*
 * Shows the active members in a popup, each as a link with picture and name. The list is the one
 * passed in at the call, so the sheet loads nothing itself.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { plateTexts } from '#/forum/intl/plate_texts.ts'
import type { PlateDetailActiveUser } from '#/forum/model/plate_detail_model.ts'
import { PersonalHomeLink } from '#/post/view/personal_home_link.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'
import styles from './members_sheet.module.css'

/** Lists the active members of a board. A tap on a member opens their homepage. */
export function showMembers(users: readonly PlateDetailActiveUser[]): void {
  // The popup's result is dropped, so the caller goes on at once and can't tell when the sheet
  // closes.
  void showModalPopup(() => <MembersSheet users={users} />)
}

function MembersSheet({ users }: { users: readonly PlateDetailActiveUser[] }) {
  return (
    <div className={styles.sheet}>
      <h2>{useTexts(plateTexts).forumPlateDetailRecentUserTitle}</h2>
      <ul>
        {users.map(({ userId, userName, userPhoto }) => (
          <li key={userId}>
            <PersonalHomeLink userId={userId} className={styles.member}>
              <UserPicture path={userPhoto} size={30} />
              <bdi>{userName}</bdi>
            </PersonalHomeLink>
          </li>
        ))}
      </ul>
    </div>
  )
}
