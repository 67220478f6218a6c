/*
 * Checks that page arguments survive the way into an address and back, and which texts they
 * refuse. A small page is declared around a single argument, so that reading and writing pass
 * through `page` and `RoutePage` as they do for a real address. Further tests cover the order of
 * several arguments and the errors that the type checker has to report.
 */
import { describe, expect, test } from 'vitest'
import { enumLookup, strictEnumLookup } from '#/framework/vq/enum_lookup.ts'
import {
  type Argument,
  date,
  double,
  flag,
  ids,
  int,
  maybe,
  member,
  model,
  models,
  optional,
  page,
  text,
} from '#/framework/vq_router2/page.ts'
import { RoutePage } from '#/framework/vq_router2/route_page.ts'
import { RouterPageExt } from '#/framework/vq_router2/router_page.ts'

enum Tab {
  live = 0,
  odds = 3,
}
const tab = member({ of: enumLookup<Tab>(Tab) })
/**
 * Unlike `tab`, which gives `undefined` for the unknown number 9, this one throws.
 */
const strictTab = member({ of: strictEnumLookup<Tab>('tab', Tab) })

const team = {
  fromJson(json: unknown) {
    const { name } = json as { name: unknown }
    if (typeof name !== 'string') throw new TypeError('A team needs a name')
    return { name }
  },
  toJson: (team: { name: string }) => ({ name: team.name }),
}
const longId: Argument<bigint> = { read: (text) => BigInt(text!), write: (id) => id }

/** Reads the argument `a` of a page from an address. */
function read(argument: Argument<unknown>, address: string): unknown {
  // Without a "?" there are no arguments at all. The empty object then lets `read` receive
  // `undefined`, as for any absent argument.
  const Page = page()('Page', { a: argument })
  return Page.fromJson(new RoutePage(address).arguments ?? {}).a
}

describe('an argument comes back from its address', () => {
  // `1e300` counts as a whole number, but `toFixed(1)` gives "1e+300" for numbers from 1e21 on.
  // The "+" has to be written as "%2B", because the query reader turns a bare "+" into a space.
  test.each<[Argument<unknown>, unknown, string]>([
    [int, 123, '?a=123'],
    [longId, 9007199254740993n, '?a=9007199254740993'],
    [double, 10, '?a=10.0'],
    [double, -0.25, '?a=-0.25'],
    [double, 0.1 + 0.2, '?a=0.30000000000000004'],
    [double, 1e300, '?a=1e%2B300'],
    [double, 5e-7, '?a=5e-7'],
    [text, '', '?a='],
    [text, 'a b+c&d=?#', '?a=a%20b%2Bc%26d%3D%3F%23'],
    [text, "主队's (*)", "?a=%E4%B8%BB%E9%98%9F's%20(*)"],
    [flag, true, '?a=true'],
    [flag, false, '?a=false'],
    [date, new Date(1704430800000), '?a=1704430800000'],
    [tab, Tab.live, '?a=0'],
    [ids, [5, 7], '?a=%5B5%2C7%5D'],
    [ids, [], '?a=%5B%5D'],
    [model(team), { name: 'Leeds' }, '?a=%7B%22name%22%3A%22Leeds%22%7D'],
    [models(team), [{ name: 'Hull' }], '?a=%5B%7B%22name%22%3A%22Hull%22%7D%5D'],
    [optional(int), 1, '?a=1'],
    [optional(int), undefined, ''],
    [maybe(tab), Tab.odds, '?a=3'],
    [maybe(tab), undefined, ''],
  ])('%o %o', (argument, value, query) => {
    const Page = page()('MatchDetail', { a: argument })
    const opened = new Page({ a: value })
    expect(RouterPageExt.route(opened)).toBe(`/matchdetail${query}`)
    expect(Page.fromJson(new RoutePage(`/matchdetail${query}`).arguments ?? {})).toEqual(opened)
  })
})

/**
 * A unique symbol can't be confused with `false` or `undefined`, which are valid results in other
 * cases.
 */
const refused = Symbol('refused')
// `maybe` swallows only a `SyntaxError`: "many" becomes `undefined`, while 9 is a readable number
// that the strict enumeration itself refuses. `flag` turns an absent text into `false`, but
// `optional(flag)` doesn't pass it on and gives `undefined`.
test.each<[string, Argument<unknown>, string, unknown]>([
  ['no number', int, '?a=many', refused],
  ['no number', int, '', refused],
  ['no number', double, '?a=', refused],
  ['no text', text, '', refused],
  ['no date', date, '?a=today', refused],
  ['no list', ids, '?a=5', refused],
  ['no numbers', ids, '?a=["five"]', refused],
  ['no team', model(team), '?a={}', refused],
  ['a flag in other words', flag, '?a=1', false],
  ['no flag', flag, '', false],
  ['no flag', optional(flag), '', undefined],
  ['an unknown member', tab, '?a=9', undefined],
  ['an unknown member', strictTab, '?a=9', refused],
  ['no member', strictTab, '', refused],
  ['a wrong text', optional(int), '?a=many', refused],
  ['a wrong text', maybe(int), '?a=many', undefined],
  ['a wrong text', maybe(strictTab), '?a=odds', undefined],
  ['an unknown member', maybe(strictTab), '?a=9', refused],
])('%s (%o %s)', (_, argument, query, value) => {
  if (value === refused) expect(() => read(argument, query)).toThrow()
  else expect(read(argument, query)).toBe(value)
})

test('the arguments stand in the order of the declaration; absent ones are left out', () => {
  const MatchDetail = page()('MatchDetail', { matchId: int, tab: maybe(tab), room: maybe(text) })
  const address = (opened: InstanceType<typeof MatchDetail>) => RouterPageExt.route(opened)
  // `room` is given first, but `toJson` follows the declaration, so `matchId` leads. The absent
  // `tab` is written as `undefined` and doesn't appear in the address.
  expect(address(new MatchDetail({ room: 'a', matchId: 7 }))).toBe('/matchdetail?matchId=7&room=a')
  expect(address(new MatchDetail({ matchId: 7, tab: undefined }))).toBe('/matchdetail?matchId=7')
  expect(RouterPageExt.route(new (page()('Home'))())).toBe('/home')
})

test('what is missing or misspelt does not compile', () => {
  const Home = page()('Home')
  const MatchDetail = page<number>()('MatchDetail', { matchId: int, tab: maybe(tab) })
  const Search = page()('Search', { word: optional(text) })
  const compiled = () => [
    new Search(),
    // @ts-expect-error
    new Search({ wort: 'a' }),
    // @ts-expect-error
    new Home({ tab: 1 }),
    // @ts-expect-error
    new MatchDetail(),
    // @ts-expect-error
    new MatchDetail({ tab: Tab.odds }),
    // @ts-expect-error
    new MatchDetail({ matchId: '7' }),
    // @ts-expect-error
    new MatchDetail({ matchId: 7, tap: Tab.odds }),
    // @ts-expect-error
    new MatchDetail({ matchId: 7 }).result satisfies string | undefined,
  ]
  expect(compiled).toBeTypeOf('function')
})
