/*
 * Shows the frames for whole pages, the bar on its own, a link to a web page and the floating
 * windows. The examples that fill a screen sit in a box from the stylesheet, so that they stay
 * within the gallery. `FloatingPages` is a component of its own because it keeps state between
 * taps.
 */
import { useState } from 'react'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { Web } from '#/pages/web.ts'
import styles from '#/ui/gallery/example.module.css'
import { ExamplePage } from '#/ui/gallery/example_page.tsx'
import type { Section } from '#/ui/gallery/section.ts'
import buttons from '#/ui/theme/button.module.css'
import { FloatingWindowHelper } from '#/ui/view/floating_window/floating_window_helper.tsx'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

/**
 * `FloatingPages` can be used here although it stands further down, because function declarations
 * are hoisted.
 */
const pageSection: Section = {
  ExamplePage: {
    use: 'A complete page to start from, with a bar, tabs, and lists that load, are empty or fail. Copy example_page.tsx.',
    Example: () => (
      <div className={styles.phone}>
        <ExamplePage />
      </div>
    ),
  },
  PageFrame: {
    use: 'For a page that scrolls as a whole, such as settings, forms and texts.',
    // The line is repeated 20 times to give the frame something to scroll.
    Example: () => (
      <div className={styles.screen}>
        <PageFrame title="关于我们">
          <p className={styles.text}>{'即时比分，赛事资讯。\n'.repeat(20)}</p>
        </PageFrame>
      </div>
    ),
  },
  AppBar: {
    use: 'Only the bar with the back button, for a page whose parts scroll by themselves.',
    Example: () => (
      <AppBar
        title="比赛详情"
        actions={
          <button type="button" className={buttons.text}>
            分享
          </button>
        }
      />
    ),
  },
  Web: {
    use: 'A web page inside the app. Navigate to it with the address.',
    Example: () => (
      <PageLink className={buttons.outlined} page={new Web({ url: '/account/privacy' })}>
        个人信息保护指引
      </PageLink>
    ),
  },
  FloatingWindowHelper: {
    use: 'Parks a page in a small window that floats over all others and leads back to it.',
    Example: FloatingPages,
  },
}
export default pageSection

function FloatingPages() {
  // Stays 0, and the button keeps its first text, until the helper calls `setLimit` with another
  // number.
  const [limit, setLimit] = useState(0)
  function float() {
    FloatingWindowHelper.init()
    const { length } = FloatingWindowHelper.floatingWindowList.value
    // Hides the browser's `window` inside this function. The number of open windows sets the title
    // and the picture: with two open, the title counts the third page and the picture is
    // `/avatar/2.svg`. The time in the route makes the addresses of separate taps differ.
    const window = {
      route: `/gallery?section=tabs&copy=${Date.now()}`,
      title: `第${length + 1}个页面的标题，长到放不下一行`,
      image: getMarkUri(HttpRequestUrlType.pic, `/avatar/${length}.svg`),
    }
    FloatingWindowHelper.add(window, setLimit)
  }
  return (
    <button type="button" className={buttons.outlined} onClick={float}>
      {limit ? `最多 ${limit} 个` : '浮动页面'}
    </button>
  )
}
