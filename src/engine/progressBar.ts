import { Component } from './component';
import type { Node } from './node';

/** Sets the width of its bar node, from nothing to the whole track. */
export class ProgressBar extends Component {
  bar: Node | null = null;
  /** `totalWidth`: width of the bar at 1. `least`: the least width of the bar, because of its round ends. */
  totalWidth = 0;
  least = 0;
  private _progress = 0;

  get progress(): number {
    return this._progress;
  }
  set progress(part: number) {
    this._progress = Math.max(0, Math.min(1, part));
    if (!this.bar) return;
    this.bar.active = this._progress > 0;
    this.bar.width = Math.max(this.least, this.totalWidth * this._progress);
  }
}
