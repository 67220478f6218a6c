import type { PublishTopicBloc } from '#/forum/publish/publish_topic_bloc.ts'

export const MatchSection = (_: { bloc: PublishTopicBloc; mostMatches: number }) => null
