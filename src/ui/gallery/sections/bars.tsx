import { ChevronLeft, House, Search, Star, UserRound } from 'lucide-react'
import { IRedDotService, type RedDotModel } from '#/core/contract/red_dot_service.ts'
import { RedDotType } from '#/core/type/red_dot_type.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { InjectorObjectContainer } from '#/framework/vq/object_container.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { ServicesContext } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import styles from '#/ui/gallery/example.module.css'
import type { Section } from '#/ui/gallery/section.ts'
import bars from '#/ui/theme/bar.module.css'
import buttons from '#/ui/theme/button.module.css'
import { CouponMarketWidget } from '#/ui/view/bar/coupon_market_widget.tsx'
import { HomeTabPage } from '#/ui/view/bar/home_tab_page.tsx'
import { MessageWidget } from '#/ui/view/bar/message_widget.tsx'
import { SearchWidget } from '#/ui/view/bar/search_widget.tsx'

/** The app's real service belongs to the member area, for which the gallery doesn't wait. */
const redDots = new ValueSubject<RedDotModel[]>([])
/**
 * Holds nothing but the service for red dots. A view placed under this container that asks for
 * another service needs that one registered here too.
 */
const services = new InjectorObjectContainer()
services.registerSingleton(IRedDotService, () => ({
  redDotListController: redDots,
  // Neither method touches the list, so it changes only through `redDots.next` in the example for
  // the message button.
  clean() {},
  refresh() {},
}))

const barSection: Section = {
  'bar.module.css': {
    use: 'The looks of a bar that is neither an AppBar nor a TabBar.',
    // The bottom bar has no state. The first entry, 比分, is marked as selected, and taps change
    // nothing. Object keys like these keep the order in which they are written, which gives the
    // order of the tabs.
    Example: () => (
      <>
        <div className={bars.appBar}>
          <button type="button" className={bars.iconButton} aria-label="返回">
            <ChevronLeft />
          </button>
          <h3 className={bars.appBarTitle}>比赛详情</h3>
          <div className={bars.appBarActions}>
            <button type="button" className={bars.iconButton} aria-label="搜索">
              <Search />
            </button>
          </div>
        </div>
        <div className={bars.bottomBar} role="tablist">
          {Object.entries({ 比分: House, 关注: Star, 我的: UserRound }).map(([name, Icon], index) => (
            <button
              key={name}
              type="button"
              role="tab"
              className={bars.bottomBarItem}
              aria-selected={index === 0}
            >
              <Icon />
              {name}
            </button>
          ))}
        </div>
      </>
    ),
  },
  HomeTabPage: {
    use: 'A tab of the home page, with a title and the button for messages. Opened by its address, it has a back button.',
    Example: () => (
      <ServicesContext value={services}>
        <HomeTabPage title="凯朗猫" seenEvent={UmengEventType.catMain}>
          <p>…</p>
        </HomeTabPage>
      </ServicesContext>
    ),
  },
  MessageWidget: {
    use: 'A button for a bar that opens the message centre. It has a dot while there are unread messages.',
    Example: () => {
      // Subscribes to the same subject that the service hands out, so the text of the button and
      // the state of the service can't drift apart.
      const isUnread = useSubject(redDots).length > 0
      // The button swaps the whole list: an empty one becomes a list with a single message entry,
      // and any other becomes empty. It publishes a new array each time and doesn't change the old
      // one.
      return (
        <div className={styles.row}>
          <ServicesContext value={services}>
            <MessageWidget />
          </ServicesContext>
          <button
            type="button"
            className={buttons.text}
            onClick={() => redDots.next(isUnread ? [] : [{ type: RedDotType.message, num: 1 }])}
          >
            {isUnread ? '已读' : '未读'}
          </button>
        </div>
      )
    },
  },
  SearchWidget: {
    use: 'A button for a bar that opens the search for expert articles.',
    Example: () => (
      <div className={styles.row}>
        <SearchWidget />
      </div>
    ),
  },
  CouponMarketWidget: {
    use: 'A button for a bar that opens the shop for coupons.',
    Example: () => (
      <div className={styles.row}>
        <CouponMarketWidget />
      </div>
    ),
  },
}
export default barSection
