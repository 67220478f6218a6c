import { LockKeyhole } from 'lucide-react'
import type { ReactNode } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { StageOptions } from '#/plan/detail/stage_options.tsx'
import { detailTexts } from '#/plan/intl/detail_texts.ts'
import type { PlanItemModel } from '#/plan/model/plan_detail_model.ts'
import type { AuthorRecordModel } from '#/plan/model/planner_models.ts'
import { PeriodResultType } from '#/plan/type/period_result_type.ts'
import { PlanStatusType } from '#/plan/type/plan_status_type.ts'
import { MatchWidget } from '#/plan/view/match_widget.tsx'
import { LabelFlag } from '#/plan/view/record_badges.tsx'
import { ResultStamp } from '#/plan/view/result_stamp.tsx'
import { HtmlView } from '#/ui/view_kit/html/html_view.tsx'
import { drawInPlace } from '#/ui/view_kit/list/draw_in_place.tsx'
import page from './plan_detail_page.module.css'
import styles from './stage.module.css'

interface Props {
  item: PlanItemModel
  /** How the author's earlier stages have ended. */
  records?: readonly AuthorRecordModel[]
  /** The status of the whole plan. */
  status: PlanStatusType
  isLast: boolean
}

/** A stage of a plan: its match, what the author picks and why. */
export function Stage({ item, records, status, isLast }: Props) {
  const texts = useTexts(detailTexts)
  const { matchNumber, jcNo, publishTime, result, match, privateContent, firstRecommend } = item
  const isPlanLost = isLast && status === PlanStatusType.notHitThisPeriod
  return (
    <section className={page.card}>
      <StageHead
        number={matchNumber}
        jcNo={jcNo}
        note={texts.planDetailPagePublishTime(publishTime)}
        records={result ? undefined : records}
      />
      {result && (
        <span className={styles.stamp}>
          <ResultStamp result={result} isOnlyStage={result === PeriodResultType.lose && !isPlanLost} />
        </span>
      )}
      <MatchWidget match={match} />
      <StageOptions item={item} />
      {privateContent && (
        <div>
          <h3 className={styles.reasonTitle}>{texts.planDetailPageReasonContentTitle}</h3>
          <HtmlView html={privateContent} writtenBy="user" isPlain className={styles.reason} />
        </div>
      )}
      {!privateContent && firstRecommend === undefined && (
        <HiddenReason>{status === PlanStatusType.locked && texts.planDetailPageMaskTips}</HiddenReason>
      )}
    </section>
  )
}

/** The next stage of a plan, which isn't published yet. */
export function ComingStage({ number, records }: { number: number; records: Props['records'] }) {
  const texts = useTexts(detailTexts)
  return (
    <section className={page.card}>
      <StageHead number={number} note={texts.planStatusComingSoon} records={records} />
    </section>
  )
}

interface HeadProps {
  number: number
  /** The number of the match in the lottery. */
  jcNo?: string
  note: string
  records?: readonly AuthorRecordModel[]
}

function StageHead({ number, jcNo, note, records = [] }: HeadProps) {
  const texts = useTexts(detailTexts)
  const numeral = texts.planChineseNumerals.split(',')[number] ?? `${number}`
  return (
    <header className={styles.head}>
      <div>
        <h2 className={styles.title}>
          {texts.planMatchNumber(numeral)}
          {jcNo && (
            <span className={styles.lottery}>
              <LabelFlag>{jcNo}</LabelFlag>
            </span>
          )}
        </h2>
        <span className={styles.note}>{note}</span>
      </div>
      <div className={styles.records}>
        {drawInPlace(records, ({ value }) => (
          <LabelFlag>{value}</LabelFlag>
        ))}
      </div>
    </header>
  )
}

/**
 * The place of a reason that the user hasn't paid for. The text behind the lock is the same for every plan, so it gives
 * nothing away.
 */
const HiddenReason = ({ children }: { children: ReactNode }) => (
  <div className={styles.hidden}>
    <p aria-hidden>
      阿格斯目前是2胜3负积分6分，主场1胜1负。上一场比赛，博托沙尼3-1(2-0)阿格斯，阿格斯上半场落败，下半场也失球，表现不佳，遗憾落败，前面的是阿格斯6-1(1-1)CS维图鲁达斯蒂，阿格斯3-1(2-1)FK米耶尔库雷亚丘克，克卢日0-2(0-1)阿格斯，阿格斯
    </p>
    <span className={styles.lock}>
      <LockKeyhole size={16} />
      {children}
    </span>
  </div>
)
