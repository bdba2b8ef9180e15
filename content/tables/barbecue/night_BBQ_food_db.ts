import { SKEWER } from '#content/goods/barbecue';
import { rows } from '@/cfg';

const names = ['羊肉串', '鸡翅', '鱿鱼', '烤肠', '青椒', '玉米', '韭菜', '生蚝', '馒头片', '茄子'];
/** Food without a stick. It lies only in the back row, which can't be seasoned. */
const AT_THE_BACK: readonly string[] = ['oyster', 'bun', 'aubergine'];

export default rows(
  'night_BBQ_food_db',
  'common',
  Object.entries(SKEWER).map(([name, id], i) => ({
    id,
    name: names[i]!,
    icon1: `game/barbecue/${name}1`,
    icon2: `game/barbecue/${name}2`,
    icon3: `game/barbecue/${name}3`,
    icon4: `game/barbecue/${name}4`,
    wellNeedTime: 6,
    burntNeedTime: 10,
    putType: AT_THE_BACK.includes(name) ? 1 : 2,
  })),
);
