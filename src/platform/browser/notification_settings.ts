import { askPerson, element, say } from '#/platform/browser/system_sheet.ts'
import { permissions } from '#/platform/permissions.ts'

/** The browser lets a page ask once; after that only the person can change the answer, in the browser itself. */
export async function openNotificationSettings(): Promise<void> {
  const isGranted = await permissions.isGranted('notifications')
  const state = isGranted
    ? say('Notifications are on.', '通知已开启。')
    : say('Notifications are off.', '通知已关闭。')
  const allow = {
    text: say('Allow', '允许'),
    answer: async () => void (await permissions.request('notifications')),
  }
  const done = { text: say('Done', '完成'), answer: async () => {} }
  await askPerson(
    say('Notifications', '通知'),
    [element('p', { textContent: state })],
    isGranted ? [done] : [allow, done],
  )
}
