import { type Author, authors } from './cast.ts'

/** An expert's article, as its page shows it. The number names the author. */
export const articleOf = (id: number): { title: string; writer: Author } => ({
  title: `第${id}期赛前分析`,
  writer: authors[id % authors.length]!,
})
