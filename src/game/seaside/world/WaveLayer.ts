import type { Node } from '@/engine/node';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { alongTheShore } from './shore';

/** Seconds that a wave is on the beach. */
export const SMALL_WAVE = 2;
export const BIG_WAVE = 3;
/** Pictures side by side, and the size of the whole beach: a wave is seen everywhere on it. */
const TILES = 3;
const BEACH = { width: 3100, height: 760 } as const;

/** A layer of the water at the beach. It counts its own time, so that a wave also has its effects out of sight. */
export abstract class WaveLayer extends BuildingBase {
  /** Height on the map at which the layer rests. */
  readonly defaultLangHeight = -2800;
  bInLang2 = false;
  /** How far up the beach the wave stands now, in map units. */
  protected risen = 0;
  private spent = 0;
  private seconds = 0;
  private goal = 0;
  private readonly strips = new Map<string, Node>();
  private strip: Node | null = null;

  override loadBaseData(): void {
    super.loadBaseData();
    // Both layers can be reached from the console, to play a wave by hand.
    Reflect.set(globalThis, this.name, this);
    this.bGlobalUpdate = true;
    this.setAnchorPoint(0.5, 0);
    this.setContentSize(BEACH.width, BEACH.height);
  }
  override loadRes(): void {
    Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.node });
    this.setResNode(new ActorResNode(this));
  }
  override updateInSight(): void {}

  /** Part of its way that a wave has come, `spent` seconds after its beginning. */
  protected abstract reach(spent: number, bBig: boolean): number;
  protected happen(_before: number, _spent: number): void {}

  protected run(picture: string | null, targetHeight: number, seconds: number): void {
    this.goal = targetHeight - this.defaultLangHeight;
    this.spent = 0;
    this.seconds = seconds;
    if (this.strip) this.strip.active = false;
    this.strip = picture && this.resNode ? this.stripOf(picture, this.resNode) : null;
  }
  private stripOf(picture: string, sea: Node): Node {
    const there = this.strips.get(picture) ?? sea.addChild(alongTheShore(picture, TILES));
    this.strips.set(picture, there);
    return there;
  }

  override update(dt: number): void {
    super.update(dt);
    if (this.seconds === 0) return;
    const before = this.spent;
    this.spent += dt;
    this.risen = this.goal * this.reach(this.spent, this.bInLang2);
    this.happen(before, this.spent);
    const bOver = this.spent >= this.seconds;
    if (this.strip) {
      this.strip.active = !bOver;
      this.strip.y = this.risen;
    }
    if (!bOver) return;
    this.seconds = 0;
    this.risen = 0;
    this.bInLang2 = false;
  }
}
