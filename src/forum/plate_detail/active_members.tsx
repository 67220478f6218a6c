import { ChevronRight, Flame } from 'lucide-react'
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { plateTexts } from '#/forum/intl/plate_texts.ts'
import type { PlateDetailActiveUser } from '#/forum/model/plate_detail_model.ts'
import { AuthorTags } from '#/forum/view/author_tags.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './active_members.module.css'

/** Faces that overlap. A tap on one brings it to the front and tells who it is. */
export function ActiveMembers({ users }: { users: readonly PlateDetailActiveUser[] }) {
  const texts = useTexts(plateTexts)
  const [tapped, setTapped] = useState<PlateDetailActiveUser>()
  // A new head brings new users, and the first is chosen again.
  const selected = users.includes(tapped!) ? tapped! : users[0]!
  return (
    <div className={styles.strip}>
      <span className={styles.label}>
        <Flame size={16} />
        {texts.forumPlateDetailActiveUser}
      </span>
      <ChevronRight size={12} />
      <div className={styles.stack} style={{ '--count': users.length }}>
        {users.map((user, index) => (
          <button
            key={user.userId}
            type="button"
            className={styles.member}
            style={{ '--index': index }}
            aria-label={user.userName}
            aria-pressed={user === selected}
            onClick={() => setTapped(user)}
          >
            <UserPicture path={user.userPhoto} size={24} />
          </button>
        ))}
        <span className={styles.selected}>
          <bdi>{selected.userName}</bdi>
          <AuthorTags desc={selected.desc} />
        </span>
      </div>
    </div>
  )
}
