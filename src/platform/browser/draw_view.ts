import { http } from '#/platform/http.ts'

/** The longest side of a canvas that all browsers can draw. */
const longestSide = 16_000

/** If a picture takes longer than this, its place stays empty. */
const LONGEST_LOAD_MS = 5000

const svgSpace = 'http://www.w3.org/2000/svg'

async function load(url: string): Promise<Blob> {
  const signal = AbortSignal.timeout(LONGEST_LOAD_MS)
  const { origin, protocol } = new URL(url)
  if (origin === location.origin || !protocol.startsWith('http')) {
    const reply = await fetch(url, { signal })
    if (!reply.ok) throw new Error(`${url} answers ${reply.status}`)
    return reply.blob()
  }
  // A page may show pictures of other hosts, but not read their data. The phone's HTTP client can.
  const reply = await http.send({
    method: 'GET',
    url,
    headers: {},
    connectTimeoutMs: LONGEST_LOAD_MS,
    readTimeoutMs: LONGEST_LOAD_MS,
    signal,
  })
  if (reply.statusCode !== 200) throw new Error(`${url} answers ${reply.statusCode}`)
  return new Blob([reply.body], { type: reply.headers['content-type'] })
}

async function dataUrlOf(url: string): Promise<string> {
  const blob = await load(url)
  return new Promise((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result))
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(blob)
  })
}

/** Puts the data of all pictures into the copy, because a drawing can't load anything. Missing pictures leave a gap. */
async function embedPictures(original: Element, copy: Element): Promise<void> {
  const images = [...original.querySelectorAll('img, canvas')]
  const copies = [...copy.querySelectorAll('img, canvas')]
  await Promise.all(
    images.map(async (image, index) => {
      const place = copies[index]!
      const { width, height } = image.getBoundingClientRect()
      const picture = place.ownerDocument.createElement('img')
      for (const { name, value } of place.attributes) picture.setAttribute(name, value)
      picture.removeAttribute('srcset')
      picture.removeAttribute('loading')
      const source =
        image.tagName === 'CANVAS'
          ? (image as HTMLCanvasElement).toDataURL()
          : await dataUrlOf((image as HTMLImageElement).currentSrc).catch(() => undefined)
      if (source) picture.src = source
      else picture.removeAttribute('src')
      picture.style.width = `${width}px`
      picture.style.height = `${height}px`
      place.replaceWith(picture)
    }),
  )
}

async function stylesOf(document: Document): Promise<string> {
  const rules = [...document.styleSheets, ...document.adoptedStyleSheets].flatMap((sheet) => {
    try {
      return [...sheet.cssRules].map((it) => it.cssText)
    } catch {
      return [] // A page can't read the style sheets of other hosts.
    }
  })
  const css = rules.join('\n')
  const addresses = new Set([...css.matchAll(/url\("((?!data:|#)[^"]+)"\)/g)].map(([, address]) => address!))
  const embedded = await Promise.all(
    [...addresses].map(async (address) => {
      const url = new URL(address, document.baseURI).href
      return [address, await dataUrlOf(url).catch(() => '')] as const
    }),
  )
  return embedded.reduce(
    (text, [address, data]) => text.replaceAll(`url("${address}")`, `url("${data}")`),
    css,
  )
}

/** Makes a PNG picture of an element. Of a page that scrolls, the picture has all parts. */
export async function drawView(element: HTMLElement, leastDensity = 1): Promise<Uint8Array<ArrayBuffer>> {
  const { ownerDocument: document } = element
  const isPage = element === document.documentElement
  const width = Math.ceil(isPage ? element.scrollWidth : element.getBoundingClientRect().width)
  const height = Math.ceil(isPage ? element.scrollHeight : element.getBoundingClientRect().height)
  if (width === 0 || height === 0) throw new Error('A view without a size can’t be drawn')

  const copy = element.cloneNode(true) as HTMLElement
  await embedPictures(element, copy)
  for (const script of copy.querySelectorAll('script, noscript, style, link, iframe')) script.remove()

  const root = document.createElementNS(svgSpace, 'svg')
  // In the drawing, styles for ":root" apply to this element. So it needs the attributes of the page's root.
  for (const { name, value } of document.documentElement.attributes) root.setAttribute(name, value)
  root.setAttribute('width', String(width))
  root.setAttribute('height', String(height))
  const isDark = matchMedia('(prefers-color-scheme: dark)').matches
  const scheme = getComputedStyle(element).colorScheme
  root.style.colorScheme = scheme === 'light dark' ? (isDark ? 'dark' : 'light') : scheme
  const style = document.createElementNS(svgSpace, 'style')
  style.textContent = await stylesOf(document)
  const frame = document.createElementNS(svgSpace, 'foreignObject')
  frame.setAttribute('width', '100%')
  frame.setAttribute('height', '100%')
  root.append(style, frame)

  // Styles may depend on the elements around. So these are copied too, but without any size.
  let drawn = copy
  for (let parent = element.parentElement; parent; parent = parent.parentElement) {
    const around = parent.cloneNode(false) as HTMLElement
    around.style.setProperty('display', 'contents', 'important')
    around.append(drawn)
    drawn = around
  }
  Object.assign(copy.style, {
    width: `${width}px`,
    height: `${height}px`,
    margin: '0',
    position: 'relative',
    inset: 'auto',
    transform: 'none',
  })
  frame.append(drawn)

  const drawing = new Image()
  drawing.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(new XMLSerializer().serializeToString(root))}`
  await drawing.decode()
  const scale = Math.min(Math.max(devicePixelRatio, leastDensity), longestSide / Math.max(width, height))
  const canvas = new OffscreenCanvas(width * scale, height * scale)
  const context = canvas.getContext('2d')!
  context.scale(scale, scale)
  context.drawImage(drawing, 0, 0)
  const png = await canvas.convertToBlob({ type: 'image/png' })
  return new Uint8Array(await png.arrayBuffer())
}
