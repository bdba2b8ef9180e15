import { ASSET, assets, type SpriteFrame } from './assets';
import { Visual } from './visual';

/** `raw`: the node takes the picture's size. `custom`: the picture fills the node. */
export type SizeMode = 'raw' | 'custom';
export type SpriteType = 'simple' | 'sliced' | 'tiled' | 'filled';
/** The part of the picture that a `filled` sprite shows: along an axis, or as a slice around its middle. */
export interface Fill {
  kind: 'horizontal' | 'vertical' | 'radial';
  /** 0–1: where that part begins. Radial: 0 is to the right, and grows counter-clockwise. */
  start: number;
  /** −1 to 1: how much of the picture shows, and in which direction. */
  range: number;
}
/**
 * How a picture takes light. `normal`: the colour of the hour, under a `Daylight`. `light`: always its own colours. `grey`: no colours. `add`: it
 * brightens what lies below.
 */
export type Material = 'normal' | 'grey' | 'light' | 'add';

interface Size {
  width: number;
  height: number;
}
/** Returns the factor with which a picture fits into a box; 1 for a box without size. */
const scaleInto = (box: Size, picture: Size): number =>
  box.width && box.height ? Math.min(box.width / picture.width, box.height / picture.height) : 1;

export class Sprite extends Visual {
  private _frame: SpriteFrame | null = null;
  private wanted = '';
  /** Whether a picture is loading. */
  isComing = false;
  sizeMode: SizeMode = 'raw';
  private _type: SpriteType = 'simple';
  private _fill: Readonly<Fill> = { kind: 'horizontal', start: 0, range: 1 };
  private _material: Material = 'normal';

  get spriteFrame(): SpriteFrame | null {
    return this._frame;
  }
  /** Shows a picture. Takes a reference to it, and gives back the one to the last picture. */
  set spriteFrame(frame: SpriteFrame | null) {
    this.take(frame?.path ?? '');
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

  get type(): SpriteType {
    return this._type;
  }
  set type(type: SpriteType) {
    if (this._type === type) return;
    this._type = type;
    this.changed();
  }
  get fill(): Readonly<Fill> {
    return this._fill;
  }
  set fill(fill: Readonly<Fill>) {
    this._fill = fill;
    this.changed();
  }
  /** Start and range as numbers of their own, for tweens. */
  get fillStart(): number {
    return this._fill.start;
  }
  set fillStart(start: number) {
    if (this._fill.start !== start) this.fill = { ...this._fill, start };
  }
  get fillRange(): number {
    return this._fill.range;
  }
  set fillRange(range: number) {
    if (this._fill.range !== range) this.fill = { ...this._fill, range };
  }

  /** Shows a picture by its path once it is loaded. The last call counts, and `done` is called in any case, even if the picture is missing. */
  loadSpriteFrame(path: string, done?: (error: Error | null) => void): void {
    this.fetch(path, (frame) => this.show(frame), done);
  }

  /** Shows a picture, and scales the node so that it fits the box that the node had at the first such call. */
  loadSpriteFrameAndKeepSize(path: string, done?: (error: Error | null) => void): void {
    this.keepBox();
    this.fetch(path, (frame) => this.setSpriteFrameAndKeepSize(frame), done);
  }
  setSpriteFrameAndKeepSize(frame: SpriteFrame): void {
    const box = this.keepBox();
    this.take(frame.path);
    this.show(frame);
    this.node.scale = scaleInto(box, frame);
    this.node.setContentSize(frame.width, frame.height);
  }

  /** Shows a picture as high as the node was at first, with the width that fits. */
  loadSpriteFrameKeepHeight(path: string, done?: (error: Error | null) => void): void {
    const { height } = this.keepNodeSize();
    this.fetch(path, (frame) => this.showSized(frame, height ? height / frame.height : 1), done);
  }

  /**
   * Shows a picture so that it fits the size that the node had at first. Nothing is shown until it is loaded, because a list cell may still have the
   * icon of another item.
   */
  loadSpriteFrameAdaptDouble(path: string, done?: (error: Error | null) => void): void {
    const box = this.keepNodeSize();
    if (path !== this.wanted) this.show(null);
    this.fetch(path, (frame) => this.showSized(frame, scaleInto(box, frame)), done);
  }

  override release(): void {
    this.wanted = '';
    this.isComing = false;
    this._frame?.decRef();
    this._frame = null;
  }

  /** Called when a picture is set that is loaded already, so that an earlier request can't replace it later. */
  private take(path: string): void {
    this.wanted = path;
    this.isComing = false;
  }

  /** Loads a picture and shows it. '' shows nothing, such as for a player without a medal. */
  private fetch(path: string, show: (frame: SpriteFrame) => void, done?: (error: Error | null) => void): void {
    this.wanted = path;
    if (!path) {
      this.isComing = false;
      this.show(null);
      done?.(null);
      return;
    }
    const there = assets.cached<SpriteFrame>(path, ASSET.spriteFrame);
    this.isComing = !there && assets.exists(path, ASSET.spriteFrame);
    if (there) {
      show(there);
      done?.(null);
      return;
    }
    const wanted = () => this.isValid && this.wanted === path;
    const take = (error: Error | null, frame: SpriteFrame | null) => {
      if (this.wanted === path) this.isComing = false;
      if (frame && wanted()) show(frame);
      else if (error && wanted()) console.warn(error.message);
      done?.(error);
    };
    assets.load(path, ASSET.spriteFrame, take, wanted);
  }

  private box: Size | null = null;
  private keepBox(): Size {
    this.box ??= { width: this.node.width * Math.abs(this.node.scaleX), height: this.node.height * Math.abs(this.node.scaleY) };
    return this.box;
  }
  private nodeSize: Size | null = null;
  private keepNodeSize(): Size {
    this.nodeSize ??= { width: this.node.width, height: this.node.height };
    return this.nodeSize;
  }
  private showSized(frame: SpriteFrame, factor: number): void {
    this.show(frame);
    this.node.setContentSize(frame.width * factor, frame.height * factor);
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
