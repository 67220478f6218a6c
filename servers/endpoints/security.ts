/*
 * Changes a user's password, phone and identity document, each guarded by a secret: the old
 * password or a code sent to a phone. Passwords, phone numbers and document numbers arrive
 * encrypted and pass through one helper before any check. Sending and using a code are separate
 * requests tied together by the phone number and a purpose such as "bindPhone", so both sides must
 * name the same two. Codes are taken only after the other checks.
 */
import { obeysPasswordRule, passwordRule } from '../accounts.ts'
import { isPhone } from '../codes.ts'
import { decrypt } from '../crypto.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { refusal, result } from '../http/reply.ts'
import { inLanguage, type Names } from '../season/names.ts'

/**
 * The same code is offered by jsonshowidentity and demanded by bindidnumber2, where it is compared
 * as text.
 */
const identityCard = { code: 0, names: ['身份证', '身份證', 'Identity card'] satisfies Names }

/** What proves a user's identity: password, phone and identity document. */
export default endpoints(({ accounts, codes }) => {
  // Absent or undecryptable input becomes empty text, so the checks that follow have a string to
  // work on.
  const plain = (encrypted: string | undefined) => decrypt(encrypted ?? '') ?? ''

  /** The refusal of a number that can't become a user's phone. A good number has none. */
  function phoneFault(phone: string) {
    if (!isPhone(phone)) return refusal('手机号格式错误')
    // Gives undefined for a free number, which callers read as no fault.
    return accounts.byPhone(phone) && refusal('该手机号已被使用')
  }

  return [
    post('api', '/member/changepwd', ({ query, requireUser }) => {
      const user = requireUser()
      const password = plain(query.newpwd)
      if (plain(query.oldpwd) !== user.password) return refusal('原密码错误')
      if (!obeysPasswordRule(password)) return refusal(passwordRule)
      user.password = password
      user.demand = undefined
      return result(undefined, '密码已修改，请重新登录')
    }),

    /** "msgtype" is 6 to bind a phone. */
    post('api', '/account/sendsmsmessage', ({ query, requireUser }) => {
      requireUser()
      const phone = plain(query.handset)
      if (query.msgtype !== '6') return refusal('参数错误')
      const fault = phoneFault(phone)
      if (fault) return fault
      codes.sendMessage(phone, 'bindPhone')
      return result(undefined, '验证码已发送')
    }),
    post('api', '/member/bindhandset', ({ query, requireUser }) => {
      const user = requireUser()
      const [phone, password] = [plain(query.handset), plain(query.password)]
      if (user.phone) return refusal('已绑定手机')
      const fault = phoneFault(phone)
      // The number is checked again, because another account may have taken it since the code was
      // sent.
      if (fault) return fault
      if (!obeysPasswordRule(password)) return refusal(passwordRule)
      // This comes last, so that a refused phone or password leaves the code unused for another
      // attempt.
      if (!codes.takeMessage(phone, 'bindPhone', query.verifyCode)) return refusal('验证码错误')
      accounts.changePhone(user, phone)
      user.password = password
      return result(undefined, '手机已绑定')
    }),

    post('api', '/member/sendmodifyphonemsg', ({ requireUser }) => {
      const { phone } = requireUser()
      if (!phone) return refusal('请先绑定手机', 'bindphone')
      codes.sendMessage(phone, 'oldPhone')
      return result(undefined, '验证码已发送')
    }),
    post('api', '/member/sendverifynewphone', ({ query, requireUser }) => {
      const phone = plain(query.handset)
      // The old code is only looked at here, because updatephone needs it once more.
      if (!codes.isMessageRead(requireUser().phone, 'oldPhone', query.oldCode))
        return refusal('原手机验证码错误')
      const fault = phoneFault(phone)
      if (fault) return fault
      codes.sendMessage(phone, 'newPhone')
      return result(undefined, '验证码已发送')
    }),
    post('api', '/member/updatephone', ({ query, requireUser }) => {
      const user = requireUser()
      const phone = plain(query.newPhone)
      if (!codes.isMessageRead(user.phone, 'oldPhone', query.oldcode)) return refusal('原手机验证码错误')
      const fault = phoneFault(phone)
      if (fault) return fault
      if (!codes.takeMessage(phone, 'newPhone', query.newcode)) return refusal('新手机验证码错误')
      // The old code is used up only when the new one has been accepted. This must happen before
      // changePhone, since the code belongs to the number that user.phone still holds.
      codes.takeMessage(user.phone, 'oldPhone', query.oldcode)
      accounts.changePhone(user, phone)
      return result(undefined, '手机号已修改，请重新登录')
    }),

    get('api', '/member/jsonshowidentity', ({ query, requireUser }) => {
      requireUser()
      const choice = (code: string | number, names: Names) => ({
        code,
        value: inLanguage(names, query.lang),
      })
      return result({
        listsex: [choice('1', ['男', '男', 'Male']), choice('2', ['女', '女', 'Female'])],
        listCardType: [choice(identityCard.code, identityCard.names)],
        listCountry: [choice('HK', ['香港', '香港', 'Hong Kong']), choice('MO', ['澳门', '澳門', 'Macau'])],
      })
    }),
    get('api', '/member/GetIdInfo', ({ requireUser }) => {
      const { identity, handset } = requireUser()
      if (!identity) return refusal('尚未认证')
      // The stored identity has none of these fields, so they are sent as empty text. The identity
      // is spread later and would win over them.
      const absent = { CountryCode: '', Country: '', Birthday: '', Sex: '' }
      return result({ ...absent, ...identity, Handset: handset })
    }),
    /** Sends a code to the user's phone. The request names a phone only if the user has none yet. */
    post('api', '/member/sendbindidnumbermsg', ({ query, requireUser }) => {
      const phone = requireUser().phone || plain(query.handset)
      if (!isPhone(phone)) return refusal('手机号格式错误')
      codes.sendMessage(phone, 'identity')
      return result(undefined, '验证码已发送')
    }),
    post('api', '/member/bindidnumber2', ({ query, requireUser }) => {
      const user = requireUser()
      const { realname = '', idnumtype, handset, verifyCode } = query
      const number = plain(query.idnumber)
      if (user.identity) return refusal('已认证，不可修改')
      if (!realname.trim()) return refusal('请输入真实姓名')
      // The number must be 17 digits followed by a digit or an x in either case, 18 characters in
      // all.
      if (idnumtype !== String(identityCard.code) || !/^\d{17}[\dx]$/i.test(number))
        return refusal('证件号码错误')
      // Picks the phone as sendbindidnumbermsg does, so that the code is looked up under the
      // number it was sent to.
      if (!codes.takeMessage(user.phone || plain(handset), 'identity', verifyCode))
        return refusal('验证码错误')
      // Only masked values are kept. The document number keeps its first and last four characters
      // around ten stars, and the name keeps its first character: "Anna" becomes "A***". Spreading
      // the rest counts whole code points, so a rare character gives one star.
      user.identity = {
        idNumType: idnumtype,
        IdType: identityCard.names[0],
        IdNumber: number.replace(/^(.{4}).*(.{4})$/, '$1**********$2'),
        RealName: realname.replace(/(?<=^.).*/u, (rest) => '*'.repeat([...rest].length)),
      }
      user.IsBindIdNumber = true
      return result(undefined, '认证成功')
    }),
  ]
})
