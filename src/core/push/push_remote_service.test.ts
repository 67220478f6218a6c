import { createHash } from 'node:crypto'
import { beforeEach, expect, test, vi } from 'vitest'
import { buildSettings } from '#/core/config/build_settings.ts'
import { PushSendType } from '#/core/contract/push_service.ts'
import { NullThrownError } from '#/core/http/http_errors.ts'
import { TestServer } from '#/core/http/test_server.ts'
import { PushRemoteService } from '#/core/push/push_remote_service.ts'
import { AppService } from '#/core/service/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { Failure, Success } from '#/framework/vq/result.ts'

const server = new TestServer()
const appService = new AppService({} as AppService)
const remoteService = new PushRemoteService(server.client, { getDeviceId: async () => 'device' }, appService)

beforeEach(() => {
  server.sent.length = 0
  server.answer = { Result: true, AppUserId: 900001 }
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})

const signature = (text: string) =>
  createHash('md5')
    .update(text + buildSettings.requestSalt)
    .digest('hex')

test('A device is registered with a signed form and gets its id', async () => {
  expect(await remoteService.registerGetuiPush('client')).toEqual(new Success(900001))
  expect(server.sent[0]).toMatchObject({ method: 'POST', uri: 'https://api.example/Match/PushAndroid' })
  expect(Object.entries(server.sent[0]!.body!).filter(([, value]) => value !== undefined)).toEqual([
    ['pType', '1'],
    ['deviceId', 'device'],
    ['lang', '0'],
    ['needPush', '1'],
    ['sendTypes', '0,1,2,3'],
    ['getuiid', 'client'],
    ['signMsg', signature('1device0110,1,2,3client')],
  ])
})

test('Later settings contain their sport, which is not part of the signature', async () => {
  appService.setLanguageType(LanguageType.cantonese)
  await remoteService.setMatchPush({
    pushToken: undefined,
    isNeedPush: false,
    sendTypes: [PushSendType.goal, PushSendType.redCard],
    sport: SportsType.basketball,
  })
  expect(server.sent[0]!.body).toMatchObject({
    pType: '2',
    lang: '1',
    needPush: '0',
    sendTypes: '1,3',
    getuiid: 'null',
    sportKind: 2,
    signMsg: signature('2device1011,3null'),
  })
})

test.each([
  [{ Result: true }, { error: expect.any(NullThrownError) }],
  [{ Result: false, Msg: '簽名錯誤', AppUserId: 1 }, { message: '簽名錯誤' }],
])('The reply %j is a failure', async (reply, failure) => {
  server.answer = reply
  const result = await remoteService.registerGetuiPush('client')
  expect(result).toBeInstanceOf(Failure)
  expect(result).toMatchObject(failure)
})

test('The client id is linked to the user whom the token names', async () => {
  server.answer = { Result: true }
  expect(await remoteService.connectGetuiToCurrentUser('a b')).toEqual(new Success())
  expect(server.sent[0]).toMatchObject({
    method: 'POST',
    uri: 'https://api.example/match/connectgetuiid?getuiid=a+b',
    body: undefined,
  })
})
