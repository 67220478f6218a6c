/*
 * Serves fixed texts, such as the privacy policy, the rules and the help, as small web pages, and
 * the advert that invites users to check in. The texts are data: when the endpoints are built,
 * each entry of the table becomes a GET endpoint of its own. On a request, `textPage` asks for the
 * reader's language, picks that version of the title and of each paragraph, and hands the finished
 * HTML to `webPage`. No user is needed and nothing is changed, so the pages can be read without
 * logging in.
 */
import { type Endpoint, endpoints, get, type HostType } from '../http/endpoint.ts'
import type { ServerRequest } from '../http/request.ts'
import { languageOf, webPage } from '../http/web_page.ts'
import { inLanguage, type Names } from '../season/names.ts'

/**
 * One page of plain text. A new page needs only another entry in the table, with no handler of its
 * own.
 */
interface Text {
  /**
   * Which of the servers' hosts answers for the page. Left out, it is `api`; the lottery page sets
   * `m`.
   */
  readonly host?: HostType
  /**
   * Matched to what the app opens, so it must stay as it is even where it ends in `.html` or mixes
   * upper and lower case.
   */
  readonly path: string
  /**
   * Serves twice: as the title given to `webPage` and as the heading above the text.
   */
  readonly title: Names
  /**
   * Each paragraph holds all its languages together, in the order of the title: simplified
   * Chinese, traditional Chinese, English. A paragraph can therefore not be missing in just one
   * language.
   */
  readonly paragraphs: readonly Names[]
}

/**
 * The texts go into the page as HTML, without escaping by `textPage`, so a literal `<` or `&`
 * would have to be written as an entity. Several of them promise how the rest of the program
 * behaves, for instance that bought coins arrive at once or that overtime counts in basketball but
 * not in football. Whoever changes such behaviour has to change the text here, in all three
 * languages.
 */
const texts: readonly Text[] = [
  {
    path: '/tool/personalprotection2',
    title: ['隐私政策', '隱私政策', 'Privacy policy'],
    paragraphs: [
      [
        '我们只收集提供比分、关注和推送所需的信息：设备编号、所选语言和您关注的比赛。',
        '我們只收集提供比分、關注和推送所需的資訊：設備編號、所選語言和您關注的比賽。',
        'We collect only what scores, follows and notifications need: a device number, your language and the matches that you follow.',
      ],
      [
        '密码和手机号加密后才会发送。您可以随时注销账号，届时所有数据都会被删除。',
        '密碼和手機號加密後才會發送。您可以隨時註銷賬號，屆時所有數據都會被刪除。',
        'Passwords and phone numbers travel encrypted. You may close your account at any time; all its data is then deleted.',
      ],
    ],
  },
  {
    path: '/account/privacy',
    title: ['个人信息保护指引', '個人資訊保護指引', 'How we protect your data'],
    paragraphs: [
      [
        '您的昵称和头像对其他用户可见，手机号不可见。',
        '您的暱稱和頭像對其他用戶可見，手機號不可見。',
        'Others see your name and picture, never your phone number.',
      ],
      [
        '通知权限仅用于比赛提醒，可在设置中关闭。',
        '通知權限僅用於比賽提醒，可在設置中關閉。',
        'Notifications only tell of matches and can be switched off.',
      ],
    ],
  },
  {
    path: '/match/statements',
    title: ['注册协议', '註冊協議', 'Terms of registration'],
    paragraphs: [
      [
        '一个手机号对应一个账号。请勿转让账号，也不要发布他人的隐私。',
        '一個手機號對應一個賬號。請勿轉讓賬號，也不要發佈他人的隱私。',
        "One phone number, one account. Don't hand it on, and don't publish what is private to others.",
      ],
      ['比分和数据仅供参考。', '比分和數據僅供參考。', 'Scores and figures come without warranty.'],
    ],
  },
  {
    path: '/match/rules',
    title: ['竞猜规则', '競猜規則', 'How predictions work'],
    paragraphs: [
      [
        '开赛前可以选择一方。足球以90分钟内的比分（含补时）为准，加时和点球不计；篮球含加时。',
        '開賽前可以選擇一方。足球以90分鐘內的比分（含補時）為準，加時和點球不計；籃球含加時。',
        'Choose a side before the match. In football the score after ninety minutes decides, without extra time and penalties. In basketball overtime counts.',
      ],
      [
        '比赛取消或中断时，竞猜无效，不计入战绩。猜中不发球币：别人付费查看您的预测时，球币归您。',
        '比賽取消或中斷時，競猜無效，不計入戰績。猜中不發球幣：別人付費查看您的預測時，球幣歸您。',
        'A match that is not finished counts for nothing. Being right earns no coins, but you get what others pay to see your prediction.',
      ],
    ],
  },
  {
    path: '/account/uservalueagreement',
    title: ['增值服务协议', '增值服務協議', 'Paid services'],
    paragraphs: [
      [
        '会员和球币一经购买不予退款，会员到期后不会自动续费。',
        '會員和球幣一經購買不予退款，會員到期後不會自動續費。',
        'Membership and coins are not refunded. Membership ends by itself.',
      ],
    ],
  },
  {
    path: '/account/disclaimer',
    title: ['风险提示与免责声明', '風險提示與免責聲明', 'Risks and disclaimer'],
    paragraphs: [
      [
        '作者的文章只代表个人看法。请理性看待比赛预测。',
        '作者的文章只代表個人看法。請理性看待比賽預測。',
        'Articles are their authors’ own opinion. Nobody knows how a match will end.',
      ],
    ],
  },
  {
    path: '/NewBallPub/BallPubRules',
    title: ['社区规范', '社區規範', 'Forum rules'],
    paragraphs: [
      [
        '尊重其他球迷，不刷屏，不发广告。',
        '尊重其他球迷，不刷屏，不發廣告。',
        'Respect other fans. No flooding, no adverts.',
      ],
    ],
  },
  {
    path: '/NewBallPub/BallPubRules2',
    title: ['发帖须知', '發帖須知', 'Before you post'],
    paragraphs: [
      [
        '标题说明内容，图片请注明来源。',
        '標題說明內容，圖片請註明來源。',
        'Let the title say what the text is about, and name the source of pictures.',
      ],
    ],
  },
  {
    path: '/files/txt/copyright.html',
    title: ['版权声明', '版權聲明', 'Copyright'],
    paragraphs: [
      [
        '本页的球队、球员和联赛均为虚构。',
        '本頁的球隊、球員和聯賽均為虛構。',
        'All clubs, players and leagues here are invented.',
      ],
    ],
  },
  {
    path: '/pay/PayRules',
    title: ['充值说明', '充值說明', 'Topping up'],
    paragraphs: [
      [
        '充值的球币立即到账，可用于阅读文章和购买会员。',
        '充值的球幣立即到賬，可用於閱讀文章和購買會員。',
        'Coins arrive at once and pay for articles and membership.',
      ],
    ],
  },
  {
    path: '/account/questions',
    title: ['常见问题', '常見問題', 'Questions and answers'],
    paragraphs: [
      [
        '收不到比赛提醒？请在手机设置中允许通知，并确认已关注该比赛。',
        '收不到比賽提醒？請在手機設置中允許通知，並確認已關注該比賽。',
        "No notifications? Allow them in the phone's settings, and see that you follow the match.",
      ],
      [
        '比分延迟？请检查网络，然后下拉刷新。',
        '比分延遲？請檢查網絡，然後下拉刷新。',
        'Late scores? Check the network and pull the list down.',
      ],
      [
        '换了手机？登录同一账号，关注的比赛和笔记会自动同步。',
        '換了手機？登錄同一賬號，關注的比賽和筆記會自動同步。',
        'A new phone? Log in there, and your matches and notes come by themselves.',
      ],
      [
        '充值未到账？请附上付款截图反馈给我们。',
        '充值未到賬？請附上付款截圖反饋給我們。',
        'Coins missing? Write to us with a picture of the payment.',
      ],
    ],
  },
  {
    path: '/account/ShareList',
    title: ['第三方信息共享清单', '第三方資訊共享清單', 'Who receives data'],
    paragraphs: [
      [
        '推送服务接收设备编号；分享时，所选应用接收所分享的内容。',
        '推送服務接收設備編號；分享時，所選應用接收所分享的內容。',
        'The notification service receives the device number, and an app that you share with what you share.',
      ],
    ],
  },
  {
    path: '/help/vip-rules.html',
    title: ['订阅规则', '訂閱規則', 'Subscriptions'],
    paragraphs: [
      [
        '订阅期内可以看到作者的临场补充。订阅不会自动续费，也不退款。',
        '訂閱期內可以看到作者的臨場補充。訂閱不會自動續費，也不退款。',
        'You see what the author adds before kick-off. A subscription ends by itself and is not refunded.',
      ],
    ],
  },
  {
    host: 'm',
    path: '/cp/',
    title: ['彩票资讯', '彩票資訊', 'Lottery news'],
    paragraphs: [
      ['今日开售的场次与开奖公告。', '今日開售的場次與開獎公告。', "Today's matches and results."],
    ],
  },
]

