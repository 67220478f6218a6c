import type { ChangeEvent, CompositionEvent } from 'react'

/** The limit counts characters, not UTF-16 code units. */
export const longestNote = 100

/**
 * Event handlers for the text field of a note. They cut off what is too long. `isComposing` is true while the text is
 * only half written with an input method, as is usual for Chinese.
 */
export function noteTyping(onTyped: (text: string, isComposing: boolean) => void) {
  return {
    onChange({ target, nativeEvent }: ChangeEvent<HTMLTextAreaElement>) {
      // Changing a half-written text would disturb the input method.
      if ((nativeEvent as InputEvent).isComposing) onTyped(target.value, true)
      else onTyped(shortened(target.value), false)
    },
    onCompositionEnd: ({ currentTarget }: CompositionEvent<HTMLTextAreaElement>) =>
      onTyped(shortened(currentTarget.value), false),
  }
}

const shortened = (text: string) => [...text].slice(0, longestNote).join('')
