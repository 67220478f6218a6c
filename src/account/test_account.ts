import { accountModule } from '#/account/program.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { IDeviceService } from '#/core/contract/device_service.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { IUmengService } from '#/core/contract/umeng_service.ts'
import { addBallHttpService } from '#/core/http/add_ball_http_service.ts'
import { TimeService } from '#/core/service/time_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { InjectorObjectContainer, Ioc, type ObjectContainer } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { http } from '#/platform/http.ts'
import { replaceSide } from '#/platform/port.ts'
import { unlessAborted } from '#/platform/unless_aborted.ts'

/** A user with only those members that every server sends. */
export const userJson = {
  userId: 1001,
  userName: 'a',
  handset: '138****0001',
  IsExperter: false,
  headerPic: '',
  fans: 0,
  desc: '',
  yuanbao: 10.5,
  coin: 0,
  QueryMoney: 0,
  msgCount: 0,
  GuessCount: 0,
  Tooltip: '',
  IsBind: false,
  queryTicket: 0,
  resetTicket: 0,
  geTuiID: 'push-id',
  FeedbackNum: 0,
  StraightWinNum: 0,
  AwardNum: 0,
  canGetYuanbao: false,
  IsBindIdNumber: false,
  isShowDepositAd: false,
  week: 'null',
  month: 'null',
  season: 'null',
  IsNew: false,
}

export interface SentRequest {
  readonly path: string
  readonly query: Readonly<Record<string, string>>
  readonly form: Readonly<Record<string, string>>
}

/**
 * For tests: starts the account area as the app runs it, with `answer` in place of the servers. To test a restart, call
 * it again with the same `phone`. Each reply sets a session cookie with the number of its request.
 */
export function startAccount(options: {
  phone?: Map<string, string>
  /** The storage of a browser tab. Takes the place of `phone`. */
  storage?: IStorage
  answer?: (request: SentRequest) => unknown
  events?: string[]
  /** Collects the messages that the user is shown. */
  toasts?: string[]
}): ObjectContainer {
  const {
    phone,
    storage = memoryStorage(phone),
    answer = () => ({ Result: true, data: userJson }),
    events = [],
    toasts = [],
  } = options
  let sessions = 0
  replaceSide(http, {
    async send({ url, body, signal }) {
      const { pathname: path, searchParams } = new URL(url)
      const form = Object.fromEntries(new URLSearchParams(new TextDecoder().decode(body)))
      const session = ++sessions
      const request = { path, query: Object.fromEntries(searchParams), form }
      const reply = await unlessAborted(Promise.resolve(answer(request)), signal)
      return {
        statusCode: 200,
        reasonPhrase: '',
        headers: { 'content-type': 'application/json', 'set-cookie': `session=${session}; Path=/` },
        body: new TextEncoder().encode(JSON.stringify(reply)),
      }
    },
  })
  const container = new InjectorObjectContainer()
  container.registerSingleton(IAppService, () => ({ channel: 'kairon', device: 'phone' }) as IAppService)
  container.registerSingleton(IDeviceService, () => ({ getDeviceId: async () => 'device' }))
  container.registerSingleton(ILogger, () => ({ d() {}, e() {} }))
  container.registerSingleton(IStorage, () => storage)
  container.registerSingleton(ITimeService, () => new TimeService())
  container.registerSingleton(IUmengService, () => ({ addEvent: (id) => events.push(id) }))
  container.registerSingleton(IToastService, () => ({
    show(message) {
      toasts.push(message)
      return () => {}
    },
  }))
  addBallHttpService(container)
  accountModule.register!(container)
  Ioc.use(container)
  accountModule.configure!(container)
  return container
}
