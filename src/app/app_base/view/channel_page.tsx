import { WithAllAreas } from '#/app/app_base/areas.ts'
import { appBaseTexts } from '#/app/app_base/intl/app_base_texts.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { HomePageChannel } from '#/core/type/home_page_channel.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import styles from './channel_page.module.css'

/** The main page of each tab; like every screen of another area it is found by its name. */
const mainPages: Readonly<Record<HomePageChannel, string>> = {
  [HomePageChannel.score]: '/matchscorescoremain',
  [HomePageChannel.prospect]: '/piazzamain',
  [HomePageChannel.mine]: '/minemain',
  [HomePageChannel.cat]: '/catmain',
  [HomePageChannel.hub]: '/ballhubmain',
}

/** The scores are there at once. */
export function ChannelPage({ channel }: { channel: HomePageChannel }) {
  const page = <MainPage channel={channel} />
  return channel === HomePageChannel.score ? page : <WithAllAreas>{page}</WithAllAreas>
}

function MainPage({ channel }: { channel: HomePageChannel }) {
  const texts = useTexts(appBaseTexts)
  const mainPage = PageRouter.getRouterHandlerFromPath(mainPages[channel])
  if (!mainPage) return <p className={styles.unfinished}>{texts.tabUnfinished}</p>
  const titles: Partial<Record<HomePageChannel, string>> = {
    [HomePageChannel.prospect]: Ioc.getRequired(IAppService).appName,
    [HomePageChannel.cat]: texts.homeTabCat,
  }
  return mainPage.builder({ title: titles[channel] })
}
