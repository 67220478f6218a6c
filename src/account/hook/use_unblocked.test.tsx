/*
 * Checks that a list filtered by `useUnblocked` follows the block list: first without the service,
 * then with a blocked author, then with nobody blocked.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { useUnblocked } from '#/account/hook/use_unblocked.ts'
import { type BlacklistModel, IBlacklistService } from '#/core/contract/blacklist_service.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'

const news = [
  { title: 'goal', userId: 1 },
  { title: 'spam', userId: 2 },
]

function News() {
  const isShown = useUnblocked<(typeof news)[0]>(BlacklistTargetType.ballPubUser, (item) => item.userId)
  return news.filter(isShown).map(({ title }) => <p key={title}>{title}</p>)
}

test('what somebody has written vanishes when they are blocked, also when the block list comes late', async () => {
  const services = servicesOf()
  mount(<News />, { services })
  const spam = page.getByText('spam')
  await expect.element(spam).toBeVisible()

  // The service is registered only after the list is on screen, so the hook has to pick it up
  // later. Until then nobody counts as blocked.
  const blocked = new ValueSubject<readonly BlacklistModel[]>()
  services.registerSingleton(IBlacklistService, () => ({ blacklists: () => blocked }) as never)
  // Id 2 is the author of 'spam', so that row goes, while 'goal' by user 1 stays.
  blocked.next([{ id: 2, name: 'Spammer' }])
  await expect.element(spam).not.toBeInTheDocument()
  await expect.element(page.getByText('goal')).toBeVisible()
  blocked.next([])
  await expect.element(spam).toBeVisible()
})
