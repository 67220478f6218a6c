/*
 * Builds the goal and red card sounds from strokes, each with a start, a pitch, a length and
 * overtones. The tones are made once, when the module loads, and the helper just plays them.
 */
import { type Stroke, Tone } from '#/match_score/alert/tone.ts'
import { GoalSoundType } from '#/match_score_football/type/goal_sound_type.ts'

const bell = [0.32, 0.1, 0.16, 0.05]
const string = [0.3, 0.26, 0.16, 0.1, 0.06]
const horn = [0.3, 0, 0.1, 0, 0.05]
const whistle = [0.3, 0.04]

const chime = (at: number, hertz: number, length: number): Stroke => ({ at, hertz, length, overtones: bell })
const pluck = (at: number, hertz: number, length: number): Stroke => ({
  at,
  hertz,
  length,
  overtones: string,
})
/**
 * The two toots of `dudu` start at 0 and 0.2 and last 0.28, so they overlap by 0.08.
 */
const toot = (at: number, hertz: number): Stroke => ({ at, hertz, length: 0.28, overtones: horn })
const blow = (at: number, length: number): Stroke[] => [
  { at, hertz: 2093, length, overtones: whistle },
  // The second tone is a little higher, which makes the whistle trill.
  { at, hertz: 2131, length, overtones: whistle },
]

const goalSounds: Readonly<Record<GoalSoundType, Tone>> = {
  [GoalSoundType.viWell]: new Tone(chime(0, 659, 0.5), chime(0.12, 831, 0.5), chime(0.24, 988, 1)),
  [GoalSoundType.beisi]: new Tone(pluck(0, 165, 0.5), pluck(0.16, 165, 0.4), pluck(0.32, 247, 0.9)),
  [GoalSoundType.dudu]: new Tone(toot(0, 740), toot(0.2, 740)),
}
/**
 * The first blast ends at 0.2 and the second starts at 0.22, which leaves a short gap.
 */
const redCard = new Tone(...blow(0, 0.2), ...blow(0.22, 0.6))

export const FootballPlayAudioHelper = {
  playGoalSound: (type: GoalSoundType): void => goalSounds[type].play(),
  playRedCardSound: (): void => redCard.play(),
}
