/*
 * Holds what web pages can call, as two tables from method name to function. The bridge looks a
 * name up in them and decides by the table, and for foreign pages also by coveringMethods, whether
 * the sender may call it. A method reads its raw params with the readers, which throw on a wrong
 * shape, and then passes the values to a subject of the bloc, a service or a BallWeb hook. What it
 * returns goes back to the page's callback, and undefined means no answer.
 */
import { IAppService } from '#/core/contract/app_service.ts'
import { IBlacklistService } from '#/core/contract/blacklist_service.ts'
import { IShare } from '#/core/contract/share.ts'
import { fields, flag, integer, list, number, optional, text } from '#/core/json/read_json.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import { maskSecrets } from '#/framework/vq_http/mask.ts'
import { openExternal } from '#/platform/external_links.ts'
import { FloatingWindowHelper } from '#/ui/view/floating_window/floating_window_helper.tsx'
import { isFloating } from '#/ui/view/floating_window/floating_window_model.ts'
import { PageRouterHelper } from '#/ui/view/page_router_helper.ts'
import { showImageViewer } from '#/ui/view_kit/picture/image_viewer.tsx'
import { BallWeb } from '#/ui/web/ball_web.ts'
import type { WebBloc } from '#/ui/web/bloc/web_bloc.ts'
import {
  type AppBarActionModel,
  AppBarActionTargetType,
  AppBarActionType,
  type UserModel,
} from '#/ui/web/bloc/web_models.ts'
import { floatWebPage } from '#/ui/web/float_web_page.ts'

/** The page that calls, and what the calls can do with it. */
export interface CallingPage {
  readonly bloc: WebBloc
  readonly onPop: () => void
  /**
   * Missing if the page has nothing to close this way. closeFlash then does nothing, but still
   * doesn't read its params.
   */
  readonly onCloseFlash?: (value: string | undefined) => void
  /**
   * Used to tell the user when no more windows may float.
   */
  readonly showMessage: (message: string) => void
}

/** Returns the answer for the page's callback. Most methods have none. */
type Method = (page: CallingPage, params: unknown) => unknown

/**
 * Throws for a number outside the enum. One unknown entry thus rejects the whole list: [1, 5]
 * changes nothing, rather than showing only the share entry.
 */
const toAction = strictEnumLookup<AppBarActionType>('action', AppBarActionType)
const toTarget = strictEnumLookup<AppBarActionTargetType>('target', AppBarActionTargetType)

/**
 * Only the list of actions is required. A missing or null target or id becomes undefined, but one
 * of the wrong type rejects the call.
 */
function readActions(params: unknown): AppBarActionModel {
  const { actions, target, id } = fields(params)
  return {
    actions: list(actions).map(toAction),
    target: optional(toTarget)(target),
    id: optional(integer)(id),
  }
}

/**
 * All four fields are required, unlike in most readers here. A user without isFollowed is rejected
 * instead of counting as not followed.
 */
function readUser(params: unknown): UserModel {
  const { id, name, avatarPath, isFollowed } = fields(params)
  return { id: integer(id), name: text(name), avatarPath: text(avatarPath), isFollowed: flag(isFollowed) }
}

/** A missing flag counts as false. */
const isOn = (value: unknown) => optional(flag)(value) ?? false

async function share(params: unknown): Promise<void> {
  const model = fields(params)
  // The names on the left follow the order of the keys, so both lists have to change together.
  const [title, content, url, imgUrl] = ['title', 'content', 'url', 'imgUrl'].map((key) =>
    optional(text)(model[key]),
  )
  const service = Ioc.getRequired(IShare)
  // An address that is present and not empty decides for a link. A missing title is sent as ''
  // because the link's title is always passed.
  if (url) return service.shareLink(url, title ?? '', { description: content, coverUrl: imgUrl })
  // Drops missing and empty parts, so the separator stands only between two real ones: 'A' and 'B'
  // give 'A || B', 'B' alone stays 'B'. If nothing is left, nothing is shared.
  const message = [title, content].filter(Boolean).join(' || ')
  if (message) await service.shareText(message)
}

async function openInBrowser(url = ''): Promise<void> {
  if (!url || (await openExternal(url))) return
  Ioc.getRequired(ILogger).e(`WebBloc - 打开url失败: ${maskSecrets(url)}`)
}

/** The user or thing that a call wants to block. Undefined if the app can't block it. */
function readTarget(params: unknown) {
  // Throws if params is no object, but an unknown type or an id that isn't whole gives undefined,
  // which callers treat as nothing to do.
  const { type, id } = fields(params)
  const targetType = BlacklistTargetType.of(type)
  return targetType && Number.isInteger(id) ? { type: targetType, id: id as number } : undefined
}

/**
 * Throws for an id that isn't whole. The order, sport before id, is that of the follow hooks,
 * because followMatch spreads the pair into their arguments.
 */
