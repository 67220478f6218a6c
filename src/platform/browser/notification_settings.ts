import { askPerson, element, say } from '#/platform/browser/system_sheet.ts'
import { permissions } from '#/platform/permissions.ts'

/**
 * Shows whether notifications are allowed, and asks for the permission if they aren't. A browser only lets a page ask
 * once. After that, the user has to change the settings of the browser.
 */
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
