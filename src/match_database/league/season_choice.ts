import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

/** Something to choose, as a reply lists it. */
export interface SeasonOption {
  /** The rows of that reply belong to it. */
  readonly isSelected: boolean
}

/** What a drop-down shows. */
export interface Offer<O> {
  readonly options: readonly O[]
  readonly selected: O | undefined
}

const nothing: Offer<never> = { options: [], selected: undefined }

/** A choice above the rows of a tab, such as the round. The replies of the servers list what there is to choose. */
export class SeasonChoice<O extends SeasonOption> {
  readonly offer: SeededSubject<Offer<O>> = new ValueSubject<Offer<O>>(nothing)
  private readonly keyOf: (option: O) => unknown
  private readonly onChosen: () => void

  /** `keyOf` tells options apart: each reply brings new objects for the same ones. */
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
