/*
 * Keeps push registrations and followed matches in memory, for as long as this set of endpoints
 * lives. Device registration and match follows are checked against a salted signature before they
 * change anything, while the other requests aren't signed.
 */
import { md5 } from '../crypto.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { json, refusal, result, text } from '../http/reply.ts'

/** The devices that want notifications, and the matches that they follow. */
export default endpoints(({ settings }) => {
  const devices = new Map<string, number>()
  const follows = new Set<string>()
  /** Devices that want no notifications about the authors whom their users follow. */
  const withoutAuthors = new Set<string>()

  // The values are joined without a separator and the salt comes last, so callers must pass them
  // in the order in which the app signed them. An absent value counts as empty text.
  const isSigned = (signature: string | undefined, ...values: (string | undefined)[]) =>
    signature === md5(values.join('') + settings.VITE_REQUEST_SALT)

  return [
    post('api', '/Match/PushAndroid', ({ form }) => {
      const { pType, deviceId, lang, needPush, sendTypes, getuiid, signMsg } = form
      if (!deviceId || !isSigned(signMsg, pType, deviceId, lang, needPush, '1', sendTypes, getuiid))
        return refusal('签名错误')
      // A known device keeps its number. Devices are never removed, so the size gives a fresh one
      // each time: 900001 for the first, 900002 for the second.
      if (!devices.has(deviceId)) devices.set(deviceId, 900_001 + devices.size)
      return json({ Result: true, AppUserId: devices.get(deviceId) })
    }),

    post('api', '/match/connectgetuiid', ({ query, requireUser }) => {
      requireUser().geTuiID = query.getuiid ?? ''
      return result()
    }),

    get('api', '/Match/GetPushCatagroy', ({ query: { GTClientID = '' } }) =>
      result({ IsPushAd: !withoutAuthors.has(GTClientID) }),
    ),
    post('api', '/Match/SetPushAd', ({ form: { GTClientID = '', isPushAd } }) => {
      if (isPushAd === '1') withoutAuthors.delete(GTClientID)
      else withoutAuthors.add(GTClientID)
      return result(undefined, '设置成功')
    }),

    /** "writh" is 1 to follow and 2 to stop. */
    post('api', '/Match/FocusMatch', ({ query: { matchID, userID, writh, sportKind, signMsg } }) => {
      if (!isSigned(signMsg, matchID, userID, writh, sportKind)) return text('N')
      // The match id must stay the third part, because "/followed" splits at spaces and reads
      // index 2: "7 1 2345" gives 2345.
      const follow = `${userID} ${sportKind} ${matchID}`
      if (writh === '1') follows.add(follow)
      else follows.delete(follow)
      return text('Y')
    }),
    get('control', '/followed', () => json([...follows].map((follow) => Number(follow.split(' ')[2])))),
  ]
})
