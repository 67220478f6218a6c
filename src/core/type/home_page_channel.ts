import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The tabs of the home page. */
export enum HomePageChannel {
  score = 1,
  prospect = 2,
  mine = 4,
  cat = 9,
  hub = 10,
}

export namespace HomePageChannel {
  export const of = enumLookup<HomePageChannel>(HomePageChannel)
}
