/*
 * Lets a blind box be opened from its item entry, through mgrDisassemblyRegroup.openBlindBox.
 */
import type { ItemUse } from '@/game/bag/ItemUse';
import { game } from '@/zvframework/game';
import { BLIND_BOX } from './ids';

export const itemUses: ItemUse[] = [
  { name: () => '打开', isFor: ({ id }) => id === BLIND_BOX, use: () => game.mgrDisassemblyRegroup.openBlindBox(BLIND_BOX) },
];
