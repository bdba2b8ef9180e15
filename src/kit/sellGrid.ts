import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { formatNumToStr } from '@/zvframework/tools/texts';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import { dialog } from '@/zvframework/view/view';
import { list, padded } from './list';
import { type EmptyLook, emptyPage, standing } from './people';
import type { SomebodyLook } from './Somebody';
import { fullScreenDialog } from './screens';
import { area, column, group, image, inset, mainButton, panel, plainButton, row, text } from './words';

const [COLUMNS, CELLS] = [5, 20];

/**
 * Somebody behind a counter who buys things of the bag, and under him the chosen one, which goes one by one or all at once. Who has
 * nothing for him hears where there is some. The view on it is a `SellGrid`.
 */
export const sellGrid = (title: string, keeper: SomebodyLook, nothing: Omit<EmptyLook, 'who'>, purse = 'coin', many = '一键出售') =>
  fullScreenDialog({ title, money: purse }, [
    panel(
      [
        list('nodeList', { width: 596, height: 456, cell: [112, 120], columns: COLUMNS, gap: 8 }),
        emptyPage({ who: 'role', face: 'wow', ...nothing }, { width: 596, height: 456, x: 0, y: 0 }),
      ],
      { width: 632, height: 488 },
    ),
    panel(
      [
        area({ width: 300, height: 456 }, [
          standing('keeper', keeper, { width: 150, widest: 250, x: 0, y: 76 }),
          inset(
            [
              text('labelHint', 'note', { x: 0, y: 0 }),
              group(
                'nodeItem',
                column(
                  [
                    row(
                      [
                        image('spriteIcon', 72),
                        column(
                          [
                            text('labelItemName', 'name', { width: 176, overflow: 'shrink' }),
                            row([image('spriteCoin', 26), text('labelPrice', 'bigNumber')], { gap: 6 }),
                          ],
                          { gap: 4, items: 'start' },
                        ),
                      ],
                      { gap: 12 },
                    ),
                    mainButton('buttonSell', '出 售', { width: 264, height: 54 }),
                    plainButton('buttonSellAll', many, { width: 264, height: 46 }),
                  ],
                  { gap: 9 },
                ),
                { x: 0, y: 0, hidden: true },
              ),
            ],
            { width: 300, height: 222, x: 0, y: -117 },
          ),
        ]),
      ],
      { width: 336, height: 488 },
    ),
  ]);

interface Cell extends ViewBase<{ fOnClick?(itemId: number): void }> {
  fillData(itemId: number, chosenId: number): void;
}

export abstract class SellGrid extends dialog<ReturnType<typeof sellGrid>>() {
  protected chosenId = 0;
  /** What the upper right corner counts. */
  protected readonly purse: number = ItemConst.ITEM_ID_GOLD;

  /** The kinds of things that are bought here and that the player holds. */
  protected abstract getItemIds(): number[];
  protected abstract getPrice(itemId: number): number;
  /** What one is paid in. */
  protected getCurrency(_itemId: number): number {
    return this.purse;
  }
  /** Whether all of a kind can go at once. */
  protected takesAll(_itemId: number): boolean {
    return true;
  }
  /** Takes so many, which the player holds, and pays for them. */
  protected abstract sell(itemId: number, amount: number): void;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    super.onResourceLoaded();
    this.nodeList.setCells('vFurnitureSellItem', (item: Cell, itemId: number) => {
      item.context.fOnClick = (id) => this.choose(id);
      item.fillData(itemId, this.chosenId);
    });
    this.fill();
  }
  private fill(): void {
    this.choose(0);
    const ids = this.getItemIds();
    this.nodeList.setDatas(padded(ids, CELLS, 0));
    this.nodeList.active = ids.length > 0;
    this.emptyPage.node.active = ids.length === 0;
    this.labelHint.string = ids.length > 0 ? '点一样，我给你看个价。' : '有了再来，我不走。';
    this.labelMoney.string = formatNumToStr(game.mgrBag.getItemAmount(this.purse));
  }
  private choose(itemId: number): void {
    this.chosenId = itemId;
    this.nodeItem.active = itemId !== 0;
    this.labelHint.node.active = itemId === 0;
    this.nodeList.refreshActiveCells();
    const item = cfg.get_item_template_db(itemId);
    if (!item) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.labelItemName.string = item.name;
    this.labelPrice.string = formatNumToStr(this.getPrice(itemId));
    this.spriteCoin.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(this.getCurrency(itemId))!.icon);
    this.buttonSellAll.node.active = this.takesAll(itemId);
  }
  protected sellChosen(most: number): void {
    const amount = Math.min(most, Math.floor(game.mgrBag.getItemAmount(this.chosenId)));
    if (this.chosenId === 0 || amount < 1) return;
    this.sell(this.chosenId, amount);
    this.fill();
  }
  onTouchButtonSell(touch: Touch): void {
    if (touch.isClick()) this.sellChosen(1);
  }
  onTouchButtonSellAll(touch: Touch): void {
    if (touch.isClick()) this.sellChosen(Number.POSITIVE_INFINITY);
  }
}
