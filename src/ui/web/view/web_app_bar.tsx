/*
 * Draws the bar above a web page and keeps it in step with the page. Calls of the page arrive
 * through the bridge as values in the bloc's subjects, and the parts of the bar subscribe to those
 * they show. In the other direction, buttons call functions of the page by name through the
 * controller. The title, the actions and the user come from the page itself, whereas the host line
 * is taken from the address in the history. The back button steps back within the page or closes
 * it.
 */
import { Ellipsis, PictureInPicture2 } from 'lucide-react'
import type { RefObject } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { fields, optional, text } from '#/core/json/read_json.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { Report } from '#/pages/member.ts'
import type { Web } from '#/pages/web.ts'
import type { WebView } from '#/platform/web_view.ts'
import { webTexts } from '#/ui/intl/web_texts.ts'
import bars from '#/ui/theme/bar.module.css'
import { FloatingWindowHelper } from '#/ui/view/floating_window/floating_window_helper.tsx'
import { isFloating } from '#/ui/view/floating_window/floating_window_model.ts'
import { useBlocking } from '#/ui/view/use_blocking.ts'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import { CustomPopupMenuButton } from '#/ui/view_kit/popup/custom_popup_menu_button.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import type { WebBloc } from '#/ui/web/bloc/web_bloc.ts'
import { AppBarActionType } from '#/ui/web/bloc/web_models.ts'
import { isTrusted } from '#/ui/web/bridge/js_bridge.ts'
import { floatWebPage } from '#/ui/web/float_web_page.ts'
import styles from './web_app_bar.module.css'

type PageOptions = Pick<ArgumentsOf<typeof Web>, 'title' | 'isAppBarClean' | 'isImmediateClose'>

/**
 * The first three options come from the route. They are the starting state, which the page can
 * partly override through the bloc.
 */
interface Props extends PageOptions {
  bloc: WebBloc
  controller: RefObject<WebView | undefined>
  onPop: () => void
  showMessage: (message: string) => void
}

/** How far the page has to scroll until the author's name has left the screen. In pixels. */
const authorHeight = 80

/** Returns a function that calls a function of the web page. It does nothing if the page has no such function. */
function useCallPage(controller: Props['controller']) {
  const logger = useService(ILogger)
  return async (name: string, use?: (answer: unknown) => void) => {
    try {
      // Without a web view the answer is undefined, and `use` still runs with it.
      const answer = await controller.current?.runScript(`${name}()`)
      // Inside the try, so that an answer of the wrong shape, which makes the readers in `use`
      // throw, is logged as well and goes no further.
      use?.(answer)
    } catch (error) {
      logger.e(`A web page has no use for ${name}`, error)
    }
  }
}

/** The bar above a web page, with the back button, a title and the actions that the page offers. */
export function WebAppBar({ title, isAppBarClean, isImmediateClose, ...props }: Props) {
  const { bloc, onPop } = props
  function goBack() {
    // What the page has set wins over the route's option, even if it is false: only a page that
    // has said nothing leaves the choice to isImmediateClose. A clean bar closes in either case.
    const isClosing = isAppBarClean || (bloc.immediateCloseSubject.value ?? isImmediateClose)
    // Leaves the page only if it closes at once or if the bloc could not go back.
    if (!isClosing && bloc.goBack()) bloc.reloadSubject.next(true)
    else onPop()
  }
  // A clean bar has neither title nor actions, but it still names a foreign host.
  if (isAppBarClean) return <AppBar onBack={goBack} title={<ForeignHost bloc={bloc} />} />
  return (
    <AppBar
      onBack={goBack}
      title={
        <span className={styles.heading}>
          <Title {...props} title={title} />
          <ForeignHost bloc={bloc} />
        </span>
      }
      actions={
        <>
          <FloatingWindowButton {...props} />
          <PageActionsButton {...props} />
        </>
      }
    />
  )
}

/** Says whose page it is, unless it is one of ours. A foreign page can choose the title, but not this line. */
function ForeignHost({ bloc }: Pick<Props, 'bloc'>) {
  // Relies on the history never being empty. The last entry is taken as the current address.
  const address = useSubject(bloc.historySubject).at(-1)!
  // isTrusted is also false for an address that can't be parsed, so the second check is needed to
  // keep new URL from throwing below.
  if (isTrusted(address) || !URL.canParse(address)) return null
  return (
    <span className={styles.host}>
      <bdi>{new URL(address).host}</bdi>
    </span>
  )
}

