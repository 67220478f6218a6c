import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDeChatRoomActionReport: '举报',
  maDeChatRoomCheer: '加油',
  maDeChatRoomCreatorLabel: '主播',
  maDeChatRoomInputHint: '跟大家聊聊',
  maDeChatRoomListCollapsed: '收起',
  maDeChatRoomSend: '发送',
  maDeChatRoomShop: '橱窗',
  maDeChatRoomUserEnterTips: '进入聊天室',
  maDeChatRoomWindowFollowButton: '关注',
  maDeChatRoomWindowFollowedButton: '已关注',
}

/** The texts of the chat rooms. */
export const matchChatTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDeChatRoomActionReport: '舉報',
    maDeChatRoomCheer: '加油',
    maDeChatRoomCreatorLabel: '主播',
    maDeChatRoomInputHint: '跟大家聊聊',
    maDeChatRoomListCollapsed: '收起',
    maDeChatRoomSend: '發送',
    maDeChatRoomShop: '櫥窗',
    maDeChatRoomUserEnterTips: '進入聊天室',
    maDeChatRoomWindowFollowButton: '關注',
    maDeChatRoomWindowFollowedButton: '已關注',
  },
  en: simplified,
})
