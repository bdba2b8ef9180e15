import type { Node } from './node';

/** A part of a node with a life cycle of its own. Built through `node.addComponent(Class)`, never with `new`. */
export abstract class Component {
  node!: Node;
  private _enabled = true;
  /** Written by the life cycle alone. */
  _loaded = false;
  _started = false;
  _running = false;
  isValid = true;

  /** Once, when the node is active in the running scene for the first time. */
  onLoad?(): void;
  onEnable?(): void;
  /** Once, before the first `update`. */
  start?(): void;
  update?(dt: number): void;
  lateUpdate?(dt: number): void;
  onDisable?(): void;
  /** Only for one that has been loaded. */
  onDestroy?(): void;
  /** The node was taken into a moving actor: parts that must lie on the moving node go over to the actor's. */
  onTakenIn?(by: Node): void;
  /** At the end of every component, also of one that never came into the scene: gives back the assets that it holds. */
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
