import { cfg } from '@/cfg';
import type { InfluenceGetRow } from '../rows';

/** What it is called and how it looks: things speak for themselves. */
export function sourceOf({ name, icon, itemId = 0 }: InfluenceGetRow): { name: string; icon: string } {
  const item = cfg.get_item_template_db(itemId);
  return { name: name ?? item?.name ?? '', icon: icon ?? item?.icon ?? '' };
}
