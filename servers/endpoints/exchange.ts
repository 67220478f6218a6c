import { chinaTime } from '../clock.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { pageOf } from '../http/page_of.ts'
import { refusal, result } from '../http/reply.ts'
import { dateOf, day, hour } from '../season/calendar.ts'

const least = 100
const fee = 2

/** The banks that take exchanged coins. The app finds a bank's logo by its code. */
const banks: Readonly<Partial<Record<string, string>>> = {
  icbc: '中国工商银行',
  ccb: '中国建设银行',
  abc: '中国农业银行',
  boc: '中国银行',
  cmb: '招商银行',
  comm: '交通银行',
  gdb: '广发银行',
  psbc: '中国邮政储蓄银行',
}

/** The next review of exchanges. Reviews are on Mondays and Thursdays at five in the afternoon. */
function reviewAfter(at: number): number {
  let review = dateOf(at) * day + 9 * hour
  while (review <= at || ![1, 4].includes(new Date(review).getUTCDay())) review += day
  return review
}

const paidOutAfter = day

/** Exchanges a user's coins for money on their bank card. */
export default endpoints(({ clock, codes }) => {
  function stateOf(at: number): string {
    const review = reviewAfter(at)
    if (clock.now < review) return '审核中'
    return clock.now < review + paidOutAfter ? '已审核' : '已到账'
  }

  return [
    get('api', '/member/withdraw', ({ requireUser }) => {
      const { purse, bankCard, handset, identity } = requireUser()
      return result({
        Bank: bankCard?.bank ?? '',
        BankCode: bankCard?.code ?? '',
        BankNumber: bankCard ? `****${bankCard.number.slice(-4)}` : '',
        yuanbao: purse.coins,
        CanGetYuanbao: purse.exchangeable,
        handset,
        IsBind: bankCard !== undefined,
        IdentityState: identity ? 1 : 0,
        IdNumber: identity?.IdNumber ?? '',
        RealName: identity?.RealName ?? '',
        IdNumberType: Number(identity?.idNumType ?? 0),
      })
    }),

    post('api', '/member/sendbindbankcardmsg', ({ requireUser }) => {
      const { phone } = requireUser()
      if (!phone) return refusal('请先绑定手机', 'bindphone')
      codes.sendMessage(phone, 'bankCard')
      return result(undefined, '验证码已发送')
    }),
    post('api', '/member/bindinfo', ({ query, requireUser }) => {
      const user = requireUser()
      const { bankname = '', bankcode = '', bankcardnum: number = '', verifycode } = query
      if (user.bankCard) return refusal('已绑定银行卡，不可修改')
      if (!bankname || banks[bankcode] !== bankname) return refusal('暂不支持该银行')
      if (!/^\d{12,19}$/.test(number)) return refusal('银行账号错误')
      if (!codes.takeMessage(user.phone, 'bankCard', verifycode)) return refusal('验证码错误')
      user.bankCard = { bank: bankname, code: bankcode, number }
      return result(undefined, '银行卡已绑定')
    }),

    post('api', '/member/sendwithdrawmsg', ({ requireUser }) => {
      const { phone, bankCard } = requireUser()
      if (!bankCard) return refusal('请先绑定银行卡')
      codes.sendMessage(phone, 'exchange')
      return result(undefined, '验证码已发送')
    }),
    post('api', '/member/withdrawsubmit', ({ path, query, requireUser }) => {
      const { canGetYuanbao, bankCard, phone, purse } = requireUser()
      const { amount = '', verifyCode } = query
      const coins = Number(amount)
      if (!canGetYuanbao) return refusal('暂不支持兑换')
      if (!bankCard) return refusal('请先绑定银行卡')
      if (!/^\d+$/.test(amount) || coins < least) return refusal(`每次最低兑换${least}球币`)
      if (coins > purse.exchangeable) return refusal(`可兑换球币不足，当前可兑换${purse.exchangeable}`)
      if (!codes.takeMessage(phone, 'exchange', verifyCode)) return refusal('验证码错误')
      const description = `兑换到${bankCard.bank}，含手续费${fee}`
      purse.move('exchange', -coins, description, { request: { path, amount, verifyCode } })
      return result({ needPhoto: 0 }, '申请已提交')
    }),

    post('api', '/member/exchangelog', ({ query, requireUser }) => {
      const rows = requireUser()
        .purse.movements.filter(({ reason }) => reason === 'exchange')
        .map(({ at, coins }) => ({ OprTime: chinaTime(at), QiuBi: -coins, state: stateOf(at) }))
        .reverse()
      return result(pageOf(rows, query.pageIndex, Number(query.pagesize)))
    }),
  ]
})
