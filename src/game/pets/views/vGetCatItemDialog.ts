import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID, type ItemReason } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { random, randomOne } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGetCatItemDialog.prefab';

const DRIED_FISH = 4001;
const HAIR_TICKET = 9008;
const [SPEED, LUCK] = [3, 6];
const REASON = ITEM_REASON_DB_ID;

interface Paid {
  /** Item and text that are shown in place of the item and text in the row. */
  itemId?: number;
  desc?: string;
  amount?: number;
}
const give = (itemId: number, reason: ItemReason, amount = 1): Paid => {
  game.mgrBag.addItemAmount(itemId, amount, reason);
  return {};
};
const bless = (buffId: number): Paid => {
  game.mgrBuff.addBuff(buffId);
  return {};
};

/** Rewards by their ids, given as soon as the dialog opens. */
const rewards: Record<number, () => Paid> = {
  1: () => {
    const itemId = randomOne([101, 102, 103, 104])!;
    give(itemId, REASON.catBroughtThing);
    return { itemId, desc: '一些垃圾，可以出售给废品回收站' };
  },
  2: () => give(ItemConst.ITEM_ID_ROLE_HAT, REASON.catBroughtHat),
  3: () => {
    const amount = random(1, 15);
    give(ItemConst.ITEM_ID_GOLD, REASON.catBroughtMoney, amount);
    return { amount };
  },
  5: () => {
    give(DRIED_FISH, REASON.catBroughtFish);
    return { itemId: DRIED_FISH, desc: '小鱼干，可以用来喂食猫咪' };
  },
  6: () => give(ItemConst.ITEM_ID_FLASH_LIGHT, REASON.catBroughtTorch),
  7: () => bless(SPEED),
  8: () => bless(LUCK),
  9: () => give(HAIR_TICKET, ''),
};
/** Id of the lottery ticket, which the player still has to scratch. */
const TICKET = 4;

/** The content of the stray cat's box. */
export class vGetCatItemDialog extends dialog<typeof prefab, { rewardId: number }>() {
  override onResourceLoaded(): void {
    this.figureCat.show('cat', 'wash');
    const { rewardId } = this.context;
    const { itemId, desc, amount } = rewards[rewardId]?.() ?? {};
    const shown = itemId ? cfg.get_item_template_db(itemId) : cfg.get_cat_item_db(rewardId);
    if (!shown) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(shown.icon);
    this.labelName.string = shown.name;
    this.labelAmount.string = amount ? `x${amount}` : '';
    if (desc) this.labelDesc.string = desc;
  }

  onTouchButtonSure(): void {
    if (this.bClosing) return;
    this.closeDialog();
    if (this.context.rewardId === TICKET) game.mgrLottery.openLotterDialog();
  }
}
