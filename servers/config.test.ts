/*
 * Runs the config endpoints against a fresh world: it sets some values through one address, then
 * fetches the binary settings, decodes them with the app's own schema and compares part of them.
 * toMatchObject ignores object fields that aren't named here, so further settings don't break the
 * test.
 */
import { fromBinary } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { InitConfigSchema } from '#/app/config/protos/init_config_pb.ts'
import config from './endpoints/config.ts'
import { ask, askPayload } from './test_ask.ts'
import { createWorld } from './world.ts'

test('The configuration holds what the app looks for, and follows the control address', async () => {
  const endpoints = config(createWorld({}))
  // This call has to come first, since the payload below must show its effect: closed '37,5' comes
  // back as fns [37, 5].
  await ask(endpoints, '/config', { query: { closed: '37,5', version: '101', forcedUpdate: '1' } })
  const path = '/Files/proto/SwitchConfig/1/kairon/1.0.0.bin'
  const payload = await askPayload(endpoints, path, { headers: { host: 'h' } })
  expect(fromBinary(InitConfigSchema, payload)).toMatchObject({
    adverts: { liveSoccer: [{ id: 1 }], topSetting: { id: 12, isInside: true }, homePage: { id: 35 } },
    common: { versionInfo: { versionNum: '101', ifForcedUpdate: true }, welcome: { ifThirdAd: true } },
    fnList: { openMode: false, versionType: 0, fns: [37, 5] },
    updateSettings: { mode: 1, intervalMinutes: 1440 },
    focusMatchNum: 30,
    adConfig: {
      mode: 2,
      newUserFreeTimes: 3,
      platforms: [{ name: 'taku', endHour: 24 }, { name: 'lingye' }],
    },
    adFluidConfig: { displaySeconds: 5, adPlaces: [1, 2, 3, 5] },
  })
})
