import { LanguageType } from '#/core/type/language_type.ts'

/**
 * The text in the given language. `rules` has one text for each language, at the index that is the language's number.
 */
export function ruleIn(language: LanguageType, rules: readonly string[]): string | undefined {
  const rule = rules[language]
  return rule ? withoutBlanks(rule, language) : undefined
}

const tagOrBreakOrBlanks = /(<(?:"[^"]*"|'[^']*'|[^'"<>])*>)|(\r\n)| +/g

/** The servers indent lines with blanks. Between Chinese characters these mean nothing. */
function withoutBlanks(html: string, language: LanguageType): string {
  return html.replace(tagOrBreakOrBlanks, (found, tag?: string, lineBreak?: string) => {
    if (tag) return tag
    if (lineBreak) return '<br>&emsp;&emsp;'
    return language === LanguageType.english ? found : ''
  })
}
