import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** A part of a basketball match. */
export enum PlayPeriod {
  full = 1,
  half = 2,
  section1 = 3,
  section2 = 4,
  section3 = 5,
  section4 = 6,
}

export namespace PlayPeriod {
  export const of = enumLookup<PlayPeriod>(PlayPeriod)
}
