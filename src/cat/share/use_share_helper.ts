/*
 * Gives a component its `ShareHelper` through `useBloc`, with the three services it needs taken
 * from the container when the helper is created.
 */
import { ICatRemoteService } from '#/cat/service/cat_remote_service.ts'
import { ShareHelper } from '#/cat/share/share_helper.tsx'
import { IAppService } from '#/core/contract/app_service.ts'
import { IShare } from '#/core/contract/share.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'

export const useShareHelper = (): ShareHelper =>
  useBloc(
    (it) =>
      new ShareHelper(it.getRequired(ICatRemoteService), it.getRequired(IAppService), it.getRequired(IShare)),
  )
