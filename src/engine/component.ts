import type { Node } from './node';

/** A part of a node with a life cycle of its own. Built through `node.addComponent(Class)`, never with `new`. */
export abstract class Component {
  node!: Node;
  private _enabled = true;
  /** Only the life cycle writes these. */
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
  /** Called when the node becomes part of a moving actor. Parts that must lie on the moving node pass over to the node `by`. */
  onTakenIn?(by: Node): void;
  /** Called at the end of every component, even if it never came into the scene, to give back the assets that it holds. */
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
