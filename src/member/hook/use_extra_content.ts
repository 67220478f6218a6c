import type { Result } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { IMemberService } from '#/member/service/member_service.ts'
import { useFirstLoad } from '#/ui/view_kit/refresh/use_first_load.ts'
import { useRecovery } from '#/ui/view_kit/refresh/use_recovery.ts'

/** Loads something that a form shows as soon as it is known. The form works without it until then. */
export function useExtraContent<T>(
  fetch: (memberService: IMemberService) => Promise<Result<T>>,
): T | undefined {
  const bloc = useBloc((it) => new ContentBloc(() => fetch(it.getRequired(IMemberService))))
  const load = () => bloc.load()
  useFirstLoad(bloc.contentProgress, load)
  useRecovery(useSubject(bloc.contentEmptyState), load)
  return useSubject(bloc.content)
}
