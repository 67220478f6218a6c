import type { RouterPage } from '#/framework/vq_router2/router_page.ts'

/** One side of a match, as its header shows it. */
export interface Team {
  readonly name: string
  /** Stands after the name: the place in the table. */
  readonly place?: string
  /** The complete address; may be empty. */
  readonly picture: string
  /** Opens with a tap on the team, where there is one. */
  readonly page?: RouterPage
}
