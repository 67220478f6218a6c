/*
 * Runs bindCard against a table of server answers, with a user held in a ValueSubject. A row gives
 * the answer to the sending, whether a card was bound before, what loading the user again returns,
 * and the result the caller must get. The stubbed manager writes a loaded or changed user into the
 * same subject that bindCard reads, so the test can check the final isBind beside the returned
 * result.
 */
import { expect, test, vi } from 'vitest'
import type { User } from '#/account/model/user.ts'
import type { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { replaceLifeCycle } from '#/platform/test_life_cycle.ts'
import { bindCard } from '#/wallet/bank_card/bind_card.ts'

replaceLifeCycle()

const accepted = new Success(undefined, 'bound')
const refused = new Failure({ message: 'wrong code' })
const lost = new Failure({ error: new TypeError('broken') })
const userWith = (isBind: boolean) => new Success({ userId: 1, isBind } as User)

test.each<[string, Result, boolean, Result<User>, Result]>([
  ['accepted', accepted, false, userWith(true), accepted],
  ['accepted, and then the network is gone', accepted, false, lost, accepted],
  ['refused', refused, false, userWith(false), refused],
  ['without an answer, but bound', lost, false, userWith(true), new Success()],
  ['without an answer, and not bound', lost, false, userWith(false), lost],
  ['a second card without an answer: nobody can tell', lost, true, userWith(true), lost],
])('%s', async (_name, answer, wasBound, then, outcome) => {
  // bindCard reads the old isBind from here before it sends, so the subject must start with the
  // state from before.
  const user = new ValueSubject<User | undefined>(userWith(wasBound).data)
  const loginManager: Partial<IUserLoginManager> = {
    user,
    untilLoginChanges: new AbortController().signal,
    refreshUser: vi.fn(async () => {
      // A failed refresh leaves the subject alone. In the row where the network goes away after an
      // accepted card, isBind can therefore become true only through changeUser.
      if (then instanceof Success) user.next(then.data)
      return then
    }),
    changeUser: (change) => user.next(Object.assign({}, user.value, change)),
  }
  const result = await bindCard(loginManager as IUserLoginManager, async () => answer)
  expect(result).toEqual(outcome)
  // With a second card wasBound alone makes this true, although the outcome is a failure: the
  // first card is still bound.
  expect(user.value?.isBind).toBe(wasBound || outcome instanceof Success)
  // After a failure the user is asked for again.
  expect(loginManager.refreshUser).toHaveBeenCalledTimes(then instanceof Failure ? 2 : 1)
})
