/*
 * Tests how pins answer to star wishes. A wish goes out through a subject, the pinned ids are read
 * while its outcome is still open, and then the promise is settled and the ids are read again.
 * Each test starts with a new store, subject and setting, so no pin carries over.
 */
import { beforeEach, expect, test } from 'vitest'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { EventSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import type { FollowWish } from '#/match/follow/match_follow_service.ts'
import { pinFollowed } from '#/match/follow/pin_followed.ts'
import { MatchStickService } from '#/match/service/match_stick_service.ts'

let stick: MatchStickService
let wishes: EventSubject<FollowWish>
let pinsFollowed: boolean

beforeEach(() => {
  stick = new MatchStickService(memoryStorage(), 'pinned')
  wishes = new EventSubject<FollowWish>()
  pinsFollowed = true
  // The callback reads the variable at each wish, so a test can still change the choice after this
  // subscription.
  pinFollowed(wishes, stick, () => pinsFollowed)
})

const pinned = () => stick.stickedScheduleIdsController.value

/** Returns a function that ends the follow or unfollow with the given outcome. */
async function wish(id: number, isFollowed: boolean) {
  // The promise runs its executor at once, so the placeholder is replaced before the wish is sent.
  let resolve = (_isDone: boolean) => {}
  const outcome = new Promise<boolean>((answer) => {
    resolve = answer
  })
  wishes.next({ id, isFollowed, outcome })
  await wait(0)
  return async (isDone: boolean) => {
    resolve(isDone)
    await wait(0)
  }
}

test('a match is pinned with the tap on its star, and a refusal takes that back', async () => {
  const refuse = await wish(3, true)
  expect(pinned()).toEqual([3])
  // A second tap with the same wish shares the outcome of the first.
  const refuseAgain = await wish(3, true)
  // The first refusal unpins 3. The second wish found 3 already pinned and returned before it
  // awaited anything, so its own refusal changes nothing.
  await refuse(false)
  await refuseAgain(false)
  expect(pinned()).toEqual([])
})

test('an unfollowed match is no longer pinned, unless the unfollow fails', async () => {
  stick.stick(3)
  const answer = await wish(3, false)
  expect(pinned()).toEqual([])
  await answer(false)
  expect(pinned()).toEqual([3])
})

test('where the user keeps the two apart, a star pins nothing', async () => {
  pinsFollowed = false
  stick.stick(3)
  await wish(3, false)
  await wish(4, true)
  expect(pinned()).toEqual([3])
})
