/*
 * Demonstrates toasts, dialogs, bottom sheets and loading blocks, each opened by a button. The
 * exported record maps a name to a usage text and an Example component, and most Examples only
 * hand a set of actions to Openers. Openers starts an action on a click and discards what it
 * returns, so an action that needs the answer of a sheet has to await it itself. A layer is built
 * by a function that receives `close`, and its content uses that to end the layer.
 */
import { Failure, Success } from '#/framework/vq/result.ts'
import { wait } from '#/framework/vq/wait.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import styles from '#/ui/gallery/example.module.css'
import type { Section } from '#/ui/gallery/section.ts'
import buttons from '#/ui/theme/button.module.css'
import controls from '#/ui/theme/control.module.css'
import { ProgressButton } from '#/ui/view_kit/button/progress_button.tsx'
import { ConfirmDialog, Dialog } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { showLoadingUnlessLeft, showLoadingUntil } from '#/ui/view_kit/prompt/show_loading_until.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { showGenerallyBottomModalPopup } from '#/ui/view_kit/sheet/generally_bottom_modal_popup.tsx'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'

/**
 * Titles and values count from 1 while the index counts from 0, so index 29 preselects 第 30 轮,
 * whose value is the string "30". The list is long enough to show how a sheet deals with many
 * choices.
 */
const rounds = Array.from({ length: 38 }, (_, index) => ({
  title: `第 ${index + 1} 轮`,
  value: `${index + 1}`,
  isSelected: index === 29,
}))
const languages = [
  { title: '简体中文', value: 'zh_CN', isSelected: true },
  { title: '繁體中文', value: 'zh_HK' },
]

/** A button for each action. The name of the action is its text. */
const Openers = ({ actions }: { actions: Readonly<Record<string, () => unknown>> }) => (
  <div className={styles.row}>
    {Object.entries(actions).map(([name, open]) => (
      <button key={name} type="button" className={buttons.outlined} onClick={() => void open()}>
        {name}
      </button>
    ))}
  </div>
)

const dialogSection: Section = {
  usePrompt: {
    use: 'Shows how something went, in a toast that disappears by itself.',
    Example: () => {
      // Hooks may only run while a component renders, so the functions are fetched here and the
      // click handlers merely call them later.
      const { show, showMessage, showResultMessage } = usePrompt()
      return (
        <Openers
          actions={{
            show: () => show('已复制到剪贴板'),
            alert: () => show('not shown', { alert: '关注数量已达上限' }),
            showMessage: () => showMessage(new Failure({ message: '网络连接失败，请稍后再试' })),
            // This Success is built without a message, so the text for the toast comes with the
            // call.
            showResultMessage: () => showResultMessage(new Success(), { successMessage: '已关注' }),
          }}
        />
      )
    },
  },
  ConfirmDialog: {
    use: 'A question that must be answered, or news that must be read.',
    Example: () => (
      <Openers
        actions={{
          问题: () => ConfirmDialog.simple('清空后无法恢复，确定要清空吗？', { title: '清空历史记录' }),
          // Forty lines, each with its own line break, to try a text that is taller than the usual
          // dialog. It is news and not a question, so the cancel button is switched off.
          长文: () => ConfirmDialog.simple('赛事时间以官方公布为准。\n'.repeat(40), { isHasCancel: false }),
        }}
      />
    ),
  },
  Dialog: {
    use: 'For a question whose answer is sent to a server. The dialog stays open and shows a spinner.',
    Example: () => (
      <Openers
        actions={{
          // `isBusy` is constant here, so the dialog stays in its sending state for as long as it
          // is open. Confirming does nothing, and cancelling calls `close` without a value. Where
          // something is really sent, `isBusy` has to come from state that changes when the answer
          // arrives.
          发送中: () =>
            router.showLayer((close) => (
              <Dialog
                title="修改简介"
                content="看球三十年"
                close={close}
                isBusy
                onConfirm={() => {}}
                onCancelClick={() => close()}
              />
            )),
        }}
      />
    ),
  },
  showGenerallyBottomModalPopup: {
    use: 'One of several choices, in a sheet at the bottom.',
    Example: () => {
      const { show } = usePrompt()
      return (
        <Openers
          actions={{
            // The toast has to wait for the sheet: without `await`, `show` would get a promise and
            // not the result. Whatever the sheet resolves to is passed on as it is.
            语言: async () => show(await showGenerallyBottomModalPopup(languages)),
            轮次: async () => show(await showGenerallyBottomModalPopup(rounds)),
          }}
        />
      )
    },
  },
  showModalPopup: {
    use: 'Anything else in a sheet at the bottom: a small form, a detail.',
    Example: () => (
      <Openers
        actions={{
          // The promise resolves to the function `close` itself, not to the result of calling it.
          // After one second ProgressButton thus receives the function as the outcome of its work,
          // and nothing in this sheet calls it directly.
          优惠码: () =>
            showModalPopup(
              (close) => (
                <div className={styles.text}>
                  <input className={controls.input} aria-label="优惠码" placeholder="优惠码" />
                  <ProgressButton onPressed={() => wait(1000).then(() => close)}>确定</ProgressButton>
                </div>
              ),
              { borderRadius: 10 },
            ),
        }}
      />
    ),
  },
  showLoadingUntil: {
    use: 'Blocks all taps during a short operation that leads to another screen.',
    // The wait is created inside the handler, so every tap starts a fresh one. A promise made
    // during rendering would already be running, or over, by the time of the tap.
    Example: () => <Openers actions={{ '2 秒': () => showLoadingUntil(wait(2000)) }} />,
  },
  showLoadingUnlessLeft: {
    use: 'The same for an operation that only reads something: “back” ends the wait.',
    // The longer wait leaves time to go back before it ends.
    Example: () => <Openers actions={{ '5 秒': () => showLoadingUnlessLeft(wait(5000)) }} />,
  },
}
export default dialogSection
