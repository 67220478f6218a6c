/*
 * Demonstrates the views that stand between a bloc and its content, from whole pages down to a
 * bare spinner. Small blocs feed them: one returns a line of text after a second, one always
 * returns a refusal, and the paged one is borrowed from the gallery's example page. Each Example
 * creates its bloc with useBloc and passes it to a view, which calls its children with the loaded
 * data or, for IfKnown, just shows them. The last entries need no bloc.
 */
import { useState } from 'react'
import { HttpRefusalException } from '#/core/http/http_errors.ts'
import { Empty, EmptyFailure, EmptyLoading } from '#/framework/vq/empty_state.ts'
import { Failure } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { wait } from '#/framework/vq/wait.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import styles from '#/ui/gallery/example.module.css'
import { ExampleBloc } from '#/ui/gallery/example_page.tsx'
import type { Section } from '#/ui/gallery/section.ts'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { NoDataPicture } from '#/ui/view_kit/load_state/no_data_picture.tsx'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import { IfKnown } from '#/ui/view_kit/refresh/if_known.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'

class RefereeBloc extends RxContentBloc<string> {
  protected async getContentData() {
    await wait(1000)
    // The first eight characters of the time string are the clock time, such as 09:05:07. It
    // changes with each load, so a pull to refresh has a visible effect.
    return `主裁判：马宁（${new Date().toTimeString().slice(0, 8)}）`
  }
}

/**
 * Returns the failure as a result and doesn't throw it. The HttpRefusalException inside tells that
 * the server answered and refused, which is different from a lost connection.
 */
const refuse = async () =>
  new Failure({ message: '用户不存在', error: new HttpRefusalException({ title: '用户不存在' }) })

/**
 * Classes and not instances: the Example below builds a new state from each, and uses the class
 * name as the key.
 */
const states = { EmptyLoading, EmptyFailure, Empty }

const loadingSection: Section = {
  ContentView: {
    use: 'Content that an RxContentBloc loads as a whole. Includes pull to refresh, and messages for failures and empty content. Pass `isRenewed` for a list that must not be hours old when the user comes back to it.',
    // The hook stands in the middle of the JSX but still runs on every render of the Example. It
    // must not move into a condition or into the function that draws the content.
    Example: () => (
      <div className={styles.screen}>
        <ContentView bloc={useBloc(() => new RefereeBloc())}>
          {(referee) => <p className={styles.text}>{referee}</p>}
        </ContentView>
      </div>
    ),
  },
  PagingView: {
    use: 'A list that is loaded page by page, by an RxPagingBloc. Put a VirtualList into it.',
    // The rows are mapped directly, so every loaded round is in the page at once. That is fine for
    // a few pages, but long lists need the VirtualList that the text above recommends. The round
    // number is the key, so pages must not overlap.
    Example: () => (
      <div className={styles.screen}>
        <PagingView bloc={useBloc(() => new ExampleBloc('all'))}>
          {(rounds) =>
            rounds.map((round) => (
              <p key={round} className={styles.text}>
                第 {round} 轮
              </p>
            ))
          }
        </PagingView>
      </div>
    ),
  },
  IfKnown: {
    use: 'The page of one thing, such as a person, with a list that loads beside it. If the servers do not know that person, the page says so. Otherwise the list would look empty.',
    // `refuse` gives the same answer to every load, so this shows the case of an unknown person.
    // The paragraph stands for the page that a known one would have.
    Example: () => (
      <div className={styles.screen}>
        <IfKnown bloc={useBloc(() => new ContentBloc(refuse))}>
          <p className={styles.text}>第 1 轮</p>
        </IfKnown>
      </div>
    ),
  },
  EasyRefresh: {
    use: 'Pull to refresh alone, for content that no such bloc loads.',
    // The counter is raised inside the promise that EasyRefresh receives, so the new number is
    // already set when the refresh counts as finished.
    Example: () => {
      const [count, setCount] = useState(0)
      return (
        <div className={styles.screen}>
          <EasyRefresh onRefresh={() => wait(1000).then(() => setCount(count + 1))}>
            <p className={styles.text}>已刷新 {count} 次</p>
          </EasyRefresh>
        </div>
      )
    },
  },
  EmptyLayout: {
    use: 'A message for content that is loading, has failed or is empty. Only use it if none of the views above fits.',
    // Returns an array without an element around it, so each layout needs a key.
    Example: () =>
      Object.values(states).map((State) => (
        <EmptyLayout key={State.name} state={new State()} onRetry={() => {}} />
      )),
  },
  NoDataPicture: {
    use: 'A picture for an empty list with a message of its own. Pass both to one of the views above as `empty`.',
    Example: NoDataPicture,
  },
  Spinner: {
    use: 'Something small is loading: a picture, the inside of a button.',
    Example: () => (
      <div className={styles.row}>
        <Spinner />
        <Spinner size={36} />
      </div>
    ),
  },
}
export default loadingSection
