/*
 * Lends out nodes and takes them back. `register` must come first for a kind; `get` then reuses an
 * idle node or creates one and notes its kind and id, by which `put` finds the right list again.
 * Nodes beyond the limit of a list are destroyed.
 */
import type { Node } from '@/engine/node';

type Ready = (id: string, node?: Node) => void;

interface PoolConfig {
  create(id: string, ready: Ready): Node | null;
  reuse: ((node: Node) => void) | null;
  unuse: ((node: Node) => void) | null;
  release: ((node: Node) => void) | null;
  limit: number;
}

/** Keeps unused nodes by kind and id for later use, because they are costly to make. */
export class PoolManager {
  readonly pools = new Map<string, Map<string, Node[]>>();
  readonly poolConfigs = new Map<string, PoolConfig>();
  /** Kind and id of each node that this pool has created. */
  private readonly homes = new WeakMap<Node, { kind: string; id: string }>();

  register<N extends Node>(
    kind: string,
    create: (id: string, ready: (id: string, node?: N) => void) => N | null,
    reuse: ((node: N) => void) | null,
    unuse: ((node: N) => void) | null,
    release: ((node: N) => void) | null,
    limit: number,
  ): void {
    // A second registration of a kind replaces the first, also for nodes that are already idle.
    this.poolConfigs.set(kind, { create, reuse, unuse, release, limit } as PoolConfig);
  }

  /**
   * Takes the node that was returned last. For an idle node `ready` is called before this returns;
   * for a new one that is left to `create`, unless it returns null, when `ready` gets the id
   * without a node.
   */
  get(kind: string, id: string, ready: Ready = () => {}): Node | null {
    const config = this.config(kind);
    const idle = this.idle(kind, id).pop();
    if (idle) {
      config.reuse?.(idle);
      ready(id, idle);
      return idle;
    }
    const node = config.create(id, ready);
    if (node) this.homes.set(node, { kind, id });
    else ready(id);
    return node;
  }

  /** Takes a node back. Ignores nodes that are destroyed, already in the pool, or made elsewhere. */
  put(node: Node): void {
    const home = this.homes.get(node);
    if (!home || !node.isValid) return;
    const idle = this.idle(home.kind, home.id);
    // A node listed twice would be handed to two users at the same time.
    if (idle.includes(node)) return;
    const config = this.config(home.kind);
    config.unuse?.(node);
    node.removeFromParent();
    // The limit counts per kind and id. With a limit of 2 and two nodes idle, a third is
    // destroyed, after `unuse` has run for it too.
    if (idle.length < config.limit) idle.push(node);
    else this.release(config, node);
  }

  clean(kind: string, id: string): void {
    for (const node of this.idle(kind, id).splice(0)) this.release(this.config(kind), node);
  }

  contain(kind: string, id: string): boolean {
    return this.idle(kind, id).length > 0;
  }

  private release(config: PoolConfig, node: Node): void {
    config.release?.(node);
    node.destroy();
  }

  /**
   * Returns the list itself and not a copy, so `pop`, `push` and `splice` by the callers change
   * the pool. A missing list is created, even when `contain` merely asks.
   */
  private idle(kind: string, id: string): Node[] {
    let pool = this.pools.get(kind);
    if (!pool) this.pools.set(kind, (pool = new Map()));
    let idle = pool.get(id);
    if (!idle) pool.set(id, (idle = []));
    return idle;
  }
  private config(kind: string): PoolConfig {
    const config = this.poolConfigs.get(kind);
    if (!config) throw new Error(`there is no pool of ${kind}`);
    return config;
  }
}
