import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { serviceKey } from '#/framework/vq/object_container.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { ListedScoreboard } from '#/match_detail/header/listed_scoreboard.tsx'
import type { MatchSport } from '#/match_detail/match_sport.ts'

const live = serviceKey<object>('test.live')
const sport = {
  matches: { live },
  fromListed: ({ match }: { match: { homeScore: number } }) => match.homeScore,
  Scoreboard: ({ header }: { header: number }) => <b>{header} goals</b>,
} as unknown as MatchSport<number>

const match = { homeScore: 0 }
/**
 * Holds the same match object that the tests change, so a new homeScore is in the list without
 * setting the entry again.
 */
const list = new Map([[7, { match }]])
const liveEventListController = new ValueSubject<readonly object[]>([])
const open = (matchId: number, isWanted = true) => {
  const service = { isWanted, freshScheduleOf: (id: number) => list.get(id), liveEventListController }
  const board = (
    <p>
      Match {matchId}
      <ListedScoreboard sport={sport} matchId={matchId} />
    </p>
  )
  mount(board, { services: servicesOf([live, service]) })
}

beforeEach(() => {
  match.homeScore = 1
  // The second test adds match 8, which must not be there at the start.
  list.delete(8)
})

test('The score of the list stands there at once, and follows the list', async () => {
  open(7)
  await expect.element(page.getByText('1 goals')).toBeVisible()
  match.homeScore = 2
  // Changing the object tells nobody; this event makes the board read the list again.
  liveEventListController.next([{}])
  await expect.element(page.getByText('2 goals')).toBeVisible()
})

test('Nothing is claimed of a match that came into the list later, or whose list rests', async () => {
  open(8)
  open(7, false)
  for (const id of [7, 8]) await expect.element(page.getByText(`Match ${id}`)).toBeVisible()
  list.set(8, { match })
  liveEventListController.next([{}])
  // Something that must not appear can't be awaited, so the boards get a moment to draw it
  // wrongly.
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(page.getByText('goals').elements()).toEqual([])
})
