/*
 * Holds the identity of the app and the phone, along with the chosen language. create gathers the
 * phone's answers, fills the gaps and hands the result to the constructor; after that the identity
 * is fixed, and only languageType changes. The channel checks and toJson read from these fields
 * without asking the phone again, whereas getAppIcon asks at each call.
 */
import type { IAppService } from '#/core/contract/app_service.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { device } from '#/platform/device.ts'
import { inTime } from '#/platform/in_time.ts'
import { packageInfo } from '#/platform/package_info.ts'

type Identity = Pick<
  IAppService,
  'channel' | 'appName' | 'packageName' | 'versionName' | 'versionCode' | 'device'
>

const defaultChannel = 'kairon'

/** How long the start waits for the phone's answers. The app also starts without those that it can do without. */
const longestAnswerMs = 2000
/**
 * Turns a failed or late answer into undefined, so that it can't reject the Promise.all in create.
 */
const orNothing = <T>(answer: Promise<T>): Promise<T | undefined> =>
  inTime('phone', longestAnswerMs, answer).catch(() => undefined)

export class AppService implements IAppService {
  readonly channel: string
  readonly appName: string
  readonly packageName: string
  readonly versionName: string
  readonly versionCode: string
  readonly device: string
  readonly languageType = new ValueSubject<LanguageType | undefined>()

  constructor(identity: Identity) {
    this.channel = identity.channel
    this.appName = identity.appName
    this.packageName = identity.packageName
    this.versionName = identity.versionName
    this.versionCode = identity.versionCode
    this.device = identity.device
  }

  /** Asks the phone for the app's name, version and app store. Fails if the version is unknown. */
  static async create(): Promise<AppService> {
    // The three questions run side by side, so their time limits don't add up. The middle one is
    // not wrapped in orNothing: its failure makes create reject.
    const [channelOfBuild, info, phone] = await Promise.all([
      orNothing(packageInfo.getChannel()),
      inTime('phone', longestAnswerMs, packageInfo.getPackageInfo()),
      orNothing(device.getDescription()),
    ])
    // Without a description the parts stay blank but the labels remain, as in
    // 'MODEL:,SDK:,VERSION:,channel:kairon'.
    const { model = '', sdkLevel = '', release = '' } = phone ?? {}
    // With || an empty channel name takes the default as well, not just a missing one.
    const channel = channelOfBuild || defaultChannel
    return new AppService({
      channel,
      appName: info.appName,
      packageName: info.packageName,
      versionName: info.versionName,
      versionCode: info.buildNumber,
      device: `MODEL:${model},SDK:${sdkLevel},VERSION:${release},channel:${channel}`,
    })
  }

  setLanguageType(type: LanguageType | undefined): void {
    this.languageType.next(type)
  }

  isAppStoreChannel(): boolean {
    // The channel checks compare the exact spelling, upper and lower case included.
    return this.channel === 'AppStore'
  }

  isGooglePlayChannel(): boolean {
    return this.channel === 'googleplay1'
  }

  isOppoMarketChannel(): boolean {
    return this.channel === 'oppomarket'
  }

  isAppGalleryChannel(): boolean {
    return this.channel === 'AppGallery'
  }

  /**
   * A language that was never chosen becomes null rather than undefined, because JSON.stringify
   * would leave out an undefined entry. A language type of 0 is kept, since ?? lets it through.
   */
  toJson(): Readonly<Record<string, unknown>> {
    return {
      ravelleType: '1',
      channel: this.channel,
      appName: this.appName,
      packageName: this.packageName,
      versionName: this.versionName,
      versionCode: this.versionCode,
      languageType: this.languageType.value ?? null,
    }
  }

  /**
   * A missing icon is no reason to fail: the error is logged and the caller gets undefined.
   */
  async getAppIcon(): Promise<string | undefined> {
    try {
      return await packageInfo.getAppIcon()
    } catch (error) {
      console.debug(`app_icon_channel Error getting app icon: ${error}`)
      return undefined
    }
  }

  dispose(): void {
    this.languageType.close()
  }
}
