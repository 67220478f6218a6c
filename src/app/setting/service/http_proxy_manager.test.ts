/*
 * Tests the proxy manager against a replaced platform side. `phone` is the storage that outlives a
 * manager, so a second `start()` in the same test acts as a restart. `installed` holds the proxy
 * that the platform was last given, and undefined means none.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { HttpProxyManager } from '#/app/setting/service/http_proxy_manager.ts'
import { applyHttpRequestScheme } from '#/core/http/server_url.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { type HttpProxy, httpProxy } from '#/platform/http_proxy.ts'
import { replaceSide } from '#/platform/port.ts'

const systemProxy = { host: 'system', port: '1' }
const getSystemProxy = vi.fn<() => Promise<HttpProxy>>()
let installed: HttpProxy | undefined
let phone: Map<string, string>

beforeEach(() => {
  phone = new Map()
  // An old proxy is in place at first, so a text that names none has to remove it to pass.
  installed = { host: 'old', port: '1' }
  getSystemProxy.mockResolvedValue(systemProxy)
  replaceSide(httpProxy, {
    getSystemProxy,
    async setOverride(proxy) {
      installed = proxy
    },
  })
})

const start = () => new HttpProxyManager(memoryStorage(phone), { d: vi.fn(), e: vi.fn() })

test.each([
  ['192.168.10.60:8888', { host: '192.168.10.60', port: '8888' }],
  [' http://proxy.home:80 ', { host: 'proxy.home', port: '80' }],
  ['https://proxy.home:443/path', { host: 'proxy.home', port: '443' }],
  ['192.168.10.60', undefined],
  [':8888', undefined],
  ['a b:1', undefined],
  ['  ', undefined],
])('The text "%s" sends all traffic through %j, also after a restart', async (text, proxy) => {
  start().setProxy(text)
  // No wait is needed here. With the system proxy switched off, `applyProxy` reaches `setOverride`
  // before its first await.
  expect(installed).toEqual(proxy)
  // Forgets the result of the first manager, so that a proxy found below must come from the
  // restarted one.
  installed = undefined
  const restarted = start()
  await restarted.applyProxy()
  expect(installed).toEqual(proxy)
  expect(restarted.httpProxy.value).toBe(text)
})

test('The phone’s own proxy comes before the typed one, which returns when it is switched off', async () => {
  const manager = start()
  manager.setProxy('typed:2')
  manager.setUseSystemHttpProxy(true)
  // Here the manager first waits for the phone's answer, so the result comes later.
  await vi.waitFor(() => expect(installed).toEqual(systemProxy))
  manager.setUseSystemHttpProxy(false)
  expect(installed).toEqual({ host: 'typed', port: '2' })
  // A failed read skips `setOverride`, so the typed proxy stays. The error goes to the logger, and
  // the awaited call below doesn't throw.
  getSystemProxy.mockRejectedValue(new Error('no such setting'))
  manager.setUseSystemHttpProxy(true)
  await manager.applyProxy()
  expect(installed).toEqual({ host: 'typed', port: '2' })
})

test('A slow answer about the phone’s proxy does not undo a later choice', async () => {
  let answer!: (proxy: HttpProxy) => void
  // Keeps the answer back until the test calls `answer`, after the switch is off again.
  getSystemProxy.mockReturnValue(new Promise((resolve) => (answer = resolve)))
  const manager = start()
  manager.setUseSystemHttpProxy(true)
  manager.setUseSystemHttpProxy(false)
  // The answer belongs to call 1, but switching off has made the count 2, so it is dropped. Call 2
  // had already set no proxy, as none was typed.
  answer(systemProxy)
  await Promise.resolve()
  expect(installed).toBeUndefined()
})

test('Plain HTTP holds from the next request on, after a restart too, until the proxy is cleared', () => {
  start().setForceHttp(true)
  // The scheme function isn't given a manager. It sees the choice because the manager passes it on
  // to the HTTP module, in its constructor too.
  expect(applyHttpRequestScheme('https://h/x')).toBe('http://h/x')
  const restarted = start()
  expect(restarted.isForceHttp.value).toBe(true)
  restarted.cleanProxy()
  expect(applyHttpRequestScheme('https://h/x')).toBe('https://h/x')
  expect(start().isForceHttp.value).toBe(false)
})
