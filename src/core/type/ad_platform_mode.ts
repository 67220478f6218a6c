import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** How the advertising platform for the next advert is chosen: by the time of day, or in turn. */
export enum AdPlatformMode {
  time = 1,
  turn = 2,
}

export namespace AdPlatformMode {
  export const of = enumLookup<AdPlatformMode>(AdPlatformMode)
}
