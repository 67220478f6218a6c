import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { InjectorObjectContainer, Ioc } from '#/framework/vq/object_container.ts'
import { Failure } from '#/framework/vq/result.ts'
import { NoteBloc } from '#/match/note/note_bloc.ts'
import { Cloud, Device } from '#/match/sync/test_devices.ts'
import { type DatabasePort, database } from '#/platform/database.ts'
import { databaseInMemory } from '#/platform/database_files.ts'
import { disturb, replaceSide } from '#/platform/port.ts'
import { tabs } from '#/platform/tabs.ts'

const [user, other] = [7, 8]
let files: DatabasePort
let cloud: Cloud
let phone: Device
let tablet: Device

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms)

async function follow(device: Device, ...ids: number[]) {
  for (const id of ids) {
    void device.followService.followMatch(id)
    await pass(1000)
  }
}

async function unfollow(device: Device, id: number) {
  void device.followService.unfollowMatch(id)
  await pass(1000)
}

async function write(device: Device, scheduleId: number, ...texts: string[]) {
  for (const text of texts)
    void (text ? device.notes.store({ scheduleId, text }) : device.notes.delete(scheduleId))
  await pass(4000)
}

const notesOn = async (device: Device) =>
  Object.fromEntries((await device.notes.readAll()).map(({ scheduleId, text }) => [scheduleId, text]))

beforeEach(async () => {
  files = await databaseInMemory()
  replaceSide(database, files)
  vi.useFakeTimers({ now: new Date('2024-03-03T12:00:00') })
  cloud = new Cloud()
  phone = new Device('phone', cloud)
  tablet = new Device('tablet', cloud)
  phone.login(user)
  tablet.login(user)
  await pass(100)
})
afterEach(() => {
  vi.useRealTimers()
  replaceSide(tabs, undefined)
})

test('A followed match and its note come back after a restart and on another device', async () => {
  await follow(phone, 1, 2)
  await write(phone, 1, 'watch the left side')
  await phone.restart()
  expect(phone.followedIds).toEqual([1, 2])
  expect(await phone.notes.read([1, 2])).toEqual([{ scheduleId: 1, text: 'watch the left side' }])

  const bloc = new NoteBloc(tablet.notes)
  await bloc.loadNotes([1, 2])
  cloud.requests.length = 0
  await tablet.sync()
  expect(tablet.followedIds).toEqual([1, 2])
  expect(tablet.followService.followedScheduleListController.value).toHaveLength(2)
  expect(bloc.notes.value).toEqual([{ scheduleId: 1, text: 'watch the left side' }])
  expect(cloud.requests).toEqual(
    ['compare', 'pull 1', 'pull 2', 'alerts on 1', 'alerts on 2'].map((request) => `tablet: ${request}`),
  )
})

test('A match unfollowed on one device leaves the other too, even while that one refreshes it', async () => {
  await follow(phone, 1, 2)
  await tablet.sync()
  await unfollow(tablet, 1)
  await follow(tablet, 3)
  await phone.followService.loadData()
  void phone.syncService.sync()
  await pass(150)
  expect(phone.syncService.progress.value).toBe(0.3)
  await phone.followService.loadData()
  await pass(5000)
  expect(phone.followedIds).toEqual([2, 3])
  expect(cloud.requests).toContain('phone: alerts off 1')

  // A match that is followed again stays.
  await follow(phone, 1)
  await tablet.restart()
  await tablet.sync()
  expect(tablet.followedIds).toEqual([1, 2, 3])
})

test('A match that a sync brings while it is being followed is there once', async () => {
  await follow(tablet, 1)
  void phone.syncService.sync()
  // The sync is under way, but hasn't stored the match yet.
  await pass(130)
  void phone.followService.followMatch(1)
  await pass(5000)
  expect(phone.followedIds).toEqual([1])
  expect(phone.followService.followedScheduleListController.value).toHaveLength(1)
})

