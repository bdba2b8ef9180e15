import { Component } from './component';
import { CHANGED } from './node';

/**
 * Gives all pictures and figures under its node the colour of the hour. Pictures with the material "light" or "add" keep their own colours, and
 * figures take only a part of the hour's colour (`PartVisual.shade`). Texts and drawings stay as they are.
 */
export class Daylight extends Component {
  private _color = 0xffffff;

  /** 0xrrggbb, multiplied with all colours; white for full daylight. */
  get color(): number {
    return this._color;
  }
  set color(color: number) {
    if (color === this._color) return;
    this._color = color;
    this.node.mark(CHANGED.look);
  }
}
