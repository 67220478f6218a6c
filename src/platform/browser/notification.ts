import { element, showCard } from '#/platform/browser/system_sheet.ts'

const shownForMs = 8000

/** A card from the top of the screen, as phones show what arrives. */
export function showNotification(title: string, text: string, onTap: () => void): void {
  const hide = showCard(
    element(
      'button',
      {
        className: 'notification',
        onclick() {
          hide()
          onTap()
        },
      },
      element('img', { src: '/icon.svg', alt: '' }),
      element('strong', { textContent: title }),
      element('span', { textContent: text }),
    ),
    shownForMs,
  )
}
