import { useRef } from 'react'

/** Returns the former array as long as the new one has the same items in the same order. */
export function useSameList<T>(list: readonly T[]): readonly T[] {
  const last = useRef(list)
  const isSame =
    last.current.length === list.length && last.current.every((item, index) => item === list[index])
  if (!isSame) last.current = list
  return last.current
}
