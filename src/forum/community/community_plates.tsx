import { useTexts } from '#/core/intl/texts.ts'
import feed from '#/forum/feed/feed.module.css'
import { communityTexts } from '#/forum/intl/community_texts.ts'
import type { ForumPlateModel } from '#/forum/model/feed_models.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { PlateDetail } from '#/pages/forum.ts'

/** The way to each board. */
export function CommunityPlates({ plates }: { plates: readonly ForumPlateModel[] }) {
  const texts = useTexts(communityTexts)
  const router = useRouter()
  return (
    <div className={feed.plates}>
      {plates.map(({ pubId, pubName, topicNum }) => (
        <button
          key={pubId}
          type="button"
          className={feed.plate}
          onClick={() => void router.navigate(new PlateDetail({ plateId: pubId }))}
        >
          <span>#{pubName}</span>
          <span className={feed.topicNum}>
            {topicNum} {texts.forumCommunityTopicNumber}
          </span>
        </button>
      ))}
    </div>
  )
}
