/*
 * Builds the HTML pages for an author, for a single article and for articles on matches about to
 * start, and handles the purchases and new articles that readers and authors send. A page is a
 * string of markup plus a script, and its buttons call functions of that script. What a reader may
 * see is decided here on the server: the article page asks the shared Readers object and sends
 * either the whole text or a preview. A POST to the article's address takes the payment, and a
 * reload then asks again. The writing form and its POST both work from the same list of coming
 * matches, made anew each time.
 */
import { type Article, PayType, priceOf } from '../articles/article.ts'
import { tipText } from '../articles/match_articles.ts'
import { Readers } from '../articles/readers.ts'
import { type Author, authorOf, authors } from '../cast.ts'
import type { SportCode } from '../chat/chat_rooms.ts'
import { offersOn, PickKind } from '../forum/picks.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { notFound, refusal, result } from '../http/reply.ts'
import type { ServerRequest } from '../http/request.ts'
import { barScript, escapeHtml, linkScript, loginButton, purchaseScript, webPage } from '../http/web_page.ts'
import { coverOf, matchLink, subjectOf } from '../posts/match_articles.ts'
import { type SportTexts, textsFor } from '../posts/sport_texts.ts'
import { hasTeams, hour } from '../season/calendar.ts'
import { pay } from '../wallet/pay.ts'

/** The project number of coupons for articles. */
const articleProject = 1

const inQuotes = (value: unknown) => JSON.stringify(value).replaceAll('<', '\\u003c')

/**
 * Gives a picture's full address, built from the host that the request itself named, because a
 * shared picture is loaded from outside the page, where a relative path would lead nowhere.
 */
const picture = ({ headers }: ServerRequest, path: string) => `http://${headers.host}/pic${path}`

/**
 * An author without a picture gets no image element at all rather than a broken one.
 */
const face = ({ picture }: Author) => (picture ? `<img src="/pic${picture}" alt="">` : '')

/**
 * A page's script for following its author and sharing the page. The app calls these functions by their names. To
 * follow an author, the script needs the user's token and finds it in the page's address.
 */
const authorScript = (
  { user }: ServerRequest,
  { tag, name, picture }: Author,
  title: string,
  cover: string,
) => `
const author = ${inQuotes({ id: tag, name, avatarPath: picture, isFollowed: user?.followed.author.has(tag) ?? false })}
function showAuthor() {
  tell('setPageTitleWithUser', author)
  for (const button of document.querySelectorAll('.follow')) button.textContent = author.isFollowed ? '已关注' : '关注'
}
function Share() { tell('share', { title: ${inQuotes(title)}, content: author.name, url: location.href, imgUrl: ${inQuotes(cover)} }) }
async function SetFocus() {
  const query = new URLSearchParams(location.search)
  query.set('tagId', author.id)
  query.set('likeType', author.isFollowed ? '-1' : '1')
  const { Result, Type } = await (await fetch('../news/AuthorLike?' + query, { method: 'POST' })).json()
  if (Result) author.isFollowed = !author.isFollowed
  else if (Type === 'login') tell('login')
  showAuthor()
  if (Result && document.querySelector('.fans')) location.reload()
}
function GetArticleInfo() { return { title: ${inQuotes(title)} } }
showAuthor()
addEventListener('scroll', () => tell('onScroll', scrollY))
`

/**
 * Stock paragraphs for articles that have no text of their own. Where an entry is a pair, the
 * football wording stands first and the basketball wording second; the single string names nothing
 * peculiar to one sport and so serves both. Keep that order when adding a pair, or a basketball
 * article will talk of corner kicks.
 */
