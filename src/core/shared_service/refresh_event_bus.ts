import { createContext } from 'react'
import type { Observable } from 'rxjs'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { EventSubject } from '#/framework/vq/subject.ts'

/** Lets a page that is pulled to refresh reload the lists inside it. */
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

/** Holds the bus of the page around a view, if that page has one. */
export const RefreshEventBusContext = createContext<RefreshEventBus | undefined>(undefined)
