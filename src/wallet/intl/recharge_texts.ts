/*
 * Words the purchase of coins: choosing an amount, the way to pay and agreeing to the terms. The
 * zh_HK set inherits the page title, the balance label and the heading for the ways to pay, which
 * read the same.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  rcGeneralPageTitle: '充值',
  rcGeneralBalanceLable: (unit: string) => `我的${unit}：`,
  rcGeneralRechargeCustomAmount: '自定义金额',
  rcGeneralSectionTitleRechargeWay: '充值方式',
  // Takes the minimum as finished text, so the caller formats the number.
  rcGeneralRechargeTooLittleTips: (amount: string) => `充值金额不能少于${amount}`,
  rcSectionTitleRechargeAmount: '充值金额',
  rcConfirmButtonTitle: '确定',
  rcGeneralRechargePrivacy: (appName: string) => `我已阅读并同意《${appName}充值协议》`,
}

/** The texts for buying coins. */
export const rechargeTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    rcGeneralRechargeCustomAmount: '自定義金額',
    rcGeneralRechargeTooLittleTips: (amount) => `充值金額不能少於${amount}`,
    rcSectionTitleRechargeAmount: '充值金額',
    rcConfirmButtonTitle: '確定',
    rcGeneralRechargePrivacy: (appName) => `我已閲讀並同意《${appName}充值協議》`,
  },
  en: simplified,
})
