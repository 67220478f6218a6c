import { ChevronRight, Hash, X } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { publishTexts } from '#/forum/intl/publish_texts.ts'
import type { BallPubModel } from '#/forum/model/topic_models.ts'
import type { PublishTopicBloc } from '#/forum/publish/publish_topic_bloc.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { widgetTexts } from '#/ui/intl/widget_texts.ts'
import bars from '#/ui/theme/bar.module.css'
import buttons from '#/ui/theme/button.module.css'
import surfaces from '#/ui/theme/surface.module.css'
import { showLoadingUnlessLeft } from '#/ui/view_kit/prompt/show_loading_until.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'
import styles from './publish_form.module.css'

/** Shows the board of the new topic. A tap chooses another one. */
export function BoardRow({ bloc }: { bloc: PublishTopicBloc }) {
  const texts = useTexts(publishTexts)
  const { showMessage } = usePrompt()
  const selectedId = useSubject(bloc.selectedBallPubId)
  const selected = useSubject(bloc.ballPubList)?.find(({ pubId }) => pubId === selectedId)

  async function choose() {
    if (!bloc.ballPubList.value) {
      const result = await showLoadingUnlessLeft(bloc.loadBallPubList())
      if (result instanceof Failure) showMessage(result)
      if (!(result instanceof Success)) return
    }
    const chosen = await showModalPopup<number>(
      (close) => (
        <PlateSelectWidget
          boards={bloc.ballPubList.value!}
          selectedId={bloc.selectedBallPubId.value}
          onClose={close}
        />
      ),
      { borderRadius: 16 },
    )
    if (chosen !== undefined) bloc.selectedBallPubId.next(chosen)
  }
  return (
    <button type="button" className={styles.row} onClick={() => void choose()}>
      <Hash size={16} />
      <span className={styles.name}>{texts.forumPublishTopicSelectPlateTitle}</span>
      <span className={styles.board} data-chosen={selected !== undefined}>
        {selected ? `#${selected.pubName}` : texts.forumPublishTopicSelectPlateHint}
      </span>
      <ChevronRight size={16} />
    </button>
  )
}

interface SheetProps {
  boards: readonly BallPubModel[]
  selectedId: number | undefined
  onClose: (chosen?: number) => void
}

function PlateSelectWidget({ boards, selectedId, onClose }: SheetProps) {
  const texts = useTexts(widgetTexts)
  return (
    <div className={`${surfaces.sheet} ${styles.sheet}`}>
      <button type="button" className={bars.iconButton} aria-label={texts.back} onClick={() => onClose()}>
        <X size={20} />
      </button>
      <div className={styles.boards}>
        {boards.map(({ pubId, pubName }) => (
          <button
            key={pubId}
            type="button"
            className={`${buttons.primaryCheck} ${styles.boardChip}`}
            aria-pressed={pubId === selectedId}
            onClick={() => onClose(pubId)}
          >
            <span>{pubName}</span>
          </button>
        ))}
      </div>
    </div>
  )
}
