/*
 * Runs the login hooks in a browser against a router and a test account container. `App` tells
 * `RouterHost` whether there is a user, the small pages call the hooks, and `logIn` logs a user in
 * without touching the pages. The tests then read the router's stack, the visible text and the
 * results that `HomePage` collects. The container, router and answers are shared variables, so
 * they are set up anew before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { useLeaveAfterLogin } from '#/account/hook/use_leave_after_login.ts'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { IAccountRemoteService } from '#/account/service/account_remote_service.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { startAccount } from '#/account/test_account.ts'
import { mount } from '#/framework/vq/mount.tsx'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { KqRouterDelegate } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { route } from '#/framework/vq_router2/router_page.ts'
import { Login } from '#/pages/member.ts'

const Home = declarePage()('Home')
const Wallet = declarePage()('Wallet')

let container: ObjectContainer
let router: KqRouterDelegate
const answers: boolean[] = []

function HomePage() {
  const { currentUser, checkAndLogin } = useUserLoginStatus()
  return (
    <button type="button" onClick={() => void checkAndLogin().then((isLogged) => answers.push(isLogged))}>
      {currentUser?.userName ?? 'nobody'}
    </button>
  )
}

function LoginPage({ returnUrl }: { returnUrl?: string }) {
  useLeaveAfterLogin(returnUrl)
  return <p>log in</p>
}

function App() {
  // Subscribing makes a login or logout render `RouterHost` again with the new `isLoggedIn`.
  const user = useSubject(container.getRequired(IUserLoginManager).user)
  return (
    <RouterHost
      router={router}
      isLoggedIn={user !== undefined}
      loginPage={(returnUrl) => <LoginPage returnUrl={returnUrl} />}
      homeLocation="/home"
      failure={() => 'broken'}
    />
  )
}

PageRouter.register({
  ...route(Home, () => <HomePage />),
  ...route(Login, (login) => <LoginPage returnUrl={login?.returnUrl} />),
  ...route(Wallet, () => 'your coins', { isLoggedRequired: true }),
})

const logIn = () =>
  container
    .getRequired(IAccountRemoteService)
    .loginBySms('13800000001', '123456', new AbortController().signal)
const locations = () => router.stack.map(({ location }) => location)

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  container = startAccount({})
  router = new KqRouterDelegate()
  void router.navigatePath('/')
  // Emptied in place, because `HomePage` pushes into this same array.
  answers.length = 0
  mount(<App />, { services: container })
})

test('asking for a login tells whether somebody is logged in afterwards', async () => {
  await page.getByText('nobody').click()
  await expect.element(page.getByText('log in')).toBeVisible()
  // Going back settles the `navigate` promise that `checkAndLogin` awaits. Nobody has logged in,
  // so it answers false.
  router.back()
  await vi.waitFor(() => expect(answers).toEqual([false]))

  await page.getByText('nobody').click()
  await expect.element(page.getByText('log in')).toBeVisible()
  await logIn()
  await vi.waitFor(() => expect(answers).toEqual([false, true]))
  // The button now shows the user's name. With a user present, `checkAndLogin` answers true
  // without opening the login page.
  await page.getByText('a', { exact: true }).click()
  await vi.waitFor(() => expect(answers).toEqual([false, true, true]))
})

test('the login page gives way to the wanted page, and leaves others alone', async () => {
  void router.navigate(new Login({ returnUrl: '/home?channel=9' }))
  // This page covers the login page, so the login has to take out the entry below and not the top
  // one.
  void router.navigatePath('/terms')
  await logIn()
  await vi.waitFor(() => expect(locations()).toEqual(['/', '/terms', '/home?channel=9']))
  // Somebody is still logged in after the refresh, so the wanted page must not be opened a second
  // time.
  await container.getRequired(IUserLoginManager).refreshUser()
  expect(locations()).toHaveLength(3)
})

test('a page that needs a user waits for the login in its place, and closes with the logout', async () => {
  const closed = vi.fn()
  // The promise settles when the page closes, so `closed` tells whether the wallet's entry has
  // survived the login.
  void router.navigate(new Wallet()).then(closed)
  // This login page sits in the wallet's own entry, whose location equals `returnUrl`, so
  // `useLeaveAfterLogin` must not close it.
  await expect.element(page.getByText('log in')).toBeVisible()
  await logIn()
  await expect.element(page.getByText('your coins')).toBeVisible()
  expect(closed).not.toHaveBeenCalled()

  container.getRequired(IUserLoginManager).logout()
  await vi.waitFor(() => expect(locations()).toEqual(['/']))
  // After the logout the wallet's entry must go altogether, rather than fall back to showing the
  // login page.
  await expect.element(page.getByText('log in')).not.toBeInTheDocument()
})
