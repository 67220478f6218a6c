/*
 * Creates the bloc for one match's briefing and hands it to the widget that draws it. The same
 * component serves two places: embedded in another page it renders the widget alone, otherwise it
 * adds a frame whose title names the two teams.
 */
import { CatDetailBloc } from '#/cat/detail/cat_detail_bloc.ts'
import { CatDetailWidget } from '#/cat/detail/cat_detail_widget.tsx'
import { ICatRemoteService } from '#/cat/service/cat_remote_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useIsEmbedded } from '#/framework/vq_router2/embedded_page.tsx'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import type { CatDetail } from '#/pages/cat.ts'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

/** The briefing on a match: a tab of the match's page, or a page of its own. */
export function CatDetailPage({ scheduleId }: ArgumentsOf<typeof CatDetail>) {
  const bloc = useBloc(
    (it) => new CatDetailBloc(it.getRequired(ICatRemoteService), it.getRequired(IAppService), scheduleId),
  )
  // While the bloc has no content yet, the match and with it the frame's title are undefined.
  const match = useSubject(bloc.content)?.match
  // The hooks above must stay before this return, because React needs the same hooks in the same
  // order on each render.
  if (useIsEmbedded()) return <CatDetailWidget bloc={bloc} />
  return (
    <PageFrame title={match && `${match.homeTeam} VS ${match.awayTeam}`}>
      <CatDetailWidget bloc={bloc} />
    </PageFrame>
  )
}
