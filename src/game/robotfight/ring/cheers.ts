/*
 * Holds the lines that spectators call out at four moments of a fight: when a prop comes out,
 * after a dodge, after a big hit and at the end. A line names its speaker by position in `guests`,
 * not by name, so the order of that list and the constants below must change together. Lines for
 * props are looked up by prop id, while the other three lists are the same for all props.
 */
import { PROP } from '../rows';

/** Spectators behind the ropes, from left to right. */
export const guests = ['NPCHotel', 'NPCGodizhulaotou', 'NPCBadmintonBoy', 'NPCGongtou', 'Toilet', 'Maimaiti'] as const;
/**
 * Positions in `guests`: MAI is 5, so its lines belong to 'Maimaiti'. A name inserted further left
 * would give the later lines to the wrong spectators.
 */
const [SONG, GE, YU, LEI, ZHAI, MAI] = [0, 1, 2, 3, 4, 5] as const;
export type Cheer = readonly [guest: number, line: string];

/**
 * Added to the small numbers below to form prop ids, so P + 1 is 133_002_001. An id without an
 * entry gives undefined.
 */
const P = 133_002_000;
/** Calls of the spectators when a robot takes out a prop. The caller is a person who has to do with that thing. */
export const atProp: Record<number, readonly Cheer[]> = {
  [P + 1]: [
    [MAI, '蛋还在里面呢！'],
    [LEI, '抡圆了！'],
  ],
  [P + 2]: [
    [ZHAI, '那是我家的！'],
    [ZHAI, '用完记得还！'],
  ],
  [P + 3]: [
    [GE, '翻面！翻面！'],
    [MAI, '撒点孜然！'],
  ],
  [P + 4]: [
    [SONG, '屋里打伞不长个！'],
    [YU, '要开了要开了！'],
  ],
  [P + 5]: [
    [ZHAI, '扫干净点！'],
    [GE, '跳啊！'],
  ],
  [P + 6]: [
    [MAI, '那是昨天的！'],
    [LEI, '比砖硬！'],
  ],
  [P + 11]: [
    [ZHAI, '一块钱一卷！'],
    [SONG, '省着点！'],
  ],
  [P + 12]: [
    [YU, '看脚下！'],
    [GE, '要摔！'],
  ],
  [P + 13]: [
    [SONG, '地是刚拖的！'],
    [YU, '躲啊！'],
  ],
  [P + 14]: [
    [SONG, '再睡五分钟！'],
    [LEI, '上工了？'],
  ],
  [P + 15]: [
    [MAI, '甜不甜？'],
    [LEI, '头盔！戴头盔！'],
  ],
  [P + 16]: [
    [LEI, '过期三年了！'],
    [GE, '谁？谁在那儿？'],
  ],
  [P + 17]: [
    [YU, '手腕！用手腕！'],
    [YU, '好球！'],
  ],
  [PROP.darkness]: [
    [SONG, '谁踩我脚！'],
    [GE, '电费交了没？'],
  ],
  [PROP.lidPrize]: [
    [GE, '再来一瓶！再来一瓶！'],
    [YU, '别对着我！'],
  ],
  [PROP.nagging]: [
    [SONG, '说得对。'],
    [GE, '我耳朵不好，真好。'],
  ],
  [PROP.onePunch]: [
    [GE, '他要干什么？'],
    [LEI, '别冲动！'],
  ],
  [PROP.friends]: [
    [SONG, '住几位？'],
    [LEI, '都来了！'],
  ],
  [PROP.lyingFlat]: [
    [SONG, '嘘——'],
    [ZHAI, '小点声。'],
  ],
  [PROP.shadowlessLeg]: [
    [SONG, '拖鞋掉了！'],
    [YU, '数不过来！'],
  ],
  [PROP.propBoom]: [
    [ZHAI, '谁收拾？'],
    [SONG, '原来在这儿！'],
  ],
  [P + 21]: [
    [GE, '这个我会！'],
    [SONG, '来，左边！'],
  ],
  [P + 22]: [
    [ZHAI, '快接，长途！'],
    [SONG, '替我问个好！'],
  ],
  [P + 23]: [
    [GE, '这个岁数，该喝了。'],
    [LEI, '烫！'],
  ],
  [P + 24]: [
    [LEI, '我的皮带扣！'],
    [ZHAI, '硬币，我的硬币！'],
  ],
  [P + 25]: [
    [YU, '出布！出布！'],
    [GE, '要不起！'],
  ],
  [P + 27]: [
    [SONG, '隔壁都来投诉了。'],
    [GE, '好！……唱的什么？'],
  ],
  [P + 28]: [
    [LEI, '下班了？'],
    [GE, '这个鼓点，我熟。'],
  ],
};
export const atDodge: readonly Cheer[] = [
  [GE, '要不起！'],
  [YU, '漂亮！'],
  [LEI, '砸空了。'],
  [ZHAI, '腰不错。'],
];
export const atBigHit: readonly Cheer[] = [
  [MAI, '哎哟！'],
  [SONG, '疼不疼？'],
  [GE, '王炸！'],
  [LEI, '这下实在。'],
  [ZHAI, '我都听见了。'],
];
export const atEnd: readonly Cheer[] = [
  [SONG, '两个都好！'],
  [MAI, '烤串，打完吃烤串！'],
  [GE, '明天还来。'],
];