function readMatch(params: unknown) {
  const { sportsType, scheduleId } = fields(params)
  return [SportsType.of(sportsType), integer(scheduleId)] as const
}

/** The methods in `openMethods` that cover the page with something. */
export const coveringMethods: readonly string[] = ['share', 'showImageViewer']

/** The methods that every page may call. They only affect the page and the frame around it. */
export const openMethods: Readonly<Record<string, Method>> = {
  onScroll: ({ bloc }, params) => bloc.scrollSubject.next(number(params)),
  getAppInfo: () => Ioc.getRequired(IAppService).toJson(),
  // Null or nothing as params still emits undefined. The bar then shows no title, because a title
  // that was set, even to undefined, replaces the one given when the page was opened.
  setPageTitle: ({ bloc }, params) => bloc.titleSubject.next(optional(text)(params)),
  'navigator.pop': ({ onPop }) => onPop(),
  share: (_, params) => share(params),
  showImageViewer(_, params) {
    // All addresses are checked before the viewer opens, so a single entry that isn't text keeps
    // it shut.
    const { images, initialIndex } = fields(params)
    showImageViewer(list(images).map(text), optional(integer)(initialIndex))
  },
  closeFlash: ({ onCloseFlash }, params) => onCloseFlash?.(optional(text)(params)),
  setHasStatusBar: ({ bloc }, params) => bloc.statusBarSubject.next(isOn(params)),
  setImmediateClose: ({ bloc }, params) => bloc.immediateCloseSubject.next(isOn(params)),
}

/**
 * The methods that only the app's own pages may call. They do things in the user's name, leave the page, or take away
 * the way back.
 */
export const ownMethods: Readonly<Record<string, Method>> = {
  setNoAppBar: ({ bloc }, params) => bloc.noAppBarSubject.next(isOn(params)),
  setDisableGesturePop: ({ bloc }, params) => bloc.disableGesturePopSubject.next(isOn(params)),
  login: ({ bloc }) => bloc.onLogin(),
  logout: () => BallWeb.onLogout?.(),
  // The braces drop the hook's result, so the page gets no answer whatever the hook returns.
  async refreshUser() {
    await BallWeb.onRefreshUser?.()
  },
  browser: (_, params) => openInBrowser(optional(text)(params)),
  async 'navigator.push'(_, params) {
    await PageRouterHelper.navigatePath(text(params))
  },
  // Null clears the actions, and with them the menu and the floating button in the bar.
  setPageActions: ({ bloc }, params) => bloc.actionSubject.next(optional(readActions)(params)),
  // Null takes the user away again, and the bar goes back to the plain title.
  setPageTitleWithUser: ({ bloc }, params) => bloc.userSubject.next(optional(readUser)(params)),
  setUmengEvent: (_, params) => UmengEventHelper.addEventString(text(params)),
  onScreenshot: ({ bloc }) => bloc.screenshotSubject.next(true),

  isPageFloating: ({ bloc }) => isFloating(FloatingWindowHelper.floatingWindowList.value, bloc.route),
  setPageFloating({ bloc, showMessage }, params) {
    const { isSetFloating, title, image } = fields(params)
    // Read before the flag is looked at, so a malformed title or image also stops a window from
    // being removed.
    const window = { title: optional(text)(title), image: optional(text)(image) }
    if (isOn(isSetFloating)) floatWebPage(bloc.route, window, showMessage)
    else FloatingWindowHelper.remove(bloc.route)
  },

  isTargetBlacklist(_, params) {
    const target = readTarget(params)
    // No answer at all tells the page that the target was not understood, while false means that
    // it isn't blocked.
    if (!target) return undefined
    const blocked = Ioc.get(IBlacklistService)?.blacklists(target.type).value
    return blocked?.some(({ id }) => id === target.id) ?? false
  },
  async setTargetBlacklist(_, params) {
    const target = readTarget(params)
    if (!target) return
    const { type, id } = target
    const { isSetBlacklist, ...model } = fields(params)
    const name = optional(text)(model.name)
    const service = Ioc.get(IBlacklistService)
    // Removing needs only the type and the id. Adding also needs a name that isn't empty, and
    // without one the call does nothing.
    if (!isOn(isSetBlacklist)) await service?.removeBlacklist(type, id)
    else if (name) await service?.addBlacklist(type, { id, name, avatar: optional(text)(model.avatar) })
  },

  isMatchFollowing(_, params) {
    const [sport, scheduleId] = readMatch(params)
    return BallWeb.getFollowedMatchIds?.(sport).value?.includes(scheduleId) ?? false
  },
  async followMatch(_, params) {
    // The hook is called apart from BallWeb, so it must not rely on `this`. If it isn't set, the
    // match isn't even read and the call ends quietly.
    const follow = isOn(fields(params).isSetFollowing) ? BallWeb.onFollowMatch : BallWeb.onUnfollowMatch
    await follow?.(...readMatch(params))
  },
}
