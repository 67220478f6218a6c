import { type Clock, chinaTime } from './clock.ts'
import { decrypt } from './crypto.ts'

export interface User {
  readonly userId: number
  password: string
}

export class Accounts {
  private readonly users = new Map<number, User>()
  private readonly clock: Clock

  constructor(clock: Clock) {
    this.clock = clock
  }

  /** Who holds this token, unless it is broken, expired or of an old password. */
  userOf(token: string): User | undefined {
    const [userId, , password, expiry] = (decrypt(token) ?? '').split('|')
    const user = this.users.get(Number(userId))
    const now = chinaTime(this.clock.now)
    // Whoever logged in by code or by another app's account sends no password.
    return user && expiry && expiry > now && (!password || password === user.password) ? user : undefined
  }
}
