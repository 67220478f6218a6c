import { ValueSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'

export type MessageLocale = 'zh_CN' | 'zh_HK' | 'en'

// biome-ignore lint/suspicious/noExplicitAny: each text declares its own arguments.
type Message = string | ((...args: any[]) => string)
type Catalogue = Readonly<Record<string, Message>>
/** The type of the same texts in another language. */
type Wording<C> = { readonly [K in keyof C]: C[K] extends string ? string : C[K] }

/** The texts of one area in all three languages. */
export type Texts<C> = Readonly<Record<MessageLocale, C>>

/** The language in which all texts are shown. */
export const messageLocale = new ValueSubject<MessageLocale>('zh_CN')

export function defineTexts<C extends Catalogue>(texts: {
  zh_CN: C
  zh_HK: Wording<C>
  en: Wording<C>
}): Texts<Wording<C>> {
  return texts as Texts<Wording<C>>
}

/**
 * Returns the texts in the present language. For code outside of views. Views use `useTexts`, so that they are drawn
 * again when the language changes.
 */
export function currentTexts<C>(texts: Texts<C>): C {
  return texts[messageLocale.value]
}

export function useTexts<C>(texts: Texts<C>): C {
  useSubject(messageLocale)
  return currentTexts(texts)
}
