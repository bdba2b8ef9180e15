/*
 * Lists pairs of notes by worker and sickness, one for the illness and one for the recovery, and
 * numbers them as rows. Workers 1 to 4 have three pairs each, with at least one for a cold and one
 * for heatstroke, so neither sickness leaves a worker without words.
 */
import { rows } from '@/cfg';
import { sick_type } from '@/game/contractor/rows';

/**
 * Separate constants let the type of `notes` accept just these two sicknesses.
 */
const { cold, heatstroke } = sick_type;

/** The roommates' notes about a sick worker, and about the recovery. */
const notes: [workerId: number, sickType: typeof cold | typeof heatstroke, ill: string, well: string][] = [
  [1, cold, '裹着两床被子讲笑话，讲到一半打喷嚏，把自己逗笑了。', '好了。第一件事是把那半个笑话讲完，没人笑，他笑。'],
  [1, cold, '儿子来电话，他捏着鼻子说：爸爸在学大象。', '嗓子回来了，儿子说还是大象好听。'],
  [1, heatstroke, '躺在水泥地上，说地比床懂他。额头上放着一块湿砖。', '起来了，那块砖舍不得放回去，说它有功。'],
  [2, cold, '每打一个喷嚏就看一眼手机，看是谁在想他。', '好了。打了十一个喷嚏，只有天气预报想他。'],
  [2, cold, '卖面的姑娘送来一碗姜汤。他舍不得喝，看凉了。', '汤是上铺喝的，病是他自己好的。'],
  [2, heatstroke, '说胡话，喊了三个名字，一个都不是上礼拜的。', '醒了，问大家他喊了谁。大家说：喊你妈。'],
  [3, cold, '淋着雨回的家。老婆没骂他，给他留了灯，他吓得不敢睡。', '好了。老婆说骂还是要骂的，等你好了再骂。'],
  [3, cold, '枕头底下压着天气预报，一天看六遍。', '好了。出门带了两把伞，一把给伞打。'],
  [3, heatstroke, '头一回盼着下雨。', '好了。雨也来了。他说这回不怪它。'],
  [4, cold, '不吃药。说早年着凉，睡一觉，醒来就过年了。', '睡了一觉，没过年，病好了。茶垢又厚了一层。'],
  [4, heatstroke, '摇着蒲扇给大家讲早年有多热，越讲越热。', '好了。说早年三天，如今两天，还是如今的人身子好。'],
  [4, heatstroke, '帽子扣在茶壶上，说先让壶凉快。', '人和壶都凉快了。'],
];

/**
 * `decs1` is the note for the illness and `decs2` the one for the recovery. Ids follow the
 * position in the list, so worker 2's first pair, the fourth in all, gets 708_006_004.
 */
export default rows(
  'worker_life_desc_db',
  'later',
  notes.map(([workerId, sickType, decs1, decs2], i) => ({ id: 708_006_001 + i, workerId, sickType, decs1, decs2 })),
);
