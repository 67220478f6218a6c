import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDaDetailMainPageTitleSuffix: '赛季',
  maDaMainGroupPoints: '小组积分',
  maDaMainSchedule: '赛程赛果',
}

/** The texts that the pages of leagues and cups share in both sports. */
export const leaguePageTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDaDetailMainPageTitleSuffix: '賽季',
    maDaMainGroupPoints: '小組積分',
    maDaMainSchedule: '賽程賽果',
  },
  en: simplified,
})
