import { mud, places } from '#content/city/plan';
import { thanksOf } from '#content/goods/homecomings';
import { rows } from '@/cfg';
import { type RebuildingBuildingRow, rebuilding_type } from '@/game/cataclysm/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/** Item ids of plain, good and fine material. Houses ask for each kind that a shift can bring. */
const [BRICK, GOOD_BRICK] = [10_002_115, 10_002_116];
const [STEEL, GOOD_STEEL, FINE_STEEL] = [10_002_118, 10_002_119, 10_002_120];
const [WOOD, GOOD_WOOD] = [10_002_121, 10_002_122];
const HOSPITAL = 1;

type Load = NonNullable<RebuildingBuildingRow['needMaterialsPhase1']>;
// A load is half a day of work: most of a shift with bricks, a fifth of a wagon of steel, and some logs. Large houses need a third load.
const loads: readonly [Load, Load, Load] = [
  [
    [BRICK, 30],
    [STEEL, 4],
    [WOOD, 8],
  ],
  [
    [BRICK, 40],
    [GOOD_STEEL, 4],
    [GOOD_WOOD, 4],
  ],
  [
    [GOOD_BRICK, 12],
    [FINE_STEEL, 3],
    [WOOD, 12],
  ],
];
/** Reward for load `n`. It is small, because the work was paid already, and because a player may hand in the loads of many days at once. */
const pay = (n: number): RebuildingBuildingRow['rewardPhase1'] => [[Item.ITEM_ID_GOLD, 40 + 20 * n]];

/** Icons of the houses, in the order of their ids. */
const icons = `hospital mantelpiece-clock classical-building stethoscope briefcase hotel shopping-cart bank pot-of-food t-shirt ring glowing-star
fork-and-knife-with-plate oden scissors hot-springs key couch-and-lamp joystick package office-building shield delivery-truck card-file-box fish
oyster laptop video-game sheaf-of-rice robot ladder wrench automobile fire seedling cow-face`.split(/\s+/);
const iconOf = (id: number): string => `icon/${icons[id - 1]}`;

const mudOf = (id: number): number[] => mud.flatMap(({ houses: counts }, i) => (counts.includes(id) ? i + 1 : []));

/** All houses of the plan that the flood damages, by id. The hospital comes first, because it had a generator and the doctors. */
const houses = Object.values(places)
  .flat()
  .flatMap(({ name, sign = name, rebuild, width }) => (rebuild ? { id: rebuild, prefab: name, name: sign, bLarge: width >= 300 } : []))
  .sort((a, b) => a.id - b.id);

export default rows('rebuilding_buildings_db', 'slot1', [
  ...houses.map(
    ({ id, prefab, name, bLarge }): RebuildingBuildingRow => ({
      id,
      prefab,
      name,
      icon: iconOf(id),
      picture: `map/${prefab}`,
      desc: '门口的泥比门槛高，先洗出一条路来。',
      type: rebuilding_type.all,
      sludgeNum: 6,
      sludgePosIds: mudOf(id),
      needSubmitCount: bLarge ? 3 : 2,
      needMaterialsPhase1: loads[0],
      needMaterialsPhase2: loads[1],
      rewardPhase1: pay(0),
      rewardPhase2: pay(1),
      ...(bLarge && { needMaterialsPhase3: loads[2], rewardPhase3: pay(2) }),
      unlockCondition: id <= 12 ? '' : 'REBUILT>=3',
      lockDesc: id === HOSPITAL ? '' : '先把市中心的三栋修好，再往外走。',
      thanks: thanksOf(id),
    }),
  ),
  ...[
    { id: 35, name: '农场', picture: 'map/Windmill', desc: '水退了，篱笆还躺着。' },
    { id: 36, name: '牧场', picture: 'map/Barn', desc: '草又长出来了，就差一圈篱笆。' },
  ].map(
    (land): RebuildingBuildingRow => ({
      ...land,
      prefab: '',
      icon: iconOf(land.id),
      type: rebuilding_type.submit,
      sludgeNum: 0,
      sludgePosIds: [],
      needSubmitCount: 2,
      needMaterialsPhase1: loads[0],
      needMaterialsPhase2: loads[1],
      rewardPhase1: pay(0),
      rewardPhase2: pay(1),
      unlockCondition: '',
      lockDesc: '',
      thanks: thanksOf(land.id),
    }),
  ),
]);
