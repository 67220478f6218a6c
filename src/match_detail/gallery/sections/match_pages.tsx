/*
 * Shows the parts shared by match pages in the gallery: section headers, the empty state, the
 * filter button, the arranged sections and the note. Most need only props. MatchSections finds its
 * arrangement through the services, so its example puts a container of its own around it, which
 * adds one service to the app's and passes other requests on. The note's example keeps its text in
 * local state, which the popup writes back to.
 */
import { useContext, useState } from 'react'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { ServicesContext } from '#/framework/vq/use_service.ts'
import { SectionHeader } from '#/match/view/section_header.tsx'
import { NoteFloatingWidget } from '#/match_detail/note/note_floating_widget.tsx'
import { NoteInputWidget } from '#/match_detail/note/note_input_widget.tsx'
import { MatchSections } from '#/match_detail/sections/match_sections.tsx'
import { PersonalizationService } from '#/match_detail/sections/personalization_service.ts'
import type { TabSections } from '#/match_detail/sections/personalization_type.ts'
import { getMatchDetailTheme } from '#/match_detail/theme.ts'
import { CompanyFilterButton } from '#/match_detail/view/company_filter_button.tsx'
import { NoData } from '#/match_detail/view/no_data.tsx'
import styles from '#/ui/gallery/example.module.css'
import type { Section } from '#/ui/gallery/section.ts'
import { installAreaThemes } from '#/ui/theme/theme.ts'
import { TitleCheckbox } from '#/ui/view_kit/control/title_checkbox.tsx'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'

// When the gallery is opened by its address, the areas that load later haven't set their colours yet.
installAreaThemes([{ theme: { matchDetail: getMatchDetailTheme } }])

/**
 * Each value doubles as its own text. The sections given to MatchSections below use the same
 * values as keys, so a type added here needs an entry there.
 */
const exampleSections: TabSections = {
  page: 'examplePage',
  typeName: 'Example',
  collapseKey: 'Example.collapse',
  types: ['交锋', '伤停', '裁判'].map((value) => ({ value, text: () => value })),
}

/** The app's services, and one more that keeps the arrangement of the example's sections. */
function exampleServices(app: ObjectContainer): ObjectContainer {
  // Made once per container, so everything that asks this container for it shares one arrangement.
  // Storage and user are the app's own.
  const kept = new PersonalizationService(
    exampleSections,
    app.getRequired(IStorage),
    app.getRequired(ICurrentUserService),
  )
  // Only the name decides; the key is ignored for this page's name. The cast is needed because the
  // return type depends on the key, which the compiler can't match with this service. Other
  // requests go to the app itself, so they don't come back to this function.
  const getRequired: ObjectContainer['getRequired'] = (key, name) =>
    name === exampleSections.page ? (kept as never) : app.getRequired(key, name)
  // The app is the prototype: its other members are still found there, and only getRequired is
  // replaced. The app's own container isn't changed.
  return Object.assign(Object.create(app), { getRequired })
}

const matchPageSection: Section = {
  SectionHeader: {
    use: 'Over each section of a match or of a team.',
    Example: () => (
      <>
        <SectionHeader>对赛往绩</SectionHeader>
        <SectionHeader look="band">球队荣誉</SectionHeader>
      </>
    ),
  },
  NoData: {
    use: 'In a section, where a table or a list has no rows. A whole tab has its EmptyLayout.',
    Example: () => <NoData />,
  },
  CompanyFilterButton: {
    use: 'Over a list of odds: chooses whose they are.',
    Example: () => (
      <div className={styles.row}>
        <CompanyFilterButton text="公司筛选" onClick={() => {}} />
      </div>
    ),
  },
  MatchSections: {
    use: 'All of a tab that consists of sections: chosen, ordered and folded as the user wants them.',
    // The entries cover a section with a control, one without, and one that has no data and thus
    // no body.
    Example: () => {
      const app = useContext(ServicesContext)
      // Built on the first drawing and then kept. A container made at each drawing would bring a
      // new service each time and give the context a new value.
      const [services] = useState(() => exampleServices(app))
      return (
        <ServicesContext value={services}>
          <MatchSections
            page={exampleSections.page}
            isLoaded
            sections={{
              交锋: {
                control: <TitleCheckbox title="主客相同" value onChanged={() => {}} />,
                hasData: true,
                body: <p className={styles.text}>主队近 10 场 6 胜 2 平 2 负</p>,
              },
              伤停: { hasData: true, body: <p className={styles.text}>两名后卫</p> },
              裁判: { hasData: false, body: undefined },
            }}
          />
        </ServicesContext>
      )
    },
  },
  NoteFloatingWidget: {
    use: 'At the right edge of a match’s page, where MatchNote puts it: leads to the note.',
    Example: () => {
      const [text, setText] = useState('')
      // The popup's function keeps the text as it was when the note was opened. Confirming
      // replaces it in the example and deleting empties it, and the next opening starts from that.
      const open = () =>
        showModalPopup(
          () => <NoteInputWidget text={text} onConfirm={setText} onDelete={() => setText('')} />,
          { borderRadius: 16 },
        )
      return <NoteFloatingWidget text={text} onOpen={open} />
    },
  },
}
export default matchPageSection
