/*
 * Lets two browser contexts share the chat of one match while the test server drops or silences
 * connections, and checks what both of them show. A second test changes rooms quickly and counts
 * open sockets. The server's table of visitors per room serves both: one test reads a single room
 * from it, the other adds up all rooms.
 */
import { type APIRequestContext, expect } from '@playwright/test'
import { test } from './journey.ts'
import { openLoggedIn } from './log_in.ts'
import { matchesOf } from './matches.ts'
import { openApp } from './open_app.ts'

const chatTab = 8

/** A football match with a chat: the address that opens its tab, and the name of its official room. */
async function findChat(request: APIRequestContext) {
  const matches = await matchesOf(request, 'football')
  const { id } = matches.find(({ isHot }) => isHot)!
  // For the match 77 the room is `1-77-0`, which is also its key in the server's table of
  // visitors.
  return { address: `/footballmatchdetail?matchId=${id}&defaultTab=${chatTab}`, room: `1-${id}-0` }
}

test('two people talk, and whatever happens to their connections, each message is there once and in order', async ({
  page,
  browser,
  request,
}) => {
  const { address, room } = await findChat(request)
  const order = (what: string) => request.post(`/control/chat${what}`)
  const visitors = async () => (await (await request.get('/control/chat')).json())[room]

  const guest = await (await browser.newContext()).newPage()
  await openApp(guest, address)
  await openLoggedIn(page, address)
  // Both must be in the room before anything is said, or one could miss the first message.
  await expect.poll(visitors).toBe(2)

  const field = page.getByRole('textbox', { name: '跟大家聊聊' })
  await field.fill('大家好')
  await page.getByRole('button', { name: '发送' }).click()
  await expect(field).toHaveValue('')
  await expect(guest.getByText('大家好', { exact: true })).toHaveCount(1)
  await expect(page.getByText('大家好', { exact: true })).toHaveCount(1)

  async function expectAll(word: string) {
    const all = Array.from({ length: 50 }, (_, index) => `${word} ${index + 1}`)
    for (const it of [page, guest]) {
      // The newest message is awaited first, so the scrolling starts only when the end of the
      // series has come.
      await expect(it.getByText(all.at(-1)!, { exact: true })).toBeVisible()
      const messages = it.getByText(new RegExp(`^${word} \\d+$`))
      // Earlier messages load when the user scrolls up to them. That can replace the first one while it is scrolled to.
      await expect(async () => {
        await messages.first().scrollIntoViewIfNeeded()
        // Comparing the whole list with 1 to 50 finds a gap, a repeated message and a wrong order
        // alike.
        expect(await messages.allTextContents()).toEqual(all)
      }).toPass()
      // The wheel acts on what lies under the mouse, hence the hover. It brings the list back to
      // its end, where the next series will appear.
      await messages.last().hover()
      await it.mouse.wheel(0, 10_000)
    }
  }
  // Not awaited yet: 50 messages at 20 per second take 2.5 s, so the drop ordered after 1 s falls
  // in the middle of them.
  const saying = order(`/${room}?what=say&text=drop&times=50&perSecond=20`)
  await page.waitForTimeout(1000)
  await order('?how=drop')
  await saying
  await expectAll('drop')

  await order('?how=silent')
  await order(`/${room}?what=say&text=silent&times=50`)
  for (const it of [page, guest]) {
    await it.evaluate(() => platformControl?.goToBackground())
    await it.evaluate(() => platformControl?.returnToForeground())
  }
  await expectAll('silent')

  await guest.close()
  await page.goto('/')
  await expect.poll(visitors).toBe(0)
})

test('however fast the rooms change, one socket is open, and none once the match has been left', async ({
  page,
  request,
}) => {
  const { address } = await findChat(request)
  const sockets = async () => {
    const visitors: Record<string, number> = await (await request.get('/control/chat')).json()
    // Rooms with 1, 0 and 0 visitors give 1. The initial 0 covers a table without rooms, where
    // reduce would otherwise throw.
    return Object.values(visitors).reduce((sum, count) => sum + count, 0)
  }
  const tab = page.getByRole('tab', { name: '聊天室' })
  // The current room is pressed and so not among these. The indexes therefore refer to the other
  // rooms and shift after each change.
  const rooms = page.getByRole('button', { name: /聊天室|直播间/, pressed: false })
  await page.clock.install()
  // At first the list of rooms opens by itself, and closes after 5 s.
  const opening = rooms.first().waitFor()
  await openApp(page, address)
  await opening
  await page.clock.runFor(5000)
  await expect(rooms.first()).toBeHidden()
  for (let change = 0; change < 20; change++) {
    await tab.click()
    await rooms.nth(change % 2).click()
  }
  await expect.poll(sockets).toBe(1)
  await page.goBack()
  await expect(page).toHaveURL('/')
  await expect.poll(sockets).toBe(0)
})
