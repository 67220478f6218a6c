import { LockKeyhole, LockKeyholeOpen } from 'lucide-react'
import type { ReactNode } from 'react'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { amountText } from '#/core/text/number_text.ts'
import { Complete, InProgress } from '#/framework/vq/progress.ts'
import { Failure } from '#/framework/vq/result.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { PlanDetailBloc } from '#/plan/detail/plan_detail_bloc.ts'
import { detailTexts } from '#/plan/intl/detail_texts.ts'
import { rowTexts } from '#/plan/intl/row_texts.ts'
import type { PlanDetailModel } from '#/plan/model/plan_detail_model.ts'
import { PlanStatusType } from '#/plan/type/plan_status_type.ts'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { useLoadPrompt } from '#/ui/view_kit/refresh/use_load_prompt.ts'
import { MarkedText } from '#/ui/view_kit/text/marked_text.tsx'
import styles from './unlock_bar.module.css'

const { locked, unlocked, comingSoon, notHitThisPeriod, ended } = PlanStatusType

interface Props {
  plan: PlanDetailModel
  bloc: PlanDetailBloc
  /** Whether the user is the author of the plan. */
  isOwn: boolean
}

/** The bar below a plan. It shows how many users have seen it, and a button with its price or its status. */
export function UnlockBar({ plan, bloc, isOwn }: Props) {
  const texts = useTexts(rowTexts)
  const { browseNum, userPics } = plan
  return (
    <footer className={styles.bar}>
      {browseNum > 0 && (
        <>
          <span className={styles.count}>
            <MarkedText>{texts.planViewerCount(browseNum)}</MarkedText>
          </span>
          <span className={styles.buyers}>
            {userPics.map((picture, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: several may have the same picture.
              <span key={index} className={styles.buyer} style={{ zIndex: userPics.length - index }}>
                <UserPicture path={picture} size={22} />
              </span>
            ))}
          </span>
        </>
      )}
      <UnlockButton plan={plan} bloc={bloc} isOwn={isOwn} />
    </footer>
  )
}

/** Buys the plan. If the plan's last load has failed, the button loads it again instead. */
function UnlockButton({ plan: { status, payYuanbao, payTips }, bloc, isOwn }: Props) {
  const texts = useTexts(detailTexts)
  const unit = useService(IAppearanceService).getMonetaryUnit()
  const { showMessage } = usePrompt()
  const showLoadError = useLoadPrompt()
  const progress = useSubject(bloc.contentProgress)
  const isLoading = progress instanceof InProgress
  const isStale = progress instanceof Complete && progress.result instanceof Failure
  const isOnSale = status === locked && !isOwn
  const states: Readonly<Record<PlanStatusType, ReactNode>> = {
    [locked]: (
      <>
        <LockKeyhole size={16} />
        {amountText(payYuanbao)}
        {unit} {texts.planStatusLocked}
      </>
    ),
    [unlocked]: (
      <>
        <LockKeyholeOpen size={16} />
        {texts.planStatusUnlocked}
      </>
    ),
    [comingSoon]: texts.planStatusComingSoon,
    [notHitThisPeriod]: texts.planStatusNotHitThisPeriod,
    [ended]: texts.planStatusEnded,
  }
  return (
    <button
      type="button"
      className={styles.unlock}
      data-on-sale={isOnSale && !isStale}
      disabled={isLoading || !(isOnSale || isStale)}
      aria-busy={isLoading}
      onClick={() => void (isStale ? bloc.load(showLoadError) : bloc.unlock(showMessage))}
    >
      <span className={styles.state}>{states[status]}</span>
      {isStale ? <u>{texts.loadAgain}</u> : payTips}
    </button>
  )
}
