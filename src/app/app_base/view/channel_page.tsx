/*
 * Shows the main page of one home tab. `ChannelPage` wraps it in a failure boundary and a loading
 * view, and `MainPage` inside them turns the channel into a page and looks up its component by
 * path in `PageRouter`. The boundary is outermost, so it also catches an error thrown while the
 * areas are awaited.
 */
import { Suspense } from 'react'
import { WithAllAreas } from '#/app/app_base/areas.ts'
import { appBaseTexts } from '#/app/app_base/intl/app_base_texts.ts'
import { PageFailure } from '#/app/app_base/view/page_failure.tsx'
import { IAppService } from '#/core/contract/app_service.ts'
import { currentTexts, useTexts } from '#/core/intl/texts.ts'
import { HomePageChannel } from '#/core/type/home_page_channel.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { FailureBoundary } from '#/framework/vq_router2/failure_boundary.tsx'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { type RouterPage, RouterPageExt } from '#/framework/vq_router2/router_page.ts'
import { CatMain } from '#/pages/cat.ts'
import { BallHubMain } from '#/pages/hub.ts'
import { MatchScoreScoreMain } from '#/pages/match_score.ts'
import { MineMain } from '#/pages/member.ts'
import { PiazzaMain } from '#/pages/prospect.ts'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import styles from './channel_page.module.css'

/** The main page of each tab. Two of them carry a name that the home page gives them. */
const mainPages: Readonly<Record<HomePageChannel, (appName: string) => RouterPage>> = {
  [HomePageChannel.score]: () => new MatchScoreScoreMain(),
  [HomePageChannel.prospect]: (appName) => new PiazzaMain({ title: appName }),
  [HomePageChannel.mine]: () => new MineMain(),
  // A plain function can't use the hook, so it reads the texts of the moment. `MainPage` calls it
  // at each render, which gives the tab's title in the language in use then.
  [HomePageChannel.cat]: () => new CatMain({ title: currentTexts(appBaseTexts).homeTabCat }),
  [HomePageChannel.hub]: () => new BallHubMain(),
}

/** One that breaks leaves the others alone. */
export function ChannelPage({ channel }: { channel: HomePageChannel }) {
  // This only creates the element. `MainPage` runs later, below the boundary and, except for the
  // scores, below `WithAllAreas`; called directly here, its errors would escape both.
  const page = <MainPage channel={channel} />
  return (
    <FailureBoundary failure={(retry) => <PageFailure onRetry={retry} />}>
      <Suspense fallback={<LoadingPage />}>
        {/* The scores wait for nothing. */}
        {channel === HomePageChannel.score ? page : <WithAllAreas>{page}</WithAllAreas>}
      </Suspense>
    </FailureBoundary>
  )
}

const LoadingPage = () => (
  <div className={styles.centre}>
    <Spinner size={24} />
  </div>
)

function MainPage({ channel }: { channel: HomePageChannel }) {
  const texts = useTexts(appBaseTexts)
  const { appName } = useService(IAppService)
  const page = mainPages[channel](appName)
  // Gives nothing if no registered table has the path; the tab then shows a short text instead of
  // failing.
  const handler = PageRouter.getRouterHandlerFromPath(RouterPageExt.path(page))
  return handler ? handler.builder(page) : <p className={styles.centre}>{texts.tabUnfinished}</p>
}
