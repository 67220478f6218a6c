/** For objects that have to be ended, by the code that has created them. A second call of `dispose` has no effect. */
export interface IDispose {
  dispose(): void
}
