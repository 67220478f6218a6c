/*
 * Holds the texts for announcing and downloading an update, with the same five keys for each of
 * three locales. The crown language needs no entry, because its messages use zh_CN.
 */
import { defineTexts } from '#/core/intl/texts.ts'

export const appUpdateTexts = defineTexts({
  zh_CN: {
    appDownloadFail: '应用下载失败',
    appDownloading: '正在下载中',
    appHasNewVersionTitle: '客户端版本更新啦!',
    updateDialogConfig: '马上更新',
    close: '关闭',
  },
  zh_HK: {
    appDownloadFail: '應用下載失敗',
    appDownloading: '正在下載中',
    appHasNewVersionTitle: '客户端版本更新啦!',
    updateDialogConfig: '馬上更新',
    close: '關閉',
  },
  en: {
    appDownloadFail: '应用下载失败',
    appDownloading: '正在下载中',
    appHasNewVersionTitle: '客户端版本更新啦!',
    updateDialogConfig: '马上更新',
    close: 'Close',
  },
})
