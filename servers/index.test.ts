/*
 * Drives the servers over real HTTP and socket connections, the way a client would, and reads the
 * raw replies. Most tests first send orders to `/control/`, which start matches, set the clock or
 * spoil replies, and then look at the feeds. The servers are started once, so orders without an
 * `x-world` header change what the later tests see as well. A disturbance that is ordered but not
 * used up would hit a request of a later test, so each test spends its own or calls
 * `/control/calm`.
 */
import { createVerify } from 'node:crypto'
import { BinaryReader } from '@bufbuild/protobuf/wire'
import { expect, test } from 'vitest'
import { WebSocket } from 'ws'
import { encrypt, publicKey, startServers } from './test_servers.ts'

const settings: Record<string, string> = import.meta.env

const base = await startServers(settings)

const textOf = async (path: string, init?: RequestInit) => (await fetch(base + path, init)).text()
/**
 * Without a form the request has no body at all. With one, `fetch` sets the urlencoded content
 * type itself, from the `URLSearchParams`.
 */
const post = (path: string, form?: Record<string, string>, headers?: Record<string, string>) =>
  fetch(base + path, { method: 'POST', body: form && new URLSearchParams(form), headers })

/** The length-delimited fields of a message, by number. */
function fieldsOf(message: Uint8Array): [number, Uint8Array][] {
  const reader = new BinaryReader(message)
  const fields: [number, Uint8Array][] = []
  // The tag has to be read before the bytes, as both move the reader on. The wire type is ignored,
  // so this works only for messages without varints or fixed-width numbers.
  while (reader.pos < reader.len) fields.push([reader.tag()[0], reader.bytes()])
  return fields
}

test('the server map is signed with the key that the app knows', async () => {
  const reply = await fetch(`${base}/oss/servers.bin?api=1`)
  const { 1: signature, 2: data } = Object.fromEntries(fieldsOf(new Uint8Array(await reply.arrayBuffer())))
  // The signature covers the bytes of field 2 exactly as they were sent, so they are verified
  // before anything in them is decoded.
  expect(createVerify('RSA-SHA1').update(data!).verify(publicKey, signature!)).toBe(true)
  const text = new TextDecoder()
  // Two levels are unpacked: each field of the data is a message again, and its two fields become
  // a pair of name and address.
  const entries = fieldsOf(data!).map(([, item]) => fieldsOf(item).map(([, value]) => text.decode(value)))
  expect(Object.fromEntries(entries)).toMatchObject({ api: `${base}/api`, txt: `${base}/txt` })
})

/** Records of the section, each split into its fields. */
const recordsOf = (section = '') => section.split('!').map((record) => record.split('^'))

// `head` counts the sections that stand before the leagues. `league` and `match` are the numbers
// of fields in one record, and `atLeast` is the smallest number of matches that will do.
test.each([
  { feed: '/txt/phone/schedule_0_0.txt', head: 0, league: 8, match: 54, atLeast: 1000 },
  { feed: '/txt/phone/schedule_1_1.txt', head: 0, league: 8, match: 54, atLeast: 50 },
  { feed: '/txt/phone/schedule_0_2.txt', head: 1, league: 8, match: 54, atLeast: 14 },
  { feed: '/txt/phone/schedule_0_3.txt', head: 1, league: 8, match: 54, atLeast: 30 },
  { feed: '/txt/phone/schedule_0_4.txt', head: 1, league: 8, match: 54, atLeast: 50 },
  { feed: '/txt/phone/lqscore/schedule_0_0.txt', head: 0, league: 4, match: 45, atLeast: 90 },
  { feed: '/apk/phone/lqschedule.aspx?lang=1&type=2', head: 0, league: 4, match: 45, atLeast: 10 },
])(
  '$feed tells whole records, in its language, of matches whose leagues it knows',
  async ({ feed, head, league, match, atLeast }) => {
    const sections = (await textOf(feed)).split('$$')
    // With `head` 1 there are three sections: one in front, then the leagues, then the matches.
    // With `head` 0 there are just the last two.
    expect(sections).toHaveLength(head + 2)
    const [leagues, matches] = sections.slice(head).map(recordsOf)
    // Comparing sets of lengths checks all records at once: a single record with a field too many
    // would add a second length to the set.
    expect(new Set(leagues!.map((record) => record.length))).toEqual(new Set([league]))
    expect(new Set(matches!.map((record) => record.length))).toEqual(new Set([match]))
    expect(matches!.length).toBeGreaterThanOrEqual(atLeast)
    // Field 1 holds the league's number in both kinds of record, so a match can be traced to its
    // league.
    const known = new Set(leagues!.map((record) => record[1]))
    expect(matches!.filter((record) => !known.has(record[1]))).toEqual([])
    // The character is the traditional form, so it must appear in the feeds of language 1 and must
    // be missing from the others.
    expect(sections[head]!.includes('聯')).toBe(/schedule_1|lang=1/.test(feed))
  },
)

