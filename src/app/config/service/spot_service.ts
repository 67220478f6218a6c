/*
 * Asks for the spot when the service is constructed and passes the answer to a subject. Until it
 * arrives, the subject has been given no value.
 */
import type { IConfigRemoteService } from '#/app/config/service/config_remote_service.ts'
import type { ISpotService, SpotModel } from '#/core/contract/spot_service.ts'
import { loadUntilKnown } from '#/core/http/load_until_known.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

export class SpotService implements ISpotService {
  readonly spot = new ValueSubject<SpotModel>()

  constructor(remoteService: IConfigRemoteService) {
    void loadUntilKnown(
      () => remoteService.getSpot(),
      (spot) => this.spot.next(spot),
    )
  }
}
