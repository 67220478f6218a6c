import { page } from '#/framework/vq_router2/page.ts'

/** The experts' articles, by category or by the authors whom the user follows. Servers open it by its address. */
export const ProspectMain = page()('ProspectMain')