test.each([
  { feed: '/txt/phone/goal3.xml', fields: 17 },
  { feed: '/txt/phone/odds/nbaGoal3.xml', fields: 10 },
  { feed: '/txt/phone/odds/ch_nbaGoal3.xml', fields: 15 },
])('$feed gives $fields fields for each match', async ({ feed, fields }) => {
  const found = [...(await textOf(feed)).matchAll(/<m>(.*?)<\/m>/g)].map(
    ([, record]) => record!.split(',').length,
  )
  // An empty feed fails too, since its set would have no length in it.
  expect(new Set(found)).toEqual(new Set([fields]))
})

test('a goal stands in the change feed, in the list and in the matches asked for by number', async () => {
  const [match] = await (await fetch(`${base}/control/football`)).json()
  // The match has to run before it can get a goal, and both orders must be done before the feeds
  // are fetched.
  await post(`/control/football/${match.id}?what=start`)
  await post(`/control/football/${match.id}?what=goal&side=away`)
  const find = (section: string | undefined) => recordsOf(section).find(([id]) => id === String(match.id))
  const change = find(await textOf('/txt/phone/livechange.txt'))!
  expect(change).toHaveLength(22)
  // Field 1 is the state, and fields 4 and 5 are the score, home side first: the goal of the away
  // side gives 0 and 1. The list has the same values in fields 2, 7 and 8.
  expect(change.slice(1, 2).concat(change.slice(4, 8))).toEqual(['1', '0', '1', '', ''])
  const listed = find((await textOf('/txt/phone/schedule_0_0.txt')).split('$$')[1])!
  const asked = (
    await (await post('/apk/phone/schedule.aspx', { lang: '0', matchids: `${match.id},5` })).text()
  ).split('$$')
  expect([listed[2], listed[7], listed[8]]).toEqual(['1', '0', '1'])
  // The answer to a request by number has one section before the leagues, so its matches are in
  // the third.
  expect(asked).toHaveLength(3)
  expect(find(asked[2])?.slice(0, 9)).toEqual(listed.slice(0, 9))
})

test('a login, the token that follows from it, and its end', async () => {
  const login = (password: string) =>
    post('/api/account/validateuser', {
      handset: encrypt('13800000001'),
      password: encrypt(password),
      deviceid: 'd',
    })
  expect(await (await login('wrong')).json()).toMatchObject({ Result: false, Msg: expect.any(String) })
  const { data } = await (await login('kairon123')).json()
  // The phone number comes back masked, and the next check makes sure that the password isn't
  // anywhere in the reply.
  expect(data).toMatchObject({ userId: 1001, handset: '138****0001', week: { Type: 1 }, month: 'null' })
  expect(JSON.stringify(data)).not.toContain('kairon123')

  const userWith = async (token: string) =>
    (
      await fetch(`${base}/api/Account/GetUserBaseInfo?app_token=${encodeURIComponent(encrypt(token))}`)
    ).json()
  // A token joins the user's number, the device, the password and the time it ends, written as
  // year to second. The cases below change one piece at a time: an empty password still passes,
  // but a past time or another password asks for a login.
  expect(await userWith('1001|d|kairon123|20990101000000')).toMatchObject({
    Result: true,
    data: { userId: 1001 },
  })
  expect(await userWith('1001|d||20990101000000')).toMatchObject({ Result: true })
  const refused = { Result: false, Type: 'login' }
  expect(await userWith('1001|d|kairon123|20200101000000')).toMatchObject(refused)
  expect(await userWith('1001|d|old|20990101000000')).toMatchObject(refused)
  expect(await userWith('nonsense')).toMatchObject(refused)
})

