/*
 * Draws the made-up adverts for the browser, either over the whole app or inside one element. Both
 * forms take their picture from the same rotating list and tell the caller's function what
 * happens. The splash ends through its layer, while the box stays until the returned function
 * removes it.
 */
import { element, openLayer, say } from '#/platform/browser/system_sheet.ts'
import type { Stop } from '#/platform/listeners.ts'

const splashSeconds = 5

interface Advert {
  readonly brand: string
  readonly slogan: string
  readonly colours: readonly [from: string, to: string]
}

/** Adverts for products that don't exist. */
const adverts: readonly Advert[] = [
  {
    brand: say('Halftime Tea', '半场茶'),
    slogan: say('Fifteen minutes of calm', '十五分钟，刚刚好'),
    colours: ['#0d6b57', '#8fc06a'],
  },
  {
    brand: say('Corner Flag Boots', '角旗球鞋'),
    slogan: say('Light on every pitch', '每一片草地都轻盈'),
    colours: ['#23338f', '#d85c8a'],
  },
  {
    brand: say('Extra Time Coffee', '加时咖啡'),
    slogan: say('For the late kick-off', '为深夜开球而烘焙'),
    colours: ['#5a2d16', '#e0a04a'],
  },
]
/**
 * Shared by splashes and boxes, so adverts of both kinds take turns in one sequence.
 */
let turn = 0

function advertPicture(): HTMLElement {
  // The remainder wraps the counter around: with three adverts, turns 0, 1, 2, 3 pick the items 0,
  // 1, 2, 0. The index is always in range as long as the list isn't empty.
  const { brand, slogan, colours } = adverts[turn++ % adverts.length]!
  const picture = element(
    'div',
    { className: 'picture' },
    element('strong', { textContent: brand }),
    element('span', { textContent: slogan }),
  )
  // Joining the colours gives the two stops of the gradient, as in "#0d6b57,#8fc06a". The circle's
  // stops at 16% and 16.5% lie so close together that its edge looks sharp.
  picture.style.background = `radial-gradient(circle at 78% 22%, #fff5 0 16%, #0000 16.5%),
    linear-gradient(150deg, ${colours.join()})`
  return picture
}

/** Shows an advert over the whole app. It closes by itself after some seconds, or when the user skips it. */
export function showSplashAdvert(hear: (event: 'shown' | 'clicked' | 'closed') => void): void {
  const skip = element('button', { className: 'skip', type: 'button' })
  const label = (seconds: number) => `${say('Skip', '跳过')} ${seconds}`
  let left = splashSeconds
  skip.textContent = label(left)
  const layer = openLayer(say('Advert', '广告'), (close) => {
    skip.onclick = () => close()
    const picture = element('button', { className: 'splash', type: 'button' }, advertPicture())
    // Tells the click before closing, so a listener hears "clicked" ahead of "closed".
    picture.onclick = () => {
      hear('clicked')
      close()
    }
    return [picture, skip]
  })
  // Counts 5, 4, 3, 2, 1 and closes at the fifth tick, when nothing is left.
  const timer = setInterval(() => {
    left--
    skip.textContent = label(left)
    if (left === 0) layer.close()
  }, 1000)
  // Skipping, clicking and running out of time all end here, so the timer is cleared and "closed"
  // is told in one place. As a promise callback it runs later than the "shown" below, even if the
  // layer closes at once.
  void layer.closed.then(() => {
    clearInterval(timer)
    hear('closed')
  })
  hear('shown')
}

const boxStyle = `
  :host { display: block; width: 100%; height: 100%; }
  button { display: block; width: 100%; height: 100%; padding: 0; font: 15px/1.4 system-ui, sans-serif; cursor: pointer; border: 0; border-radius: 5px; overflow: hidden; }
  .picture { display: flex; flex-direction: column; justify-content: flex-end; align-items: start; width: 100%; height: 100%; padding: 14px; color: #fff; box-sizing: border-box; }
  strong { font-size: 21px; }
`

/** Shows an advert in an element of the page. */
export function showAdvertBox(host: HTMLElement, hear: (event: 'shown' | 'clicked') => void): Stop {
  // The shadow root keeps the page's style rules away from the advert, and the advert's rules for
  // buttons away from the page.
  const box = host.appendChild(element('div'))
  box
    .attachShadow({ mode: 'open' })
    .append(
      element('style', { textContent: boxStyle }),
      element(
        'button',
        { type: 'button', ariaLabel: say('Advert', '广告'), onclick: () => hear('clicked') },
        advertPicture(),
      ),
    )
  box.style.cssText = 'width: 100%; height: 100%'
  hear('shown')
  return () => box.remove()
}
