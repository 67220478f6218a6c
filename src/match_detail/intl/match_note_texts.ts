import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDeNote: '笔记',
  maDeNoteClear: '清空',
  maDeNoteConfirm: '确认',
  maDeNoteDelete: '删除',
  maDeNoteDeleteConfirm: '确认删除？',
  maDeNoteHint: '此文段首行将显示在即时页、关注页、回查页。',
  maDeNoteRemainText: (count: number) => `${count}字`,
}

/** The texts of the sheet with the user's note on a match. */
export const matchNoteTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDeNote: '筆記',
    maDeNoteClear: '清空',
    maDeNoteConfirm: '確認',
    maDeNoteDelete: '刪除',
    maDeNoteDeleteConfirm: '確認刪除？',
    maDeNoteHint: '此文段首行將顯示在即時頁、關注頁、回查頁。',
    maDeNoteRemainText: (count: number) => `${count}字`,
  },
  en: simplified,
})
