import { createContext } from 'react'
import type { Observable } from 'rxjs'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { EventSubject } from '#/framework/vq/subject.ts'

/** When a page is pulled to refresh, this tells the lists inside it to load again. */
export class RefreshEventBus implements IDispose {
  private readonly controller = new EventSubject()

  get stream(): Observable<void> {
    return this.controller
  }

  trigger(): void {
    this.controller.next()
  }

  dispose(): void {
    this.controller.close()
  }
}

/** The bus of the page around a view. Undefined if that page has none. */
export const RefreshEventBusContext = createContext<RefreshEventBus | undefined>(undefined)
