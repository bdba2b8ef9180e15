/*
 * Picks the wording of an item from its row, the state of the game and, for a rebuilt car, the
 * parts in its slots.
 */
import { cfg } from '@/cfg';
import type { CarModifyInfo } from '@/world/items/CarModifyInfo';
import type { ItemParams } from '@/world/items/ItemStack';
import { game } from '@/zvframework/game';
import type { ItemTemplateRow } from './rows';

/** Returns the name and description of an item. A rebuilt car's description lists its parts. */
export function itemText({ name, desc, descSinceFlood = desc }: ItemTemplateRow, param?: ItemParams): { name: string; desc: string } {
  const rebuilt = param?.carModifyInfo as CarModifyInfo | undefined;
  if (!rebuilt) return { name, desc: game.mgrCataclysm2.isAterCataclysm() ? descSinceFlood : desc };
  // A part without a row gives `[]`, which `flatMap` drops, so the joined list shows no gap for
  // it.
  const parts = Object.entries(rebuilt.slots).flatMap(([slot, { partId }]) => {
    const part = cfg.get_car_part_db(partId);
    return part ? `${slot}:${part.bagDesc}` : [];
  });
  return { name: `${name}(改)`, desc: `改装后已获得如下效果：${parts.join('、')}` };
}
