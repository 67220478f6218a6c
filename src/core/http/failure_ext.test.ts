import { expect, test } from 'vitest'
import { FailureExt } from '#/core/http/failure_ext.ts'
import { HttpResponseException, NullThrownError } from '#/core/http/http_errors.ts'
import { Failure } from '#/framework/vq/result.ts'

test.each([
  [{ message: '余额不足', error: new HttpResponseException() }, '余额不足'],
  [{ message: '', error: new HttpResponseException() }, 'Http请求返回了错误的结果'],
  [{ error: new NullThrownError() }, '结果数据为空'],
  [{ error: new TypeError('x is undefined') }, undefined],
])('Of %o the user is told: %s', (fields, text) => {
  expect(FailureExt.getMessage(new Failure(fields))).toBe(text)
})