const usual: SportTexts = [
  [
    '主队近三场都在下半场进球，客队的防线少了两名主力。双方上一次交手以平局结束，这一次中场的速度会决定比赛。',
    '主队近三场都在第四节拉开差距，客队的内线少了两名主力。双方上一次交手打到最后一攻，这一次转换的速度会决定比赛。',
  ],
  [
    '先看阵容。主队的两名边后卫都能助攻，但身后的空当也因此更大；客队的前锋喜欢在这个区域接球，前二十分钟值得留意。',
    '先看阵容。主队的两名后卫都能突破分球，但身后的空当也因此更大；客队的前锋喜欢在底角接球，开场的第一节值得留意。',
  ],
  [
    '再看赛程。客队一周内要踢三场，教练已经说过会轮换。替补球员的能力并不差，默契却要在比赛里找。',
    '再看赛程。客队一周内要打四场，教练已经说过会轮换。替补球员的能力并不差，默契却要在比赛里找。',
  ],
  [
    '定位球可能成为转折。主队这个赛季有三分之一的进球来自角球和任意球，而客队防高球的成功率在联赛中排在后半段。',
    '三分球可能成为转折。主队这个赛季有四成的得分来自外线，而客队防三分的成功率在联赛中排在后半段。',
  ],
  '盘口这几天没有大的变化，说明市场对两队的判断和排名差不多。临场若有调整，多半是因为首发名单。',
  [
    '总的来说，这会是一场节奏先慢后快的比赛。领先的一方会退守，所以第一个进球的时间比谁控球更多更重要。',
    '总的来说，这会是一场节奏先慢后快的比赛。两队的防守都不差，所以前场篮板和失误比谁投得更准更重要。',
  ],
]

/**
 * Gives paragraphs that are ready to stand in markup. A written text is split at runs of line
 * breaks, so "a\n\nb" gives two paragraphs and no empty one between them, and each is escaped
 * because an author typed it. The stock texts come from this program and aren't escaped. An
 * article without a tip has no sport, so it gets the football wording.
 */
const paragraphsOf = ({ text, tip }: Article) =>
  text ? text.split(/\n+/).map(escapeHtml) : textsFor(tip?.subject.code ?? 1, usual)

