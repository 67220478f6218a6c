import type { RouteTable } from '#/framework/vq_router2/router_page.ts'

export const guessRouter: RouteTable = {}
