/*
 * Builds a warden row for each route in the city plan that names this table. The route supplies
 * the id and the path points, `wardens` supplies the person under the same id, and the treats are
 * the same for everyone.
 */
import { routes } from '#content/city/plan';
import { TALENT } from '#content/goods/farmhands';
import { rows } from '@/cfg';
import type { FarmWardenRow } from '@/game/farmhands/rows';

const [SODA, CHOCOLATE] = [104001503, 104001302];
/** Treats that cheer up any warden: the item, its price in 元, and the mood that it brings. */
const treats: FarmWardenRow['moodAddItems'] = [
  [SODA, 3, 8],
  [CHOCOLATE, 6, 18],
];

type Warden = Pick<FarmWardenRow, 'name' | 'spineId' | 'minFavorite' | 'wages' | 'talents' | 'willWorkTimePeriod' | 'protoDialogues'>;
/**
 * Keyed by the id of the route. A route without an entry here throws at `wardens[id]!.spineId`
 * when the module loads, and an entry without a route yields no row.
 */
const wardens: Record<number, Warden> = {
  13: {
    name: '宋姐',
    spineId: 'NPCHotel',
    minFavorite: 15,
    wages: 60,
    talents: [TALENT.longerDays],
    willWorkTimePeriod: [[9, 11]],
    protoDialogues: ['菜睡得不错，被子是我盖的。', '客满了，虫子请回。', '水够不够？不够也先坐。', '靠窗那棵，续住一天。', '谁的鞋？进地要登记。'],
  },
  47: {
    name: '葛老爷子',
    spineId: 'NPCGodizhulaotou',
    minFavorite: 25,
    wages: 80,
    talents: [TALENT.lowerWages],
    willWorkTimePeriod: [[8, 9]],
    protoDialogues: ['这块地，要得起。', '乌鸦走了，它压不过我。', '五棵一排，顺子。', '谁在偷懒？……要不起。', '最后一棵，报单！'],
  },
  8: {
    name: '雷叔',
    spineId: 'NPCGongtou',
    minFavorite: 35,
    wages: 100,
    talents: [TALENT.allEars, TALENT.presents],
    willWorkTimePeriod: [[7.5, 8]],
    protoDialogues: ['苗不等人！人等苗！', '谁踩的这脚印？……哦，我的。', '这垄直，像砖缝。', '歇够没有！……再歇会儿。', '萝卜，站直了！'],
  },
};

/**
 * `points` is spread into a new array, but all rows hold the one `treats` array.
 */
export default rows(
  'farm_warden_db',
  'common',
  routes
    .filter(({ table }) => table === 'farm_warden_db')
    .map(
      ({ id, points }): FarmWardenRow => ({
        ...wardens[id]!,
        id,
        headIcon: `portrait/${wardens[id]!.spineId}/face`,
        moodAddItems: treats,
        condition: '',
        protoPathPoints: [...points],
      }),
    ),
);
