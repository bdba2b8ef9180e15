import { ViewBase } from './ViewBase';

/** A view that is the whole scene. */
export class SceneBase<C extends object = object> extends ViewBase<C> {
  static override readonly kind = 'scene';
  /** Without it there is nothing to go on with. */
  protected override readonly patience = Number.POSITIVE_INFINITY;
}
