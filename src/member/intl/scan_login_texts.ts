/*
 * Supplies the wording for scanning a code and allowing a login on a computer. zh_HK overrides
 * every text of the simplified base, and en uses the base itself.
 */
import { defineTexts } from '#/core/intl/texts.ts'

/**
 * A text that is changed here has to be changed in zh_HK too, because no entry is inherited there.
 */
const simplified = {
  meConfirmLoginCancel: '取消登录',
  meConfirmLoginConfirm: '允许登录',
  meConfirmLoginDevice: '登录设备',
  meConfirmLoginDeviceTip: '即将在电脑登录账号',
  meConfirmLoginTitle: '确认登录',

  notScanned: '请用“我的”页的扫码登录，扫描电脑上的二维码',
  cameraRefused: '请在手机设置中允许使用相机，才能扫描二维码',
}

/** The texts for allowing the login of another device. */
export const scanLoginTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    meConfirmLoginCancel: '取消登錄',
    meConfirmLoginConfirm: '允許登錄',
    meConfirmLoginDevice: '登錄設備',
    meConfirmLoginDeviceTip: '即將在電腦登錄賬號',
    meConfirmLoginTitle: '確認登錄',
    notScanned: '請用“我的”頁的掃碼登錄，掃描電腦上的二維碼',
    cameraRefused: '請在手機設置中允許使用相機，才能掃描二維碼',
  },
  en: simplified,
})
