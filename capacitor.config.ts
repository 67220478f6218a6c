/**
 * What the phone's shell is told of the app. These have no setting, and belong into the projects that `cap add` makes:
 * - Android: the web view enlarges text below 8 pixels, and the app's goes down to 6. `setMinimumFontSize` and
 *   `setMinimumLogicalFontSize` change that.
 * - Android: the permission `VIBRATE`.
 * - iPhones: `NSCameraUsageDescription`, and `HTTPCookieStorage.shared.cookieAcceptPolicy = .never`, or requests carry
 *   the shell's cookies beside the app's own.
 */
export default {
  appId: 'example.kairon.app',
  appName: 'Kairon',
  webDir: 'dist',
  // A debug build would write down every call of a plugin, and so the user's token.
  loggingBehavior: 'none',
  // Native views, such as videos, lie under the page.
  backgroundColor: '#00000000',
  plugins: {
    // The app keeps its own cookies. A plugin that is merely not enabled still adds the web view's to each request.
    CapacitorCookies: { disabled: true },
    SystemBars: { initialViewportFitValueHint: 'cover' },
  },
}
