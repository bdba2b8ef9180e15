import { ASSET, assets, type Prefab } from '@/engine/assets';
import { Component } from '@/engine/component';
import { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import type { AnimNode } from '@/zvframework/AnimNode';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import type { Actor } from './Actor';
import { MapPicture, mapPicturePath } from './MapPicture';

export const ACTOR_RES_TYPE = {
  /** Nothing but the node itself. */
  node: 'node',
  /** Built by the prefab at `path`; without one, the map's own picture of the thing. */
  prefab: 'prefab',
  /** A figure, by its id in `spine_db`. */
  spine: 'spine',
  /** A small animation, by its id in `anim_node_db`. */
  anim: 'anim',
} as const;
const kinds = { prefab: ASSET.prefab, spine: ASSET.skeleton, anim: ASSET.clip } as const;
/** Milliseconds for which a picture is kept that was loaded ahead. */
const PRELOAD_KEPT_MS = 30_000;

export interface ActorRes {
  path: string;
  type: (typeof ACTOR_RES_TYPE)[keyof typeof ACTOR_RES_TYPE];
}
interface Listener {
  callback(): void;
  /** Number of calls that are left; −1: called every time. */
  life: number;
}

/** Draws an actor. The node is on the map while the actor is in sight, and keeps its content for the next time. */
export class ActorResNode extends Node {
  readonly data: ActorRes;
  private shown = false;
  private loading = false;
  private ahead = false;
  private prefab: Prefab | null = null;
  private _prefabNode: Node | null = null;
  private _spine: Spine | null = null;
  private _anim: AnimNode | null = null;
  private readonly installed: Listener[] = [];
  private readonly uninstalled: Listener[] = [];

  /** `_bSyncWH`: the content gets the size of the node. */
  constructor(
    readonly actor: Actor,
    readonly root: Node = actor.parent,
    private readonly _bSyncWH = false,
  ) {
    super(actor.name);
    this.data = actor.actorResData;
    super.active = false;
    this.preloadRes();
  }

  /** Loads what the actor is drawn with before it comes into sight. */
  private preloadRes(): void {
    const { type, path } = this.data;
    if (type === ACTOR_RES_TYPE.node) return;
    if (this.isDrawnByMap()) this.preloadPicture();
    else game.mgrDirector.preloadRes(path, kinds[type], () => {});
  }
  private isDrawnByMap(): boolean {
    return this.data.type === ACTOR_RES_TYPE.prefab && !assets.exists(this.data.path, ASSET.prefab);
  }
  /**
   * Loads the picture before the actor is seen, and keeps it for `PRELOAD_KEPT_MS`. Called again and again while the actor is near but out of sight;
   * an actor without a picture is looked up only once.
   */
  preloadPicture(): void {
    if (this.ahead || this.parent) return;
    this.ahead = true;
    const path = this.isDrawnByMap() ? mapPicturePath(this.actor) : null;
    if (!path) return;
    game.mgrDirector.loadRes(path, ASSET.spriteFrame, (_error, picture) => {
      picture?.addRef();
      platform.after(PRELOAD_KEPT_MS, () => {
        this.ahead = false;
        picture?.decRef();
      });
    });
  }

  /** Whether the actor is shown. The world then attaches or detaches the node. */
  override get active(): boolean {
    return this.shown;
  }
  override set active(active: boolean) {
    if (this.shown === active) return;
    this.shown = active;
    super.active = active;
    this.actor.setAddOrRemoveRes();
  }

  tryHandleAddRes(): boolean {
    if (this.parent || !this.isValid) return false;
    this.root.addChild(this, this.actor.zIndex);
    this.install();
    return true;
  }
  tryHandleRemoveRes(): boolean {
    if (!this.parent) return false;
    this.removeFromParent();
    this.uninstall();
    return true;
  }

  /** The copy of the prefab, the figure, the animation, or the node itself: the one that has the named parts. */
  get renderNode(): Node {
    return this._prefabNode ?? this._spine ?? this._anim ?? this;
  }
  get spine(): Spine | null {
    return this._spine;
  }
  isLoaded(): boolean {
    const { type } = this.data;
    if (type === ACTOR_RES_TYPE.node) return true;
    if (type === ACTOR_RES_TYPE.prefab) return this._prefabNode !== null;
    return (this._spine ?? this._anim)?.isLoaded() ?? false;
  }
  /** Registers a callback for each time that the content is in place and shown. The callback that was registered last is called first. */
  registerInstallEndCallback(callback: () => void, life = -1): void {
    this.installed.push({ callback, life });
  }
  registerUninstallEndCallback(callback: () => void, life = -1): void {
    this.uninstalled.push({ callback, life });
  }

  override setContentSize(width: number, height: number): this {
    super.setContentSize(width, height);
    if (this._bSyncWH) this.syncAttri();
    return this;
  }
  syncAttri(): void {
    if (this._bSyncWH && this.renderNode !== this) this.renderNode.setContentSize(this.width, this.height);
  }

  protected override onDestroy(): void {
    this.uninstall();
    this.prefab?.decRef();
    for (const pooled of [this._spine, this._anim]) if (pooled?.isValid) game.mgrPool.put(pooled);
  }

  private install(): void {
    if (this.loading) return;
    const { type, path } = this.data;
    if (type === ACTOR_RES_TYPE.prefab && !this._prefabNode) {
      this.build();
      return;
    }
    if (type === ACTOR_RES_TYPE.spine && !this._spine) {
      this._spine = game.mgrPool.get('spine', path);
      if (this._spine) this.take(this._spine);
    }
    if (type === ACTOR_RES_TYPE.anim && !this._anim) {
      this._anim = game.mgrPool.get('animNode', path);
      if (this._anim) this.take(this._anim);
    }
    call(this.installed);
  }
  private take(content: Node): void {
    this.addChild(content.setPosition(0, 0));
    this.syncAttri();
  }

  private build(): void {
    const { path } = this.data;
    if (this.isDrawnByMap()) {
      const picture = new MapPicture(this.actor);
      this.registerInstallEndCallback(() => picture.appear());
      this.registerUninstallEndCallback(() => picture.disappear());
      this.place(picture);
      return;
    }
    const there = assets.cached<Prefab>(path, ASSET.prefab);
    if (there) {
      this.copy(there);
      return;
    }
    this.loading = true;
    game.mgrDirector.loadRes(path, ASSET.prefab, (error, prefab) => {
      this.loading = false;
      if (!this.isValid) return;
      if (prefab) this.copy(prefab as Prefab);
      else console.error(error);
    });
  }
  private copy(prefab: Prefab): void {
    this.prefab = prefab.addRef();
    this.place(prefab.data());
  }
  private place(content: Node): void {
    for (const part of content.getComponents(Component)) part.onTakenIn?.(this);
    this._prefabNode = content;
    this.take(content);
    // The actor may have left the screen while it was loading.
    if (this.parent) call(this.installed);
  }

  private uninstall(): void {
    if (!this.loading) call(this.uninstalled);
  }
}

function call(listeners: Listener[]): void {
  for (const listener of [...listeners].reverse()) {
    if (listener.life > 0 && --listener.life === 0) listeners.splice(listeners.indexOf(listener), 1);
    listener.callback();
  }
}
