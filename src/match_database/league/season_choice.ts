import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

/** An option that a reply lists. */
export interface SeasonOption {
  /** Whether the rows of this reply belong to the option. */
  readonly isSelected: boolean
}

/** What a drop-down shows: all options and the selected one. */
export interface Offer<O> {
  readonly options: readonly O[]
  readonly selected: O | undefined
}

const nothing: Offer<never> = { options: [], selected: undefined }

/** A choice above the rows of a tab, such as the round. The options come with each reply of the servers. */
export class SeasonChoice<O extends SeasonOption> {
  readonly offer: SeededSubject<Offer<O>> = new ValueSubject<Offer<O>>(nothing)
  private readonly keyOf: (option: O) => unknown
  private readonly onChosen: () => void

  /** `keyOf` identifies an option, because each reply brings new objects for the same options. */
  constructor(keyOf: (option: O) => unknown, onChosen: () => void) {
    this.keyOf = keyOf
    this.onChosen = onChosen
  }

  get selected(): O | undefined {
    return this.offer.value.selected
  }

  readonly choose = (option: O): void => {
    const { options, selected } = this.offer.value
    if (selected && this.keyOf(option) === this.keyOf(selected)) return
    this.offer.next({ options, selected: option })
    this.onChosen()
  }

  take(options: readonly O[]): void {
    this.offer.next({ options, selected: options.find(({ isSelected }) => isSelected) })
  }

  clear(): void {
    this.offer.next(nothing)
  }
}
