import { beforeEach, expect, test } from 'vitest'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import type { TopicEditModel } from '#/forum/model/topic_detail_model.ts'
import { TopicEditBloc } from '#/forum/publish/topic_edit_bloc.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { replaceLifeCycle } from '#/platform/test_life_cycle.ts'

const topic: TopicEditModel = { title: '标题', publicContent: '<table><tr><td>\u3000a</td></tr></table>' }

replaceLifeCycle()
let phone: Map<string, string>
let sent: TopicEditModel | undefined
let reply: Result
beforeEach(() => {
  phone = new Map()
  sent = undefined
  reply = new Success()
})

async function open(topicId = 1) {
  const service: Partial<IForumRemoteService> = {
    getTopicEdit: async () => new Success(topic),
    async editTopic(_, changed) {
      sent = changed
      return reply
    },
    dispose() {},
  }
  const bloc = new TopicEditBloc(8, topicId, service as IForumRemoteService, memoryStorage(phone))
  await bloc.load()
  return { bloc, texts: bloc.content.value!.texts }
}

test('unchanged parts are sent as they came, and aren’t stored on the phone', async () => {
  const { bloc, texts } = await open()
  expect(bloc.hasChanges).toBe(false)
  texts.title.next('新标题')
  bloc.dispose()
  expect([...phone.values()]).toEqual(['text:{"title":"新标题"}'])

  reply = new Failure({ message: '审核中' })
  const later = await open()
  expect(later.texts.title.value).toBe('新标题')
  await later.bloc.submit()
  expect(sent).toEqual({ ...topic, title: '新标题' })
  expect(phone.size).toBe(1)

  reply = new Success()
  await later.bloc.submit()
  expect(phone.size).toBe(0)
})

test('another topic has a draft of its own', async () => {
  const { bloc, texts } = await open()
  texts.title.next('a')
  bloc.dispose()
  expect((await open(2)).texts.title.value).toBe('标题')
})