test.each([
  ['as fast as', 0],
  ['behind', 300_000],
  ['ahead of', -300_000],
])('A match followed again stays on a phone whose clock is %s the cloud’s', async (_how, aheadMs) => {
  cloud.aheadMs = aheadMs
  phone.hearTimeOfCloud()
  await follow(phone, 1)
  await unfollow(phone, 1)
  void phone.followService.followMatch(1)
  await pass(110)
  // The alerts are on by now. The cloud doesn't get to know of the follow.
  cloud.failure = new Failure({ error: new Error('offline') })
  await pass(2000)
  cloud.failure = undefined
  expect([...cloud.of(user).keys()]).toEqual([])
  await phone.restart()
  await phone.sync()
  expect([phone.followedIds, [...cloud.of(user).keys()]]).toEqual([[1], [1]])
})

test('No request for a user is sent with the login of the next', async () => {
  await follow(phone, 1, 2)
  await write(phone, 1, 'wrong')
  await write(phone, 2, 'wrong')
  await follow(tablet, 3)
  const logInAfter = async (request: string) => {
    await vi.waitFor(() => expect(cloud.requests.at(-1)).toBe(`phone: ${request}`), { interval: 10 })
    cloud.requests.length = 0
    phone.login(other)
    await pass(5000)
    expect(cloud.requests).toEqual([])
    phone.login(user)
    await pass(10)
  }
  void phone.followService.followMatch(3)
  await logInAfter('compare')
  cloud.failure = new Failure({ error: new Error('offline') })
  await write(phone, 1, '')
  await write(phone, 2, '')
  cloud.failure = undefined
  void phone.syncService.sync()
  await logInAfter('note 1 ')
})

test('What one user has left on a phone never reaches the cloud of the next', async () => {
  tablet.login(other)
  await follow(tablet, 5, 6)
  await follow(phone, 1)
  await write(phone, 1, 'mine')
  await write(phone, 3, 'mine too')
  phone.login(undefined)
  await pass(1000)
  await follow(phone, 2)
  phone.login(other)
  await follow(phone, 3)
  await phone.sync()
  expect(phone.followedIds).toEqual([1, 2, 3, 5, 6])
  expect(cloud.notesOf(other)).toEqual({ 2: undefined, 3: undefined, 5: undefined, 6: undefined })

  // A match from a user's own cloud belongs to that user, even if it was followed long ago.
  await unfollow(tablet, 5)
  await phone.restart()
  await phone.sync()
  expect(phone.followedIds).toEqual([1, 2, 3, 6])
  expect([...cloud.of(other).keys()].sort()).toEqual([2, 3, 6])

  phone.login(user)
  await pass(10)
  await phone.sync()
  expect(cloud.notesOf(user)).toEqual({ 1: 'mine', 3: 'mine too' })
})

describe('A note stays when its match is followed on a second phone', () => {
  beforeEach(async () => {
    await follow(phone, 1, 2)
    await write(phone, 1, 'watch the left side')
  })
  afterEach(async () => {
    await tablet.sync()
    for (const device of [tablet, phone]) {
      await device.restart()
      await device.sync()
      expect([device.followedIds, await notesOn(device)]).toEqual([[1, 2, 3], { 1: 'watch the left side' }])
    }
    expect(cloud.notesOf(user)).toEqual({ 1: 'watch the left side', 2: undefined, 3: undefined })
  })

  test('by its star', async () => {
    cloud.requests.length = 0
    await follow(tablet, 3, 1)
    expect(await notesOn(tablet)).toEqual({ 1: 'watch the left side' })
    expect(cloud.requests).toEqual(
      ['alerts on 3', 'compare', 'push 3', 'alerts on 1', 'compare', 'pull 1'].map(
        (request) => `tablet: ${request}`,
      ),
    )
  })

  test('by a guest who logs in later', async () => {
    tablet.login(undefined)
    await follow(tablet, 3, 1)
    tablet.login(user)
    await pass(10)
  })

  test('while the cloud doesn’t answer', async () => {
    void tablet.followService.followMatch(1)
    void tablet.followService.followMatch(3)
    await pass(110)
    cloud.isSilent = true
    await pass(30_000)
    cloud.isSilent = false
  })
})

