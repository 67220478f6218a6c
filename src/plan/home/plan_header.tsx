import { ClipboardList, Coins, type LucideIcon, ShieldCheck } from 'lucide-react'
import type { ReactNode } from 'react'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { showPlanRuleDialog } from '#/plan/home/plan_rule_dialog.tsx'
import { mainTexts } from '#/plan/intl/main_texts.ts'
import type { PlanConfigModel } from '#/plan/model/plan_models.ts'
import { MarkedText } from '#/ui/view_kit/text/marked_text.tsx'
import styles from './plan_header.module.css'

/** Explains how the plans work, and what a plan costs. */
export function PlanHeader({ config }: { config: PlanConfigModel }) {
  const texts = useTexts(mainTexts)
  const unit = useService(IAppearanceService).getMonetaryUnit()
  const { planDesc, yuanbao, num, isActivity, acTips, acTips2 } = config
  return (
    <div className={styles.header}>
      <div className={styles.head}>
        <p className={styles.description}>
          <MarkedText>{planDesc}</MarkedText>
        </p>
        <button type="button" className={styles.rules} onClick={() => void showPlanRuleDialog()}>
          {texts.planHeaderRule}
        </button>
      </div>
      <div className={styles.facts}>
        <Fact Icon={Coins} caption={texts.planHeaderPerIssue}>
          <b>{yuanbao}</b> {unit}
        </Fact>
        <Fact Icon={ClipboardList} caption={texts.planHeaderOneIssue}>
          <MarkedText>{texts.planHeaderMatchCountPerIssue(num)}</MarkedText>
        </Fact>
        {(acTips || acTips2) && (
          <Fact Icon={ShieldCheck} caption={acTips2}>
            {acTips}
            {isActivity && acTips && <span className={styles.badge}>{texts.planConfigActivity}</span>}
          </Fact>
        )}
      </div>
    </div>
  )
}

interface FactProps {
  Icon: LucideIcon
  caption?: string
  children: ReactNode
}

const Fact = ({ Icon, caption, children }: FactProps) => (
  <div className={styles.fact}>
    <Icon size={20} />
    <div>
      <div className={styles.value}>{children}</div>
      <div className={styles.caption}>{caption}</div>
    </div>
  </div>
)
