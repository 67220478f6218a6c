import type { Fixture } from '../season/calendar.ts'
import type { Names } from '../season/names.ts'

/** The stages of the cups in both sports. The feeds number them from 1. */
export const cupStages: readonly { readonly stage: Fixture['stage']; readonly names: Names }[] = [
  { stage: 'group', names: ['小组赛', '小組賽', 'Groups'] },
  { stage: 'quarter', names: ['四分之一决赛', '四分之一決賽', 'Quarter-finals'] },
  { stage: 'semi', names: ['半决赛', '半決賽', 'Semi-finals'] },
  { stage: 'final', names: ['决赛', '決賽', 'Final'] },
]

export const groupNames = ['A', 'B', 'C', 'D']
/** How many teams of each group reach the knock-out. */
export const goOn = 2
