/*
 * Turns adverts from two sources into one model. The slots of the configuration come as protobuf
 * messages, while the popup comes as JSON from a request of its own, with other field names and a
 * nested configuration.
 */
import { create } from '@bufbuild/protobuf'
import { type InitConfig_Advert, InitConfig_AdvertListSchema } from '#/app/config/protos/init_config_pb.ts'
import {
  AdDisplayFrequencyType,
  type AdvertConfigModel,
  type AdvertListModel,
  type AdvertModel,
} from '#/core/contract/advert_model.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { filledText, number, optional } from '#/core/json/read_json.ts'

/**
 * Protobuf gives an empty string for a text that isn't set. The || turns it into undefined, so
 * readers need only one test for a missing address, picture or route.
 */
const toAdvertModel = (advert: InitConfig_Advert): AdvertModel => ({
  id: advert.id,
  url: advert.website || undefined,
  imageUrl: advert.imageName || undefined,
  isOutside: !advert.isInside,
  route: advert.route || undefined,
})

const toOptionalAdvert = (advert: InitConfig_Advert | undefined) => advert && toAdvertModel(advert)

/**
 * An absent list becomes an empty message, so the two live lists are empty and the single slots
 * undefined. Of analysisSoccerEvent only the first entry is used, and an empty list gives
 * undefined.
 */
export const toAdvertListModel = (list = create(InitConfig_AdvertListSchema)): AdvertListModel => ({
  depositActivity: toOptionalAdvert(list.depositActivity),
  liveSoccer: list.liveSoccer.map(toAdvertModel),
  liveBasketball: list.liveBasketball.map(toAdvertModel),
  analysisSoccerGuess: toOptionalAdvert(list.analysisSoccerGuess),
  topSetting: toOptionalAdvert(list.topSetting),
  topSoccerResult: toOptionalAdvert(list.topSoccerResult),
  topSoccerAttention: toOptionalAdvert(list.topSoccerAttention),
  topBasketballAttention: toOptionalAdvert(list.topBasketballAttention),
  analysisSoccerEvent: toOptionalAdvert(list.analysisSoccerEvent[0]),
  topAnalysisSoccer: toOptionalAdvert(list.topAnalysisSoccer),
  analysisSoccerLet: toOptionalAdvert(list.analysisSoccerLet),
  topAnalysisBasketball: toOptionalAdvert(list.topAnalysisBasketball),
  homePage: toOptionalAdvert(list.homePage),
})

/**
 * The config member is itself JSON inside a text. A blank one counts as absent, while a malformed
 * one makes JSON.parse throw, and the whole popup with it.
 */
export function toPopupAdvert(json: Readonly<Record<string, unknown>>): AdvertModel {
  const config = filledText(json.config)?.trim()
  return {
    id: optional(number)(json.popid),
    url: toPageUrl(filledText(json.url)),
    isOutside: false,
    frequencyType: AdDisplayFrequencyType.of(optional(number)(json.popType)),
    config: config ? toAdvertConfigModel(JSON.parse(config)) : undefined,
  }
}

const toAdvertConfigModel = (json: Readonly<Record<string, unknown>>): AdvertConfigModel => ({
  popInterval: optional(number)(json.PopInterval),
  popPerDay: optional(number)(json.PopPerDay),
})

/** The address of a web page. The server may leave out the host. Returns undefined if the text names no web page. */
function toPageUrl(text: string | undefined): string | undefined {
  const isOtherScheme = /^(?!https?:)[a-z][a-z\d+.-]*:/i.test(text ?? '')
  return text && !isOtherScheme ? UrlExt.fillWith(text, url(HttpRequestUrlType.api)) : undefined
}
