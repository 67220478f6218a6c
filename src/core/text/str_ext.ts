const insert = /\[-.*?-\]/g

export const StrExt = {
  /** Removes the parts between "[-" and "-]", which some built-in texts contain. */
  dc: (text: string): string => text.replace(insert, ''),
}
