import { Capacitor } from '@capacitor/core'
import { beforeEach, expect, test, vi } from 'vitest'
import { gallery } from '#/platform/gallery.ts'
import { type LifeCycleState, lifeCycle } from '#/platform/life_cycle.ts'
import { App, Filesystem, Media, Share } from '#/platform/phone/plugins.ts'
import { replaceSide } from '#/platform/port.ts'
import { sharing } from '#/platform/sharing.ts'

vi.mock('#/platform/phone/plugins.ts', () => ({
  App: { addListener: vi.fn(), getInfo: async () => ({ name: 'Kairon' }) },
  Filesystem: { writeFile: vi.fn(async () => ({ uri: 'file:///cache/picture.png' })) },
  Media: {
    createAlbum: vi.fn().mockRejectedValue(new Error('Album already exists')),
    getAlbumsPath: async () => ({ path: '/media' }),
    savePhoto: vi.fn(async () => ({})),
  },
  Share: { share: vi.fn() },
}))

const platform = vi.spyOn(Capacitor, 'getPlatform')
beforeEach(() => {
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true)
  vi.mocked(App.addListener).mockReset()
  // The port is made anew, because each test imitates another phone.
  replaceSide(lifeCycle, undefined)
})

type Event = [name: string, data?: object]
test.each<[system: string, events: Event[]]>([
  [
    'android',
    [
      ['appStateChange', { isActive: true }],
      ['pause'],
      ['resume'],
      ['appStateChange', { isActive: false }],
      ['appStateChange', { isActive: true }],
    ],
  ],
  [
    'ios',
    [['appStateChange', { isActive: false }], ['appStateChange', { isActive: true }], ['pause'], ['resume']],
  ],
])('on %s, the app stays in front while the phone asks something', (system, events) => {
  platform.mockReturnValue(system)
  const states: LifeCycleState[] = []
  lifeCycle.onStateChange((state) => states.push(state))
  const listeners = vi.mocked(App.addListener).mock.calls as unknown as [string, (data?: object) => void][]
  for (const [name, data] of events) for (const [event, hear] of listeners) if (event === name) hear(data)
  expect(states).toEqual(['paused', 'resumed'])
})

test.each([
  ['android', '/media/Kairon'],
  ['ios', undefined],
])('a picture is saved on %s in the album %s', async (system, albumIdentifier) => {
  platform.mockReturnValue(system)
  expect(await gallery.save(new Uint8Array([1]), 'goal.png')).toEqual({ isSuccess: true })
  expect(Media.savePhoto).toHaveBeenLastCalledWith({
    path: 'data:image/png;base64,AQ==',
    albumIdentifier,
    fileName: 'goal',
  })
})

test('a picture is shared as a file, and a user who turns away from the sheet has met no failure', async () => {
  await sharing.shareImage(new Uint8Array([1]))
  expect(Filesystem.writeFile).toHaveBeenCalledWith(
    expect.objectContaining({ data: 'AQ==', directory: 'CACHE' }),
  )
  expect(Share.share).toHaveBeenCalledWith({ files: ['file:///cache/picture.png'] })

  vi.mocked(Share.share).mockRejectedValueOnce(new Error('Share canceled'))
  await sharing.shareText('2 : 1')
  vi.mocked(Share.share).mockRejectedValueOnce(new Error('Error sharing item'))
  await expect(sharing.shareText('2 : 1')).rejects.toThrow('Error sharing item')
})
