import { cfg } from '@/cfg';
import { play_method } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { random } from '@/zvframework/tools/random';
import type { FinishedOrder } from './site/ComBrickGameControllerV2';

/** Items that a worker keeps for the rebuilding: brick id → item id. */
const brickItemId: Record<number, number> = { 1: 10_002_115, 2: 10_002_116, 3: 10_002_117 };

type Amounts = Record<number, number>;
const add = (amounts: Amounts, id: number, amount: number): void => {
  amounts[id] = (amounts[id] ?? 0) + amount;
};

/** A shift for the rebuilding of the town: delivered bricks go into the bag, and work gloves find gift boxes. */
export class Rebuilding {
  /** Delivered bricks: brick id → amount. */
  readonly movedBrickInfos: Amounts = {};

  keep(brickId: number, amount: number): void {
    add(this.movedBrickInfos, brickId, amount);
    const item = brickItemId[brickId];
    if (item) game.mgrBag.addItemAmount(item, amount, '');
  }

  sofar(orders: readonly FinishedOrder[], boxes: number, worked: number) {
    const money = orders.reduce((sum, { reward }) => sum + reward, 0);
    return { ...game.mgrCataclysm2.freshShift, playMethodId: play_method.moveBrick, moved: { ...this.movedBrickInfos }, money, boxes, worked };
  }
  /** Stores the shift so far. `boxes`: gift boxes found with gloves and not opened yet; `worked`: the part of the shift that is over, 0 to 1. */
  keepShift(...sofar: Parameters<Rebuilding['sofar']>): void {
    game.mgrCataclysm2.keepShift(this.sofar(...sofar));
  }
  /** Pays money and experience, and returns what the last screen shows. */
  finish(...sofar: Parameters<Rebuilding['sofar']>) {
    return game.mgrCataclysm2.bookShift(this.sofar(...sofar));
  }
}

/** Draws whether a delivery with gloves brings a gift box, and tells the player. */
export function findsGift(): boolean {
  const found = random() < (cfg.get_play_method_db(play_method.moveBrick)?.dropRatio ?? 0);
  if (found) game.mgrTip.showMsgTip('获得一个礼盒！');
  else console.warn('触发礼盒失败！');
  return found;
}

/** Puts the contents of the gift boxes into the bag and shows them, then calls `done`. */
export function openGifts(boxes: number, done: () => void): void {
  const dropId = cfg.get_play_method_db(play_method.moveBrick)?.dropId ?? 0;
  const found: Amounts = {};
  for (let i = 0; i < boxes; i++) for (const { itemId, amount } of game.mgrDrop.drop(dropId)) add(found, itemId, amount);
  const items = Object.entries(found).map(([itemId, amount]): [number, number] => [Number(itemId), amount]);
  for (const [itemId, amount] of items) game.mgrBag.addItemAmount(itemId, amount, '');
  if (items.length === 0) done();
  else game.mgrDirector.openDialog('vGetItem10Dialog', { itemInfos: items, bShowButton: true, fOnDialogClose: done });
}
