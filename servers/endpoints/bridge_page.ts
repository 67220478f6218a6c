/*
 * Serves a test page with a button for each message in `calls`. The server writes the list into
 * the page's script, which creates the buttons, sends a message on each click and logs what goes
 * out and comes back. The script also defines functions under fixed names, which log when they are
 * called and so show calls in the other direction. The id of a match is filled in on each request,
 * since the list itself is made only once.
 */
import { authors } from '../cast.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { webPage } from '../http/web_page.ts'

/**
 * Used for the example of a title with a user. `calls` reads its fields while the module loads, so
 * an empty list of authors would stop the module from loading.
 */
const author = authors[0]!

/** All messages that a web page may send to the app. The page waits for an answer only to those with `isAnswered`. */
const calls: readonly { method: string; params?: unknown; isAnswered?: boolean; label?: string }[] = [
  { method: 'onScroll', params: 120 },
  { method: 'getAppInfo', isAnswered: true },
  { method: 'setPageTitle', params: '测试标题' },
  { method: 'login' },
  { method: 'logout' },
  { method: 'refreshUser' },
  { method: 'browser', params: 'https://example.com/' },
  { method: 'navigator.pop' },
  { method: 'navigator.push', params: '/login' },
  { method: 'setPageActions', params: { actions: [1, 2, 3, 4], target: 1, id: 12 } },
  { method: 'setPageActions', params: null, label: 'setPageActions: none' },
  {
    method: 'setPageTitleWithUser',
    params: { id: author.tag, name: author.name, avatarPath: author.picture, isFollowed: false },
  },
  { method: 'setPageTitleWithUser', params: null, label: 'setPageTitleWithUser: none' },
  { method: 'share', params: { title: '标题', content: '内容', url: 'https://example.com/' } },
  { method: 'share', params: { title: '标题', content: '内容' }, label: 'share: text' },
  {
    method: 'showImageViewer',
    params: { images: ['/pic/cover/1.png', '/pic/cover/2.png'], initialIndex: 1 },
  },
  { method: 'setUmengEvent', params: '24' },
  { method: 'closeFlash', params: null },
  { method: 'onScreenshot' },
  { method: 'isPageFloating', isAnswered: true },
  { method: 'setPageFloating', params: { isSetFloating: true, title: '浮窗', image: '/cover/3.png' } },
  { method: 'setPageFloating', params: { isSetFloating: false }, label: 'setPageFloating: off' },
  { method: 'isTargetBlacklist', params: { type: 3, id: 1002 }, isAnswered: true },
  { method: 'setTargetBlacklist', params: { type: 3, id: 1002, isSetBlacklist: true, name: '北岸观球' } },
  { method: 'setTargetBlacklist', params: { type: 3, id: 1002 }, label: 'setTargetBlacklist: off' },
  { method: 'isMatchFollowing', params: { sportsType: 1, scheduleId: 'MATCH' }, isAnswered: true },
  { method: 'followMatch', params: { isSetFollowing: true, sportsType: 1, scheduleId: 'MATCH' } },
  { method: 'followMatch', params: { sportsType: 1, scheduleId: 'MATCH' }, label: 'followMatch: off' },
  { method: 'setNoAppBar', params: true },
  { method: 'setNoAppBar', params: null, label: 'setNoAppBar: off' },
  { method: 'setHasStatusBar', params: true },
  { method: 'setDisableGesturePop', params: true },
  { method: 'setImmediateClose', params: true },
  { method: 'getVersion', label: 'getVersion: unknown' },
]

/** `/api/bridge.html` has a button for each message that a page can send to the app, and shows the answers. */
export default endpoints(({ football, clock }) => [
  get('api', '/bridge.html', (request) => {
    // Looked up on each request, because the live matches change with the clock. Without a hot
    // match the id becomes the bare word `undefined`, which is still valid in the script.
    const match = football.live(clock.now).find(({ competition }) => competition.isHot)
    // JSON is also valid as a JavaScript literal, so the list can stand in the script directly.
    // The quotes are replaced along with the word: `"scheduleId":"MATCH"` becomes
    // `"scheduleId":1234`, a number and not a string. The line break in `log` needs two
    // backslashes, since this template already consumes one. The page's answer function is passed
    // by its name, so 'onAnswer' must match the function below. `tell` isn't defined in this
    // script and must already exist in the page.
    const script = `
const calls = ${JSON.stringify(calls).replaceAll('"MATCH"', String(match?.id))}
const log = (text) => { document.querySelector('pre').textContent = text + '\\n' + document.querySelector('pre').textContent }
const absolute = (images) => images.map((image) => new URL(image, location.href).href)
for (const { method, params, isAnswered, label } of calls) {
  const button = document.createElement('button')
  button.textContent = label ?? method
  button.onclick = () => {
    log('→ ' + method)
    tell(method, params?.images ? { ...params, images: absolute(params.images) } : params, isAnswered ? 'onAnswer' : undefined)
  }
  document.querySelector('#calls').append(button)
}
function onAnswer(value) { log('← ' + JSON.stringify(value)) }
function Share() { log('← Share()'); tell('share', { title: document.title, url: location.href }) }
function SetFocus() { log('← SetFocus()') }
function GetArticleInfo() { log('← GetArticleInfo()'); return { title: document.title } }`
    // The script finds `pre` and `#calls` by these selectors, so both must stay. New entries of
    // the log go in front, which leaves the dots at the end.
    const body = '<section><pre>…</pre></section><section id="calls"></section>'
    return webPage(request, ['网页接口测试', '網頁接口測試', 'Bridge test'], body, script)
  }),
])
