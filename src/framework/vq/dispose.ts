/** Whoever creates it disposes it; disposing twice does nothing more. */
export interface IDispose {
  dispose(): void
}
