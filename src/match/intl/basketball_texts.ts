import { defineTexts } from '#/core/intl/texts.ts'

/** Also used for English, because there are no English texts. */
const simplified = {
  baMatchStatusPostpone: '推迟',
  baMatchStatusCancel: '取消',
  baMatchStatusInterrupt: '中断',
  baMatchStatusPending: '待定',
  baMatchStatusEnd: '完',
  baMatchStatusNotStarted: '未开',
  baMatchStatusFirst: '第1节',
  baMatchStatusSecond: '第2节',
  baMatchStatusThird: '第3节',
  baMatchStatusFourth: '第4节',
  baMatchStatusFirstHalf: '上半场',
  baMatchStatusSecondHalf: '下半场',
  baMatchStatusHalftime: '中场',
  baMatchStatusOvertime1: '加时1',
  baMatchStatusOvertime2: '加时2',
  baMatchStatusOvertime3: '加时3',
  baMatchStatusOvertime4: '加时4',
  baMatchStatusOvertime5: '加时5',
  baMatchStatusOvertime6: '加时6',
}

export const basketballTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    baMatchStatusPostpone: '推遲',
    baMatchStatusCancel: '取消',
    baMatchStatusInterrupt: '中斷',
    baMatchStatusPending: '待定',
    baMatchStatusEnd: '完',
    baMatchStatusNotStarted: '未開',
    baMatchStatusFirst: '第1節',
    baMatchStatusSecond: '第2節',
    baMatchStatusThird: '第3節',
    baMatchStatusFourth: '第4節',
    baMatchStatusFirstHalf: '上半場',
    baMatchStatusSecondHalf: '下半場',
    baMatchStatusHalftime: '中場',
    baMatchStatusOvertime1: '加時1',
    baMatchStatusOvertime2: '加時2',
    baMatchStatusOvertime3: '加時3',
    baMatchStatusOvertime4: '加時4',
    baMatchStatusOvertime5: '加時5',
    baMatchStatusOvertime6: '加時6',
  },
  en: simplified,
})

export type BasketballTexts = (typeof basketballTexts)['zh_CN']
