/*
 * Shows a row of buttons that lead to other features, and hides the row when none is left to show.
 * The links come from the bloc's `entrances`, and the switches and the known pages decide which of
 * them appear. Loading, filtering and hiding are separate steps, so a change of a switch takes
 * effect without another request.
 */
import { useEffect } from 'react'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { HasContent } from '#/framework/vq/empty_state.ts'
import { Complete } from '#/framework/vq/progress.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useIsKnownPage } from '#/framework/vq_router2/use_is_known_page.ts'
import type { PiazzaItemEntrance } from '#/prospect/model/menu_models.ts'
import type { PiazzaMainBloc } from '#/prospect/piazza/piazza_main_bloc.ts'
import { entranceSwitches, isSwitchedOn } from '#/prospect/type/feature_switches.ts'
import { PageRouterHelper } from '#/ui/view/page_router_helper.ts'
import { PiazzaFuncGuide } from '#/ui/view/piazza_func_guide.ts'
import { useRecovery } from '#/ui/view_kit/refresh/use_recovery.ts'
import { useWhenUnseen } from '#/ui/view_kit/visibility/use_when_unseen.ts'
import styles from './entrance_bar.module.css'

const entranceEvent = '137'

const isWebAddress = (route: string): boolean => /^https?:\/\//i.test(route)

const picture = (path: string) => UrlExt.fillWith(path, url(HttpRequestUrlType.pic))

/** The links on the home tab 广场 that open other features. */
export function EntranceBar({ bloc }: { bloc: PiazzaMainBloc }) {
  const isKnownPage = useIsKnownPage()
  const { content, contentEmptyState, contentProgress } = bloc.entrances
  useRecovery(useSubject(contentEmptyState), () => bloc.entrances.load())
  const all = useSubject(content)
  // Progress is also `Complete` after a failed request. The bar can therefore go away both when no
  // link is left and when none could be loaded.
  const isKnown = useSubject(contentProgress) instanceof Complete
  const hasArticles = useSubject(bloc.pagingEmptyState) instanceof HasContent
  const isOpen = isSwitchedOn(useOpenControl(), entranceSwitches)
  // Pages are looked up by their path alone, so everything from the first `?` or `#` is cut off:
  // `/match?id=5#top` is looked up as `/match`. Web addresses need no page of the app.
  const leadsSomewhere = (route: string) => isWebAddress(route) || isKnownPage(route.replace(/[?#].*/s, ''))
  // Before the first answer `all` is undefined and this list is empty. `isKnown` keeps that state
  // apart from an answer without usable links.
  const entrances = all?.filter(({ type, route }) => isOpen(type) && leadsSomewhere(route)) ?? []
  const bar = PiazzaFuncGuide.piazzaEntranceBar
  // The bar has its place from the start. It only appears or disappears while it is out of sight, so that the articles
  // below don't move while the user reads.
  const isGone = useWhenUnseen(bar, isKnown && entrances.length === 0, hasArticles)
  // An empty list from the server counts as loaded too, since `[]` is truthy. The filtered list
  // plays no part here.
  useEffect(() => {
    if (all) PiazzaFuncGuide.setPiazzaEntrancesLoaded()
  }, [all])

  // The route is the key, so two links shown together must not have the same route.
  return (
    <nav ref={bar} className={styles.bar} data-gone={isGone || undefined} data-waiting={!all || undefined}>
      {!isGone && entrances.map((entrance) => <Entrance key={entrance.route} entrance={entrance} />)}
    </nav>
  )
}

/**
 * The event is sent without waiting for the navigation to end, and it carries the name that the
 * user saw.
 */
function Entrance({ entrance: { name, route, iconUrl, smallIconUrl } }: { entrance: PiazzaItemEntrance }) {
  function open() {
    void PageRouterHelper.navigatePath(route)
    UmengEventHelper.addEventString(entranceEvent, { name })
  }
  return (
    <button type="button" className={styles.entrance} onClick={open}>
      <span className={styles.icon}>
        {iconUrl && <img src={picture(iconUrl)} alt="" />}
        {smallIconUrl && <img className={styles.smallIcon} src={picture(smallIconUrl)} alt="" />}
      </span>
      <span className={styles.name}>{name}</span>
    </button>
  )
}