/**
 * Turns one entry into a page. It takes the whole entry but leaves out host and path, which have
 * done their work once the endpoint is registered.
 */
function textPage(request: ServerRequest, { title, paragraphs }: Text) {
  // Asked once, so that the heading and all the paragraphs come out in the same language.
  const language = languageOf(request)
  // Joined with an empty separator, because an array put straight into the template below would
  // show commas between the paragraphs.
  const body = paragraphs.map((paragraph) => `<p>${inLanguage(paragraph, language)}</p>`).join('')
  // `webPage` gets the title in all languages, whereas the heading inside the section must already
  // be in the reader's.
  return webPage(request, title, `<section><h1>${inLanguage(title, language)}</h1>${body}</section>`)
}

/** Pages that are plain texts, and an advert. */
export default endpoints((): Endpoint[] => {
  // Each handler closes over its own `text`, so a request needs no search by path. The popup
  // stands apart from the table because it has its own styles and buttons: its body has no
  // background, which lets the app's page show around the card, and its buttons tell the app to
  // open the check-in page or to close the popup.
  return [
    ...texts.map((text) => get(text.host ?? 'api', text.path, (request) => textPage(request, text))),

    // The popup that the app lays over its home page.
    get('api', '/popup', (request) =>
      webPage(
        request,
        ['活动', '活動', 'News'],
        `<style>body { background: none } main { display: grid; min-height: 100vh; padding: 24px; align-content: center }
        p { margin-top: 10px } .quiet { background: none; color: var(--quiet) }</style>
        <section><img src="/pic/banner/7.svg?text=每日签到有礼" alt=""><p>每天签到，领取优惠券。</p>
        <button onclick="tell('navigator.push', '/checkin')">去签到</button><button class="quiet" onclick="tell('closeFlash', null)">关闭</button></section>`,
      ),
    ),
  ]
})
