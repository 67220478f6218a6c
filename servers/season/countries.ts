/*
 * Builds the table of countries once, when the module loads. Each entry of the name list becomes a
 * country whose id is its position plus one, and its continent and league prefix are worked out
 * from the same entry. The unspaced English name is the key into both lookup tables, so its
 * spelling must agree in all three places. The order of the list matters too, since ids and the
 * length of a prefix depend on it.
 */
import { type Names, words } from './names.ts'

export interface Country {
  readonly id: number
  /**
   * The id of an entry in `continents`, which count from 0. Countries get 1 to 5.
   */
  readonly continentId: number
  readonly names: Names
  /** Stands before the short names of the country's leagues. */
  readonly prefix: Names
}

/** Countries in the order of how important their football is. */
const names =
  words(`英格兰 英格蘭 England, 西班牙 Spain, 德国 德國 Germany, 意大利 Italy, 法国 法國 France, 巴西 Brazil, 阿根廷 Argentina,
  葡萄牙 Portugal, 荷兰 荷蘭 Netherlands, 比利时 比利時 Belgium, 土耳其 Turkey, 日本 Japan, 韩国 韓國 Korea, 中国 中國 China, 美国 美國 USA, 墨西哥 Mexico,
  苏格兰 蘇格蘭 Scotland, 奥地利 奧地利 Austria, 瑞士 Switzerland, 瑞典 Sweden, 挪威 Norway, 丹麦 丹麥 Denmark, 芬兰 芬蘭 Finland, 波兰 波蘭 Poland,
  捷克 Czechia, 希腊 希臘 Greece, 克罗地亚 克羅地亞 Croatia, 塞尔维亚 塞爾維亞 Serbia, 乌克兰 烏克蘭 Ukraine, 罗马尼亚 羅馬尼亞 Romania, 匈牙利 Hungary, 保加利亚 保加利亞 Bulgaria,
  澳大利亚 澳大利亞 Australia, 智利 Chile, 哥伦比亚 哥倫比亞 Colombia, 乌拉圭 烏拉圭 Uruguay, 巴拉圭 Paraguay, 秘鲁 秘魯 Peru, 厄瓜多尔 厄瓜多爾 Ecuador, 玻利维亚 玻利維亞 Bolivia,
  委内瑞拉 委內瑞拉 Venezuela, 埃及 Egypt, 摩洛哥 Morocco, 突尼斯 突尼西亞 Tunisia, 阿尔及利亚 阿爾及利亞 Algeria, 南非 SouthAfrica, 尼日利亚 尼日利亞 Nigeria, 加纳 加納 Ghana, 塞内加尔 塞內加爾 Senegal,
  喀麦隆 喀麥隆 Cameroon, 沙特阿拉伯 沙地阿拉伯 SaudiArabia, 卡塔尔 卡塔爾 Qatar, 阿联酋 阿聯酋 Emirates, 伊朗 Iran, 伊拉克 Iraq, 约旦 約旦 Jordan, 科威特 Kuwait, 阿曼 Oman, 巴林 Bahrain,
  乌兹别克斯坦 烏茲別克斯坦 Uzbekistan, 哈萨克斯坦 哈薩克斯坦 Kazakhstan, 泰国 泰國 Thailand, 越南 Vietnam, 马来西亚 馬來西亞 Malaysia, 印度尼西亚 印度尼西亞 Indonesia, 新加坡 Singapore, 菲律宾 菲律賓 Philippines,
  印度 India, 孟加拉国 孟加拉國 Bangladesh, 尼泊尔 尼泊爾 Nepal, 缅甸 緬甸 Myanmar, 柬埔寨 Cambodia, 新西兰 紐西蘭 NewZealand, 冰岛 冰島 Iceland, 爱尔兰 愛爾蘭 Ireland, 威尔士 威爾士 Wales,
  北爱尔兰 北愛爾蘭 NorthernIreland, 斯洛伐克 Slovakia, 斯洛文尼亚 斯洛文尼亞 Slovenia, 波斯尼亚 波斯尼亞 Bosnia, 黑山 Montenegro, 阿尔巴尼亚 阿爾巴尼亞 Albania, 立陶宛 Lithuania, 拉脱维亚 拉脫維亞 Latvia, 爱沙尼亚 愛沙尼亞 Estonia,
  塞浦路斯 Cyprus, 马耳他 馬耳他 Malta, 以色列 Israel, 格鲁吉亚 格魯吉亞 Georgia, 亚美尼亚 亞美尼亞 Armenia, 阿塞拜疆 Azerbaijan, 卢森堡 盧森堡 Luxembourg, 哥斯达黎加 哥斯達黎加 CostaRica, 巴拿马 巴拿馬 Panama,
  洪都拉斯 Honduras, 危地马拉 危地馬拉 Guatemala, 牙买加 牙買加 Jamaica, 加拿大 Canada, 肯尼亚 肯尼亞 Kenya, 赞比亚 贊比亞 Zambia`)

