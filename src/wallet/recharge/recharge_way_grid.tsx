import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import controls from '#/ui/theme/control.module.css'
import type { RechargeWayModel } from '#/wallet/recharge/recharge_models.ts'
import styles from './recharge_way_grid.module.css'

interface Props {
  ways: readonly RechargeWayModel[]
  chosen: RechargeWayModel | undefined
  onChoose: (way: RechargeWayModel) => void
}

export const RechargeWayGrid = ({ ways, chosen, onChoose }: Props) => (
  <div className={styles.grid} role="radiogroup">
    {ways.map((way) => (
      <label key={way.url + way.name} className={styles.way}>
        {way.icon && <img src={UrlExt.fillWith(way.icon, url(HttpRequestUrlType.pic))} alt="" />}
        <span>{way.name}</span>
        <input
          type="radio"
          className={controls.checkbox}
          checked={way === chosen}
          onChange={() => onChoose(way)}
        />
      </label>
    ))}
  </div>
)
