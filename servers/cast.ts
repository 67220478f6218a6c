import { pick } from './season/random.ts'

export interface Person {
  readonly userId: number
  readonly name: string
  /** A path on the picture server; empty for a person without a picture. */
  readonly picture: string
  /** What the person wrote about themselves. */
  readonly about: string
  /** An author writes articles, a planner sells tips, a predictor plays the game of results. */
  readonly role: 'author' | 'planner' | 'predictor' | 'fan'
}

export interface Author extends Person {
  /**
   * The author's number in chat rooms, on the pages of authors and in the list of followed authors. It is always
   * another person's user id, so that code which mixes up the two numbers shows the wrong face.
   */
  readonly tag: number
}

type Role = Person['role']

/** The people who can log in, see `Accounts`. Their user ids start at 1001. */
const withAccount: readonly [name: string, role: Role, about: string][] = [
  ['林间晚风', 'predictor', '看球二十年，只猜自己看得懂的比赛。'],
  ['北岸观球', 'author', '每天三场，只写看过的比赛。'],
  ['新来的', 'fan', ''],
  ['谨慎的人', 'fan', '多看少说。'],
  ['老密码', 'fan', '一个密码用十年。'],
]

/**
 * The people without an account. Among them are a very long name, one that looks like HTML, one in another script and
 * one that changes the direction of the text.
 */
const others: readonly (readonly [role: Role, names: string])[] = [
  [
    'author',
    '南窗听雨 越位线上 老周谈战术 灯下复盘 三秒区 角旗杆 中场休息 禁区前沿 数据控阿文 篮下小刘 冷门收藏家 夜场记者',
  ],
  ['planner', '稳字当头 四串一 早盘研究所 让球阿杰 大小球老王 平局猎手 主场论 半全场 盘口笔记 星期三方案'],
  [
    'predictor',
    '连中七场 比分王 赌一杯奶茶 逢单必中 反着猜就对 全靠直觉 算盘先生 幸运袜子 三比二 末节先生 猜谜小队 再猜一次',
  ],
  [
    'fan',
    `替补席第一排 雨战爱好者 门柱守护者 小声呐喊 看台东区 凌晨三点半 围巾不摘 一脚世界波 球鞋九十九双 加时赛 远射不进 爷爷也看球
    饺子就酒 补时八分钟 球童阿米 点球别踢飞 绿茵场上永远在等最后一分钟绝杀的老球迷 A&B<3 Ostkurve 不懂就问 红牌收藏 传中传中 抢七 压哨三分
    后卫线 边路小跑 主队加油 客队也加油 冰可乐 晚安世界 阳台看球 楼下便利店 半个专家 球票夹 喇叭坏了 跟着喊 睡醒再看 队长袖标 热身就累 输了也来`,
  ],
  // User ids follow from the order of this list, so new people must go to its end.
  [
    'author',
    '二楼后座 远角 防守反击笔记 球探小何 第四官员 老照片 换人名额 罚球线 伤停日历 主教练的白板 一城一队 平局先生',
  ],
  // The first character reverses the direction of the text behind it.
  ['fan', '\u202e爱抬杠的人'],
  ['author', '第五节 左后卫日记 雨夜补时 球场地理课 冷板凳_Maximilian_Oberhausener_von_der_Suedkurve'],
]

const lines: Readonly<Record<Role, readonly string[]>> = {
  author: ['赛前看阵容，赛后看录像。', '写球十年，错了认账。', '只聊战术，不聊八卦。'],
  planner: ['宁可少，不可乱。', '每周三份方案，附理由。', '控制风险是第一位的。'],
  predictor: ['猜中是运气，猜错是实力。', '本赛季胜率过半。', '赛前猜，赛后认。'],
  fan: ['主队赢球就是好天气。', '周末不出门。', '陪儿子一起看球。', ''],
}

const firstOther = 1101

/** The people who appear in all areas: about ninety, the same in every list. */
export const cast: readonly Person[] = [
  ...withAccount.map(([name, role, about], index) => ({ name, role, about, userId: 1001 + index })),
  ...others
    .flatMap(([role, names]) => names.split(/\s+/).map((name) => ({ name, role })))
    .map((person, index) => {
      const userId = firstOther + index
      return { ...person, userId, about: pick(lines[person.role], 51, userId) }
    }),
].map((person) => ({ ...person, picture: person.userId % 19 === 0 ? '' : `/avatar/${person.userId}.svg` }))

export const personOf = (userId: number): Person | undefined => cast.find((it) => it.userId === userId)

export const authors: readonly Author[] = cast
  .filter(({ role }) => role === 'author')
  .map((author, index, all) => ({ ...author, tag: all[(index + 1) % all.length]!.userId }))

/** The people who play the game of results: all predictors and some fans, about forty in all. */
export const predictors: readonly Person[] = cast.filter(
  ({ role, userId }) => role === 'predictor' || (role === 'fan' && userId >= firstOther && userId % 3 !== 0),
)

/** The people who sell plans: all planners, and an author with an account. */
export const planners: readonly Person[] = cast.filter(
  ({ role, userId }) => role === 'planner' || userId === 1002,
)

export const authorOf = (tag: number): Author | undefined => authors.find((author) => author.tag === tag)
