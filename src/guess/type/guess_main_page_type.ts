import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The tabs of the game's home page. */
export enum GuessMainPageType {
  hot = 1,
  game = 2,
  ranking = 3,
  follow = 4,
}

export namespace GuessMainPageType {
  export const of = enumLookup<GuessMainPageType>(GuessMainPageType)
}
