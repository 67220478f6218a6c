import { page, text } from '#/framework/vq_router2/page.ts'

/** A chat room, within the page of its match. */
export const MatchChat = page()('MatchChat', { roomId: text })

/** Which sections a tab shows. `name` is that of the service that keeps it. */
export const Personalization = page()('Personalization', { name: text })
