/*
 * Words a message's time: today gets no day word, yesterday the current language's word and a
 * space.
 */
import { currentTexts } from '#/core/intl/texts.ts'
import { dayTimeText } from '#/core/text/day_time_text.ts'
import { messageTexts } from '#/message/intl/message_texts.ts'

export const messageTimeText = (time: Date): string =>
  dayTimeText(time, {
    today: '',
    yesterday: `${currentTexts(messageTexts).msgYesterdayText} `,
    separator: '-',
  })
