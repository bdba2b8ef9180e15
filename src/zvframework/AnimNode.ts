import { cfg } from '@/cfg';
import { Animator, CLIP_EVENT } from '@/engine/animator';
import { ASSET, assets, type Prefab } from '@/engine/assets';
import { Node } from '@/engine/node';
import { restartParticles } from '@/engine/particleSystem';
import { asNew } from './asNew';
import type { AnimNodeRow } from './mgrDirector';
import './townEffects';

export const animNodeFile = (id: string): string => cfg.get_anim_node_db(id)?.prefabFileName ?? `2d/anim_node/${id}`;

/** A small animation by its id in `anim_node_db`. It plays as soon as it is loaded. */
export class AnimNode extends Node {
  readonly animData: AnimNodeRow;
  nodeResource: Node | null = null;
  /** Name of the clip to play, '' for the first clip of the prefab. */
  clipName = '';
  clipSpeed = 1;
  private prefab: Prefab | null = null;
  private animator: Animator | null = null;
  private callback: ((event: string) => void) | null = null;

  /** `loaded` is always called, also if there is no such animation. */
  constructor(id: string, loaded?: (id: string, node: AnimNode) => void) {
    super(id);
    this.animData = { id, prefabFileName: animNodeFile(id) };
    const take = (error: Error | null, prefab: Prefab | null) => {
      if (error) console.warn(error.message);
      if (prefab && this.isValid) this.build(prefab);
      loaded?.(id, this);
    };
    const there = assets.cached<Prefab>(this.animData.prefabFileName, ASSET.prefab);
    if (there) take(null, there);
    else assets.load(this.animData.prefabFileName, ASSET.prefab, take, () => this.isValid);
  }

  isLoaded(): boolean {
    return this.nodeResource?.isValid ?? false;
  }
  /** Length of the clip in seconds, 0 until it is loaded. */
  get seconds(): number {
    return (this.animator?.lengthOf(this.clipName || undefined) ?? 0) / this.clipSpeed;
  }

  /** Plays the clip from the start. */
  play(): void {
    if (!this.nodeResource) return;
    restartParticles(this.nodeResource);
    if (!this.animator) return;
    this.animator.speed = this.clipSpeed;
    this.animator.play(this.clipName || undefined);
  }
  /** `callback` gets "play", "stop", "pause", "resume", "lastframe" or "finished". */
  registerEventCallback(callback: (event: string) => void): void {
    this.callback = callback;
  }
  unregisterEventCallback(): void {
    this.callback = null;
  }

  /** Called when the node comes out of the pool again. */
  reset(): void {
    this.clipName = '';
    this.clipSpeed = 1;
    asNew(this);
    this.play();
  }

  protected override onDestroy(): void {
    this.prefab?.decRef();
  }

  private build(prefab: Prefab): void {
    this.prefab = prefab.addRef();
    this.nodeResource = this.addChild(prefab.data());
    this.animator = this.nodeResource.getComponentInChildren(Animator);
    for (const event of Object.values(CLIP_EVENT)) this.animator?.events.on(event, () => this.callback?.(event));
    this.play();
  }
}