describe('Nothing is lost when the app ends in the middle of', () => {
  /** Starts the device again after its app has ended right after this statement. */
  async function endAfter(statement: string, device: Device, act: () => void) {
    const { run } = files
    let hasEnded = false
    vi.spyOn(files, 'run').mockImplementation(async (name, statements) => {
      const rows = hasEnded ? [] : await run.call(files, name, statements)
      hasEnded ||= statements.some(({ sql }) => sql.startsWith(statement))
      return hasEnded ? new Promise(() => {}) : rows
    })
    act()
    await pass(1000)
    expect(hasEnded).toBe(true)
    vi.mocked(files.run).mockRestore()
    await device.restart()
    await device.sync()
  }
  const stateOf = async (device: Device) => [
    device.followedIds,
    [...cloud.alerts.get(device.name)!].sort(),
    await notesOn(device),
  ]

  beforeEach(async () => {
    await follow(phone, 1, 2)
    await write(phone, 1, 'mine')
  })

  test('a follow', async () => {
    await endAfter('SELECT * FROM "match"', phone, () => phone.followService.followMatch(3))
    expect(await stateOf(phone)).toEqual([[1, 2, 3], [1, 2, 3], { 1: 'mine' }])
  })

  test.each([
    ['a follow whose match is being loaded', false],
    ['a follow that was taken back while its match was being loaded', true],
  ])('%s', async (_what, isTakenBack) => {
    const { schedules } = cloud
    cloud.schedules = () => new Promise(() => {})
    void phone.followService.followMatch(3)
    await pass(1000)
    if (isTakenBack) void phone.followService.unfollowMatch(3)
    cloud.schedules = schedules
    await phone.restart()
    await phone.sync()
    const ids = isTakenBack ? [1, 2] : [1, 2, 3]
    expect(await stateOf(phone)).toEqual([ids, ids, { 1: 'mine' }])
  })

  test('an unfollow', async () => {
    await endAfter('DELETE FROM "match"', phone, () => phone.followService.unfollowMatch(2))
    expect(await stateOf(phone)).toEqual([[1], [1], { 1: 'mine' }])
  })

  test('the deletion of a note', async () => {
    await endAfter('DELETE FROM "note"', phone, () => phone.notes.delete(1))
    expect(await stateOf(phone)).toEqual([[1, 2], [1, 2], {}])
  })

  test('a sync', async () => {
    await endAfter('INSERT OR REPLACE INTO "match"', tablet, () => tablet.syncService.sync())
    expect(await stateOf(tablet)).toEqual([[1, 2], [1, 2], { 1: 'mine' }])
    await unfollow(phone, 1)
    await tablet.restart()
    await endAfter('DELETE FROM "match"', tablet, () => tablet.syncService.sync())
    expect(await stateOf(tablet)).toEqual([[2], [2], { 1: 'mine' }])
  })
})

describe('On a phone whose database is damaged', () => {
  const damage = () =>
    database.run('phone.db', [
      { sql: 'PRAGMA writable_schema = ON' },
      { sql: 'UPDATE sqlite_schema SET rootpage = 9999' },
      { sql: 'PRAGMA writable_schema = RESET' },
    ])

  beforeEach(async () => {
    Ioc.use(new InjectorObjectContainer())
    await follow(phone, 1, 2)
    await write(phone, 1, 'mine')
  })

  test('what the cloud has comes back while the app runs', async () => {
    await phone.sync()
    const list = new NoteBloc(phone.notes)
    await list.loadNotes([1])
    await damage()
    await follow(phone, 3)
    await pass(5000)
    expect(phone.followedIds).toEqual([1, 2, 3])
    expect(list.notes.value).toEqual([{ scheduleId: 1, text: 'mine' }])
    await phone.restart()
    expect([phone.followedIds, await notesOn(phone)]).toEqual([[1, 2, 3], { 1: 'mine' }])
  })

  test('what the cloud has comes back after the next start', async () => {
    await damage()
    await phone.restart()
    await pass(5000)
    expect([phone.followedIds, await notesOn(phone)]).toEqual([[1, 2], { 1: 'mine' }])
  })

  test('a guest sees that nothing is followed any more, and can follow again', async () => {
    phone.login(undefined)
    await pass(10)
    await damage()
    await follow(phone, 3)
    await pass(5000)
    expect(phone.followedIds).toEqual([3])
  })
})

