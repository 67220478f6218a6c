import { page } from '#/framework/vq_router2/page.ts'

/** The feeds by category, and what the user follows. Servers open it by its address. */
export const ProspectMain = page()('ProspectMain')
