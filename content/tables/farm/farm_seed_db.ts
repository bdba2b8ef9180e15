import { petNames } from '#content/goods/agronomist';
import { crops, goldenCrops } from '#content/goods/crops';
import { rows } from '@/cfg';

/** Game days of the two stages of growth, by the mornings until the crop is ripe. It is ripe in time if it is sown before the evening. */
const stages = { 1: [0.15, 0.41], 2: [0.5, 0.95], 3: [0.5, 1.95] } as const;

export default rows(
  'farm_seed_db',
  'common',
  crops.map(({ seedId, name, icon, seedPrice, level, seasons, soils, days, itemId, worth, form }) => ({
    id: seedId,
    name: `${name}种子`,
    petName: petNames[name]!,
    icon: `icon/seeds-${icon}`,
    nameIcon: `icon/${icon}`,
    price: seedPrice,
    buyNeedLevel: level,
    canPlantSeasons: seasons,
    canPlantGridTypes: soils,
    phaseDuration1: stages[days][0],
    phaseDuration2: stages[days][1],
    budAnim: `${icon}_bud`,
    mediumAnim: `${icon}_grow`,
    witheredAnim: 'withered',
    ripeItemId: itemId,
    ripeNumRange: [3, 5] as [number, number],
    specialRipeNumRange: [1, 2] as [number, number],
    ripeAddExp: Math.round(worth / 5),
    ripeAddExp2: Math.round(worth / 2),
    specialItemRatio: 0.03,
    specialItemWeight: [[goldenCrops[form].itemId, 100]] as [number, number][],
  })),
);
