/*
 * Declares the welcome page and the home page and ties each to its component, in the table that
 * `configureProgram` registers.
 */
import { HomePage } from '#/app/app_base/home_page/home_page.tsx'
import { WelcomePage } from '#/app/app_services/welcome/welcome_page.tsx'
import { page } from '#/framework/vq_router2/page.ts'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'

export const Welcome = page()('Welcome')
export const Home = page()('Home')

export const ballAppRouter: RouteTable = {
  ...route(Welcome, WelcomePage),
  ...route(Home, HomePage),
}
