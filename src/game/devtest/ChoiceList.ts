import { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { words } from '@/kit/build';
import { color } from '@/kit/style';
import { LayerColor } from '@/zvframework/LayerColor';
import { type ReuseLayouter, ReuseLayouterVBox } from '@/zvframework/list/layouters';
import { ReuseList } from '@/zvframework/list/ReuseList';
import { registerTouchHandler } from '@/zvframework/touchHandler';

export interface Choice<T> {
  textOf: (row: T) => string;
  choose: (row: T) => void;
  layouter?: ReuseLayouter;
  /** Text colour of the chosen line. */
  green?: number;
  /** Opacity of the black behind each line, 0–255. */
  ground?: number;
  /** Draws what else a line shows. */
  fill?: (cell: Node, row: T) => void;
}

/** A list that fills its parent and whose lines can be chosen by a tap. A drag scrolls it and chooses nothing. */
export class ChoiceList<T> extends ReuseList<T> {
  chosen: T | null = null;

  constructor(into: Node, rows: readonly T[], { textOf, choose, layouter, green = 0x7fff7f, ground = 63, fill }: Choice<T>) {
    super();
    this.setLayouter(layouter ?? new ReuseLayouterVBox().setCellSize(292, 50).setGap(4).setPending(4));
    this.setCreator((cell) => {
      cell.addChild(new LayerColor(0x000000, ground).setContentSize(cell.width, cell.height));
      cell.item = cell.addChild(new Node());
      cell.addChild(words('', 'label', { size: 18, color: color.white, width: cell.width - 16, overflow: 'shrink' }).node);
      registerTouchHandler(cell, () => {
        this.chosen = cell.data;
        this.refreshActiveCells();
        choose(cell.data);
      });
    });
    this.setSetter((cell, row) => {
      const label = cell.children.at(-1)!;
      label.getComponent(Label)!.string = textOf(row);
      label.color = row === this.chosen ? green : color.white;
      fill?.(cell.item, row);
    });
    this.setContentSize(into.width, into.height);
    into.addChild(this);
    this.setDatas(rows);
  }
}
