/*
 * Defines the restaurant buffs. The helper tool fills a whole row with neutral values, and each
 * entry states just what it changes.
 */
import { rows } from '@/cfg';
import type { PlateBuffRow } from '@/game/restaurant/rows';
import { ADDITION } from '@/world/carrying/addition';

const { percent, plus } = ADDITION;

/**
 * `does` is spread last, so it can override any default, `from` included. An entry that names no
 * effect would change neither speed, amount, income nor waiting time.
 */
const tool = (id: number, group: 0 | 1, name: string, icon: string, buffDuration: number, does: Partial<PlateBuffRow>): PlateBuffRow => ({
  id,
  group,
  from: 1,
  name,
  icon: `icon/${icon}`,
  buffIcon: `icon/${icon}`,
  buffDuration,
  speedAdditionType: plus,
  speedValue: 0,
  amountAdditionType: plus,
  amountValue: 0,
  roleExtendWidth: 44,
  skinPriority: 0,
  skinName: '',
  linkBone1: 'shou_zuo',
  linkBone2: 'shou_you',
  linkOffset1_1: [],
  linkOffset1_2: [],
  linkOffset2: [],
  backIdleEmptyAnim: 'canting_idle01',
  backIdleWeightAnim: 'canting_idle04',
  backIdleWeight2Anim: 'canting_idle02',
  incomeRatio: 0,
  waitTimeRatio: 0,
  bRobot: false,
  ...does,
});

/**
 * Four of the group 1 buffs start from 1, one more than the checks require. The large tray trades
 * speed for room: minus 10 percent speed, plus 4 in amount. The apron is in group 0 and doesn't
 * count towards the three.
 */
export default rows('plate_buff_db', 'screens', [
  tool(1, 1, '溜冰鞋', 'roller-skate', 25, { speedAdditionType: percent, speedValue: 35 }),
  tool(2, 1, '送瓜子', 'sunflower', 30, { waitTimeRatio: 1 }),
  tool(3, 1, '嘴真甜', 'honey-pot', 30, { incomeRatio: 0.3 }),
  tool(4, 1, '大托盘', 'shallow-pan-of-food', 30, {
    from: 3,
    speedAdditionType: percent,
    speedValue: -10,
    amountValue: 4,
    roleExtendWidth: 70,
  }),
  tool(5, 1, '小机器人', 'robot', 20, { bRobot: true }),
  tool(6, 1, '酸梅汤', 'cup-with-straw', 15, { from: 2, speedAdditionType: percent, speedValue: 20, amountValue: 2 }),
  // For a video: all guests pay more.
  tool(7, 0, '红围裙', 'red-apron', 60, { incomeRatio: 0.5, skinPriority: 1, skinName: 'festive' }),
]);
