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

/**
 * Replaces what the pattern finds. It has to find the new text too, because the script runs again. `advice` says what to
 * set by hand if a later version of the project has nothing like it.
 */
function replace(file, pattern, text, advice = text) {
  const content = readFileSync(file, 'utf8')
  if (content.search(pattern) < 0) throw new Error(`${file} has no ${pattern}. Set this by hand:\n${advice}`)
  writeFileSync(file, content.replace(pattern, text))
}

/** The app asks the servers for its settings by this version. */
const { version } = JSON.parse(readFileSync('package.json', 'utf8'))
/**
 * App stores want a higher number for each upload: 1.2.3 begins with 1020300. For further uploads of the same version, it
 * is raised by hand and stays.
 */
const build = version.split('.').reduce((sum, part) => sum * 100 + Number(part), 0) * 100
if (Number.isNaN(build)) throw new Error('The version in package.json may only have numbers and dots.')
const raise = (number) => Math.max(number, build)

function completeAndroid() {
  replace('android/app/build.gradle', /(?<=versionCode (= )?)\d+/, raise, `versionCode ${build}`)
  replace('android/app/build.gradle', /versionName .*/, `versionName "${version}"`)

  // Newer versions of Android's build may refuse the old name of this setting, which only one plugin still uses. A later
  // version of the plugin may no longer do so.
  const plugin = 'node_modules/@aparajita/capacitor-secure-storage/android/build.gradle'
  writeFileSync(plugin, readFileSync(plugin, 'utf8').replace('compileSdkVersion =', 'compileSdk ='))

  const manifest = 'android/app/src/main/AndroidManifest.xml'
  // Without ACCESS_NETWORK_STATE, the web view doesn't notice that the network is gone or back.
  for (const permission of ['ACCESS_NETWORK_STATE', 'CAMERA']) {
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
    mark: 'void load()',
    before: '    @Override\n    protected void onCreate',
    text: activityMethods,
  })
}

const activityMethods = `    @Override
    protected void load() {
        super.load();
        // By default, the web view enlarges texts below 8 pixels. The app has texts of 6 pixels.
        getBridge().getWebView().getSettings().setMinimumFontSize(1);
        getBridge().getWebView().getSettings().setMinimumLogicalFontSize(1);
        chooseHighestRefreshRate();
    }

    /** Some phones draw an app at 60 Hz unless it asks for more. */
    private void chooseHighestRefreshRate() {
        var display = getWindowManager().getDefaultDisplay();
        var current = display.getMode();
        var fastest = current;
        for (var mode : display.getSupportedModes()) {
            if (mode.getPhysicalWidth() == current.getPhysicalWidth()
                    && mode.getPhysicalHeight() == current.getPhysicalHeight()
                    && mode.getRefreshRate() > fastest.getRefreshRate()) {
                fastest = mode;
            }
        }
        var attributes = getWindow().getAttributes();
        attributes.preferredDisplayModeId = fastest.getModeId();
        getWindow().setAttributes(attributes);
    }

`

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

/**
 * The App Store refuses apps that don't give their reasons for using certain functions of the phone. The plugins for
 * preferences and files use these two.
 */
const privacyManifest = {
  name: 'PrivacyInfo.xcprivacy',
  text: `<?xml version="1.0" encoding="UTF-8"?>
<!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
<plist version="1.0">
<dict>
	<key>NSPrivacyAccessedAPITypes</key>
	<array>
		<dict>
			<key>NSPrivacyAccessedAPIType</key>
			<string>NSPrivacyAccessedAPICategoryUserDefaults</string>
			<key>NSPrivacyAccessedAPITypeReasons</key>
			<array>
				<string>CA92.1</string>
			</array>
		</dict>
		<dict>
			<key>NSPrivacyAccessedAPIType</key>
			<string>NSPrivacyAccessedAPICategoryFileTimestamp</string>
			<key>NSPrivacyAccessedAPITypeReasons</key>
			<array>
				<string>C617.1</string>
			</array>
		</dict>
	</array>
</dict>
</plist>
`,
}

function completeIphone() {
  const project = 'ios/App/App.xcodeproj/project.pbxproj'
  replace(project, /(?<=CURRENT_PROJECT_VERSION = )\d+/g, raise, `CURRENT_PROJECT_VERSION = ${build};`)
  replace(project, /MARKETING_VERSION = .*;/g, `MARKETING_VERSION = ${version};`)
  // iPads then run it as an app for iPhones. Support for them can be added in a later version, but never taken back.
  replace(project, /TARGETED_DEVICE_FAMILY = .*;/g, 'TARGETED_DEVICE_FAMILY = 1;')
  // Older systems lack functions that the app needs.
  replace(project, /IPHONEOS_DEPLOYMENT_TARGET = .*;/g, 'IPHONEOS_DEPLOYMENT_TARGET = 17.5;')
  // Capacitor takes this number from the project, but has done so before the line above changed it.
  replace('ios/App/CapApp-SPM/Package.swift', /\.iOS\(.*?\)/, '.iOS(.v17)')

  if (!readFileSync(project, 'utf8').includes(privacyManifest.name)) {
    writeFileSync(`ios/App/App/${privacyManifest.name}`, privacyManifest.text)
    // The project names each file in four places. The new file follows an existing one there, and has ids of its own.
    const addBeside = (line) => {
      const copy = line.replaceAll('config.xml', privacyManifest.name)
      return line + copy.replace(/\b\w(?=\w{23}\b)/g, 'A')
    }
    replace(project, /.*config\.xml.*\n/g, addBeside, `Add ${privacyManifest.name} to the app in Xcode.`)
  }

  const entries = {
    NSCameraUsageDescription: '<string>用于扫描二维码和拍摄头像</string>',
    NSPhotoLibraryAddUsageDescription: '<string>用于将图片保存到相册</string>',
    // The app only saves pictures. But its plugin could also read them, and then the App Store demands a reason.
    NSPhotoLibraryUsageDescription: '<string>用于将图片保存到相册</string>',
    // Without these, the phone's own camera and menus are in English within the app, whatever its language is.
    CFBundleLocalizations:
      '<array><string>zh-Hans</string><string>zh-Hant</string><string>en</string></array>',
  }
  for (const [mark, value] of Object.entries(entries)) {
    const text = `\t<key>${mark}</key>\n\t${value}\n`
    insert('ios/App/App/Info.plist', { mark, before: '</dict>\n</plist>', text })
  }
  const view = 'ios/App/App/CapacitorView.swift'
  insert(view, { mark: 'import WebKit', before: 'import Capacitor', text: 'import WebKit\n' })
  insert(view, {
    mark: 'class AppViewController',
    before: 'public struct CapacitorView',
    text: viewController,
  })
  replace(view, /(CAPBridge|App)ViewController\(\)/, 'AppViewController()')
}

if (process.env.CAPACITOR_PLATFORM_NAME === 'android') completeAndroid()
if (process.env.CAPACITOR_PLATFORM_NAME === 'ios') completeIphone()
