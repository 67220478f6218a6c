/*
 * Shows each board as a link with its name and number of topics, in the order of the list it gets.
 */
import { useTexts } from '#/core/intl/texts.ts'
import feed from '#/forum/feed/feed.module.css'
import { communityTexts } from '#/forum/intl/community_texts.ts'
import type { ForumPlateModel } from '#/forum/model/feed_models.ts'
import { PlateDetail } from '#/pages/forum.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'

/** Links to the boards. */
export function CommunityPlates({ plates }: { plates: readonly ForumPlateModel[] }) {
  const texts = useTexts(communityTexts)
  // The pubId is both the key of a link and the plateId of the page that it opens, so it must be
  // unique in the list. An empty list leaves an empty container.
  return (
    <div className={feed.plates}>
      {plates.map(({ pubId, pubName, topicNum }) => (
        <PageLink key={pubId} className={feed.plate} page={new PlateDetail({ plateId: pubId })}>
          <span>#{pubName}</span>
          <span className={feed.topicNum}>
            {topicNum} {texts.forumCommunityTopicNumber}
          </span>
        </PageLink>
      ))}
    </div>
  )
}
