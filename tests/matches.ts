import { fromBinary } from '@bufbuild/protobuf'
import type { APIRequestContext } from '@playwright/test'
import { ResponseProtoSchema } from '#/core/http/protos/response_pb.ts'
import type { PlanPeriod } from '#/plan/protos/periods_pb.ts'
import { PlanRecommendListSchema } from '#/plan/protos/planners_pb.ts'

export type Sport = 'football' | 'basketball'

interface Match {
  readonly id: number
  /** As the lists number it: above 0 while it runs. */
  readonly status: number
  /** Of a top league. Servers know everything about those. */
  readonly isHot: boolean
  /** Everybody writes about it. */
  readonly isBig: boolean
  readonly isInLottery: boolean
  readonly home: string
  readonly away: string
}

/** Today's, as the servers know them. */
export const matchesOf = async (request: APIRequestContext, sport: Sport): Promise<Match[]> =>
  (await request.get(`/control/${sport}`)).json()

/** Of the top leagues some always run. */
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
