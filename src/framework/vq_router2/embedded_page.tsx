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
  /** Shown where no area has the page. */
  absent?: ReactNode
}

const EmbeddedContext = createContext(false)

/** False for a screen that was opened as a page of its own: then it has to bring a way back. */
export const useIsEmbedded = (): boolean => useContext(EmbeddedContext)

/** The screen of another area within this one. */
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

/** The same in place of the whole page, which then also waits and breaks with it. */
export function PageScreen(props: ScreenProps) {
  const { pageFrame: Frame } = useContext(HostSettingsContext) ?? {}
  const screen = <RegisteredScreen {...props} />
  return Frame ? <Frame path={RouterPageExt.path(props.page)}>{screen}</Frame> : screen
}

/** Brings the code of a page that may be opened next, once its area is there. */
export async function preloadPage(page: RouterPage): Promise<void> {
  let screen = PageRouter.getRouterHandlerFromPath(RouterPageExt.path(page))?.builder(page)
  // A part of other pages stands in a frame.
  while (isValidElement<{ children?: ReactNode }>(screen)) {
    await preloadScreen(screen.type as ComponentType)
    screen = screen.props.children
  }
}

/** Looks for the screen only when it is drawn: its area has come by then. */
function RegisteredScreen({ page, absent }: ScreenProps) {
  const handler = PageRouter.getRouterHandlerFromPath(RouterPageExt.path(page))
  return handler ? handler.builder(page) : absent
}
