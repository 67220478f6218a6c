import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'

/** The features that the servers have opened, as they are now. The view is drawn again when they change. */
export const useOpenControl = (): OpenControlModel => useSubject(useService(IAppConfigService).openControl)
