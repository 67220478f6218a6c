/*
 * Shows the user's articles or topics under a bar that switches between them. `kind` holds the
 * choice and selects both the highlighted segment and the embedded page.
 */
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { EmbeddedPage } from '#/framework/vq_router2/embedded_page.tsx'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { followTexts } from '#/member/intl/follow_texts.ts'
import { KindBar } from '#/member/view/kind_bar.tsx'
import { MyPublishTopic } from '#/pages/forum.ts'
import type { MyPublish } from '#/pages/member.ts'
import { ProspectMyPublish } from '#/pages/prospect.ts'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

/**
 * Created once and reused by each render. The keys also define the type of `kind`, so another kind
 * needs an entry here, a title and a segment.
 */
const contents = { prospect: new ProspectMyPublish(), forum: new MyPublishTopic() }

/** What the user has published. The articles and topics are shown by their own areas. */
export function MyPublishPage({ isForum }: ArgumentsOf<typeof MyPublish>) {
  const texts = useTexts(followTexts)
  // `isForum` decides just the first choice; a later change of it doesn't move the bar.
  const [kind, setKind] = useState<keyof typeof contents>(isForum ? 'forum' : 'prospect')
  const titles = { prospect: texts.meMyPublishProspect, forum: texts.meMyPublishForum }
  // The `key` makes React mount a new `EmbeddedPage` on a switch, so no state passes from one list
  // to the other.
  return (
    <PageFrame title={texts.meMyPublishTitle}>
      <KindBar
        label={texts.meMyPublishTitle}
        segments={['prospect', 'forum']}
        value={kind}
        onChanged={setKind}
        titleBuilder={(kind) => titles[kind]}
      />
      <EmbeddedPage key={kind} page={contents[kind]} />
    </PageFrame>
  )
}
