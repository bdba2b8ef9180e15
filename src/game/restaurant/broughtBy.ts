import { cfg } from '@/cfg';
import type { PlateTitleRow } from './rows';

/** Number of tables that the waiter can serve from one place, without walking. */
const TABLES_IN_REACH = 4;

/** Tells how much more guests pay than they would pay a beginner. */
export const raiseOf = (title: number): string => `每桌加价${Math.round(100 * (cfg.get_plate_titlte_db(title)!.pays - 1))}%`;

/** Tells what a title brings from the next shift on. `news`: what is new. `more`: what there is more of. */
export function broughtBy(title: number): { news: string[]; more: string[] } {
  const [before, now] = [title - 1, title].map((id) => cfg.get_plate_titlte_db(id)!) as [PlateTitleRow, PlateTitleRow];
  const isNew = ({ from }: { from: number }) => from === title;
  const table = now.tables > TABLES_IN_REACH ? '右边多开一桌，站中间够不着' : '多开一桌';
  const guests = Object.values(cfg.get_plate_eater_group_db_map()).filter(isNew);
  const tools = Object.values(cfg.get_plate_buff_db_map()).filter(isNew);
  return {
    news: [
      ...(now.tables > before.tables ? [table] : []),
      ...(now.add > before.add ? ['客人胃口开了，点得更多'] : []),
      ...guests.map(({ asks }) => `新客人：“${asks}”`),
      ...tools.map(({ name }) => `新家伙：${name}`),
    ],
    more: [raiseOf(title), now.baseAmount > before.baseAmount ? `一趟端${now.baseAmount}盘，走得更快` : '走得更快'],
  };
}
