import { cfg } from '@/cfg';
import { ASSET, assets } from '@/engine/assets';
import type { Node } from '@/engine/node';
import { stopTweens } from '@/engine/tween';
import { AnimNode, animNodeFile } from '../AnimNode';
import { game } from '../game';
import { Manager } from '../Manager';
import { Particle, particleFile } from '../Particle';
import { PoolManager } from '../PoolManager';
import { Spine } from '../Spine';
import { Timer } from '../Timer';
import type { ViewBase } from '../view/ViewBase';

interface Kinds {
  spine: Spine;
  animNode: AnimNode;
  particle: Particle;
  view: ViewBase;
}
export type PoolKind = keyof Kinds;

/** Unused nodes that are kept for each kind and id. */
const MAX_IDLE_NODES = 100;

function openPools(): PoolManager {
  const pools = new PoolManager();
  pools.register<Spine>(
    'spine',
    (id, ready) => (cfg.get_spine_db(id) || assets.exists(id, ASSET.skeleton) ? new Spine(id, ready) : null),
    (spine) => spine.reset(),
    (spine) => {
      stopTweens(spine);
      spine.unregisterEventCallback();
    },
    null,
    MAX_IDLE_NODES,
  );
  pools.register<AnimNode>(
    'animNode',
    (id, ready) => (assets.exists(animNodeFile(id), ASSET.prefab) ? new AnimNode(id, ready) : null),
    (animation) => animation.reset(),
    (animation) => {
      stopTweens(animation);
      animation.unregisterEventCallback();
    },
    null,
    MAX_IDLE_NODES,
  );
  pools.register<Particle>(
    'particle',
    (id, ready) => (assets.exists(particleFile(id), ASSET.particle) ? new Particle(id, ready) : null),
    (particle) => particle.reset(),
    null,
    null,
    MAX_IDLE_NODES,
  );
  pools.register<ViewBase>(
    'view',
    (name, ready) => {
      const view = game.mgrDirector.createView(name);
      ready(name, view);
      return view;
    },
    null,
    null,
    null,
    MAX_IDLE_NODES,
  );
  return pools;
}

/** Figures, animations and effects that are put back after use, and used again. */
export class mgrPool extends Manager {
  private static pools = openPools();

  static override onLoad(): void {
    super.onLoad();
    mgrPool.pools = openPools();
  }

  /** Returns a node without a parent, or null if the id is unknown. `ready` is always called when loading has ended, successfully or not. */
  static get<K extends PoolKind>(kind: K, id: string, ready?: (id: string, node?: Kinds[K]) => void): Kinds[K] | null {
    return mgrPool.pools.get(kind, id, ready as ((id: string, node?: Node) => void) | undefined) as Kinds[K] | null;
  }
  static put(node: Node): void {
    mgrPool.pools.put(node);
  }
  static preload(kind: PoolKind, id: string, done: (id: string) => void): void {
    if (mgrPool.contain(kind, id)) {
      done(id);
      return;
    }
    mgrPool.get(kind, id, (_id, node) => {
      // The node goes back into the pool after its first frame.
      Timer.callLater(1 / 60, () => {
        if (node) mgrPool.put(node);
        done(id);
      });
    });
  }
  static clean(kind: PoolKind, id: string): void {
    mgrPool.pools.clean(kind, id);
  }
  static contain(kind: PoolKind, id: string): boolean {
    return mgrPool.pools.contain(kind, id);
  }
}

declare module '../game' {
  interface Game {
    mgrPool: typeof mgrPool;
  }
}
