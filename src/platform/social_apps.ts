import { registerPlugin } from '@capacitor/core'
import { base64FromBytes } from '#/platform/base64.ts'
import { qqInBrowser, weChatInBrowser, weiboInBrowser } from '#/platform/browser/social_apps.ts'
import type { Stop } from '#/platform/listeners.ts'
import { doNothing, fail, hearNothing } from '#/platform/phone/missing_plugin.ts'
import { type EventPlugin, listenToPlugin } from '#/platform/phone/plugin_event.ts'
import { definePort } from '#/platform/port.ts'

export interface SharedLink {
  readonly url: string
  readonly title: string
  readonly description?: string
}

/** The place in WeChat where something is shared. */
export enum WeChatScene {
  chat = 0,
  moments = 1,
}

export type WeChatResponse =
  | {
      readonly kind: 'login'
      readonly errorCode: number
      readonly code?: string
      /** The `state` that was sent with the request. */
      readonly state?: string
    }
  | { readonly kind: 'share'; readonly errorCode: number }

/**
 * The app WeChat. Like the two apps below, it reports the outcome of a login or a share through `onResponse`. The
 * operation itself ends when the other app has got the request. In all responses, the code 0 means success.
 */
export interface WeChatPort {
  registerApp(appId: string): Promise<void>
  isInstalled(): Promise<boolean>
  requestLogin(options: { readonly scopes: readonly string[]; readonly state: string }): Promise<void>
  shareLink(link: SharedLink & { readonly thumbnail?: Uint8Array }, scene: WeChatScene): Promise<void>
  shareText(text: string, scene: WeChatScene): Promise<void>
  shareImage(image: Uint8Array, scene: WeChatScene): Promise<void>
  onResponse(hear: (response: WeChatResponse) => void): Stop
}

export type QQResponse =
  | {
      readonly kind: 'login'
      readonly returnCode: number
      readonly message?: string
      readonly openId?: string
      readonly accessToken?: string
    }
  | { readonly kind: 'share'; readonly returnCode: number; readonly message?: string }

export interface QQPort {
  /** Tells QQ that the user has agreed to its terms. Before that, all other operations fail. */
  setPermissionGranted(isGranted: boolean): Promise<void>
  registerApp(appId: string): Promise<void>
  isInstalled(): Promise<boolean>
  requestLogin(options: { readonly scopes: readonly string[] }): Promise<void>
  shareLink(link: SharedLink & { readonly imageUrl: string }): Promise<void>
  shareText(text: string): Promise<void>
  shareImage(image: Uint8Array): Promise<void>
  onResponse(hear: (response: QQResponse) => void): Stop
}

export interface WeiboResponse {
  readonly kind: 'login'
  readonly errorCode: number
  readonly errorMessage?: string
  readonly userId?: string
  readonly accessToken?: string
}

export interface WeiboPort {
  registerApp(options: {
    readonly appKey: string
    readonly redirectUrl: string
    readonly scopes: readonly string[]
  }): Promise<void>
  requestLogin(options: { readonly appKey: string; readonly scopes: readonly string[] }): Promise<void>
  onResponse(hear: (response: WeiboResponse) => void): Stop
}

/** The native half. It takes pictures in Base64. */
interface SocialPlugin extends EventPlugin {
  setPermissionGranted(options: object): Promise<void>
  registerApp(options: object): Promise<void>
  isInstalled(): Promise<{ isInstalled: boolean }>
  requestLogin(options: object): Promise<void>
  shareLink(options: object): Promise<void>
  shareText(options: object): Promise<void>
  shareImage(options: object): Promise<void>
}

function weChatOnPhone(): WeChatPort {
  const plugin = registerPlugin<SocialPlugin>('WeChat')
  return {
    registerApp: (appId) => plugin.registerApp({ appId }),
    isInstalled: async () => (await plugin.isInstalled()).isInstalled,
    requestLogin: (options) => plugin.requestLogin(options),
    shareLink: ({ thumbnail, ...link }, scene) =>
      plugin.shareLink({ ...link, scene, thumbnail: thumbnail && base64FromBytes(thumbnail) }),
    shareText: (text, scene) => plugin.shareText({ text, scene }),
    shareImage: (image, scene) => plugin.shareImage({ image: base64FromBytes(image), scene }),
    onResponse: (hear) => listenToPlugin(plugin, 'response', hear),
  }
}

function qqOnPhone(): QQPort {
  const plugin = registerPlugin<SocialPlugin>('QQ')
  return {
    setPermissionGranted: (isGranted) => plugin.setPermissionGranted({ isGranted }),
    registerApp: (appId) => plugin.registerApp({ appId }),
    isInstalled: async () => (await plugin.isInstalled()).isInstalled,
    requestLogin: (options) => plugin.requestLogin(options),
    shareLink: (link) => plugin.shareLink(link),
    shareText: (text) => plugin.shareText({ text }),
    shareImage: (image) => plugin.shareImage({ image: base64FromBytes(image) }),
    onResponse: (hear) => listenToPlugin(plugin, 'response', hear),
  }
}

function weiboOnPhone(): WeiboPort {
  const plugin = registerPlugin<SocialPlugin>('Weibo')
  return {
    registerApp: (options) => plugin.registerApp(options),
    requestLogin: (options) => plugin.requestLogin(options),
    onResponse: (hear) => listenToPlugin(plugin, 'response', hear),
  }
}

/** If the shell doesn't have the plugin for one of these apps, the port says that the app isn't installed. */
const notInstalled = {
  setPermissionGranted: doNothing,
  registerApp: doNothing,
  isInstalled: async () => false,
  requestLogin: fail,
  shareLink: fail,
  shareText: fail,
  shareImage: fail,
  onResponse: hearNothing,
}

export const weChat = definePort<WeChatPort>({
  name: 'weChat',
  phone: weChatOnPhone,
  browser: weChatInBrowser,
  plugin: 'WeChat',
  withoutPlugin: () => notInstalled,
})

export const qq = definePort<QQPort>({
  name: 'qq',
  phone: qqOnPhone,
  browser: qqInBrowser,
  plugin: 'QQ',
  withoutPlugin: () => notInstalled,
})

export const weibo = definePort<WeiboPort>({
  name: 'weibo',
  phone: weiboOnPhone,
  browser: weiboInBrowser,
  plugin: 'Weibo',
  withoutPlugin: () => notInstalled,
})
