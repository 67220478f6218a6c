import { defineTexts } from '#/core/intl/texts.ts'

/** Also shown in English, which has no words of its own for these. */
const simplified = {
  maDaDetailMainPageTitleSuffix: '赛季',
  maDaMainGroupPoints: '小组积分',
  maDaMainSchedule: '赛程赛果',
}

/** On the page of a league or a cup of either sport. */
export const leaguePageTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDaDetailMainPageTitleSuffix: '賽季',
    maDaMainGroupPoints: '小組積分',
    maDaMainSchedule: '賽程賽果',
  },
  en: simplified,
})
