import { expect, it } from 'vitest'
import { freeShift, type Obstacle } from '#/ui/view_kit/floating_aside/free_shift.ts'

const span = (top: number, bottom: number, weight = 1): Obstacle => ({ top, bottom, weight })

it.each([
  ['stays where it covers nothing', [span(300, 340), span(450, 480)], 0],
  ['moves to the nearer side of a control', [span(390, 410)], 10],
  ['moves up if that is nearer', [span(440, 500)], -10],
  ['passes over a gap that is too small', [span(390, 410), span(440, 480)], -60],
  ['keeps within the bounds', [span(380, 580)], -70],
  ['stays if everything else is as bad', [span(0, 800)], 0],
  ['covers what matters less if no place is free', [span(0, 480, 9), span(480, 800)], 80],
])('%s', (_, obstacles, shift) => {
  expect(freeShift(span(400, 450), obstacles, span(100, 600))).toBe(shift)
})
