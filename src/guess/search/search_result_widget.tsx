/*
 * Runs one search by name and lists the predictors found. The bloc holds the outcome of the
 * request, ContentView passes the users on to a virtual list, and each user becomes a row that
 * links to the predictor. The ranks stay texts all the way down, so a mark such as "-" can be
 * shown like a number.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { Success } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { rowTexts } from '#/guess/intl/row_texts.ts'
import { searchTexts } from '#/guess/intl/search_texts.ts'
import type { SearchUserModel } from '#/guess/model/predictor_models.ts'
import { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import { PredictorLink } from '#/guess/view/predictor_link.tsx'
import { RedDotNumWidget } from '#/ui/view/red_dot_num_widget.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './search_result_widget.module.css'

/**
 * The predictors that one search has found. Give each search a `key` of its own, or old results would appear under a
 * new name.
 */
export function SearchResultWidget({ userName }: { userName: string }) {
  const service = useBloc((it) => it.getRequired(IGuessRemoteService))
  // A name of nothing but spaces sends no request and counts as a success with an empty list, so
  // the user sees that there is no data rather than an error. `trim` only decides whether to ask:
  // " a" is sent with its space.
  const bloc = useBloc(
    () =>
      new ContentBloc(async () =>
        userName.trim() ? service.getSearchUserList(userName) : new Success<SearchUserModel[]>([]),
      ),
  )
  return (
    <ContentView bloc={bloc}>
      {(users) => (
        <VirtualList items={users} itemKey={({ userId }) => userId} estimateHeight={() => 72} hasDividers>
          {(user) => <FoundUser user={user} />}
        </VirtualList>
      )}
    </ContentView>
  )
}

/**
 * Sorts six ranks of the user into two triples. Both must keep the order week, month, season,
 * which `Ranks` relies on.
 */
function FoundUser({ user }: { user: SearchUserModel }) {
  const { gusUserDataNameWinRate } = useTexts(rowTexts)
  const { gusUserDataNameRestitution } = useTexts(searchTexts)
  // `bdi` isolates the writing direction of the name, so a right-to-left name can't reorder the
  // count beside it.
  return (
    <PredictorLink userId={user.userId} className={styles.row}>
      <UserPicture path={user.headerPic} size={48} />
      <span className={styles.about}>
        <span className={styles.who}>
          <span className={styles.counted}>
            <bdi className={styles.name}>{user.userName}</bdi>
            <RedDotNumWidget count={user.todayJoin} />
          </span>
          {user.recentRecord}
        </span>
        <span className={styles.ranks}>
          <Ranks
            name={gusUserDataNameWinRate}
            ranks={[user.weekWinRank, user.monthWinRank, user.seasonWinRank]}
          />
          <Ranks
            name={gusUserDataNameRestitution}
            ranks={[user.weekBonusRank, user.monthBonusRank, user.seasonBonusRank]}
          />
        </span>
      </span>
    </PredictorLink>
  )
}

/**
 * The triple is read by position. Swapped entries would still pass the type checker, as all three
 * are strings, but would stand under the wrong label. Label and rank follow each other without a
 * space: a week rank of "3" reads 周3.
 */
function Ranks({ name, ranks: [week, month, season] }: { name: string; ranks: [string, string, string] }) {
  const { gusUserDataNameWeek, gusUserDataNameMonth, gusUserDataNameSeason } = useTexts(searchTexts)
  return (
    <>
      {name}
      <b>
        {gusUserDataNameWeek}
        {week}
      </b>
      <b>
        {gusUserDataNameMonth}
        {month}
      </b>
      <b>
        {gusUserDataNameSeason}
        {season}
      </b>
    </>
  )
}
