import { randomUUID } from 'node:crypto'
import { obeysPasswordRule, passwordRule, type User } from '../accounts.ts'
import { isPhone } from '../codes.ts'
import { decrypt, md5 } from '../crypto.ts'
import { codePicture } from '../drawings/code_picture.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { bytes, json, type Reply, refusal, result } from '../http/reply.ts'
import type { ServerRequest } from '../http/request.ts'
import { hour } from '../season/calendar.ts'

const sessionCookie = 'session'

/** The values of "logintype". */
const LoginType = { wechat: '1', qq: '2', weibo: '3', oneClick: '6', visitor: '7' } as const

/** Logging in and what belongs to it: users, see `Accounts`; codes, see `Codes`. */
export default endpoints(({ accounts, articles, clock, codes, predictions, settings }) => {
  /** How many articles have come out since the user last looked, by the authors whom they follow. */
  const newArticlesFor = ({ followed, articlesSeenAt = clock.now - 3 * hour }: User) =>
    articles.listed.filter(({ at, writer }) => at > articlesSeenAt && followed.author.has(writer.tag)).length

  const newPredictionsFor = ({ followed: { predictor }, predictionsSeenAt = clock.now - 3 * hour }: User) =>
    predictor.size > 0
      ? predictions.all.filter(({ at, userId }) => at > predictionsSeenAt && predictor.has(userId)).length
      : 0

  /** The phone number that a request names, encrypted by the app. */
  const phoneOf = (encrypted: string | undefined) => decrypt(encrypted ?? '') ?? ''

  const created = (user: Partial<User>) => result({ ...accounts.profileOf(accounts.add(user)), IsNew: true })

  /** Sends a code to a phone, if the request repeats the characters of the picture. */
  function sendCode({ query, cookies }: ServerRequest, purpose: 'login' | 'reset'): Reply {
    const phone = phoneOf(query.handset)
    const session = cookies[sessionCookie]
    if (!codes.isPictureRead(session, query.imgcode)) return refusal('图片验证码错误')
    if (!isPhone(phone)) return refusal('手机号格式错误')
    if (purpose === 'reset' && !accounts.byPhone(phone)) return refusal('该手机号未注册')
    codes.sendMessage(phone, purpose, session)
    return result(undefined, '验证码已发送')
  }

  /**
   * The id of a user's account in another app. The app encrypts it differently each time, so it must be decrypted
   * before it is compared.
   */
  function openIdOf({ logintype, openid, Code, deviceid }: ServerRequest['form']): string {
    const id = decrypt(openid ?? '') ?? openid
    return `${logintype}:${id || Code || deviceid}`
  }

  return [
    get('api', '/Account/GetUserBaseInfo', ({ requireUser }) => result(accounts.profileOf(requireUser()))),

    post('api', '/account/validateuser', ({ form }) => {
      const user = accounts.byPhone(phoneOf(form.handset))
      if (!user || decrypt(form.password ?? '') !== user.password) return refusal('手机号或密码错误')
      if (user.demand === 'needsmscode') return refusal('为了账号安全，请用短信验证码登录', 'needsmscode')
      if (user.demand === 'changepwd')
        return result(accounts.profileOf(user), '密码已用了很久，请修改密码', 'changepwd')
      return result(accounts.profileOf(user))
    }),

    post('api', '/account/loginOrRegBySms', ({ query }) => {
      const phone = phoneOf(query.handset)
      if (!codes.takeMessage(phone, 'login', query.verifycode)) return refusal('验证码错误')
      const user = accounts.byPhone(phone)
      return user ? result(accounts.profileOf(user)) : created({ phone })
    }),

    post('api', '/account/sendtelloginmessage', (request) => sendCode(request, 'login')),

    /** Logs in a computer that shows this ticket on its screen. The ticket "expired" counts as too old. */
    post('api', '/account/ConfirmLogin', ({ form: { ticket }, requireUser }) => {
      requireUser()
      return !ticket || ticket === 'expired' ? refusal('二维码已失效') : result(undefined, '登录成功')
    }),

    /** The first login through another app asks the user to choose an account ("10010"). Visitors needn't choose. */
    post('api', '/account/authorize', ({ form }) => {
      const openId = openIdOf(form)
      const user = accounts.byOpenId(openId)
      if (user) return result(accounts.profileOf(user))
      if (form.logintype !== LoginType.visitor) {
        return json({
          Result: false,
          Msg: '10010',
          data: { Access_token: md5(openId), OpenId: openId.slice(2) },
        })
      }
      const isFromApp = decrypt(form.access_token ?? '') === `${form.deviceid}${settings.VITE_VISITOR_SUFFIX}`
      return isFromApp
        ? created({ userName: `游客${openId.slice(2, 8)}`, openIds: new Set([openId]) })
        : refusal('登录失败')
    }),

    /** "regtype" is 1 to create an account and 2 to use one that exists. */
    post('api', '/account/registerbyother', ({ form }) => {
      const openId = openIdOf(form)
      const phone = phoneOf(form.handset)
      const password = decrypt(form.password ?? '') ?? ''
      const user = accounts.byPhone(phone)
      if (form.regtype === '2') {
        if (!user || password !== user.password) return refusal('手机号或密码错误')
        user.openIds.add(openId)
        return result(accounts.profileOf(user))
      }
      if (user) return refusal('该手机号已注册')
      // A login by one click creates an account without a password.
      if (password && !obeysPasswordRule(password)) return refusal(passwordRule)
      const userName = form.username || undefined
      if (userName && accounts.isNameTaken(userName)) return refusal('该昵称已被使用')
      return created({ phone, password, openIds: new Set([openId]), ...(userName && { userName }) })
    }),

    get('api', '/account/VerifyImg', ({ cookies }) => {
      const session = cookies[sessionCookie] ?? randomUUID()
      return {
        ...bytes(codePicture(codes.drawPicture(session)), 'image/png'),
        cookies: [
          `${sessionCookie}=${session}; Path=/; HttpOnly`,
          `visited=1; Path=/; Expires=${new Date(Date.now() + 86_400_000).toUTCString()}`,
        ],
      }
    }),
    post('api', '/account/sendresetmessage', (request) => sendCode(request, 'reset')),
    post('api', '/account/resetpwd', ({ query }) => {
      const phone = phoneOf(query.handset)
      const user = accounts.byPhone(phone)
      const password = decrypt(query.password ?? '')
      if (!user || !password) return refusal('该手机号未注册')
      if (!obeysPasswordRule(password)) return refusal(passwordRule)
      if (!codes.takeMessage(phone, 'reset', query.verifyCode)) return refusal('验证码错误')
      user.password = password
      user.demand = undefined
      return result(undefined, '密码已修改')
    }),

    get('api', '/Member/GetAllRedpots', ({ user }) => {
      const dots = [
        { Channel: 0, Kind: 6, Num: user ? accounts.mailboxOf(user).unread : 0 },
        { Channel: 1, Kind: 1, Num: user ? newPredictionsFor(user) : 0 },
        { Channel: 2, Kind: 1, Num: user ? newArticlesFor(user) : 0 },
      ]
      return json(dots.filter((dot) => dot.Num > 0))
    }),
  ]
})
