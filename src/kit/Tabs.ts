import { Component } from '@/engine/component';
import { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { show } from './build';
import { color } from './style';

/** A row or column of tabs of which one is chosen. */
export class Tabs extends Component {
  fOnChosen: ((index: number) => void) | null = null;
  private _chosen = -1;
  private readonly tabs: { node: Node; label: Node }[] = [];

  get chosen(): number {
    return this._chosen;
  }
  /** The tab's node, to hide it or to hang a badge on it. */
  tab(index: number): Node {
    return this.tabs[index]!.node;
  }
  add(node: Node, label: Node): void {
    this.tabs.push({ node, label });
  }
  /** Changes the text of a tab. */
  write(index: number, says: string): void {
    this.tabs[index]!.label.getComponent(Label)!.string = says;
  }
  choose(index: number, quietly = false): void {
    if (index === this._chosen) return;
    this._chosen = index;
    for (const [i, { node, label }] of this.tabs.entries()) {
      show(node.getComponent(Sprite)!, `2d/ui/kit/${i === index ? 'tabOn' : 'tab'}`);
      label.color = i === index ? color.white : color.ink;
    }
    if (!quietly) this.fOnChosen?.(index);
  }
}
