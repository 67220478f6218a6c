import css from '#/platform/browser/system_sheet.css?inline'
import { lifeCycle } from '#/platform/life_cycle.ts'
import type { Stop } from '#/platform/listeners.ts'

/** The stand-in phone speaks the browser's language, Chinese or English. */
export const say = (english: string, chinese: string): string =>
  navigator.language.startsWith('zh') ? chinese : english

type Content = Node | string

export function element<K extends keyof HTMLElementTagNameMap>(
  tag: K,
  properties: Partial<HTMLElementTagNameMap[K]> = {},
  ...children: readonly Content[]
): HTMLElementTagNameMap[K] {
  const made = Object.assign(document.createElement(tag), properties)
  made.append(...children)
  return made
}

let root: ShadowRoot | undefined

/** A shadow root, so that the app's styles and the phone's leave each other alone. */
function phone(): ShadowRoot {
  if (!root?.host.isConnected) {
    root = document.body.appendChild(element('div')).attachShadow({ mode: 'open' })
    root.append(element('style', { textContent: css }))
  }
  return root
}

export interface SystemLayer<T> {
  close(answer?: T): void
  /** Without an answer when the person has turned away. */
  readonly closed: Promise<T | undefined>
}

/**
 * Covers the app's frame until it is closed. The back button and the escape key close it without an answer, unless
 * `isLasting`.
 */
export function openLayer<T = void>(
  label: string,
  build: (close: (answer?: T) => void) => readonly Content[],
  isLasting = false,
): SystemLayer<T> {
  const dialog = element('dialog', { ariaLabel: label, tabIndex: -1 })
  let answerWith = (_answer?: T) => {}
  const closed = new Promise<T | undefined>((resolve) => {
    answerWith = resolve
  })
  const turnAway = () => {
    if (!isLasting) close()
  }
  const stopBack = lifeCycle.onBack(turnAway)
  function close(answer?: T) {
    stopBack()
    dialog.remove()
    answerWith(answer)
  }
  dialog.append(...build(close))
  dialog.oncancel = (event) => {
    event.preventDefault()
    turnAway()
  }
  dialog.onclick = ({ target }) => {
    if (target === dialog) turnAway()
  }
  phone().append(dialog)
  dialog.showModal()
  // Not its first button or field: a ring around it, or a keyboard, would be in the way.
  dialog.focus()
  return { close, closed }
}

export interface SheetAction<T> {
  readonly text: string
  readonly answer: () => T
}

/** Asks the person; the first action is the one to expect. */
export function askPerson<T>(
  title: string,
  content: readonly Content[],
  actions: readonly SheetAction<T>[],
): Promise<T | undefined> {
  return openLayer<T>(title, (close) => [
    element(
      'div',
      { className: 'panel' },
      element('h1', { textContent: title }),
      ...content,
      element(
        'div',
        { className: 'actions' },
        ...actions.map(({ text, answer }, index) =>
          element('button', {
            className: index === 0 ? 'button main' : 'button',
            textContent: text,
            onclick: () => close(answer()),
          }),
        ),
      ),
    ),
  ]).closed
}

/** Lies over everything, an open layer included, and blocks nothing. */
export function showCard(card: HTMLElement, ms: number): Stop {
  card.popover = 'manual'
  const layers = phone().querySelectorAll('dialog')
  // Whatever lies outside the newest modal dialog takes no taps.
  ;(layers[layers.length - 1] ?? phone()).append(card)
  card.showPopover()
  const timer = setTimeout(() => card.remove(), ms)
  return () => {
    clearTimeout(timer)
    card.remove()
  }
}
