import { PenLine } from 'lucide-react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { AuthorType } from '#/account/type/author_type.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { publishTexts } from '#/prospect/intl/publish_texts.ts'
import { openPublishing } from '#/prospect/view/open_article.ts'
import buttons from '#/ui/theme/button.module.css'

/**
 * A floating button that opens the editor for articles. Only users who write articles see it. The page decides where it
 * floats.
 */
export function PublishButton() {
  const texts = useTexts(publishTexts)
  const { currentUser } = useUserLoginStatus()
  if (currentUser?.authorType !== AuthorType.prospect) return null
  return (
    <button
      type="button"
      className={buttons.floating}
      aria-label={texts.publish}
      onClick={() => void openPublishing()}
    >
      <PenLine size={22} />
    </button>
  )
}
