import { ASSET, type Asset, assets, type SpriteFrame } from './assets';
import { engine } from './engine';
import { identity, type Matrix, multiply } from './geometry';
import type { Node } from './node';
import type { Attachment, BoneTrack, Key, SkeletonAnimation, SkeletonData } from './skeletonData';
import { Visual } from './visual';

/** One picture of a skeleton as it is drawn now. */
export interface SkeletonPart {
  frame: SpriteFrame;
  matrix: Matrix;
  attachment: Attachment;
}
interface Playing {
  name: string;
  animation: SkeletonAnimation;
  loop: boolean;
  time: number;
}

/** An animation that does not exist still ends, so that nobody waits for it for ever. */
const MISSING = 0.25;

const smooth = (t: number): number => t * t * (3 - 2 * t);
function at(keys: Key[] | undefined, time: number, otherwise: number): number {
  if (!keys || keys.length === 0) return otherwise;
  let i = keys.length - 1;
  while (i > 0 && keys[i]![0] > time) i--;
  const [from, value] = keys[i]!;
  const next = keys[i + 1];
  if (!next || time <= from) return value;
  return value + (next[1] - value) * smooth((time - from) / (next[0] - from));
}
const still: BoneTrack = {};

const running = new Set<Skeleton>();

/** A figure of bones. What is asked before its data has arrived holds; the last wish wins. */
export class Skeleton extends Visual {
  data: SkeletonData | null = null;
  timeScale = 1;
  paused = false;
  private asset: Asset<SkeletonData> | null = null;
  private wanted = '';
  private _skin = '';
  private wish: { name: string; loop: boolean } | null = null;
  private current: Playing | null = null;
  private previous: Playing | null = null;
  private blend = 1;
  private blendTime = 0;
  private readonly mixes = new Map<string, number>();
  private queue: { name: string; loop: boolean }[] = [];
  private complete: ((name: string) => void) | null = null;
  private readonly shown = new Map<string, string | Attachment>();
  private readonly frames = new Map<string, SpriteFrame | null>();
  private readonly bones = new Map<string, Matrix>();
  private riders: { node: Node; bone: string }[] = [];
  /** For whoever draws: renewed each frame in which something moved. */
  parts: SkeletonPart[] = [];

  /** `done` always comes, also for a figure that is missing. */
  load(path: string, done?: () => void): void {
    this.wanted = path;
    const wanted = () => this.isValid && this.wanted === path;
    const take = (asset: Asset<SkeletonData> | null) => {
      if (asset && wanted()) {
        this.asset?.decRef();
        this.asset = asset.addRef();
        this.data = asset.data;
        if (this.wish) this.setAnimation(this.wish.name, this.wish.loop);
        this.pose();
      }
      done?.();
    };
    const there = assets.cached<Asset<SkeletonData>>(path, ASSET.skeleton);
    if (there) take(there);
    else {
      const answer = (error: Error | null, asset: Asset<SkeletonData> | null) => {
        if (error) console.warn(error.message);
        take(asset);
      };
      assets.load(path, ASSET.skeleton, answer, wanted);
    }
  }

  override onEnable(): void {
    running.add(this);
    this.pose();
  }
  override onDisable(): void {
    running.delete(this);
  }
  override onDestroy(): void {
    running.delete(this);
    this.wanted = '';
    this.asset?.decRef();
    for (const frame of this.frames.values()) frame?.decRef();
    this.frames.clear();
  }

  // ——— animations
  get animation(): string {
    return this.current?.name ?? this.wish?.name ?? '';
  }
  hasAnimation(name: string): boolean {
    return this.data ? Object.hasOwn(this.data.animations, name) : false;
  }
  /** Seconds, 0 for one that is not there. */
  lengthOf(name: string): number {
    return this.data?.animations[name]?.duration ?? 0;
  }
  setAnimation(name: string, loop = true): void {
    this.queue = [];
    this.begin(name, loop);
  }
  addAnimation(name: string, loop = true): void {
    if (this.current) this.queue.push({ name, loop });
    else this.begin(name, loop);
  }
  /** Seconds in which one animation passes into the other. */
  setMix(from: string, to: string, seconds: number): void {
    this.mixes.set(`${from}>${to}`, seconds);
  }
  setCompleteListener(listener: ((name: string) => void) | null): void {
    this.complete = listener;
  }

  private begin(name: string, loop: boolean): void {
    this.wish = { name, loop };
    if (!this.data) return;
    const mix = this.current ? (this.mixes.get(`${this.current.name}>${name}`) ?? 0.1) : 0;
    this.previous = mix > 0 ? this.current : null;
    this.blendTime = mix;
    this.blend = mix > 0 ? 0 : 1;
    const animation = this.data.animations[name] ?? { duration: MISSING, bones: {} };
    this.current = { name, animation, loop, time: 0 };
  }