/** The pages of articles and authors, and the one on which an author writes. */
export default endpoints((world) => {
  const { articles, clock, football, basketball } = world
  const readers = new Readers(world)

  // Makes what stands below a preview, or below an article that can be rewarded. The order of the
  // checks matters: an article for followers asks for following even when nobody is logged in, and
  // only then does a missing user lead to the login button. The class "fans" is more than a style:
  // SetFocus looks for it after a successful change and reloads the page, so that a new follower
  // sees the whole text.
  function offer(article: Article, { user }: ServerRequest): string {
    const { payType } = article
    const price = priceOf(article)
    if (payType === PayType.fans) return '<p class="fans">关注作者后阅读全文。</p>'
    if (!user) return loginButton
    // The page reloads only if the button is disabled once buy has finished. In any other case the
    // page stays as it is, with whatever it shows by then.
    const order = `buy(this, ${price}).then(() => this.disabled && location.reload())`
    return `<button onclick="${order}">${payType === PayType.award ? '打赏' : '解锁'} ${price}球币</button>`
  }

  /** The matches that an author can write about: the next ones in both sports. */
  const choices = () =>
    ([1, 2] as const).flatMap((code) => {
      // Code 1 is football and 2 is basketball. The limit of twenty holds for each sport, so the
      // form offers at most forty matches, football first. A match that starts at this very moment
      // is already left out.
      const sport = code === 2 ? basketball : football
      return sport
        .live(clock.now)
        .filter((match) => match.competition.isHot && hasTeams(match) && match.startsAt > clock.now)
        .slice(0, 20)
        .map((match) => subjectOf(code, match))
    })

  return [
    get('api', '/author/:id.html', (request) => {
      const author = authorOf(Number(request.params.id))
      if (!author) return notFound()
      const { name, about, tag } = author
      // The writer is compared as an object, so an article counts as the author's if it refers to
      // the same entry of the cast. The page shows the first five in the order of articles.all.
      const written = articles.all.filter(({ writer }) => writer === author).slice(0, 5)
      const body = `<section><header>${face(author)}<h2>${escapeHtml(name)}</h2></header>
        <p>${about}</p>
        <button class="follow" onclick="SetFocus()">关注</button><button onclick="Share()">分享</button></section>
        ${written.map(({ id, title }) => `<section><a href="../news/${id}.html">${escapeHtml(title)}</a></section>`).join('')}`
      const script = `tell('setPageActions', { actions: [1, 3] })`
      const cover = picture(request, `/cover/${tag}.png`)
      // The three titles are for the three languages, as on the page of coming matches below. A
      // name has a single wording, so it is repeated.
      return webPage(
        request,
        [name, name, name],
        body,
        authorScript(request, author, `${name}的主页`, cover) + script,
      )
    }),

    /** The articles on matches that begin soon. */
    get('api', '/news/Linchang', (request) => {
      const { now } = clock
      // Both ends are left out: at 10:00, a match at 10:01 or 11:59 counts, but one at 10:00 or
      // 12:00 doesn't. Articles without a tip have no match and drop out here.
      const isSoon = ({ tip }: Article) =>
        tip && tip.subject.match.startsAt > now && tip.subject.match.startsAt < now + 2 * hour
      const list = articles.all
        .filter(isSoon)
        .slice(0, 20)
        .map(
          ({ id, title, writer }) =>
            `<section><a href="${id}.html">${escapeHtml(title)}</a><br><small>${escapeHtml(writer.name)}</small></section>`,
        )
      // Joining an empty list gives an empty string, which is falsy, so the note that there is
      // nothing to read takes its place.
      const body = list.join('') || '<section>两小时内没有开赛的比赛有文章</section>'
      return webPage(request, ['临场', '臨場', 'Soon'], body, barScript)
    }),

    get('api', '/news/:id.html', (request) => {
      const article = articles.find(Number(request.params.id))
      if (!article) return notFound()
      const { id, title, writer, brief, tip, payType } = article
      const mayRead = readers.mayRead(article, request.user)
      const paragraphs = paragraphsOf(article).map((paragraph) => `<p>${paragraph}</p>`)
      const conclusion = tip ? `<p><b>${escapeHtml(tipText(tip))}</b></p>` : ''
      // A reader without access gets the first paragraph and an ellipsis. The rest and the tip are
      // left out of the answer itself, so nothing in the page has to hide them.
      const text = mayRead ? paragraphs.join('') + conclusion : `${paragraphs[0]}<p>……</p>`
      // An article with a reward can be open to the reader and still show the button, because the
      // payment there is a thank-you and not a condition for reading.
      const isAsked = !mayRead || payType === PayType.award
      const cover = coverOf(id, tip?.subject.code)
      const body = `<section><h1>${escapeHtml(title)}</h1>
        <header><a href="../author/${writer.tag}.html">${face(writer)}<small>${escapeHtml(writer.name)}</small></a>
        <button class="follow" onclick="SetFocus()">关注</button></header>
        ${tip ? `<p onclick="openInApp(event)">${matchLink(tip.subject)}</p>` : ''}<p>${escapeHtml(brief)}</p>
        <p><img src="/pic${cover}" alt="" onclick="tell('showImageViewer', { images: [this.src] })"></p>
        ${text}${isAsked ? offer(article, request) : ''}<p id="answer" role="status"></p>
        <button onclick="Share()">分享</button></section>`
      // The app's lists open this page without the title bar, so the page asks for it: the bar has the button to go
      // back.
      const script = `${linkScript}
        tell('setNoAppBar', false)
        tell('setPageActions', { actions: [1, 2, 3, 4], target: 1, id: ${id} })
        ${purchaseScript}`
      return webPage(
        request,
        [title, title, title],
        body,
        authorScript(request, writer, title, picture(request, cover)) + script,
      )
    }),
    /** Unlocks the article, or rewards its author. */
    post('api', '/news/:id.html', (request) => {
      const article = articles.find(Number(request.params.id))
      // Someone who has already unlocked a paid article gets a success without a second charge.
      // This covers only articles with a fee: a reward may be given again and again. Without a
      // user the check is passed over, and the request goes on to pay.
      if (
        article &&
        request.user &&
        article.payType === PayType.fee &&
        readers.mayRead(article, request.user)
      )
        return result(undefined, '已解锁')
      // Free articles and those for followers can't be bought. For them, and for a number that
      // belongs to no article, pay gets undefined in place of an order.
      const isSold = article?.payType === PayType.fee || article?.payType === PayType.award
      pay(
        request,
        article && isSold
          ? {
              name: article.title,
              price: priceOf(article),
              projectId: articleProject,
              bought: { kind: 'article', id: article.id },
            }
          : undefined,
      )
      // The result of pay isn't looked at, so this line is reached whenever pay returns. Only an
      // exception from it can stop the message of success.
      return result(undefined, article?.payType === PayType.award ? '感谢打赏' : '解锁成功')
    }),

    /** The app opens this page without its title bar, so the page needs its own button to go back. */
    get('api', '/NewsPlus/PublishArticlePreview', (request) => {
      // The value joins sport and match, as in "2-345", because the number of a match alone
      // doesn't tell the sport. The POST below splits it at the hyphen again.
      const options = choices().map(
        ({ code, match, home, away }) =>
          `<option value="${code}-${match.id}">${escapeHtml(`${home} VS ${away}`)}</option>`,
      )
      const body = `<style>input, select, textarea { font: inherit; width: 100% }</style>
        <header><button onclick="tell('navigator.pop')">返回</button><h2>发布文章</h2></header>
        <section><form onsubmit="publish(event)">
        <p><select name="match" aria-label="比赛">${options.join('')}</select></p>
        <p><select name="option" aria-label="看好"><option value="0">主队</option><option value="1">客队</option></select></p>
        <p><input name="title" aria-label="标题" placeholder="标题" required></p>
        <p><textarea name="text" aria-label="正文" placeholder="正文" rows="8" required></textarea></p>
        <p><label>价格（球币）<input name="price" type="number" min="0" max="100" value="0"></label></p>
        <button>发布</button></form><p id="answer" role="status"></p></section>`
      // Sends the form to the page's own address, so the query with which the page was opened goes
      // along. The fields are emptied only after a success, so a refused article stays in the form
      // to be corrected.
      const script = `async function publish(event) {
  event.preventDefault()
  const body = new URLSearchParams(new FormData(event.target))
  const { Result, Msg, Type } = await (await fetch(location.href, { method: 'POST', body })).json()
  document.querySelector('#answer').textContent = Msg
  if (Result) event.target.reset()
  else if (Type === 'login') tell('login')
}`
      return webPage(request, ['发布文章', '發佈文章', 'Write an article'], body, script)
    }),
    post('api', '/NewsPlus/PublishArticlePreview', ({ form, requireUser }) => {
      const { userId } = requireUser()
      const writer = authors.find((author) => author.userId === userId)
      if (!writer) return refusal('只有认证作者可以发布文章')
      const { title = '', text = '', match = '', option = '0', price = '0' } = form
      if (!title.trim() || !text.trim()) return refusal('请填写标题和正文')
      // A missing field becomes [0] and leaves matchId undefined, so the search below finds
      // nothing and the request is refused without a check of its own.
      const [code, matchId] = match.split('-').map(Number)
      // The list is made again for this request instead of trusting the form. A match that began
      // while the author was writing is no longer in it.
      const subject = choices().find((it) => it.code === code && it.match.id === matchId)
      if (!subject) return refusal('比赛已开始，请重新选择')
      // The browser's limits on the field don't bind a request, so they are checked again. An
      // empty price becomes 0 and means a free article, while "1.5" and "abc" are refused.
      const coins = Number(price)
      if (!Number.isInteger(coins) || coins < 0 || coins > 100) return refusal('价格为0至100的整数')
      const markets = offersOn(world, code as SportCode, subject.match, clock.now)[PickKind.handicap]!
      // An article from this form tips the handicap. The line is that of the first market, or 0 if
      // it has none, and any option other than 1 counts as the home side.
      const tip = {
        subject,
        kind: PickKind.handicap,
        line: markets[0]!.line ?? 0,
        option: Number(option) === 1 ? 1 : 0,
        markets,
      }
      // The price decides the type: 0 coins make a free article, 1 to 100 one with a fee. The
      // brief is the first forty characters of the text.
      articles.publish({
        title,
        text,
        writer,
        brief: text.slice(0, 40),
        payType: coins > 0 ? PayType.fee : PayType.free,
        price: coins,
        tip,
      })
      return result(undefined, '已提交，请等待审核')
    }),
  ]
})
