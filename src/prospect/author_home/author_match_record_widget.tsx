/*
 * Shows, in a sheet, the matches behind one of an expert's records. The head is drawn at once from
 * the author and record that the caller already has, while the matches are requested by the
 * record's id and fill the list when they arrive. A tap on a match opens the article that was
 * written about it.
 */
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { MatchLine } from '#/match/view/match_line.tsx'
import { WinMark } from '#/match/view/sale_list.tsx'
import type { AuthorMatchRecordModel, AuthorModel, AuthorTagModel } from '#/prospect/model/author_models.ts'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { openArticle } from '#/prospect/view/open_article.ts'
import surfaces from '#/ui/theme/surface.module.css'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'
import styles from './author_match_record_widget.module.css'

interface Props {
  author: AuthorModel
  record: AuthorTagModel
}

/**
 * The promise is the one from the popup. A caller that doesn't need to wait for it can drop it, as
 * the expert's header does.
 */
export const showAuthorMatchRecord = (author: AuthorModel, record: AuthorTagModel): Promise<unknown> =>
  showModalPopup(() => <AuthorMatchRecordWidget author={author} record={record} />, { borderRadius: 16 })

/** The matches that one of the author's records was counted from. */
function AuthorMatchRecordWidget({ author, record: { descText, descValue, recordId = 0 } }: Props) {
  const service = useBloc((it) => it.getRequired(IProspectRemoteService))
  // The bloc gets a function and not a promise, so it makes the request itself. A record without
  // an id is requested as 0.
  const bloc = useBloc(() => new ContentBloc(() => service.getAuthorMatchRecord(recordId)))
  // `bdi` keeps a name written from right to left from reordering the text around it.
  return (
    <div className={`${surfaces.sheet} ${styles.sheet}`}>
      <header className={styles.head}>
        <UserPicture path={author.avatar} size={36} />
        <h2 className={styles.author}>
          <bdi>{author.name}</bdi>
        </h2>
        {descText && <span className={styles.league}>{descText}</span>}
        <b className={styles.value}>{descValue}</b>
      </header>
      <div className={styles.matches}>
        <ContentView bloc={bloc} isFixed filter={() => true}>
          {(matches) =>
            matches.map((match, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: they never change places.
              <MatchRow key={index} match={match} />
            ))
          }
        </ContentView>
      </div>
    </div>
  )
}

/**
 * One match as a button. It is disabled if no article belongs to the match, but still shows the
 * teams and the result.
 */
function MatchRow({ match }: { match: AuthorMatchRecordModel }) {
  // The id is compared with undefined and not tested for truth, so an id of 0 would still count as
  // an article. The check in `onClick` also narrows the type to a number for `openArticle`.
  const { articleId, leagueName, homeName, awayName, isWin } = match
  // React writes `data-won` as the text true or false, so a style has to compare the value and not
  // just look for the attribute.
  return (
    <button
      type="button"
      className={styles.match}
      data-won={isWin}
      disabled={articleId === undefined}
      onClick={() => articleId !== undefined && void openArticle({ id: articleId })}
    >
      <MatchLine match={match} home={homeName} away={awayName} afterTime={<bdi>{`[${leagueName}]`}</bdi>} />
      {isWin && <WinMark />}
    </button>
  )
}
