import { LocalStorageKey } from '#/app/setting/service/storage_keys.ts'
import { setForceHttpRequest } from '#/core/http/server_url.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { type HttpProxy, httpProxy } from '#/platform/http_proxy.ts'

export const IHttpProxyManager = serviceKey<HttpProxyManager>('setting.IHttpProxyManager')

/** For testers: sends all traffic through a proxy, and HTTPS requests as plain HTTP. Both outlive a restart. */
export class HttpProxyManager {
  /** As typed, whether or not it names a proxy. */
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

  /** Of several calls at once the latest wins. When the phone's proxy can't be read, the former one stays. */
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

/** "host:port", with or without a scheme; nothing without both. */
function parseProxy(text = ''): HttpProxy | undefined {
  // A scheme that has no port of its own: "http" would swallow ":80".
  const address = `proxy://${text.trim().replace(/^.*?:\/\//, '')}`
  if (!URL.canParse(address)) return undefined
  const { hostname: host, port } = new URL(address)
  return host && port ? { host, port } : undefined
}
