import type { FilterMenu, NewProMenu, SquareChannelBar } from '#/prospect/protos/menus_pb.ts'
import { PiazzaItemEntranceType } from '#/prospect/type/piazza_item_entrance_type.ts'

/** The menus of the feeds. All maps have the server's order, in which the first is the one to begin with. */
export interface ProspectMenuModel {
  readonly menuMap: ReadonlyMap<string, string>
  readonly subMenuList: readonly ProspectSubMenuModel[]
}

export interface ProspectSubMenuModel {
  readonly menuId: string
  readonly subMenuMap: ReadonlyMap<string, string>
}

/** What the articles of a menu can be filtered by, with names. */
export interface ArticleFilterModel {
  readonly authorDic: ReadonlyMap<number, string>
  readonly sclassDic: ReadonlyMap<number, string>
  readonly articleCatagory: ReadonlyMap<number, string>
}

/** Leads from the home tab to a feature. */
export interface PiazzaItemEntrance {
  readonly name: string
  readonly route: string
  /** Pictures on the host of pictures, or whole addresses. */
  readonly iconUrl?: string
  readonly smallIconUrl?: string
  readonly type?: PiazzaItemEntranceType
}

const toMap = <K>(entries: readonly { readonly key: K; readonly value: string }[]): Map<K, string> =>
  new Map(entries.map(({ key, value }) => [key, value]))

export const toProspectMenuModel = ({ menuMap, subMenuList }: NewProMenu): ProspectMenuModel => ({
  menuMap: toMap(menuMap),
  subMenuList: subMenuList.map((menu) => ({ menuId: menu.menuId, subMenuMap: toMap(menu.subMenuMap) })),
})

export const toArticleFilterModel = (menu: FilterMenu): ArticleFilterModel => ({
  authorDic: toMap(menu.authorDic),
  sclassDic: toMap(menu.sclassDic),
  articleCatagory: toMap(menu.articleCatagory),
})

export const toPiazzaItemEntrance = (bar: SquareChannelBar): PiazzaItemEntrance => ({
  name: bar.name,
  route: bar.route,
  iconUrl: bar.iconUrl || undefined,
  smallIconUrl: bar.smallIconUrl || undefined,
  type: PiazzaItemEntranceType.of(bar.channelType),
})
