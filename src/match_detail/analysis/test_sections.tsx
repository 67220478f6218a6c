import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { MatchPageContext } from '#/match_detail/match_page.ts'
import type { MatchSection } from '#/match_detail/sections/match_sections.tsx'

/** The services that a bloc of the analysis needs. */
export const analysisServices = (languageType = LanguageType.mandarin): ObjectContainer =>
  servicesOf(
    [IStorage, memoryStorage()],
    [IAppService, { languageType: new ValueSubject<LanguageType | undefined>(languageType) }],
    [IAppConfigService, { openControl: new ValueSubject({} as OpenControlModel) }],
  )

interface Props {
  useSections: () => Readonly<Record<string, MatchSection>>
}

const Sections = ({ useSections }: Props) =>
  Object.entries(useSections())
    .filter(([, { hasData }]) => hasData)
    .map(([name, { control, body }]) => (
      <section key={name} aria-label={name}>
        {control}
        {body}
      </section>
    ))

/** Shows the sections that have data, as wide as on a small phone. */
export function mountSections(services: ObjectContainer, header: object, useSections: Props['useSections']) {
  mount(
    <MatchPageContext value={{ header: new ValueSubject(header) } as never}>
      <div style={{ width: 360 }}>
        <Sections useSections={useSections} />
      </div>
    </MatchPageContext>,
    { services },
  )
}

/** The texts of all title bars, lines and table rows. Cells of a row are separated by blanks. */
export const shownLines = () =>
  [...document.querySelectorAll('section :is(h3, tr, p, dl > div)')].map((line) =>
    line.matches('tr')
      ? [...line.children].map(({ textContent }) => textContent).join(' ')
      : line.textContent,
  )
