/*
 * Tests the cryptographic side of talking to the servers: the encrypted login token, the signed
 * server map, the chat token and the XOR cipher. A fresh RSA key pair takes the place of the
 * build's key, so the tests can play the server, decrypting what the app encrypts and signing what
 * it verifies. The settings and the map of server addresses are shared by the tests, so the
 * settings are made before a test and the map is cleared after it.
 */
import { constants, createHmac, generateKeyPairSync, privateDecrypt, sign } from 'node:crypto'
import { create, toBinary } from '@bufbuild/protobuf'
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { buildSettings } from '#/core/config/build_settings.ts'
import { HttpAuthenticationTokenManager } from '#/core/http/http_authentication_token_manager.ts'
import { HttpResponseDataSignatureException, NullThrownError } from '#/core/http/http_errors.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { JwtHelper } from '#/core/http/jwt_helper.ts'
import { DomainSettingsSchema, SignDataSchema } from '#/core/http/protos/server_map_pb.ts'
import {
  IServerConfigRemoteService,
  ServerConfigRemoteService,
  setServerHttpRequestUrl,
} from '#/core/http/server_config_remote_service.ts'
import { serverHttpRequestUrl } from '#/core/http/server_url.ts'
import { TestServer } from '#/core/http/test_server.ts'
import { XorCipher } from '#/core/http/xor_cipher.ts'
import { TimeService } from '#/core/service/time_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { InjectorObjectContainer } from '#/framework/vq/object_container.ts'
import type { Failure } from '#/framework/vq/result.ts'
import { replaceLifeCycle } from '#/platform/test_life_cycle.ts'

/**
 * 1024 bits make blocks of 128 bytes. The expected token lengths further down rest on this size.
 */
const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 1024 })

beforeEach(() => {
  replaceLifeCycle()
  buildSettings.rsaPublicKey = publicKey.export({ type: 'spki', format: 'pem' }).toString()
  buildSettings.serverMapUrl = 'https://store.example/servers.bin'
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  serverHttpRequestUrl.clear()
})

/**
 * Decrypts a text and removes the padding as the servers do. The bytes are 0, 2, some random ones, 0, and then the
 * text.
 */
function decrypt(base64: string): string {
  // With no padding handling, the whole block comes back, so its first bytes can be checked. The
  // search for the closing 0 starts at index 2, behind the leading 0.
  const block = privateDecrypt(
    { key: privateKey, padding: constants.RSA_NO_PADDING },
    Buffer.from(base64, 'base64'),
  )
  expect([...block.subarray(0, 2)]).toEqual([0, 2])
  return block.subarray(block.indexOf(0, 2) + 1).toString()
}

describe('The token', () => {
  // Two managers given the same map act as one phone before and after a restart.
  const manager = (phone = new Map<string, string>(), time = new TimeService()) =>
    new HttpAuthenticationTokenManager(memoryStorage(phone), time)

  test('contains the user, the phone, and the expiry by the servers’ clock', async () => {
    vi.useFakeTimers({ now: new Date('2024-01-01T00:00:00Z') })
    const time = new TimeService()
    time.setServerTime(new Date('2024-01-01T20:30:00Z'))
    const tokens = manager(undefined, time)
    const [first, second] = await Promise.all(
      ['密碼', ''].map((password) => tokens.createAuthenticationToken(7, password, 'phone')),
    )
    // The server's time plus 30 days is 31 January 20:30 UTC, and 8 more hours for China give 1
    // February 04:30. The phone's own clock, 20.5 hours behind, would give 31 January 08:00.
    expect(decrypt(first!)).toBe('7|phone|密碼|20240201043000')
    expect(decrypt(second!)).toBe('7|phone||20240201043000')
    expect(tokens.authenticationToken.hasValue).toBe(false)
  })

  test('is refused when its parts are too long to be encrypted', async () => {
    const create = (password: string) => manager().createAuthenticationToken(1, password, '')
    // Apart from the password the text has 18 bytes: 1 for the user, 3 separators and 14 digits.
    // So 99 letters just reach the limit of 117 bytes, and the encrypted block of 128 bytes
    // becomes 172 characters of Base64.
    await expect(create('x'.repeat(99))).resolves.toHaveLength(172)
    await expect(create('x'.repeat(100))).rejects.toThrow()
  })

  test('is there again after a restart, until it is cleaned', () => {
    const phone = new Map<string, string>()
    const tokens = manager(phone)
    tokens.cleanAuthenticationToken()
    expect(tokens.authenticationToken.hasValue).toBe(false)
    tokens.setAuthenticationToken('mine', 7)
    const restarted = manager(phone)
    expect([restarted.restoreAuthenticationToken(7), restarted.authenticationToken.value]).toEqual([
      true,
      'mine',
    ])
    tokens.cleanAuthenticationToken()
    tokens.cleanAuthenticationToken()
    // The two values are the token and its removal. The cleaning before there was a token and the
    // repeated one publish nothing.
    expect(tokens.authenticationToken.count).toBe(2)
    expect(manager(phone).restoreAuthenticationToken(7)).toBe(false)
  })
})

