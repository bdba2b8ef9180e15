import { ASSET, type Asset, assets, type SpriteFrame } from './assets';
import { engine } from './engine';
import { apply, identity, type Matrix, multiply, type Point, unapply } from './geometry';
import type { Node } from './node';
import { type ParticleData, POSITION, type PositionType, type Spread } from './particleData';
import { type DrawnPart, PartVisual } from './partVisual';

interface Particle {
  age: number;
  life: number;
  x: number;
  y: number;
  speedX: number;
  speedY: number;
  from: number;
  turn: number;
  spin: number;
  color: number;
  picture: string;
}

const running = new Set<ParticleSystem>();

/** Draws particles such as sparks, smoke and sawdust. It starts when it gets its data, and runs while its node is in the scene. */
export class ParticleSystem extends PartVisual {
  /** Whether the node is destroyed when the last particle is gone. */
  autoRemoveOnFinish = false;
  data: ParticleData | null = null;
  /** Replaces the `position` of the data if it is set. */
  position: PositionType | null = null;
  private path = '';
  private asset: Asset<ParticleData> | null = null;
  private readonly frames = new Map<string, SpriteFrame | null>();
  private particles: Particle[] = [];
  private time = 0;
  private owed = 0;
  private emitting = false;
  private seed = 1;
  private readonly drawn: DrawnPart[] = [];

  /** Loads the data and starts. `done` is called in any case, even if the file is missing. */
  load(path: string, done?: () => void): void {
    this.path = path;
    const wanted = () => this.isValid && this.path === path;
    const take = (error: Error | null, asset: Asset<ParticleData> | null) => {
      if (error) console.warn(error.message);
      if (wanted() && asset) {
        asset.addRef();
        this.asset?.decRef();
        this.asset = asset;
        this.use(asset.data);
      } else if (wanted() && this.autoRemoveOnFinish) this.node.destroy();
      done?.();
    };
    assets.load(path, ASSET.particle, take, wanted);
  }
  use(data: ParticleData): void {
    this.data = data;
    this.blend = data.blend ?? 'normal';
    for (const picture of data.pictures) this.hold(picture);
    this.restart();
  }

  /** Starts from the beginning, without the particles that still fly. */
  restart(): void {
    this.particles = [];
    this.time = 0;
    this.owed = this.data?.burst ?? 0;
    this.emitting = this.data !== null;
    this.changed();
  }
  /** Makes no new particles. The particles in the air live on. */
  stop(): void {
    this.emitting = false;
  }
  get isFinished(): boolean {
    return this.data !== null && !this.emitting && this.particles.length === 0;
  }

  override onEnable(): void {
    running.add(this);
  }
  override onDisable(): void {
    running.delete(this);
  }
  override release(): void {
    this.path = '';
    this.asset?.decRef();
    for (const frame of this.frames.values()) frame?.decRef();
    this.frames.clear();
  }

  step(dt: number): void {
    const { data } = this;
    if (!data || this.isFinished) return;
    this.time += dt;
    const [pullX, pullY] = data.gravity ?? [0, 0];
    const drag = (data.drag ?? 1) ** dt;
    for (const one of this.particles) {
      one.age += dt;
      one.speedX = one.speedX * drag + pullX * dt;
      one.speedY = one.speedY * drag + pullY * dt;
      one.x += one.speedX * dt;
      one.y += one.speedY * dt;
      one.turn += one.spin * dt;
    }
    this.particles = this.particles.filter(({ age, life }) => age < life);
    if (this.emitting) this.emit(data, dt);
    this.changed();
    if (this.isFinished && this.autoRemoveOnFinish) this.node.destroy();
  }

  private emit(data: ParticleData, dt: number): void {
    this.owed += data.rate * dt;
    const place = this.placeNow();
    for (; this.owed >= 1; this.owed--) {
      const [width, height] = data.area ?? [0, 0];
      const way = (this.draw(data.angle) * Math.PI) / 180;
      const speed = this.draw(data.speed);
      const at = apply(place, { x: this.draw([-width / 2, width / 2]), y: this.draw([-height / 2, height / 2]) });
      const toX = Math.cos(way) * speed;
      const toY = Math.sin(way) * speed;
      this.particles.push({
        age: 0,
        life: this.draw(data.life),
        x: at.x,
        y: at.y,
        speedX: place.a * toX + place.c * toY,
        speedY: place.b * toX + place.d * toY,
        from: this.draw(data.size[0]),
        turn: this.draw(data.turn ?? 0),
        spin: this.draw(data.spin ?? 0),
        color: this.pick(data.colors) ?? 0xffffff,
        picture: this.pick(data.pictures) ?? '',
      });
    }
    if (data.duration > 0 && this.time >= data.duration) this.emitting = false;
  }

  /** Returns the matrix from the node's space into the one in which the particles fly. */
  private placeNow(): Matrix {
    const position = this.position ?? this.data?.position ?? POSITION.free;
    if (position === POSITION.grouped) return identity();
    let matrix = this.node.localMatrix;
    if (position === POSITION.relative) return matrix;
    for (let up = this.node.parent; up && !up.isGround; up = up.parent) matrix = multiply(up.localMatrix, matrix);
    return matrix;
  }

  override get parts(): readonly DrawnPart[] {
    const { data, drawn } = this;
    if (!data) return [];
    const place = this.placeNow();
    let count = 0;
    for (const one of this.particles) {
      const frame = this.frames.get(one.picture);
      if (!frame) continue;
      const part = one.age / one.life;
      const size = one.from + (data.size[1] - one.from) * part;
      const turn = (one.turn * Math.PI) / 180;
      const cos = Math.cos(turn) * size;
      const sin = Math.sin(turn) * size;
      const at: Point = unapply(place, one);
      drawn[count] ??= { frame, matrix: identity(), alpha: 1, tint: 0xffffff };
      const shown = drawn[count++]!;
      shown.frame = frame;
      shown.tint = one.color;
      shown.alpha = between(data.alpha, part);
      Object.assign(shown.matrix, { a: cos, b: sin, c: -sin, d: cos, e: at.x, f: at.y });
    }
    drawn.length = count;
    return drawn;
  }

  private draw(spread: Spread): number {
    return typeof spread === 'number' ? spread : spread[0] + (spread[1] - spread[0]) * this.chance();
  }
  private pick<T>(list: readonly T[] | undefined): T | undefined {
    return list?.[Math.floor(this.chance() * list.length)];
  }
  /** Draws from random numbers of its own, so that particles don't change what the rules of the game draw. */
  private chance(): number {
    this.seed = (Math.imul(this.seed, 1664525) + 1013904223) >>> 0;
    return this.seed / 2 ** 32;
  }

  private hold(picture: string): void {
    if (this.frames.has(picture)) return;
    this.frames.set(picture, null);
    const take = (error: Error | null, frame: SpriteFrame | null) => {
      if (error) console.warn(error.message);
      if (frame && this.isValid) this.frames.set(picture, frame.addRef());
    };
    assets.load(picture, ASSET.spriteFrame, take, () => this.isValid);
  }
}

/** Returns the value at 0–1 along a list of evenly spaced values. */
function between(values: readonly number[], part: number): number {
  const at = part * (values.length - 1);
  const i = Math.floor(at);
  const from = values[i] ?? 1;
  return from + ((values[i + 1] ?? from) - from) * (at - i);
}

/** Restarts all particle systems of a node and of those below it. */
export function restartParticles(node: Node): void {
  node.walk((one) => one.getComponent(ParticleSystem)?.restart());
}

engine.addMover('particles', (dt) => {
  for (const system of running) system.step(dt);
});
