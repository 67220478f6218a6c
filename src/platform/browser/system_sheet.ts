import css from '#/platform/browser/system_sheet.css?inline'
import { lifeCycle } from '#/platform/life_cycle.ts'
import type { Stop } from '#/platform/listeners.ts'

/** Chooses between Chinese and English by the language of the browser. */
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

/** The place of all that the phone itself would show. A shadow root separates its styles from those of the app. */
function phone(): ShadowRoot {
  if (!root?.host.isConnected) {
    root = document.body.appendChild(element('div')).attachShadow({ mode: 'open' })
    root.append(element('style', { textContent: css }))
  }
  return root
}

export interface SystemLayer<T> {
  close(answer?: T): void
  /** Ends with the user's answer, or without one if the user has cancelled. */
  readonly closed: Promise<T | undefined>
}

/**
 * Opens a dialog of the phone over the app. Unless `isLasting`, the user can close it without an answer, for example
 * with the back button.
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
  // Otherwise the first button or field would get the focus, with a ring around it or the keyboard open.
  dialog.focus()
  return { close, closed }
}

export interface SheetAction<T> {
  readonly text: string
  readonly answer: () => T
}

/** Asks the user a question. The first action is highlighted. */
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

/** Shows a small card over everything for some time. The user can go on with what lies below it. */
export function showCard(card: HTMLElement, ms: number): Stop {
  card.popover = 'manual'
  const layers = phone().querySelectorAll('dialog')
  // While a modal dialog is open, only elements inside the newest one take taps.
  ;(layers[layers.length - 1] ?? phone()).append(card)
  card.showPopover()
  const timer = setTimeout(() => card.remove(), ms)
  return () => {
    clearTimeout(timer)
    card.remove()
  }
}
