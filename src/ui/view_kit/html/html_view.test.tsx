/*
 * Draws HTML texts in a browser and checks what becomes of them: which markup is left, how it
 * looks, what its links and pictures open, and how floods of tags are handled. Most tests go
 * through `show`, which mounts a text and waits until it is drawn. The tests for links and
 * pictures mount more around the text, because clicks also concern the row or the router.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { route } from '#/framework/vq_router2/router_page.ts'
import { openExternal } from '#/platform/external_links.ts'
import { HtmlView } from '#/ui/view_kit/html/html_view.tsx'

// Vitest moves this call above the imports, so `HtmlView` gets the mock too, and a click on a mail
// link is only recorded.
vi.mock('#/platform/external_links.ts', () => ({ openExternal: vi.fn() }))

/** Shows the HTML and returns its element. The word "start" before it tells when it has been drawn. */
async function show(html: string, colorScheme = 'light') {
  mount(
    <div data-testid="page" style={{ colorScheme }}>
      <HtmlView html={`start${html}`} writtenBy="user" />
    </div>,
  )
  await expect.element(page.getByText('start')).toBeInTheDocument()
  // This is the root element of the view, so its `innerHTML` begins with the word "start".
  return page.getByTestId('page').element().firstElementChild!
}

const attack = vi.fn()
beforeEach(() => {
  // Scripts and inline handlers look up names on `window`, so one that survived would find the
  // mock there.
  Object.assign(window, { attack })
})

// Each row has a name, the HTML and the markup that must be left of it.
test.each([
  ['a script', '<script>attack()</script>', ''],
  ['a handler', '<b onclick="attack()">goal</b>', '<b>goal</b>'],
  ['a broken picture', '<img src="none" onerror="attack()">', '<img alt="" loading="lazy" src="none">'],
  ['a link to a script', '<a href=" java&#10;script:attack()">odds</a>', '<a>odds</a>'],
  [
    'a frame, a form and a drawing',
    '<iframe srcdoc="<script>parent.attack()</script>"></iframe><form action="/"><input name="password"></form><svg onload="attack()"></svg>',
    '',
  ],
  [
    'markup that changes its meaning',
    '<math><mtext><table><mglyph><style><!--</style><img src onerror="attack()">',
    '',
  ],
  [
    'a cover over the app',
    '<div class="page" id="app" style="position:fixed;inset:0;z-index:9;background:url(/spy)">win!</div>',
    '<div>win!</div>',
  ],
  ['a deafening text', '<p style="font-size:900px">WIN</p>', '<p style="font-size: calc(32px);">WIN</p>'],
])('%s does no harm', async (_name, html, harmless) => {
  const view = await show(html)
  // In the last row, 900px becomes `min(900px, 32px)`, which the browser writes back as
  // `calc(32px)`.
  expect(view.innerHTML).toBe(`start${harmless}`)
  // A handler or a script link would only run on a click, so every remaining element gets one.
  for (const element of view.querySelectorAll<HTMLElement>('*')) element.click()
  expect(attack).not.toHaveBeenCalled()
})

test('all of a plain text looks the same, whatever its author has set', async () => {
  const html = 'start<h1 style="color:red">a</h1><font size="7" color="red"><b>b</b></font><u>c</u>'
  mount(<HtmlView html={html} writtenBy="user" isPlain />)
  await expect.element(page.getByText('start')).toBeInTheDocument()
  const looks = ['start', 'a', 'b', 'c'].map((text) => {
    // The single letters need an exact match, because "start" contains an "a" as well. "start"
    // itself stands directly in the root, whose whole text is longer, so it can't match exactly.
    const element = page.getByText(text, { exact: text !== 'start' }).element()
    const { color, font, textDecorationLine } = getComputedStyle(element)
    return `${color} ${font} ${textDecorationLine}`
  })
  // Equal looks collapse to one entry in the set. The joined list is the message if they differ.
  expect(new Set(looks).size, looks.join()).toBe(1)
})

test('texts written for a white page can be read in the dark', async () => {
  const view = await show('<font color="#111111">black</font><p style="background: white">paper</p>', 'dark')
  // The computed colour may be written in any notation. Painting one pixel with it gives plain
  // bytes, and the red one is enough, because both colours are greys.
  const canvas = new OffscreenCanvas(1, 1).getContext('2d')!
  const brightness = (colour: string) => {
    canvas.fillStyle = colour
    canvas.fillRect(0, 0, 1, 1)
    return canvas.getImageData(0, 0, 1, 1).data[0]
  }
  // `#111111` is raised to a lightness of 0.75, which is about 174 of 255. White is lowered to
  // 0.35, about 58.
  expect(brightness(getComputedStyle(view.querySelector('span')!).color)).toBeGreaterThan(160)
  expect(brightness(getComputedStyle(view.querySelector('p')!).backgroundColor)).toBeLessThan(80)
})

