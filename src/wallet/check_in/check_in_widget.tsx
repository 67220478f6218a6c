/*
 * Loads the calendar through a CheckInBloc and shows the streak, the first prize, the month and
 * the button. A tap runs the bloc's checkIn, which also loads the calendar again, and the new
 * calendar decides whether the button stays disabled. The result of the tap itself goes only to a
 * message or to the success dialog. If the calendar is not for the phone's month, a notice with a
 * retry replaces all of this.
 */
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { EmptyFailure } from '#/framework/vq/empty_state.ts'
import { InProgress } from '#/framework/vq/progress.ts'
import { Failure } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useOneAtATime } from '#/framework/vq/use_one_at_a_time.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { HtmlView } from '#/ui/view_kit/html/html_view.tsx'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { showLoadingUntil } from '#/ui/view_kit/prompt/show_loading_until.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { CheckInBloc } from '#/wallet/check_in/check_in_bloc.ts'
import { CheckInCalendarWidget } from '#/wallet/check_in/check_in_calendar_widget.tsx'
import type { CheckInCalendarModel } from '#/wallet/check_in/check_in_models.ts'
import { CheckInSuccessDialog } from '#/wallet/check_in/check_in_success_dialog.tsx'
import { checkInTexts } from '#/wallet/intl/check_in_texts.ts'
import { IWalletService } from '#/wallet/service/wallet_service.ts'
import styles from './check_in_widget.module.css'

/** The check-in for one day. Build it anew when the day changes. */
export function CheckInWidget({ today }: { today: Date }) {
  const texts = useTexts(checkInTexts)
  // The bloc keeps the day it was built with. A widget that lived past midnight would go on
  // looking for yesterday, which the key on the page prevents.
  const bloc = useBloc(
    (it) => new CheckInBloc(it.getRequired(IWalletService), it.getRequired(IUserLoginManager), today),
  )
  // The calendar's dates have no month, so one from another month would mark the wrong days. On 1
  // May an April calendar with the date 1 would make today look checked in. Date counts months
  // from 0, the model from 1.
  const isThisMonth = ({ year, month }: CheckInCalendarModel) =>
    year === today.getFullYear() && month === today.getMonth() + 1
  // The list of prizes may be empty. Its first entry is then undefined and the prize is left out.
  return (
    <ContentView bloc={bloc}>
      {(calendar, reload) =>
        isThisMonth(calendar) ? (
          <div className={styles.content}>
            <Streak days={calendar.keepCheckInDays} />
            {calendar.prizes[0] && (
              <HtmlView html={calendar.prizes[0].prizeDesc} writtenBy="server" className={styles.prize} />
            )}
            <CheckInCalendarWidget today={today} dates={calendar.dates} />
            <CheckInButton bloc={bloc} isDone={bloc.isCheckedIn(calendar)} />
          </div>
        ) : (
          <EmptyLayout state={new EmptyFailure(texts.meCheckInDateIncorrect)} onRetry={reload} />
        )
      }
    </ContentView>
  )
}

function Streak({ days }: { days: number }) {
  const texts = useTexts(checkInTexts)
  return (
    <p className={styles.streak}>
      <span>{texts.meCheckInContinuous}</span>
      <b>{days}</b>
      <small>{texts.meCheckInDayUnit}</small>
    </p>
  )
}

function CheckInButton({ bloc, isDone }: { bloc: CheckInBloc; isDone: boolean }) {
  const texts = useTexts(checkInTexts)
  const { showMessage } = usePrompt()
  const router = useRouter()
  // During a load isDone may still come from the old calendar, so the button waits for the new
  // one.
  const isLoading = useSubject(bloc.contentProgress) instanceof InProgress

  // The bloc starts to load only after the server has answered, so isLoading does not cover the
  // wait for the check-in. Holding back further taps during that time is left to useOneAtATime.
  const checkIn = useOneAtATime(async () => {
    const right = await showLoadingUntil(bloc.checkIn())
    // A lost answer that the calendar has made good is a success by now, with an empty reward, and
    // opens the dialog like any other.
    if (right instanceof Failure) showMessage(right)
    else void router.showLayer(() => <CheckInSuccessDialog right={right.data} />)
  })
  return (
    <button type="button" className={styles.button} disabled={isDone || isLoading} onClick={checkIn}>
      {texts.meCheckInButton}
    </button>
  )
}
