/*
 * Checks in a browser whether the rows of a feed stay put when the popular authors above them load
 * late. Each case mounts the widget as the top of an `EasyRefresh`, lets one load fail and the
 * next succeed, and compares positions on screen from before and after.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { HotAuthorWidget } from '#/prospect/feed/hot_author_widget.tsx'
import type { AuthorModel } from '#/prospect/model/author_models.ts'
import '#/ui/theme/theme.ts'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'

const author: AuthorModel = { id: 1, name: 'Ann', isPush: false, isFocus: false }

test.each([
  ['before the rows are in sight, even after a failure', false],
  ['after the rows push none of them away, even at the top', true],
])('popular authors that load %s', async (_, hadRows) => {
  // `load()` below takes the failure, so Ann can appear only through a second load, which takes
  // the success.
  const answers: Result<AuthorModel[]>[] = [new Failure(), new Success([author])]
  const bloc = new ContentBloc(async () => answers.shift()!)
  const view = (hasRows: boolean) => (
    <div style={{ position: 'fixed', inset: 0 }}>
      <EasyRefresh top={<HotAuthorWidget bloc={bloc} hasRows={hasRows} />} onRefresh={() => {}}>
        <p style={{ height: 3000 }}>rows</p>
      </EasyRefresh>
    </div>
  )
  const { show } = mount(view(hadRows))
  const topOf = (text: string) => page.getByText(text).element().getBoundingClientRect().top
  await expect.element(page.getByText('rows')).toBeInTheDocument()
  const before = topOf('rows')
  await bloc.load()
  window.dispatchEvent(new Event('online'))
  show(view(true))
  await expect.element(page.getByText('Ann')).toBeInTheDocument()
  // If there were rows before, Ann lands above the place where they began and they have not moved.
  // Otherwise both comparisons are false.
  expect(topOf('Ann') < before).toBe(hadRows)
  expect(topOf('rows') === before).toBe(hadRows)
})
