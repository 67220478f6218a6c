/*
 * Mounts the odds section in a browser with the remote's methods replaced, so that each reply can
 * be held back, succeed or fail on its own. It follows which corner market is shown while replies
 * arrive, and then how a failed request is repeated.
 */
import { create } from '@bufbuild/protobuf'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { HttpService } from '#/core/http/http_service.ts'
import { mount } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { MatchPageContext } from '#/match_detail/match_page.ts'
import { GeneralOdds } from '#/match_detail_football/odds/general_odds.tsx'
import {
  IndexGeneralOdds_OneResponseSchema,
  PenaltyCardOddsSchema,
  type VqMultiHandicapPto,
  VqMultiHandicapPtoSchema,
} from '#/match_detail_football/protos/odds_pb.ts'
import { FootballOddsRemote } from '#/match_detail_football/service/football_odds_remote.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

test('Odds on corners open with the handicap, whatever comes first, and a tap asks again for odds that failed', async () => {
  // One bookmaker with one line is enough for a table. Its name tells the two markets apart on the
  // page.
  const lines = (nameCn: string) =>
    new Success(create(VqMultiHandicapPtoSchema, { companies: [{ nameCn, details: [{ oddsId: 1 }] }] }))
  let answer = (_: Result<VqMultiHandicapPto>) => {}
  // Stays pending until `answer` is called, which lets the totals arrive before the handicaps.
  const handicaps = new Promise<Result<VqMultiHandicapPto>>((resolve) => {
    answer = resolve
  })
  const { prototype } = FootballOddsRemote
  // The remote's request methods used here are all mocked, so the client needs no more than a
  // `close` method.
  vi.spyOn(HttpService, 'createHttpClient').mockReturnValue({ close() {} } as never)
  vi.spyOn(prototype, 'fetchLetGoalOverUnder').mockImplementation((_, type) =>
    type === OddsType.asian ? handicaps : Promise.resolve(lines('Totals')),
  )
  // An answer without prices still counts as answered, so only the failed request below leaves a
  // button to tap.
  vi.spyOn(prototype, 'getPenaltyCardOdds').mockResolvedValue(new Success(create(PenaltyCardOddsSchema)))
  const others = vi.spyOn(prototype, 'getGeneralOdds')
  others.mockResolvedValue(new Failure({}))
  mount(
    <MatchPageContext value={{ matchId: 7 } as never}>
      <GeneralOdds />
    </MatchPageContext>,
  )
  await expect.element(page.getByText('Totals')).toBeVisible()
  answer(lines('Handicaps'))
  // Nothing has been tapped yet, so the handicaps replace the totals as soon as they load.
  await expect.element(page.getByText('Handicaps')).toBeVisible()

  await page.getByText('总角球').click()
  // From here on the user's choice counts, even though the handicaps have loaded.
  await expect.element(page.getByText('Totals')).toBeVisible()

  const goals = { goals: { goals01: 4 } }
  // Replaces the failure before the tap, so the repeated request succeeds.
  others.mockResolvedValue(new Success(create(IndexGeneralOdds_OneResponseSchema, goals)))
  await page.getByRole('button', { name: '加载失败' }).click()
  // The price 4 is shown with two decimals.
  await expect.element(page.getByText('4.00')).toBeVisible()
  // The reply has prices for goals only. Even so, the missing score market no longer counts as
  // failed, because its request was answered.
  expect(page.getByText('加载失败').elements()).toEqual([])
})
