import { element, openLayer, type SystemLayer, say } from '#/platform/browser/system_sheet.ts'
import { packageInfo } from '#/platform/package_info.ts'

const appIcon = () => element('img', { src: '/icon.svg', alt: '' })

/** Shows the home screen of a phone while the app is in the background. A tap on the icon brings the app back. */
export async function openHomeScreen(): Promise<SystemLayer<void>> {
  const { appName } = await packageInfo.getPackageInfo()
  const time = new Date().toLocaleTimeString(undefined, { hour: '2-digit', minute: '2-digit' })
  return openLayer(
    say('Home screen', '主屏幕'),
    (close) => [
      element(
        'div',
        { className: 'home' },
        element('time', { textContent: time }),
        element('button', { className: 'app', onclick: () => close() }, appIcon(), appName),
      ),
    ],
    true,
  )
}

/** Shows that the app has closed itself. A tap on the icon starts it anew. */
export async function openClosedScreen(): Promise<void> {
  const { appName } = await packageInfo.getPackageInfo()
  openLayer(
    say('The app is closed', '应用已关闭'),
    () => [
      element(
        'div',
        { className: 'home' },
        element('p', { textContent: say('The app is closed', '应用已关闭') }),
        element('button', { className: 'app', onclick: () => location.reload() }, appIcon(), appName),
      ),
    ],
    true,
  )
}