test('a code by phone needs the picture of the same session, and each serves once', async () => {
  const picture = await fetch(`${base}/api/account/VerifyImg`)
  // Only the pair before the first semicolon goes back to the server. The attributes after it,
  // such as the path, don't belong in a request.
  const cookie = picture.headers.get('x-set-cookie')!.split(';')[0]!
  const imgcode = (await textOf('/control/code')).toLowerCase()
  const handset = encodeURIComponent(encrypt('+85261234567'))
  const send = async (headers?: Record<string, string>) =>
    (
      await post(
        `/api/account/sendtelloginmessage?handset=${handset}&imgcode=${imgcode}&api=2`,
        undefined,
        headers,
      )
    ).json()
  // The first try has the right picture code but no session. It must not use up the picture, or
  // the second try would fail. The third fails because the second has spent it.
  expect(await send()).toMatchObject({ Result: false })
  expect(await send({ 'x-cookie': cookie })).toMatchObject({ Result: true })
  expect(await send({ 'x-cookie': cookie })).toMatchObject({ Result: false })
  const register = async () =>
    (await post(`/api/account/loginOrRegBySms?handset=${handset}&verifycode=123456&deviceid=d`)).json()
  // The code from the phone creates the account on its first use. The same request again is
  // refused, as the code is gone.
  expect(await register()).toMatchObject({ Result: true, data: { IsNew: true } })
  expect(await register()).toMatchObject({ Result: false })
})

test('replies go wrong when told to, as often as told, and all carry the servers’ time', async () => {
  const path = '/api/Member/GetTicketAboutExpire'
  const disturb = (query: string) => post(`/control/disturb?path=/member/getticketaboutexpire&${query}`)
  // The three disturbances wait in line and are used up in this order, one for each request. The
  // path is matched without regard to case.
  await disturb('how=error')
  await disturb('how=login')
  await disturb('how=fail')
  const error = await fetch(base + path)
  expect([error.status, await error.json()]).toEqual([500, { title: expect.any(String), status: 500 }])
  expect(await textOf(path)).toMatch(/^\{"Result":false,.*"Type":"login"\}$/)
  await expect(fetch(base + path)).rejects.toThrow()

  // With speed 0 the clock stands still, so the header can be compared to the second. The order
  // with an unreadable time is refused and must leave the clock as it was.
  await post('/control/clock?now=2030-05-01T12:00:00Z&speed=0')
  expect((await post('/control/clock?now=soon')).status).toBe(400)
  const reply = await fetch(base + path)
  expect([await reply.text(), reply.headers.get('date')]).toEqual(['0', 'Wed, 01 May 2030 12:00:00 GMT'])
  expect((await fetch(`${base}/api/nothing/here`)).status).toBe(404)
  // A known host type without a fitting endpoint gives 404. An unknown one isn't answered by these
  // servers at all, so the 418 comes from the server around them.
  expect((await fetch(`${base}/src/main.ts`)).status).toBe(418)
})

test('a request that breaks is done when it is called lost, and comes cut off, or a browser would send it again', async () => {
  const path = `/api/account/resetpwd?handset=${encodeURIComponent(encrypt('13800000003'))}`
  for (const how of ['fail', 'lost']) {
    await post(`/control/disturb?how=${how}`)
    // The body is far too big to arrive in one piece with the headers, so the server has to go on
    // reading before it breaks the reply.
    const reply = await post(path, { a: 'b'.repeat(500_000) })
    expect(reply.status).toBe(200)
    await expect(reply.text()).rejects.toThrow()
  }
  await post('/control/disturb?how=portal')
  const portal = await post(path)
  expect([portal.status, await portal.text()]).toEqual([200, expect.stringContaining('<h1>')])
})

// The binary form is an envelope without a payload: byte 8 is the tag of field 1 with status 1,
// byte 18 the tag of field 2, and 6 the length of two characters of three bytes each.
test.each([
  ['/api/Member/GetTicketAboutExpire', 'GET', '{"Result":false,"Msg":"不行"}'],
  ['/api/account/validateuser', 'POST', '{"Result":false,"Msg":"不行"}'],
  ['/api/tool/feedback?Kind=1', 'POST', '不行'],
  ['/api/chat/GetRoomsByMatchId', 'GET', '\b\x01\x12\x06不行'],
  ['/api/chat/SendMessage', 'POST', '\b\x01\x12\x06不行'],
  ['/pcf/bfmatch/api/team/lineup?teamId=64', 'GET', '{"title":"不行","status":400}'],
])('%s refuses in its own form', async (path, method, refusal) => {
  await post('/control/disturb?how=refuse&msg=不行')
  expect(await textOf(path, { method })).toBe(refusal)
})

