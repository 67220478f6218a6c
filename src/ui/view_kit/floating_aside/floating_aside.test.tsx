import { useState } from 'react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { FloatingAside } from '#/ui/view_kit/floating_aside/floating_aside.tsx'

const height = 40
const floatingTop = 300

/**
 * A tap on the bookmaker opens the history of its odds. The button that closes the history lies where 笔记 floats. While
 * the history is closed, odds lie above and below that place.
 */
function Odds() {
  const [isOpen, setIsOpen] = useState(false)
  const at = (top: number) => ({ position: 'absolute', top, height, width: height, margin: 0 }) as const
  return (
    <div style={{ height: floatingTop }}>
      <button type="button" onClick={() => setIsOpen(true)}>
        澳*
      </button>
      {isOpen ? (
        <button type="button" aria-label="关闭" style={at(floatingTop)} onClick={() => setIsOpen(false)} />
      ) : (
        [floatingTop - height, floatingTop + height].map((top) => (
          <p key={top} style={at(top)}>
            0.95
          </p>
        ))
      )}
    </div>
  )
}

test('what floats only moves off a control that a tap has opened, and not before another tap could follow', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  onTestFinished(() => void vi.useRealTimers())
  mount(
    <div style={{ position: 'fixed', inset: 0 }}>
      <Odds />
      <FloatingAside tab={0} className="">
        <div style={{ height }}>笔记</div>
      </FloatingAside>
    </div>,
  )
  const close = page.getByRole('button', { name: '关闭' })
  const aside = `0px ${-height}px`
  const place = () => page.getByText('笔记').element().parentElement!.style.translate
  /** React draws a moment after the timer. */
  const pass = async (ms: number) => {
    await vi.advanceTimersByTimeAsync(ms)
    await new Promise((resolve) => setTimeout(resolve, 50))
  }
  await userEvent.click(page.getByText('澳*'))
  await expect.element(close).toBeInTheDocument()
  await pass(900)
  expect(place()).toBe('0px')
  await pass(100)
  await expect.poll(place).toBe(aside)

  await userEvent.click(close)
  await expect.element(close).not.toBeInTheDocument()
  await pass(2000)
  expect(place()).toBe(aside)
})
