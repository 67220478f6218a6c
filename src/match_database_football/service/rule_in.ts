import { LanguageType } from '#/core/type/language_type.ts'

/** Of texts that come in a list, each at the number of its language. */
export function ruleIn(language: LanguageType, rules: readonly string[]): string | undefined {
  const rule = rules[language]
  return rule ? withoutBlanks(rule, language) : undefined
}

const tagOrBreakOrBlanks = /(<(?:"[^"]*"|'[^']*'|[^'"<>])*>)|(\r\n)| +/g

/** The servers indent the lines with blanks, which mean nothing between Chinese characters. */
function withoutBlanks(html: string, language: LanguageType): string {
  return html.replace(tagOrBreakOrBlanks, (found, tag?: string, lineBreak?: string) => {
    if (tag) return tag
    if (lineBreak) return '<br>&emsp;&emsp;'
    return language === LanguageType.english ? found : ''
  })
}
