import { member, optional, page } from '#/framework/vq_router2/page.ts'
import { GuessMainPageType } from '#/guess/type/guess_main_page_type.ts'

/** The home page of the game. Servers open it by its address. */
export const GuessMain = page()('GuessMain', { defaultPageType: optional(member(GuessMainPageType)) })

export const GuessSearchUser = page()('GuessSearchUser')