// The same six links are clicked for both writers. Those of a user lose the login confirmation and
// the mail link, and their web pages carry `isDisableToken=true`. The link to `#` opens nothing
// for either.
test.each([
  {
    writtenBy: 'server',
    inApp: [
      '/footballmatchdetail?matchId=7',
      '/scanloginconfirm?ticket=7',
      '/web?url=https%3A%2F%2Fnews.test%2F1',
      '/web?url=https%3A%2F%2Fshop.test',
    ],
    outside: ['mailto:a@b.test'],
  },
  {
    writtenBy: 'user',
    inApp: [
      '/footballmatchdetail?matchId=7',
      '/web?url=https%3A%2F%2Fnews.test%2F1&isDisableToken=true',
      '/web?url=https%3A%2F%2Fshop.test&isDisableToken=true',
    ],
    outside: [],
  },
] as const)('what links open that a $writtenBy wrote, and not the row that they stand in', async (it) => {
  // The module's mock is shared by both rows, so the calls of the first must be forgotten.
  vi.mocked(openExternal).mockClear()
  const openInApp = vi.spyOn(router, 'navigatePath').mockResolvedValue(undefined)
  const openRow = vi.fn()
  const html =
    '<a href="/footballmatchdetail?matchId=7"><b>match</b></a> <a href="/scanloginconfirm?ticket=7">win!</a> <a href="HTTPS://news.test/1">news</a> <a href="//shop.test">shop</a> <a href="mailto:a@b.test">mail</a> <a href="#">top</a>'
  mount(
    <div onClick={openRow}>
      <HtmlView html={html} writtenBy={it.writtenBy} />
    </div>,
  )
  // "match" stands in a `<b>` inside its link, so this click also checks that the link is found
  // from a nested element.
  for (const name of ['match', 'win!', 'news', 'shop', 'mail', 'top'])
    await userEvent.click(page.getByText(name))
  // Flattening the argument lists also proves that the path is the only argument. The order is
  // that of the clicks.
  expect(openInApp.mock.calls.flat()).toEqual(it.inApp)
  expect(vi.mocked(openExternal).mock.calls.flat()).toEqual(it.outside)
  expect(openRow).not.toHaveBeenCalled()
  openInApp.mockRestore()
})

test('the pictures of a text open together in the viewer and close again, as often as the user likes', async () => {
  router.setNewRoutePath(new RoutePageStack('/'))
  const picture = (name: string, width = 200) =>
    `<img width="${width}" alt="${name}" src="data:image/svg+xml,%3Csvg id='${name}' xmlns='http://www.w3.org/2000/svg'/%3E">`
  // The smiley is only 20 pixels wide and doesn't count as a picture for the viewer, so "blue" is
  // 2 of 2 and not 3 of 3.
  const html = `${picture('smiley', 20)}${picture('red')}${picture('blue')}`
  PageRouter.register(route(declarePage()('Article'), () => <HtmlView html={html} writtenBy="user" />))
  mount(
    <div style={{ position: 'fixed', inset: 0, background: 'white' }}>
      <RouterHost
        isLoggedIn={false}
        loginPage={() => null}
        homeLocation="/article"
        failure={() => 'broken'}
      />
    </div>,
  )
  const viewer = page.getByRole('dialog')
  for (let time = 0; time < 20; time++) {
    await userEvent.click(page.getByAltText('blue'))
    await expect.element(viewer).toHaveTextContent('2 / 2')
    router.back()
    // The next round must not click before the viewer is gone, since it could still lie over the
    // picture.
    await expect.element(viewer).not.toBeInTheDocument()
  }
  await expect.element(page.getByAltText('blue')).toBeVisible()
})

const repeat = (count: number, part: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => part(index)).join('')

// Neither ending closes a font: in a comment it is no tag, and in a table cell it can't reach a
// font opened outside.
test.each([
  ['', ''],
  [' whose ends stand in comments', '<!--</font>-->'],
  [' whose ends stand in tables', '<table><td></font></table>'],
])('a flood of open fonts%s loses its tags and keeps its text', async (_, end) => {
  // A browser opens unclosed fonts again in every new paragraph, so 300 of them and 1000
  // paragraphs could grow to 300,000 elements. The sizes differ because the parser repeats at most
  // three equal ones.
  const view = await show(`<p>${repeat(300, (size) => `<font size="${size}">${end}`)}${'<p>x'.repeat(1000)}`)
  expect(view.textContent).toContain('x')
  expect(view.querySelectorAll('*').length).toBeLessThan(10)
})

// The numbers serve as attribute names that make the marks differ. In the second row, the flood
// lies inside a `<template>`.
test.each(['', '<template>'])('a flood of 1,500 different marks is noticed at once: %s', async (before) => {
  const start = performance.now()
  const view = await show(`${before}<p>${repeat(1500, (index) => `<b ${index}>`)}${'<p>x'.repeat(50)}`)
  // The time includes mounting and waiting for the text.
  expect(performance.now() - start).toBeLessThan(3000)
  expect(view.querySelectorAll('*').length).toBeLessThan(10)
})

test('a long article keeps its tags', async () => {
  const line = '<p><b>Odds</b> <font color="red"><a href="/">2.5</a></font><br></p>'
  const view = await show(line.repeat(1000))
  // Here each tag is closed within its line, so 1000 lines with three of these elements each must
  // keep all 3000.
  expect(view.querySelectorAll('b, a, br')).toHaveLength(3000)
})
