/*
 * Builds the sheets for logging in and sharing, and turns every way of closing them into a
 * definite result. The caller gets an agreed, refused or failed login, or a plain yes or no for
 * sharing, and never has to handle a missing answer. The preview is separate, so that other share
 * sheets can show it too.
 */
import { askPerson, element, say } from '#/platform/browser/system_sheet.ts'
import { packageInfo } from '#/platform/package_info.ts'

export type SocialApp = 'WeChat' | 'QQ' | 'Weibo'

/**
 * Callers have to check the outcome first: account and token exist only after agreement, a message
 * only otherwise.
 */
export type LoginAnswer =
  | { readonly outcome: 'agreed'; readonly account: string; readonly token: string }
  | { readonly outcome: 'refused' | 'failed'; readonly message: string }

const nameOf = (app: SocialApp) =>
  ({ WeChat: say('WeChat', '微信'), QQ: 'QQ', Weibo: say('Weibo', '微博') })[app]

/** Asks the user to log in with another app. The local servers recognise the user by the account typed here. */
export async function askForLogin(app: SocialApp, appId: string): Promise<LoginAnswer> {
  const { appName } = await packageInfo.getPackageInfo()
  // Kept in a variable because the "Agree" action reads the field when it is tapped, not when the
  // sheet is built.
  const account = element('input', { value: 'fan-1', autocomplete: 'off' })
  // Shared by the "Refuse" button and by closing the sheet without an answer.
  const refusal: LoginAnswer = { outcome: 'refused', message: say('The login was refused', '已取消授权') }
  const answer = await askPerson<LoginAnswer>(
    say(`Log in with ${nameOf(app)}`, `${nameOf(app)}登录`),
    [
      element(
        'div',
        { className: 'asker' },
        element('img', { src: '/icon.svg', alt: '' }),
        element(
          'div',
          {},
          element('strong', { textContent: appName }),
          element('p', { className: 'quiet', textContent: appId }),
        ),
      ),
      element('p', {
        textContent: say(
          `${appName} asks for your nickname and your picture.`,
          `${appName} 申请获取你的昵称和头像。`,
        ),
      }),
      element('label', {}, say(`${nameOf(app)} account`, `${nameOf(app)}账号`), account),
    ],
    [
      {
        text: say('Agree', '同意'),
        // The token is derived from the account, so the same account gives the same token each
        // time: "fan-1" gives "token-fan-1".
        answer: () => ({ outcome: 'agreed', account: account.value, token: `token-${account.value}` }),
      },
      { text: say('Refuse', '拒绝'), answer: () => refusal },
      {
        text: say('Let it fail', '模拟失败'),
        // Lets the user try out how the app handles a login that breaks down, as opposed to one
        // that is refused.
        answer: () => ({
          outcome: 'failed',
          message: say(`${nameOf(app)} is out of reach`, `无法连接${nameOf(app)}`),
        }),
      },
    ],
  )
  return answer ?? refusal
}

export interface SharePreview {
  readonly title?: string
  readonly text?: string
  readonly url?: string
  readonly image?: Uint8Array
}

/** Shows what the user is about to share, as the receiver will see it. */
export function previewOf({ title, text, url, image }: SharePreview): HTMLElement {
  const parts: HTMLElement[] = []
  if (image) {
    // Copying puts the bytes into an ordinary ArrayBuffer, whatever kind of buffer the caller's
    // array uses.
    const source = URL.createObjectURL(new Blob([new Uint8Array(image)]))
    // The address keeps the picture in memory until it is revoked. That has to wait until the
    // image has loaded or failed, because an address revoked earlier would show nothing.
    const release = () => URL.revokeObjectURL(source)
    parts.push(
      element('img', { src: source, alt: say('Picture', '图片'), onload: release, onerror: release }),
    )
  }
  // Empty strings are left out like missing ones, so they add no blank lines.
  if (title) parts.push(element('strong', { textContent: title }))
  if (text) parts.push(element('p', { textContent: text }))
  if (url) parts.push(element('p', { className: 'quiet', textContent: url }))
  return element('div', { className: 'preview' }, ...parts)
}

export async function askToShare(app: SocialApp, preview: SharePreview): Promise<boolean> {
  const isSent = await askPerson(
    say(`Send with ${nameOf(app)}`, `发送到${nameOf(app)}`),
    [previewOf(preview)],
    [
      { text: say('Send', '发送'), answer: () => true },
      { text: say('Cancel', '取消'), answer: () => false },
    ],
  )
  // Closing the sheet, for example with the back button, counts as not sent.
  return isSent ?? false
}
