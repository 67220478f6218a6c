import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { Failure, Success } from '#/framework/vq/result.ts'
import { TestRoom } from '#/match_detail/chat/test_room.ts'
import type { LifeCycleState } from '#/platform/life_cycle.ts'
import type { Listeners } from '#/platform/listeners.ts'
import { replaceLifeCycle } from '#/platform/test_life_cycle.ts'

let room: TestRoom
let lifeCycle: Listeners<LifeCycleState>
let network: EventTarget

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms)
const texts = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, at) => `${from + at}`)
const sayAll = (from: number, to: number) => texts(from, to).map((text) => room.say(text, 9))

beforeEach(() => {
  vi.useFakeTimers({ now: 1_700_000_000_000 })
  lifeCycle = replaceLifeCycle()
  network = new EventTarget()
  vi.stubGlobal('addEventListener', network.addEventListener.bind(network))
  vi.stubGlobal('removeEventListener', network.removeEventListener.bind(network))
  room = new TestRoom()
})
afterEach(() => {
  room.bloc.dispose()
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

describe('Every message is there once, in order,', () => {
  test.each([
    ['after a short gap', 50, 12],
    ['after a gap in which all that was there has left the history', 10, 31],
  ])('%s', async (_, historyLength, firstShown) => {
    room.historyLength = historyLength
    sayAll(12, 20)
    room.enter()
    await pass(100)
    room.sockets[0]?.drop()
    sayAll(21, 40)
    room.historyMs = 300
    await pass(1100)
    // These messages come before the history has arrived.
    sayAll(41, 45)
    expect(room.shown?.at(-1)).toBe('45')
    await pass(300)
    expect(room.shown).toEqual(texts(firstShown, 45))
  })

  test.each([
    ['app', () => lifeCycle.tell('resumed')],
    ['network', () => network.dispatchEvent(new Event('online'))],
  ])('when a silent socket is replaced on the return of the %s', async (_, comeBack) => {
    room.enter()
    await pass(100)
    sayAll(1, 5)
    room.isSilent = true
    sayAll(6, 9)
    await pass(60_000)
    expect(room.shown).toEqual(texts(1, 5))
    room.isSilent = false
    comeBack()
    await pass(100)
    sayAll(10, 11)
    expect(room.shown).toEqual(texts(1, 11))
    expect(room.openSockets).toBe(1)
  })

  test('when the history fails at first, without what was recalled meanwhile', async () => {
    const [, second] = sayAll(1, 3)
    room.enter()
    await pass(100)
    room.sockets[0]?.drop()
    sayAll(4, 5)
    room.isHistoryFailing = true
    await pass(1500)
    sayAll(6, 6)
    room.isHistoryFailing = false
    room.historyMs = 500
    await pass(800)
    room.recall(second!)
    await pass(1000)
    expect(room.shown).toEqual(['1', ...texts(3, 6)])
  })
})

test('Connects again in growing pauses, with a token of that moment, and tells of one failure', async () => {
  room.enter()
  await pass(100)
  room.network = 'down'
  room.sockets[0]?.drop()
  await pass(100_000)
  const times = room.sockets.map(({ claims }) => claims.iat - 1_700_000_000)
  expect(times).toEqual([0, 1, 3, 7, 15, 31, 61, 91])
  expect(room.failures).toEqual(['网络请求失败，请稍后重试'])
  room.network = 'hanging'
  network.dispatchEvent(new Event('online'))
  await pass(15_000)
  room.network = 'up'
  expect(room.openSockets).toBe(0)
  await pass(1100)
  expect(room.sockets).toHaveLength(10)
  expect(room.openSockets).toBe(1)
})

test('In the background a lost socket is left alone until the app returns, but not beside another app', async () => {
  room.enter()
  await pass(100)
  lifeCycle.tell('inactive')
  room.sockets[0]?.drop()
  await pass(1100)
  expect(room.openSockets).toBe(1)
  lifeCycle.tell('paused')
  room.sockets[1]?.drop()
  network.dispatchEvent(new Event('online'))
  await pass(600_000)
  expect(room.sockets).toHaveLength(2)
  lifeCycle.tell('resumed')
  await pass(100)
  expect(room.openSockets).toBe(1)
})

test.each([0, 3, 7, 12, 50, 2000])('Leaving after %i ms leaves no open socket', async (ms) => {
  room.enter()
  await pass(ms)
  room.bloc.dispose()
  lifeCycle.tell('resumed')
  network.dispatchEvent(new Event('online'))
  await pass(60_000)
  expect(room.openSockets).toBe(0)
  expect(room.sockets.length).toBeLessThanOrEqual(1)
})

test('The moderators take messages away or put a reason in their place', async () => {
  sayAll(1, 3)
  room.say('tip')
  const unfit = room.say('unfit', 5)
  room.enter()
  await pass(100)
  const republished = vi.fn()
  room.bloc.content.subscribe(republished)
  await pass(0)
  room.tell({ case: 'recallEvent', value: { messageId: 1n } })
  room.tell({ case: 'clearUserEvent', value: { userId: 1 } })
  room.tell({ case: 'redPacketUpdates', value: {} })
  room.sockets[0]?.bring(new Uint8Array([255, 255]))
  await pass(0)
  expect(republished).toHaveBeenCalledTimes(1)

  room.tell({ case: 'messageAuditRejectedEvent', value: { messageId: unfit.id, reason: 'advertising' } })
  expect(room.shown).toEqual(['1', '2', '3', 'tip', 'advertising'])
  lifeCycle.tell('resumed')
  await pass(100)
  expect(room.shown?.at(-1)).toBe('advertising')
  room.tell({ case: 'clearUserEvent', value: { userId: 9 } })
  expect(room.shown).toEqual(['tip', 'advertising'])
  room.tell({ case: 'clearAllEvent', value: {} })
  expect(room.shown).toEqual(['tip'])
})

test('What the moderators took away while the user was away is gone, also far above the latest messages', async () => {
  room.historyLength = 10
  room.enter()
  await pass(100)
  const early = sayAll(1, 20)
  room.say('tip')
  const late = sayAll(21, 25)
  room.sockets[0]?.drop()
  for (const message of [...early, ...late]) room.recall(message)
  sayAll(26, 27)
  room.historyMs = 300
  await pass(1100)
  // The history doesn't have this message yet.
  sayAll(28, 28)
  await pass(300)
  expect(room.shown).toEqual(['tip', ...texts(26, 28)])
})

test('A recalled text does not come back with the late answer to its sending', async () => {
  room.logIn(7)
  room.enter()
  await pass(100)
  room.answerMs = 3000
  void room.bloc.sendMessage('mine')
  await pass(1000)
  expect(room.shown).toEqual(['mine'])
  room.tell({ case: 'clearUserEvent', value: { userId: 7 } })
  await pass(3000)
  expect(room.shown).toEqual([])
})

test('If the socket brings nothing after a text by the user, another one brings what is missing', async () => {
  room.logIn(7)
  room.enter()
  await pass(100)
  void room.bloc.sendMessage('heard')
  await pass(10_000)
  expect(room.sockets).toHaveLength(1)
  room.isSilent = true
  sayAll(1, 3)
  void room.bloc.sendMessage('unheard')
  await pass(4900)
  expect(room.shown).toEqual(['heard', 'unheard'])
  await pass(200)
  expect(room.shown).toEqual(['heard', ...texts(1, 3), 'unheard'])
  expect(room.openSockets).toBe(1)
})

test('A text is sent once and shown once, and a refusal is handed to the view', async () => {
  room.enter()
  await pass(100)
  expect(await room.bloc.sendMessage('nobody')).toBeUndefined()
  room.logIn(7)
  const [sent, doubled] = [room.bloc.sendMessage(' hi '), room.bloc.sendMessage(' hi ')]
  expect(room.bloc.isSending.value).toBe(true)
  await pass(100)
  expect([await doubled, room.shown]).toEqual([undefined, [' hi ']])
  expect(await sent).not.toBeInstanceOf(Failure)

  room.refusal = new Failure({ message: '禁言中' })
  const refused = room.bloc.sendMessage('again')
  await pass(100)
  expect(await refused).toBe(room.refusal)
  expect([room.shown, room.bloc.isSending.value]).toEqual([[' hi '], false])
})

test('A text whose answer overtakes what others said before stands below that', async () => {
  room.logIn(7)
  room.enter()
  await pass(100)
  room.isSilent = true
  const before = room.say('before', 9)
  void room.bloc.sendMessage('mine')
  await pass(100)
  expect(room.shown).toEqual(['mine'])
  room.isSilent = false
  room.tell({ case: 'message', value: before })
  expect(room.shown).toEqual(['before', 'mine'])
})

test('A text whose answer is lost is not sent again once it is in the room', async () => {
  const arrived: string[] = []
  room.bloc.textArrived.subscribe((text) => arrived.push(text))
  const send = async (text: string, ms: number) => {
    const result = room.bloc.sendMessage(text)
    await pass(ms)
    return await Promise.race([result, 'waiting'])
  }
  room.logIn(7)
  room.enter()
  await pass(100)
  room.isAnswerLost = true
  expect(await send('told by the socket', 10)).toBeInstanceOf(Success)
  expect(await send('told by the socket', 10)).toBeInstanceOf(Success)

  room.isSilent = true
  room.isHistoryFailing = true
  expect(await send('told by nobody', 14_000)).toBe('waiting')
  await pass(1000)
  expect(await send('told by nobody', 100)).toBeInstanceOf(Failure)
  room.isHistoryFailing = false
  expect(await send('told by nobody', 100)).toBeInstanceOf(Success)

  room.isHistoryFailing = true
  expect(await send('told later', 15_000)).toBeInstanceOf(Failure)
  room.isHistoryFailing = false
  room.isSilent = false
  lifeCycle.tell('resumed')
  await pass(100)
  const all = ['told by the socket', 'told by the socket', 'told by nobody', 'told later']
  expect([room.shown, arrived]).toEqual([all, all])
})

test('An old text is never taken for one that was sent before the room had loaded', async () => {
  room.logIn(7)
  room.say('come on', 7)
  room.refusal = new Failure({ message: 'offline', error: new Error('offline') })
  room.historyMs = 1000
  room.enter()
  const arrived: string[] = []
  room.bloc.textArrived.subscribe((text) => arrived.push(text))
  const sent = room.bloc.sendMessage('come on')
  await pass(2000)
  expect([await sent, arrived]).toEqual([room.refusal, []])
})

test('A text does not wait until the room has loaded', async () => {
  room.logIn(7)
  room.historyMs = 10_000
  room.enter()
  const sent = room.bloc.sendMessage('early')
  await pass(100)
  expect(await Promise.race([sent, 'waiting'])).toBeInstanceOf(Success)
  await pass(10_000)
  expect(room.shown).toEqual(['early'])
})

test('What one user could not send is sent when the next user says the same', async () => {
  room.say('come on', 8)
  room.logIn(7)
  room.enter()
  await pass(100)
  room.refusal = new Failure({ message: 'offline', error: new Error('offline') })
  void room.bloc.sendMessage('come on')
  await pass(100)
  room.refusal = undefined
  room.logIn(8)
  void room.bloc.sendMessage('come on')
  await pass(100)
  expect(room.shown).toEqual(['come on', 'come on'])
})

test.each([
  ['is still loading', 0],
  ['has loaded', 100],
])('A text is sent once if the user leaves a room that %s, and sends it again', async (_, ms) => {
  room.logIn(7)
  room.enter()
  await pass(ms)
  room.arrivalMs = 5000
  void room.bloc.sendMessage('mine')
  await pass(100)
  room.returnToRoom()
  void room.bloc.sendMessage('mine')
  await pass(12_000)
  expect(room.shown).toEqual(['mine'])
})

test('A second try is sent once, even if the user begins it in two visits', async () => {
  room.logIn(7)
  room.enter()
  room.refusal = new Failure({ message: 'offline', error: new Error('offline') })
  void room.bloc.sendMessage('mine')
  for (let visit = 0; visit < 2; visit++) {
    room.returnToRoom()
    void room.bloc.sendMessage('mine')
  }
  room.refusal = undefined
  await pass(1000)
  expect(room.shown).toEqual(['mine'])
})

test('A text whose answer is lost is also noticed when the user comes back to the room', async () => {
  const arrived: string[] = []
  room.logIn(7)
  room.enter()
  await pass(100)
  room.isAnswerLost = true
  room.isSilent = true
  void room.bloc.sendMessage('mine')
  await pass(100)
  room.returnToRoom()
  room.bloc.textArrived.subscribe((text) => arrived.push(text))
  await pass(100)
  expect([room.shown, arrived]).toEqual([['mine'], ['mine']])
})

test('The server is told who is logged in, even if the login comes while the socket opens', async () => {
  room.logIn(7)
  room.enter()
  await pass(8)
  room.logIn(8)
  await pass(100)
  room.logIn(8)
  await pass(0)
  room.logIn(undefined)
  await pass(0)
  const [socket] = room.sockets
  expect([socket?.claims.userid, socket?.toldUserIds]).toEqual([7, [8, undefined]])
})

test('Cheers travel in groups of half a second, and only those of others are heard', async () => {
  const heard: number[] = []
  room.bloc.cheerReceived.subscribe((id) => heard.push(id))
  expect(room.bloc.sendCheer()).toBeUndefined()
  room.logIn(7)
  room.enter()
  await pass(100)
  const ids = Array.from({ length: 40 }, () => room.bloc.sendCheer() ?? 0)
  expect(ids.every((id) => id >= 1 && id <= 12)).toBe(true)
  await pass(600)
  const last = room.bloc.sendCheer()
  await pass(600)
  expect(room.cheers).toEqual([ids, [last]])
  for (const userId of [7, 8])
    room.tell({ case: 'cheerEvent', value: { cheer: { id: userId }, sender: { userId } } })
  await pass(0)
  expect(heard).toEqual([8])
})

test('Users who enter are shown one after another; of a crowd only the first one and the latest ten', async () => {
  const told: (string | undefined)[] = []
  room.bloc.userEnter.subscribe((user) => told.push(user?.userName))
  room.enter()
  await pass(100)
  for (const userName of texts(1, 15)) room.tell({ case: 'userJoinedEvent', value: { user: { userName } } })
  await pass(2900)
  expect(told).toEqual([undefined, '1'])
  await pass(100)
  expect(told).toEqual([undefined, '1', undefined])
  await pass(300)
  expect(told.at(-1)).toBe('6')
  await pass(60_000)
  expect(told.filter(Boolean)).toEqual(['1', ...texts(6, 15)])
})

test('What was cleared during a silence goes, also if the user wrote meanwhile', async () => {
  room.logIn(7)
  room.enter()
  await pass(100)
  const early = sayAll(1, 5)
  room.isSilent = true
  for (const message of early) room.recall(message)
  sayAll(6, 6)
  void room.bloc.sendMessage('mine')
  await pass(5200)
  expect(room.shown).toEqual(['6', 'mine'])
})

test('A second try is given up if another user logs in meanwhile', async () => {
  room.logIn(7)
  room.enter()
  await pass(100)
  room.refusal = new Failure({ message: 'offline', error: new Error('offline') })
  void room.bloc.sendMessage('mine')
  await pass(100)
  room.historyMs = 500
  const second = room.bloc.sendMessage('mine')
  await pass(100)
  room.logIn(8)
  room.refusal = undefined
  await pass(1000)
  expect([await second, room.shown]).toEqual([undefined, []])
})
