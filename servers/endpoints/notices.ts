import { passwordRule } from '../accounts.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { json, result } from '../http/reply.ts'

/** By the number of the place where the app shows it. */
const notices: readonly { Type: number; Title: string; Link: string; hasPicture?: boolean }[] = [
  { Type: 8, Title: '本周焦点战前瞻', Link: '/news/8.html', hasPicture: true },
  { Type: 8, Title: '新作者入驻', Link: '/author/1002.html', hasPicture: true },
  { Type: 13, Title: '文章内容仅供参考', Link: '' },
  { Type: 18, Title: '充值遇到问题请联系客服', Link: '' },
  { Type: 25, Title: '作者排行榜每周一更新', Link: '' },
  { Type: 26, Title: '社区规范已更新，请文明发言', Link: '/NewBallPub/BallPubRules' },
  { Type: 31, Title: '首次充值送优惠券', Link: '/CouponStore', hasPicture: true },
  { Type: 36, Title: '竞猜以90分钟比分为准', Link: '/match/rules' },
  { Type: 38, Title: '方案推荐仅供参考', Link: '' },
]

/** Announcements and hints that the operators of the app write. */
export default endpoints(() => [
  get('api', '/match/NoticeList', ({ headers }) =>
    result(
      notices.map(({ Type, Title, Link, hasPicture }, index) => ({
        Type,
        IsShow: true,
        Title,
        PicUrl: hasPicture ? `/banner/${index}.svg?text=${encodeURIComponent(Title)}` : '',
        Link: Link && `http://${headers.host}/api${Link}`,
        LinkType: 2,
      })),
    ),
  ),

  get('api', '/account/GetSpot', () =>
    json({ Result: true, GuessDesc: '选择一方，猜中即可获得金币。', PwdTips: passwordRule }),
  ),
])
