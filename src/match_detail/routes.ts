import { page, text } from '#/framework/vq_router2/page.ts'

/** A chat room, shown inside the page of its match. */
export const MatchChat = page()('MatchChat', { roomId: text })

/** The page on which the user chooses the sections of a tab. `name` is that of the service that stores the choice. */
export const Personalization = page()('Personalization', { name: text })
