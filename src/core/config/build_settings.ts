// `import.meta.env` must be written exactly like this, because Vite replaces this very text by the settings.
const env = import.meta.env

/** The settings that are fixed when the app is built. `.env` has the values for the local servers. */
export const buildSettings = {
  isDevelopment: env.DEV,
  appDomain: env.VITE_APP_DOMAIN,
  /** The address of the local servers. "{type}" stands for the name of a host type. Empty in a release. */
  hostOverride: env.VITE_HOST_OVERRIDE,
  serverMapUrl: env.VITE_SERVER_MAP_URL,
  rsaPublicKey: env.VITE_RSA_PUBLIC_KEY.replaceAll('\\n', '\n'),
  requestSalt: env.VITE_REQUEST_SALT,
  chatKey: env.VITE_CHAT_KEY,
  xorKey: env.VITE_XOR_KEY,
  visitorSuffix: env.VITE_VISITOR_SUFFIX,
  userAgentProduct: env.VITE_USER_AGENT_PRODUCT,
  debugCode: env.VITE_DEBUG_CODE,
  promotionUrl: env.VITE_PROMOTION_URL,
  trustedWebHosts: env.VITE_TRUSTED_WEB_HOSTS.split(',').filter(Boolean),
  wechatAppId: env.VITE_WECHAT_APP_ID,
  qqAppId: env.VITE_QQ_APP_ID,
  weiboAppId: env.VITE_WEIBO_APP_ID,
  weiboRedirectUrl: env.VITE_WEIBO_REDIRECT_URL,
  oneClickAppId: env.VITE_ONE_CLICK_APP_ID,
  pushAppId: env.VITE_PUSH_APP_ID,
  analyticsAppId: env.VITE_ANALYTICS_APP_ID,
  takuAppId: env.VITE_TAKU_APP_ID,
  takuAppKey: env.VITE_TAKU_APP_KEY,
  takuSplashId: env.VITE_TAKU_SPLASH_ID,
  takuNativeId: env.VITE_TAKU_NATIVE_ID,
  lingyeAppId: env.VITE_LINGYE_APP_ID,
  lingyeSplashId: env.VITE_LINGYE_SPLASH_ID,
}
