/** Pictures that users have sent, on the picture server. */
export class Uploads {
  private readonly files = new Map<string, File>()

  /** Stores a picture and gives its path. Each path is new, so that no cache shows an earlier picture. */
  keep(file: File): string {
    const name = `${Date.now().toString(36)}${this.files.size}`
    this.files.set(name, file)
    return `/upload/${name}`
  }

  find(name: string): File | undefined {
    return this.files.get(name)
  }
}
