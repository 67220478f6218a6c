/** A stand-in that `build` fills when something is first read from it. */
export function onFirstUse(build) {
  const object = Object.create(
    new Proxy(
      {},
      {
        get: (_, name) => fill()[name],
        has: (_, name) => name in fill(),
      },
    ),
  )
  function fill() {
    const real = build()
    Object.setPrototypeOf(object, Object.getPrototypeOf(real))
    return Object.defineProperties(object, Object.getOwnPropertyDescriptors(real))
  }
  return object
}

/**
 * For the production build: the descriptions of messages are made when the first message of their kind is read, not
 * when the app starts. On a slow phone that brings the first screen 150 ms earlier, and more with every new message.
 */
export const lazyDescriptors = () => ({
  name: 'lazy-descriptors',
  apply: 'build',
  enforce: 'pre',
  transform: {
    filter: { id: /_pb\.[jt]s$/ },
    handler(code, id) {
      const lazyCode = code.replace(
        /= (\/\*@__PURE__\*\/\s*)((?:boot|fileDesc|messageDesc|enumDesc|extDesc)\([^;]*\));/g,
        '= $1onFirstUse(() => $2);',
      )
      const count = (text, part) => text.split(part).length - 1
      // A new version of the generator may write them in another way. Nobody would notice the slower start.
      if (count(lazyCode, 'onFirstUse(') !== count(code, 'export const '))
        this.error(`Not all descriptions of messages in ${id} can wait for their first use`)
      return {
        code: `${lazyCode}\nimport { onFirstUse } from ${JSON.stringify(import.meta.filename)}`,
        map: null,
      }
    },
  },
})
