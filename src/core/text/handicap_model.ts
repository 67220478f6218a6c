/** How an Asian handicap shows which team gives the other a lead. */
export enum AsianHandicapFormat {
  asterisk = 'asterisk',
  negative = 'negative',
  positiveNegative = 'positiveNegative',
}

interface SignWords {
  readonly negative: string
  readonly positive: string
}

const signWords: Readonly<Record<AsianHandicapFormat, SignWords>> = {
  [AsianHandicapFormat.asterisk]: { negative: '*', positive: '' },
  [AsianHandicapFormat.negative]: { negative: '-', positive: '' },
  [AsianHandicapFormat.positiveNegative]: { negative: '-', positive: '+' },
}

type ValueList = readonly string[]

/**
 * Creates names for all quarter steps from the names of the half goals. A quarter lies between two half goals, and its
 * name contains both.
 */
function quarterNames(
  halves: ValueList,
  between = (lower: string, upper: string) => `${lower}/${upper}`,
): ValueList {
  return halves.flatMap((name, i) => {
    const next = halves[i + 1]
    return next === undefined ? [name] : [name, between(name, next)]
  })
}

const chineseHalves = (one: string, two: string): ValueList => [
  '平手',
  '半球',
  `${one}球`,
  '球半',
  ...[two, ...'三四五六七八九'].flatMap((count) => [`${count}球`, `${count}球半`]),
  '十球',
]

/** Shortens "平手/半球" to "平/半". Next to "球半" the names stay whole, because a single number would be unclear there. */
function betweenInShort(lower: string, upper: string): string {
  const names = [lower, upper]
  return (names.includes('球半') ? names : names.map((name) => name.replace(/^(.)[手球]$/, '$1'))).join('/')
}

/** Turns a handicap into a text. Handicaps are in goals, in steps of a quarter: 0.25 is "0/0.5" or "平/半". */
export class HandicapModel {
  /** The names for 0 to 15.75 goals. */
  static readonly fractionalValueList = quarterNames(
    Array.from({ length: 33 }, (_, i) => String(i / 2)),
  ).slice(0, -1)
  /** The Chinese names only go from 0 to 10 goals. */
  static readonly cnShortValueList = quarterNames(chineseHalves('一', '两'), betweenInShort)
  static readonly hkShortValueList = quarterNames(chineseHalves('一', '兩'), betweenInShort)
  static readonly cnValueList = quarterNames(chineseHalves('一', '两'))
  static readonly hkValueList = quarterNames(chineseHalves('壹', '兩'))

  private readonly valueList: ValueList
  private readonly words: SignWords

  private constructor(valueList: ValueList, words: SignWords) {
    this.valueList = valueList
    this.words = words
  }

  /** `secondaryValueList` has shorter names. They are used for handicaps whose name doesn't fit into a narrow cell. */
  static asian({
    format = AsianHandicapFormat.negative,
    valueList = HandicapModel.fractionalValueList,
    secondaryValueList,
  }: {
    format?: AsianHandicapFormat
    valueList?: ValueList
    secondaryValueList?: ValueList
  } = {}): HandicapModel {
    const names = secondaryValueList
      ? valueList.map((name, i) => (name.replaceAll('/', '').length > 5 ? secondaryValueList[i]! : name))
      : valueList
    return new HandicapModel(names, signWords[format])
  }

  /** With `isWithPlus`, a handicap above 0 also gets its word, "让". */
  static asianForCn({
    isWithPlus = true,
    valueList = HandicapModel.cnShortValueList,
  }: {
    isWithPlus?: boolean
    valueList?: ValueList
  } = {}): HandicapModel {
    return new HandicapModel(valueList, { negative: '受', positive: isWithPlus ? '让' : '' })
  }

  static asianForHk({ isWithPlus = true }: { isWithPlus?: boolean } = {}): HandicapModel {
    return new HandicapModel(HandicapModel.hkShortValueList, {
      negative: '受',
      positive: isWithPlus ? '讓' : '',
    })
  }

  static overUnder(): HandicapModel {
    return new HandicapModel(HandicapModel.fractionalValueList, { negative: '', positive: '' })
  }

  nameFor(line: number | undefined): string {
    if (line === undefined) return ''
    const goals = Math.abs(line)
    const word = line > 0 ? this.words.positive : line < 0 ? this.words.negative : ''
    const name = this.valueList[Math.trunc(goals * 4)]
    return word + (name ?? (Number.isInteger(goals) ? goals.toFixed(1) : goals))
  }
}
