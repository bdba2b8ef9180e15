import type { ItemTemplateRow } from '@/game/bag/rows';
import { ItemConst } from '@/zvframework/ItemConst';
import { wagonOf } from './train';

/** Groups of items. The first digit of `id` is the item type. `sold`: part of the price that an item brings when it is sold again. */
export const GROUPS = {
  staple: { id: 11, name: '主食', sold: 0.3 },
  snack: { id: 12, name: '零嘴', sold: 0.3 },
  drink: { id: 13, name: '喝的', sold: 0.3 },
  fresh: { id: 14, name: '生鲜', sold: 0.3 },
  medicine: { id: 15, name: '药品', sold: 0.3 },

  flower: { id: 21, name: '花草', sold: 0.5 },
  toy: { id: 22, name: '玩具', sold: 0.5 },
  present: { id: 23, name: '礼品', sold: 0.5 },
  keepsake: { id: 24, name: '纪念', sold: 0.5 },

  tool: { id: 31, name: '工具', sold: 0.5 },
  farming: { id: 32, name: '农具种子', sold: 0.5 },
  daily: { id: 33, name: '日用', sold: 0.5 },
  vehicle: { id: 34, name: '车辆零件', sold: 0.5 },

  garbage: { id: 41, name: '废品', sold: 1 },
  building: { id: 42, name: '建材', sold: 0.5 },
  part: { id: 43, name: '零件', sold: 0.5 },
  wild: { id: 44, name: '山货河货', sold: 1 },

  clothes: { id: 51, name: '衣服', sold: 0.5 },
  hat: { id: 52, name: '帽子', sold: 0.5 },
  hair: { id: 53, name: '美发', sold: 0.5 },

  furniture: { id: 61, name: '家具', sold: 0.4 },
  money: { id: 62, name: '钱和积分', sold: 0 },
  ticket: { id: 63, name: '票券', sold: 0 },
  paper: { id: 64, name: '书信证件', sold: 0 },
} as const;
export type Group = keyof typeof GROUPS;

/** An item. `price`: 元 for a new one; 0 if it can't be bought or sold. */
export type Thing = [id: number, name: string, icon: string, price: number, desc: string, more?: Partial<ItemTemplateRow>];

const flags: Partial<Record<Group, number>> = {
  garbage: ItemConst.ITEM_FLAG_GARBAGE,
  furniture: ItemConst.ITEM_FLAG_FURNITURE,
  money: ItemConst.ITEM_CURRENCY_GOODS,
  ticket: ItemConst.ITEM_CURRENCY_GOODS,
};

/** Returns rows of `item_template_db` for items of one group that come from the same place. */
export const goods = (group: Group, access: string, things: Thing[]): ItemTemplateRow[] =>
  things.map(([id, name, icon, price, desc, more]) => {
    const { id: attributionType, sold } = GROUPS[group];
    const worth = Math.round(price * sold * 100) / 100;
    const travelerType = wagonOf(group, access);
    return {
      id,
      name,
      flag: flags[group] ?? ItemConst.ITEM_FLAG_GOODS,
      icon: `icon/${icon}`,
      desc,
      ...(worth > 0 && { sellItemId: ItemConst.ITEM_ID_GOLD, sellItemAmount: worth }),
      itemType: Math.floor(attributionType / 10),
      attributionType,
      access,
      ...(travelerType > 0 && { travelerType }),
      ...more,
    };
  });

/** Returns the price of a new one in 元; 0 if it isn't for sale. */
export function priceOf({ attributionType, sellItemAmount = 0 }: ItemTemplateRow): number {
  const group = Object.values(GROUPS).find(({ id }) => id === attributionType);
  return group && group.sold > 0 ? Math.round((sellItemAmount / group.sold) * 10) / 10 : 0;
}
