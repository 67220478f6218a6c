import { tellUnlessKept } from '#/core/storage/tell_unless_kept.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { OddsCompany } from '#/match/type/odds_company.ts'
import { readStoredModel } from '#/match_score/setting/stored_model.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

export interface OddsSettingModel {
  /** The bookmaker, or a lottery (see `OddsCompany`), whose odds the lists show. */
  readonly companyId: number
  /** If set, the list of a lottery shows that lottery's own odds instead. */
  readonly isMatchingCompany: boolean
  readonly oddsTypeList: readonly OddsType[]
}

/** The fields that hold kinds of odds. A sport can have more than one such field. */
export type OddsTypeListName<M extends OddsSettingModel> = {
  [Name in keyof M]: M[Name] extends readonly OddsType[] ? Name : never
}[keyof M]

export const defaultOddsSetting: OddsSettingModel = {
  companyId: OddsCompany.crown,
  isMatchingCompany: false,
  oddsTypeList: [OddsType.asian, OddsType.overUnder],
}

/** Stores which odds the lists of one sport show. */
export class OddsSettingService<M extends OddsSettingModel = OddsSettingModel> {
  readonly settingController: SeededSubject<M>
  private readonly storage: IStorage
  private readonly storageKey: string

  constructor(storage: IStorage, storageKey: string, defaults: M) {
    this.storage = storage
    this.storageKey = storageKey
    const readStored = () => {
      const fields = Object.entries(readStoredModel(storage, storageKey, defaults))
      return Object.fromEntries(
        fields.map(([name, value]) => [name, Array.isArray(value) ? inOrder(value) : value]),
      ) as unknown as M
    }
    this.settingController = new ValueSubject(readStored())
    storage.onChangeElsewhere(storageKey, () => this.settingController.next(readStored()))
  }

  /** Changes these fields of the setting and stores it. */
  setSetting(changes: Partial<M>): void {
    const setting = { ...this.settingController.value, ...changes }
    this.settingController.next(setting)
    void tellUnlessKept(this.storage.put(this.storageKey, setting))
  }

  typesOf(setting: M, listName: OddsTypeListName<M>): readonly OddsType[] {
    return setting[listName] as readonly OddsType[]
  }

  /**
   * Adds this kind of odds to those that the rows show, or removes it. The last one can't be removed: then this returns
   * false.
   */
  toggleOddsType(type: OddsType, listName: OddsTypeListName<M>): boolean {
    const types = this.typesOf(this.settingController.value, listName)
    const isShown = types.includes(type)
    if (isShown && types.length < 2) return false
    const changed = isShown ? types.filter((other) => other !== type) : inOrder([...types, type])
    this.setSetting({ [listName]: changed } as unknown as Partial<M>)
    return true
  }
}

/** Sorts the kinds as the rows show them. Drops those that this version doesn't know. */
const inOrder = (types: readonly OddsType[]) =>
  [OddsType.asian, OddsType.overUnder, OddsType.europe].filter((type) => types.includes(type))
