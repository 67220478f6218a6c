/*
 * Checks on one mounted tree when `ForUsers` keeps its content, builds it anew or shows the
 * invitation.
 */
import { useState } from 'react'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { userJson } from '#/account/test_account.ts'
import { ForUsers } from '#/account/view/for_users.tsx'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'

const user = new ValueSubject<User | undefined>(undefined)
const logIn = (userId: number, yuanbao = 0) => user.next(User.fromJson({ ...userJson, userId, yuanbao }))

/** Goes on showing the user and the coins that it was mounted with. */
const Loaded = () => useState(`of ${user.value?.userId} with ${user.value?.yuanbao}`)[0]

test('what belongs to a user goes with the logout, and outlasts a change of their coins', async () => {
  mount(
    <ForUsers>
      <Loaded />
    </ForUsers>,
    { services: servicesOf([IUserLoginManager, { user }]) },
  )
  const shown = (text: string) => expect.element(page.getByText(text)).toBeVisible()
  await shown('登录后即可获取数据')
  logIn(1)
  await shown('of 1 with 0')
  // The id is the same, so the `key` is too: `Loaded` stays mounted and goes on showing 0 coins
  // though the user now has 5. Id 2 changes the key, and the text is worked out afresh.
  logIn(1, 5)
  await shown('of 1 with 0')
  logIn(2)
  await shown('of 2 with 0')
  user.next(undefined)
  await shown('登录后即可获取数据')
})
