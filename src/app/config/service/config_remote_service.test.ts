/*
 * Tests `ConfigRemoteService` together with a real `HttpClient`, replacing only the platform's
 * side of `http`. A test puts the reply into `body`, calls the service and checks the parsed
 * result, and in some cases also the request recorded in `sent`. Binary replies are built with
 * `message`, JSON replies with `replyWith`. Because these variables are shared, each test must set
 * `body` before its call.
 */
import { BinaryWriter, WireType } from '@bufbuild/protobuf/wire'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ConfigRemoteService } from '#/app/config/service/config_remote_service.ts'
import { AdDisplayFrequencyType } from '#/core/contract/advert_model.ts'
import { NoticeType, UrlOpenType } from '#/core/contract/notice_service.ts'
import { AppService } from '#/core/service/app_service.ts'
import { dataOrThrow, Failure } from '#/framework/vq/result.ts'
import { HttpClient } from '#/framework/vq_http/http_client.ts'
import { HttpClientAction } from '#/framework/vq_http/http_client_action.ts'
import { http } from '#/platform/http.ts'
import { replaceSide } from '#/platform/port.ts'

/**
 * Method and full address of the latest request; an earlier one is overwritten.
 */
let sent: string
let body: Uint8Array<ArrayBuffer>
let service: ConfigRemoteService

beforeEach(() => {
  // Keeps warnings out of the test output. `restoreAllMocks` brings the real function back after
  // each test.
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  replaceSide(http, {
    async send({ method, url }) {
      sent = `${method} ${url}`
      // The status is 200 for every reply, so a failure in these tests comes from the content of
      // the body.
      return { statusCode: 200, reasonPhrase: '', headers: { 'content-type': 'application/json' }, body }
    },
  })
  const appService = new AppService({
    channel: 'oppo',
    appName: 'Kairon',
    packageName: 'app',
    versionName: '1.2.0',
    versionCode: '9',
    device: '',
  })
  service = new ConfigRemoteService(new HttpClient([], new HttpClientAction(), () => 'https://h'), appService)
})
afterEach(() => {
  vi.restoreAllMocks()
})

const replyWith = (json: unknown) => {
  body = new TextEncoder().encode(JSON.stringify(json))
}

/** Encodes a message. Its fields are numbers or other messages. */
function message(...fields: [number, number | Uint8Array][]): Uint8Array<ArrayBuffer> {
  const writer = new BinaryWriter()
  // Fields are written in the given order, and a number may occur repeatedly, which is how an
  // unpacked list is made.
  for (const [number, value] of fields) {
    if (typeof value === 'number') writer.tag(number, WireType.Varint).int32(value)
    else writer.tag(number, WireType.LengthDelimited).bytes(value)
  }
  return new Uint8Array(writer.finish())
}

test('The configuration of this version and shop is read, with lists written in either way', async () => {
  // Field 3 of the inner message is the list. The packed form writes it once, as a block with the
  // bytes 1 and 43, and the unpacked form writes one tagged number for each entry. Both must give
  // `[1, 43]`.
  const packed = message([4, message([1, 1], [2, 2], [3, new Uint8Array([1, 43])])], [6, message([1, 0])])
  const unpacked = message([4, message([1, 1], [2, 2], [3, 1], [3, 43])], [6, message([1, 0])])
  for (const payload of [packed, unpacked]) {
    body = message([1, 0], [3, payload])
    const config = dataOrThrow(await service.getAppConfig('1', 'oppo', '1.2.0'))
    expect(config.fnList).toMatchObject({ openMode: true, versionType: 2, fns: [1, 43] })
    // Field 6 wraps a zero, which must arrive as 0 and not be taken for a missing value.
    expect(config.focusMatchNum).toBe(0)
    expect(config.updateSettings).toBeUndefined()
  }
  expect(sent).toBe('GET https://h/Files/proto/SwitchConfig/1/oppo/1.2.0.bin?api=4')
})

