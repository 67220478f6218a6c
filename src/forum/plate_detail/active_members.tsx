import { ChevronRight, Flame } from 'lucide-react'
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { plateTexts } from '#/forum/intl/plate_texts.ts'
import type { PlateDetailActiveUser } from '#/forum/model/plate_detail_model.ts'
import { AuthorTags } from '#/forum/view/author_tags.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './active_members.module.css'

/** The overlapping pictures of a board's active members. A tap brings a picture to the front and shows the name. */
export function ActiveMembers({ users }: { users: readonly PlateDetailActiveUser[] }) {
  const texts = useTexts(plateTexts)
  const [tapped, setTapped] = useState<PlateDetailActiveUser>()
  // When the head loads again, it has new users. Then the first one is chosen.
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
