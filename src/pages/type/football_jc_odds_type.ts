import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'

/** The two games of the sports lottery on the winner, without and with a handicap. */
export enum FootballJcOddsType {
  spf = 1,
  rf = 0,
}

export namespace FootballJcOddsType {
  export const of = strictEnumLookup<FootballJcOddsType>('lottery game', FootballJcOddsType)
}
