/*
 * Joins the router to React: `RouterHost` draws the pages, and this component tells it who is
 * logged in, where home is, and what to show for login, for waiting and for errors.
 */
import { useLayoutEffect } from 'react'
import { Home } from '#/app/app_base/router.tsx'
import { PageFailure } from '#/app/app_base/view/page_failure.tsx'
import { isPageAwaited, WithArea } from '#/app/app_base/view/with_area.tsx'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { connectRouter } from '#/framework/vq_router2/connect_router.ts'
import { PageScreen } from '#/framework/vq_router2/embedded_page.tsx'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { getPath } from '#/framework/vq_router2/router_page.ts'
import { Login } from '#/pages/member.ts'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

const homeLocation = getPath(Home)

/**
 * Stands outside the component, so the host gets the same function at each render.
 */
const loginPage = (returnUrl: string) => <PageScreen page={new Login({ returnUrl })} />

export function Application() {
  const user = useSubject(useService(ICurrentUserService).user)
  // Runs once per mount and before the browser paints. What `connectRouter` returns goes to React
  // as the cleanup; in development, `StrictMode` connects, cleans up and connects again.
  useLayoutEffect(() => connectRouter(router, homeLocation), [])
  return (
    <RouterHost
      isLoggedIn={user !== undefined}
      loginPage={loginPage}
      homeLocation={homeLocation}
      pageFrame={WithArea}
      isPageAwaited={isPageAwaited}
      errorFrame={PageFrame}
      failure={(retry) => <PageFailure onRetry={retry} />}
    />
  )
}
