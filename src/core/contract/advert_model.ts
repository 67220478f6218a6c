import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** How often the popup may be shown. */
export enum AdDisplayFrequencyType {
  /** Only if no popup has ever been shown on this phone. */
  none = 0,
  /** Once for each popup. */
  newInstall = 1,
  everyStart = 2,
  everyday = 3,
  /** As often as the advert's own `config` allows. */
  config = 4,
}

export namespace AdDisplayFrequencyType {
  export const of = enumLookup<AdDisplayFrequencyType>(AdDisplayFrequencyType)
}

export interface AdvertConfigModel {
  /** The shortest time between two popups, in hours. */
  readonly popInterval?: number
  readonly popPerDay?: number
}

export interface AdvertModel {
  readonly id?: number
  /** The address of a web page. It opens in the phone's browser if `isOutside` is true, otherwise in the app. */
  readonly url?: string
  readonly imageUrl?: string
  readonly isOutside: boolean
  /** A location in the app. If there is one, it is opened instead of the web page. */
  readonly route?: string
  readonly frequencyType?: AdDisplayFrequencyType
  readonly config?: AdvertConfigModel
}

/** The adverts for each place in the app. */
export interface AdvertListModel {
  readonly depositActivity?: AdvertModel
  readonly liveSoccer: readonly AdvertModel[]
  readonly liveBasketball: readonly AdvertModel[]
  readonly analysisSoccerGuess?: AdvertModel
  readonly topSetting?: AdvertModel
  readonly topSoccerResult?: AdvertModel
  readonly topSoccerAttention?: AdvertModel
  readonly topBasketballAttention?: AdvertModel
  readonly analysisSoccerEvent?: AdvertModel
  readonly topAnalysisSoccer?: AdvertModel
  readonly analysisSoccerLet?: AdvertModel
  readonly topAnalysisBasketball?: AdvertModel
  readonly homePage?: AdvertModel
  /** Absent until the popup may be shown again. */
  readonly popup?: AdvertModel
}
