/*
 * Draws a card with a grid of experts, each a link to that expert's home page with the match's
 * sport preselected. The list and the hints in the card's header come straight from the loaded
 * detail, and nothing is fetched here. Both the offer and the unlocked analysis show this card.
 */
import { useTexts } from '#/core/intl/texts.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { GuessUserHome } from '#/pages/guess.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import { vipMatchTexts } from '#/wallet/intl/vip_match_texts.ts'
import { VipCard } from '#/wallet/vip_match/vip_card.tsx'
import type { FeeExpertModel, VipMatchDetailModel } from '#/wallet/vip_match/vip_match_models.ts'
import styles from './fee_experts.module.css'

interface Props {
  detail: VipMatchDetailModel
  sportsType: SportsType
}

/** The experts who sell predictions on the match. Hidden if there are none. */
export function FeeExperts({ detail: { feeExperts, feeExpertsTips }, sportsType }: Props) {
  const texts = useTexts(vipMatchTexts)
  // The hook above has to stay before this return, since React needs the same hooks in each
  // render.
  if (feeExperts.length === 0) return null
  return (
    <VipCard title={texts.meMatchVipExpert} tips={feeExpertsTips}>
      <div className={styles.grid}>
        {feeExperts.map((expert, index) => {
          // A missing id is read as 0. The third expert without one therefore gets the key `at 2`
          // and a link that is disabled.
          const { userId } = expert
          // The server may leave out the ids.
          const key = userId || `at ${index}`
          return (
            <PageLink
              key={key}
              className={styles.expert}
              page={new GuessUserHome({ userId, defaultSportsType: sportsType })}
              disabled={!userId}
            >
              <Expert expert={expert} />
            </PageLink>
          )
        })}
      </div>
    </VipCard>
  )
}

/**
 * The comparison with 0 matters: `todayJoin && …` would make React print a bare 0. A missing
 * record is read as an empty text, which leaves out its line.
 */
const Expert = ({ expert: { userName, headPic, warRecord, todayJoin } }: { expert: FeeExpertModel }) => (
  <>
    <span className={styles.picture}>
      <UserPicture path={headPic} size={44} />
      {todayJoin > 0 && <i>{todayJoin}</i>}
    </span>
    <span className={styles.name}>{userName}</span>
    {warRecord && (
      <span className={styles.record}>
        <FittingText>{warRecord}</FittingText>
      </span>
    )}
  </>
)
