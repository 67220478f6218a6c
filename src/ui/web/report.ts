import { toInt } from '#/framework/vq/value_ext.ts'
import { type RouteArguments, RouterPage } from '#/framework/vq_router2/router_page.ts'

/** The page on which something unfit is reported. */
export class Report extends RouterPage {
  static override readonly routeName = 'Report'

  /** What it is: 1 stands for an expert's article. */
  readonly kind: number
  readonly id: number

  constructor(kind: number, id: number) {
    super()
    this.kind = kind
    this.id = id
  }

  static fromJson({ kind, id }: RouteArguments): Report {
    return new Report(toInt(kind), toInt(id))
  }

  override toJson() {
    return { kind: this.kind, id: this.id }
  }
}
