/*
 * Holds the labels of the proxy settings in simplified Chinese, traditional Chinese and English.
 * The three languages share the same keys, so a new text belongs in all of them. The test of the
 * settings page finds its switch and button by the zh_CN wording and has to follow when that
 * changes.
 */
import { defineTexts } from '#/core/intl/texts.ts'

export const settingTexts = defineTexts({
  zh_CN: {
    clean: '清空',
    customHttpProxyInputHint: '格式：192.168.10.60:8888',
    forceHttpRequest: '强制使用 HTTP 请求',
    forceHttpRequestWarning: '开启后请求不再加密，登录凭证、密码等信息会以明文发送，可能被他人截获。',
    httpProxy: '代理',
    httpProxySetting: '代理设置',
    setting: '设置',
    useSystemHttpProxy: '使用系统代理',
  },
  zh_HK: {
    clean: '清空',
    customHttpProxyInputHint: '格式：192.168.10.60:8888',
    forceHttpRequest: '強制使用 HTTP 請求',
    forceHttpRequestWarning: '開啟後請求不再加密，登入憑證、密碼等資料會以明文傳送，可能被他人截獲。',
    httpProxy: '代理',
    httpProxySetting: '代理設置',
    setting: '設置',
    useSystemHttpProxy: '使用系統代理',
  },
  en: {
    clean: 'clean',
    customHttpProxyInputHint: 'format : 192.168.10.60:8888',
    forceHttpRequest: 'Force HTTP Requests',
    forceHttpRequestWarning:
      'While on, requests are not encrypted: your login token and passwords are sent in the clear, and others may read them.',
    httpProxy: 'proxy',
    httpProxySetting: 'Proxy Setting',
    setting: 'setting',
    useSystemHttpProxy: 'Use System Http Proxy',
  },
})
