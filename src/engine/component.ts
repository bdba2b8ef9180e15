import type { Node } from './node';

/** A part of a node with a life cycle of its own. Built through `node.addComponent(Class)`, never with `new`. */
export abstract class Component {
  node!: Node;
  private _enabled = true;
  /** State of the component. Only `Node` and `life` may change these three fields. */
  _loaded = false;
  _started = false;
  _running = false;
  isValid = true;

  /** Called once, when the node is active in the running scene for the first time. */
  onLoad?(): void;
  onEnable?(): void;
  /** Called once, before the first `update`. */
  start?(): void;
  update?(dt: number): void;
  lateUpdate?(dt: number): void;
  onDisable?(): void;
  /** Called only if the component has been loaded. */
  onDestroy?(): void;
  /**
   * Called when this node becomes a part of the moving actor `by`. A component that must lie on the node that moves, such as a body, passes itself on
   * to `by`.
   */
  onTakenIn?(by: Node): void;
  /** Called when any component ends, even one that never came into the scene, to give back the assets that it holds. */
  release?(): void;

  get enabled(): boolean {
    return this._enabled;
  }
  set enabled(on: boolean) {
    if (this._enabled === on) return;
    this._enabled = on;
    this.node.refreshLife(this);
  }

  /** Takes the component off its node, at once. */
  destroy(): void {
    this.node.removeComponent(this);
  }
}

export type ComponentClass<T extends Component = Component> = new () => T;
