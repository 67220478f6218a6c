/*
 * Lays one service over the surrounding container for the children and leaves that container
 * itself unchanged.
 */
import { type ReactNode, useContext, useState } from 'react'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { HttpService } from '#/core/http/http_service.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { ServicesContext } from '#/framework/vq/use_service.ts'
import { GuessRemoteService, IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'

function withGame(app: ObjectContainer): ObjectContainer {
  // Only the key of the game's service is answered here, with a new instance at each call; other
  // keys go on to the app.
  const getRequired: ObjectContainer['getRequired'] = (key, name) =>
    key.id === IGuessRemoteService.id
      ? (new GuessRemoteService(HttpService.createHttpClient(app, HttpRequestUrlType.api)) as never)
      : app.getRequired(key, name)
  // The app is the prototype, so its other members are inherited and only `getRequired` is
  // replaced.
  return Object.assign(Object.create(app), { getRequired })
}

/** Provides the services of the game, because the gallery opens without them. */
export function InGame({ children }: { children: ReactNode }) {
  const app = useContext(ServicesContext)
  // Kept in state so that the context value stays the same object and a new render doesn't renew
  // it for the consumers.
  const [services] = useState(() => withGame(app))
  return <ServicesContext value={services}>{children}</ServicesContext>
}
