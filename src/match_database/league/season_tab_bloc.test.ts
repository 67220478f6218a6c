/*
 * Checks that rows and choices always belong together, whatever the order, delay or failure of the
 * replies. The bloc under test records each request and leaves it open, so a test decides when and
 * how it is answered. Each reply spells out its season, kind, stage and round in the rows, which
 * makes them comparable with the text that `shown` builds from the choices.
 */
import { beforeEach, expect, test } from 'vitest'
import { EmptyFailure, EmptyLoading } from '#/framework/vq/empty_state.ts'
import { Failure } from '#/framework/vq/result.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import { SeasonTabBloc } from '#/match_database/league/season_tab_bloc.ts'

interface Query {
  readonly season: string
  readonly kind: string
  readonly stage?: string
  readonly round?: number
}

/** The server chooses stage "A" and round 1 unless the request names others. The rows say what they belong to. */
const replyTo = ({ season, kind, stage = 'A', round = 1 }: Query) => ({
  stages: ['A', 'B'].map((name) => ({ name, isSelected: name === stage })),
  rounds: [1, 2, 3, 4, 5, 6].map((number) => ({ number, isSelected: number === round })),
  rows: `${season} ${kind} ${stage} ${round}`,
})
type Reply = ReturnType<typeof replyTo>

/**
 * The order of the fields matters: a new stage clears the round declared after it, while a new
 * round clears nothing. The kind is a lasting choice, so neither a season nor a stage resets it.
 */
class ScheduleBloc extends SeasonTabBloc<Reply> {
  readonly kind = this.lastingChoice('all')
  readonly stage = this.choice(
    ({ stages }) => stages,
    ({ name }) => name,
  )
  readonly round = this.choice(
    ({ rounds }) => rounds,
    ({ number }) => number,
  )
  readonly requests: { query: Query; answer: (reply: Reply | Failure) => void }[] = []

  protected getSeasonData(season: string) {
    const query = {
      season,
      kind: this.kind.value,
      stage: this.stage.selected?.name,
      round: this.round.selected?.number,
    }
    // The cast lets a test resolve the promise with a `Failure` as well as with a reply.
    return new Promise<Reply>((resolve) =>
      this.requests.push({ query, answer: resolve as (reply: Reply | Failure) => void }),
    )
  }
}

let season: SeededSubject<string>
let bloc: ScheduleBloc

/**
 * Counts from the end for negative numbers, so -1 answers the latest request. The wait lets the
 * bloc process the reply before the test goes on.
 */
const answer = async (request: number) => {
  const { query, answer } = bloc.requests.at(request)!
  answer(replyTo(query))
  await wait(0)
}
/**
 * A new object will do, because the bloc compares options by their key and ignores `isSelected`
 * here.
 */
const chooseRound = (number: number) => bloc.round.choose({ number, isSelected: false })
const chooseStage = (name: string) => bloc.stage.choose({ name, isSelected: false })
/**
 * `join` turns an undefined choice into empty text, so a bar without stage and round reads '2025
 * all' followed by two spaces.
 */
const shown = () => ({
  bar: [season.value, bloc.kind.value, bloc.stage.selected?.name, bloc.round.selected?.number].join(' '),
  rows: bloc.content.value?.rows,
})

beforeEach(async () => {
  season = new ValueSubject('2026')
  bloc = new ScheduleBloc(season)
  void bloc.load()
  await answer(0)
  expect(shown()).toEqual({ bar: '2026 all A 1', rows: '2026 all A 1' })
})

/**
 * Each step differs from the value before it, starting from 2026, all, A and 1. A repeated value
 * would send no request and break the count of six.
 */
const changes: Record<string, (() => void)[]> = {
  rounds: [2, 3, 4, 5, 6].map((number) => () => chooseRound(number)),
  stages: ['B', 'A', 'B', 'A', 'B'].map((name) => () => chooseStage(name)),
  seasons: ['2025', '2024', '2023', '2022', '2021'].map((year) => () => season.next(year)),
  kinds: ['half', 'home', 'away', 'all', 'half'].map((kind) => () => bloc.kind.next(kind)),
  everything: [
    () => chooseRound(4),
    () => chooseStage('B'),
    () => season.next('2025'),
    () => bloc.kind.next('home'),
    () => season.next('2024'),
  ],
}

test.each(Object.entries(changes))(
  'Five quick changes of %s end with rows that belong to them, however late each reply comes',
  async (_, steps) => {
    for (const change of steps) {
      change()
      await wait(0)
      expect(bloc.contentEmptyState.value).toBeInstanceOf(EmptyLoading)
    }
    expect(bloc.requests).toHaveLength(6)
    // The latest request, 5, is answered second, so outdated replies arrive both before and after
    // it.
    for (const request of [2, 5, 1, 4, 3]) await answer(request)
    const { bar, rows } = shown()
    expect(rows).toBe(bar)
    // Rows and bar could agree and still both be outdated, so the rows are also held against the
    // last request. For 'everything' that is '2024 home A 1'.
    expect(rows).toBe(replyTo(bloc.requests.at(-1)!.query).rows)
  },
)

test.each([0, 1, 2])(
  'A reply that comes %i steps before a change puts neither rows nor choices over it',
  async (steps) => {
    chooseRound(3)
    bloc.requests.at(-1)!.answer(replyTo({ season: '2026', kind: 'all', round: 3 }))
    // Each pass gives way for one microtask, so the change of season meets the reply at a
    // different point of its processing. The `answer` helper would wait too long for this.
    for (let step = 0; step < steps; step++) await undefined
    season.next('2025')
    await wait(0)
    expect(shown()).toEqual({ bar: '2025 all  ', rows: undefined })
    await answer(-1)
    expect(shown()).toEqual({ bar: '2025 all A 1', rows: '2025 all A 1' })
  },
)

test('A choice shows at once and begins those below it anew, a season all of them', async () => {
  chooseRound(5)
  expect(shown()).toEqual({ bar: '2026 all A 5', rows: undefined })
  await answer(-1)
  chooseStage('B')
  // `toEqual` ignores keys that are undefined, so this also proves that round 5 was dropped.
  expect(bloc.requests.at(-1)!.query).toEqual({ season: '2026', kind: 'all', stage: 'B' })
  await answer(-1)
  season.next('2025')
  await wait(0)
  expect(bloc.requests.at(-1)!.query).toEqual({ season: '2025', kind: 'all' })
  await answer(-1)

  // All four values below are the current ones, so none of them may cause a request.
  const count = bloc.requests.length
  chooseStage('A')
  chooseRound(1)
  season.next('2025')
  bloc.kind.next('all')
  await wait(0)
  expect(bloc.requests, 'the same again').toHaveLength(count)
})

test('After a failure the choice stays, and the next load asks for it', async () => {
  chooseRound(2)
  bloc.requests.at(-1)!.answer(new Failure({ message: 'offline' }))
  await wait(0)
  // A failure brings no options, so nothing overwrites round 2, and the next load reads it from
  // the choice.
  expect(shown()).toEqual({ bar: '2026 all A 2', rows: undefined })
  expect(bloc.contentEmptyState.value).toBeInstanceOf(EmptyFailure)
  void bloc.load()
  await answer(-1)
  expect(shown()).toEqual({ bar: '2026 all A 2', rows: '2026 all A 2' })
})
