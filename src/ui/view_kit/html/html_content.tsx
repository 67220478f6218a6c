/*
 * Turns an HTML text into React elements. The text first passes `withoutFlood`, then the sanitizer
 * with the list of allowed tags, and only then the parser, whose `replace` rebuilds each remaining
 * tag with filtered styles.
 */
import DOMPurify from 'dompurify'
import parse, {
  attributesToProps,
  type DOMNode,
  domToReact,
  type Element,
  type HTMLReactParserOptions,
} from 'html-react-parser'
import { useMemo } from 'react'
import { harmlessStyle } from '#/ui/view_kit/html/html_style.ts'
import { withoutFlood } from '#/ui/view_kit/html/without_flood.ts'
import styles from './html_view.module.css'

const marks = 'a b big br code del em font i img ins mark s small span strike strong sub sup u'
const blocks = 'blockquote center dd div dl dt figcaption figure h1 h2 h3 h4 h5 h6 hr li ol p pre ul'
const tables = 'caption col colgroup table tbody td tfoot th thead tr'

/**
 * The allowed elements and attributes. Of all other elements only the text stays, and of scripts, frames and styles
 * nothing.
 */
const allowed = {
  ALLOWED_TAGS: `${marks} ${blocks} ${tables}`.split(' '),
  ALLOWED_ATTR: 'align alt bgcolor color colspan height href rowspan size src start style width'.split(' '),
  ALLOW_DATA_ATTR: false,
  ALLOW_ARIA_ATTR: false,
}

function optionsFor(isPlain: boolean): HTMLReactParserOptions {
  // The object needs a name because `replace` hands it on to `domToReact`, so that nested tags are
  // rebuilt in the same way.
  const options: HTMLReactParserOptions = {
    replace(node) {
      if (node.type !== 'tag') return undefined
      const { name, attribs, children } = node as Element
      // The old style attributes are taken out of `rest`, or they would reach the element even in
      // a plain text. `harmlessStyle` reads them from `attribs` instead.
      const { style, align, bgcolor, color, size, ...rest } = attributesToProps(attribs)
      const props = { ...rest, style: isPlain ? undefined : harmlessStyle(attribs, style) }
      if (name === 'img') return <img alt="" loading="lazy" {...props} />

      // React allows no children at all for elements such as `br`, not even an empty list.
      const inside = children.length > 0 ? domToReact(children as DOMNode[], options) : undefined
      // The cast only satisfies the type checker; a `p` stays a `p`.
      const Tag = (name === 'font' ? 'span' : name) as 'span'
      const element = <Tag {...props}>{inside}</Tag>
      return name === 'table' ? <div className={styles.wide}>{element}</div> : element
    },
  }
  return options
}

export function HtmlContent({ html, isPlain }: { html: string; isPlain: boolean }) {
  return useMemo(
    () => parse(DOMPurify.sanitize(withoutFlood(html), allowed), optionsFor(isPlain)),
    [html, isPlain],
  )
}
