/*
 * Plays the carrier's part inside the page and reports through whichever handlers were set last.
 * Initialising and pre-login tell their handler from a timer, while the login asks in a sheet and
 * reports when that closes. The handlers and the pre-login flag live in the closure.
 */
import type { OneClickLoginHandlers, OneClickLoginPort } from '#/platform/one_click_login.ts'

const number = '138****2046'

/** Imitates the login by a mobile carrier, on a phone with the number above. */
export function oneClickLoginInBrowser(): OneClickLoginPort {
  let handlers: OneClickLoginHandlers = {}
  let isPreLoginValid = false
  return {
    setHandlers(next) {
      handlers = next
    },
    async initialise() {
      // The timer lets this method's promise resolve first. The handler is looked up when the
      // timer fires, so one set in the meantime still hears the event.
      setTimeout(() => handlers.onInitialised?.({}))
    },
    async preLogin() {
      isPreLoginValid = true
      setTimeout(() =>
        handlers.onPreLogin?.({
          isSuccess: true,
          operator: 'CM',
          gyuid: 'browser-card',
          msg: JSON.stringify({ number }),
        }),
      )
    },
    isPreLoginValid: async () => isPreLoginValid,
    getPreLoginResult: async () =>
      isPreLoginValid
        ? { privacyName: '《中国移动认证服务条款》', privacyUrl: 'https://carrier.example/terms' }
        : undefined,
    async login() {
      const { askPerson, element, say } = await import('#/platform/browser/system_sheet.ts')
      // The login resolves while the sheet is still open. Closing the sheet without an answer
      // gives undefined, which reports '{}' just like a refusal.
      void askPerson(
        say('Log in with this phone’s number', '使用本机号码登录'),
        [
          element('p', { textContent: number }),
          element('p', {
            className: 'quiet',
            textContent: say('Vouched for by the carrier', '由运营商提供认证'),
          }),
        ],
        [
          { text: say('Agree', '同意'), answer: () => true },
          { text: say('Refuse', '拒绝'), answer: () => false },
        ],
      ).then((isAgreed) =>
        handlers.onLogin?.({
          msg: isAgreed ? JSON.stringify({ data: { token: 'carrier-token' } }) : '{}',
        }),
      )
    },
  }
}
