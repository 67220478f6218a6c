/*
 * Checks which line-up LineupBloc shows, and how often it asks for one, as the header's promises
 * and the server's replies vary. Each test opens a bloc on a mocked remote, starts it with watch
 * and moves a fake clock forward. Replies and header can be changed in between, and the new state
 * counts only after enough time has passed.
 */
import { create } from '@bufbuild/protobuf'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { EmptyFailure, EmptyLoading, HasContent } from '#/framework/vq/empty_state.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import type { MatchBaseModel } from '#/match_detail_football/header/match_base_model.ts'
import { LineupBloc } from '#/match_detail_football/lineup/lineup_bloc.ts'
import { PerLineupSchema } from '#/match_detail_football/protos/lineup_pb.ts'
import { VqAirLiveFullSchema } from '#/match_detail_football/protos/live_pb.ts'
import type { FootballLiveRemote } from '#/match_detail_football/service/football_live_remote.ts'

/**
 * The async form also lets promises settle between timers, so mocked replies have arrived when
 * this resolves.
 */
const seconds = (count: number) => vi.advanceTimersByTimeAsync(1000 * count)
beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/**
 * This has an injured player but no line-up, so on its own it must not count as an official
 * line-up.
 */
const missing = { homeTeamId: 3, homeInjury: [{ name: '伤员' }] }
/**
 * "empty" still carries the injured player, while "missing" has no line-up message at all. The
 * bloc ignores the latter once it holds an official line-up.
 */
const replies = {
  official: new Success(
    create(VqAirLiveFullSchema, { lineup: { ...missing, homePlayerList: [{ name: '官方' }] } }),
  ),
  empty: new Success(create(VqAirLiveFullSchema, { lineup: missing })),
  missing: new Success(create(VqAirLiveFullSchema)),
  offline: new Failure({ message: 'offline' }),
}
/**
 * It names no injured players, so any that appear beside these players must come from the official
 * reply.
 */
const predicted = new Success(
  create(PerLineupSchema, { homeLineup: { teamName: '主队', regularPlayers: [{ name: '预测' }] } }),
)
const never = () => new Promise<never>(() => {})

/** Opens the line-ups of a match whose header promises some: `d` for the official one, `p` for the predicted one. */
function open(flags: string, reply: keyof typeof replies | 'hangs') {
  const header = new ValueSubject<MatchBaseModel>()
  // Calling this again replaces the header, which lets a test add a promise or end the match while
  // the bloc runs.
  const promise = (flags: string, matchStatus = FootballMatchStatus.notStarted) =>
    header.next({
      matchStatus,
      hasOfficialLineup: flags.includes('d'),
      hasPredictedLineup: flags.includes('p'),
    } as MatchBaseModel)
  promise(flags)
  const getOfficialLineup = vi.fn<FootballLiveRemote['getOfficialLineup']>(
    reply === 'hangs' ? never : async () => replies[reply],
  )
  const getPredictedLineup = vi.fn<FootballLiveRemote['getPredictedLineup']>(async () => predicted)
  const languageType = new ValueSubject<LanguageType | undefined>(LanguageType.mandarin)
  const bloc = new LineupBloc(
    servicesOf([IAppService, { languageType }], [ILogger, console as never]),
    {
      getOfficialLineup,
      getPredictedLineup,
      dispose() {},
    } as Partial<FootballLiveRemote> as FootballLiveRemote,
    7,
    header,
  )
  // Gives the predicted flag, the home players and the missing home players. Names are joined with
  // commas, and an empty or absent list gives empty text.
  const shown = () => {
    const { lineup } = bloc
    const names = (players: readonly { name: string }[] = []) => players.map(({ name }) => name).join()
    return [
      lineup.value?.isPredicted,
      names(lineup.value?.homeTeam.regularPlayers),
      names(lineup.value?.homeTeam.unavailablePlayers),
    ]
  }
  return { bloc, promise, getOfficialLineup, getPredictedLineup, shown }
}

// In the row "p" with "official", the official players are ignored because the header doesn't
// promise them, yet the injured player is still joined to the predicted line-up. In the row
// without flags, only the injured player is left to show.
test.each<[flags: string, Parameters<typeof open>[1], shown: unknown[], predictedRequests: number]>([
  ['d', 'official', [false, '官方', '伤员'], 0],
  ['dp', 'official', [false, '官方', '伤员'], 0],
  ['p', 'official', [true, '预测', '伤员'], 1],
  ['p', 'empty', [true, '预测', '伤员'], 1],
  ['p', 'hangs', [true, '预测', ''], 1],
  ['', 'empty', [false, '', '伤员'], 0],
  // The official line-up was promised but doesn't come.
  ['dp', 'empty', [true, '预测', '伤员'], 1],
  ['dp', 'offline', [true, '预测', ''], 1],
])('With the flags "%s" and an official reply that is %s', async (flags, reply, expected, requests) => {
  const { bloc, getPredictedLineup, shown } = open(flags, reply)
  bloc.live.watch()
  await seconds(1)
  // One answer is enough for content, even while the official request hangs.
  expect(bloc.live.state.value).toBeInstanceOf(HasContent)
  expect(shown()).toEqual(expected)
  expect(getPredictedLineup).toHaveBeenCalledTimes(requests)
})

test('Without any answer the tab has failed, and it loads by itself later', async () => {
  const { bloc, getOfficialLineup, getPredictedLineup, shown } = open('dp', 'offline')
  // Only the first predicted request fails. Later ones fall back to the successful reply.
  getPredictedLineup.mockResolvedValueOnce(replies.offline)
  bloc.live.watch()
  expect(bloc.live.state.value).toBeInstanceOf(EmptyLoading)
  await seconds(1)
  expect(bloc.live.state.value).toBeInstanceOf(EmptyFailure)
  getOfficialLineup.mockResolvedValue(replies.official)
  // Nothing calls watch again, so the retry within these four seconds comes from the bloc's own
  // requests.
  await seconds(4)
  expect(shown()).toEqual([false, '官方', '伤员'])
})

test('The predicted line-up gives way to the official one within a minute, and both rest after the end', async () => {
  const { bloc, promise, getOfficialLineup, getPredictedLineup, shown } = open('p', 'empty')
  bloc.live.watch()
  await seconds(1)
  // The bloc reads the header but doesn't subscribe to it, so the new promise takes effect with
  // the next official reply, up to one pause of 60 seconds later.
  promise('dp')
  getOfficialLineup.mockResolvedValue(replies.official)
  await seconds(60)
  expect(shown()).toEqual([false, '官方', '伤员'])
  // Neither a failed request nor a missing file may remove what is shown.
  for (const reply of [replies.offline, replies.missing]) {
    getOfficialLineup.mockResolvedValue(reply)
    await seconds(60)
    expect(shown()).toEqual([false, '官方', '伤员'])
  }
  getOfficialLineup.mockResolvedValue(replies.official)
  // Clearing drops the counted calls but keeps the replies, so the counts below start at the end
  // of the match.
  getPredictedLineup.mockClear()
  getOfficialLineup.mockClear()
  promise('dp', FootballMatchStatus.end)
  // This spans ten pauses, yet just one more official request may go out. The predicted one isn't
  // needed, as an official line-up with players is already held.
  await seconds(600)
  expect(getOfficialLineup).toHaveBeenCalledTimes(1)
  expect(getPredictedLineup).not.toHaveBeenCalled()
})
