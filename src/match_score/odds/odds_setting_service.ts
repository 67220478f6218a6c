import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { OddsCompany } from '#/match/type/odds_company.ts'
import { readStoredModel } from '#/match_score/setting/stored_model.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

export interface OddsSettingModel {
  /** The bookmaker, or a lottery (see `OddsCompany`), whose odds the lists show. */
  readonly companyId: number
  /** The list of a lottery shows that lottery's own odds instead. */
  readonly isMatchingCompany: boolean
  readonly oddsTypeList: readonly OddsType[]
  /** In place of the other when the chosen company is the sports lottery. */
  readonly jzOddsTypeList: readonly OddsType[]
}

const defaults: OddsSettingModel = {
  companyId: OddsCompany.crown,
  isMatchingCompany: false,
  oddsTypeList: [OddsType.asian, OddsType.overUnder],
  jzOddsTypeList: [OddsType.asian, OddsType.europe],
}

/** Keeps which odds the lists of one sport show. */
export class OddsSettingService {
  readonly settingController: SeededSubject<OddsSettingModel>
  private readonly storage: IStorage
  private readonly storageKey: string

  constructor(storage: IStorage, storageKey: string) {
    this.storage = storage
    this.storageKey = storageKey
    const stored = readStoredModel(storage, storageKey, defaults)
    this.settingController = new ValueSubject({
      ...stored,
      oddsTypeList: inOrder(stored.oddsTypeList),
      jzOddsTypeList: inOrder(stored.jzOddsTypeList),
    })
  }

  /** Publishes and stores the present setting with these changes. */
  setSetting(changes: Partial<OddsSettingModel>): void {
    const setting = { ...this.settingController.value, ...changes }
    this.settingController.next(setting)
    this.storage.put(this.storageKey, setting)
  }

  /** Adds the kind of odds to those that the rows show, or takes it away. False when it is the last one. */
  toggleOddsType(type: OddsType, listName: 'oddsTypeList' | 'jzOddsTypeList' = 'oddsTypeList'): boolean {
    const types = this.settingController.value[listName]
    const isShown = types.includes(type)
    if (isShown && types.length < 2) return false
    const changed = isShown ? types.filter((other) => other !== type) : inOrder([...types, type])
    this.setSetting({ [listName]: changed })
    return true
  }
}

/** As the rows show them, without what this version doesn't know. */
const inOrder = (types: readonly OddsType[]) =>
  [OddsType.asian, OddsType.overUnder, OddsType.europe].filter((type) => types.includes(type))
