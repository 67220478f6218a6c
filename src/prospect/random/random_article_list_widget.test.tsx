/*
 * Follows one widget through a whole session: a failed first load, recovery, a failed change of
 * articles, and the blocking of the only author. The steps build on each other, so their order
 * matters.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { type BlacklistModel, IBlacklistService } from '#/core/contract/blacklist_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { ArticleSimpleDetailModel } from '#/prospect/model/article_models.ts'
import { RandomArticleListWidget } from '#/prospect/random/random_article_list_widget.tsx'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'

const articleBy = (id: number): ArticleSimpleDetailModel => ({
  author: { id, name: `Author ${id}`, isPush: false, isFocus: false },
  content: { id, title: `Title ${id}`, brief: '', queryNum: 0, yuanbao: 0 },
})

test('the articles below an empty list come once the network is back, stay if no others can be loaded, and disappear when their author is blocked', async () => {
  // The first request fails and later ones succeed, until the test sets another default answer.
  const getRandomArticleList = vi
    .fn<() => Promise<Result<ArticleSimpleDetailModel[]>>>()
    .mockResolvedValueOnce(new Failure({ message: 'offline' }))
    .mockResolvedValue(new Success([articleBy(1)]))
  const blocked = new ValueSubject<BlacklistModel[]>([])
  const show = vi.fn(() => () => {})
  mount(<RandomArticleListWidget sportsType={SportsType.football} height={-20} />, {
    services: servicesOf(
      [
        IAppConfigService,
        { openControl: new ValueSubject({ isOpenMatchProspect: true } as OpenControlModel) },
      ],
      [IProspectRemoteService, { getRandomArticleList, dispose() {} }],
      [IBlacklistService, { blacklists: () => blocked }],
      [IAppearanceService, { getMonetaryUnit: () => '' }],
      [IToastService, { show }],
    ),
  })
  const title = page.getByRole('button', { name: 'Title 1' })
  // Each attempt sends `online` again, since a single event could come before the first load has
  // failed and would then be lost. `dispatchEvent` returns true here, so the expression yields the
  // title.
  await expect.poll(() => window.dispatchEvent(new Event('online')) && title.query()).toBeVisible()
  // On a low screen `height` may be negative. The list then has its smallest height.
  const list = title.element().closest('article')!.parentElement!
  // The height of -20 less 44 for the header is -64, so the lower limit of 147 applies.
  expect(list.offsetHeight).toBe(147)

  getRandomArticleList.mockResolvedValue(new Failure({ message: 'no' }))
  await userEvent.click(page.getByRole('button', { name: '换一换' }))
  // Exactly one message also proves that the failed first load showed none; only the button's load
  // may speak up.
  await expect.poll(() => show.mock.calls.length).toBe(1)
  await expect.element(title).toBeVisible()

  // Author 1 wrote the only article. Without articles the whole panel goes, including its two
  // buttons.
  blocked.next([{ id: 1, name: '' }])
  await expect.element(page.getByRole('button')).not.toBeInTheDocument()
})
