import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** How often the popup may come. */
export enum AdDisplayFrequencyType {
  /** Only while no popup has ever been shown. */
  none = 0,
  /** Once. */
  newInstall = 1,
  everyStart = 2,
  everyday = 3,
  /** As the advert's own limits say. */
  config = 4,
}

export namespace AdDisplayFrequencyType {
  export const of = enumLookup<AdDisplayFrequencyType>(AdDisplayFrequencyType)
}

export interface AdvertConfigModel {
  /** The hours between two showings. */
  readonly popInterval?: number
  readonly popPerDay?: number
}

export interface AdvertModel {
  readonly id?: number
  /** A web page: for the phone's browser when `isOutside`, else for the app's own. */
  readonly url?: string
  readonly imageUrl?: string
  readonly isOutside: boolean
  /** A location in the app, which comes before the web page. */
  readonly route?: string
  readonly frequencyType?: AdDisplayFrequencyType
  readonly config?: AdvertConfigModel
}

/** The adverts by their places. */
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
  /** Only when it is due. */
  readonly popup?: AdvertModel
}
