import type { FilterMenu, NewProMenu, SquareChannelBar } from '#/prospect/protos/menus_pb.ts'
import { PiazzaItemEntranceType } from '#/prospect/type/piazza_item_entrance_type.ts'

/** The menus of the feeds. All maps keep the server's order. The first entry is chosen at the start. */
export interface ProspectMenuModel {
  readonly menuMap: ReadonlyMap<string, string>
  readonly subMenuList: readonly ProspectSubMenuModel[]
}

export interface ProspectSubMenuModel {
  readonly menuId: string
  readonly subMenuMap: ReadonlyMap<string, string>
}

/** The filters for the articles of a menu: ids with their names. */
export interface ArticleFilterModel {
  readonly authorDic: ReadonlyMap<number, string>
  readonly sclassDic: ReadonlyMap<number, string>
  readonly articleCatagory: ReadonlyMap<number, string>
}

/** A link on the home tab 广场 that opens a feature. */
export interface PiazzaItemEntrance {
  readonly name: string
  readonly route: string
  /** Paths on the picture server, or whole addresses. */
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
