/*
 * Checks how `User` reads server JSON, writes it for storage and prints it for logs. The reading
 * cases lay a few members over the valid `userJson`, so that a result depends on those members
 * alone.
 */
import { expect, test } from 'vitest'
import { User } from '#/account/model/user.ts'
import { userJson } from '#/account/test_account.ts'
import { AuthorType } from '#/account/type/author_type.ts'
import { NearKickoffApplyStatus } from '#/account/type/near_kickoff_apply_status.ts'

const rank = { Type: 1, winRate: 1, bonus: 3, bonusRate: 1.5, bonusRank: '8', winRank: '12' }

test.each<[json: object, user: Partial<User>]>([
  [{}, { couponNum: 0, isVip: false, week: undefined }],
  [
    { yuanbao: 10, IsVip: null, handset: null },
    { yuanbao: 10, isVip: false, handset: '' },
  ],
  [
    { CloseAdTime: '86', VipEndTime: 86 },
    { closeAdTime: 86, vipEndTime: 86 },
  ],
  [
    { CloseAdTime: 'soon', VipEndTime: 12.5 },
    { closeAdTime: undefined, vipEndTime: undefined },
  ],
  [
    { onSpotStatus: 2, writerState: 1 },
    { nearKickoffApplyStatus: NearKickoffApplyStatus.applying, authorType: AuthorType.prospect },
  ],
  [
    { onSpotStatus: 4, writerState: 2 },
    { nearKickoffApplyStatus: undefined, authorType: undefined },
  ],
  [{ coinList: ['a', 'b'] }, { coinList: ['a', 'b'] }],
  [
    { week: {}, month: rank },
    { week: undefined, month: expect.objectContaining({ type: 1, winRank: '12' }) },
  ],
])('%j is read, kept and read back', (json, expected) => {
  const user = User.fromJson({ ...userJson, ...json })
  expect(user).toMatchObject(expected)
  // The detour through a JSON string is what storing does to a user. Members without a value must
  // come back undefined, `week` included, although a plain null for `week` is refused below.
  expect(User.fromJson(JSON.parse(JSON.stringify(user.toJson())))).toEqual(user)
})

// The spread also copies undefined, so `desc: undefined` hides the valid text and stands for an
// absent member.
test.each([
  { userId: '1001' },
  { userName: null },
  { desc: undefined },
  { week: null },
  { week: { Type: 1 } },
  { coinList: [1] },
  { IsVip: 1 },
])('%j is no user', (json) => {
  expect(() => User.fromJson({ ...userJson, ...json })).toThrow()
})

test('a log contains neither the phone number nor the push id', () => {
  const line = `${User.fromJson(userJson)}`
  expect(line).toContain('userId: 1001')
  // The user id 1001 in the line doesn't match `0001`, so it can't trip this check.
  expect(line).not.toMatch(/0001|push-id/)
})
