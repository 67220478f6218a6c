import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { type CurrentUser, ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { PersonalHomePageModel } from '#/forum/model/user_models.ts'
import { PersonalHomePageHeader } from '#/forum/personal_homepage/personal_home_page_header.tsx'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'

test('a long name stays on the screen', async () => {
  await page.viewport(320, 600)
  const person = { userId: 1, userName: 'Maximilian_Oberhausener_von_der_Suedkurve', introduction: '' }
  mount(<PersonalHomePageHeader person={person as PersonalHomePageModel} />, {
    services: servicesOf([ICurrentUserService, { user: new ValueSubject({ userId: 1 } as CurrentUser) }]),
  })
  const name = page.getByRole('heading')
  await expect.element(name).toBeVisible()
  expect(name.element().getBoundingClientRect().right).toBeLessThan(320)
})