describe('On a phone that two users share', () => {
  test('each user finds their own notes again, on the phone and in their cloud', async () => {
    await follow(phone, 1)
    const list = new NoteBloc(phone.notes)
    await list.loadNotes([1, 2])
    void phone.notes.store({ scheduleId: 1, text: 'mine' })
    void phone.notes.store({ scheduleId: 2, text: 'mine too' })
    await pass(1000)
    phone.login(undefined)
    await pass(10)
    expect(list.notes.value).toEqual([])

    phone.login(other)
    await pass(10)
    expect([list.notes.value, await notesOn(phone)]).toEqual([[], {}])
    await write(phone, 1, 'theirs')
    await write(phone, 2, '')
    await phone.sync()
    expect(cloud.notesOf(other)).toEqual({ 1: 'theirs' })

    phone.login(user)
    await pass(10)
    expect(await notesOn(phone)).toEqual({ 1: 'mine', 2: 'mine too' })
    expect(list.notes.value).toHaveLength(2)
    await phone.sync()
    expect(cloud.notesOf(user)).toEqual({ 1: 'mine' })
    expect(cloud.notesOf(other)).toEqual({ 1: 'theirs' })

    phone.login(other)
    await phone.restart()
    expect(await notesOn(phone)).toEqual({ 1: 'theirs' })
  })

  test('notes written while nobody was logged in go to the next user, and replace none of that user’s', async () => {
    await write(phone, 1, 'mine')
    phone.login(undefined)
    await write(phone, 1, 'somebody’s')
    await write(phone, 2, 'a guest’s')
    phone.login(user)
    await pass(10)
    expect(await notesOn(phone)).toEqual({ 1: 'mine', 2: 'a guest’s' })
    phone.login(undefined)
    await pass(10)
    expect(await notesOn(phone)).toEqual({ 1: 'somebody’s' })
  })

  test('notes from before they named their authors stay with the last user', async () => {
    await phone.dao.getAllMatches()
    const insert = (id: number, time: number) => ({
      sql: `INSERT INTO note (scheduleId, text, updateTime, userId) VALUES (${id}, 'old', ${time}, -1)`,
    })
    phone.login(undefined)
    await pass(1000)
    phone.login(other)
    await pass(1000)
    await database.run('phone.db', [insert(1, Date.now() - 3000), insert(2, Date.now())])
    await phone.restart()
    expect(await notesOn(phone)).toEqual({ 2: 'old' })
    phone.login(user)
    await pass(10)
    expect(await notesOn(phone)).toEqual({})
  })
})

describe('What is deleted while the cloud can’t be reached', () => {
  const offline = new Failure({ error: new Error('offline') })

  test('doesn’t come back, neither here nor on another device', async () => {
    await follow(phone, 1, 2, 3)
    await write(phone, 2, 'wrong')
    cloud.failure = offline
    // By default an unfollow also turns the alerts off, which fails while the server can't be reached.
    await phone.followService.unfollowMatch(1, { isNeedSyncToServer: false })
    void phone.notes.delete(2)
    await pass(100)
    await phone.restart()
    await phone.sync()
    cloud.failure = undefined
    cloud.requests.length = 0
    await phone.restart()
    await phone.sync()
    expect(cloud.requests.slice(0, 3)).toEqual(['phone: note 2 ', 'phone: delete 1', 'phone: compare'])
    expect([phone.followedIds, await notesOn(phone)]).toEqual([[2, 3], {}])
    await tablet.sync()
    expect([tablet.followedIds, await notesOn(tablet)]).toEqual([[2, 3], {}])
  })

  test('is also deleted on a phone that had it', async () => {
    await follow(phone, 1)
    await write(phone, 1, 'wrong')
    await tablet.sync()
    expect(await notesOn(tablet)).toEqual({ 1: 'wrong' })
    await write(phone, 1, '')
    await tablet.restart()
    await tablet.sync()
    expect([tablet.followedIds, await notesOn(tablet)]).toEqual([[1], {}])
  })

  test('stays when the user wants it again, and is nothing to the next user', async () => {
    await follow(phone, 1, 2)
    await write(phone, 2, 'old')
    tablet.login(other)
    await follow(tablet, 1)
    cloud.failure = offline
    await phone.followService.unfollowMatch(1, { isNeedSyncToServer: false })
    await write(phone, 2, '')
    phone.login(other)
    cloud.failure = undefined
    await pass(10)
    await phone.sync()
    expect([...cloud.of(other).keys()]).toEqual([1])

    phone.login(user)
    await pass(10)
    await unfollow(phone, 1)
    await follow(phone, 1)
    await write(phone, 2, 'new')
    await phone.sync()
    expect(cloud.notesOf(user)).toEqual({ 1: undefined, 2: 'new' })
  })
})

