/*
 * Supplies the title, filter labels and column heads of the coin movements list. The currency's
 * name comes in as an argument, because it is decided elsewhere at run time. In zh_HK the
 * simplified entries are spread first, so the traditional ones after them win.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  // With '球币' this gives 球币明细. An entry that is a function here must stay one in zh_HK, because
  // the page calls it whatever the language.
  meMoneyExchangeDetailTitle: (unit: string) => `${unit}明细`,
  meMoneyExchangeDetailDateTypeTitle: '选择日期',
  meMoneyExchangeDetailTypeTitle: '选择类型',
  meMoneyExchangeDetailDateTypeToday: '当天',
  meMoneyExchangeDetailDateTypeLast1Week: '最近一周',
  meMoneyExchangeDetailDateTypeLast1Month: '最近一个月',
  meMoneyExchangeDetailDateTypeLast3Month: '最近三个月',
  meMoneyExchangeDetailSubTitleTime: '时间',
  meMoneyExchangeDetailSubTitleType: '交易类型',
  meMoneyExchangeDetailSubTitleStatus: (unit: string) => `${unit}状态`,
  meMoneyExchangeDetailSubTitleRemainMoney: (unit: string) => `剩余${unit}`,
}

/** The texts on the list of all coins that the user has got or spent. */
export const ledgerTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    meMoneyExchangeDetailTitle: (unit) => `${unit}明細`,
    meMoneyExchangeDetailSubTitleStatus: (unit) => `${unit}狀態`,
    meMoneyExchangeDetailSubTitleRemainMoney: (unit) => `剩餘${unit}`,
    meMoneyExchangeDetailDateTypeTitle: '選擇日期',
    meMoneyExchangeDetailTypeTitle: '選擇類型',
    meMoneyExchangeDetailDateTypeToday: '當天',
    meMoneyExchangeDetailDateTypeLast1Month: '最近一個月',
    meMoneyExchangeDetailDateTypeLast3Month: '最近三個月',
    meMoneyExchangeDetailSubTitleTime: '時間',
    meMoneyExchangeDetailSubTitleType: '交易類型',
  },
  en: simplified,
})
