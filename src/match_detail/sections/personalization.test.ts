/*
 * Tests how the arrangement of a tab is edited, stored and read back, without any view.
 * `PersonalizationService` stores the layouts, and `MatchPersonalizationBloc` holds the changes
 * until they are saved. The tests share the storage map, the user and the switches at the top:
 * they change one of them and then look at `shown`, which applies the switches as the tab does.
 * `wait(0)` stands where a change has to reach its listeners first.
 */
import { beforeEach, expect, test } from 'vitest'
import type { CurrentUser } from '#/core/contract/current_user_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { memoryStorage, memoryTabs } from '#/core/storage/memory_storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import { MatchPersonalizationBloc } from '#/match_detail/sections/match_personalization_bloc.ts'
import {
  PersonalizationPresetsType,
  PersonalizationService,
} from '#/match_detail/sections/personalization_service.ts'
import {
  offered,
  type PersonalizationType,
  type TabSections,
} from '#/match_detail/sections/personalization_type.ts'

const { one, two } = PersonalizationPresetsType
const type = (value: string, needs?: PersonalizationType['needs']) => ({ value, text: () => value, needs })
/**
 * Only `odds` depends on a switch. The other sections are on offer whatever `control` says.
 */
const sections: TabSections = {
  page: 'testPage',
  typeName: 'TestType',
  collapseKey: 'Test.collapse',
  types: [type('odds', 'isOpenLiveOdds'), type('events'), type('teams'), type('goals')],
}
const typeOf = (value: string) => sections.types.find((it) => it.value === value)!
const bob = { userId: 7, userName: 'Bob' } as CurrentUser

/**
 * The content of the storage. It outlives a service, so a second call of `start` on the same map
 * plays a restart of the app.
 */
let phone: Map<string, string>
let user: SeededSubject<CurrentUser | undefined>
const control = new ValueSubject<OpenControlModel>({} as OpenControlModel)
const switchOdds = (isOpenLiveOdds: boolean) => control.next({ isOpenLiveOdds } as OpenControlModel)

const start = () => new PersonalizationService(sections, memoryStorage(phone), { user })
const namesOf = (types: readonly PersonalizationType[]) => types.map(({ value }) => value).join(' ')
/** The sections that the tab shows. */
const shown = (service: PersonalizationService) =>
  namesOf(offered(service.layoutUnder(control.value).dataTypes, control.value))

/**
 * Plays one visit to the page for choosing, from opening it to saving and leaving. `dispose` comes
 * last, because it ends the bloc's subscription to the service.
 */
function edit(service: PersonalizationService, change: (bloc: MatchPersonalizationBloc) => void) {
  const bloc = new MatchPersonalizationBloc(service, control)
  change(bloc)
  bloc.saveChangeData()
  bloc.dispose()
}

// `control` is created once for the file, so a test that has switched the odds off would otherwise
// pass that on to the next.
beforeEach(() => {
  phone = new Map()
  user = new ValueSubject<CurrentUser | undefined>(bob)
  switchOdds(true)
})

test('users find their arrangement after a restart, with a new name and after a tap on the active preset', async () => {
  const service = start()
  expect(shown(service)).toBe('odds events teams goals')
  edit(service, (bloc) => {
    bloc.move(typeOf('goals'), typeOf('odds'))
    bloc.setSelectType(typeOf('teams'), false)
    bloc.setShowDataTypeWhenNoData(true)
  })
  // `goals` takes the place of `odds` at index 0, which gives goals, odds, events, teams. Without
  // `teams`, three are left.
  expect(phone.get('MatchDetail.matchDetailDataTypes_TestType_7_Bob_')).toBe('list:["goals","odds","events"]')

  // The id stays 7 and only the name changes. The keys must go on using `Bob`, or the arrangement
  // would be lost with the new name.
  user.next({ ...bob, userName: 'Bobby' })
  const later = start()
  later.setPresetsType(one)
  expect(phone.get('MatchDetail.matchDetailPresets_TestType_7_Bob')).toBe('text:one')
  expect(shown(later)).toBe('goals odds events')
  expect(later.layout.value.showDataTypeWhenNoData).toBe(true)

  // Without a user the usual sections are shown. Bob's arrangement stays in the storage and is
  // back once he is.
  user.next(undefined)
  await wait(0)
  expect(shown(later)).toBe('odds events teams goals')
  user.next(bob)
  await wait(0)
  expect(shown(later)).toBe('goals odds events')
})

test('each preset has an arrangement of its own', () => {
  const service = start()
  edit(service, (bloc) => bloc.setSelectType(typeOf('odds'), false))
  service.setPresetsType(two)
  expect(shown(service)).toBe('odds events teams goals')
  edit(service, (bloc) => bloc.setSelectType(typeOf('goals'), false))
  service.setPresetsType(one)
  expect(shown(service)).toBe('events teams goals')
  // If the user hides everything, the usual sections come back, not those from before the presets.
  edit(service, (bloc) => {
    // The last step leaves an empty list. `saveChangeData` stores it as such, and an empty list
    // stands for the usual sections, also after a restart.
    for (const it of sections.types) bloc.setSelectType(it, false)
  })
  expect(shown(service)).toBe('odds events teams goals')
  expect(shown(start())).toBe('odds events teams goals')
  service.setPresetsType(two)
  expect(shown(service)).toBe('odds events teams')
})

