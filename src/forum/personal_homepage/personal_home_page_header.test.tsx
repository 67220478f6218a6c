import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import type { PersonalHomePageModel } from '#/forum/model/user_models.ts'
import { PersonalHomePageHeader } from '#/forum/personal_homepage/personal_home_page_header.tsx'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { IPostService } from '#/post/service/post_service.ts'

test('a long name and the button beside it stay on the screen', async () => {
  await page.viewport(320, 600)
  // The name has no spaces, so a line can't break at one. The cast leaves out the other fields:
  // `isVerify` is then undefined, and no badge is drawn.
  const person = { userId: 1, userName: 'Maximilian_Oberhausener_von_der_Suedkurve', introduction: '' }
  mount(<PersonalHomePageHeader person={person as PersonalHomePageModel} />, {
    services: servicesOf(
      [IUserLoginManager, { user: new ValueSubject<User | undefined>(undefined) }],
      [IFollowUserService, {}],
      [IPostService, { dispose() {} }],
    ),
  })
  // Each role must match a single element, or the locator is ambiguous.
  for (const element of [page.getByRole('heading'), page.getByRole('button')]) {
    await expect.element(element).toBeVisible()
    expect(element.element().getBoundingClientRect().right).toBeLessThanOrEqual(320)
  }
})
