/*
 * Lets the user stick, mute and clear one sender. The page creates the bloc, and `Settings` draws
 * the switches from the loaded details. A tap runs through `useChange` to the bloc, whose new
 * content moves the switch, so no switch keeps a value of its own. The sender's card on top opens
 * the sender's link if there is one.
 */
import { ChevronRight } from 'lucide-react'
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import type { Result } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { messageTexts } from '#/message/intl/message_texts.ts'
import type { SenderDetailModel } from '#/message/model/message_models.ts'
import { ISenderMessageSettingChanges } from '#/message/model/sender_message_setting_change_model.ts'
import type { SenderMessageSetting } from '#/message/routes.ts'
import { hasLink, openSentLink } from '#/message/sender/open_sent_link.ts'
import { SenderMessageSettingBloc } from '#/message/sender/sender_message_setting_bloc.ts'
import { IMessageRemoteService } from '#/message/service/message_remote_service.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import { useTellOutcome } from '#/ui/view_kit/prompt/use_tell_outcome.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { Remark } from '#/ui/view_kit/setting/setting_row.tsx'
import { SwitchRow } from '#/ui/view_kit/setting/switch_row.tsx'
import styles from './sender_message_setting_page.module.css'

export function SenderMessageSettingPage({ channelId }: ArgumentsOf<typeof SenderMessageSetting>) {
  const texts = useTexts(messageTexts)
  // The subject passed in here is the one that the message list of the channel and the sender list
  // listen to.
  const bloc = useBloc(
    (it) =>
      new SenderMessageSettingBloc(
        channelId,
        it.getRequired(IMessageRemoteService),
        it.getRequired(ISenderMessageSettingChanges),
      ),
  )
  return (
    <PageFrame title={texts.msgSettingPageTitle}>
      <ContentView bloc={bloc} isFixed>
        {(sender) => <Settings bloc={bloc} sender={sender} />}
      </ContentView>
    </PageFrame>
  )
}

/**
 * Rendered with loaded details, so `sender` is always there. The stick row appears if the details
 * ask for it, and the row against disturbing is left out for an official sender.
 */
function Settings({ bloc, sender }: { bloc: SenderMessageSettingBloc; sender: SenderDetailModel }) {
  const texts = useTexts(messageTexts)
  // Each setting has its own `useChange`, so a running request makes its own control busy while
  // the others stay usable.
  const stick = useChange((isStick: boolean) => bloc.setIsStick(isStick))
  const noDisturbing = useChange((isNoDisturbing: boolean) => bloc.setIsNoDisturbing(isNoDisturbing))
  const clearing = useChange(() => bloc.clearAllMessage())

  // Clearing can't be taken back from this page, so it asks first. Any answer other than `confirm`
  // ends here without a request.
  async function clear() {
    const answer = await ConfirmDialog.simple(texts.msgSettingClearMessageAlertTips)
    if (answer === ConfirmDialogResult.confirm) await clearing.start()
  }
  // The switch values come from `sender` and not from the tapped value. After a refusal the
  // content is unchanged, and the switch stays where it was.
  return (
    <>
      <SenderCard sender={sender} />
      <div className={styles.switches}>
        {sender.isShowTopButton && (
          <SwitchRow
            title={texts.msgSettingStickLabel}
            value={sender.isTop}
            onChanged={stick.start}
            isBusy={stick.isBusy}
          />
        )}
        {!sender.isOfficial && (
          <SwitchRow
            title={texts.msgSettingNoDisturbingLabel}
            titleTail={<Remark>{texts.msgSettingNoDisturbingSubLabel}</Remark>}
            value={sender.isLone}
            onChanged={noDisturbing.start}
            isBusy={noDisturbing.isBusy}
          />
        )}
      </div>
      <button
        type="button"
        className={styles.clear}
        disabled={clearing.isBusy}
        aria-busy={clearing.isBusy}
        onClick={() => void clear()}
      >
        {clearing.isBusy ? <Spinner size={16} /> : texts.msgSettingClearAllMessageButton}
      </button>
    </>
  )
}

/**
 * For a setting that the server has to accept. `isBusy` is true until it has answered. Then the user is told its
 * answer.
 */
function useChange<A extends unknown[]>(request: (...values: A) => Promise<Result>) {
  const [isBusy, setIsBusy] = useState(false)
  const tellOutcome = useTellOutcome()
  // `start` takes the same arguments as `request`, so a switch can hand its new value straight to
  // it, and the clear button calls it with none.
  return {
    isBusy,
    async start(...values: A): Promise<void> {
      // Set before the request starts, so the control is busy for the whole wait.
      setIsBusy(true)
      // A failure arrives here as a `Result` like a success does, so one call tells the user about
      // both.
      tellOutcome(await request(...values))
      setIsBusy(false)
    },
  }
}

function SenderCard({ sender }: { sender: SenderDetailModel }) {
  const { senderHeaderPic, senderName, profile } = sender
  // Built once for both forms below. It uses spans because a button may not contain block elements
  // such as `div`.
  const content = (
    <>
      <UserPicture path={senderHeaderPic} size={48} corner={6} />
      <span className={styles.about}>
        <span className={styles.name}>{senderName}</span>
        {profile}
      </span>
    </>
  )
  // Without a link the card is plain content. A button that does nothing would still take the
  // focus and be read out as a control.
  if (!hasLink(sender)) return <div className={styles.sender}>{content}</div>
  return (
    <button type="button" className={styles.sender} onClick={() => openSentLink(sender)}>
      {content}
      <ChevronRight size={16} className={styles.arrow} />
    </button>
  )
}
