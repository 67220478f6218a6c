/*
 * Defines the option filter's button labels; `en` shares the simplified Chinese set.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = { close: '关闭', selectAll: '全选', invert: '反选', confirm: '确认' }

export const optionFilterTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: { close: '關閉', selectAll: '全選', invert: '反選', confirm: '確認' },
  en: simplified,
})
