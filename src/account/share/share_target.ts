import { loadThumbnail } from '#/account/share/load_thumbnail.ts'
import { qq, type SharedLink, WeChatScene, weChat } from '#/platform/social_apps.ts'
import { showLoadingUntil } from '#/ui/view_kit/prompt/show_loading_until.tsx'

/** An app to which something can be shared. Each promise ends when that app has taken over. */
export interface IShareService {
  /** The port through which the app is reached. */
  readonly port: object
  isInstalled(): Promise<boolean>
  shareLink(link: SharedLink & { readonly coverUrl?: string }): Promise<void>
  shareText(text: string): Promise<void>
  shareImage(image: Uint8Array): Promise<void>
}

const wechatService = (scene: WeChatScene): IShareService => ({
  port: weChat,
  isInstalled: () => weChat.isInstalled(),
  async shareLink({ coverUrl, ...link }) {
    const thumbnail = coverUrl ? await showLoadingUntil(loadThumbnail(coverUrl)) : undefined
    await weChat.shareLink({ ...link, thumbnail }, scene)
  },
  shareText: (text) => weChat.shareText(text, scene),
  shareImage: (image) => weChat.shareImage(image, scene),
})

const qqService: IShareService = {
  port: qq,
  isInstalled: () => qq.isInstalled(),
  shareLink: ({ coverUrl = '', ...link }) => qq.shareLink({ ...link, imageUrl: coverUrl }),
  shareText: (text) => qq.shareText(text),
  shareImage: (image) => qq.shareImage(image),
}

/**
 * All that something can be shared to, in the order of the panel. `text` and `appName` are the keys of the texts for
 * the target and its app.
 */
export const shareTargets = {
  weChat: {
    service: wechatService(WeChatScene.chat),
    text: 'shareTargetWeChat',
    appName: 'shareAppNameWechat',
  },
  weChatMoments: {
    service: wechatService(WeChatScene.moments),
    text: 'shareTargetWeChatMoments',
    appName: 'shareAppNameWechat',
  },
  qq: { service: qqService, text: 'shareTargetQQ', appName: 'shareTargetQQ' },
} as const

export type ShareTarget = keyof typeof shareTargets
