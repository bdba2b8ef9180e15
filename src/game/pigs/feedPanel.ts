import { cfg } from '@/cfg';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import type { AmountPicker } from '@/kit/AmountPicker';
import { amountPicker } from '@/kit/fields';
import { list } from '@/kit/list';
import { bubble, column, group, image, inset, okButton, row, say, text } from '@/kit/words';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import type { vPigMakeFoodsItem } from './views/vPigMakeFoodsItem';

/** The list of all kinds of feed. */
export const feedList = list('nodeList', { width: 178, height: 396, cell: [170, 70], gap: 8, x: -405, y: -2, anchor: 'LL' });

/** A kind of feed with its amount left and the amount to choose. */
export const feedPanel = (says: string) =>
  bubble(
    'panel',
    [
      group(
        'nodeItem',
        column(
          [
            inset(
              [
                row(
                  [
                    image('spriteItemIcon', 70),
                    column([text('labelName', 'name', { width: 140 }), text('labelAmount', 'number', { width: 140, color: 0x2f7d28 })], {
                      gap: 2,
                      items: 'start',
                    }),
                  ],
                  { gap: 12 },
                ),
                text('labelDesc', 'note', { width: 222 }),
              ],
              { width: 254, gap: 6, padding: 14 },
            ),
            say('放多少斤？', 'label'),
            amountPicker('picker', { width: 254, onKnob: true }),
            row([text('labelMin', 'note'), text('labelMax', 'note')], { width: 114, spread: true }),
          ],
          { gap: 10 },
        ),
      ),
      okButton('buttonAdd', says, { width: 254, height: 56 }),
    ],
    { width: 286, height: 388, gap: 10, padding: { left: 16, right: 16, top: 16, bottom: 22 } },
  );

export interface FeedFields {
  nodeList: ReuseList;
  nodeItem: Node;
  spriteItemIcon: Sprite;
  labelName: Label;
  labelAmount: Label;
  labelDesc: Label;
  labelMin: Label;
  labelMax: Label;
  picker: AmountPicker;
}
interface FeedSource {
  /** Kinds of feed in the order of the list. */
  foods(): number[];
  left(itemId: number): number;
  range(itemId: number): readonly [least: number, most: number];
  describe(itemId: number): string;
}

/** The choice of a feed and its amount, used at the pot and at the trough. */
export class FeedChoice {
  current = 0;

  constructor(
    private readonly fields: FeedFields,
    private readonly source: FeedSource,
  ) {
    fields.nodeList.setCells<number, vPigMakeFoodsItem>('vPigMakeFoodsItem', (cell, itemId) =>
      cell.fillData(itemId, source.left(itemId), this.current, (id) => this.choose(id)),
    );
  }
  /** Fills the list anew and selects the given feed, or the first one. */
  fill(itemId?: number): void {
    const foods = this.source.foods();
    this.current = itemId ?? foods[0] ?? 0;
    this.fields.nodeList.setDatas(foods);
    this.refresh();
  }
  private choose(itemId: number): void {
    if (itemId === this.current) return;
    this.current = itemId;
    this.refresh();
  }
  get amount(): number {
    return this.current ? this.fields.picker.value : 0;
  }
  refresh(): void {
    const { fields, source, current } = this;
    fields.nodeList.refreshActiveCells();
    fields.nodeItem.active = current > 0;
    const row = cfg.get_pig_food_db(current);
    if (!row) return;
    fields.spriteItemIcon.loadSpriteFrameAdaptDouble(row.icon);
    fields.labelName.string = row.name;
    fields.labelAmount.string = `还有 ${Math.round(source.left(current) * 100) / 100}斤`;
    fields.labelDesc.string = source.describe(current);
    const [least, most] = source.range(current);
    fields.picker.setRange(least, most, least);
    fields.labelMin.string = String(least);
    fields.labelMax.string = String(most);
  }
}
