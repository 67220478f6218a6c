import { type ComponentType, createContext, isValidElement, type ReactNode, useContext } from 'react'
import { HostSettingsContext } from '#/framework/vq_router2/entry_content.tsx'
import { preloadScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { type RouterPage, RouterPageExt } from '#/framework/vq_router2/router_page.ts'
import { ScreenBoundary } from '#/framework/vq_router2/screen_boundary.tsx'
import styles from './router_host.module.css'

interface Props {
  page: RouterPage
}

interface ScreenProps extends Props {
  /** Shown if no area of the app has this page. */
  absent?: ReactNode
}

const EmbeddedContext = createContext(false)

/** Whether the screen is a part of another page. Otherwise it needs its own back button. */
export const useIsEmbedded = (): boolean => useContext(EmbeddedContext)

/** Shows the screen of another area inside the current page. */
export function EmbeddedPage(props: Props) {
  return (
    <ScreenBoundary
      fallback={
        <div className={styles.embedded}>
          <div className={styles.loading} />
        </div>
      }
    >
      <EmbeddedContext value>
        <PageScreen {...props} />
      </EmbeddedContext>
    </ScreenBoundary>
  )
}

/**
 * Like `EmbeddedPage`, but for a screen that fills the whole page. Loading and errors then also show on the whole page.
 */
export function PageScreen(props: ScreenProps) {
  const { pageFrame: Frame } = useContext(HostSettingsContext) ?? {}
  const screen = <RegisteredScreen {...props} />
  return Frame ? <Frame path={RouterPageExt.path(props.page)}>{screen}</Frame> : screen
}

/** Loads the code of a page that the user may open next. Has no effect before the area of the page has loaded. */
export async function preloadPage(page: RouterPage): Promise<void> {
  let screen = PageRouter.getRouterHandlerFromPath(RouterPageExt.path(page))?.builder(page)
  // The screen may be inside of frames, whose code is needed too.
  while (isValidElement<{ children?: ReactNode }>(screen)) {
    await preloadScreen(screen.type as ComponentType)
    screen = screen.props.children
  }
}

/** Finds the screen when this is drawn. By then, the area of the screen has loaded. */
function RegisteredScreen({ page, absent }: ScreenProps) {
  const handler = PageRouter.getRouterHandlerFromPath(RouterPageExt.path(page))
  return handler ? handler.builder(page) : absent
}
