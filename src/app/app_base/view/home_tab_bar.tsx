import { areAllAreasThere } from '#/app/app_base/areas.ts'
import { appBaseTexts } from '#/app/app_base/intl/app_base_texts.ts'
import { TabIcon } from '#/app/app_base/view/tab_icon.tsx'
import { IRedDotService, type RedDotModel } from '#/core/contract/red_dot_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { HomePageChannel } from '#/core/type/home_page_channel.ts'
import { RedDotType } from '#/core/type/red_dot_type.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import bars from '#/ui/theme/bar.module.css'
import styles from './home_tab_bar.module.css'

const noRedDots = new ValueSubject<RedDotModel[]>([])

interface Props {
  channels: readonly HomePageChannel[]
  current: HomePageChannel
  onChoose: (channel: HomePageChannel) => void
}

export function HomeTabBar({ channels, current, onChoose }: Props) {
  const texts = useTexts(appBaseTexts)
  // The red dots come from an area that the first screen doesn't wait for.
  useSubject(areAllAreasThere)
  const redDots = useSubject(Ioc.get(IRedDotService)?.redDotListController ?? noRedDots)
  const isProspectNew = redDots.some(({ type, num }) => type === RedDotType.prospectFollow && num >= 1)
  const names = {
    [HomePageChannel.score]: texts.homeTabScore,
    [HomePageChannel.prospect]: texts.homeTabProspect,
    [HomePageChannel.mine]: texts.homeTabMine,
    [HomePageChannel.cat]: texts.homeTabCat,
    [HomePageChannel.hub]: texts.homeTabHub,
  }
  return (
    <div className={bars.bottomBar} role="tablist">
      {channels.map((channel) => (
        <button
          key={channel}
          type="button"
          role="tab"
          className={bars.bottomBarItem}
          aria-selected={channel === current}
          aria-label={names[channel]}
          onClick={() => onChoose(channel)}
        >
          <span className={styles.icon}>
            <TabIcon channel={channel} />
            {channel === HomePageChannel.prospect && isProspectNew && <span className={styles.redDot} />}
          </span>
          {channel !== HomePageChannel.hub && names[channel]}
        </button>
      ))}
    </div>
  )
}
