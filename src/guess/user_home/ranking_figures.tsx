import { EmptyFailure, HasContent } from '#/framework/vq/empty_state.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { UserHomeModel } from '#/guess/model/predictor_models.ts'
import { useRecovery } from '#/ui/view_kit/refresh/use_recovery.ts'
import styles from './ranking_figures.module.css'

interface Props {
  info: RxContentBloc<UserHomeModel>
  rows: readonly (readonly Figure[])[]
  /** Whether a value stands above its name or beside it. */
  look: 'above' | 'beside'
}

interface Figure {
  name: string
  value: (home: UserHomeModel) => string
}

/**
 * The ranks of a predictor. The values appear in their places when they have loaded. If that fails, nothing is shown.
 */
export function RankingFigures({ info, rows, look }: Props) {
  const { shown } = useRecovery(useSubject(info.contentEmptyState), () => info.load())
  if (shown instanceof EmptyFailure) return null
  const home = shown instanceof HasContent ? shown.value : undefined
  return rows.map((figures) => (
    <dl key={figures[0]?.name} className={styles[look]}>
      {figures.map(({ name, value }) => (
        <div key={name}>
          <dt>{name}</dt>
          <dd>{home && value(home)}</dd>
        </div>
      ))}
    </dl>
  ))
}
