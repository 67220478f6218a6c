import { CircleX } from 'lucide-react'
import { useRef } from 'react'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { mainTexts } from '#/plan/intl/main_texts.ts'
import type { PlanRuleModel } from '#/plan/model/plan_models.ts'
import { IPlanRemoteService } from '#/plan/service/plan_remote_service.ts'
import { viewTexts } from '#/ui/intl/view_texts.ts'
import bars from '#/ui/theme/bar.module.css'
import { Carousel } from '#/ui/view/banner/carousel.tsx'
import { useOwnFocus } from '#/ui/view_kit/dialog/use_own_focus.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { MarkedText } from '#/ui/view_kit/text/marked_text.tsx'
import styles from './plan_rule_dialog.module.css'

export const showPlanRuleDialog = (): Promise<unknown> =>
  router.showLayer((close) => <PlanRuleDialog onClose={close} />)

function PlanRuleDialog({ onClose }: { onClose: () => void }) {
  const { planHeaderRule } = useTexts(mainTexts)
  const { viewClose } = useTexts(viewTexts)
  const service = useBloc((it) => it.getRequired(IPlanRemoteService))
  const bloc = useBloc(() => new ContentBloc(() => service.fetchPlanRules()))
  const dialog = useRef<HTMLDivElement>(null)
  useOwnFocus(dialog)
  return (
    <div
      ref={dialog}
      className={styles.dialog}
      role="dialog"
      aria-modal
      aria-label={planHeaderRule}
      tabIndex={-1}
    >
      <div className={styles.card}>
        <ContentView bloc={bloc} isFixed filter={() => true}>
          {(rules) => (
            <Carousel isStill slides={rules.map((rule) => <Rule key={rule.title} rule={rule} />)} />
          )}
        </ContentView>
      </div>
      <button type="button" className={bars.iconButton} aria-label={viewClose} onClick={onClose}>
        <CircleX size={30} strokeWidth={1.5} />
      </button>
    </div>
  )
}

const Rule = ({ rule: { title, content, pic } }: { rule: PlanRuleModel }) => (
  <section className={styles.rule}>
    {pic && <img src={UrlExt.fillWith(pic, url(HttpRequestUrlType.pic))} alt="" />}
    <h2>
      <MarkedText>{title}</MarkedText>
    </h2>
    <p>
      <MarkedText>{content}</MarkedText>
    </p>
  </section>
)
