import { useState } from 'react'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import styles from '#/ui/gallery/example.module.css'
import type { Section } from '#/ui/gallery/section.ts'
import buttons from '#/ui/theme/button.module.css'
import { Disclaimer } from '#/ui/view/disclaimer.tsx'
import { RedDotNumWidget } from '#/ui/view/red_dot_num_widget.tsx'
import { HtmlView } from '#/ui/view_kit/html/html_view.tsx'
import { showImageViewer } from '#/ui/view_kit/picture/image_viewer.tsx'
import { PickedPicture } from '#/ui/view_kit/picture/picked_picture.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import { HighlightedText } from '#/ui/view_kit/text/highlighted_text.tsx'
import { MarkedText } from '#/ui/view_kit/text/marked_text.tsx'
import { useClock } from '#/ui/view_kit/text/use_clock.ts'

const banner = (text: string) => getMarkUri(HttpRequestUrlType.pic, `/banner/1.svg?text=${text}`)

const article = `
<h2>赛前分析</h2>
<p>主队近五场<b>四胜一平</b>，客队<font color="red">客场不胜</font>。<span style="color:#333333">这段文字自带深色。</span></p>
<p style="background-color:#ffff00">自带黄色背景。</p>
<p><span style="background:black;color:white">黑底白字</span> <span style="font-size:22px">大号字</span> <small>小号字</small></p>
<ul><li>主场优势</li><li>伤停：<i>两名后卫</i></li></ul>
<blockquote>教练：“我们会全力以赴。”</blockquote>
<img src="${banner('赛前')}">
<table><tr><th>球队</th><th>胜</th><th>平</th><th>负</th><th>进球</th><th>失球</th><th>净胜球</th><th>积分</th></tr>
<tr><td>利物浦</td><td bgcolor="#ffeeee">20</td><td>5</td><td>1</td><td>61</td><td>22</td><td>39</td><td>65</td></tr></table>
<p><a href="/gallery?section=surfaces_colours_fonts">打开另一页</a></p>
<script>document.body.remove()</script>
<p style="position:fixed;inset:0;background:url(x) red">不会离开原位</p>`

const textSection: Section = {
  showImageViewer: {
    use: 'Shows pictures over the whole screen, to swipe through.',
    Example: () => (
      <div className={styles.row}>
        <button
          type="button"
          className={buttons.outlined}
          onClick={() => showImageViewer([banner('一'), banner('二'), '/missing.png'])}
        >
          看图片
        </button>
      </div>
    ),
  },
  Disclaimer: {
    use: 'The warning below what experts sell, with links to two documents.',
    Example: () => <Disclaimer>内容仅供参考，请阅读@风险提示@与#增值服务协议#。</Disclaimer>,
  },
  UserPicture: {
    use: 'The picture of a person. If there is none or it doesn’t load, a simple face is shown.',
    Example: () => (
      <div className={styles.row}>
        {['/avatar/1.svg', undefined, '/missing.svg'].map((path) => (
          <UserPicture key={`${path}`} path={path} size={40} />
        ))}
      </div>
    ),
  },
  PickedPicture: {
    use: 'Lets the user add a picture to a text. The caller removes it after the text was sent.',
    Example: () => {
      const [picture, setPicture] = useState<File>()
      return <PickedPicture picture={picture} onPicked={setPicture} />
    },
  },
  HtmlView: {
    use: 'HTML from a server or a user. Everything harmful is removed. A tap opens links and pictures.',
    Example: () => <HtmlView html={article} writtenBy="server" className={styles.text} />,
  },
  FittingText: {
    use: 'A name in a narrow row: it gets smaller before it is cut off. With `hasTwoLines` it takes a second line first. Nothing is measured, so long lists stay fast.',
    Example: () =>
      [false, true].map((hasTwoLines) =>
        ['利物浦', '门兴格拉德巴赫', '圣彼得堡泽尼特青年队后备'].map((team) => (
          <p key={team} className={styles.name}>
            <FittingText hasTwoLines={hasTwoLines}>{team}</FittingText>
          </p>
        )),
      ),
  },
  MarkedText: {
    use: 'A sentence with a highlighted part, which is marked in the text itself.',
    Example: () => (
      <p className={styles.text}>
        <MarkedText>近10天#10#场</MarkedText>
      </p>
    ),
  },
  HighlightedText: {
    use: 'A text with highlighted words, such as an amount or what the user searched for.',
    Example: () => (
      <p className={styles.text}>
        <HighlightedText highlighted="利物浦">利物浦对切尔西，利物浦主场</HighlightedText>
      </p>
    ),
  },
  useClock: {
    use: 'A text that changes with the time: a countdown, a running minute.',
    Example: () => <p className={styles.text}>{useClock(() => new Date().toLocaleTimeString())}</p>,
  },
  RedDotNumWidget: {
    use: 'A number of unread things. Hidden if it is 0.',
    Example: () => (
      <p className={styles.row}>
        {[0, 1, 12, 120].map((count) => (
          <span key={count}>
            {count} <RedDotNumWidget count={count} />
          </span>
        ))}
      </p>
    ),
  },
}
export default textSection