/** Countries whose names begin with the same letters as another one. */
const prefixes: Record<string, Names> = {
  Indonesia: ['印尼', '印尼', 'IDN'],
  Slovenia: ['斯文', '斯文', 'SVN'],
  Albania: ['阿巴', '阿巴', 'ALB'],
  Austria: ['奥地', '奧地', 'AUT'],
  Chile: ['智利', '智利', 'CLE'],
  Iraq: ['伊拉', '伊拉', 'IRQ'],
  Cambodia: ['柬埔', '柬埔', 'KHM'],
  NorthernIreland: ['北爱', '北愛', 'NIR'],
  Malta: ['马耳', '馬耳', 'MLT'],
}

/**
 * England at index 0 gives 英, 英 and "ENG ". Austria at index 17 has an entry in `prefixes` and
 * gives 奥地, 奧地 and "AUT "; cut from its name, the code would be "AUS", the same as Australia's.
 */
function prefixOf([simplified, traditional, english]: Names, index: number): Names {
  const [first, second, third] = prefixes[english] ?? [
    simplified,
    traditional,
    english.slice(0, 3).toUpperCase(),
  ]
  // The best known countries are shortened to one character, as readers are used to.
  const length = index < 11 && simplified !== '巴西' ? 1 : 2
  // Only the Chinese forms are cut to `length`. The space parts the English code from the league's
  // name.
  return [first.slice(0, length), second.slice(0, length), `${third} `]
}

/** The continents. The first one holds the competitions between countries. */
export const continents: readonly { readonly id: number; readonly names: Names }[] = words(
  '国际 國際 International, 欧洲 歐洲 Europe, 美洲 Americas, 亚洲 亞洲 Asia, 大洋洲 Oceania, 非洲 Africa',
).map((names, id) => ({ id, names }))

/** The countries outside of Europe, by continent. */
const countriesBeyond: Record<number, string> = {
  2: `Brazil Argentina USA Mexico Chile Colombia Uruguay Paraguay Peru Ecuador Bolivia Venezuela CostaRica Panama
    Honduras Guatemala Jamaica Canada`,
  3: `Japan Korea China SaudiArabia Qatar Emirates Iran Iraq Jordan Kuwait Oman Bahrain Uzbekistan Kazakhstan Thailand
    Vietnam Malaysia Indonesia Singapore Philippines India Bangladesh Nepal Myanmar Cambodia`,
  4: 'Australia NewZealand',
  5: `Egypt Morocco Tunisia Algeria SouthAfrica Nigeria Ghana Senegal Cameroon Kenya Zambia`,
}

/**
 * A name in none of the lists counts as European, so a new country elsewhere must also be added to
 * `countriesBeyond`.
 */
function continentOf(englishName: string): number {
  const found = Object.entries(countriesBeyond).find(([, list]) => list.split(/\s+/).includes(englishName))
  return Number(found?.[0] ?? 1)
}

/**
 * Inserting a country shifts the ids of those behind it. The space put between a small and a
 * capital letter turns "SouthAfrica" into "South Africa" and leaves "USA" alone. The lookups get
 * the name without it.
 */
export const countries: readonly Country[] = names.map((name, index) => ({
  id: index + 1,
  continentId: continentOf(name[2]),
  names: [name[0], name[1], name[2].replace(/(?<=[a-z])(?=[A-Z])/g, ' ')],
  prefix: prefixOf(name, index),
}))
