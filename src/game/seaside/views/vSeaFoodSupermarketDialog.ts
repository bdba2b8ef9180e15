import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { purseText } from '@/kit/purse';
import { lookLike } from '@/kit/words';
import { ITEM_DEDUCTION_TYPE, type ItemStack } from '@/world/items/ItemStack';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import type { vSeaFoodFishItem } from './vSeaFoodFishItem';
import type prefab from './vSeaFoodSupermarketDialog.prefab';

/** Width that the fish on the counter may take. `FISH`: size of an average fish. */
const COUNTER = 260;
const FISH = 52;
/** `NEXT`: part of a fish's width after which the next fish begins. `LINES`: heights at which the fish lie, used in turn. */
const NEXT = 0.36;
const LINES = [0, 30, -30] as const;
/** Coins that fly from the sum to the purse. */
const COINS = 6;
/** The sum on the screen glides to the real sum: part of the difference that it makes up in each frame. */
const GLIDE = 0.1;
const words = ['放上来，秤比我老实。', '这条？这条认得我。', '今天的鱼，昨天的价，明天的故事。'];

/** The dialog in which the player sells fish, by their weight and the price of the day. */
export class vSeaFoodSupermarketDialog extends dialog<typeof prefab, { shopId: number }>() {
  private fishItems: (ItemStack | null)[] = [];
  /** Fish on the counter, in order. */
  private cachedFishs: ItemStack[] = [];
  private curTotalPrice = 0;
  private lastTotalPrice = 0;

  override onResourceLoaded(): void {
    this.keeper.say(words[game.mgrGameTimer.getCurDayIndex() % words.length]!);
    this.nodeList.setCells<ItemStack | null, vSeaFoodFishItem>('vSeaFoodFishItem', (item, fish) => {
      item.context.fOnClick = (chosen) => this.move(chosen);
      item.fillData(fish, fish !== null && this.cachedFishs.includes(fish));
    });
    this.refill();
  }

  private refill(): void {
    const held = game.mgrItems.getAllItems([ItemConst.ITEM_FLAG_FISH], false);
    this.fishItems = held;
    this.nodeList.setDatas(this.fishItems);
    this.showCounter();
  }

  /** Puts a fish onto the counter, or takes it back. */
  private move(fish: ItemStack): void {
    if (!cfg.get_fish_db(fish.itemId)?.bFish) return;
    if (this.cachedFishs.includes(fish)) this.cachedFishs = this.cachedFishs.filter((other) => other !== fish);
    else if (this.rowWidth > COUNTER) {
      game.mgrTip.showMsgTip('摆满了, 卖了再说吧!');
      return;
    } else this.cachedFishs.push(fish);
    this.nodeList.refreshActiveCells();
    this.showCounter();
  }
  private weightOf({ itemId, param }: ItemStack): number {
    return param ? (param.weight ?? cfg.get_fish_db(itemId)?.weightRange[0] ?? 0) : 0;
  }
  private sizeOf = (fish: ItemStack): number => FISH * game.mgrFishing.getFishScale(fish.itemId, this.weightOf(fish));
  private get rowWidth(): number {
    const rest = (1 - NEXT) * (this.cachedFishs.length > 0 ? this.sizeOf(this.cachedFishs.at(-1)!) : 0);
    return this.cachedFishs.reduce((sum, fish) => sum + NEXT * this.sizeOf(fish), rest);
  }

  private showCounter(): void {
    for (const old of [...this.nodeCounter.children]) old.destroy();
    let x = -this.rowWidth / 2;
    for (const [i, fish] of this.cachedFishs.entries()) {
      const size = this.sizeOf(fish);
      const node = this.nodeCounter.addChild(new Node('fish')).setContentSize(size, size);
      node.setPosition(x + size / 2, LINES[i % LINES.length]!);
      const sprite = node.addComponent(Sprite);
      sprite.sizeMode = 'custom';
      sprite.loadSpriteFrame(cfg.get_fish_db(fish.itemId)!.fishPrefab);
      registerTouchHandler(node, () => this.move(fish));
      x += NEXT * size;
    }
    // Many fish are drawn smaller, so that all of them fit on the board.
    this.nodeCounter.scale = Math.min(1, 216 / Math.max(1, this.rowWidth));
    this.curTotalPrice = this.proceeds('calcValue');
    this.labelAmount.string = `${this.cachedFishs.length} 条`;
    this.nodeHint.active = this.cachedFishs.length === 0;
    lookLike(this.buttonRent, this.cachedFishs.length ? 'main' : 'off');
    this.labelMoney.string = purseText();
  }

  override update(): void {
    if (!this.isResourceLoaded()) return;
    this.lastTotalPrice += GLIDE * (this.curTotalPrice - this.lastTotalPrice);
    this.labelTotalPrice.string = formatNumToStr(this.lastTotalPrice);
  }

  private proceeds(raise: 'calcValue' | 'settlement'): number {
    const catches = this.cachedFishs.map((fish) => ({ fishId: fish.itemId, weight: this.weightOf(fish) }));
    return game.mgrFishing.getProceeds(this.context.shopId, catches, raise);
  }
  onTouchButtonRent(): void {
    if (this.bClosing || this.cachedFishs.length === 0) return;
    const pay = this.proceeds('settlement');
    const sold = this.cachedFishs;
    this.cachedFishs = [];
    for (const { itemId, param } of sold)
      game.mgrItems.addItemAmount(itemId, -1, ITEM_REASON_DB_ID.catchSold, false, param, ITEM_DEDUCTION_TYPE.DIFINITE_PARMA);
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, pay, ITEM_REASON_DB_ID.catchPaid);
    game.mgrTip.showGoldBoomTo(this.labelTotalPrice.node.toWorld(), this.labelMoney.node.toWorld(), COINS);
    game.mgrTask.commitData('MSG_SELL_FISH', 1);
    this.refill();
  }
  onTouchButtonPrices(): void {
    game.mgrDirector.openDialog('vSeaFoodSupermarketQuotationsDialog', { shopId: this.context.shopId });
  }
}
