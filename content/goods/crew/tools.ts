import { type ContracterMoveBrickBuffRow, UNLIMITED_BUFF_ID } from '@/game/contractor/rows';
import { ADDITION, type Addition } from '@/world/carrying/addition';
import { brickTool } from '../brickTools';

const { percent, plus } = ADDITION;

interface Gift {
  id: number;
  name: string;
  icon: string;
  seconds?: number;
  speed?: readonly [Addition, number];
  /** Percent that replace those of `speed` while it rains or snows. */
  inRain?: number;
  carries?: readonly [Addition, number];
  more: Partial<ContracterMoveBrickBuffRow>;
}

/** Fifths of a shift in which a tool is offered, counted from 0: the first two, and the rest. */
const MORNING: [from: number, to: number] = [0, 1];
const LATER: [from: number, to: number] = [2, 5];
/** Tools that the player can give to workers during a shift: tea, gloves and shoes at first, and later help for heavy loads. */
const forShifts: Gift[] = [
  {
    id: 708003001,
    name: '凉茶',
    icon: 'teacup-without-handle',
    seconds: 15,
    speed: [percent, 20],
    more: { cost: 4, weight: 10, round: MORNING, addEnergyValue: 35 },
  },
  { id: 708003002, name: '劳保手套', icon: 'pale-gloves', seconds: 40, carries: [plus, 1], more: { cost: 5, weight: 10, round: MORNING } },
  { id: 708003003, name: '解放鞋', icon: 'running-shoe', seconds: 30, speed: [percent, 20], more: { cost: 5, weight: 8, round: MORNING } },
  {
    id: 708003004,
    name: '特辣酱',
    icon: 'hot-pepper',
    seconds: 12,
    speed: [percent, 60],
    more: { cost: 7, weight: 8, bPurify: true },
  },
  {
    id: 708003005,
    name: '小推车',
    icon: 'shopping-cart',
    seconds: 30,
    speed: [percent, -20],
    carries: [percent, 100],
    more: { cost: 9, weight: 14, round: LATER },
  },
  {
    id: 708003006,
    name: '收音机',
    icon: 'radio',
    seconds: 40,
    speed: [percent, 10],
    more: { cost: 6, weight: 6, round: LATER, bPurify: true, addEnergyValue: 15 },
  },
  { id: 708003007, name: '冰西瓜', icon: 'watermelon', more: { cost: 5, weight: 6, round: LATER, addEnergyValue: 60 } },
  { id: 708003008, name: '双拼盒饭', icon: 'bento-box', more: { cost: 8, weight: 8, round: [3, 5], addEnergyValue: 100 } },
];

/** Tools in the store of the long project. The first three help until the evening. */
const forProject: Gift[] = [
  { id: UNLIMITED_BUFF_ID.zqy, name: '老姜茶', icon: 'hot-beverage', more: { budget: 30, bUnlimitedTime: true } },
  { id: UNLIMITED_BUFF_ID.blg, name: '绿豆汤', icon: 'bowl-with-spoon', more: { budget: 30, bUnlimitedTime: true } },
  { id: UNLIMITED_BUFF_ID.djx, name: '打鸡血', icon: 'rooster', more: { budget: 80, bUnlimitedTime: true, advId: 'video_get_move_brick_buff' } },
  {
    id: 708004011,
    name: '凉茶',
    icon: 'teacup-without-handle',
    seconds: 30,
    speed: [percent, 20],
    inRain: 5,
    more: { budget: 8, addEnergyValue: 35 },
  },
  { id: 708004012, name: '劳保手套', icon: 'pale-gloves', seconds: 90, carries: [plus, 1], more: { budget: 12 } },
  { id: 708004013, name: '雨伞帽', icon: 'umbrella', seconds: 90, speed: [percent, 5], inRain: 35, more: { budget: 10 } },
  {
    id: 708004014,
    name: '小推车',
    icon: 'shopping-cart',
    seconds: 60,
    speed: [percent, -20],
    inRain: -30,
    carries: [percent, 100],
    more: { budget: 20 },
  },
  { id: 708004015, name: '双拼盒饭', icon: 'bento-box', more: { budget: 15, bPurify: true, addEnergyValue: 100 } },
];

const asRow =
  (bLongTerm: boolean) =>
  ({ id, name, icon, seconds = 0, speed: [speedAdditionType, speedValue] = [plus, 0], inRain, carries, more }: Gift): ContracterMoveBrickBuffRow => ({
    id,
    name,
    icon: `icon/${icon}`,
    round: [0, 5],
    bLongTerm,
    weight: 0,
    cost: 0,
    addEnergyValue: 0,
    bPurify: false,
    speedAdditionType,
    speedValue,
    rainSpeedValue: inRain ?? speedValue,
    amountValue: carries?.[1] ?? 0,
    buffDuration: seconds,
    bUnlimitedTime: false,
    budget: 0,
    advId: '',
    ...more,
  });

export const workerTools: ContracterMoveBrickBuffRow[] = [...forShifts.map(asRow(false)), ...forProject.map(asRow(true))];
/** Effects of these tools on a worker's speed and load. */
export const carriedTools = [...forShifts, ...forProject].map(({ id, seconds = 0, ...tool }) => brickTool(id, 0, { ...tool, seconds }));