test.each([
  ['nobody has hidden comes back to its place', [], 'events odds teams goals'],
  ['was hidden stays hidden', ['odds'], 'events teams goals'],
])('a section that was switched off during a save and that %s', (_case, hidden, expected) => {
  const service = start()
  edit(service, (bloc) => {
    // Events move to index 0, so the order is events, odds, teams, goals. In the second case
    // `odds` is then taken out.
    bloc.move(typeOf('events'), typeOf('odds'))
    for (const value of hidden) bloc.setSelectType(typeOf(value), false)
  })
  switchOdds(false)
  // This save happens while `odds` is not on offer. It must neither drop the section for good nor
  // bring it back if the user had hidden it, which shows once the switch is on again.
  edit(service, (bloc) => bloc.setShowDataTypeWhenNoData(true))
  expect(shown(service)).toBe('events teams goals')
  switchOdds(true)
  expect(shown(service)).toBe(expected)
})

test('if no chosen section is on offer, the user gets all that are, and the page for choosing shows it', () => {
  const service = start()
  edit(service, (bloc) => {
    for (const it of sections.types.slice(1)) bloc.setSelectType(it, false)
  })
  expect(shown(service)).toBe('odds')
  switchOdds(false)
  expect(shown(service)).toBe('events teams goals')
  const bloc = new MatchPersonalizationBloc(service, control)
  expect(namesOf(offered(bloc.edited.value.dataTypes, control.value))).toBe('events teams goals')
  // The sections shown as a replacement count as what is kept, so merely opening the page is no
  // unsaved change.
  expect(bloc.hasChange).toBe(false)
})

test('what is being edited outlives new switches, but not another preset or user', async () => {
  const service = start()
  edit(service, (bloc) => bloc.setSelectType(typeOf('goals'), false))
  const bloc = new MatchPersonalizationBloc(service, control)
  // Whatever the bloc's subscription to the layout still delivers has to arrive before the edit,
  // because each delivery starts the editing anew.
  await wait(0)
  const editNow = () => bloc.setSelectType(typeOf('events'), false)
  editNow()
  switchOdds(false)
  await wait(0)
  expect(bloc.hasChange).toBe(true)
  // `odds` stays in the edited list although it is switched off, since the list is read here
  // without `offered`.
  expect(namesOf(bloc.edited.value.dataTypes)).toBe('odds teams')

  // No wait is needed here: `setPresetsType` starts anew by itself before it returns.
  bloc.setPresetsType(one)
  expect(bloc.hasChange).toBe(false)

  editNow()
  // Nothing is stored for this user, so all four types are back and Bob's unsaved change is gone.
  user.next({ userId: 8, userName: 'Eve' } as CurrentUser)
  await wait(0)
  expect(namesOf(bloc.edited.value.dataTypes)).toBe('odds events teams goals')
})

test('what one tab of the browser keeps, the other shows and saves under the same preset', async () => {
  const [first, second] = memoryTabs().map(
    (storage) => new PersonalizationService(sections, storage, { user }),
  )
  edit(first!, (bloc) => bloc.setSelectType(typeOf('goals'), false))
  expect(shown(second!)).toBe('odds events teams')
  first!.setPresetsType(two)
  // The second tab has followed to preset two, where all four sections were still chosen. So
  // `goals` is in the result, although preset one hides it.
  edit(second!, (bloc) => bloc.setSelectType(typeOf('odds'), false))
  expect(shown(first!)).toBe('events teams goals')
  first!.setPresetsType(one)
  expect(shown(second!)).toBe('odds events teams')

  first!.collapse.setCollapsePanel(typeOf('events'))
  // The second tab adds to the list that it took over from the first. With a list of its own it
  // would overwrite `events`.
  second!.collapse.setCollapsePanel(typeOf('teams'))
  expect(namesOf(first!.collapse.collapsed.value)).toBe('events teams')
})

test('what is folded is folded on every match, and what no longer exists is forgotten', () => {
  // No type has the value `gone`, so it is dropped on reading. The next fold writes the list
  // without it.
  phone.set('Test.collapse', 'list:["gone","odds"]')
  const { collapse } = start()
  expect(namesOf(collapse.collapsed.value)).toBe('odds')
  collapse.setCollapsePanel(typeOf('events'))
  // The list was odds, events. A second call for a folded section unfolds it, so only `events` is
  // left.
  collapse.setCollapsePanel(typeOf('odds'))
  expect(phone.get('Test.collapse')).toBe('list:["events"]')
  user.next(undefined)
  expect(namesOf(start().collapse.collapsed.value)).toBe('events')
})
