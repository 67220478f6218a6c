import type { ReactNode } from 'react'
import { serviceKey } from '#/framework/vq/object_container.ts'

export interface ShareLinkOptions {
  readonly description?: string
  readonly coverUrl?: string
}

/**
 * Shares something through WeChat, QQ or the phone's share sheet, as the user chooses. A toast reports problems. Each
 * promise ends when the other app has taken over or the user has cancelled.
 */
export interface IShare {
  shareLink(url: string, title: string, options?: ShareLinkOptions): Promise<void>
  shareText(text: string): Promise<void>
  /** Shares a picture of a view. The view is drawn outside the screen in its natural size. */
  shareImageFromWidget(view: ReactNode): Promise<void>
}
export const IShare = serviceKey<IShare>('account.IShare')
