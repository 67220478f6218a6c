import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The kinds of servers, called host types. The server map uses these names. */
export enum HttpRequestUrlType {
  apk = 'apk',
  app = 'app',
  txt = 'txt',
  api = 'api',
  pic = 'pic',
  pcf = 'pcf',
  info = 'info',
  nba = 'nba',
  m = 'm',
  live = 'live',
  zq = 'zq',
  liveroom = 'liveroom',
  wss_liveroom = 'wss_liveroom',
}

export const httpRequestUrlTypeOf = enumLookup<HttpRequestUrlType>(HttpRequestUrlType)
