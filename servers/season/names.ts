import { chance, pick } from './random.ts'

/** A text in simplified Chinese, traditional Chinese and English. */
export type Names = readonly [simplified: string, traditional: string, english: string]

/** The name of a team that isn't known yet. */
export const undecided: Names = ['待定', '待定', 'TBD']

/**
 * The name in the language that the app sends as "lang": 0 and 2 are simplified Chinese, 1 is traditional Chinese, 4 is
 * English.
 */
export const inLanguage = (names: Names, lang: string | number | undefined): string =>
  names[Number(lang) === 4 ? 2 : Number(lang) === 1 ? 1 : 0]

/** The languages by their names in folders and messages, with the numbers of "lang". */
export const languages: Readonly<Record<string, string>> = { cn: '0', hk: '1', sb: '2', en: '4' }
export const namesByLanguage = (names: Names): Record<string, string> =>
  Object.fromEntries(Object.entries(languages).map(([key, lang]) => [key, inLanguage(names, lang)]))

/** The languages by their names in feeds that call traditional Chinese "big". */
export const languagesWithBig: Readonly<Record<string, string>> = { cn: '0', big: '1', sb: '2', en: '4' }

export const joined = (...parts: readonly Names[]): Names => [
  parts.map((names) => names[0]).join(''),
  parts.map((names) => names[1]).join(''),
  parts.map((names) => names[2]).join(''),
]

/** Reads names that are separated by commas. Each is "simplified traditional english", or "both english". */
export const words = (text: string): Names[] =>
  text
    .trim()
    .split(/\s*[,\n]\s*/)
    .map((word) => {
      const [simplified = '', second = '', third] = word.split(' ')
      return third === undefined ? [simplified, simplified, second] : [simplified, second, third]
    })

const beginnings =
  words(`诺 諾 Nor, 维 維 Vel, 卡 Kar, 索 Sor, 塔 Tar, 米 Mir, 兰 蘭 Lan, 贝 貝 Bex, 德 Dren, 法 Far, 格 Grel,
  哈 Hal, 杰 傑 Jer, 莱 萊 Lei, 玛 瑪 Mav, 奥 奧 Orv, 帕 Pav, 罗 羅 Rov, 瑟 Ser, 特 Tev, 乌 烏 Ulv, 瓦 Var, 沃 Wol, 雅 Yar,
  泽 澤 Zel, 布 Brev, 克 Krel, 多 Dov, 艾 Elv, 菲 Fiv, 戈 Gov, 霍 Hov, 伊 Iv, 库 庫 Kuv, 洛 Lov, 穆 Muv, 尼 Niv, 普 Prel,
  萨 薩 Sav, 图 圖 Tuv`)
const middles =
  words(`里 ri, 拉 la, 文 ven, 尔 爾 el, 达 達 da, 娜 na, 莫 mo, 西 si, 比 bi, 古 gu, 迪 di, 波 po, 恩 en, 夏 sha,
  柯 ko, 林 lin, 佐 zo, 鲁 魯 ru, 曼 man, 托 to`)
const ends =
  words(`堡 quell, 港 thaven, 谷 dalle, 顿 頓 drun, 汀 tine, 湾 灣 bey, 桥 橋 brigge, 丘 hille, 泉 welle, 岛 島 isle, 城 gard,
  原 feld, 林 wod, 河 streme, 角 capa, 峰 pique, 溪 brok, 岸 shor, 山 monta, 镇 鎮 stede`)

/** The name of a town. Numbers below 16,000 all give different names. */
export function placeName(number: number): Names {
  // 9887 shares no factor with the number of combinations. So neighbours sound different, and no name repeats.
  let rest = (number * 9887) % (beginnings.length * middles.length * ends.length)
  const parts = [beginnings, middles, ends].map((list) => {
    const name = list[rest % list.length]!
    rest = Math.floor(rest / list.length)
    return name
  })
  return joined(...parts)
}

const clubWords = words('联合竞技 聯合競技 Athletic, 流浪者 Wanderers, 体育会 體育會 Sporting')

/** A very long name of a club. Every third one has no Chinese name. */
export function longName(number: number): Names {
  const [first, second, word] = [placeName(number), placeName(number + 7), pick(clubWords, 6, number)]
  const english = `${first[2]}-${second[2]} ${word[2]}`
  if (number % 3 === 0) return [english, english, english]
  return [first[0] + second[0] + word[0], first[1] + second[1] + word[1], english]
}

const givenNames =
  words(`阿洛 Aro, 贝诺 貝諾 Beno, 奇安 Cian, 达温 達溫 Davin, 艾登 Eydin, 费朗 費朗 Feran, 加洛 Galo, 哈文 Havin, 伊桑 Ivan,
  乔罗 喬羅 Joro, 凯恩 凱恩 Kaen, 卢卡 盧卡 Lukan, 马伦 馬倫 Maren, 内罗 內羅 Nero, 奥林 奧林 Orin, 帕维 帕維 Pavi, 昆廷 Quen,
  里奥 里奧 Rioh, 塞文 Sevin, 塔罗 塔羅 Taro`)

/** The name of person number `id`. */
export function personName(id: number): Names {
  const first = pick(givenNames, 1, id)
  const middle = pick(middles, 3, id)
  const family = joined(
    pick(beginnings, 2, id),
    middle,
    ...(chance(4, id) < 0.5 ? [pick(middles, 5, id)] : []),
  )
  return [`${first[0]}·${family[0]}`, `${first[1]}·${family[1]}`, `${first[2]} ${family[2]}`]
}
