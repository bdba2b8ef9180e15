import { cfg } from '@/cfg';
import { Node } from '@/engine/node';
import { Skeleton } from '@/engine/skeleton';
import type { Attachment } from '@/engine/skeletonData';
import { asNew } from './asNew';
import type { SpineRow } from './mgrDirector';

const SKIN = 'normal';

/**
 * An animated figure by its id in `spine_db`, or by the path of its data. It can be used at once: calls before its data has loaded take effect
 * afterwards, and the last one counts.
 */
export class Spine extends Node {
  readonly spineData: SpineRow;
  readonly skeleton: Skeleton = this.addComponent(Skeleton);
  private ended = false;
  private waiting: (() => void)[] = [];

  /** `loaded` is always called, also if there is no such figure. */
  constructor(
    readonly id: string,
    loaded?: (id: string, node: Spine) => void,
  ) {
    super(id);
    this.spineData = cfg.get_spine_db(id) ?? { id, jsonFileName: id };
    this.skeleton.setSkin(SKIN);
    this.skeleton.load(this.spineData.jsonFileName, () => {
      this.ended = true;
      loaded?.(id, this);
      for (const call of this.waiting) call();
      this.waiting = [];
    });
  }

  isLoaded(): boolean {
    return this.skeleton.data !== null;
  }
  /** Calls `done` when loading has ended, successfully or not; at once if it already has. */
  waitLoadingFinished(done: () => void): void {
    if (this.ended) done();
    else this.waiting.push(done);
  }

  /** Plays the animations one after the other. Only the last one can repeat. */
  play(names: string | readonly string[], loop = true): void {
    const list = typeof names === 'string' ? [names] : names;
    for (const [i, name] of list.entries()) {
      const last = i === list.length - 1;
      if (i === 0) this.skeleton.setAnimation(name, last && loop);
      else this.skeleton.addAnimation(name, last && loop);
    }
  }
  /** Returns '' until the data has loaded. */
  getCurAnimation(): string {
    return this.isLoaded() ? this.skeleton.animation : '';
  }
  setTimeScale(scale: number): void {
    this.skeleton.timeScale = scale;
  }
  trySetSkin(skin: string): void {
    this.skeleton.setSkin(skin);
  }
  trySetMix(from: string, to: string, seconds: number): void {
    this.skeleton.setMix(from, to, seconds);
  }
  trySetAttachment(slot: string, attachment: string | Attachment | null): void {
    this.skeleton.setAttachment(slot, attachment);
  }
  /** Attaches a node to a bone. */
  link(node: Node, bone: string): void {
    this.skeleton.ride(node, bone);
  }

  /** Called when the figure comes out of the pool again. */
  reset(): void {
    asNew(this);
    this.skeleton.reset();
    this.skeleton.setSkin(SKIN);
  }
  unregisterEventCallback(): void {
    this.skeleton.setCompleteListener(null);
  }
}
