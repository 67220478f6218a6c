import { useState } from 'react'
import { EmptyFailure } from '#/framework/vq/empty_state.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import type { PlanConfigModel } from '#/plan/model/plan_models.ts'
import { IPlanRemoteService } from '#/plan/service/plan_remote_service.ts'
import { useFirstLoad } from '#/ui/view_kit/refresh/use_first_load.ts'
import { useRecovery } from '#/ui/view_kit/refresh/use_recovery.ts'

/**
 * The price, the number of matches and the explanations that hold for all plans. They are asked for until they come.
 * `isLate` is true if the first request has failed.
 */
export function usePlanConfig(): { config?: PlanConfigModel; isLate: boolean } {
  const service = useBloc((it) => it.getRequired(IPlanRemoteService))
  const bloc = useBloc(() => new ContentBloc(() => service.fetchPlanConfig()))
  const state = useSubject(bloc.contentEmptyState)
  const [isLate, setIsLate] = useState(false)
  if (!isLate && state instanceof EmptyFailure) setIsLate(true)
  useFirstLoad(bloc.contentProgress, () => bloc.load())
  useRecovery(state, () => bloc.load())
  return { config: useSubject(bloc.content), isLate }
}
