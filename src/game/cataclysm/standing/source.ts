import { cfg } from '@/cfg';
import type { InfluenceGetRow } from '../rows';

/** Returns name and icon of a source of influence. For items these are the item's own. */
export function sourceOf({ name, icon, itemId = 0 }: InfluenceGetRow): { name: string; icon: string } {
  const item = cfg.get_item_template_db(itemId);
  return { name: name ?? item?.name ?? '', icon: icon ?? item?.icon ?? '' };
}
