/*
 * Follows one queue of prompts through a blocked home page, a prompt that stays open, one that
 * fails and one that never ends. The steps build on each other, because the queue lives in the
 * module and not in an object.
 */
import { expect, test, vi } from 'vitest'
import { promptInTurn } from '#/core/service/prompt_in_turn.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { InjectorObjectContainer, Ioc } from '#/framework/vq/object_container.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'

test('prompts are shown one at a time and never over another page, and one that shows nothing doesn’t block the others', async () => {
  vi.useFakeTimers()
  const logger = { d: vi.fn(), e: vi.fn() }
  const container = new InjectorObjectContainer()
  container.registerSingleton(ILogger, () => logger)
  // promptInTurn finds its logger through Ioc, so the container must be in use before a prompt
  // fails.
  Ioc.use(container)
  const shown: string[] = []
  const prompt = (name: string) => () => {
    shown.push(name)
    return router.showLayer(() => name)
  }
  const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms)

  router.setNewRoutePath(new RoutePageStack('/', '/login'))
  promptInTurn(prompt('update'))
  promptInTurn(prompt('advert'))
  await pass(60_000)
  expect(shown).toEqual([])

  router.back()
  // The open layer covers the home page, so even after the 30 seconds the advert has to wait for
  // it to close.
  await pass(60_000)
  expect(shown).toEqual(['update'])
  router.back()
  await pass(0)
  expect(shown).toEqual(['update', 'advert'])
  router.back()

  promptInTurn(() => Promise.reject(new Error('offline')))
  promptInTurn(() => new Promise(() => {}))
  promptInTurn(prompt('offer'))
  // The rejected prompt gives up its turn at once. The one that never settles holds the queue for
  // 30,000 ms, so at 29,000 the offer is still waiting.
  await pass(29_000)
  expect(shown).toHaveLength(2)
  await pass(1000)
  expect(shown.at(-1)).toBe('offer')
  expect(logger.e).toHaveBeenCalledOnce()
  vi.useRealTimers()
})
