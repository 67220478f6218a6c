import { fromBinary } from '@bufbuild/protobuf'
import { buildSettings } from '#/core/config/build_settings.ts'
import { httpRequestUrlTypeOf } from '#/core/http/http_request_url_type.ts'
import { loadUntilKnown } from '#/core/http/load_until_known.ts'
import { DomainSettingsSchema } from '#/core/http/protos/server_map_pb.ts'
import { fromProtoSignData } from '#/core/http/remote_service.ts'
import { serverHttpRequestUrl } from '#/core/http/server_url.ts'
import { toResult } from '#/core/http/to_result.ts'
import { type ObjectContainer, serviceKey } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'

export interface IServerConfigRemoteService {
  /** Returns the base address of each host type by its name. */
  getServerConfig(): Promise<Result<ReadonlyMap<string, string>>>
}
export const IServerConfigRemoteService = serviceKey<IServerConfigRemoteService>(
  'core.IServerConfigRemoteService',
)

export class ServerConfigRemoteService implements IServerConfigRemoteService {
  private readonly client: HttpClient

  constructor(client: HttpClient) {
    this.client = client
  }

  getServerConfig(): Promise<Result<ReadonlyMap<string, string>>> {
    return toResult(this.download())
  }

  private async download(): Promise<Map<string, string>> {
    const address = new URL(buildSettings.serverMapUrl, globalThis.location?.href).href
    return this.client.getFromBytes(
      address,
      fromProtoSignData((data) => {
        const { domainItemList } = fromBinary(DomainSettingsSchema, data)
        return new Map(domainItemList.map(({ key, value }) => [key, value]))
      }),
    )
  }
}

/**
 * Downloads the addresses of the servers. Until they have come, and if they can't be loaded, the app uses the domain of
 * the build.
 */
export function setServerHttpRequestUrl(container: ObjectContainer): Promise<void> {
  const remoteService = container.getRequired(IServerConfigRemoteService)
  return loadUntilKnown(
    () => remoteService.getServerConfig(),
    (addresses) => {
      for (const [name, base] of addresses) {
        const type = httpRequestUrlTypeOf(name)
        if (type && /^(https?|wss?):\/\//i.test(base) && URL.canParse(base))
          serverHttpRequestUrl.set(type, base)
      }
    },
  )
}
