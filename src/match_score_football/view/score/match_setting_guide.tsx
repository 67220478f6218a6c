/*
 * Opens a bubble over the settings button as a router layer, and stores that the user has answered
 * it. `MatchSettingGuide` draws nothing in its own place: while the guide is wanted, an interval
 * checks whether the button is in view and opens the layer or takes it back. A layer closed with
 * any result but `interrupted` counts as answered, which ends the checks. The flags for known,
 * finished and too late can only turn from false to true while the component is mounted.
 */
import { type RefObject, useEffect, useReducer } from 'react'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { Layer } from '#/framework/vq_router2/layer.ts'
import { type OpenLayer, router } from '#/framework/vq_router2/router_delegate.ts'
import { useClose, useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import { settingGuideKey } from '#/match_score/setting/live_setting_service.ts'
import { IFootballLiveSettingService } from '#/match_score_football/service/service_keys.ts'
import { MatchScoreSettingMain } from '#/pages/match_score.ts'
import { Placed } from '#/ui/view_kit/popup/placed.tsx'
import styles from './match_setting_guide.module.css'

const longestWaitMs = 10_000
const checkIntervalMs = 1000

/**
 * A reducer that ignores the old state, so dispatching can only turn a flag on and never off
 * again.
 */
const happened = () => true

/**
 * Shows a new user where to switch on the data mode. This happens once, as soon as nothing else covers the page. Users who
 * have had the mode on, or have chosen a mode in the settings, know where to switch it.
 */
export function MatchSettingGuide({ button }: { button: RefObject<HTMLButtonElement | null> }) {
  const storage = useService(IStorage)
  const { isOpenProfessionalToggleButton } = useOpenControl()
  const liveSetting = useService(IFootballLiveSettingService)
  const { isProfessional } = useSubject(liveSetting.settingController)
  const [isKnown, know] = useReducer(happened, liveSetting.isProfessionalChosen)
  // React allows a component to set its own state while rendering and renders it again at once.
  // The `!isKnown` test keeps this from looping. As the flag stays on, switching the mode off
  // later doesn't bring the guide.
  if (isProfessional && !isKnown) know()
  const isVisible = useIsPageVisible()
  const [isFinished, finish] = useReducer(happened, storage.getBool(settingGuideKey, false))
  const [isTooLate, giveUp] = useReducer(happened, false)
  useEffect(() => {
    // The wait is limited only while the toggle is not open. If it opens within 10 seconds, the
    // cleanup stops the timer; if not, the guide is given up for as long as this component stays
    // mounted.
    if (isOpenProfessionalToggleButton) return
    const timer = setTimeout(giveUp, longestWaitMs)
    return () => clearTimeout(timer)
  }, [isOpenProfessionalToggleButton])

  const isWanted = isOpenProfessionalToggleButton && !isTooLate && !isFinished && !isKnown && isVisible
  useEffect(() => {
    if (!isWanted) return
    // Holds the open layer and also marks that there is one, so later checks don't open a second.
    let guide: OpenLayer<'interrupted'> | undefined
    async function show() {
      guide = router.showLayer(() => <Guide target={button.current!} />, {
        level: 'alert',
        barrier: 'clear',
        closedBy: 'back',
      })
      // An interruption is not the user's answer, so nothing is stored and the guide may come
      // again.
      if ((await guide) === 'interrupted') return
      storage.putBool(settingGuideKey, true)
      finish()
    }
    function interrupt() {
      // Closing with this result makes the waiting `show` return early. Clearing the variable then
      // lets a later check open the guide anew.
      guide?.close('interrupted')
      guide = undefined
    }
    const timer = setInterval(() => {
      // The flag is read afresh at each check because it can also be set elsewhere, after this
      // component took its first value. `finish` makes the guide unwanted, and the cleanup then
      // closes a layer that is still open.
      if (storage.getBool(settingGuideKey)) finish()
      else if (!isInView(button.current)) interrupt()
      else if (!guide) void show()
    }, checkIntervalMs)
    return () => {
      clearInterval(timer)
      interrupt()
    }
  }, [isWanted, button, storage])
  return null
}

/** Whether the user can see the target. The start screen of the app, a dialog or a sheet may still cover it. */
function isInView(target: Element | null): boolean {
  // Only layers of level `dialog` count. The guide itself has level `alert`, so it doesn't take
  // itself for an obstacle.
  const hasDialog = router.screen.value?.some(
    ({ entry }) => entry instanceof Layer && entry.options.level === 'dialog',
  )
  // With `visibilityProperty`, an element hidden by `visibility: hidden` counts as not visible
  // too; by default the browser ignores that property. A button that is not mounted gives false.
  return !hasDialog && target !== null && target.checkVisibility({ visibilityProperty: true })
}

const onTarget = {
  name: 'onTarget',
  // Returns the position of the anchor itself, so the content starts at the button's top left
  // corner and lies over it instead of beside it.
  fn: ({ rects: { reference } }: { rects: { reference: { x: number; y: number } } }) => reference,
}

function Guide({ target }: { target: HTMLElement }) {
  const texts = useTexts(matchScoreTexts)
  const close = useClose()
  function openSettings() {
    // Closing without a result counts as an answer, so this button ends the guide for good just as
    // the other one does.
    close()
    void router.navigate(new MatchScoreSettingMain())
  }
  return (
    <Placed anchor={target} middleware={[onTarget]}>
      <div className={styles.light} style={{ width: target.offsetWidth, height: target.offsetHeight }} />
      <div className={styles.bubble} role="dialog" data-theme="light">
        {texts.maScGuideProfessionSettingTitle}
        <div className={styles.actions}>
          <button type="button" onClick={() => close()}>
            {texts.maScGuideProfessionSettingCloseButton}
          </button>
          <button type="button" className={styles.set} onClick={openSettings}>
            {texts.maScGuideProfessionSettingSetButton}
          </button>
        </div>
      </div>
    </Placed>
  )
}
