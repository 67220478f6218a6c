/*
 * Checks which query the schedule and player blocs send as the user changes the choices above a
 * tab. Each test sets `server.answer` before the step that causes a request, since that text also
 * supplies the options for the next choice. `asked` then reads the part of the latest request that
 * differs.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { IAppService } from '#/core/contract/app_service.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { TestServer } from '#/core/http/test_server.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { InjectorObjectContainer } from '#/framework/vq/object_container.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { LeaguePlayerStatisticsBloc } from '#/match_database_basketball/league/league_player_statistics_bloc.ts'
import { LeagueScheduleBloc } from '#/match_database_basketball/league/league_schedule_bloc.ts'
import { PlayerStatisticsType } from '#/match_database_basketball/league/player_statistics.ts'

let server: TestServer
/**
 * The service registered here has a language and nothing else; the cast lets it pass for the whole
 * `IAppService`.
 */
const services = new InjectorObjectContainer()
services.registerSingleton(
  IAppService,
  () => ({ languageType: new ValueSubject(LanguageType.mandarin) }) as never,
)
// A new server for each test keeps requests of an earlier test out of `sent`.
beforeEach(() => {
  server = new TestServer()
  vi.spyOn(HttpService, 'createHttpClient').mockReturnValue(server.client)
})

/**
 * The season has to match the one in the pattern of `asked`, which cuts the query off right after
 * it.
 */
const page = () => ({ leagueId: 8, season: new ValueSubject<string | undefined>('2026') })
/** What the latest request asked for, besides the league and the season. */
const asked = () => new URL(server.sent.at(-1)!.uri).search.replace(/.*season=2026&?/i, '')

test('Another period leaves the month and the stage to the servers', async () => {
  server.answer = '1^1!2^0$$2026-11!2026-12^1$$'
  const bloc = new LeagueScheduleBloc(services, page())
  await bloc.load()
  expect(asked()).toBe('')
  bloc.month.choose(bloc.month.offer.value.options[0]!)
  // The servers had marked period 1 and 2026-12, so the period comes from their reply and the
  // month from the user.
  expect(asked()).toBe('kind=1&m=2026-11')
  await vi.waitFor(() => expect(bloc.content.value).toBeDefined())

  server.answer = '1^0!2^1$$1^首轮^7!4^总决赛^7^1$$'
  bloc.seasonPeriod.choose(bloc.seasonPeriod.offer.value.options[1]!)
  // Checked without waiting, as the request leaves within `choose`. The month chosen before must
  // already be gone from it.
  expect(asked()).toBe('kind=2')
  await vi.waitFor(() => expect(bloc.playoffProgressItem.selected?.name).toBe('总决赛'))
  expect(bloc.month.selected).toBeUndefined()
  bloc.playoffProgressItem.choose(bloc.playoffProgressItem.offer.value.options[0]!)
  expect(asked()).toBe('kind=2&pid=1')
})

test('Another figure keeps the period, another period the figure', async () => {
  server.answer = '1,true^2,false$$$$'
  const bloc = new LeaguePlayerStatisticsBloc(services, page())
  await bloc.load()
  expect(asked()).toBe('Type=1')
  bloc.seasonPeriod.choose(bloc.seasonPeriod.offer.value.options[1]!)
  // Follows without waiting for the second period's reply, so the last request has to carry both
  // choices.
  bloc.playerStatisticsType.next(PlayerStatisticsType.tripleDouble)
  await vi.waitFor(() => expect(asked()).toBe('kind=2&Type=12'))
})
