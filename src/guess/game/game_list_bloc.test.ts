/*
 * Checks that late, failed or outdated answers don't spoil the shown matches and picks. The fake
 * service leaves each request open in `asked`; a test answers them one by one, the oldest first,
 * and reads the outcome through `picks`. Each test starts with football loaded, a pick on match 1
 * and none on match 2.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { IAppService } from '#/core/contract/app_service.ts'
import type { CurrentUser } from '#/core/contract/current_user_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { GameListBloc } from '#/guess/game/game_list_bloc.ts'
import type { GameModel } from '#/guess/model/game_models.ts'
import type { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import type { Side } from '#/guess/type/market_type.ts'
import { PlayType } from '#/match/type/play_type.ts'

const { football, basketball } = SportsType

const game = (guessId: number, pick?: Side) =>
  ({
    guessId,
    asian: { type: PlayType.rq, line: 0.5, pick },
    overUnder: { type: PlayType.dx, line: 2.5 },
  }) as GameModel

/** The requests that wait for an answer, the oldest first. */
let asked: { sportsType: SportsType; answer: (result: Result<GameModel[]>) => void }[]
const getGameList = vi.fn(
  (sportsType: SportsType) =>
    new Promise<Result<GameModel[]>>((answer) => {
      // The resolver is stored and not called, so the test decides when the answer comes.
      asked.push({ sportsType, answer })
    }),
)
async function answer(result: Result<GameModel[]>): Promise<void> {
  // Throws if no request is open, so each answer also proves that the bloc has asked.
  asked.shift()!.answer(result)
  // The callback checks nothing. Awaiting it gives the code that waits for the answer time to run
  // before the test goes on.
  await vi.waitFor(() => {})
}

let user: ValueSubject<CurrentUser | undefined>
let bloc: GameListBloc
const picks = () => bloc.content.value?.map(({ guessId, asian }) => [guessId, asian.pick])

beforeEach(async () => {
  asked = []
  user = new ValueSubject<CurrentUser | undefined>({ userId: 1 } as CurrentUser)
  bloc = new GameListBloc({ getGameList, dispose() {} } as unknown as IGuessRemoteService, { user }, {
    languageType: new ValueSubject<LanguageType | undefined>(LanguageType.mandarin),
  } as IAppService)
  // Not awaited, because the load can't end before the next line answers it.
  void bloc.load()
  await answer(new Success([game(1, 0), game(2)]))
})

test('a prediction stays even if an older answer comes after it', async () => {
  void bloc.load()
  bloc.setPick(2, PlayType.rq, 1)
  const expected = [
    [1, 0],
    [2, 1],
  ]
  expect(picks()).toEqual(expected)
  // This request was sent before the pick, so its answer has none for match 2. The pick must
  // outlast it.
  await answer(new Success([game(1, 0), game(2)]))
  expect(picks()).toEqual(expected)
  // Needs a second open request; its answer already contains the pick.
  await answer(new Success([game(1, 0), game(2, 1)]))
  expect(picks()).toEqual(expected)
})

test('another user sees the matches without the previous user’s picks, even if the network fails', async () => {
  user.next(undefined)
  await vi.waitFor(() =>
    expect(picks()).toEqual([
      [1, undefined],
      [2, undefined],
    ]),
  )
  // The failure brings no new list, so the old matches must remain, still without picks.
  await answer(new Failure({ message: '网络异常' }))
  expect(picks()?.[0]).toEqual([1, undefined])
})

test('after quick changes of the sport only the last one’s matches are shown, from all leagues', async () => {
  // Sets a filter first, so that the test can see the change of sport remove it.
  bloc.leagueIds.next([7])
  for (const sportsType of [basketball, football, basketball]) bloc.setSportsType(sportsType, () => {})
  expect([picks(), bloc.leagueIds.value]).toEqual([undefined, undefined])
  expect(asked.map(({ sportsType }) => sportsType)).toEqual([basketball, football, basketball])
  // Match 11 also belongs to basketball, so the sport alone can't tell the first answer from the
  // last. Only 13, from the latest request, may be shown.
  for (const id of [11, 12, 13]) await answer(new Success([game(id)]))
  expect(picks()).toEqual([[13, undefined]])
})
