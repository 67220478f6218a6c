import { Failure, Success } from '#/framework/vq/result.ts'
import { wait } from '#/framework/vq/wait.ts'
import buttons from '#/ui/theme/button.module.css'
import { ConfirmDialog } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { showLoadingUntil } from '#/ui/view_kit/prompt/show_loading_until.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { showGenerallyBottomModalPopup } from '#/ui/view_kit/sheet/generally_bottom_modal_popup.tsx'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'
import styles from './prompts.module.css'

const rounds = Array.from({ length: 38 }, (_, index) => ({
  title: `第 ${index + 1} 轮`,
  value: index + 1,
  isSelected: index === 29,
}))
const languages = [
  { title: '简体中文', value: 'zh_CN', isSelected: true },
  { title: '繁體中文', value: 'zh_HK' },
]

export default function Prompts() {
  const { show, showMessage, showResultMessage } = usePrompt()
  const examples = {
    Question: async () => {
      show(await ConfirmDialog.simple('清空后无法恢复，确定要清空吗？', { title: '清空历史记录' }))
    },
    'Long text': () => ConfirmDialog.simple('赛事时间以官方公布为准。\n'.repeat(40), { isHasCancel: false }),
    Alert: () => show('not shown', { alert: '关注数量已达上限' }),
    Toast: () => show('已复制到剪贴板'),
    Success: () => showResultMessage(new Success(), { successMessage: '已关注' }),
    Failure: () => showMessage(new Failure({ message: '网络连接失败，请稍后再试' })),
    Loading: () => showLoadingUntil(wait(2000)),
    Choice: async () => show(await showGenerallyBottomModalPopup(languages)),
    'Long choice': async () => show(`${await showGenerallyBottomModalPopup(rounds)}`),
    'Free sheet': () =>
      showModalPopup(
        (close) => (
          <div className={styles.sheet}>
            <h2>解锁专家文章</h2>
            <input aria-label="优惠码" placeholder="优惠码" />
            <button type="button" className={buttons.filled} onClick={() => close()}>
              确定
            </button>
          </div>
        ),
        { borderRadius: 10 },
      ),
  }
  return (
    <div className={styles.examples}>
      {Object.entries(examples).map(([name, open]) => (
        <button key={name} type="button" className={buttons.outlined} onClick={() => void open()}>
          {name}
        </button>
      ))}
    </div>
  )
}
