import { ASSET, type Asset, assets, type SpriteFrame } from './assets';
import { type Curve, holding } from './curve';
import { engine } from './engine';
import { identity, type Matrix } from './geometry';
import type { Node } from './node';
import { type DrawnPart, PartVisual } from './partVisual';
import { BoneNode, BoneTree } from './skeleton/boneNode';
import { type Motion, PLACE, Rig, sceneAt } from './skeleton/rig';
import type { Attachment, SkeletonData } from './skeletonData';

interface Playing {
  name: string;
  loop: boolean;
  time: number;
  /** Null until the data is there, and for an animation that doesn't exist. */
  motion: Motion | null;
  ended: boolean;
}

/** A picture on a bone. `on`: its place in the bone's space. */
interface Worn {
  part: DrawnPart;
  bone: Matrix | undefined;
  on: Matrix;
  alpha: Curve | undefined;
}

/** Seconds after which a missing animation counts as ended, because code may be waiting for its end. */
const MISSING_DURATION = 0.25;
/** Seconds in which one animation passes into the next, unless `setMix` has set others. */
const MIX = 0.12;

const running = new Set<Skeleton>();

/**
 * A figure of bones with pictures on them. Calls that come before the figure's data take effect when the data arrives, and the last call counts. A
 * figure that stands still costs nothing, and its bones are only placed when somebody looks.
 */
export class Skeleton extends PartVisual {
  data: SkeletonData | null = null;
  /** Takes little of the evening's colour, so that people look warm. */
  override shade = 0.3;
  /** Speed of the animation; 0 freezes it. */
  timeScale = 1;
  paused = false;

  private path = '';
  private asset: Asset<SkeletonData> | null = null;
  private rig: Rig | null = null;
  private missing = false;
  private playing: Playing | null = null;
  private queue: { name: string; loop: boolean }[] = [];
  private onComplete: ((name: string) => void) | null = null;
  private readonly mixes = new Map<string, number>();

  private _skin = '';
  /** Pictures that `setAttachment` has put into slots, by the slot's own name once the data is there. */
  private shown = new Map<string, string | Attachment>();
  private readonly frames = new Map<string, SpriteFrame | null>();
  /** Number of pictures that are loading. */
  private coming = 0;
  /** Whether all pictures of the figure have been loaded once. From then on new pictures are shown as soon as they arrive. */
  private whole = false;
  /** Paths of the pictures in the present skin. */
  private readonly pictures = new Map<Attachment, string>();

  /** `pose`: the present place of each bone, `PLACE` numbers each. `before`: the same when the animation changed. */
  private pose = new Float64Array();
  private before = new Float64Array();
  /** `mix`: seconds in which the last animation passes into this one. `mixed`: how many of these seconds are over. */
  private mix = 0;
  private mixed = 0;
  /** Seconds by which the animation still has to move on. */
  due = 0;
  private world: Matrix[] = [];
  private stale = true;
  private drawn: DrawnPart[] = [];
  private redraw = true;
  /** The pictures that are drawn until the animation changes one of them (`sceneAt`). Null after `setAttachment` or `setSkin`. */
  private worn: { motion: Motion | null; scene: number; pictures: Worn[] } | null = null;
  private tree: BoneTree | null = null;
  private readonly riders = new Map<string, BoneNode>();

