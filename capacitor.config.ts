/** The settings of the phone's shell. `scripts/complete_phone_project.mjs` adds what Capacitor has no settings for. */
export default {
  appId: 'example.kairon.app',
  appName: 'Kairon',
  webDir: 'dist',
  // By default, a debug build logs every call of a plugin, which includes the user's token.
  loggingBehavior: 'none',
  // The page is transparent, because native views such as videos lie under it.
  backgroundColor: '#00000000',
  plugins: {
    // The app keeps its own cookies. Without this line, the plugin adds those of the web view to each request.
    CapacitorCookies: { disabled: true },
    SystemBars: { initialViewportFitValueHint: 'cover' },
  },
}
