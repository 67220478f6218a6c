// Adds code and permissions to the project of the phone's shell for which Capacitor has no settings. Capacitor runs
// this script after `cap add` and after each `cap sync`.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs'

/**
 * Inserts a text before another one. A file that already contains the mark stays as it is. So a developer may change
 * what was inserted.
 */
function insert(file, { mark, before, text }) {
  const content = readFileSync(file, 'utf8')
  if (content.includes(mark)) return
  if (!content.includes(before)) throw new Error(`${file} has no "${before}". Add this by hand:\n${text}`)
  writeFileSync(
    file,
    content.replace(before, () => text + before),
  )
}

function completeAndroid() {
  const manifest = 'android/app/src/main/AndroidManifest.xml'
  for (const permission of ['CAMERA', 'VIBRATE']) {
    const mark = `android.permission.${permission}`
    insert(manifest, {
      mark,
      before: '</manifest>',
      text: `    <uses-permission android:name="${mark}" />\n`,
    })
  }
  // Without this, app stores would not offer the app to phones and tablets without a camera.
  insert(manifest, {
    mark: 'android.hardware.camera',
    before: '</manifest>',
    text: '    <uses-feature android:name="android.hardware.camera" android:required="false" />\n',
  })
  // The folder of this file is named after the app's id, which a release may change.
  const code = 'android/app/src/main/java'
  const activity = readdirSync(code, { recursive: true }).find((file) => file.endsWith('MainActivity.java'))
  insert(`${code}/${activity}`, {
    mark: 'setMinimumFontSize',
    before: '    @Override\n    protected void onCreate',
    text: `    /** By default, the web view enlarges texts below 8 pixels. The app has texts of 6 pixels. */
    @Override
    protected void load() {
        super.load();
        getBridge().getWebView().getSettings().setMinimumFontSize(1);
        getBridge().getWebView().getSettings().setMinimumLogicalFontSize(1);
    }

`,
  })
}

const viewController = `/// The shell keeps no cookies, since it would add them to the app's requests. The app has its own.
/// Plugins only listen to the app's own page, and not to the web pages that it shows in frames.
class AppViewController: CAPBridgeViewController {
    override func capacitorDidLoad() {
        HTTPCookieStorage.shared.cookieAcceptPolicy = .never
        guard let webView = webView, let plugins = webView.navigationDelegate as? WKScriptMessageHandler else { return }
        let controller = webView.configuration.userContentController
        controller.removeScriptMessageHandler(forName: "bridge")
        controller.add(MainFrameMessages(plugins), name: "bridge")
    }
}

class MainFrameMessages: NSObject, WKScriptMessageHandler {
    private weak var receiver: WKScriptMessageHandler?

    init(_ receiver: WKScriptMessageHandler) {
        self.receiver = receiver
        super.init()
    }

    func userContentController(_ controller: WKUserContentController, didReceive message: WKScriptMessage) {
        if message.frameInfo.isMainFrame {
            receiver?.userContentController(controller, didReceive: message)
        }
    }
}

`

function completeIphone() {
  const reasons = {
    NSCameraUsageDescription: '用于扫描二维码和拍摄头像',
    NSPhotoLibraryAddUsageDescription: '用于将图片保存到相册',
  }
  for (const [mark, reason] of Object.entries(reasons)) {
    const text = `\t<key>${mark}</key>\n\t<string>${reason}</string>\n`
    insert('ios/App/App/Info.plist', { mark, before: '</dict>\n</plist>', text })
  }
  const view = 'ios/App/App/CapacitorView.swift'
  insert(view, { mark: 'import WebKit', before: 'import Capacitor', text: 'import WebKit\n' })
  insert(view, {
    mark: 'class AppViewController',
    before: 'public struct CapacitorView',
    text: viewController,
  })
  const content = readFileSync(view, 'utf8')
  writeFileSync(view, content.replace(' CAPBridgeViewController()', ' AppViewController()'))
}

if (process.env.CAPACITOR_PLATFORM_NAME === 'android') completeAndroid()
if (process.env.CAPACITOR_PLATFORM_NAME === 'ios') completeIphone()
