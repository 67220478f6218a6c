import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { PersonalizationType, TabSections } from '#/match_detail/sections/personalization_type.ts'

/** Remembers which sections of a tab are folded. This holds for every match and every user of the phone. */
export class CollapseBloc {
  /** The folded sections, in the order in which the user folded them. */
  readonly collapsed: SeededSubject<readonly PersonalizationType[]>
  private readonly storage: IStorage
  private readonly key: string

  constructor({ collapseKey, types }: TabSections, storage: IStorage) {
    this.storage = storage
    this.key = collapseKey
    const readStored = () =>
      storage.getStringList(collapseKey).flatMap((value) => types.find((type) => type.value === value) ?? [])
    this.collapsed = new ValueSubject<readonly PersonalizationType[]>(readStored())
    storage.onChangeElsewhere(collapseKey, () => this.collapsed.next(readStored()))
  }

  /** Folds the section, or unfolds it if it is folded. */
  setCollapsePanel(type: PersonalizationType): void {
    const { value } = this.collapsed
    const next = value.includes(type) ? value.filter((other) => other !== type) : [...value, type]
    this.collapsed.next(next)
    void this.storage.putStringList(
      this.key,
      next.map((it) => it.value),
    )
  }
}
