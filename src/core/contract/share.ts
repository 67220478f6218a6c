import type { ReactNode } from 'react'
import { serviceKey } from '#/framework/vq/object_container.ts'

export interface ShareLinkOptions {
  readonly description?: string
  readonly coverUrl?: string
}

/**
 * Hands something to WeChat, QQ or the phone's share sheet, as the person chooses. What goes wrong is told by a toast;
 * each promise ends when the other app has taken over or the person has turned away.
 */
export interface IShare {
  shareLink(url: string, title: string, options?: ShareLinkOptions): Promise<void>
  shareText(text: string): Promise<void>
  /** Shares a picture of the view, which is drawn off the screen in its natural size. */
  shareImageFromWidget(view: ReactNode): Promise<void>
}
export const IShare = serviceKey<IShare>('account.IShare')
