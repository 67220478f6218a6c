/*
 * Checks how the movements list behaves when loads fail, overlap or arrive out of order. A fake
 * service answers with one movement whose description repeats the requested period and type, so
 * the visible list tells which request won. A new bloc and reset mocks precede each test, and
 * short real delays put the answers in the order a test needs.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { EmptyFailure } from '#/framework/vq/empty_state.ts'
import { Paging } from '#/framework/vq/paging.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import { wait } from '#/framework/vq/wait.ts'
import { LedgerPeriod, MoneyExchangeDetailBloc } from '#/wallet/ledger/money_exchange_detail_bloc.ts'
import type { IWalletService } from '#/wallet/service/wallet_service.ts'

const { today, last1Week, last1Month, last3Month } = LedgerPeriod
/**
 * The index becomes the value, so `types[0]` is 0 and `types[1]` is 1 in the descriptions below.
 */
const types = ['全部', '充值'].map((text, value) => ({ text, value }))
const fetchMoneyExchangeDetailType = vi.fn<IWalletService['fetchMoneyExchangeDetailType']>()
const fetchMoneyExchangeDetail = vi.fn<IWalletService['fetchMoneyExchangeDetail']>()
let bloc: MoneyExchangeDetailBloc

/** A reply with one movement. Its description names the filters of the request. */
const pageOf = (period: number, type: number) =>
  new Success(
    new Paging([{ oprTime: new Date(0), qiuBi: 1, balance: 1, type: '', description: `${period} ${type}` }]),
  )
const shown = () => bloc.currentListItems.map(({ description }) => description)

beforeEach(() => {
  // Resetting also drops unused one-time answers, which could otherwise leak into the next test.
  fetchMoneyExchangeDetailType.mockReset().mockResolvedValue(new Success(types))
  fetchMoneyExchangeDetail.mockReset().mockImplementation(async (period, type) => pageOf(period, type))
  const service: Partial<IWalletService> = { fetchMoneyExchangeDetailType, fetchMoneyExchangeDetail }
  bloc = new MoneyExchangeDetailBloc(service as IWalletService)
})

// After the failure no type is selected, so the second load asks for the types again. It then uses
// the defaults, which give '4 0': the last three months and the first type.
test('types that don’t load fail the list, and come when it is loaded again', async () => {
  fetchMoneyExchangeDetailType.mockResolvedValueOnce(new Failure({ message: 'offline' }))
  await bloc.reload()
  expect(bloc.pagingEmptyState.value).toEqual(new EmptyFailure('offline'))
  await bloc.reload()
  expect(shown()).toEqual([`${last3Month} 0`])
})

// An empty list leaves the selected type undefined, and the load ends with an empty page.
test('without any types there is nothing to ask for', async () => {
  fetchMoneyExchangeDetailType.mockResolvedValue(new Success([]))
  await bloc.reload()
  expect(fetchMoneyExchangeDetail).not.toHaveBeenCalled()
})

test('of quick choices the last one counts, whichever answer comes last', async () => {
  await bloc.reload()
  // The first request takes the longest and the fourth the shortest, so the answers come in
  // reverse order. The final choices give '3 1'; the answer for `today`, arriving last at 40 ms,
  // must not replace it.
  const delays = [40, 30, 20, 10]
  fetchMoneyExchangeDetail.mockImplementation(async (period, type) => {
    await wait(delays.shift()!)
    return pageOf(period, type)
  })
  for (const period of [today, last1Week, last1Month]) bloc.setCurrentDateType(period)
  bloc.setCurrentSelectType(types[1]!)
  await wait(60)
  expect(shown()).toEqual([`${last1Month} 1`])
})

test('the user’s choice stays when the types come a second time', async () => {
  fetchMoneyExchangeDetailType.mockResolvedValueOnce(new Success(types)).mockImplementationOnce(async () => {
    // Keeps the second load's types back until the user has chosen. When they arrive, the bloc
    // must notice the existing choice and not go back to the first type.
    await wait(20)
    return new Success(types)
  })
  void bloc.reload()
  // Starts the second load before the first has its types, so both ask for them.
  bloc.setCurrentDateType(today)
  await wait(0)
  bloc.setCurrentSelectType(types[1]!)
  await wait(40)
  expect(bloc.currentSelectType.value).toBe(types[1])
})

test('movements never stand under a choice that failed to load', async () => {
  await bloc.reload()
  // The earlier movements belong to the old period, so they have to go even though nothing
  // replaces them.
  fetchMoneyExchangeDetail.mockResolvedValue(new Failure())
  bloc.setCurrentDateType(today)
  await wait(0)
  expect(shown()).toEqual([])
  expect(bloc.pagingEmptyState.value).toBeInstanceOf(EmptyFailure)
})
