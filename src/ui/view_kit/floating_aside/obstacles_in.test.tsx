import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { freeShift } from '#/ui/view_kit/floating_aside/free_shift.ts'
import { obstaclesIn } from '#/ui/view_kit/floating_aside/obstacles_in.ts'

test('what floats covers odds rather than a score, and many scores rather than one button', async () => {
  const line = (content: string) => <p style={{ height: 20, margin: 0 }}>{content}</p>
  mount(
    <div data-testid="tab">
      <button type="button" style={{ display: 'block', height: 40, width: 40 }} aria-label="follow" />
      {[1, 2].map((goals) => (
        <div key={goals}>{line(`${goals}:0`)}</div>
      ))}
      <div data-odds>
        {line('0.91')}
        {line('0.95')}
      </div>
    </div>,
  )
  const tab = page.getByTestId('tab')
  await expect.element(tab).toBeInTheDocument()
  const { top } = tab.element().getBoundingClientRect()
  const shiftIn = (bottom: number) =>
    freeShift(
      { top, bottom: top + 40 },
      obstaclesIn(tab.element(), document.head, () => true),
      {
        top,
        bottom: top + bottom,
      },
    )
  expect(shiftIn(120)).toBeGreaterThan(70)
  expect(shiftIn(80)).toBeGreaterThan(30)
})
