/** Pictures that users have sent, on the picture server. */
export class Uploads {
  private readonly files = new Map<string, File>()

  /** Gives the path: a new one each time, so that nobody is shown an earlier picture out of his cache. */
  keep(file: File): string {
    const name = `${Date.now().toString(36)}${this.files.size}`
    this.files.set(name, file)
    return `/upload/${name}`
  }

  find(name: string): File | undefined {
    return this.files.get(name)
  }
}
