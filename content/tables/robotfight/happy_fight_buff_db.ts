import { propBuffs } from '#content/goods/robotProps';
import { rows } from '@/cfg';
import { type BuffType, happy_fight_buff_type as kind } from '@/game/robotfight/rows';

/** What the television robot remembers from its programmes. Its skill draws one of these buffs during a fight. */
const seen: readonly (readonly [says: string, type: BuffType, params: number[], rounds: number])[] = [
  ['《养生堂》说，先热身。', kind.damage, [15], 2],
  ['武打片第三集，就是这招！', kind.damage, [30], 0],
  ['《动物世界》：躲进草丛。', kind.dodge, [10], 1],
  ['天气预报：今天适合打架。', kind.damage, [10], 3],
  ['健美操，跟我一起做！', kind.power, [15], 2],
  ['体育频道：重心要低。', kind.dodge, [8], 2],
  ['《今晚吃什么》。……饿了。', kind.power, [8], 2],
  ['电视购物：买一送一！', kind.damage, [40], 0],
  ['连续剧里，主角不会死。', kind.baqi, [100, 30], 1],
  ['《走近科学》：原来是风。', kind.dodge, [15], 0],
  ['广告之后，更加精彩。', kind.power, [25], 1],
  ['戏曲频道：且慢——', kind.baqi, [50, 50], 1],
  ['老电影说，要沉住气。', kind.baqi, [60, 20], 2],
  ['球赛重播，结果我知道。', kind.damage, [20], 1],
  ['没信号。……空空的，真好。', kind.power, [12], 3],
];
/** Id of the first of these fifteen rows. The skill draws its buff by these ids. */
const FIRST_SEEN = 111;

export default rows('happy_fight_buff_db', 'later', [
  ...seen.map(([says, type, params, effectRound], i) => ({
    id: FIRST_SEEN + i,
    type,
    params,
    triggerRatio: 0,
    effectRound,
    bDebuff: false,
    idleAnim: '',
    says,
  })),
  ...propBuffs,
]);