function Title({ bloc, controller, title }: Props & { title?: string }) {
  const texts = useTexts(webTexts)
  const callPage = useCallPage(controller)
  const user = useSubject(bloc.userSubject)
  // At 80 pixels the user is still hidden, at 81 shown. Before the first scroll message the
  // distance counts as 0.
  const isUserShown = (useSubject(bloc.scrollSubject) ?? 0) > authorHeight
  // Only subscribes, so that a new title draws the bar again. The value is read further down,
  // together with hasValue.
  useSubject(bloc.titleSubject)
  if (!user) {
    // Tells a title that was set to undefined from one never set. Only the latter falls back to
    // the title of the route.
    const { hasValue, value } = bloc.titleSubject
    return hasValue ? value : title
  }
  // False becomes undefined so that React leaves the attribute out. The user stays in the tree
  // while hidden.
  return (
    <span className={styles.user} data-hidden={!isUserShown || undefined}>
      <UserPicture path={user.avatarPath} size={24} />
      <span className={styles.name}>{user.name}</span>
      <button type="button" className={styles.follow} onClick={() => void callPage('SetFocus')}>
        {user.isFollowed ? texts.wpTitleUserFollowed : texts.wpTitleFollowUser}
      </button>
    </span>
  )
}

function PageActionsButton({ bloc, controller }: Props) {
  const texts = useTexts(webTexts)
  const router = useRouter()
  const { showMessage } = usePrompt()
  const callPage = useCallPage(controller)
  const model = useSubject(bloc.actionSubject)
  const user = useSubject(bloc.userSubject)
  // There may be no user yet, and then no one to block. The menu entry depends on what this
  // returns.
  const blocking = useBlocking(
    BlacklistTargetType.prospectUser,
    user && { id: user.id, name: user.name, avatar: user.avatarPath },
  )
  // A falsy word keeps an action out of the menu. That holds for floatingWindow, which has a
  // button of its own, and for blocking as long as there is nobody to block.
  const words = {
    [AppBarActionType.share]: texts.wpPopupMenuActionTypeShare,
    [AppBarActionType.report]: texts.wpPopupMenuActionTypeReport,
    [AppBarActionType.prospectUserBlacklist]:
      blocking &&
      (blocking.isBlocked
        ? texts.wpPopupMenuActionTypeBlacklistForCancel
        : texts.wpPopupMenuActionTypeBlacklist),
    [AppBarActionType.floatingWindow]: false,
  }
  // For example, the actions [1, 3] leave only share in the menu, and [3] alone leaves no menu
  // button at all.
  const actions = model?.actions.filter((action) => words[action]) ?? []
  if (actions.length === 0) return null

  function act(action: AppBarActionType) {
    if (action === AppBarActionType.share) void callPage('Share')
    else if (action === AppBarActionType.report) {
      // The id is compared with undefined so that 0 would still count as an id. Without a target
      // or an id the choice has no effect.
      if (model?.target && model.id !== undefined)
        void router.navigate(new Report({ kind: 1, id: BigInt(model.id) }))
    } else void blocking?.change().catch(showMessage)
  }
  return (
    <CustomPopupMenuButton
      width={100}
      label={texts.wpMore}
      items={actions}
      itemBuilder={(action) => words[action]}
      onSelected={act}
    >
      <span className={bars.iconButton}>
        <Ellipsis />
      </span>
    </CustomPopupMenuButton>
  )
}

function FloatingWindowButton({ bloc, controller, showMessage }: Props) {
  const texts = useTexts(webTexts)
  const callPage = useCallPage(controller)
  // Undefined until the page has sent its actions, so the button is missing at first.
  const isOffered = useSubject(bloc.actionSubject)?.actions.includes(AppBarActionType.floatingWindow)
  const isOn = isFloating(useSubject(FloatingWindowHelper.floatingWindowList), bloc.route)
  // Comes after all the hooks, because React needs them to run in the same order on every render.
  if (!isOffered) return null

  // The page is asked for the title only when the window is added, and the window appears once it
  // has answered. If the page lacks the function or doesn't answer with an object, nothing floats.
  // Removing a window doesn't involve the page.
  const float = () =>
    callPage('GetArticleInfo', (article) => {
      const title = optional(text)(fields(article).title)
      floatWebPage(bloc.route, { title, image: bloc.userSubject.value?.avatarPath }, showMessage)
    })
  return (
    <button
      type="button"
      className={`${bars.iconButton} ${styles.float}`}
      aria-label={texts.wpFloatingWindow}
      aria-pressed={isOn}
      onClick={() => (isOn ? FloatingWindowHelper.remove(bloc.route) : void float())}
    >
      <PictureInPicture2 />
    </button>
  )
}
