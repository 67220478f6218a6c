import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDePersonalizationDragged: '长按拖拽排序',
  maDePersonalizationPresets: '预设',
  maDePersonalizationReset: '重置',
  maDePersonalizationSave: '保存',
  maDePersonalizationSelected: '显示模块',
  maDePersonalizationShowNoDataTitle: '模块没数据时不显示',
  maDePersonalizationTitle: '模块设置',
  maDePersonalizationUnSelected: '隐藏模块',
  maDePersonaliztionChangeTips: '设置的内容还未保存，是否保存？',
  maDeAnalysisFutureMatchesTitle: '未来三场',
}

/** The texts of the page on which the user arranges a tab's sections. */
export const matchSectionTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDePersonalizationDragged: '長按拖拽排序',
    maDePersonalizationPresets: '預設',
    maDePersonalizationReset: '重置',
    maDePersonalizationSave: '儲存',
    maDePersonalizationSelected: '顯示模組',
    maDePersonalizationShowNoDataTitle: '模組沒數據時不顯示',
    maDePersonalizationTitle: '模組設定',
    maDePersonalizationUnSelected: '隱藏模組',
    maDePersonaliztionChangeTips: '設定的內容還未儲存，是否儲存？',
    maDeAnalysisFutureMatchesTitle: '未來三場',
  },
  en: simplified,
})
