/*
 * Defines the texts for followed authors and for the question before an unfollow. A key that
 * `zh_HK` does not replace, such as the one for cancelling, keeps its simplified text.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  prFocusAuthorArticle: '最新发布',
  prFocusAuthorList: '关注列表',
  prFocusCancelFocusDialogCancelText: '取消',
  prFocusCancelFocusDialogConfirmText: '确认',
  prFocusCancelFocusDialogContent: '确认要取消关注吗？',
}

/** The texts about the authors whom the user follows. */
export const focusTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    prFocusAuthorArticle: '最新發佈',
    prFocusAuthorList: '關注列表',
    prFocusCancelFocusDialogConfirmText: '確認',
    prFocusCancelFocusDialogContent: '確認要取消關注嗎？',
  },
  en: simplified,
})
