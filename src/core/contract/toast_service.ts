import { serviceKey } from '#/framework/vq/object_container.ts'

export enum ToastGravity {
  TOP = 'TOP',
  BOTTOM = 'BOTTOM',
  CENTER = 'CENTER',
  TOP_LEFT = 'TOP_LEFT',
  TOP_RIGHT = 'TOP_RIGHT',
  BOTTOM_LEFT = 'BOTTOM_LEFT',
  BOTTOM_RIGHT = 'BOTTOM_RIGHT',
  CENTER_LEFT = 'CENTER_LEFT',
  CENTER_RIGHT = 'CENTER_RIGHT',
}

export interface IToastService {
  /** Shows a message. An empty text shows nothing. The returned function removes the message before its time. */
  show(message: string, options?: { gravity?: ToastGravity }): () => void
}
export const IToastService = serviceKey<IToastService>('app_services.IToastService')
