/*
 * Keeps the chosen kind in state, with a bar that changes it and below that the list of followed
 * users for it.
 */
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { followTexts } from '#/member/intl/follow_texts.ts'
import { KindBar } from '#/member/view/kind_bar.tsx'
import { FollowedUsers } from '#/member/view/users/followed_users.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

const { prospect, plan, guess, forum } = FollowedUserType

/** The users whom the current user follows, by kind. */
export function MyFollowPage() {
  const texts = useTexts(followTexts)
  const [kind, setKind] = useState(prospect)
  // The order on the screen comes from `segments` below, not from this object.
  const titles = {
    [prospect]: texts.meFollowedProspect,
    [plan]: texts.meFollowedPlan,
    [guess]: texts.meFollowedGuess,
    [forum]: texts.meFollowedForum,
  }
  // The `key` makes React discard the old list together with its bloc when the kind changes, so
  // the new list starts without the previous kind's rows.
  return (
    <PageFrame title={texts.meFollowedTitle}>
      <KindBar
        label={texts.meFollowedTitle}
        segments={[prospect, plan, guess, forum]}
        value={kind}
        onChanged={setKind}
        titleBuilder={(kind) => titles[kind]}
      />
      <FollowedUsers key={kind} kind={kind} />
    </PageFrame>
  )
}
