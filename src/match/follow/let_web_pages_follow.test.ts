import { expect, test } from 'vitest'
import { SportsType } from '#/core/type/sports_type.ts'
import { InjectorObjectContainer, type ServiceKey } from '#/framework/vq/object_container.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { letWebPagesFollow } from '#/match/follow/let_web_pages_follow.ts'
import {
  BasketballMatchFollowService,
  FootballMatchFollowService,
} from '#/match/follow/match_follow_services.ts'
import { BallWeb } from '#/ui/web/ball_web.ts'

test('A web page reaches the followed matches of the sport that it names', async () => {
  const container = new InjectorObjectContainer()
  const calls: string[] = []
  const register = (key: ServiceKey<unknown>, sport: string, followed: number) =>
    container.registerSingleton(key, () => ({
      allFollowedScheduleIdsController: new ValueSubject([followed]),
      followMatch: async (id: number) => calls.push(`${sport} + ${id}`),
      unfollowMatch: async (id: number) => calls.push(`${sport} - ${id}`),
    }))
  register(FootballMatchFollowService, 'football', 10)
  register(BasketballMatchFollowService, 'basketball', 20)
  letWebPagesFollow(container)

  const { football, basketball } = SportsType
  expect(BallWeb.getFollowedMatchIds?.(football).value).toEqual([10])
  expect(BallWeb.getFollowedMatchIds?.(basketball).value).toEqual([20])
  await BallWeb.onFollowMatch?.(football, 1)
  await BallWeb.onFollowMatch?.(basketball, 2)
  await BallWeb.onUnfollowMatch?.(football, 3)
  await BallWeb.onUnfollowMatch?.(basketball, 4)
  expect(calls).toEqual(['football + 1', 'basketball + 2', 'football - 3', 'basketball - 4'])
})