describe('Notes', () => {
  test('reach the cloud once for each match, as they were written last', async () => {
    await follow(phone, 1, 2, 3)
    await write(phone, 3, 'old')
    cloud.requests.length = 0
    await Promise.all([
      write(phone, 1, 'a', 'ab', 'abc'),
      write(phone, 2, 'x', '', 'xy'),
      write(phone, 3, ''),
      write(phone, 4, 'not followed'),
    ])
    expect(cloud.requests.sort()).toEqual(['phone: note 1 abc', 'phone: note 2 xy', 'phone: note 3 '])
    expect(await notesOn(phone)).toEqual({ 1: 'abc', 2: 'xy', 4: 'not followed' })
  })

  test('are shown alike on all pages, and written on after a page has closed', async () => {
    await follow(phone, 1)
    const [page, list] = [new NoteBloc(phone.notes), new NoteBloc(phone.notes)]
    await list.loadNotes([1, 2])
    void page.insertOrReplaceNote({ scheduleId: 1, text: 'one' })
    void page.insertOrReplaceNote({ scheduleId: 1, text: 'two' })
    await pass(10)
    page.dispose()
    expect(list.notes.value).toEqual([{ scheduleId: 1, text: 'two' }])
    await pass(4000)
    expect(cloud.notesOf(user)).toEqual({ 1: 'two' })
    await list.deleteNote({ scheduleId: 1 })
    await pass(10)
    expect(list.notes.value).toEqual([])
  })

  test('reach the phone on which their match was followed', async () => {
    await write(phone, 1, 'watch the left side')
    await follow(tablet, 1)
    await phone.sync()
    await tablet.restart()
    await tablet.sync()
    expect(await notesOn(tablet)).toEqual({ 1: 'watch the left side' })
  })

  test('stay when another phone that lacks them unfollows their match and follows it again', async () => {
    await follow(phone, 1)
    await tablet.sync()
    await write(phone, 1, 'watch the left side')
    await unfollow(tablet, 1)
    await follow(tablet, 1)
    for (const device of [phone, tablet]) {
      await device.restart()
      await device.sync()
      expect(await notesOn(device)).toEqual({ 1: 'watch the left side' })
    }
  })

  test('written later without a network win when an older one reaches their match', async () => {
    await write(phone, 1, 'old')
    await follow(tablet, 1)
    cloud.failure = new Failure({ error: new Error('offline') })
    await write(tablet, 1, 'new')
    cloud.failure = undefined
    await phone.sync()
    await tablet.restart()
    await tablet.sync()
    await phone.restart()
    await phone.sync()
    expect([await notesOn(phone), await notesOn(tablet)]).toEqual([{ 1: 'new' }, { 1: 'new' }])
  })

  test('that were deleted don’t come back with their match', async () => {
    await follow(phone, 1)
    await write(phone, 1, 'wrong')
    await tablet.sync()
    await write(phone, 1, '')
    await unfollow(phone, 1)
    await tablet.restart()
    await tablet.sync()
    await follow(phone, 1)
    await tablet.restart()
    await tablet.sync()
    await phone.restart()
    await phone.sync()
    expect([await notesOn(phone), cloud.notesOf(user)]).toEqual([{}, { 1: undefined }])
  })

  test.each([
    ['that another phone has written since the match was unfollowed', true],
    ['that another phone has written later', false],
  ])('%s win when a match with an old one is followed', async (_, wasFollowed) => {
    if (wasFollowed) await follow(phone, 1)
    await write(phone, 1, 'old')
    if (wasFollowed) await unfollow(phone, 1)
    await follow(tablet, 1)
    await write(tablet, 1, 'new')
    await follow(phone, 1)
    await tablet.restart()
    await tablet.sync()
    expect([await notesOn(phone), await notesOn(tablet)]).toEqual([{ 1: 'new' }, { 1: 'new' }])
  })

  test('that a full phone can’t keep stay on the screen', async () => {
    const page = new NoteBloc(phone.notes)
    disturb(database, 'run', { fail: new Error('SQLITE_FULL') })
    await page.insertOrReplaceNote({ scheduleId: 1, text: 'typed' })
    disturb(database, 'run')
    expect(page.notes.value).toEqual([{ scheduleId: 1, text: 'typed' }])
    expect(await notesOn(phone)).toEqual({})
  })

  test('written while nothing could be sent are sent with the next sync', async () => {
    await follow(phone, 1)
    cloud.failure = new Failure()
    await write(phone, 1, 'offline')
    cloud.failure = undefined
    expect(cloud.notesOf(user)).toEqual({ 1: undefined })
    await phone.sync()
    expect(cloud.notesOf(user)).toEqual({ 1: 'offline' })
  })

  test('written last win also on a phone whose clock is behind', async () => {
    cloud.aheadMs = 300_000
    await follow(phone, 1)
    await write(phone, 1, 'old')
    phone.hearTimeOfCloud()
    cloud.failure = new Failure({ error: new Error('offline') })
    await write(phone, 1, 'new')
    cloud.failure = undefined
    await phone.restart()
    await phone.sync()
    expect(await notesOn(phone)).toEqual({ 1: 'new' })
    expect(cloud.notesOf(user)).toEqual({ 1: 'new' })
  })

  test('rewritten without a network win also when the phone has only its own clock, which is behind', async () => {
    cloud.aheadMs = 86_400_000
    phone.hearTimeOfCloud()
    await follow(phone, 1)
    await write(phone, 1, 'old')
    cloud.failure = new Failure({ error: new Error('offline') })
    await phone.restart()
    await write(phone, 1, 'new')
    cloud.failure = undefined
    await phone.restart()
    await phone.sync()
    expect([await notesOn(phone), cloud.notesOf(user)]).toEqual([{ 1: 'new' }, { 1: 'new' }])
  })

  test('written on while the cloud takes the first part are not replaced by it', async () => {
    await follow(phone, 1)
    void phone.notes.store({ scheduleId: 1, text: 'first' })
    await pass(3050)
    void phone.notes.store({ scheduleId: 1, text: 'first and last' })
    await pass(100)
    expect(cloud.notesOf(user)).toEqual({ 1: 'first' })
    cloud.failure = new Failure({ error: new Error('offline') })
    await pass(4000)
    cloud.failure = undefined
    await phone.restart()
    await phone.sync()
    expect(await notesOn(phone)).toEqual({ 1: 'first and last' })
    expect(cloud.notesOf(user)).toEqual({ 1: 'first and last' })
  })

  test('written in one tab show in the other, which doesn’t send them too', async () => {
    const listeners: ((message: unknown) => void)[] = []
    replaceSide(tabs, {
      tell: (_topic, message) => {
        for (const hear of listeners) hear(message)
      },
      onMessage: (_topic, hear) => {
        listeners.push(hear)
        return () => {}
      },
    })
    const [tab, otherTab] = [new Device('browser', cloud), new Device('browser', cloud)]
    for (const one of [tab, otherTab]) one.login(user)
    await follow(tab, 1)
    const list = new NoteBloc(otherTab.notes)
    await list.loadNotes([1])
    cloud.requests.length = 0
    await write(tab, 1, 'seen')
    expect(list.notes.value).toEqual([{ scheduleId: 1, text: 'seen' }])
    expect(cloud.requests).toEqual(['browser: note 1 seen'])

    await follow(phone, 2)
    await write(phone, 2, 'from the phone')
    await Promise.all([tab.sync(), otherTab.sync()])
    expect(await notesOn(tab)).toEqual({ 1: 'seen', 2: 'from the phone' })
    expect(cloud.notesOf(user)).toEqual({ 1: 'seen', 2: 'from the phone' })
  })

  test('wait for no other user', async () => {
    await follow(phone, 1)
    void phone.notes.store({ scheduleId: 1, text: 'mine' })
    await pass(1000)
    phone.login(other)
    await pass(4000)
    expect(cloud.notesOf(other)).toEqual({})
  })
})

