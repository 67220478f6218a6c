import { RotateCw } from 'lucide-react'
import type { ReactNode } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { Empty, EmptyFailure, EmptyLoading, type EmptyState, HasContent } from '#/framework/vq/empty_state.ts'
import { isNotFound } from '#/framework/vq_http/problem_details.ts'
import { widgetTexts } from '#/ui/intl/widget_texts.ts'
import { NoDataPicture } from '#/ui/view_kit/load_state/no_data_picture.tsx'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import styles from './empty_layout.module.css'

/** Lets a list look different while it has no content. */
export interface EmptyLook {
  /** The height in pixels in every state. */
  layoutHeight?: number
  loading?: ReactNode
  empty?: ReactNode
  /** Something else to show below the message that there is nothing. */
  belowEmpty?: ReactNode
}

interface Props extends EmptyLook {
  state: EmptyState | undefined
  /** Runs when the user taps, except while it is loading. */
  onRetry?: () => unknown
}

/** Stands at the place of content that is loading, has failed to load or is empty. With content it shows nothing. */
export function EmptyLayout({ state, onRetry, layoutHeight, loading, empty, belowEmpty }: Props) {
  const texts = useTexts(widgetTexts)
  if (!state || state instanceof HasContent) return null
  const layout = (
    <div
      className={styles.layout}
      data-kind={state.kind}
      data-sized={layoutHeight !== undefined || undefined}
      style={{ height: layoutHeight }}
      onClick={onRetry && !(state instanceof EmptyLoading) ? () => onRetry() : undefined}
    >
      {state instanceof EmptyLoading &&
        (loading ?? (
          <>
            <Spinner />
            {state.text ?? texts.loading}
          </>
        ))}
      {state instanceof EmptyFailure && (
        <button type="button" className={styles.failure} disabled={!onRetry}>
          {state.text ?? (isNotFound(state.error) ? texts.notFound : texts.loadFailed)}
          {onRetry && <RotateCw size={18} />}
        </button>
      )}
      {state instanceof Empty &&
        (empty ?? (
          <>
            <NoDataPicture />
            {state.text ?? texts.noRecord}
          </>
        ))}
    </div>
  )
  return (
    <>
      {layout}
      {state instanceof Empty && belowEmpty}
    </>
  )
}
