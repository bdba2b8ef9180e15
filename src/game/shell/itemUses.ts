import type { ItemUse } from '@/game/bag/ItemUse';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

const backgrounds: number[] = [ItemConst.ITEM_ID_HUB_BG1, ItemConst.ITEM_ID_HUB_BG2];
const PLAIN = 0;

export const itemUses: ItemUse[] = [
  {
    name: ({ id }) => (game.mgrGameRole.getBackgroundId() === id ? '换回来' : '挂上'),
    isFor: ({ id }) => backgrounds.includes(id),
    use: ({ itemId }) => game.mgrGameRole.setBackgroundId(game.mgrGameRole.getBackgroundId() === itemId ? PLAIN : itemId),
  },
];
