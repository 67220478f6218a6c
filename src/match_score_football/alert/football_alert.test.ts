/*
 * Checks how football events turn into sounds, vibrations and popups. Sound and vibration are
 * replaced by mocks that count calls, and popups are counted as layers on the router's screen.
 * Timers are faked, so a test can step through the life of a popup without waiting.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Layer } from '#/framework/vq_router2/layer.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { LiveEventModel } from '#/match/live/live_event_model.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { alertFootball } from '#/match_score_football/alert/football_alert.ts'
import { defaultFootballLiveSetting } from '#/match_score_football/model/football_live_setting_model.ts'
import { FootballLiveChangeType } from '#/match_score_football/type/football_live_change_type.ts'
import { GoalSoundType } from '#/match_score_football/type/goal_sound_type.ts'
import { replaceSide } from '#/platform/port.ts'
import { sound } from '#/platform/sound.ts'
import { vibration } from '#/platform/vibration.ts'

const { homeScore, awayScore, homeRedCard, something } = FootballLiveChangeType
/**
 * The test on the sides needs two different sounds, so the away side gets `dudu`.
 */
const setting = { ...defaultFootballLiveSetting('kairon'), awayGoalSoundType: GoalSoundType.dudu }
/**
 * Playing is rejected here, as browsers do before the first touch. The vibrations and popups
 * expected below have to come all the same.
 */
const play = vi.fn((_url: string) => Promise.reject(new Error('No touch yet')))
const vibrate = vi.fn(async () => {})

const eventOf = (id: number, ...changeTypes: FootballLiveChangeType[]) => {
  const { firstHalf } = FootballMatchStatus
  const match = { id, status: firstHalf, matchTime: new Date(), homeTeam: '主', awayTeam: '客' }
  return new LiveEventModel({ match, league: { id: 36, shortName: '英超' } }, { id }, new Set(changeTypes))
}
const popups = () => router.screen.value!.filter(({ entry }) => entry instanceof Layer).length

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  replaceSide(sound, { play })
  replaceSide(vibration, { vibrate })
})
afterEach(() => {
  // The pending timers must run before the real ones return. Otherwise the timer that closes a
  // popup would be lost, and the popup would be counted in the next test.
  vi.runAllTimers()
  vi.useRealTimers()
  vi.clearAllMocks()
})

// Goals on both sides in one event give two sounds but a single popup: [2, 0, 1].
test.each([
  [{}, [homeScore], [1, 0, 1]],
  [{}, [homeScore, awayScore], [2, 0, 1]],
  [{ isGoalVibration: true, isGoalVoice: false }, [homeScore, awayScore], [0, 2, 1]],
  [{}, [homeRedCard], [0, 0, 0]],
  [{ isRedCardVoice: true, isRedCardVibration: true, isRedCardPopup: true }, [homeRedCard], [1, 1, 1]],
  [{ isGoalPopup: false }, [homeScore], [1, 0, 0]],
  [{ isGoalPopup: false, isRedCardPopup: true }, [homeScore, homeRedCard], [1, 0, 1]],
  [{ isRedCardPopup: true }, [something], [0, 0, 0]],
])(
  'With %j the changes %j bring so many sounds, vibrations and popups: %j',
  (changes, changeTypes, expected) => {
    alertFootball([eventOf(1, ...changeTypes)], { ...setting, ...changes })
    expect([play.mock.calls.length, vibrate.mock.calls.length, popups()]).toEqual(expected)
  },
)

test('Each side has its own sound', () => {
  alertFootball([eventOf(1, homeScore), eventOf(2, awayScore), eventOf(3, homeScore)], setting)
  const [first, second, third] = play.mock.calls.map(([url]) => url)
  expect([first === third, first === second]).toEqual([true, false])
})

test('A popup stays for five seconds, also when it has taken the place of another', () => {
  alertFootball([eventOf(1, homeScore)], setting)
  vi.advanceTimersByTime(3000)
  alertFootball([eventOf(2, homeScore)], setting)
  expect(popups()).toBe(1)
  // This is 3000 + 4900 = 7900 ms after the start. The first popup's time ran out at 5000, but the
  // second lasts until 3000 + 5000 = 8000. The next step reaches 8100.
  vi.advanceTimersByTime(4900)
  expect(popups()).toBe(1)
  vi.advanceTimersByTime(200)
  expect(popups()).toBe(0)
})
