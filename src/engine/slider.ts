import { Component } from './component';
import type { Node } from './node';
import type { ProgressBar } from './progressBar';
import { TOUCH, type Touch } from './touch';

/** Event of the slider's node when a finger has moved it. */
export const SLIDE = 'slide';

/** A knob that a finger moves along its node, the track. */
export class Slider extends Component {
  /** A bar that is filled up to the knob. */
  bar: ProgressBar | null = null;
  private _knob: Node | null = null;
  private _progress = 0;
  /** Distance from the finger to the middle of the knob that it holds. */
  private grip = 0;

  /** A child of the track. It can be held even where it is larger than the track. */
  get knob(): Node | null {
    return this._knob;
  }
  set knob(knob: Node | null) {
    this._knob = knob;
    if (knob) knob.blocksTouch = true;
    this.refresh();
  }
  /** 0–1 */
  get progress(): number {
    return this._progress;
  }
  set progress(part: number) {
    this._progress = Math.max(0, Math.min(1, part));
    const { x, width } = this.node.localBounds;
    if (this.knob) this.knob.x = x + width * this._progress;
    if (this.bar) this.bar.progress = this._progress;
  }

  override onLoad(): void {
    const { node } = this;
    node.on(TOUCH.start, (touch: Touch) => this.hold(touch), this);
    node.on(TOUCH.move, (touch: Touch) => this.slide(touch), this);
    node.on('size-changed', () => this.refresh(), this);
    this.refresh();
  }
  override onDestroy(): void {
    this.node.offTarget(this);
  }

  private refresh(): void {
    this.progress = this._progress;
  }
  private hold(touch: Touch): void {
    const onKnob = this.knob?.hitTest(touch.getLocation()) ?? false;
    this.grip = onKnob ? this.knob!.x - this.node.toLocal(touch.getLocation()).x : 0;
    this.slide(touch);
  }
  private slide(touch: Touch): void {
    if (!this.enabled) return;
    const { x, width } = this.node.localBounds;
    const before = this._progress;
    this.progress = (this.node.toLocal(touch.getLocation()).x + this.grip - x) / width;
    if (this._progress !== before) this.node.emit(SLIDE, this._progress);
  }
}
