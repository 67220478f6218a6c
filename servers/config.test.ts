import { fromBinary } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { InitConfigSchema } from '#/app/config/protos/init_config_pb.ts'
import { ResponseProtoSchema } from '#/core/http/protos/response_pb.ts'
import config from './endpoints/config.ts'
import type { ServerRequest } from './http/request.ts'
import { createWorld } from './world.ts'

test('The configuration holds what the app looks for, and follows the control address', async () => {
  const endpoints = config(createWorld({}))
  const ask = async (method: string, path: string, query = {}) => {
    const endpoint = endpoints.find((it) => it.method === method && it.path.test(path))
    if (endpoint?.method !== 'GET' && endpoint?.method !== 'POST') throw new Error(`No ${path}`)
    return endpoint.answer({ headers: { host: 'h' }, query } as unknown as ServerRequest)
  }
  await ask('POST', '/config', { closed: '37,5', version: '101', forcedUpdate: '1' })
  const { body } = await ask('GET', '/Files/proto/SwitchConfig/1/kairon/1.0.0.bin')
  const { payload } = fromBinary(ResponseProtoSchema, body as Uint8Array)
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
