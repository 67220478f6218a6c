import type { HttpFilePart } from '#/framework/vq_http/http_message.ts'

/** Turns a file into a part of a form that can be sent. */
export async function toFilePart(field: string, file: File): Promise<HttpFilePart> {
  const content = new Uint8Array(await file.arrayBuffer())
  return { field, fileName: file.name, contentType: file.type, content }
}
