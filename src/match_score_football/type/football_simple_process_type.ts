/*
 * Holds numeric codes for match events and for kinds of goals and cards. Each enum is merged with
 * a namespace whose lookup is built from that same enum.
 */
import { enumLookup } from '#/framework/vq/enum_lookup.ts'

export enum FootballSimpleProcessDataType {
  shoot = 1,
  corner = 2,
  goal = 3,
  card = 4,
}

export namespace FootballSimpleProcessDataType {
  export const of = enumLookup<FootballSimpleProcessDataType>(FootballSimpleProcessDataType)
}

/** The kind of a goal or card. */
export enum FootballSimpleProcessEventType {
  goal = 1,
  redCard = 2,
  yellowCard = 3,
  ownGoal = 8,
  yellowToRedCard = 9,
}

export namespace FootballSimpleProcessEventType {
  export const of = enumLookup<FootballSimpleProcessEventType>(FootballSimpleProcessEventType)
}
