import { cfg } from '@/cfg';
import type { ItemParams } from '@/world/items/ItemStack';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { randomFloat } from '@/zvframework/tools/random';

/** Days that a fish keeps if its row doesn't say. */
const FISH_KEEPS = 7;

/** Adds nothing and reports an error, because each item of such a kind needs properties of its own. */
const refuse = (text: string) => (): void => {
  game.mgrTip.showMsgTip(text);
  console.error(text);
};

/** Returns the properties of a fish that was just caught, undefined for other finds such as a boot. */
export function freshFish(itemId: number): ItemParams | undefined {
  const row = cfg.get_fish_db(itemId);
  if (!row?.bFish) return undefined;
  return {
    dateOfManufacture: game.mgrGameTimer.getCurDayIndex(),
    quatilyGuaranteeDuration: row.guarantee || FISH_KEEPS,
    weight: randomFloat(...row.weightRange),
  };
}
function makeFish(itemId: number, amount: number, silent: boolean): void {
  console.log(`未传param直接添加鱼，走无参数生鱼逻辑！生成${amount}个`);
  game.mgrItems.putItem(itemId, amount, '', silent, freshFish(itemId));
}

function makeTreasures(itemId: number, amount: number): void {
  for (let i = 0; i < amount; i++) game.mgrSalvage.addItemByItemId(itemId);
  console.log(`未传param直接添加鉴宝物品，走无参数生成鉴宝物品逻辑！生成${amount}个`);
}

function makeStones(itemId: number, amount: number): void {
  game.mgrItems.addStone(itemId, amount);
  console.log(`未传param直接添加原石，走无参数生成原石物品逻辑！生成${amount}个`);
}

type Maker = (itemId: number, amount: number, silent: boolean) => void;

/** Makers for kinds whose items all differ, used if an item is added without its properties. */
const makers: Partial<Record<number, Maker>> = {
  [ItemConst.ITEM_FLAG_FISH]: makeFish,
  [ItemConst.ITEM_FLAG_TREASURE_IDENTIFICATION]: makeTreasures,
  [ItemConst.ITEM_FLAG_RAW_STONE]: makeStones,
  [ItemConst.ITEM_FLAG_SECOND_HAND]: refuse('未传param直接添加二手物品，二手物品没有无参数生成逻辑，直接不添加！'),
  [ItemConst.ITEM_FLAG_JADEITE]: refuse('未传param直接添加翡翠，翡翠没有无参数生成逻辑，直接不添加！'),
  [ItemConst.ITEM_FLAG_PEACH_GARDEN_ORE]: refuse('未传param直接添加矿石，矿石没有无参数生成逻辑，直接不添加！'),
};

export function makerFor(flag: number, param: ItemParams | undefined): Maker | undefined {
  const complete = flag === ItemConst.ITEM_FLAG_RAW_STONE ? param?.uuid !== undefined : param !== undefined;
  return complete ? undefined : makers[flag];
}
