import { fromBinary } from '@bufbuild/protobuf'
import type { APIRequestContext } from '@playwright/test'
import { ResponseProtoSchema } from '#/core/http/protos/response_pb.ts'
import type { PlanPeriod } from '#/plan/protos/periods_pb.ts'
import { PlanRecommendListSchema } from '#/plan/protos/planners_pb.ts'

export type Sport = 'football' | 'basketball'

interface Match {
  readonly id: number
  /** Greater than 0 while the match runs. */
  readonly status: number
  /** Whether it belongs to a top league. For those matches the servers have all kinds of data. */
  readonly isHot: boolean
  /** Whether there are articles, topics and predictions about it. */
  readonly isBig: boolean
  readonly isInLottery: boolean
  readonly home: string
  readonly away: string
}

/** The matches of the servers' day. */
export const matchesOf = async (request: APIRequestContext, sport: Sport): Promise<Match[]> =>
  (await request.get(`/control/${sport}`)).json()

/** A running match of a top league. The servers always have one. */
export const bigMatch = async (request: APIRequestContext, sport: Sport): Promise<Match> =>
  (await matchesOf(request, sport)).find(({ isHot, status }) => isHot && status > 0)!

/** A plan on sale, with its match and its author. */
export type Plan = PlanPeriod & { readonly authorId: number }

export async function somePlan(request: APIRequestContext): Promise<Plan> {
  const reply = await request.get('/api/plan/GetRecommends?api=2&tab=1')
  const { payload } = fromBinary(ResponseProtoSchema, await reply.body())
  const { userId, periods } = fromBinary(PlanRecommendListSchema, payload).recommendList[0]!
  return { ...periods[0]!, authorId: userId }
}
