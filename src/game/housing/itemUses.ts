import type { ItemUse } from '@/game/bag/ItemUse';
import { game } from '@/zvframework/game';
import { statements } from './mgrHouseBuy';

const papers: readonly number[] = Object.values(statements).map(({ itemId }) => itemId);

export const itemUses: ItemUse[] = [
  {
    name: () => '查看',
    isFor: ({ id }) => papers.includes(id),
    use: ({ itemId }) => void game.mgrDirector.openDialog('vHouseBuyAccountFlowDialog', { itemId }),
  },
];
