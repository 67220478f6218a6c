/*
 * Checks which words the user gets for a failure. A message in the failure wins over the type of
 * its error, and the caller's text or the general one comes in only when neither gives any.
 */
import { expect, test } from 'vitest'
import { FailureExt } from '#/core/http/failure_ext.ts'
import { HttpResponseException, LoginEndedException, NullThrownError } from '#/core/http/http_errors.ts'
import { Failure } from '#/framework/vq/result.ts'

// An empty message counts as none, so the second row falls through to the text for its error. For
// a TypeError the result is undefined, which leaves the wording to the caller.
test.each([
  [{ message: '余额不足', error: new HttpResponseException() }, '余额不足'],
  [{ message: '', error: new HttpResponseException() }, '操作失败，请稍后重试'],
  [{ error: new NullThrownError() }, '结果数据为空'],
  [{ error: new Error('SQLITE_IOERR_WRITE: disk I/O error') }, '未能保存到手机，请检查存储空间'],
  [{ error: new TypeError('x is undefined') }, undefined],
])('Of %o the user is told: %s', (fields, text) => {
  expect(FailureExt.getMessage(new Failure(fields))).toBe(text)
})

test('An unknown error is explained in the caller’s words, or else in general ones', () => {
  const error = new TypeError('x is undefined')
  expect(FailureExt.explain(error, '分享失败')).toBe('分享失败')
  expect(FailureExt.explain(new Failure({ error }))).toBe('操作失败，请稍后重试')
  expect(FailureExt.explain(new Failure())).toBeUndefined()
})

test('An ended login is not explained: the app tells of it itself', () => {
  const failure = new Failure({ message: 'refused', error: new LoginEndedException({ title: 'refused' }) })
  expect(FailureExt.explain(failure, '发布失败')).toBeUndefined()
})
