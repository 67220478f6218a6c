/*
 * Draws the entrances that apply to the user as a grid of buttons and carries out a tap. The list,
 * its order and its conditions come from the entrances table, and this component supplies the
 * situation they are tested against. A tap runs whatever the entrance defines, one step after the
 * other.
 */
import { refreshUntilKnown } from '#/account/service/refresh_until_known.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { IMembershipService } from '#/core/contract/membership_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { mineTexts } from '#/member/intl/mine_texts.ts'
import { type Entrance, entrances, type Situation } from '#/member/view/mine/entrances.ts'
import styles from './entrance_grid.module.css'

export function EntranceGrid({ user, switches }: Pick<Situation, 'user' | 'switches'>) {
  const texts = useTexts(mineTexts)
  const router = useRouter()
  const loginManager = useService(IUserLoginManager)
  const membershipService = useService(IMembershipService)
  const isAppStore = useService(IAppService).isAppStoreChannel()

  // The order matters: the event is recorded before leaving, and the refresh waits for the
  // navigation, since the data may change on the opened page. Steps that an entrance doesn't
  // define are skipped.
  async function open({ createPage, buy, event, isUserChanged }: Entrance) {
    if (event) UmengEventHelper.addEvent(event)
    if (createPage) await router.navigate(createPage())
    await buy?.(membershipService)
    if (isUserChanged) void refreshUntilKnown(loginManager)
  }
  const situation = { user, switches, isAppStore }
  // An entrance without a condition is shown to every user.
  const shown = entrances.filter(({ isOffered }) => !isOffered || isOffered(situation))
  return (
    <div className={styles.grid}>
      {shown.map((entrance) => {
        // Renamed with a capital letter, because JSX takes a lowercase tag for an HTML element.
        const { title, icon: Icon, badge, getCount } = entrance
        // Entrances without a counter get 0, which hides the number. 99 is shown as it is, 100
        // becomes 99+.
        const count = getCount?.(user) ?? 0
        return (
          <button key={title} type="button" className={styles.entrance} onClick={() => void open(entrance)}>
            <span className={styles.icon}>
              <Icon strokeWidth={1.6} />
              {badge && <i className={styles.badge}>{texts[badge]}</i>}
              {count > 0 && <b className={styles.count}>{count > 99 ? '99+' : count}</b>}
            </span>
            {texts[title]}
          </button>
        )
      })}
    </div>
  )
}
