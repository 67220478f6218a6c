import { passwordRule } from '../accounts.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { json, result } from '../http/reply.ts'

/** The notices, by the number of the place where the app shows them. */
const notices: readonly {
  Type: number
  Title: string
  Link: string
  hasPicture?: boolean
  isInApp?: boolean
}[] = [
  { Type: 8, Title: '本周焦点战前瞻', Link: '/news/8.html', hasPicture: true },
  { Type: 8, Title: '新作者入驻', Link: '/author/1002.html', hasPicture: true },
  { Type: 13, Title: '文章内容仅供参考', Link: '' },
  { Type: 18, Title: '充值遇到问题请联系客服', Link: '' },
  { Type: 25, Title: '作者排行榜每周一更新', Link: '' },
  { Type: 26, Title: '社区规范已更新，请文明发言', Link: '/NewBallPub/BallPubRules' },
  { Type: 31, Title: '首次充值送优惠券', Link: '/CouponStore', hasPicture: true },
  { Type: 36, Title: '竞猜以90分钟比分为准', Link: '/match/rules', hasPicture: true },
  // This is the only way to that page: no other page of the app links to it.
  { Type: 36, Title: '搜索你认识的高手', Link: '/guesssearchuser', hasPicture: true, isInApp: true },
  { Type: 38, Title: '方案推荐仅供参考', Link: '' },
  { Type: 38, Title: '红一场即止，一期一价', Link: '' },
  { Type: 38, Title: '付费内容说明', Link: '/account/uservalueagreement' },
]

/** Announcements and hints that the operators of the app write. */
export default endpoints(() => [
  get('api', '/match/NoticeList', ({ headers }) =>
    result(
      notices.map(({ Type, Title, Link, hasPicture, isInApp }, index) => ({
        Type,
        IsShow: true,
        Title,
        PicUrl: hasPicture ? `/banner/${index}.svg?text=${encodeURIComponent(Title)}` : '',
        Link: Link && !isInApp ? `http://${headers.host}/api${Link}` : Link,
        LinkType: 2,
      })),
    ),
  ),

  get('api', '/account/GetSpot', () =>
    json({ Result: true, GuessDesc: '选择一方，赛后自动结算战绩，猜得准就能上榜。', PwdTips: passwordRule }),
  ),
])
