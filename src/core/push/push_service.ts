/*
 * Makes the phone's push client id known to the server and turns notifications into routes.
 * setupPush does the wiring: a client id flows through pushTokenController to register, which
 * stores the server's answer as appUserId, and is also linked to the user who is logged in.
 * Messages and taps pass through routeOf to openRoute, which emits the route or keeps it until
 * somebody subscribes to notificationRoutes.
 */
import { combineLatest, distinctUntilChanged, map, Observable } from 'rxjs'
import { buildSettings } from '#/core/config/build_settings.ts'
import type { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { IPushRemoteService, IPushService } from '#/core/contract/push_service.ts'
import { promptInTurn } from '#/core/service/prompt_in_turn.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { Success } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { EventSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { lifeCycle } from '#/platform/life_cycle.ts'
import { permissions } from '#/platform/permissions.ts'
import { isSupported } from '#/platform/port.ts'
import { type PushData, push } from '#/platform/push.ts'

const appUserIdKey = 'appUserId'

/**
 * The phone asks for permission after this time. By then the user has seen the first matches, and knows what the
 * notifications are for.
 */
const permissionDelayMs = 10_000

/** Registers the phone for notifications, and passes on the routes of those that the user taps. */
export class PushService implements IPushService {
  readonly pushTokenController = new ValueSubject<string>()
  readonly notificationRoutes = new Observable<string>((listener) => {
    // The waiting route goes to this listener alone and is then cleared, so a later subscriber
    // doesn't open it again.
    const subscription = this.routes.subscribe(listener)
    if (this.waitingRoute !== undefined) listener.next(this.waitingRoute)
    this.waitingRoute = undefined
    return subscription
  })
  private readonly routes = new EventSubject<string>()
  /** The route of a notification that has started the app. It comes long before the home page listens. */
  private waitingRoute: string | undefined
  /** The client id that is being sent to the server. */
  private registeringToken: string | undefined
  private readonly storage: IStorage
  private readonly remoteService: IPushRemoteService
  private readonly userId: Observable<number | undefined>
  private readonly logger: ILogger

  constructor(
    storage: IStorage,
    remoteService: IPushRemoteService,
    { user }: ICurrentUserService,
    logger: ILogger,
  ) {
    this.storage = storage
    this.remoteService = remoteService
    this.userId = user.pipe(map((user) => user?.userId))
    this.logger = logger
  }

  get pushToken(): string | undefined {
    return this.pushTokenController.value
  }

  get appUserId(): number | undefined {
    return this.storage.getInt(appUserIdKey)
  }

  set appUserId(id: number | undefined) {
    // Without a stored id, the next event that calls register may ask the server again.
    if (id === undefined) this.storage.remove(appUserIdKey)
    else this.storage.putInt(appUserIdKey, id)
  }

  async setupPush(): Promise<void> {
    if (isSupported(push)) setTimeout(() => promptInTurn(() => this.askForPermission()), permissionDelayMs)
    // Needs a value from both sides, and then runs when either changes. distinctUntilChanged keeps
    // a repeated emission of the same user from linking twice, while a logout in between lets that
    // user be linked anew.
    combineLatest([this.userId.pipe(distinctUntilChanged()), this.pushTokenController]).subscribe(
      ([userId, token]) => {
        if (userId !== undefined) this.remoteService.connectGetuiToCurrentUser(token)
      },
    )
    // Each of these events repeats a registration that has failed.
    this.pushTokenController.subscribe(() => this.register())
    this.userId.subscribe((userId) => userId !== undefined && this.register())
    lifeCycle.onStateChange((state) => state === 'resumed' && this.register())

    // The listeners are added before initialise, so an event that arrives while it runs is heard.
    push.onClientId((clientId) => this.pushTokenController.next(clientId))
    push.onMessage((data) => this.openRoute(data))
    push.onNotificationTapped((data) => this.openRoute(data))
    await push.initialise(buildSettings.pushAppId)
  }

  private async register(): Promise<void> {
    const token = this.pushToken
    // Stops if there is no client id, if the same one is under way, or if the server's id is
    // already stored. A new client id is therefore not registered once appUserId is set.
    if (!token || token === this.registeringToken || this.appUserId !== undefined) return
    this.registeringToken = token
    const result = await this.remoteService.registerGetuiPush(token)
    // A newer client id may have taken over during the wait. If 'b' follows 'a', the field holds
    // 'b' or, after its answer, undefined; the late answer for 'a' matches neither.
    if (token !== this.registeringToken) return
    // Cleared after a Failure too, or the check above would block a retry with the same id.
    this.registeringToken = undefined
    if (result instanceof Success) this.appUserId = result.data
  }

  private async askForPermission(): Promise<void> {
    try {
      if (!(await permissions.isGranted('notifications'))) await permissions.request('notifications')
    } catch (error) {
      this.logger.e('The phone did not answer about notifications', error)
    }
  }

  private openRoute(data: PushData): void {
    const route = routeOf(data)
    if (!route) return
    if (this.routes.hasListeners) this.routes.next(route)
    else this.waitingRoute = route
  }
}

function routeOf({ payload, payloadMsg }: PushData): string | undefined {
  try {
    // payload wins unless it is null or undefined. If both are missing, String gives 'undefined',
    // which JSON.parse rejects; 'null' parses, but destructuring it throws. Both cases end in the
    // catch.
    const { route } = JSON.parse(String(payload ?? payloadMsg))
    return typeof route === 'string' ? route : undefined
  } catch {
    return undefined // The message names no page.
  }
}
