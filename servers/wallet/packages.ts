import { day } from '../season/calendar.ts'

export interface Package {
  readonly id: number
  readonly name: string
  readonly lasts: number
  readonly listPrice: number
  /** The present price, if it is below the list price. */
  readonly price?: number
  readonly discount?: string
  readonly tips?: string
}

const membership: readonly Package[] = [
  { id: 1, name: '月卡', lasts: 30 * day, listPrice: 30, price: 24, discount: '8折', tips: '立省' },
  { id: 2, name: '季卡', lasts: 90 * day, listPrice: 90, price: 66, tips: '立省' },
  { id: 3, name: '年卡', lasts: 365 * day, listPrice: 360, price: 198, discount: '限时5.5折', tips: '立省' },
  { id: 4, name: '半月卡', lasts: 15 * day, listPrice: 12.5 },
]

const withoutAdverts: readonly Package[] = [
  { id: 7, name: '30天', lasts: 30 * day, listPrice: 20, price: 18.5 },
  { id: 8, name: '90天', lasts: 90 * day, listPrice: 60, price: 45 },
  { id: 9, name: '十年', lasts: 3650 * day, listPrice: 1200 },
]

/** What coins can buy for a limited time, at today's prices. */
export class Packages {
  /** Raises or lowers all prices. */
  factor = 1

  get membership(): Package[] {
    return membership.map((it) => this.priced(it))
  }

  get withoutAdverts(): Package[] {
    return withoutAdverts.map((it) => this.priced(it))
  }

  /** Today's price of something that usually costs `price`. */
  today(price: number): number {
    return Math.round(price * this.factor * 100) / 100
  }

  private priced(it: Package): Package {
    return { ...it, listPrice: this.today(it.listPrice), price: it.price && this.today(it.price) }
  }
}

export const priceOf = ({ price, listPrice }: Package): number => price ?? listPrice
