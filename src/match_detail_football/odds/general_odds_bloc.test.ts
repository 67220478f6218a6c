/*
 * Checks which markets GeneralOddsBloc shows when its requests succeed, fail or stay unanswered. A
 * stub remote gives three fixed replies, the corner one serving both corner requests. After one
 * load, the names of the shown markets, or the text of the failure, are compared with the
 * expectation.
 */
import { create } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { EmptyFailure, HasContent } from '#/framework/vq/empty_state.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import { wait } from '#/framework/vq/wait.ts'
import { GeneralOddsBloc } from '#/match_detail_football/odds/general_odds_bloc.ts'
import {
  IndexGeneralOdds_OneResponseSchema,
  PenaltyCardOddsSchema,
  VqMultiHandicapPtoSchema,
} from '#/match_detail_football/protos/odds_pb.ts'

const failure = new Failure({ message: 'Offline' })
const lines = new Success(create(VqMultiHandicapPtoSchema, { companies: [{ companyId: 8 }] }))
const noLines = new Success(create(VqMultiHandicapPtoSchema))
const noCards = new Success(create(PenaltyCardOddsSchema))
const goals = new Success(create(IndexGeneralOdds_OneResponseSchema, { goals: { goals01: 4 } }))
const nothing = new Success(create(IndexGeneralOdds_OneResponseSchema))
/**
 * Leaves the bloc's `Promise.all` pending, so that just what was published along the way can be
 * seen.
 */
const never = new Promise<never>(() => {})

test.each([
  ['one has failed', [lines, failure, goals], ['cornerLetGoalOdds', 'cornerOverUnderOdds', 'goalsOdds']],
  ['one never answers', [noLines, never, goals], ['goalsOdds']],
  ['there is nothing', [noLines, noCards, nothing], []],
  ['nothing has come, and one has failed', [noLines, failure, nothing], 'Offline'],
])('Whatever has come is shown when %s', async (_, [corners, cards, others], shown) => {
  const remote = {
    fetchLetGoalOverUnder: async () => corners,
    getPenaltyCardOdds: async () => cards,
    getGeneralOdds: async () => others,
  }
  const bloc = new GeneralOddsBloc(remote as never, 7)
  // Not awaited, since a load that waits for `never` can't end.
  void bloc.load()
  await wait(0)
  const state = bloc.contentEmptyState.value
  // A state with neither content nor a failure gives `false`, which matches no case.
  const told =
    state instanceof HasContent
      ? Object.entries(state.value).flatMap(([name, market]) => (market ? [name] : []))
      : state instanceof EmptyFailure && state.text
  expect(told).toEqual(shown)
})
