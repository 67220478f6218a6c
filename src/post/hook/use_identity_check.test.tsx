import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { type CurrentUser, ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { useIdentityCheck } from '#/post/hook/use_identity_check.ts'

function Topics() {
  const checkIdentity = useIdentityCheck()
  return (
    <button type="button" onClick={() => void checkIdentity()}>
      publish
    </button>
  )
}
PageRouter.register({
  ...route(declarePage()('Topics'), () => <Topics />),
  ...route(declarePage()('Elsewhere'), () => 'elsewhere'),
})

test('The question about the identity waits for a message to go, and doesn’t follow the user elsewhere', async () => {
  const user = new ValueSubject({ isBindIdNumber: false } as CurrentUser)
  mountAt('/topics', { services: servicesOf([ICurrentUserService, { user }]) })
  const question = page.getByRole('alertdialog')
  const publish = page.getByRole('button', { name: 'publish' })
  const tellOfLogin = () => router.showLayer(() => <p>logged in</p>, { level: 'toast' })

  const message = tellOfLogin()
  await publish.dblClick()
  expect(question.elements()).toHaveLength(0)
  message.close()
  await expect.element(question).toBeVisible()
  router.back()
  await expect.element(question).not.toBeInTheDocument()

  const other = tellOfLogin()
  await publish.click()
  void router.navigatePath('/elsewhere')
  other.close()
  await expect.element(page.getByText('elsewhere')).toBeVisible()
  expect(question.elements()).toHaveLength(0)
})
