import type { AdvertModel } from '#/core/contract/advert_model.ts'
import type { SportList } from '#/match_score/sport_list.ts'

/** Puts the adverts between the matches. If there are too few matches, the remaining adverts come at the end. */
export function withAdverts<S>(
  schedules: readonly S[],
  adverts: readonly AdvertModel[],
  { first, every }: SportList['advertPlaces'],
): readonly (S | AdvertModel)[] {
  if (adverts.length === 0) return schedules
  const items: (S | AdvertModel)[] = [...schedules]
  adverts.forEach((advert, index) => {
    // `index` makes up for the adverts that were inserted before this one.
    items.splice(index + first + index * every, 0, advert)
  })
  return items
}
