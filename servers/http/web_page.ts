import { inLanguage, type Names } from '../season/names.ts'
import { html, type Reply } from './reply.ts'
import type { ServerRequest } from './request.ts'

const style = `
:root { color-scheme: light; --text: #222; --quiet: #888; --paper: #fff; --ground: #f5f5f4; --line: #eee; --brand: #e23f23 }
:root.dark { color-scheme: dark; --text: #ddd; --quiet: #8a8a88; --paper: #1c1c1b; --ground: #121211; --line: #2c2c2a }
* { box-sizing: border-box }
body { margin: 0; background: var(--ground); color: var(--text); font: 16px/1.7 system-ui, sans-serif; text-size-adjust: none }
main { padding: 12px 12px calc(24px + env(safe-area-inset-bottom)) }
section { background: var(--paper); border-radius: 10px; padding: 14px 16px; margin-bottom: 12px }
h1 { font-size: 21px; line-height: 1.4; margin: 0 0 8px } h2 { font-size: 17px; margin: 0 0 4px } p { margin: 0 0 10px }
small { color: var(--quiet) } a { color: var(--brand) } img { width: 100%; border-radius: 8px; display: block }
button { font: inherit; color: #fff; background: var(--brand); border: 0; border-radius: 20px; padding: 6px 16px; margin: 0 6px 8px 0 } button:disabled { opacity: .4 }
header { display: flex; gap: 10px; align-items: center; margin-bottom: 12px } header img { width: 40px; border-radius: 50% }
header a { display: flex; gap: 10px; align-items: center; min-width: 0; text-decoration: none } header a img, header button { flex: none } header button { margin: 0 } header small { overflow-wrap: anywhere }
pre { font-size: 13px; white-space: pre-wrap; overflow-wrap: anywhere; margin: 0 }`

export const escapeHtml = (text: string): string =>
  text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`)

/**
 * The app's language. Its web views tell it in the user agent: (kairon;1;version;channel;language;theme;2). For all
 * other requests, the servers keep it in a cookie.
 */
export const languageOf = ({ headers, cookies }: ServerRequest): string =>
  /\(kairon;(?:[^;]*;){3}(\d)/.exec(headers['user-agent'] ?? '')?.[1] ?? cookies.lang ?? '0'

/**
 * A script that keeps a page up to date while the user can see it. The threshold is needed for pages in tabs: the tab
 * beside the chosen one touches the screen, which would count as visible.
 */
export const reloadOften = `
let isInSight = true
const watch = new IntersectionObserver((changes) => { isInSight = changes.at(-1).isIntersecting }, { threshold: 0.01 })
watch.observe(document.documentElement)
setInterval(async () => {
  if (document.hidden || !isInSight) return
  const page = await (await fetch(location.href)).text()
  const main = new DOMParser().parseFromString(page, 'text/html').querySelector('main')
  if (main) document.querySelector('main').innerHTML = main.innerHTML
}, 4000)`

/**
 * The script of a page that the app may open without its bar. The page asks for the bar, because it has the button to go
 * back. In the bar, the page's title replaces what belongs to the article from which the user has come back.
 */
export const barScript = `tell('setNoAppBar', false)
tell('setPageTitle', document.title)
tell('setPageTitleWithUser', null)
tell('setPageActions', null)
`

/** The script of links to pages of the app. They stand in an element with `onclick="openInApp(event)"`. */
export const linkScript = `function openInApp(event) {
  event.preventDefault()
  const address = event.target.getAttribute('href')
  if (address) tell('navigator.push', address)
}
`

export const loginButton = `<button onclick="tell('login')">登录</button>`

/**
 * The script of buttons with `onclick="send(this)"`. A tap sends a POST to the page's own address, which carries out
 * the order and answers with a text for `#answer`. If it succeeded, the app hears the messages in `told`. An order may
 * add fields: `send(this, '&offer=1')`.
 */
export const orderScript = (told: readonly string[]): string => `async function send(button, fields = '') {
  button.disabled = true
  const { Result, Msg } = await fetch(location.href + fields, { method: 'POST' })
    .then((reply) => reply.json())
    .catch(() => ({ Msg: '没有收到答复，请刷新后再看' }))
  document.querySelector('#answer').textContent = Msg
  if (Result) for (const method of ${JSON.stringify(told)}) tell(method)
  else button.disabled = false
}`

/**
 * The script of buttons that spend coins, with `onclick="buy(this, 28)"`. The first tap only makes the button ask. The
 * next one pays, unless it is so hasty that nobody can have read the question.
 */
export const purchaseScript = `${orderScript(['refreshUser'])}
let lastTap = 0
async function buy(button, price, fields = '') {
  const isHasty = Date.now() - lastTap < 700
  lastTap = Date.now()
  if (!button.dataset.offer) {
    button.dataset.offer = button.textContent
    button.textContent = '确认支付' + price + '球币？'
  } else if (!isHasty) {
    await send(button, '&yuanbao=' + price + fields)
    button.textContent = button.dataset.offer
    delete button.dataset.offer
  }
}`

/** A page for the app's web view, dark when the address says so. The body is HTML. */
export function webPage(request: ServerRequest, title: Names, body: string, script = ''): Reply {
  const theme = request.query.isDark === '1' || request.query.mode === '2' ? 'dark' : 'light'
  return html(`<!doctype html>
<html lang="zh" class="${theme}">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover">
<link rel="icon" href="data:,">
<title>${escapeHtml(inLanguage(title, languageOf(request)))}</title>
<style>${style}</style>
<main>${body}</main>
<script>
// The app's messages; nothing happens in a plain browser.
const tell = (method, params, callback) => window.JsBridge?.postMessage(JSON.stringify({ method, params, callback }))
${script}
</script>
</html>`)
}
