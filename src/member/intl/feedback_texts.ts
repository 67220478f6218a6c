/*
 * Supplies the wording for sending feedback and for reporting content, keyed by language. One
 * complete simplified Chinese object is the base: zh_HK spreads it and then replaces single texts,
 * and en uses it as it stands. A new text goes into the base first.
 */
import { defineTexts } from '#/core/intl/texts.ts'

/**
 * Only meFeedbackOther and meFeedbackProspect have no zh_HK entry, as their characters are the
 * same in both scripts. meReportQuickInput holds three phrases with ^ between them, and both
 * scripts keep that form.
 */
const simplified = {
  meFeedbackAd: '广告相关',
  meFeedbackContactHint: '请留下QQ或者电话号码',
  meFeedbackContentHint: '请输入您的建议或内容，不少于5个字',
  meFeedbackHistory: '历史反馈',
  meFeedbackOther: '其他',
  meFeedbackPrediction: '预测',
  meFeedbackProspect: '前瞻',
  meFeedbackQuestionTypeHint: '请选择反馈问题类型：',
  meFeedbackRecharge: '充值相关',
  meFeedbackScore: '比分数据',
  meFeedbackTitle: '反馈建议',
  meReportContent: '举报内容',
  meReportContentHint: '请详细描述举报内容',
  meReportData: '举报对象',
  meReportQuickInput: '违规广告^内容虚假^发布联系方式',
  meReportTitle: '举报',

  leaveQuestion: '是否退出？退出将清空已填写的内容。',
}

/** The texts for feedback and for reports of something unfit. */
export const feedbackTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    meFeedbackAd: '廣告相關',
    meFeedbackHistory: '歷史反饋',
    meFeedbackPrediction: '預測',
    meFeedbackQuestionTypeHint: '請選擇反饋問題類型：',
    meFeedbackRecharge: '充值相關',
    meFeedbackScore: '比分數據',
    meFeedbackTitle: '反饋建議',
    meReportContent: '舉報內容',
    meReportContentHint: '請詳細描述舉報內容',
    meReportData: '舉報對象',
    meReportQuickInput: '違規廣告^內容虛假^發佈聯繫方式',
    meReportTitle: '舉報',
    meFeedbackContactHint: '請留下QQ或者電話號碼',
    meFeedbackContentHint: '請輸入您的建議或內容，不少於5個字',
    leaveQuestion: '是否退出？退出將清空已填寫的內容。',
  },
  en: simplified,
})
