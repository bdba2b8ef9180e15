import { ViewBase } from './ViewBase';

/** A view that is the whole scene. */
export class SceneBase<C extends object = object> extends ViewBase<C> {
  static override readonly kind = 'scene';
}
