import { element, openLayer, say } from '#/platform/browser/system_sheet.ts'

/**
 * Offers the user a link to another app, or to a page that the browser has refused to open without a tap. Tells whether
 * the user has tapped the link.
 */
export async function offerLink(url: string): Promise<boolean> {
  const title = say('Open outside the app?', '在应用外打开？')
  const isFollowed = await openLayer<boolean>(title, (close) => [
    element(
      'div',
      { className: 'panel' },
      element('h1', { textContent: title }),
      element('p', { className: 'quiet', textContent: url }),
      element(
        'div',
        { className: 'actions' },
        element('a', {
          className: 'button main',
          href: url,
          target: '_blank',
          rel: 'noopener',
          textContent: say('Open', '打开'),
          // Closes the sheet after the click, because a link that has been removed opens nothing.
          onclick: () => void setTimeout(() => close(true)),
        }),
        element('button', {
          className: 'button',
          textContent: say('Cancel', '取消'),
          onclick: () => close(false),
        }),
      ),
    ),
  ]).closed
  return isFollowed ?? false
}
