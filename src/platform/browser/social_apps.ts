/*
 * Lets the app log in and share without the real apps, by asking the user in sheets. A request
 * first checks the registered id, then opens a sheet and resolves without waiting for the user.
 * The answer arrives later through the port's listeners, translated into that port's own response
 * fields. Each port keeps its own id and listeners, so an app must register with every port it
 * uses.
 */
import type { SharePreview } from '#/platform/browser/social_sheets.ts'
import { Listeners } from '#/platform/listeners.ts'
import type {
  QQPort,
  QQResponse,
  WeChatPort,
  WeChatResponse,
  WeiboPort,
  WeiboResponse,
} from '#/platform/social_apps.ts'

/**
 * Loads the sheets when a request first needs them. Later calls get the same module again.
 */
const sheets = () => import('#/platform/browser/social_sheets.ts')

/**
 * Zero stands for success in all responses. A sheet that is closed without an answer also counts
 * as refused.
 */
const refused = 1
const failed = 2

/** Makes sure that the app has registered itself with the other app before it uses that. */
function knownApp(name: string) {
  let appId: string | undefined
  return {
    register: async (id: string) => {
      appId = id
    },
    require: () => {
      // The callers are async functions, so this reaches the app as a rejected promise and no
      // sheet opens. An empty id counts as unregistered too.
      if (!appId) throw new Error(`${name} doesn't know this app`)
      return appId
    },
  }
}

export function weChatInBrowser(): WeChatPort {
  const app = knownApp('WeChat')
  const responses = new Listeners<WeChatResponse>()
  async function share(preview: SharePreview) {
    app.require()
    const { askToShare } = await sheets()
    // Not awaited on purpose: the share call ends when the sheet is up, and the result comes only
    // as a response.
    void askToShare('WeChat', preview).then((isSent) =>
      responses.tell({ kind: 'share', errorCode: isSent ? 0 : refused }),
    )
  }
  return {
    registerApp: app.register,
    isInstalled: async () => true,
    async requestLogin({ state }) {
      const appId = app.require()
      const { askForLogin } = await sheets()
      void askForLogin('WeChat', appId).then((answer) =>
        responses.tell(
          answer.outcome === 'agreed'
            ? { kind: 'login', errorCode: 0, code: answer.account, state }
            : { kind: 'login', errorCode: answer.outcome === 'refused' ? refused : failed, state },
        ),
      )
    },
    shareLink: ({ url, title, description, thumbnail }) =>
      share({ url, title, text: description, image: thumbnail }),
    shareText: (text) => share({ text }),
    shareImage: (image) => share({ image }),
    onResponse: (hear) => responses.add(hear),
  }
}

export function qqInBrowser(): QQPort {
  const app = knownApp('QQ')
  const responses = new Listeners<QQResponse>()
  // Starts as false, so registering alone isn't enough: logging in and sharing reject until the
  // app has passed on the permission. Taking it back blocks them again.
  let isPermissionGranted = false
  function requirePermission() {
    // Comes before the check of the id, so if both are missing, the error names the permission.
    if (!isPermissionGranted) throw new Error('QQ waits for the permission')
    return app.require()
  }
  async function share(preview: SharePreview) {
    requirePermission()
    const { askToShare } = await sheets()
    void askToShare('QQ', preview).then((isSent) =>
      responses.tell({ kind: 'share', returnCode: isSent ? 0 : refused }),
    )
  }
  return {
    async setPermissionGranted(isGranted) {
      isPermissionGranted = isGranted
    },
    registerApp: app.register,
    isInstalled: async () => true,
    async requestLogin() {
      const appId = requirePermission()
      const { askForLogin } = await sheets()
      // Unlike the WeChat port, this one hands over account and token separately, and passes on
      // the message of a refusal or failure.
      void askForLogin('QQ', appId).then((answer) =>
        responses.tell(
          answer.outcome === 'agreed'
            ? { kind: 'login', returnCode: 0, openId: answer.account, accessToken: answer.token }
            : {
                kind: 'login',
                returnCode: answer.outcome === 'refused' ? refused : failed,
                message: answer.message,
              },
        ),
      )
    },
    shareLink: ({ url, title, description }) => share({ url, title, text: description }),
    shareText: (text) => share({ text }),
    shareImage: (image) => share({ image }),
    onResponse: (hear) => responses.add(hear),
  }
}

export function weiboInBrowser(): WeiboPort {
  const app = knownApp('Weibo')
  const responses = new Listeners<WeiboResponse>()
  return {
    // Keeps just the key from the registration; the login sheet shows it as the app's id.
    registerApp: ({ appKey }) => app.register(appKey),
    async requestLogin() {
      const appKey = app.require()
      const { askForLogin } = await sheets()
      void askForLogin('Weibo', appKey).then((answer) =>
        responses.tell(
          answer.outcome === 'agreed'
            ? { kind: 'login', errorCode: 0, userId: answer.account, accessToken: answer.token }
            : {
                kind: 'login',
                errorCode: answer.outcome === 'refused' ? refused : failed,
                errorMessage: answer.message,
              },
        ),
      )
    },
    onResponse: (hear) => responses.add(hear),
  }
}
