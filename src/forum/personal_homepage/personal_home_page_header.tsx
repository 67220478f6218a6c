/*
 * Draws the top of the homepage for a loaded user: who they are, how many follow them, and the
 * button to follow them. It keeps no state, so what it shows about the user changes when the page
 * passes another `person`.
 */
import { BadgeCheck } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { authorTexts } from '#/forum/intl/author_texts.ts'
import { personalHomepageTexts } from '#/forum/intl/personal_homepage_texts.ts'
import type { PersonalHomePageModel } from '#/forum/model/user_models.ts'
import { AuthorTags } from '#/forum/view/author_tags.tsx'
import { FollowAuthorButton } from '#/post/view/follow_author_button.tsx'
import { Introduction } from '#/ui/view/author/introduction.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './personal_home_page_header.module.css'

/**
 * The page draws this only once `person` is there, so no field needs a check for loading. The name
 * stands in a `bdi`, so that a name written from right to left doesn't reorder the text around it.
 */
export function PersonalHomePageHeader({ person }: { person: PersonalHomePageModel }) {
  const texts = useTexts(authorTexts)
  const { forumVerifyAuthor } = useTexts(personalHomepageTexts)
  // `userPhoto` is undefined, not empty, for a user without a picture, because `toAuthorModel`
  // converts it. A `straightWin` of 5 becomes "5" with the text directly after it, and 0 becomes
  // an empty string.
  const { userName, userPhoto, desc, straightWin, isFollowed } = person
  return (
    <div className={styles.header}>
      <div className={styles.person}>
        <UserPicture path={userPhoto} size={48} />
        <div className={styles.about}>
          <div className={styles.nameLine}>
            <h1 className={styles.name}>
              <bdi>{userName}</bdi>
            </h1>
            <AuthorTags
              desc={desc}
              straightWin={straightWin > 0 ? `${straightWin}${texts.forumRankStraightWin}` : ''}
            />
          </div>
          <div className={styles.counts}>
            <span>
              {texts.forumTopicDetailFansCount}:{person.fansNum}
            </span>
            <span>
              {texts.forumTopicDetailTotalViewCount}:{person.queryNum}
            </span>
          </div>
        </div>
        {/* The button changes its look when the user is followed. Both looks can be seen on this background. */}
        <FollowAuthorButton author={person} isFilled={isFollowed} />
      </div>
      {person.isVerify && (
        <p className={styles.verified}>
          <BadgeCheck size={16} />
          {forumVerifyAuthor}
        </p>
      )}
      <Introduction text={person.introduction} />
    </div>
  )
}