test('requests hang by a part of their address until that is taken back', async () => {
  await post('/control/disturb?path=/phone/*goal*&how=hang&times=always')
  const isAnswered = async (path: string, withinMs = 10_000) => {
    // A hanging request never ends by itself, so the time limit decides. It is short where no
    // answer is expected, and long elsewhere, so that a slow machine doesn't fail the test.
    try {
      return (await fetch(base + path, { signal: AbortSignal.timeout(withinMs) })).ok
    } catch {
      return false
    }
  }
  const odds = '/txt/phone/odds/ch_nbaGoal3.xml'
  // Asking twice shows that the disturbance isn't used up by the first request.
  expect(await isAnswered(odds, 300)).toBe(false)
  expect(await isAnswered(odds, 300)).toBe(false)
  expect(await isAnswered('/txt/phone/livechange.txt')).toBe(true)
  await post('/control/calm')
  expect(await isAnswered(odds)).toBe(true)

  // The query is matched by a part as well: "panel=d" is found in "panel=dor" but not in
  // "panel=abc".
  await post('/control/disturb?path=/popup&query=panel=d&how=hang&times=always')
  expect(await isAnswered('/api/popup?panel=abc')).toBe(true)
  expect(await isAnswered('/api/popup?panel=dor', 300)).toBe(false)
  await post('/control/calm')
})

test('a busy day and a match that makes no sense come on request', async () => {
  expect(await (await post('/control/football?running=200')).json()).toEqual({ running: 200 })
  const [match] = await (await fetch(`${base}/control/football`)).json()
  await post(`/control/football/${match.id}?what=odd`)
  for (const section of [
    (await textOf('/txt/phone/schedule_0_0.txt')).split('$$')[1],
    await textOf('/txt/phone/livechange.txt'),
  ]) {
    const found = recordsOf(section).filter(([id]) => id === String(match.id))
    // The odd match stands in each feed twice. Its values are traps for a parser: "1e999" becomes
    // Infinity as a number, and "constructor" is a name that plain objects inherit.
    expect(found).toHaveLength(2)
    expect(found[0]).toEqual(expect.arrayContaining(['1e999', '90,1-1;;;;constructor']))
  }
})

test('what a client orders for its own world, no other feels', async () => {
  const [own, other, shared] = [{ 'x-world': 'a' }, { 'x-world': 'b' }, {}] as Record<string, string>[]
  const order = (path: string, headers = own) => post(`/control/${path}`, undefined, headers)
  for (const headers of [own, other, shared]) await order('clock?now=2027-03-06T12:00Z&speed=0', headers)
  // The number comes from the shared world but is used in all three, so the worlds must have this
  // match in common. The last match is taken because earlier tests have changed the first.
  const match = (await (await fetch(`${base}/control/football`)).json()).at(-1)
  await order('clock?forwardMs=60000')
  await order(`football/${match.id}?what=start`)
  await order(`football/${match.id}?what=goal`)
  await order('disturb?how=notFound')

  const look = async (headers?: Record<string, string>) => {
    const reply = await fetch(`${base}/txt/phone/schedule_0_0.txt`, { headers })
    // An error page has no "$$", so the section is undefined, `recordsOf` falls back to an empty
    // text, and no match is found.
    const found = recordsOf((await reply.text()).split('$$')[1]).find(([id]) => id === String(match.id))
    return [reply.status, reply.headers.get('date')?.slice(17, 22), found?.[7]]
  }
  // The other worlds are asked first, to show that they neither feel the disturbance nor use it
  // up. The client's own world then gives 404 once, and after that the goal, a minute later on its
  // clock.
  for (const headers of [other, shared]) expect(await look(headers)).toEqual([200, '12:00', ''])
  expect(await look(own)).toEqual([404, '12:01', undefined])
  expect(await look(own)).toEqual([200, '12:01', '1'])
})

test('a socket that no endpoint answers is refused at once', async () => {
  const socket = new WebSocket(`${base.replace('http', 'ws')}/wss_liveroom/nothing`)
  // The test waits for the error alone. If the server left the socket open without an answer, it
  // would run into its time limit.
  const error = await new Promise((resolve) => socket.on('error', resolve))
  expect(String(error)).toContain('404')
})
