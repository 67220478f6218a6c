/*
 * Draws one button for each channel it is given, in the given order. The bar doesn't hold the
 * choice itself: a tap goes out through onChoose, and the marked tab changes once the parent
 * passes a new current. Its only other inputs are the texts, the set of loaded areas and, once the
 * member area is there, the red dots.
 */
import { TabIcon } from '#/app/app_base/home_tabs/tab_icon.tsx'
import { appBaseTexts } from '#/app/app_base/intl/app_base_texts.ts'
import { laterAreas } from '#/app/app_base/later_areas.ts'
import { IRedDotService } from '#/core/contract/red_dot_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { HomePageChannel } from '#/core/type/home_page_channel.ts'
import { RedDotType } from '#/core/type/red_dot_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import bars from '#/ui/theme/bar.module.css'
import { PiazzaFuncGuide } from '#/ui/view/piazza_func_guide.ts'
import styles from './home_tab_bar.module.css'

interface Props {
  channels: readonly HomePageChannel[]
  /**
   * If this isn't among the channels, no tab is marked as selected.
   */
  current: HomePageChannel
  /**
   * Also called for a tap on the tab that is already chosen; the receiver has to ignore that.
   */
  onChoose: (channel: HomePageChannel) => void
}

export function HomeTabBar({ channels, current, onChoose }: Props) {
  const texts = useTexts(appBaseTexts)
  // The red dot service is not asked for before this area has loaded. That is why the dot is a
  // component of its own: a hook can't be called conditionally inside the bar.
  const hasRedDots = useSubject(laterAreas.loaded).has('member')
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
          <span
            ref={channel === HomePageChannel.prospect ? PiazzaFuncGuide.prospectBarItem : undefined}
            className={styles.icon}
          >
            <TabIcon channel={channel} />
            {channel === HomePageChannel.prospect && hasRedDots && <ProspectRedDot />}
          </span>
          {channel !== HomePageChannel.hub && names[channel]}
        </button>
      ))}
    </div>
  )
}

/** The red dot of the articles' tab. It shows that followed authors have written something new. */
function ProspectRedDot() {
  const redDots = useSubject(useService(IRedDotService).redDotListController)
  // A list with message 3 gives no dot, nor does prospectFollow 0 or an empty list; prospectFollow
  // 1 does.
  const isNew = redDots.some(({ type, num }) => type === RedDotType.prospectFollow && num >= 1)
  return isNew && <span className={styles.redDot} />
}
