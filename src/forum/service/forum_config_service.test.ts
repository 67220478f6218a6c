import { create } from '@bufbuild/protobuf'
import { expect, test, vi } from 'vitest'
import { toForumConfigModel } from '#/forum/model/forum_config_model.ts'
import { ForumSettingsSchema } from '#/forum/protos/settings_pb.ts'
import { ForumConfigService } from '#/forum/service/forum_config_service.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { Failure, Success } from '#/framework/vq/result.ts'

test('settings that failed to load can be requested again; calls at the same time share one request', async () => {
  const getForumConfig = vi.fn<IForumRemoteService['getForumConfig']>()
  const service = new ForumConfigService({
    getForumConfig,
  } as Partial<IForumRemoteService> as IForumRemoteService)
  getForumConfig.mockResolvedValueOnce(new Failure({ message: '维护中' }))
  await Promise.all([service.load(), service.load()])
  expect([getForumConfig.mock.calls.length, service.forumConfig.hasValue]).toEqual([1, false])

  const settings = toForumConfigModel(create(ForumSettingsSchema, { themePayNumbers: '5,10' }))
  getForumConfig.mockResolvedValueOnce(new Success(settings))
  await service.load()
  expect(service.forumConfig.value).toBe(settings)
})
