import { ViewBase } from './ViewBase';

/** A view that is the whole scene. */
export class SceneBase<C extends object = object> extends ViewBase<C> {
  static override readonly kind = 'scene';
  /** Loading is never given up, because the game can't go on without its scene. */
  protected override readonly patience = Number.POSITIVE_INFINITY;
}
