/*
 * Turns the servers' message about both teams into plain read-only models and gives the generated
 * enums names for use in the widgets. The message may carry the whole match as a list of its own
 * or as one of the sections, and the conversion brings both forms into a single list of sections.
 */
import {
  TechStat_Kind as BasketballMatchNowTechKind,
  TechStat_SectionKind as BasketballMatchNowTechSectionKind,
  type TechStat,
  type TechStat_Item,
  type TechStat_TeamData,
} from '#/match_detail_basketball/protos/live_pb.ts'

export { BasketballMatchNowTechKind, BasketballMatchNowTechSectionKind }

/** The figures of both teams. */
export interface BasketballMatchNowTechModel {
  /** The figures of the whole match and of its periods. The servers may leave some of them out. */
  readonly sections: readonly BasketballMatchNowTechSectionItemModel[]
}

export interface BasketballMatchNowTechSectionItemModel {
  readonly kind: BasketballMatchNowTechSectionKind
  readonly items: readonly BasketballMatchNowTechItemModel[]
}

export interface BasketballMatchNowTechItemModel {
  readonly kind: BasketballMatchNowTechKind
  readonly name: string
  readonly home: BasketballMatchNowTechTeamDataModel
  readonly away: BasketballMatchNowTechTeamDataModel
}

export interface BasketballMatchNowTechTeamDataModel {
  /**
   * The number behind the text. It is 0 if the servers told nothing about the team.
   */
  readonly value: number
  readonly text: string
  /** A further text, such as the share of shots that went in. */
  readonly optionalText?: string
}

/**
 * A team that is absent from the message gets 0 and an empty text, so the widgets needn't check
 * for it.
 */
const toTeamDataModel = (told?: TechStat_TeamData): BasketballMatchNowTechTeamDataModel => ({
  value: told?.value ?? 0,
  text: told?.text ?? '',
  optionalText: told?.optionalText,
})

const toItemModel = ({ kind, name, home, away }: TechStat_Item): BasketballMatchNowTechItemModel => ({
  kind,
  name,
  home: toTeamDataModel(home),
  away: toTeamDataModel(away),
})

export function toBasketballMatchNowTechModel({
  itemList,
  sectionList,
}: TechStat): BasketballMatchNowTechModel {
  const all = BasketballMatchNowTechSectionKind.All
  const sections = sectionList.map(({ sectionKind, sectionDatas }) => ({
    kind: sectionKind,
    items: sectionDatas.map(toItemModel),
  }))
  // The separate list counts only if it has items and no section covers the whole match already.
  // Otherwise the whole match would be listed empty or twice.
  const isWholeMissing = itemList.length > 0 && !sections.some(({ kind }) => kind === all)
  // The added section goes first, which makes it the one that the widget shows at the start.
  // Sections from the servers keep their order.
  return {
    sections: isWholeMissing ? [{ kind: all, items: itemList.map(toItemModel) }, ...sections] : sections,
  }
}
