import type { SportCode } from '../chat/chat_rooms.ts'

/** What people write about matches. Where the sports need different words, a pair stands in place of the text. */
export type SportTexts = readonly (string | readonly [football: string, basketball: string])[]

export const textsFor = (code: SportCode, texts: SportTexts): string[] =>
  texts.map((text) => (typeof text === 'string' ? text : text[code - 1]!))
