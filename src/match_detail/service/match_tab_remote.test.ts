/*
 * Checks how MatchTabRemote treats missing files and envelopes, and how the folder paths are made
 * from a match's number. The requests go through a real HttpClient with its status interceptor;
 * only the sending beneath it is replaced by a fixed reply. That way the path from a status code
 * to a Failure or an empty value is covered as a whole.
 */
import { create, toBinary } from '@bufbuild/protobuf'
import { beforeEach, expect, test, vi } from 'vitest'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { ResponseProtoSchema } from '#/core/http/protos/response_pb.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import { HttpClient } from '#/framework/vq_http/http_client.ts'
import { HttpReply } from '#/framework/vq_http/http_reply.ts'
import { ResponseStatusCodeErrorInterceptor } from '#/framework/vq_http/response_status_code_error_interceptor.ts'
import { getIdPath12, getIdPath22 } from '#/match_detail/service/match_folder.ts'
import { MatchTabRemote, messageOf, payloadOf, plainText } from '#/match_detail/service/match_tab_remote.ts'

const { apk, pcf, txt } = HttpRequestUrlType

/**
 * `get` is protected in the base class; this field holds the inherited method under the same name
 * and makes it public for the tests.
 */
class TestRemote extends MatchTabRemote {
  override get = super.get
}

const remoteThatAnswers = (statusCode: number, body: Uint8Array<ArrayBuffer>) =>
  new TestRemote(
    new HttpClient([new ResponseStatusCodeErrorInterceptor()], {
      send: async () => new HttpReply({ statusCode, reasonPhrase: '', headers: {}, body }),
      closing: new AbortController().signal,
      close() {},
    }),
  )

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})

// The first row is a file by its host and the second by its path, which starts with /phone/txt/.
// The third is neither, so its 404 stays a failure. The fourth is a file, but 503 doesn't mean
// missing.
test.each([
  [txt, '/phone/lq/airlive', 404, true],
  [pcf, '/phone/txt/corners/7.txt', 404, true],
  [apk, '/phone/odds.aspx', 404, false],
  [txt, '/phone/lq/airlive', 503, false],
])('Of %s%s a status %i means that there is nothing yet: %s', async (hostType, path, status, isEmpty) => {
  // The body isn't empty, so a result of '' shows that the page sent with the 404 is dropped and
  // not read as content.
  const remote = remoteThatAnswers(status, new TextEncoder().encode('<h1>Not found</h1>'))
  const failure = expect.any(Failure)
  expect(await remote.get(hostType, path, plainText)).toEqual(isEmpty ? new Success('') : failure)
  // No bytes at all decode to a message with its default values, which is why a missing file
  // equals a newly created message.
  expect(await remote.get(hostType, path, payloadOf(ResponseProtoSchema))).toEqual(
    isEmpty ? new Success(create(ResponseProtoSchema)) : failure,
  )
  expect(await remote.get(hostType, path, messageOf(ResponseProtoSchema))).toEqual(
    isEmpty ? new Success(create(ResponseProtoSchema)) : failure,
  )
})

// The same schema serves as the envelope and as the message inside it, so one helper can build
// both.
test('A refusal has nothing inside; with something inside the status does not count', async () => {
  const envelope = (payload: Uint8Array) =>
    toBinary(ResponseProtoSchema, create(ResponseProtoSchema, { status: 3, message: '维护中', payload }))
  const read = (payload: Uint8Array) =>
    remoteThatAnswers(200, envelope(payload)).get(apk, '/odds.aspx', payloadOf(ResponseProtoSchema))
  // With an empty payload the envelope's own message becomes the message of the failure.
  expect(await read(new Uint8Array())).toMatchObject({ message: '维护中', error: expect.any(Error) })
  // The payload is itself an envelope with status 3. The data is that inner message, although the
  // outer status is 3 too.
  expect(await read(envelope(new Uint8Array()))).toMatchObject({ data: { message: '维护中' } })
})

// Short numbers are padded to four digits before they are reversed: 42 becomes 0042, then 2400,
// hence 24/00/42. The first-digit path changes its form at 100, so 99 and 100 cover both sides.
test.each([
  [5, '0/00/5', '50/00/5'],
  [42, '0/00/42', '24/00/42'],
  [99, '0/00/99', '99/00/99'],
  [100, '1/00/100', '00/10/100'],
  [1234567, '1/23/1234567', '76/54/1234567'],
])('The files of match %i lie under %s or %s', (id, byFirstDigits, byLastDigits) => {
  expect([getIdPath12(id), getIdPath22(id)]).toEqual([byFirstDigits, byLastDigits])
})
