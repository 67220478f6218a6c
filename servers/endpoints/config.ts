import { endpoints, get, post } from '../http/endpoint.ts'
import { bytes, envelope, json, message, refusal, result } from '../http/reply.ts'

/** What the operators of the app can set. Tests change it with `POST /control/config`. */
const startSettings = {
  /** The codes of the features that the app hides, joined by commas. */
  closed: '',
  /** 1 allows the app to open all features by itself. */
  openMode: '0',
  /** 1 keeps the closed features closed in any case, 2 opens all of them. */
  force: '0',
  /** 1 makes every user count as an old user. */
  oldUser: '0',
  /** The build number of the latest version; the running one is 100. */
  version: '100',
  forcedUpdate: '0',
  /** 1 shows a dialog once a day, 2 a red point. */
  updateMode: '1',
  /** How often the popup comes, from 0 to 4; empty for no popup. */
  popup: '3',
}

/** The place of the picture that floats over the home page. */
const floatingPlace = 33

/** The adverts, by the number of the place where the app shows them. */
const adverts: readonly (readonly [place: number, text: string, page: string])[] = [
  [1, '赛前分析每日更新', '/news/31.html'],
  [2, '篮球焦点战', '/news/32.html'],
  [6, '竞猜怎么玩', '/match/rules'],
  [7, '实时数据说明', '/account/disclaimer'],
  [9, '会员看更多数据', '/vip'],
  [12, '开通会员', '/vip'],
  [13, '作者怎么看这场', '/author/1002.html'],
  [17, '昨日战报', '/news/33.html'],
  [18, '关注比赛，进球提醒', '/account/privacy'],
  [19, '作者怎么看这场', '/author/1102.html'],
  [23, '关注比赛，开赛提醒', '/account/privacy'],
  [floatingPlace, '充值送券', '/CouponStore'],
  [35, '优惠券商城', '/CouponStore'],
]

const wrapped = (value: number) => message([1, value])

const platform = (name: string) => message([1, name], [2, true], [4, wrapped(0)], [5, wrapped(24)])

/** The settings for adverts at the app's start. The first starts on a new phone show none. */
const splashAdverts = message(
  [1, 2],
  [2, wrapped(5)],
  [3, wrapped(300)],
  [4, wrapped(3)],
  [5, platform('taku')],
  [5, platform('lingye')],
  [6, wrapped(3)],
  [7, wrapped(600)],
  [8, wrapped(4)],
  [9, message([1, true])],
)

const nativeAdverts = message(
  [1, 1],
  [2, wrapped(5)],
  [3, wrapped(20)],
  [4, platform('taku')],
  ...[1, 2, 3, 5].map((place) => [5, place] as const),
)

/** The switches and settings of the app, its latest version and the popup. */
export default endpoints(() => {
  const settings = { ...startSettings }

  const advertList = (host: string) =>
    message(
      ...adverts.map(([place, text, page]) => {
        const kind = place === floatingPlace ? 'sticker' : 'banner'
        const picture = `http://${host}/pic/${kind}/${place}.svg?text=${encodeURIComponent(text)}`
        return [
          place,
          message([1, `http://${host}/api${page}`], [3, picture], [8, true], [11, place]),
        ] as const
      }),
    )

  const latestVersion = (host: string) =>
    message(
      [1, `http://${host}/apk/package/kairon.apk`],
      [2, '1. 比分刷新更快\n2. 修复已知问题'],
      [3, `1.0.${Number(settings.version) - 100}`],
      [4, settings.version],
      [6, settings.forcedUpdate === '1'],
      [8, true],
    )

  const switches = () =>
    message(
      [1, settings.openMode === '1'],
      [2, Number(settings.force)],
      ...settings.closed
        .split(',')
        .filter(Boolean)
        .map((code) => [3, Number(code)] as const),
    )

  return [
    get('api', '/Files/proto/SwitchConfig/1/:channel/:major.:minor.:patch.bin', ({ headers }) => {
      const { host = '' } = headers
      return envelope(
        message(
          [1, advertList(host)],
          [3, message([1, latestVersion(host)], [2, message([9, true])])],
          [4, switches()],
          [5, message([1, Number(settings.updateMode)], [2, 24 * 60])],
          [6, wrapped(30)],
          [7, splashAdverts],
          [8, nativeAdverts],
        ),
      )
    }),

    post('api', '/tool/GetPopup', () =>
      settings.popup
        ? result({
            popid: 7,
            url: '/popup',
            popType: Number(settings.popup),
            config: '{"PopInterval":3,"PopPerDay":2}',
          })
        : refusal('没有弹窗'),
    ),

    post('api', '/account/OldUser', () => json({ Result: settings.oldUser === '1' })),
    get('api', '/Tool/ActiveApp', () => result()),

    get('apk', '/package/kairon.apk', () =>
      bytes(new Uint8Array(3_000_000), 'application/vnd.android.package-archive'),
    ),

    post('control', '/config', ({ query }) => json(Object.assign(settings, query))),
  ]
})
