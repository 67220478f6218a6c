/*
 * Mounts `GoalOdds` in a browser page with an `EventLineOdds` that has already taken one reply.
 * The test follows the odds from the reply through the chosen bookmaker and half to the text of
 * the rows. It then taps a row and checks which page the router is asked to open.
 */
import { create } from '@bufbuild/protobuf'
import { beforeAll, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import type { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { FootballEventOddsCompanyType } from '#/match_detail_football/live/odds/event_odds_model.ts'
import { GoalOdds } from '#/match_detail_football/live/odds/goal_odds.tsx'
import { EventLineOdds } from '#/match_detail_football/live/odds/match_odds.ts'
import {
  VqOddsRecords_VqOddsCompany as Company,
  VqOddsRecords_VqStateKind as Part,
  VqOddsRecords_VqOddsType as Type,
  VqOddsRecordsSchema,
} from '#/match_detail_football/protos/live_pb.ts'
import { FootballSBOddsDetail } from '#/pages/match_detail_football.ts'
import { OddsType } from '#/pages/type/odds_type.ts'
import { installThemes } from '#/ui/theme/theme.ts'

beforeAll(() => installThemes())

/**
 * `draw` carries the line, not a price: -0.5 is the "*半球" between the two prices in the rows
 * below.
 */
const price = (home: number) => ({ home, draw: -0.5, away: 0.9 })
/**
 * The first record has no `runOdds` and is closed, so its last column shows the closed text
 * instead of prices. The second has no score, which the message fills in as 0:0.
 */
const records = [
  { endPlayTime: "63'", homeScore: 1, firstOdds: price(0.95), isClosed: true },
  { endPlayTime: "9'", firstOdds: price(1), runOdds: price(0.874) },
]

test('A tap on odds opens their page for the bookmaker and half that are chosen', async () => {
  // Nothing is stored, so the choices start from their defaults, `sb` and `full`.
  const storage = { getInt: () => undefined, putInt: async () => {} } as unknown as IStorage
  const odds = new EventLineOdds(storage, Type.ASIAN, 'LetGoal')
  const oddsList = [{ type: Type.ASIAN, kind: Part.HALF, records }]
  odds.take(create(VqOddsRecordsSchema, { odds: [{ company: Company.BET365, oddsList }] }))
  odds.chooseCompany(FootballEventOddsCompanyType.bet365)
  const languageType = new ValueSubject<LanguageType | undefined>(LanguageType.mandarin)
  mount(<GoalOdds odds={odds} type={OddsType.asian} matchId={7} />, {
    services: servicesOf([IAppService, { languageType }]),
  })
  // The reply has odds for the half only, and the full match is still chosen, so there are no rows
  // yet.
  await expect.element(page.getByText('暂无数据')).toBeVisible()
  await userEvent.click(page.getByText('半场让球'))
  // Row 0 is the header, so the first record is row 1.
  const rows = page.getByRole('row')
  await expect.element(rows.nth(1)).toHaveTextContent("63'1:00.95*半球0.90封")
  await expect.element(rows.nth(2)).toHaveTextContent("9'0:01.00*半球0.900.87*半球0.90")

  // The spy takes the place of the real navigation, so the tap is recorded without leaving the
  // mounted view.
  const navigate = vi.spyOn(router, 'navigate').mockResolvedValue(undefined)
  await userEvent.click(rows.nth(2))
  // `companyId` is 8, the bookmaker's number on other pages, not the enum's 1. The pages are
  // compared by their fields, so a new object with the same details matches.
  const details = { matchId: 7, oddsType: OddsType.asian, companyId: 8, isHalf: true }
  expect(navigate).toHaveBeenCalledWith(new FootballSBOddsDetail(details))
})
