/*
 * Checks the path from the publish button through login and identity check to the page for a new
 * topic, and what happens if the user gives up. The pages on that path are plain texts, so a test
 * can see where it is. Logging in or proving an identity is played by sending a new user to the
 * shared subject before going back.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { userJson } from '#/account/test_account.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { CommunityMain, CommunityPublishTopic } from '#/forum/routes.ts'
import { PublishButton } from '#/forum/view/publish_button.tsx'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { IdentifyVerification, Login } from '#/pages/member.ts'

const onPublished = vi.fn()
PageRouter.register({
  ...route(CommunityMain, () => <PublishButton ballPubId={3} onPublished={onPublished} />),
  ...route(CommunityPublishTopic, ({ ballPubId }) => `write for ${ballPubId}`),
  ...route(Login, () => 'log in'),
  ...route(IdentifyVerification, () => 'identify'),
})

/**
 * No user means logged out. Both account services read this one subject.
 */
const user = new ValueSubject<User | undefined>(undefined)
const somebody = (IsBindIdNumber: boolean) => User.fromJson({ ...userJson, IsBindIdNumber })
const shown = (text: string) => expect.element(page.getByText(text))
const button = page.getByRole('button', { name: '发表话题' })

// Mocks and user outlive a single test, so both are reset before the page is mounted again.
beforeEach(() => {
  vi.resetAllMocks()
  user.next(undefined)
  const home = '/communitymain'
  mountAt(home, {
    services: servicesOf([IUserLoginManager, { user }], [ICurrentUserService, { user }]),
  })
})

test('one tap leads through the login and the identity check to the new topic', async () => {
  await button.click()
  await shown('log in').toBeVisible()
  // The user has to change before the login page closes, because the button then goes on with
  // whoever is logged in.
  user.next(somebody(false))
  router.back()
  await page.getByRole('button', { name: '确认' }).click()
  await shown('identify').toBeVisible()
  user.next(somebody(true))
  router.back()
  await shown('write for 3').toBeVisible()
  // The value true becomes the result of navigate in the button, and only a truthy result calls
  // onPublished.
  router.pop(true)
  await expect.poll(() => onPublished).toHaveBeenCalledOnce()
})

test('a user who gives up on the way stays on the page, and can try again', async () => {
  await button.click()
  await shown('log in').toBeVisible()
  // Goes back with nobody logged in, which ends the attempt before the identity check.
  router.back()
  await expect.element(button).toBeVisible()
  user.next(somebody(false))
  await button.click()
  await page.getByRole('button', { name: '取消' }).click()
  // The second attempt shows that a cancelled one doesn't leave the button blocked, though it runs
  // only one at a time.
  await button.click()
  await page.getByRole('button', { name: '取消' }).click()
  await expect.element(button).toBeVisible()
  expect(onPublished).not.toHaveBeenCalled()
})
