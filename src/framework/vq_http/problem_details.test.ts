/*
 * Covers the three outcomes of `ProblemDetails.from`: a description, undefined for other bodies,
 * and an exception for broken ones.
 */
import { expect, test } from 'vitest'
import { ProblemDetails } from '#/framework/vq_http/problem_details.ts'

const absent = { type: null, status: null, detail: null, instance: null }

test.each([
  ['{"title":"full","status":507}', { ...absent, title: 'full', status: 507 }],
  ['{"title":"full","detail":null,"more":1}', { ...absent, title: 'full' }],
  ['{"Msg":"full"}', undefined],
  ['["title"]', undefined],
  [' {"title":"full"}', undefined],
  ['title', undefined],
  ['', undefined],
])('the body %s describes %o', (body, json) => {
  const problem = ProblemDetails.from(body)
  // `toJson` writes missing fields as null, hence `absent` in the rows.
  expect(problem && ProblemDetails.toJson(problem)).toEqual(json)
})

// The last body fails in `JSON.parse`, the others in `fromJson`.
test.each(['{"title":7}', '{"title":"full","status":"507"}', '{"title"'])('the body %s is broken', (body) => {
  expect(() => ProblemDetails.from(body)).toThrow()
})
