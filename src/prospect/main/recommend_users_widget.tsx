/*
 * Draws a random batch from the given authors, lets the user adjust the choice, and sends the
 * chosen ids in one request. The batch and the choice are separate states that are replaced
 * together when another batch is drawn, so the choice only has ids that are on screen. After the
 * server has accepted, each follow is passed to the shared follow service, and then the sheet
 * closes. An empty choice or a failed request leaves the sheet open.
 */
import { CircleCheck, Flame, RefreshCw, X } from 'lucide-react'
import { useState } from 'react'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { Failure } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { mainTexts } from '#/prospect/intl/main_texts.ts'
import type { AuthorModel } from '#/prospect/model/author_models.ts'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import bars from '#/ui/theme/bar.module.css'
import buttons from '#/ui/theme/button.module.css'
import surfaces from '#/ui/theme/surface.module.css'
import { ProgressButton } from '#/ui/view_kit/button/progress_button.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './recommend_users_widget.module.css'

/**
 * An upper limit. With fewer authors the batch has them all, and a change only shuffles them.
 */
const batchSize = 12

interface Props {
  authors: readonly AuthorModel[]
  close: () => void
}

/** Offers a few authors, chosen at random. The user can follow all of them at once. */
export function RecommendUsersWidget({ authors, close }: Props) {
  const texts = useTexts(mainTexts)
  const { show, showResultMessage } = usePrompt()
  const service = useBloc((it) => it.getRequired(IProspectRemoteService))
  const followUserService = useService(IFollowUserService)
  // The initializer runs on mount only, so a new render neither draws again nor reacts to a
  // changed list of authors.
  const [batch, setBatch] = useState(() => someOf(authors))
  // Everyone in the batch starts out chosen, so the user releases authors instead of collecting
  // them.
  const [chosen, setChosen] = useState(() => batch.map(({ id }) => id))

  function change() {
    // Kept in a variable because `batch` still has the old authors until the next render. The draw
    // is made from the full list, so authors just shown can come again, and they come back chosen.
    const next = someOf(authors)
    setBatch(next)
    setChosen(next.map(({ id }) => id))
  }
  const toggle = (id: number) =>
    setChosen(chosen.includes(id) ? chosen.filter((it) => it !== id) : [...chosen, id])

  async function follow() {
    if (chosen.length === 0) return show(texts.prRecommendUsersEmptyTip)
    // `chosen` belongs to the render in which the button was pressed. A toggle during the request
    // changes neither the ids sent nor those announced below.
    const result = await service.followUsers(chosen)
    if (result instanceof Failure) {
      return showResultMessage(result, { failureMessage: texts.prRecommendUsersFollowFailed })
    }
    // Reached only after a success, so the rest of the app never learns of a follow that the
    // server refused.
    for (const userId of chosen) {
      followUserService.setFollowUser({ userId, kind: FollowedUserType.prospect, isFollowed: true })
    }
    show(texts.prRecommendUsersFollowSuccess)
    close()
  }
  return (
    <div className={`${surfaces.sheet} ${styles.sheet}`}>
      <header className={styles.header}>
        <Flame size={20} className={styles.flame} />
        <h2>{texts.prRecommenUsersTitle}</h2>
        <button type="button" className={styles.change} onClick={change}>
          <RefreshCw size={14} />
          {texts.prArticleChangeOneBatchButton}
        </button>
        <button
          type="button"
          className={bars.iconButton}
          aria-label={texts.prRecommendUsersClose}
          onClick={close}
        >
          <X size={20} />
        </button>
      </header>
      <div className={styles.batch}>
        {batch.map(({ id, name, avatar, records }) => (
          <button
            key={id}
            type="button"
            className={styles.author}
            aria-pressed={chosen.includes(id)}
            onClick={() => toggle(id)}
          >
            <span className={styles.picture}>
              <UserPicture path={avatar} size={44} />
              <CircleCheck size={18} className={styles.mark} />
            </span>
            <bdi>{name}</bdi>
            <span className={styles.record}>{records?.[0]?.text}</span>
          </button>
        ))}
      </div>
      <div className={styles.answers}>
        <ProgressButton onPressed={follow}>{texts.prRecommendUserFollow}</ProgressButton>
        <button type="button" className={buttons.outlined} onClick={close}>
          {texts.prRecommendUserSkip}
        </button>
      </div>
    </div>
  )
}

/**
 * Draws without putting back, so an author can't come twice and the ids can serve as keys. Of 30
 * authors it takes 12 and leaves 18; of 5 it returns all 5 in random order.
 */
function someOf(authors: readonly AuthorModel[]): readonly AuthorModel[] {
  // A copy, because splice removes entries and the caller's list is needed again for the next
  // batch.
  const rest = [...authors]
  const some: AuthorModel[] = []
  while (rest.length > 0 && some.length < batchSize) {
    // Math.random() stays below 1, so the index is at most rest.length - 1. With 30 left and a
    // draw of 0.5, the author at index 15 is taken.
    some.push(...rest.splice(Math.floor(Math.random() * rest.length), 1))
  }
  return some
}
