import type { ChangeEvent, CompositionEvent } from 'react'

/** In characters, however many code units each of them takes. */
export const longestNote = 100

/** For the field of a note: refuses what is too long, and says whether an input method has only half written the text. */
export function noteTyping(onTyped: (text: string, isComposing: boolean) => void) {
  return {
    onChange({ target, nativeEvent }: ChangeEvent<HTMLTextAreaElement>) {
      // An input method needs its half-typed text left alone.
      if ((nativeEvent as InputEvent).isComposing) onTyped(target.value, true)
      else onTyped(shortened(target.value), false)
    },
    onCompositionEnd: ({ currentTarget }: CompositionEvent<HTMLTextAreaElement>) =>
      onTyped(shortened(currentTarget.value), false),
  }
}

const shortened = (text: string) => [...text].slice(0, longestNote).join('')
