import { cfg } from '@/cfg';
import type { ItemUse } from '@/game/bag/ItemUse';
import { game } from '@/zvframework/game';

/** Every item that has pages can be read. */
export const itemUses: ItemUse[] = [
  {
    name: () => '翻一翻',
    isFor: ({ id }) => Object.values(cfg.get_book_detail_db_map()).some(({ itemId }) => itemId === id),
    use: ({ itemId }) => game.mgrDirector.openDialog('vBookInfoDialog', { itemId }),
  },
];
