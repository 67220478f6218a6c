import { useTexts } from '#/core/intl/texts.ts'
import { EmptyFailure } from '#/framework/vq/empty_state.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { userHomeTexts } from '#/guess/intl/user_home_texts.ts'
import type { UserPredictionsBloc } from '#/guess/user_home/user_predictions_bloc.ts'
import { MarkedText } from '#/ui/view_kit/text/marked_text.tsx'
import styles from './record_line.module.css'

/**
 * The results of all predictions by a predictor, in one line. It keeps its place while they load, and disappears if
 * that fails.
 */
export function RecordLine({ bloc }: { bloc: UserPredictionsBloc }) {
  const texts = useTexts(userHomeTexts)
  const record = useSubject(bloc.record)
  const isFailed = useSubject(bloc.pagingEmptyState) instanceof EmptyFailure
  if (isFailed && !record) return null
  return (
    <p className={styles.record}>
      {record && (
        <MarkedText marks="*">
          {texts.gusUserHomeRecordText(
            record.totalJoin,
            record.straightWin,
            record.topTenWin,
            record.topTenDraw,
          )}
        </MarkedText>
      )}
    </p>
  )
}
