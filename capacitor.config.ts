/** The settings of the phone's shell. `scripts/complete_phone_project.mjs` adds what has no setting here. */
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
