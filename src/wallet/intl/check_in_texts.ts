/*
 * Gives the check-in wording for three locales. The zh_HK set overrides what differs in
 * traditional script and takes the day unit and the closing button from the simplified set, where
 * the characters are the same.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  meMineMainItemCheckIn: '每日签到',
  meCheckInContinuous: '连续签到',
  meCheckInDayUnit: '天',
  meCheckInButton: '签到',
  meCheckInDateIncorrect: '当前设备日期不正确，请前往设置调整',
  meCheckInSuccess: '签到成功',
  meCheckInSuccessConfirm: '完成',
}

/** The texts for the daily check-in. */
export const checkInTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    meMineMainItemCheckIn: '每日簽到',
    meCheckInContinuous: '連續簽到',
    meCheckInButton: '簽到',
    meCheckInDateIncorrect: '當前設備日期不正確，請前往設置調整',
    meCheckInSuccess: '簽到成功',
  },
  en: simplified,
})
