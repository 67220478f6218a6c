/**
 * The file was damaged, so its data is lost. An empty file has taken its place. It has to be opened again, which brings
 * the schema back.
 */
export class DamagedFileError extends Error {
  override readonly name = 'DamagedFileError'
}
