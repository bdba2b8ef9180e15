/*
 * Defines two attributes of the player, strength and skill, with their texts and icons. The `%n`
 * in `effectDesc` stands where a number goes.
 */
import { rows } from '@/cfg';

export default rows('player_attri_db', 'common', [
  {
    id: 1,
    name: '力量',
    desc: '砖头、米袋、沙发，都认得你的肩膀。',
    effectDesc: '米袋见了你，先矮%n寸。',
    effectParam: 2,
    icon: 'icon/flexed-biceps',
    titleTex: 'icon/flexed-biceps',
  },
  {
    id: 2,
    name: '技巧',
    desc: '夜校学得更快，飞鸟驿站升得更快，八楼招人也看它。',
    effectDesc: '师傅路过，多看你%n眼。',
    effectParam: 2,
    icon: 'icon/light-bulb',
    titleTex: 'icon/light-bulb',
  },
]);
