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

/** The main page of each tab. Two of them carry a name that the home page gives them. */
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

/** Brings the code of the tabs before they are tapped: one after the other, or they would hold up the finger together. */
export async function preloadChannels(channels: readonly HomePageChannel[]): Promise<void> {
  for (const channel of channels) {
    const page = mainPages[channel]('')
    const area = laterAreas.areaOf(RouterPageExt.path(page))
    // One that can't be had yet is asked for again by the tap.
    if (area) await laterAreas.load([area]).catch(() => {})
    await preloadPage(page)
  }
}
