import { appBaseTexts } from '#/app/app_base/intl/app_base_texts.ts'
import { laterAreas } from '#/app/app_base/later_areas.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { HomePageChannel } from '#/core/type/home_page_channel.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { EmbeddedPage, preloadPage } from '#/framework/vq_router2/embedded_page.tsx'
import { type RouterPage, RouterPageExt } from '#/framework/vq_router2/router_page.ts'
import { CatMain } from '#/pages/cat.ts'
import { BallHubMain } from '#/pages/hub.ts'
import { MatchScoreScoreMain } from '#/pages/match_score.ts'
import { MineMain } from '#/pages/member.ts'
import { PiazzaMain } from '#/pages/prospect.ts'

/** The main page of each tab. The home page gives two of them their titles. */
const mainPages: Readonly<Record<HomePageChannel, (appName: string) => RouterPage>> = {
  [HomePageChannel.score]: () => new MatchScoreScoreMain(),
  [HomePageChannel.prospect]: (appName) => new PiazzaMain({ title: appName }),
  [HomePageChannel.mine]: () => new MineMain(),
  [HomePageChannel.cat]: () => new CatMain({ title: currentTexts(appBaseTexts).homeTabCat }),
  [HomePageChannel.hub]: () => new BallHubMain(),
}

export function ChannelPage({ channel }: { channel: HomePageChannel }) {
  const { appName } = useService(IAppService)
  return <EmbeddedPage page={mainPages[channel](appName)} />
}

/**
 * Loads the code of the tabs before they are tapped. It loads one tab after the other: all at once would make the
 * screen respond late to taps.
 */
export async function preloadChannels(channels: readonly HomePageChannel[]): Promise<void> {
  for (const channel of channels) {
    const page = mainPages[channel]('')
    const area = laterAreas.areaOf(RouterPageExt.path(page))
    // If an area can't be loaded now, the tap on its tab asks for it again.
    if (area) await laterAreas.load([area]).catch(() => {})
    await preloadPage(page)
  }
}