describe('A sync', () => {
  const progressOf = (device: Device) => {
    const heard: number[] = []
    device.syncService.progress.subscribe((progress) => heard.push(Math.round(progress * 10) / 10))
    return heard
  }

  test('runs once, reaches its end once, and starts anew for another user', async () => {
    await follow(phone, 1, 2)
    const progress = progressOf(tablet)
    await Promise.all([tablet.sync(), tablet.sync()])
    await tablet.sync()
    expect(progress).toEqual([0, 0.1, 0.2, 0.3, 0.6, 0.9, 1])
    expect(cloud.requests.filter((request) => request === 'tablet: compare')).toHaveLength(1)

    tablet.login(other)
    await pass(10)
    void tablet.syncService.sync()
    await pass(50)
    tablet.login(user)
    await pass(1000)
    expect(progress.slice(7)).toEqual([0, 0.1, 0])
    await tablet.sync()
    expect(progress.at(-1)).toBe(1)
  })

  test.each(['cloud', 'phone'] as const)('that the %s fails can be tried again', async (culprit) => {
    await follow(phone, 1)
    const progress = progressOf(tablet)
    const failures: Failure[] = []
    const error = new Error('broken')
    if (culprit === 'cloud') cloud.failure = new Failure({ error })
    else disturb(database, 'run', { fail: error })
    const run = tablet.syncService.sync((failure) => failures.push(failure))
    await pass(1000)
    await run
    expect([progress.at(-1), failures.map((failure) => failure.error)]).toEqual([0, [error]])
    cloud.failure = undefined
    disturb(database, 'run')
    await tablet.sync()
    expect(tablet.followedIds).toEqual([1])
  })

  test('that gets no answer ends for all who wait, holds up nothing, and is tried again', async () => {
    await follow(phone, 1)
    await write(phone, 1, 'first')
    const failures: Failure[] = []
    cloud.isSilent = true
    void tablet.syncService.sync()
    void tablet.syncService.sync((failure) => failures.push(failure))
    await pass(5000)
    await write(tablet, 5, 'here')
    expect(await notesOn(tablet)).toEqual({ 5: 'here' })
    await pass(7000)
    expect([tablet.syncService.progress.value, failures]).toEqual([0, [expect.any(Failure)]])
    cloud.isSilent = false
    await pass(60_000)
    expect([tablet.syncService.progress.value, await notesOn(tablet)]).toEqual([1, { 1: 'first', 5: 'here' }])
  })

  test('is repeated when the cloud has missed a later change', async () => {
    await follow(phone, 1)
    await phone.sync()
    cloud.isSilent = true
    await write(phone, 1, 'unheard')
    await pass(15_000)
    cloud.isSilent = false
    expect(cloud.notesOf(user)).toEqual({ 1: undefined })
    await pass(60_000)
    expect(cloud.notesOf(user)).toEqual({ 1: 'unheard' })
  })

  test('without a user asks nothing', async () => {
    phone.login(undefined)
    await phone.sync()
    expect(cloud.requests).toEqual([])
  })
})
