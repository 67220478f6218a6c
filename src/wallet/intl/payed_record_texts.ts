/*
 * Labels the page of paid reading, its three tabs and the origin of an article. All entries are
 * plain strings, and zh_HK overrides all of them. The 30 days in the list description are just
 * text, so a different period must be written in both scripts.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  mePayedRecordPageTitle: '查看记录',
  mePayedRecordArticleTab: '已购文章',
  mePayedRecordPlanTab: '已购计划单',
  mePayedRecordProspectTab: '已购预测',
  mePayedRecordArticleListDesc: '近30天付费查看已购文章',
  mePayedRecordArticleFromBallPub: '来自球吧',
  mePayedRecordArticleFromProspect: '来自前瞻',
}

/** The texts on the page with everything that the user has paid to read. */
export const payedRecordTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    mePayedRecordPageTitle: '查看記錄',
    mePayedRecordArticleTab: '已購文章',
    mePayedRecordPlanTab: '已購計劃單',
    mePayedRecordProspectTab: '已購預測',
    mePayedRecordArticleListDesc: '近30天付費查看已購文章',
    mePayedRecordArticleFromBallPub: '來自球吧',
    mePayedRecordArticleFromProspect: '來自前瞻',
  },
  en: simplified,
})
