interface ImportMetaEnv {
  readonly VITE_APP_DOMAIN: string
  readonly VITE_HOST_OVERRIDE: string
  readonly VITE_SERVER_MAP_URL: string
  readonly VITE_RSA_PUBLIC_KEY: string
  readonly VITE_REQUEST_SALT: string
  readonly VITE_CHAT_KEY: string
  readonly VITE_XOR_KEY: string
  readonly VITE_VISITOR_SUFFIX: string
  readonly VITE_USER_AGENT_PRODUCT: string
  readonly VITE_TRUSTED_WEB_HOSTS: string
  readonly VITE_PROMOTION_URL: string
  readonly VITE_WECHAT_APP_ID: string
  readonly VITE_QQ_APP_ID: string
  readonly VITE_WEIBO_APP_ID: string
  readonly VITE_WEIBO_REDIRECT_URL: string
  readonly VITE_ONE_CLICK_APP_ID: string
  readonly VITE_PUSH_APP_ID: string
  readonly VITE_ANALYTICS_APP_ID: string
  readonly VITE_TAKU_APP_ID: string
  readonly VITE_TAKU_APP_KEY: string
  readonly VITE_TAKU_SPLASH_ID: string
  readonly VITE_TAKU_NATIVE_ID: string
  readonly VITE_LINGYE_APP_ID: string
  readonly VITE_LINGYE_SPLASH_ID: string
  /** The shop that a build is for; only the browser reads it here, a package carries its own. */
  readonly VITE_CHANNEL?: string
}
