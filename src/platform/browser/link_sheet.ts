import { element, openLayer, say } from '#/platform/browser/system_sheet.ts'

/**
 * For addresses of other apps, and for pages that the browser opens only after a tap of their own. Tells whether the
 * person followed the link.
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
          // After the click: a link that is gone by then opens nothing.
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
