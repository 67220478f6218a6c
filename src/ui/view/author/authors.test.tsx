import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IToastService } from '#/core/contract/toast_service.ts'
import { RefreshEventBus, RefreshEventBusContext } from '#/core/service/refresh_event_bus.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import '#/ui/theme/theme.ts'
import { AuthorPage } from '#/ui/view/author/author_page.tsx'
import { AuthorCell, AuthorStrip } from '#/ui/view/author/author_strip.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import { scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'

const services = servicesOf([IToastService, { show: () => () => {} }])

function Page({ name }: { name?: string }) {
  const tabs = useTabs(['articles'], 'articles', () => {})
  const follow = <button type="button">follow</button>
  return (
    <div style={{ position: 'fixed', inset: 0 }}>
      <AuthorPage
        tabs={tabs}
        name={name}
        buttons={name && follow}
        header={name && <section style={{ height: 150 }}>{follow}</section>}
      >
        {() => (
          <EasyRefresh onRefresh={() => {}}>
            <p style={{ height: 3000 }}>articles</p>
          </EasyRefresh>
        )}
      </AuthorPage>
    </div>
  )
}

test('an author’s buttons are in the header or in the bar, never in both; the way back is always there', async () => {
  const view = mount(<Page />, { services })
  await expect.element(page.getByRole('button', { name: '返回' })).toBeVisible()
  view.show(<Page name="老王" />)
  const reachable = () =>
    page
      .getByText('follow')
      .elements()
      .filter((button) => !button.closest('[inert]'))
      .map((button) => (button.closest('section') ? 'header' : 'bar'))
  await expect.poll(reachable).toEqual(['header'])
  scrollerOf(page.getByText('articles').element()).scrollTop = 500
  await expect.poll(reachable).toEqual(['bar'])
})

test('a strip keeps its height while there is nobody; a tap and the page around it load it again', async () => {
  const ask = vi.fn<() => Promise<Result<readonly string[]>>>()
  const bloc = new ContentBloc(ask)
  const bus = new RefreshEventBus()
  ask.mockResolvedValueOnce(new Failure({ message: '维护中' })).mockResolvedValueOnce(new Success([]))
  mount(
    <RefreshEventBusContext value={bus}>
      <div data-testid="strip">
        <AuthorStrip bloc={bloc} emptyHeight={94} itemKey={(name) => name}>
          {(name) => <AuthorCell name={name} page={undefined} />}
        </AuthorStrip>
      </div>
    </RefreshEventBusContext>,
    { services },
  )
  const height = () => page.getByTestId('strip').element().getBoundingClientRect().height
  await userEvent.click(page.getByText('维护中'))
  await expect.poll(() => ask.mock.calls.length).toBe(2)
  await expect.element(page.getByText('维护中')).not.toBeInTheDocument()
  expect(height()).toBe(94)

  ask.mockResolvedValue(new Success(['老王']))
  bus.trigger()
  await expect.element(page.getByText('老王')).toBeVisible()
})
