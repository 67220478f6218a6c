/*
 * Shows the three empty states side by side, and below them a paged list whose loads can be made
 * to succeed, find nothing or fail. The control writes the choice into the bloc, and the bloc
 * reads it during its next load. Each page takes a second and a half, so that the loading states
 * can be seen.
 */
import { type ReactNode, useState } from 'react'
import { Empty, EmptyFailure, EmptyLoading } from '#/framework/vq/empty_state.ts'
import { Paging } from '#/framework/vq/paging.ts'
import { Failure } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { wait } from '#/framework/vq/wait.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './load_states.module.css'

const states = { EmptyLoading, EmptyFailure, Empty }
const outcomes = ['success', 'nothing', 'failure'] as const

class MatchListBloc extends RxPagingBloc<string> {
  /**
   * A plain field, so changing it neither loads anything nor redraws the list.
   */
  outcome: (typeof outcomes)[number] = 'success'

  /**
   * Pages count from 1 and hold 20 rounds: page 3 gives (3 - 1) * 20 + 1 = 41 up to 60. Page 5
   * returns no next index, which ends the list at round 100.
   */
  protected async getPagingData(pageIndex = 1) {
    await wait(1500)
    // The outcome is checked after the wait, so a choice made while a page is loading still
    // applies to that page.
    if (this.outcome === 'failure') throw new Failure({ message: '网络连接失败' })
    const rounds = this.outcome === 'nothing' ? 0 : 20
    const items = Array.from({ length: rounds }, (_, index) => `第 ${(pageIndex - 1) * 20 + index + 1} 轮`)
    return new Paging(items, pageIndex < 5 ? pageIndex + 1 : undefined)
  }
}

function Box({ children }: { children: ReactNode }) {
  return <div className={styles.box}>{children}</div>
}

export default function LoadStates() {
  // The type is taken from the bloc's field, so the control can't offer a value that the bloc
  // doesn't know.
  const [outcome, setOutcome] = useState<MatchListBloc['outcome']>('success')
  const bloc = useBloc(() => new MatchListBloc())
  return (
    <div className={styles.all}>
      {Object.values(states).map((State) => (
        <Box key={State.name}>
          <EmptyLayout state={new State()} onRetry={() => {}} />
        </Box>
      ))}
      <SegmentedControl
        look="outlined"
        segments={outcomes}
        value={outcome}
        onChanged={(choice) => {
          // The choice is stored twice on purpose: the bloc needs it for loading, and the state
          // redraws the control. The rows already shown stay until the list is refreshed or loads
          // another page.
          bloc.outcome = choice
          setOutcome(choice)
        }}
        titleBuilder={(choice) => choice}
      />
      <div className={styles.list}>
        <PagingView bloc={bloc}>
          {(rounds) => (
            <VirtualList items={rounds} itemKey={(round) => round} estimateHeight={() => 48} hasDividers>
              {(round) => <p className={styles.row}>{round}</p>}
            </VirtualList>
          )}
        </PagingView>
      </div>
    </div>
  )
}
