import { Component } from './component';
import { CHANGED, type Node } from './node';

/**
 * Shows its node, and all below it, through a window. Without a stencil that is the node's own rectangle, whatever its size. A stencil is a node
 * below this one, with `Graphics` or a picture. It isn't drawn itself, but only what it covers shows, and it may move.
 */
export class Mask extends Component {
  private _stencil: Node | null = null;
  private _inverted = false;
  private _threshold = 0;

  get stencil(): Node | null {
    return this._stencil;
  }
  set stencil(stencil: Node | null) {
    this._stencil = stencil;
    this.refresh();
  }
  /** Shows what lies beside the stencil instead, such as for a dark cover with holes. */
  get inverted(): boolean {
    return this._inverted;
  }
  set inverted(inverted: boolean) {
    this._inverted = inverted;
    this.refresh();
  }
  /** 0–1, for stencils with a picture: nothing shows where the picture isn't more opaque than this. */
  get threshold(): number {
    return this._threshold;
  }
  set threshold(threshold: number) {
    if (threshold === this._threshold) return;
    this._threshold = threshold;
    this.refresh();
  }

  override onEnable(): void {
    this.refresh();
  }
  override onDisable(): void {
    this.refresh();
  }

  private refresh(): void {
    const { node } = this;
    node.clip = this._running && !this._stencil ? boundsAsTheyAre(node) : null;
    node.mark(CHANGED.look);
  }
}

const boundsAsTheyAre = (node: Node) => ({
  get x() {
    return -node.anchorX * node.width;
  },
  get y() {
    return -node.anchorY * node.height;
  },
  get width() {
    return node.width;
  },
  get height() {
    return node.height;
  },
});
