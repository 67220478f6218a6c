/*
 * Opens each animation page for a match that has just started and scored, then follows the feed
 * address written in the page to the current state. Page and feed are asked of the same world, so
 * the score must come out the same.
 */
import { expect, test } from 'vitest'
import matchPages from './endpoints/match_pages.ts'
import { ask } from './test_ask.ts'
import { createWorld } from './world.ts'

test.each([
  ['/api2/flash.html', 'football'],
  ['/api3d/flash.html', 'football'],
  ['/api3/bskflash.html', 'basketball'],
  ['/apibsk3d/bskflash.html', 'basketball'],
] as const)('The animation %s follows its match', async (path, sport) => {
  const world = createWorld({})
  const { clock, football, basketball } = world
  clock.set(Date.parse('2026-12-31T12:30:00Z'), 0)
  const match = world[sport].live(clock.now)[0]!
  world[sport].start(match, clock.now)
  if (sport === 'football') football.add(match, clock.now, 'goal', true)
  else basketball.score(match, clock.now, 3, true)

  // These values come back in the page, where the tag must not appear as markup.
  const query = { id: String(match.id), h: '<b>', g: 'A&B' }
  const page = String(await ask(matchPages(world), path, { query, headers: {} }))
  expect(page).not.toContain('<b>')
  // The address is relative to the page's folder. Without its two dots it can be asked for
  // directly.
  const feed = /feed = '\.\.(.*)'/.exec(page)![1]!
  const now = JSON.parse(String(await ask(matchPages(world), feed, { headers: {} })))
  expect(now).toMatchObject({ isRunning: true, score: [sport === 'football' ? 1 : 3, 0] })
})
