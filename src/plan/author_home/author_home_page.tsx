/*
 * Creates the bloc for one author and draws the author's frame around the paged list of plans. The
 * author's content fills the header and also decides what the body holds: the list once the author
 * is there, and the state of the author's load before that. A failure of the author therefore
 * hides the plans, while a failure of the plans leaves the header standing.
 */
import { useReloadForUser } from '#/account/hook/use_reload_for_user.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { Empty } from '#/framework/vq/empty_state.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { SectionHeader } from '#/match/view/section_header.tsx'
import type { PlanAuthorHome } from '#/pages/plan.ts'
import { AuthorHomeBloc } from '#/plan/author_home/author_home_bloc.ts'
import { AuthorPlans } from '#/plan/author_home/author_plans.tsx'
import { PlannerHeader } from '#/plan/author_home/planner_header.tsx'
import { authorHomeTexts } from '#/plan/intl/author_home_texts.ts'
import { IPlanRemoteService } from '#/plan/service/plan_remote_service.ts'
import { FollowPlannerButton } from '#/plan/view/follow_planner_button.tsx'
import { AuthorPage } from '#/ui/view/author/author_page.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { useFirstLoad } from '#/ui/view_kit/refresh/use_first_load.ts'
import { useLoadPrompt } from '#/ui/view_kit/refresh/use_load_prompt.ts'
import { useRecovery } from '#/ui/view_kit/refresh/use_recovery.ts'

/** The page of an author of plans. It shows the plans on sale, and the earlier ones with their results. */
export function AuthorHomePage({ authorId }: ArgumentsOf<typeof PlanAuthorHome>) {
  const texts = useTexts(authorHomeTexts)
  const bloc = useBloc(
    (it) =>
      new AuthorHomeBloc(
        authorId,
        it.getRequired(IPlanRemoteService),
        it.getRequired(ICurrentUserService),
        it.getRequired(IFollowUserService),
      ),
  )
  const showMessage = useLoadPrompt()
  // Loading the first page of plans loads the author too, so the author needs no first load of its
  // own here.
  useFirstLoad(bloc.pagingProgress, () => bloc.reload())
  useReloadForUser(bloc)
  const author = useSubject(bloc.author.content)
  // Covers the author alone and leaves the plans as they are. The load given here has no error
  // callback, whereas the retry button below passes `showMessage`.
  const { shown, retry } = useRecovery(useSubject(bloc.author.contentEmptyState), () => bloc.author.load())
  // `hasNext` may be missing. It then counts as false, which lets `AuthorPlans` say that there are
  // no earlier plans.
  const { emptyState, hasNext = false } = useSubject(bloc.pagingView)
  // There is a single tab and nothing to switch to, so the handler does nothing.
  const tabs = useTabs(['plans'], 'plans', () => {})
  // Stays undefined until the author has loaded. The frame and the header both get this element.
  const button = author && <FollowPlannerButton author={author} isFilled />
  return (
    <AuthorPage
      name={author?.name}
      picture={author?.photo}
      header={author && <PlannerHeader author={author} button={button} />}
      buttons={button}
      tabs={tabs}
    >
      {() =>
        author ? (
          <PagingView
            bloc={bloc}
            top={
              emptyState instanceof Empty && (
                <SectionHeader look="band">{texts.planAuthorHomeEmptyTitle}</SectionHeader>
              )
            }
          >
            {(plans) => <AuthorPlans plans={plans} hasNext={hasNext} />}
          </PagingView>
        ) : (
          <EmptyLayout state={shown} onRetry={() => retry(() => bloc.author.load(showMessage))} />
        )
      }
    </AuthorPage>
  )
}
