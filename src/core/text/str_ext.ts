const insert = /\[-.*?-\]/g

export const StrExt = {
  /** The text without the inserts between "[-" and "-]" that some built-in texts carry. */
  dc: (text: string): string => text.replace(insert, ''),
}