  advance(dt: number): void {
    if (this.paused || !this.current) return;
    const step = dt * this.timeScale;
    if (this.blend < 1) this.blend = Math.min(1, this.blend + dt / this.blendTime);
    if (this.previous) this.previous.time += step;
    const playing = this.current;
    playing.time += step;
    if (playing.time < playing.animation.duration) return;
    if (playing.loop) playing.time %= playing.animation.duration;
    else {
      if (playing.time - step >= playing.animation.duration) return;
      const next = this.queue.shift();
      if (next) this.begin(next.name, next.loop);
    }
    this.complete?.(playing.name);
  }

  // ——— looks
  get skin(): string {
    return this._skin;
  }
  setSkin(skin: string): void {
    if (skin === this._skin) return;
    this._skin = skin;
    this.pose();
  }
  /** Shows another picture in a slot: by name, one that was taken from another figure, or none. */
  setAttachment(slot: string, attachment: string | Attachment | null): void {
    this.shown.set(slot, attachment ?? '');
    this.pose();
  }
  getAttachment(slot: string): string | Attachment | undefined {
    return this.shown.get(slot) ?? this.data?.slots.find(({ name }) => name === slot)?.attachment;
  }
  restoreSlot(slot: string): void {
    this.shown.delete(slot);
    this.pose();
  }
  /** As new, for whoever takes it out of a pool. */
  reset(): void {
    this.shown.clear();
    this.queue = [];
    this.complete = null;
    this.timeScale = 1;
    this.paused = false;
    for (const { node } of this.riders) node.removeFromParent();
    this.riders = [];
  }

  // ——— bones
  boneData(name: string): SkeletonData['bones'][number] | undefined {
    return this.data?.bones.find((bone) => bone.name === name);
  }
  boneMatrix(name: string): Matrix {
    return this.bones.get(name) ?? identity();
  }
  /** A node that rides on a bone from now on. */
  ride(node: Node, bone: string): void {
    this.riders.push({ node, bone });
    this.node.addChild(node);
    this.place(node, bone);
  }
  private place(node: Node, bone: string): void {
    const { a, b, e, f } = this.boneMatrix(bone);
    node.setPosition(e, f);
    node.angle = (Math.atan2(b, a) * 180) / Math.PI;
  }

  /** Works out where every bone and picture is now. */
  pose(): void {
    const { data, current } = this;
    if (!data) return;
    for (const bone of data.bones) {
      const now = current?.animation.bones[bone.name] ?? still;
      const before = this.blend < 1 ? (this.previous?.animation.bones[bone.name] ?? still) : null;
      const value = (track: keyof BoneTrack, otherwise: number): number => {
        const target = at(now[track], current?.time ?? 0, otherwise);
        return before
          ? at(before[track], this.previous!.time % this.previous!.animation.duration, otherwise) * (1 - this.blend) + target * this.blend
          : target;
      };
      const turn = (((bone.rotation ?? 0) + value('rotate', 0)) * Math.PI) / 180;
      const scaleX = (bone.scaleX ?? 1) * value('scaleX', 1);
      const scaleY = (bone.scaleY ?? 1) * value('scaleY', 1);
      const cos = Math.cos(turn);
      const sin = Math.sin(turn);
      const own = { a: cos * scaleX, b: sin * scaleX, c: -sin * scaleY, d: cos * scaleY, e: bone.x + value('x', 0), f: bone.y + value('y', 0) };
      const parent = bone.parent ? this.bones.get(bone.parent) : undefined;
      this.bones.set(bone.name, parent ? multiply(parent, own) : own);
    }
    const parts: SkeletonPart[] = [];
    for (const slot of data.slots) {
      const wanted = this.shown.get(slot.name) ?? this.slotNow(slot.name) ?? slot.attachment;
      const attachment = typeof wanted === 'string' ? data.attachments[slot.name]?.[wanted] : wanted;
      const frame = attachment && this.frameOf(attachment.picture.replace('{skin}', this._skin));
      if (attachment && frame) parts.push({ frame, attachment, matrix: this.bones.get(slot.bone)! });
    }
    this.parts = parts;
    for (const { node, bone } of this.riders) if (node.isValid) this.place(node, bone);
    this.changed();
  }
  private slotNow(slot: string): string | undefined {
    const keys = this.current?.animation.slots?.[slot];
    return keys?.findLast(([time]) => time <= this.current!.time)?.[1];
  }
  private frameOf(path: string): SpriteFrame | null {
    const known = this.frames.get(path);
    if (known !== undefined) return known;
    const there = assets.cached<SpriteFrame>(path, ASSET.spriteFrame);
    this.frames.set(path, there?.addRef() ?? null);
    if (!there && assets.exists(path, ASSET.spriteFrame)) {
      assets.load<SpriteFrame>(path, ASSET.spriteFrame, (_error, frame) => {
        if (!frame || !this.isValid) return;
        this.frames.set(path, frame.addRef());
        this.pose();
      });
    }
    return there;
  }
}

engine.addMover('skeletons', (dt) => {
  for (const skeleton of running) {
    if (skeleton.paused || skeleton.timeScale === 0) continue;
    skeleton.advance(dt);
    // Its listener may have put it away.
    if (running.has(skeleton)) skeleton.pose();
  }
});
