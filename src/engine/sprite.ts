import { ASSET, assets, type SpriteFrame } from './assets';
import { Visual } from './visual';

/** `raw`: the node takes the picture's size. `custom`: the picture fills the node. */
export type SizeMode = 'raw' | 'custom';
export type SpriteType = 'simple' | 'sliced' | 'tiled' | 'filled';
/** A filled sprite shows a part of itself: along an axis, or as a slice round its middle. */
export interface Fill {
  kind: 'horizontal' | 'vertical' | 'radial';
  /** 0–1: where it begins. Radial: 0 is to the right, growing counter-clockwise. */
  start: number;
  /** −1–1: how much of it shows, and in which direction. */
  range: number;
}
/** How a picture meets the light: as it is, without colour, or with the world's light on it. */
export type Material = 'normal' | 'grey' | 'light' | 'add';

export class Sprite extends Visual {
  private _frame: SpriteFrame | null = null;
  private wanted = '';
  sizeMode: SizeMode = 'raw';
  type: SpriteType = 'simple';
  fill: Fill = { kind: 'horizontal', start: 0, range: 1 };
  private _material: Material = 'normal';

  get spriteFrame(): SpriteFrame | null {
    return this._frame;
  }
  /** Takes a reference on the picture and gives back the one on the last. */
  set spriteFrame(frame: SpriteFrame | null) {
    this.wanted = frame?.path ?? '';
    this.show(frame);
  }

  get material(): Material {
    return this._material;
  }
  set material(material: Material) {
    if (this._material === material) return;
    this._material = material;
    this.changed();
  }

  get fillRange(): number {
    return this.fill.range;
  }
  set fillRange(range: number) {
    if (this.fill.range === range) return;
    this.fill.range = range;
    this.changed();
  }

  /** Shows a picture by its path as soon as it is there; the last wish wins. */
  load(path: string, done?: (error: Error | null) => void): void {
    this.wanted = path;
    const there = assets.cached<SpriteFrame>(path, ASSET.spriteFrame);
    if (there) {
      this.show(there);
      done?.(null);
      return;
    }
    assets.load<SpriteFrame>(path, ASSET.spriteFrame, (error, frame) => {
      if (!this.isValid || this.wanted !== path) return;
      if (frame) this.show(frame);
      done?.(error);
    });
  }

  override onDestroy(): void {
    this.wanted = '';
    this._frame?.decRef();
    this._frame = null;
  }

  private show(frame: SpriteFrame | null): void {
    if (frame === this._frame) return;
    frame?.addRef();
    this._frame?.decRef();
    this._frame = frame;
    if (frame && this.sizeMode === 'raw') this.node.setContentSize(frame.width, frame.height);
    this.changed();
  }
}
