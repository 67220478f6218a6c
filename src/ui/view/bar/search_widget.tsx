/*
 * Draws a search icon that, on a tap, reports an optional analytics event and then navigates to
 * ProspectSearch.
 */
import { Search } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import type { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { ProspectSearch } from '#/pages/prospect.ts'
import { viewTexts } from '#/ui/intl/view_texts.ts'
import bars from '#/ui/theme/bar.module.css'

/** A button for an app bar that opens the search for expert articles. */
export function SearchWidget({ umengEventType }: { umengEventType?: UmengEventType }) {
  const router = useRouter()
  function open() {
    // Bars that pass no event type get the same button without any report. The event goes first,
    // and the navigation's result is not awaited.
    if (umengEventType) UmengEventHelper.addEvent(umengEventType)
    void router.navigate(new ProspectSearch())
  }
  return (
    <button
      type="button"
      className={bars.iconButton}
      aria-label={useTexts(viewTexts).viewSearch}
      onClick={open}
    >
      <Search />
    </button>
  )
}
