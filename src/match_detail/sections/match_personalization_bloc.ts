import type { Subscription } from 'rxjs'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import {
  isSameLayout,
  type PersonalizationPresetsType,
  type PersonalizationService,
  type SectionLayout,
} from '#/match_detail/sections/personalization_service.ts'
import { offered, type PersonalizationType } from '#/match_detail/sections/personalization_type.ts'

/** The arrangement of a tab while the user changes it. Nothing is stored until the user saves. */
export class MatchPersonalizationBloc implements IDispose {
  readonly edited: SeededSubject<SectionLayout>
  readonly service: PersonalizationService
  private readonly openControl: SeededSubject<OpenControlModel>
  private readonly subscription: Subscription

  constructor(service: PersonalizationService, openControl: SeededSubject<OpenControlModel>) {
    this.service = service
    this.openControl = openControl
    this.edited = new ValueSubject<SectionLayout>(this.kept)
    this.subscription = service.layout.subscribe(() => this.startAnew())
  }

  get hasChange(): boolean {
    return !isSameLayout(this.edited.value, this.kept)
  }

  setSelectType(type: PersonalizationType, isAdded: boolean): void {
    const others = this.edited.value.dataTypes.filter((other) => other !== type)
    this.recordTypes(isAdded ? [...others, type] : others)
  }

  /** Moves a section to the place of another. The sections in between make room. */
  move(from: PersonalizationType, to: PersonalizationType): void {
    const { dataTypes } = this.edited.value
    this.recordTypes(dataTypes.filter((type) => type !== from).toSpliced(dataTypes.indexOf(to), 0, from))
  }

  setShowDataTypeWhenNoData(showDataTypeWhenNoData: boolean): void {
    this.edited.next({ ...this.edited.value, showDataTypeWhenNoData })
  }

  resetData(): void {
    this.edited.next({ dataTypes: this.service.sections.types, showDataTypeWhenNoData: false })
  }

  saveChangeData(): void {
    const layout = this.edited.value
    // If the user hides all sections that they can see, the arrangement is stored as empty, which shows the usual
    // sections.
    const isEmpty = offered(layout.dataTypes, this.openControl.value).length === 0
    this.service.setLayout(isEmpty ? { ...layout, dataTypes: [] } : layout)
  }

  /** Changes to the other preset. Unsaved changes are lost. */
  setPresetsType(preset: PersonalizationPresetsType): void {
    this.service.setPresetsType(preset)
    this.startAnew()
  }

  dispose(): void {
    this.subscription.unsubscribe()
    this.edited.close()
  }

  private get kept(): SectionLayout {
    return this.service.layoutUnder(this.openControl.value)
  }

  private startAnew(): void {
    this.edited.next(this.kept)
  }

  private recordTypes(dataTypes: readonly PersonalizationType[]): void {
    this.edited.next({ ...this.edited.value, dataTypes })
  }
}
