import { format } from 'date-fns'
import { ForUsers } from '#/account/view/for_users.tsx'
import { IAppService } from '#/core/contract/app_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { PagingBloc } from '#/framework/vq_rx_bloc/paging_bloc.ts'
import { rowTexts } from '#/guess/intl/row_texts.ts'
import type { GuessInfoModel } from '#/guess/model/prediction_models.ts'
import { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import { PredictionRow } from '#/guess/view/prediction_rows.tsx'
import { PredictorLink } from '#/guess/view/predictor_link.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import { useOnReturn } from '#/ui/view_kit/visibility/use_on_return.ts'
import styles from './my_paid_guess_view.module.css'

/** The predictions of others that the user has looked at. */
export const MyPaidGuessView = () => (
  <ForUsers>
    <MyPaidGuessWidget />
  </ForUsers>
)

const keyOf = ({ key }: GuessInfoModel) => key

function MyPaidGuessWidget() {
  const service = useBloc((it) => it.getRequired(IGuessRemoteService))
  const bloc = useBloc((it) => {
    const { languageType } = it.getRequired(IAppService)
    return new PagingBloc(keyOf, (pageIndex) =>
      service.getMyPaidGuessInfoPaging(languageType.value ?? LanguageType.mandarin, pageIndex),
    )
  })
  // The user may have opened a prediction on another page.
  useOnReturn(() => void bloc.reloadPages())
  return (
    <PagingView bloc={bloc}>
      {(predictions) => (
        <VirtualList items={predictions} itemKey={keyOf} estimateHeight={() => 96} hasDividers>
          {(prediction) => <PaidPrediction info={prediction} />}
        </VirtualList>
      )}
    </PagingView>
  )
}

function PaidPrediction({ info }: { info: GuessInfoModel }) {
  const texts = useTexts(rowTexts)
  const { user, plays } = info
  const time = plays[0]?.queryTime
  return (
    <article className={styles.card}>
      <div className={styles.head}>
        {user && (
          <PredictorLink userId={user.userId} className={styles.user}>
            <UserPicture path={user.headerPic} size={20} />
            <bdi className={styles.name}>{user.userName}</bdi>
          </PredictorLink>
        )}
        {time && (
          <span className={styles.time}>
            {texts.gusPayTimeText}: {format(time, 'MM-dd HH:mm')}
          </span>
        )}
      </div>
      <PredictionRow info={info} />
    </article>
  )
}
