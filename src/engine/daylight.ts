import { Component } from './component';
import { CHANGED } from './node';

/**
 * The colour of the hour, on all pictures and figures under its node. What shines keeps its own colours: pictures with the
 * material "light" or "add"; figures take a part of it (`PartVisual.shade`). Words and drawings stay as they are.
 */
export class Daylight extends Component {
  private _color = 0xffffff;

  /** 0xrrggbb, multiplied with everything. White: broad day. */
  get color(): number {
    return this._color;
  }
  set color(color: number) {
    if (color === this._color) return;
    this._color = color;
    this.node.mark(CHANGED.look);
  }
}
