import { Accounts } from './accounts.ts'
import { Clock } from './clock.ts'
import { Codes } from './codes.ts'
import { Disturbances } from './http/disturbances.ts'
import { Basketball } from './season/basketball.ts'
import { Football } from './season/football.ts'

/** All that the endpoints show and change. */
export interface World {
  /** The build settings of the app that is served: addresses, salts, keys. */
  readonly settings: Readonly<Record<string, string>>
  readonly clock: Clock
  readonly accounts: Accounts
  readonly codes: Codes
  readonly disturbances: Disturbances
  readonly football: Football
  readonly basketball: Basketball
}

export function createWorld(settings: Record<string, string>): World {
  const clock = new Clock()
  return {
    settings,
    clock,
    accounts: new Accounts(clock),
    codes: new Codes(),
    disturbances: new Disturbances(),
    football: new Football(),
    basketball: new Basketball(),
  }
}
