import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import type { OpenSwitches } from '#/core/contract/open_control_model.ts'
import { tellUnlessKept } from '#/core/storage/tell_unless_kept.ts'
import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { CollapseBloc } from '#/match_detail/sections/collapse_bloc.ts'
import {
  offered,
  type PersonalizationType,
  type TabSections,
} from '#/match_detail/sections/personalization_type.ts'

/** Each user can store two arrangements of a tab. */
export enum PersonalizationPresetsType {
  one = 'one',
  two = 'two',
}

export namespace PersonalizationPresetsType {
  export const of = enumLookup<PersonalizationPresetsType>(PersonalizationPresetsType)
}

/** How a user has arranged a tab. */
export interface SectionLayout {
  /**
   * The shown sections in the user's order. It also has sections that the servers don't offer now, so that they come
   * back to their places.
   */
  readonly dataTypes: readonly PersonalizationType[]
  readonly showDataTypeWhenNoData: boolean
}

export const isSameLayout = (a: SectionLayout, b: SectionLayout): boolean =>
  a.showDataTypeWhenNoData === b.showDataTypeWhenNoData &&
  a.dataTypes.length === b.dataTypes.length &&
  a.dataTypes.every((type, index) => type === b.dataTypes[index])

const keys = {
  presets: 'MatchDetail.matchDetailPresets',
  dataTypes: 'MatchDetail.matchDetailDataTypes',
  showWhenNoData: 'MatchDetail.matchDetailShowDataTypeWhenNoData',
  userTag: 'MatchDetail.userTag',
}

/** Stores how each user has arranged one tab. The arrangement holds for every match. */
export class PersonalizationService {
  readonly sections: TabSections
  readonly presetsType: SeededSubject<PersonalizationPresetsType>
  readonly layout: SeededSubject<SectionLayout>
  readonly collapse: CollapseBloc
  private readonly storage: IStorage
  private readonly currentUser: ICurrentUserService
  private stopHearing: (() => void)[] = []

  constructor(sections: TabSections, storage: IStorage, currentUser: ICurrentUserService) {
    this.sections = sections
    this.storage = storage
    this.currentUser = currentUser
    this.collapse = new CollapseBloc(sections, storage)
    this.presetsType = new ValueSubject<PersonalizationPresetsType>(this.readPreset())
    this.layout = new ValueSubject<SectionLayout>(this.readLayout())
    this.hearOtherTabs()
    laterUserIds(currentUser).subscribe(() => this.reload())
  }

  /** The arrangement while these switches hold. If none of the user's sections is offered, it has all sections. */
  layoutUnder(control: OpenSwitches): SectionLayout {
    const { value } = this.layout
    return offered(value.dataTypes, control).length > 0 ? value : { ...value, dataTypes: this.sections.types }
  }

  setLayout({ dataTypes, showDataTypeWhenNoData }: SectionLayout): void {
    const preset = this.storedPreset
    const writing = [
      this.storage.putStringList(
        this.layoutKey(keys.dataTypes, preset),
        dataTypes.map(({ value }) => value),
      ),
      this.storage.putBool(this.layoutKey(keys.showWhenNoData, preset), showDataTypeWhenNoData),
    ]
    void tellUnlessKept(Promise.all(writing).then((kept) => kept.every(Boolean)))
    this.reload()
  }

  setPresetsType(preset: PersonalizationPresetsType): void {
    void tellUnlessKept(this.storage.putString(this.presetsKey, preset))
    this.reload()
  }

  /** Reads the stored arrangement. Unchanged values aren't published, because the user may be editing them. */
  private reload(): void {
    const preset = this.readPreset()
    if (preset !== this.presetsType.value) this.presetsType.next(preset)
    const layout = this.readLayout()
    if (!isSameLayout(layout, this.layout.value)) this.layout.next(layout)
    this.hearOtherTabs()
  }

  /**
   * Listens for changes in other browser tabs. Otherwise an arrangement that is outdated here could be saved under the
   * preset that was chosen there.
   */
  private hearOtherTabs(): void {
    for (const stop of this.stopHearing) stop()
    const preset = this.storedPreset
    const heard = [
      this.presetsKey,
      ...[keys.dataTypes, keys.showWhenNoData].map((key) => this.layoutKey(key, preset)),
    ]
    this.stopHearing = heard.map((key) => this.storage.onChangeElsewhere(key, () => this.reload()))
  }

  private readPreset(): PersonalizationPresetsType {
    return PersonalizationPresetsType.of(this.storedPreset) ?? PersonalizationPresetsType.one
  }

  private readLayout(): SectionLayout {
    const { storage } = this
    const preset = this.readPreset()
    // An arrangement from before the user first chose a preset belongs to the first preset.
    const former = preset === PersonalizationPresetsType.one ? '' : preset
    const [types, show] = [keys.dataTypes, keys.showWhenNoData]
    const stored = storage.getStringList(
      this.layoutKey(types, preset),
      storage.getStringList(this.layoutKey(types, former)),
    )
    const known = stored.flatMap((value) => this.sections.types.find((type) => type.value === value) ?? [])
    return {
      dataTypes: known.length > 0 ? known : this.sections.types,
      showDataTypeWhenNoData: storage.getBool(
        this.layoutKey(show, preset),
        storage.getBool(this.layoutKey(show, former), false),
      ),
    }
  }

  /** The chosen preset. It is empty until the user has chosen one. */
  private get storedPreset(): string {
    return this.storage.getString(this.presetsKey) ?? ''
  }

  private get presetsKey(): string {
    return [keys.presets, this.sections.typeName, this.userTag].join('_')
  }

  private layoutKey(key: string, preset: string): string {
    return [key, this.sections.typeName, this.userTag, preset].join('_')
  }

  /**
   * The part of the storage keys that stands for the user. It holds the name that the user had first, so that a new
   * name doesn't lose the arrangements.
   */
  private get userTag(): string {
    const user = this.currentUser.user.value
    if (!user) return ''
    const key = `${keys.userTag}_${user.userId}`
    const known = this.storage.getString(key)
    if (known !== undefined) return known
    const tag = `${user.userId}_${user.userName}`
    void this.storage.putString(key, tag)
    return tag
  }
}

/** There is one service for each tab, under the name of the tab's sections. */
export const IPersonalizationService = serviceKey<PersonalizationService>(
  'match_detail.IPersonalizationService',
)
