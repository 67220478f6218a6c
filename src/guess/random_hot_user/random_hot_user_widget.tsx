import { useReloadForUser } from '#/account/hook/use_reload_for_user.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { Paging } from '#/framework/vq/paging.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { hotTexts } from '#/guess/intl/hot_texts.ts'
import { rowTexts } from '#/guess/intl/row_texts.ts'
import { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import { PredictorRow } from '#/guess/view/predictor_rows.tsx'
import { PredictorsBloc } from '#/guess/view/predictors_bloc.ts'
import { useFirstLoad } from '#/ui/view_kit/refresh/use_first_load.ts'
import styles from './random_hot_user_widget.module.css'

/** Offers predictors to follow on a page that has nothing of its own to show. Shows nothing until they have loaded. */
export function RandomHotUserWidget({ sportsType }: { sportsType: SportsType }) {
  const { gusRandomHotUserSectionTitle } = useTexts(hotTexts)
  const { gusUserDataNameWinRate } = useTexts(rowTexts)
  const service = useBloc((it) => it.getRequired(IGuessRemoteService))
  const bloc = useBloc(
    (it) =>
      new PredictorsBloc(it.getRequired(IFollowUserService), async () => {
        const result = await service.getRandomHotUserList(sportsType)
        return result instanceof Failure ? result : new Success(new Paging(result.data))
      }),
  )
  useFirstLoad(bloc.pagingProgress, () => bloc.reload())
  useReloadForUser(bloc)
  const users = useSubject(bloc.listItems)
  if (users.length === 0) return null
  return (
    <section className={styles.section}>
      <h2 className={styles.title}>{gusRandomHotUserSectionTitle}</h2>
      {users.map((user) => (
        <PredictorRow key={user.userId} user={user} valueName={gusUserDataNameWinRate} />
      ))}
    </section>
  )
}
