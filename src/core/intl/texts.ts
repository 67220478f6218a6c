import { ValueSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'

export type MessageLocale = 'zh_CN' | 'zh_HK' | 'en'

// biome-ignore lint/suspicious/noExplicitAny: each catalogue declares the arguments of its own messages.
type Message = string | ((...args: any[]) => string)
type Catalogue = Readonly<Record<string, Message>>
/** The same keys, with any wording. */
type Wording<C> = { readonly [K in keyof C]: C[K] extends string ? string : C[K] }

/** One area's texts in the three languages. */
export type Texts<C> = Readonly<Record<MessageLocale, C>>

/** The language that every text is shown in. */
export const messageLocale = new ValueSubject<MessageLocale>('zh_CN')

export function defineTexts<C extends Catalogue>(texts: {
  zh_CN: C
  zh_HK: Wording<C>
  en: Wording<C>
}): Texts<Wording<C>> {
  return texts as Texts<Wording<C>>
}

/** For code outside of views. A view uses `useTexts`, so that it draws again in a new language. */
export function currentTexts<C>(texts: Texts<C>): C {
  return texts[messageLocale.value]
}

export function useTexts<C>(texts: Texts<C>): C {
  useSubject(messageLocale)
  return currentTexts(texts)
}
