/*
 * Defines the three kinds of ranch animal. Capacity is equal, but grass use differs: a chicken's
 * 0.5 is a sixth of a cow's 3.
 */
import { rows } from '@/cfg';
import { RANCH_ANIM_TYPE } from '@/game/ranch/codes';

const { cattle, sheep, chicken } = RANCH_ANIM_TYPE;
export default rows('ranch_anim_type_db', 'common', [
  { id: cattle, name: '牛', capacity: 12, useGrassSpeed: 3 },
  { id: sheep, name: '羊', capacity: 12, useGrassSpeed: 2 },
  { id: chicken, name: '鸡', capacity: 12, useGrassSpeed: 0.5 },
]);
