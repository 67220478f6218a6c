import { Suspense } from 'react'
import { WithAllAreas } from '#/app/app_base/areas.ts'
import { appBaseTexts } from '#/app/app_base/intl/app_base_texts.ts'
import { PageFailure } from '#/app/app_base/view/page_failure.tsx'
import { IAppService } from '#/core/contract/app_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { HomePageChannel } from '#/core/type/home_page_channel.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import { FailureBoundary } from '#/framework/vq_router2/failure_boundary.tsx'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import styles from './channel_page.module.css'

/** The main page of each tab; like every screen of another area it is found by its name. */
const mainPages: Readonly<Record<HomePageChannel, string>> = {
  [HomePageChannel.score]: '/matchscorescoremain',
  [HomePageChannel.prospect]: '/piazzamain',
  [HomePageChannel.mine]: '/minemain',
  [HomePageChannel.cat]: '/catmain',
  [HomePageChannel.hub]: '/ballhubmain',
}

/** One that breaks leaves the others alone. */
export function ChannelPage({ channel }: { channel: HomePageChannel }) {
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
  const mainPage = PageRouter.getRouterHandlerFromPath(mainPages[channel])
  if (!mainPage) return <p className={styles.centre}>{texts.tabUnfinished}</p>
  return mainPage.builder({ title: titleOf(channel, texts.homeTabCat) })
}

/** Two of the pages carry a name that the home page gives them. */
function titleOf(channel: HomePageChannel, cat: string): string | undefined {
  if (channel === HomePageChannel.prospect) return Ioc.getRequired(IAppService).appName
  return channel === HomePageChannel.cat ? cat : undefined
}
