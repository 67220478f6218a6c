import { beforeEach, expect, test, vi } from 'vitest'
import type { TestServer } from '#/core/http/test_server.ts'
import type { Result } from '#/framework/vq/result.ts'

/** A request with its address: the kind of server, the path and the query. */
export type TabRequest = readonly [ask: () => Promise<Result<unknown>>, address: string]

/** An envelope with `status: 3, message: 'no'` and no payload. */
const refusal = Uint8Array.of(0x08, 3, 0x12, 2, 0x6e, 0x6f)

/** For tests: checks that each request goes to its address, and that it reads the envelope if its reply has one. */
export function testRequests(
  server: TestServer,
  { alone, inEnvelopes }: { alone: readonly TabRequest[]; inEnvelopes: readonly TabRequest[] },
): void {
  beforeEach(() => {
    server.sent.length = 0
    server.answer = refusal
    vi.spyOn(console, 'warn').mockImplementation(() => {})
  })
  test.each(inEnvelopes)('%s asks for %s, which can refuse', async (ask, address) => {
    expect((await ask()).message).toBe('no')
    expect(server.asked).toEqual([address])
  })
  test.each(alone)('%s asks for %s, which has no envelope', async (ask, address) => {
    expect((await ask()).message).not.toBe('no')
    expect(server.asked).toEqual([address])
  })
}
