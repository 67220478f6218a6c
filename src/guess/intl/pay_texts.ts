import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  gusPayForFreeTips: (count: number) => `你还有${count}次免费查看的机会，你确定要查看吗？`,
  gusDialogPayConfirmButton: '确认查看',
}

/** The texts that ask the user before a hidden prediction is opened. */
export const payTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    gusPayForFreeTips: (count: number) => `你還有${count}次免費查看的機會，你確定要查看嗎？`,
    gusDialogPayConfirmButton: '確認查看',
  },
  en: simplified,
})
