import { defineTexts } from '#/core/intl/texts.ts'

/** Also used for English, because there are no English texts. */
const simplified = {
  foMatchStatusPostpone: '推迟',
  foMatchStatusInterrupt: '中断',
  foMatchStatusCut: '腰斩',
  foMatchStatusPending: '待定',
  foMatchStatusCancel: '取消',
  foMatchStatusEnd: '完',
  foMatchStatusNotStarted: '未',
  foMatchStatusFirstHalf: '上',
  foMatchStatusHalf: '中',
  foMatchStatusSecondHalf: '下',
  foMatchStatusOverTime: '加时',
  foMatchStatusPenalty: '点球',
  maFoExplainDecodeMinute: '分钟',
  maFoExplainDecodeOvertime: '加时',
  maFoExplainDecodeOvertiming: '加时中,现在比分',
  maFoExplainDecodePenalty: '点球',
  maFoExplainDecodeTwoRound: '两回合',
  maFoExplainDecodeWin: '赢',
}

export const footballTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    foMatchStatusPostpone: '推遲',
    foMatchStatusInterrupt: '中斷',
    foMatchStatusCut: '腰斬',
    foMatchStatusPending: '待定',
    foMatchStatusCancel: '取消',
    foMatchStatusEnd: '完',
    foMatchStatusNotStarted: '未',
    foMatchStatusFirstHalf: '上',
    foMatchStatusHalf: '中',
    foMatchStatusSecondHalf: '下',
    foMatchStatusOverTime: '加時',
    foMatchStatusPenalty: '點球',
    maFoExplainDecodeMinute: '分鐘',
    maFoExplainDecodeOvertime: '加時',
    maFoExplainDecodeOvertiming: '加時中,現在比分',
    maFoExplainDecodePenalty: '點球',
    maFoExplainDecodeTwoRound: '兩回合',
    maFoExplainDecodeWin: '贏',
  },
  en: simplified,
})

export type FootballTexts = (typeof footballTexts)['zh_CN']
