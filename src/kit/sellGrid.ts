import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { ReuseLayouterVGrid } from '@/zvframework/list/layouters';
import { formatHeld, formatNumToStr } from '@/zvframework/tools/texts';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import { dialog } from '@/zvframework/view/view';
import { list } from './list';
import { type EmptyLook, emptyPage, type MeetingLook, missingThing, standing } from './people';
import { placeOf } from './placeOf';
import { fullScreenDialog } from './screens';
import { area, color, column, group, icon, image, mainButton, panel, plainButton, row, say, text } from './words';

const COLUMNS = 5;
const CELL = { width: 112, height: 120, gap: 8 } as const;
/** Rows that fit on the screen. If there are more, the list scrolls. */
const ROWS = 3.5;
/**
 * The card at the counter. `full`, `empty`: its height with an item on it and without.
 * `foot`: its lower edge, which stays in place. The shopkeeper, who looks over the card, moves with the upper edge.
 */
const CARD = { width: 336, full: 244, empty: 144, foot: -244 } as const;
const LOOKS_OVER = 84;

/**
 * A counter where the player sells items from the bag, one by one or all of a kind.
 * If the player has nothing to sell, the screen shows the place `nothing.at` and a button that leads to such items. Its view is a `SellGrid`, which
 * says what is bought, and for how much.
 * @piece screens
 */
export const sellGrid = (title: string, keeper: MeetingLook, nothing: Omit<EmptyLook, 'who'> & { at: string }, purse = 'coin', many = '一键出售') => {
  const at = keeper.at ?? placeOf(keeper.who) ?? 'store';
  return fullScreenDialog({ title, money: purse, ground: `scene/${at}` }, [
    column(
      [
        group(
          'nodeShelf',
          panel([list('nodeSellItems', { width: 596, height: 456, cell: [CELL.width, CELL.height], columns: COLUMNS, gap: CELL.gap })]),
        ),
        group('nodeEmpty', panel([emptyPage({ who: 'role', face: 'wow', ...nothing }, { width: 600, height: 320 })])),
      ],
      { width: 632, height: 488, justify: 'center' },
    ),
    area({ width: 336, height: 488 }, [
      standing('keeper', keeper, { width: 200, widest: 270, x: 0, y: LOOKS_OVER }),
      group(
        'nodeCard',
        panel(
          [
            group('nodeNothing', column([missingThing(nothing.missing), say('有了再来，我不走。', 'note')], { gap: 8 }), { x: 0, y: 0 }),
            group('nodeAsks', column([icon('backhand-index-pointing-left', 56), say('点一样，我来报个价。', 'note')], { gap: 8 }), { x: 0, y: 0 }),
            group(
              'nodeItemInfo',
              column(
                [
                  row(
                    [
                      image('spriteIcon', 72),
                      column(
                        [
                          text('labelName', 'name', { width: 176, overflow: 'shrink' }),
                          row([image('spriteCoin', 26), text('labelSellPrice', 'bigNumber')], { gap: 6 }),
                          text('labelMore', 'note', { size: 14, color: color.leafDark }),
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
          { width: CARD.width, height: CARD.full },
        ),
        { x: 0, y: CARD.foot + CARD.full / 2 },
      ),
    ]),
  ]);
};

interface Cell extends ViewBase<{ fOnClick?(itemId: number): void }> {
  fillData(itemId: number, chosenId: number): void;
}

export abstract class SellGrid extends dialog<ReturnType<typeof sellGrid>>() {
  /** Item id of the chosen thing; 0 for none. */
  curItemId = 0;
  /** Item whose amount is shown in the upper right corner. */
  protected readonly purse: number = ItemConst.ITEM_ID_GOLD;

  /** Returns the ids of the items that the player has and can sell here. */
  protected abstract getItemIds(): number[];
  protected abstract getPrice(itemId: number): number;
  /** The price for this player: good days and privileges raise it. */
  protected raised(price: number): number {
    return price;
  }
  /** The item in which the player is paid. */
  protected getCurrency(_itemId: number): number {
    return this.purse;
  }
  /** Whether the player can sell all of a kind at once. */
  protected takesAll(_itemId: number): boolean {
    return true;
  }
  /** Takes this amount of the item from the player, who has at least as much, and pays for it. */
  protected abstract sell(itemId: number, amount: number): void;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.nodeSellItems.setCells('vFurnitureSellItem', (item: Cell, itemId: number) => {
      item.context.fOnClick = (id) => this.choose(id);
      item.fillData(itemId, this.curItemId);
    });
    this.fill();
  }
  private fill(): void {
    const ids = this.getItemIds();
    this.nodeShelf.active = ids.length > 0;
    this.nodeEmpty.active = ids.length === 0;
    // A kind that was sold only in part stays chosen. Nothing else is chosen by itself, or the next tap would sell it by mistake.
    this.choose(ids.includes(this.curItemId) ? this.curItemId : 0);
    const columns = Math.min(COLUMNS, ids.length);
    const rows = Math.min(ROWS, Math.ceil(ids.length / COLUMNS));
    if (this.nodeSellItems.layouter instanceof ReuseLayouterVGrid) this.nodeSellItems.layouter.setCols(columns);
    this.nodeSellItems.setContentSize(columns * (CELL.width + CELL.gap), rows * (CELL.height + CELL.gap));
    this.nodeSellItems.setDatas(ids);
    this.labelMoney.string = formatHeld(game.mgrBag.getItemAmount(this.purse));
  }
  private choose(itemId: number): void {
    this.curItemId = itemId;
    this.nodeItemInfo.active = itemId !== 0;
    this.nodeAsks.active = itemId === 0 && this.nodeShelf.active;
    this.nodeNothing.active = itemId === 0 && !this.nodeShelf.active;
    const height = itemId === 0 ? CARD.empty : CARD.full;
    this.nodeCard.setContentSize(CARD.width, height);
    this.nodeCard.y = CARD.foot + height / 2;
    this.keeper.node.y = LOOKS_OVER + height - CARD.full;
    this.nodeSellItems.refreshActiveCells();
    const item = cfg.get_item_template_db(itemId);
    if (!item) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.labelName.string = item.name;
    const [price, plain] = [this.raised(this.getPrice(itemId)), this.getPrice(itemId)];
    this.labelSellPrice.string = formatNumToStr(price);
    const bSought = game.mgrPlot.getSoughtItems(true).includes(itemId);
    this.labelMore.node.active = bSought || price > plain;
    this.labelMore.string = bSought ? '有人等着它，别卖多了' : `今天顺，多${formatNumToStr(price - plain)}块`;
    this.spriteCoin.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(this.getCurrency(itemId))!.icon);
    this.buttonSellAll.node.active = this.takesAll(itemId);
  }
  protected sellChosen(most: number): void {
    const amount = Math.min(most, Math.floor(game.mgrBag.getItemAmount(this.curItemId)));
    if (this.curItemId === 0 || amount < 1) return;
    this.sell(this.curItemId, amount);
    this.fill();
  }
  onTouchButtonSell(): void {
    this.sellChosen(1);
  }
  onTouchButtonSellAll(): void {
    this.sellChosen(Number.POSITIVE_INFINITY);
  }
}
