import { defineTexts } from '#/core/intl/texts.ts'

/** Also used for English, because there are no English texts. */
const simplified = {
  maScScoreListAddNoteText: '赛事笔记',
  maScScoreListNoteTextFieldHintText: '内容在比分页、关注页、回查页显示',
  /** Added to the hint if nobody is logged in. */
  noteKeptHereOnly: '，仅在本机保存',
}

export const noteTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maScScoreListAddNoteText: '賽事筆記',
    maScScoreListNoteTextFieldHintText: '內容在比分頁、關註頁、回查頁顯示',
    noteKeptHereOnly: '，僅在本機保存',
  },
  en: simplified,
})