// The payload decides, not the status: status 3 with a payload is read, while the same status
// without one is a failure, just like a reply of zero bytes.
test.each([
  { reply: message([1, 3], [3, message([4, message([1, 1])])]), of: 'a status but a payload', isRead: true },
  { reply: message([1, 3]), of: 'a refusal', isRead: false },
  { reply: message(), of: 'nothing at all', isRead: false },
  { reply: new Uint8Array([60, 104, 116, 109, 108]), of: 'a web page', isRead: false },
])('A reply of $of is a configuration: $isRead', async ({ reply, isRead }) => {
  body = reply
  expect((await service.getAppConfig('1', 'oppo', '1.2.0')) instanceof Failure).toBe(!isRead)
})

const api = 'https://api.kairon.example'
/**
 * A complete reply that each row below changes in some fields. `config` is JSON inside a string,
 * so it is parsed separately from the reply.
 */
const popup = { popid: 7, popType: 4, url: 'popup', config: '{"PopInterval":1.5}' }

// Each row has the changed fields and the expected model, where undefined stands for a failure.
// Relative addresses are completed with or without a leading slash, and a `javascript:` address is
// dropped. Null, blank texts and the unknown `popType` 9 become undefined, but a `popid` of the
// wrong type or a broken `config` fails the whole popup.
test.each([
  [
    {},
    {
      id: 7,
      url: `${api}/popup`,
      frequencyType: AdDisplayFrequencyType.config,
      config: { popInterval: 1.5 },
    },
  ],
  [{ url: '/popup?a=b:c' }, { url: `${api}/popup?a=b:c` }],
  [{ url: 'https://other/x' }, { url: 'https://other/x' }],
  [{ url: 'javascript:alert(1)' }, { url: undefined }],
  [
    { url: '', popid: null, popType: 9, config: '  ' },
    { id: undefined, url: undefined, frequencyType: undefined, config: undefined },
  ],
  [{ popid: '7' }, undefined],
  [{ config: '[' }, undefined],
])('The popup with %j is %j', async (fields, expected) => {
  replyWith({ Result: true, data: { ...popup, ...fields } })
  const result = await service.getPopupAdvert()
  // `toMatchObject` lets a row name only the fields it is about.
  if (expected) expect(dataOrThrow(result)).toMatchObject(expected)
  else expect(result).toBeInstanceOf(Failure)
  expect(sent).toBe('POST https://h/tool/GetPopup?Market=oppo')
})

test('Notices that are not shown, not known or damaged are left out', async () => {
  // The valid notice from which the damaged ones are made. `IsShow: 1` is left out because only
  // the boolean counts as shown, type 7 is not known, and a number as `Title` makes a notice
  // unreadable.
  const notice = { Type: 8, IsShow: true, Title: '', PicUrl: '/a.png', Link: '/b', LinkType: 1 }
  replyWith({
    Result: true,
    data: [
      notice,
      { ...notice, IsShow: 1 },
      { ...notice, Type: 7 },
      { ...notice, Title: 5 },
      { Type: 38, IsShow: true, PicUrl: 'https://x/a.png', LinkType: 3 },
    ],
  })
  // `toEqual` ignores properties that are undefined, so the empty title may be missing here. The
  // second notice has no link, and its `LinkType` 3 must not show up either.
  expect(dataOrThrow(await service.getNoticeList())).toEqual([
    {
      type: NoticeType.prospectBanner,
      picUrl: 'https://pic.kairon.example/a.png',
      link: '/b',
      linkType: UrlOpenType.outside,
    },
    { type: NoticeType.planMain, picUrl: 'https://x/a.png' },
  ])
})

test('The texts that the servers can change stand beside the result', async () => {
  replyWith({ Result: true, GuessDesc: '', PwdTips: '六位以上' })
  expect(dataOrThrow(await service.getSpot())).toEqual({ guessDesc: undefined, pwdTips: '六位以上' })
  // The refusal must win although a usable text stands beside it.
  replyWith({ Result: false, Msg: '维护中', PwdTips: '六位以上' })
  expect(await service.getSpot()).toMatchObject({ message: '维护中' })
})
