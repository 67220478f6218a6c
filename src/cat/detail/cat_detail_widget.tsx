/*
 * Shows the blocks of a briefing as panels that fold and unfold. The bloc's content is filtered
 * down to the blocks that can be shown, and the panels are built from those. Which panels are
 * folded is state of the component and not of the bloc. Sharing an entry goes through the share
 * helper, which also gets the match.
 */
import { useRef, useState } from 'react'
import { CatBlockView } from '#/cat/detail/cat_block_view.tsx'
import type { CatDetailBloc } from '#/cat/detail/cat_detail_bloc.ts'
import { BlockIcon } from '#/cat/match/block_icon.tsx'
import { type CatBlockModel, CatBlockType, type CatDetailModel } from '#/cat/model/cat_models.ts'
import { useShareHelper } from '#/cat/share/use_share_helper.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { CustomExpandablePanelList } from '#/ui/view_kit/list/custom_expandable_panel_list.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { useVisibility } from '#/ui/view_kit/visibility/use_visibility.ts'
import styles from './cat_detail_widget.module.css'

/** Whether the block can be shown. A block without a known display type was made for a later version of the app. */
function isShown({ blockId, displayType, contents, injuries }: CatBlockModel): boolean {
  if (displayType === undefined) return false
  const kind = CatBlockType.fromValue(blockId)
  // A block id outside CatBlockType passes even without entries. A known one needs an entry,
  // except that an xRay block may have injuries instead: with no contents and two injuries, block
  // 3 is shown and block 5 is not.
  return !kind || contents.length > 0 || (kind === CatBlockType.xRay && injuries.length > 0)
}

/**
 * The blocks that can be shown, each with its index among all blocks. The index stays the same when another block gets
 * its first entry, so the folded blocks stay folded.
 */
const panelsOf = ({ blocks }: CatDetailModel) =>
  blocks.map((block, place) => ({ block, place })).filter(({ block }) => isShown(block))

export function CatDetailWidget({ bloc }: { bloc: CatDetailBloc }) {
  const shareHelper = useShareHelper()
  // Holds the places of the folded blocks, not of the open ones, so the blocks start open.
  const [folded, setFolded] = useState<readonly number[]>([])
  const scroller = useRef<HTMLDivElement>(null)
  useVisibility(scroller, {
    onFullyVisibleAfterDelay: () => UmengEventHelper.addEvent(UmengEventType.footballMatchDetailsCat),
  })
  const detail = useSubject(bloc.content)
  const panels = detail ? panelsOf(detail) : []
  return (
    <ContentView bloc={bloc} isEmpty={panels.length === 0} ref={scroller}>
      {({ match }) => (
        <div className={styles.panels}>
          <CustomExpandablePanelList
            isHeaderTapped
            items={panels.map(({ block, place }) => ({
              key: place,
              header: (
                <h2 className={styles.header}>
                  <BlockIcon path={block.blockPic} size={24} />
                  {block.blockName}
                </h2>
              ),
              body: (
                <div className={styles.body}>
                  <CatBlockView
                    match={match}
                    block={block}
                    onShare={({ title, content }) => void shareHelper.share(match, title, content)}
                  />
                </div>
              ),
              isExpanded: !folded.includes(place),
            }))}
            expansionCallback={(index, isExpanded) => {
              // The list reports a position among the shown panels, while the state holds places
              // among all blocks. If block 0 is hidden, index 0 belongs to the panel with place 1,
              // and 1 is what gets stored.
              const { place } = panels[index]!
              // isExpanded is the state that the panel is to take: true removes its place, false
              // adds it. Both ways make a new array, since React would not notice a change inside
              // the old one.
              setFolded(isExpanded ? folded.filter((it) => it !== place) : [...folded, place])
            }}
          />
        </div>
      )}
    </ContentView>
  )
}
