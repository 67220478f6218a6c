/*
 * Shows the boards and categories as rows of buttons above a paged list of topics. The choice
 * lives in the bloc: a tap calls the bloc, which publishes the new choice and requests the topics
 * again, and the subjects redraw the buttons. The rows appear once the head has loaded, and the
 * categories only if there are some. Topics of blocked authors are filtered out in the view, so
 * the bloc still holds them.
 */
import { Check } from 'lucide-react'
import { useEffect } from 'react'
import { useUnblocked } from '#/account/hook/use_unblocked.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import feed from '#/forum/feed/feed.module.css'
import { authorOfTopic, FeedTopics } from '#/forum/feed/feed_topics.tsx'
import { plateTexts } from '#/forum/intl/plate_texts.ts'
import type { ForumPlateModel, TopicCategory } from '#/forum/model/feed_models.ts'
import { ForumPlateBloc } from '#/forum/plate/forum_plate_bloc.ts'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import styles from './forum_plate_page.module.css'

/** The tab 板块 of the forum: the boards, and below them the topics of the chosen ones. */
export function ForumPlatePage() {
  const bloc = useBloc(
    (it) => new ForumPlateBloc(it.getRequired(IForumRemoteService), it.getRequired(IStorage)),
  )
  const isUnblocked = useUnblocked(BlacklistTargetType.ballPubUser, authorOfTopic)
  const head = useSubject(bloc.head.content)
  // The empty dependency list counts a visit when the page mounts, not each time it renders.
  useEffect(() => UmengEventHelper.addEvent(UmengEventType.forum_plate), [])
  return (
    <PagingView
      bloc={bloc}
      filter={isUnblocked}
      top={
        head && (
          <>
            <Plates bloc={bloc} plates={head.plates} />
            {head.categories.length > 0 && <Categories bloc={bloc} categories={head.categories} />}
          </>
        )
      }
    >
      {(topics) => <FeedTopics topics={topics} />}
    </PagingView>
  )
}

/**
 * Several boards can be pressed at once. The pressed state comes from the bloc's list of ids, so
 * it also follows when the bloc itself drops a board that no longer exists.
 */
function Plates({ bloc, plates }: { bloc: ForumPlateBloc; plates: readonly ForumPlateModel[] }) {
  const texts = useTexts(plateTexts)
  const { show } = usePrompt()
  const selected = useSubject(bloc.selectPlate)!

  function toggle(pubId: number) {
    // The last chosen board can't be switched off. With [7] a tap on 7 only shows the message,
    // while a tap on 3 gives [7, 3]. The rule has to be kept here, because the bloc would accept
    // an empty choice and request a feed without boards.
    if (selected.length < 2 && selected.includes(pubId)) show(texts.forumSelectAtLeastOneSection)
    else bloc.chaneSelectPlate(pubId)
  }
  return (
    <div className={`${feed.plates} ${styles.plates}`}>
      {plates.map(({ pubId, pubName }) => (
        <button
          key={pubId}
          type="button"
          className={feed.plate}
          aria-pressed={selected.includes(pubId)}
          onClick={() => toggle(pubId)}
        >
          <span>#{pubName}</span>
          {selected.includes(pubId) && <Check size={16} />}
        </button>
      ))}
    </div>
  )
}

/**
 * Unlike the boards, the categories exclude each other: the filter holds a single type, and a tap
 * replaces it.
 */
function Categories({ bloc, categories }: { bloc: ForumPlateBloc; categories: readonly TopicCategory[] }) {
  const selected = useSubject(bloc.head.selectedFilter)
  return (
    <div className={`${feed.categories} ${styles.categories}`}>
      {categories.map(({ type, title }) => (
        <button
          key={type}
          type="button"
          aria-pressed={type === selected}
          onClick={() => bloc.head.setFilter(type)}
        >
          {title}
        </button>
      ))}
    </div>
  )
}