describe('The server map', () => {
  const settings = (items: [key: string, value: string][]) =>
    toBinary(
      DomainSettingsSchema,
      create(DomainSettingsSchema, { domainItemList: items.map(([key, value]) => ({ key, value })) }),
    )
  const signed = (data: Uint8Array) =>
    toBinary(SignDataSchema, create(SignDataSchema, { data, sign: sign('sha1', data, privateKey) }))

  function serve(body: Uint8Array<ArrayBuffer>): InjectorObjectContainer {
    const server = new TestServer()
    server.answer = body
    const container = new InjectorObjectContainer()
    container.register(IServerConfigRemoteService, () => new ServerConfigRemoteService(server.client))
    return container
  }

  test('replaces the addresses that it names, and no other', async () => {
    // Only entries for m, api and wss_liveroom survive. Names must match exactly, empty, relative
    // and ftp addresses are dropped, and of the two entries for m the later one counts.
    const data = settings([
      ['m', 'https://first'],
      ['api', 'https://api.new/'],
      ['API', 'https://capitals'],
      ['wss', 'https://unknown'],
      ['pic', ''],
      ['txt', '/relative'],
      ['app', 'ftp://files'],
      ['wss_liveroom', 'wss://chat'],
      ['m', 'https://second'],
    ])
    await setServerHttpRequestUrl(serve(signed(data)))
    expect(Object.fromEntries(serverHttpRequestUrl)).toEqual({
      [HttpRequestUrlType.m]: 'https://second',
      [HttpRequestUrlType.api]: 'https://api.new/',
      [HttpRequestUrlType.wss_liveroom]: 'wss://chat',
    })
  })

  const data = settings([['m', 'https://evil']])
  // This signature is genuine but belongs to another map, as if the data had been exchanged on the
  // way.
  const signature = sign('sha1', settings([['m', 'https://good']]), privateKey)
  test.each([
    ['signed for other data', { data, sign: signature }, HttpResponseDataSignatureException],
    ['without a signature', { data }, HttpResponseDataSignatureException],
    ['without data', { sign: signature }, NullThrownError],
  ])('%s changes nothing', async (_, fields, error) => {
    const container = serve(toBinary(SignDataSchema, create(SignDataSchema, fields)))
    await setServerHttpRequestUrl(container)
    expect(serverHttpRequestUrl.size).toBe(0)
    // The call above shows its failure only by leaving the map empty, so the service is asked
    // directly for the reason.
    const result = await container.getRequired(IServerConfigRemoteService).getServerConfig()
    expect((result as Failure).error).toBeInstanceOf(error)
  })
})

test.each([
  [7, { iss: 'kairon', iat: 1000, exp: 1060, userid: 7, url: 'wss://h/é?' }],
  [undefined, { iss: 'kairon', iat: 1000, exp: 1060, url: 'wss://h/é?' }],
])('The chat token of user %s is signed and lasts a minute', (userId, claims) => {
  // The milliseconds are cut off, not rounded: 1,000,999 ms become second 1000, and the token ends
  // at 1060.
  const token = JwtHelper.generateMatchChatToken('wss://h/é?', userId, new Date(1_000_999))
  const [header = '', content = '', signature] = token.split('.')
  const textOf = (part: string) => Buffer.from(part, 'base64url').toString()
  expect(textOf(header)).toBe('{"alg":"HS256","typ":"JWT"}')
  expect(textOf(content)).toBe(JSON.stringify(claims))
  expect(signature).toBe(
    createHmac('sha256', buildSettings.chatKey).update(`${header}.${content}`).digest('base64url'),
  )
})

test('The XOR cipher repeats its key and undoes itself', () => {
  const text = new TextEncoder().encode('https://kairon.example')
  const cipher = XorCipher.decrypt(text)
  // Position 14 meets the first character of the key again, so the length of the key must divide
  // 14.
  expect(cipher[14]).toBe(text[14]! ^ buildSettings.xorKey.charCodeAt(0))
  expect(XorCipher.decrypt(cipher)).toEqual(text)
  expect(XorCipher.decrypt(new Uint8Array())).toHaveLength(0)
})
