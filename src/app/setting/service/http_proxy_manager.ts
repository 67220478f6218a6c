import { LocalStorageKey } from '#/app/setting/service/storage_keys.ts'
import { setForceHttpRequest } from '#/core/http/server_url.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { type HttpProxy, httpProxy } from '#/platform/http_proxy.ts'

export const IHttpProxyManager = serviceKey<HttpProxyManager>('setting.IHttpProxyManager')

/**
 * For testers. Sends all traffic through a proxy, and HTTPS requests as plain HTTP if wanted. Both settings last after
 * a restart.
 */
export class HttpProxyManager {
  /** The text as the tester typed it, even if it names no proxy. */
  readonly httpProxy: ValueSubject<string | undefined>
  readonly isUseSystemHttpProxy: SeededSubject<boolean>
  readonly isForceHttp: SeededSubject<boolean>
  private readonly storage: IStorage
  private readonly logger: ILogger
  private applyCount = 0

  constructor(storage: IStorage, logger: ILogger) {
    this.storage = storage
    this.logger = logger
    this.httpProxy = new ValueSubject(storage.getString(LocalStorageKey.httpProxy))
    this.isUseSystemHttpProxy = new ValueSubject(storage.getBool(LocalStorageKey.isUseSystemHttpProxy, false))
    this.isForceHttp = new ValueSubject(storage.getBool(LocalStorageKey.isForceHttp, false))
    setForceHttpRequest(this.isForceHttp.value)
  }

  setProxy(text: string): void {
    this.httpProxy.next(text)
    this.storage.putString(LocalStorageKey.httpProxy, text)
    void this.applyProxy()
  }

  cleanProxy(): void {
    this.httpProxy.next(undefined)
    this.storage.remove(LocalStorageKey.httpProxy)
    this.setForceHttp(false)
    void this.applyProxy()
  }

  setForceHttp(isForced: boolean): void {
    this.isForceHttp.next(isForced)
    this.storage.putBool(LocalStorageKey.isForceHttp, isForced)
    setForceHttpRequest(isForced)
  }

  setUseSystemHttpProxy(isUsed: boolean): void {
    this.isUseSystemHttpProxy.next(isUsed)
    this.storage.putBool(LocalStorageKey.isUseSystemHttpProxy, isUsed)
    void this.applyProxy()
  }

  /**
   * If it is called several times at once, the latest call counts. If the phone's proxy can't be read, the former one
   * stays.
   */
  async applyProxy(): Promise<void> {
    this.applyCount++
    const call = this.applyCount
    try {
      const proxy = this.isUseSystemHttpProxy.value
        ? await httpProxy.getSystemProxy()
        : parseProxy(this.httpProxy.value)
      if (call === this.applyCount) await httpProxy.setOverride(proxy)
    } catch (error) {
      this.logger.e('The proxy could not be set', error)
    }
  }
}

/** Reads "host:port", with or without a scheme. Returns undefined if the host or the port is missing. */
function parseProxy(text = ''): HttpProxy | undefined {
  // An unknown scheme has no default port. With "http", the URL would drop ":80".
  const address = `proxy://${text.trim().replace(/^.*?:\/\//, '')}`
  if (!URL.canParse(address)) return undefined
  const { hostname: host, port } = new URL(address)
  return host && port ? { host, port } : undefined
}
