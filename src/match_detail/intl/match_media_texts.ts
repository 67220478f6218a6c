import { defineTexts } from '#/core/intl/texts.ts'

/** The names of the buttons on a match's animation and video. */
export const matchMediaTexts = defineTexts({
  zh_CN: {
    animationKind: '动画类型',
    videoControls: '视频控制栏',
    mute: '静音',
    pin: '固定视频',
    fullScreen: '全屏',
  },
  zh_HK: {
    animationKind: '動畫類型',
    videoControls: '影片控制列',
    mute: '靜音',
    pin: '固定影片',
    fullScreen: '全螢幕',
  },
  en: {
    animationKind: 'Kind of animation',
    videoControls: 'Video controls',
    mute: 'Mute',
    pin: 'Pin the video',
    fullScreen: 'Full screen',
  },
})
