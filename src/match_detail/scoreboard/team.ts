import type { RouterPage } from '#/framework/vq_router2/router_page.ts'

/** One side of a match, as the header shows it. */
export interface Team {
  readonly name: string
  /** The team's place in the table. It is shown after the name. */
  readonly place?: string
  /** The whole address of the picture. It may be empty. */
  readonly picture: string
  /** The page that a tap on the team opens. */
  readonly page?: RouterPage
}
