/*
 * Checks that a button which costs something takes no tap until it has been in sight for 700 ms
 * without one. A small shop page shows the button while the price subject holds a price, and a
 * shared mock counts the clicks. Both outlive a test, so the setup resets them, opens the page at
 * price 8 and waits until the button is enabled. From there the tests take the button away or
 * change its price, and tap before and after the wait.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { SpendButton } from '#/ui/view_kit/button/spend_button.tsx'
import { ConfirmDialog } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { finger, middleOf } from '#/ui/view_kit/test_finger.ts'

const Shop = declarePage()('Shop')
/** Undefined until the server has told it. */
const price = new ValueSubject<number | undefined>(undefined)
const onClick = vi.fn()

function Offer() {
  const known = useSubject(price)
  return (
    <div data-testid="shop" style={{ height: 300, overflow: 'auto' }}>
      {known && (
        <SpendButton price={known} onClick={onClick}>
          buy
        </SpendButton>
      )}
      <p style={{ height: 2000 }} />
    </div>
  )
}
PageRouter.register(route(Shop, () => <Offer />))

const button = page.getByText('buy')
const scrollTo = (top: number) => page.getByTestId('shop').element().scrollTo(0, top)

/** Lets the user look at the button long enough. */
async function read() {
  // The countdown starts only when the observer has reported the button. If the clock moved on
  // before that timer exists, the button would stay disabled.
  await vi.waitFor(() => expect(vi.getTimerCount()).toBe(1))
  await vi.advanceTimersByTimeAsync(700)
  await expect.element(button).toBeEnabled()
}

/** Returns how often the button has been clicked by then. */
async function tap(): Promise<number> {
  const spot = middleOf(button.element())
  await finger.down(spot)
  await finger.up()
  return onClick.mock.calls.length
}

beforeEach(async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  onClick.mockClear()
  price.next(8)
  mountAt('/shop')
  await read()
})

// Each case makes the button unread in its own way: it is unmounted, gets a new key from price 9,
// is covered, or is scrolled away.
test.each<[string, leave: () => unknown, comeBack: () => unknown]>([
  ['has just come', () => price.next(undefined), () => price.next(8)],
  ['has got another price', () => price.next(9), () => {}],
  ['was covered by a question', () => void ConfirmDialog.simple('sure?'), () => router.back()],
  ['was out of sight', () => scrollTo(1000), () => scrollTo(0)],
])('a hasty tap spends nothing on a button that %s', async (_, leave, comeBack) => {
  expect(await tap()).toBe(1)
  leave()
  // A removed button leaves an empty list, which passes just as a disabled one does.
  await expect.poll(() => button.elements().some((it) => it.matches(':enabled'))).toBe(false)
  comeBack()
  await expect.element(button).toBeDisabled()
  expect(await tap()).toBe(1)
  await read()
  // The page itself takes no taps either for a moment after a question.
  await expect.poll(tap).toBe(2)
})

test('hasty taps in a row never add up to a payment', async () => {
  price.next(9)
  await vi.waitFor(() => expect(vi.getTimerCount()).toBe(1))
  // Four taps 600 ms apart span 2400 ms, but each restarts the countdown of 700 ms, so none gets
  // through.
  for (let count = 0; count < 4; count++) {
    await vi.advanceTimersByTimeAsync(600)
    expect(await tap()).toBe(0)
  }
  await read()
  expect(await tap()).toBe(1)
})