  /** Loads a figure. `done` is called in any case. If the figure is missing, its animations end all the same. */
  load(path: string, done?: () => void): void {
    this.path = path;
    const wanted = () => this.isValid && this.path === path;
    const take = (asset: Asset<SkeletonData> | null) => {
      if (wanted()) this.take(asset);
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

  private take(asset: Asset<SkeletonData> | null): void {
    asset?.addRef();
    this.asset?.decRef();
    this.asset = asset;
    this.data = asset?.data ?? null;
    this.rig = this.data && Rig.of(this.data);
    this.missing = !asset;
    this.pose = Float64Array.from(this.rig?.rest ?? []);
    this.before = this.pose.slice();
    this.world = Array.from({ length: this.pose.length / PLACE }, identity);
    this.shown = new Map([...this.shown].map(([slot, shown]) => [this.slotName(slot), shown]));
    this.pictures.clear();
    this.drawn = [];
    this.whole = false;
    this.mix = 0;
    if (this.playing) this.playing.motion = this.find(this.playing.name);
    this.worn = null;
    this.moved();
  }

  override onEnable(): void {
    running.add(this);
  }
  override onDisable(): void {
    running.delete(this);
  }
  override release(): void {
    this.path = '';
    this.onComplete = null;
    this.asset?.decRef();
    for (const frame of this.frames.values()) frame?.decRef();
    this.frames.clear();
  }

  // ——— animations

  /** Name of the animation that plays now, or will play when the data is there. */
  get animation(): string {
    return this.playing?.name ?? '';
  }
  get loop(): boolean {
    return this.playing?.loop ?? false;
  }
  /** Seconds since the animation, or its present round, began. */
  get time(): number {
    return this.playing?.time ?? 0;
  }
  hasAnimation(name: string): boolean {
    return this.data !== null && Object.hasOwn(this.data.animations, name);
  }
  /** Seconds of an animation; 0 if it doesn't exist. */
  lengthOf(name: string): number {
    return this.hasAnimation(name) ? this.data!.animations[name]!.duration : 0;
  }
  /** Starts an animation at once. A loop that plays already goes on undisturbed. */
  setAnimation(name: string, loop = true): void {
    this.queue = [];
    if (loop && this.playing?.loop && this.playing.name === name) return;
    this.begin(name, loop);
  }
  /** Adds an animation that plays after the ones before it. A loop before it ends with its present round. */
  addAnimation(name: string, loop = true): void {
    if (this.playing && !this.playing.ended) this.queue.push({ name, loop });
    else this.begin(name, loop);
  }
  /** Sets the seconds in which one animation passes into the other. */
  setMix(from: string, to: string, seconds: number): void {
    this.mixes.set(`${from}>${to}`, seconds);
  }
  /** Sets the only function that is called at each end of an animation, and after each round of a loop. */
  setCompleteListener(listener: ((name: string) => void) | null): void {
    this.onComplete = listener;
  }

  /** Moves the animation on by `dt` seconds. Called in each frame while the node is in the scene. */
  advance(dt: number): void {
    let rest = dt * this.timeScale;
    if (this.mixed < this.mix) {
      this.mixed += dt;
      this.moved();
    }
    while (rest > 0 && this.playing && !this.playing.ended && (this.rig || this.missing)) {
      const { playing } = this;
      const length = Math.max(playing.motion?.duration ?? MISSING_DURATION, 1e-3);
      const from = playing.time;
      const step = Math.min(rest, length - from);
      const over = step >= length - from;
      playing.time = over ? length : from + step;
      rest -= step;
      this.moved();
      if (over && this.playing === playing) this.end(playing);
    }
  }

  private end(playing: Playing): void {
    if (playing.loop && playing.motion) playing.time = 0;
    else playing.ended = true;
    this.onComplete?.(playing.name);
    if (this.playing !== playing) return;
    const next = this.queue.shift();
    if (next) this.begin(next.name, next.loop);
  }

  private begin(name: string, loop: boolean): void {
    const mix = this.playing && this.rig ? (this.mixes.get(`${this.playing.name}>${name}`) ?? MIX) : 0;
    if (mix > 0) {
      this.stand();
      this.before.set(this.pose);
    }
    this.mix = mix;
    this.mixed = 0;
    this.playing = { name, loop, time: 0, motion: this.find(name), ended: false };
    this.moved();
  }

  private find(name: string): Motion | null {
    return this.hasAnimation(name) ? this.rig!.motion(this.data!.animations[name]!) : null;
  }

  // ——— skins and attachments

  get skin(): string {
    return this._skin;
  }
  /** Changes the skin. This also removes pictures that were put into slots. */
  setSkin(skin: string): void {
    if (skin === this._skin) return;
    this._skin = skin;
    this.whole = false;
    this.pictures.clear();
    this.shown.clear();
    this.look();
  }
  /** Shows another picture in a slot: one of its own by name, one that was taken from another figure, or none. */
  setAttachment(slot: string, attachment: string | Attachment | null): void {
    this.shown.set(this.slotName(slot), attachment ?? '');
    this.look();
  }
  /** Returns a picture of a slot by its name, or the one that the slot shows now. It can be put into another figure. */
  getAttachment(slot: string, name?: string): Attachment | null {
    const known = this.slotName(slot);
    const set = this.data?.slots.find((one) => one.name === known);
    const wanted = name ?? (set && this.wanted(set));
    const attachment = typeof wanted === 'object' ? wanted : wanted && this.data?.attachments[known]?.[wanted];
    return attachment ? { ...attachment, picture: this.pictureOf(attachment) } : null;
  }
  /** Shows the slot's own picture again. */
  restoreSlot(slot: string): void {
    if (this.shown.delete(this.slotName(slot))) this.look();
  }

  /** Prepares a figure for its next use: only its data stays, and nodes on its bones are taken off. */
  reset(): void {
    this.shown.clear();
    this.worn = null;
    this.drawn = [];
    this._skin = '';
    this.pictures.clear();
    this.playing = null;
    this.queue = [];
    this.mix = 0;
    this.mixes.clear();
    this.onComplete = null;
    this.timeScale = 1;
    this.paused = false;
    for (const rider of this.riders.values()) for (const child of rider.children) child.removeFromParent();
    this.tree?.destroy();
    this.tree = null;
    this.riders.clear();
    this.moved();
  }

  private slotName(name: string): string {
    return this.data?.aliases?.[name] ?? name;
  }
  private pictureOf(attachment: Attachment): string {
    let picture = this.pictures.get(attachment);
    if (picture === undefined) {
      const skins = this.data?.skins;
      picture = attachment.picture.replace('{skin}', skins?.[this._skin] ?? skins?.normal ?? this._skin);
      this.pictures.set(attachment, picture);
    }
    return picture;
  }
  private wanted({ name, attachment }: SkeletonData['slots'][number]): string | Attachment {
    return this.shown.get(name) ?? holding(this.playing?.motion?.slots?.[name], this.time) ?? attachment;
  }

  // ——— bones

  /** Returns the matrix from the bone's present space into the node's. */
  boneMatrix(name: string): Matrix {
    this.stand();
    return this.world[this.rig?.bone(name) ?? -1] ?? identity();
  }
  /** Returns a node that moves with a bone. Without such a bone it stays at the figure's feet. */
  boneNode(name: string): Node {
    let rider = this.riders.get(name);
    if (!rider) {
      const find = (bone: string) => this.boneNode(bone);
      this.tree ??= this.node.addChild(new BoneTree(find));
      rider = this.tree.addChild(new BoneNode(name, find));
      this.riders.set(name, rider);
      rider.follow(this.boneMatrix(name));
    }
    return rider;
  }
  /** Hangs a node on a bone. */
  ride(node: Node, bone: string): void {
    this.boneNode(bone).addChild(node);
  }

  /** Called when the pose has changed. Bones and pictures are only placed when somebody asks for them. */
  private moved(): void {
    this.stale = true;
    this.redraw = true;
    this.changed();
  }
  /** Called when a picture on the figure has changed. */
  private look(): void {
    this.worn = null;
    this.redraw = true;
    this.changed();
  }
  /** Moves the nodes that hang on bones to their places. Called in each frame. */
  carry(): void {
    if (this.riders.size === 0 || !this.stale) return;
    for (const [name, rider] of this.riders) rider.follow(this.boneMatrix(name));
  }

  private stand(): void {
    const { rig, pose, world } = this;
    if (!this.stale || !rig) return;
    this.stale = false;
    pose.set(rig.rest);
    const motion = this.playing?.motion;
    if (motion) {
      for (const { place, scales, curve } of motion.tracks) {
        const value = curve.at(this.time);
        pose[place] = scales ? pose[place]! * value : pose[place]! + value;
      }
    }
    if (this.mixed < this.mix) {
      const part = this.mixed / this.mix;
      for (let i = 0; i < pose.length; i++) pose[i] = this.before[i]! + (pose[i]! - this.before[i]!) * part;
    }
    for (let i = 0, at = 0; i < world.length; i++, at += PLACE) {
      const turn = (pose[at]! * Math.PI) / 180;
      const scaleX = pose[at + 3]!;
      const scaleY = pose[at + 4]!;
      const cos = Math.cos(turn);
      const sin = Math.sin(turn);
      put(world[i]!, world[rig.parents[i]!], cos * scaleX, sin * scaleX, -sin * scaleY, cos * scaleY, pose[at + 1]!, pose[at + 2]!);
    }
  }

  // ——— pictures

  /** The pictures to draw now, back to front. The list and its entries are used again, so don't keep them. */
  override get parts(): readonly DrawnPart[] {
    if (!this.redraw || !this.data || !this.rig) return this.drawn;
    this.stand();
    this.redraw = false;
    const motion = this.playing?.motion ?? null;
    const scene = motion ? sceneAt(motion, this.time) : 0;
    if (this.worn?.motion !== motion || this.worn.scene !== scene) this.worn = { motion, scene, pictures: this.dress(this.data, this.rig) };
    for (const { part, bone, on, alpha } of this.worn.pictures) {
      if (alpha) part.alpha = Math.max(0, alpha.at(this.time));
      put(part.matrix, bone, on.a, on.b, on.c, on.d, on.e, on.f);
    }
    return this.drawn;
  }
  /**
   * Returns the pictures to draw, each with its bone. The list stays good until the animation changes a picture, because pictures move with their
   * bones.
   */
  private dress(data: SkeletonData, rig: Rig): Worn[] {
    const drawn = this.whole ? this.drawn : [];
    const worn: Worn[] = [];
    const motion = this.playing?.motion;
    const order = holding(motion?.order, this.time);
    const slots = order ? order.flatMap((name) => data.slots.find((slot) => slot.name === name) ?? []) : data.slots;
    for (const slot of slots) {
      const wanted = this.wanted(slot);
      if (!wanted) continue;
      const attachment = typeof wanted === 'string' ? data.attachments[slot.name]?.[wanted] : wanted;
      const frame = attachment && this.frameOf(this.pictureOf(attachment));
      if (!attachment || !frame) continue;
      const turn = ((attachment.rotation ?? 0) * Math.PI) / 180;
      const scaleX = attachment.width / frame.width;
      const scaleY = attachment.height / frame.height;
      const cos = Math.cos(turn);
      const sin = Math.sin(turn);
      const on = { a: cos * scaleX, b: sin * scaleX, c: -sin * scaleY, d: cos * scaleY, e: attachment.x, f: attachment.y };
      const part = (drawn[worn.length] ??= { frame, matrix: identity(), alpha: 1, tint: 0xffffff });
      Object.assign(part, { frame, alpha: 1, tint: attachment.color ?? 0xffffff });
      worn.push({ part, bone: this.world[rig.bone(slot.bone)], on, alpha: motion?.alpha.get(slot.name) });
    }
    // Until all pictures of a new skin are there the figure keeps the old one, so that no face appears without its body.
    this.whole ||= this.coming === 0;
    if (!this.whole) return [];
    drawn.length = worn.length;
    this.drawn = drawn;
    return worn;
  }

  /** Whether the figure can't be drawn yet. */
  get isComing(): boolean {
    return this.coming > 0 && this.drawn.length === 0;
  }

  private frameOf(path: string): SpriteFrame | null {
    const known = this.frames.get(path);
    if (known !== undefined) return known;
    const there = assets.cached<SpriteFrame>(path, ASSET.spriteFrame);
    this.frames.set(path, there?.addRef() ?? null);
    if (!there && assets.exists(path, ASSET.spriteFrame)) {
      this.coming++;
      const take = (_error: Error | null, frame: SpriteFrame | null) => {
        this.coming--;
        if (!this.isValid) return;
        if (frame) this.frames.set(path, frame.addRef());
        this.look();
      };
      assets.load(path, ASSET.spriteFrame, take, () => this.isValid);
    }
    return there;
  }
}

/** Writes `outer` × the six numbers into `into`, without making a new matrix. */
function put(into: Matrix, outer: Matrix | undefined, a: number, b: number, c: number, d: number, e: number, f: number): void {
  if (!outer) {
    into.a = a;
    into.b = b;
    into.c = c;
    into.d = d;
    into.e = e;
    into.f = f;
    return;
  }
  into.a = outer.a * a + outer.c * b;
  into.b = outer.b * a + outer.d * b;
  into.c = outer.a * c + outer.c * d;
  into.d = outer.b * c + outer.d * d;
  into.e = outer.a * e + outer.c * f + outer.e;
  into.f = outer.b * e + outer.d * f + outer.f;
}

/** Number of figures that make a crowd. Each of them then moves only in every second frame, which nobody notices. */
const CROWD_SIZE = 60;
let frames = 0;
/**
 * Whether the last frame was shown. Nodes on bones stay where they are in frames that nobody sees. The next visible frame puts them in place at once,
 * even in a crowd.
 */
let bCarried = true;

engine.addMover('skeletons', (dt) => {
  const bCrowd = running.size > CROWD_SIZE && (bCarried || !engine.bWatched);
  bCarried = engine.bWatched;
  let turn = frames++;
  for (const skeleton of running) {
    if (!skeleton.paused) skeleton.due += dt;
    if (bCrowd && turn++ % 2 === 1) continue;
    if (skeleton.due > 0) skeleton.advance(skeleton.due);
    skeleton.due = 0;
    // A listener may have taken the figure out of the scene.
    if (engine.bWatched && running.has(skeleton)) skeleton.carry();
  }
});
