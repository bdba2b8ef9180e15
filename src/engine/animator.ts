import { type AnimationClip, nodeBelow, poser } from './animationClip';
import { ASSET, assets, type SpriteFrame } from './assets';
import { Component } from './component';
import { holding } from './curve';
import { Emitter } from './emitter';
import { engine } from './engine';
import { Sprite } from './sprite';

/** `lastFrame`: at the end of every round. `finished`: once, when a clip has ended by itself. `stop`: when it was ended early. */
export const CLIP_EVENT = { play: 'play', stop: 'stop', pause: 'pause', resume: 'resume', lastFrame: 'lastframe', finished: 'finished' } as const;

const running = new Set<Animator>();

/** Plays clips on its node and the nodes below. A clip that doesn't exist ends in the next frame, so that no listener waits for ever. */
export class Animator extends Component {
  readonly events = new Emitter();
  /** Whether the default clip plays as soon as the node is in the scene. */
  playOnLoad = false;
  defaultClip = '';
  speed = 1;
  private readonly clips = new Map<string, AnimationClip>();
  private readonly frames = new Map<string, SpriteFrame | null>();
  private current: { name: string; clip: AnimationClip; time: number; paused: boolean } | null = null;
  private move: (time: number) => void = () => {};
  private sprites: { sprite: Sprite; keys: [time: number, picture: string][] }[] = [];

  /** Adds a clip. `play()` without a name plays the clip that was added first. */
  add(name: string, clip: AnimationClip): this {
    this.clips.set(name, clip);
    this.defaultClip ||= name;
    for (const keys of Object.values(clip.pictures ?? {})) for (const [, picture] of keys) this.hold(picture);
    return this;
  }
  /** Seconds of a clip; 0 if it doesn't exist. */
  lengthOf(name = this.defaultClip): number {
    return this.clips.get(name)?.duration ?? 0;
  }
  get playing(): string {
    return this.current?.name ?? '';
  }

  /** Plays a clip from the start, in place of the clip that plays now. */
  play(name = this.defaultClip): void {
    this.stop();
    const clip = this.clips.get(name) ?? { duration: 0 };
    this.current = { name, clip, time: 0, paused: false };
    this.move = poser(clip, this.node);
    this.sprites = Object.entries(clip.pictures ?? {}).flatMap(([path, keys]) => {
      const sprite = nodeBelow(this.node, path)?.getComponent(Sprite);
      return sprite ? [{ sprite, keys }] : [];
    });
    this.show();
    this.events.emit(CLIP_EVENT.play, name);
  }
  stop(): void {
    if (!this.current) return;
    const { name } = this.current;
    this.current = null;
    this.events.emit(CLIP_EVENT.stop, name);
  }
  pause(): void {
    if (!this.current || this.current.paused) return;
    this.current.paused = true;
    this.events.emit(CLIP_EVENT.pause, this.current.name);
  }
  resume(): void {
    if (!this.current?.paused) return;
    this.current.paused = false;
    this.events.emit(CLIP_EVENT.resume, this.current.name);
  }

  override onEnable(): void {
    running.add(this);
    if (this.playOnLoad && !this.current) this.play();
  }
  override onDisable(): void {
    running.delete(this);
  }
  override release(): void {
    this.current = null;
    this.events.offAll();
    for (const frame of this.frames.values()) frame?.decRef();
    this.frames.clear();
  }

  /** Moves the clip on by `dt` seconds. Called in each frame while the node is in the scene. */
  advance(dt: number): void {
    const { current } = this;
    if (!current || current.paused || this.speed <= 0) return;
    const { clip, name } = current;
    current.time += dt * this.speed;
    const over = current.time >= clip.duration;
    if (over) current.time = clip.loop && clip.duration > 0 ? current.time % clip.duration : clip.duration;
    this.show();
    if (!over) return;
    if (!clip.loop) this.current = null;
    this.events.emit(CLIP_EVENT.lastFrame, name);
    if (!clip.loop) this.events.emit(CLIP_EVENT.finished, name);
  }

  private show(): void {
    const time = this.current!.time;
    this.move(time);
    for (const { sprite, keys } of this.sprites) {
      const frame = this.frames.get(holding(keys, time) ?? '');
      if (frame && sprite.isValid) sprite.spriteFrame = frame;
    }
  }

  /** Keeps a picture of a clip loaded while the animator lives, because otherwise each round would load it anew. */
  private hold(picture: string): void {
    if (this.frames.has(picture)) return;
    this.frames.set(picture, null);
    const take = (error: Error | null, frame: SpriteFrame | null) => {
      if (error) console.warn(error.message);
      if (!frame || !this.isValid) return;
      this.frames.set(picture, frame.addRef());
      if (this.current) this.show();
    };
    assets.load(picture, ASSET.spriteFrame, take, () => this.isValid);
  }
}

engine.addMover('clips', (dt) => {
  for (const animator of running) animator.advance(dt);
});
