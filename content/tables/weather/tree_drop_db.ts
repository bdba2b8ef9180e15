import { hat, kite } from '#content/tables/parks/kite.story';
import { rows } from '@/cfg';
import type { TreeDropRow } from '@/game/weather/rows';

const drop = (id: number, name: string, dailyLimitCount = 0, maxAmount = 0): TreeDropRow => ({
  id,
  name,
  dailyLimitCount,
  maxAmount,
  item: [id],
  catId: 0,
});

/** A cat that may fall out of a tree. */
const cat = (id: number, name: string, catId: number): TreeDropRow => ({ ...drop(id, name, 1), item: [], catId });

export default rows('tree_drop_db', 'common', [
  cat(703001001, '灰猫', 1),
  cat(703001002, '灰猫', 2),
  cat(703001003, '灰猫', 3),
  drop(5006, '樱花'),
  drop(5017, '一封信', 1),
  drop(5018, '刮刮乐', 1),
  drop(5019, '香菇'),
  drop(5020, '平菇'),
  drop(5021, '松蘑'),
  drop(104003401, '松果'),
  drop(104003402, '红叶'),
  drop(104003403, '羽毛'),
  drop(104003406, '鸟窝', 2, 10),
  drop(104003408, '野蜂蜜', 1, 5),
  drop(kite.itemId, '挂住的风筝'),
  drop(hat.itemId, '奶奶的草帽'),
]);
