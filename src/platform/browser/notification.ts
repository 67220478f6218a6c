import { element, showCard } from '#/platform/browser/system_sheet.ts'

const shownForMs = 8000

/** Shows a notification at the top of the screen, like a phone. */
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
