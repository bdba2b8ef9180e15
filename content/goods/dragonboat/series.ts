/*
 * Defines a chain of four Dragon Boat Festival tasks and the question at the feast that leads to
 * the first. Rewards prepare later steps: the first gives ten paddles for the ten 尺 of the second,
 * which in turn gives leaves and rice for the zongzi of the fourth.
 */
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { asksAtFeast, BRANCH, series, type Told, talkAt, work } from '../series/series';
import { LEAVES, STICKY_RICE } from './zongzi';

export const ROWER_WANTED = 329_034_010;
/**
 * Shared by the first task and `dragonBoatBegins`, so that the feast leads to a task that exists.
 */
export const FIRST = 229_034_010;
const PIER = 'NPCFishMan';

/** 鲁伯 has a dragon boat with sixteen seats, and a cat. */
export const dragonBoat: Told = series(629_034_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '端午：',
    title: '缺一个划船的',
    shortDesc: '去永河码头找鲁伯',
    desc: '鲁伯的龙舟有十六个位子。报名的有一只猫。',
    ...talkAt(PIER, '听说缺个划船的？', ROWER_WANTED),
    rewardItems: [[Item.ITEM_ID_PADDLE, 10]],
  },
  {
    id: 229_034_020,
    preTitle: '端午：',
    title: '下水',
    shortDesc: '在龙舟上划 %c/%m 尺',
    desc: '一支船桨划一尺。龙不看路，它看粽子。',
    tip: '点右上角的“端午”，再点“划！”。',
    deed: ['MSG_DRAGON_BOAT_MOVE', '', 'ACCUMULATE', 10, 'early'],
    rewardItems: [
      [LEAVES, 2],
      [STICKY_RICE, 2],
    ],
  },
  {
    id: 229_034_030,
    preTitle: '端午：',
    title: '有活就有桨',
    shortDesc: '干完一份活',
    desc: '鲁伯说，桨是活里长出来的。搬砖长得快，捡瓶子长得慢，坐着不长。',
    ...work(1),
    rewardItems: [[Item.ITEM_ID_PADDLE, 5]],
  },
  {
    id: 229_034_040,
    preTitle: '端午：',
    title: '包一只给自己',
    shortDesc: '包一只粽子',
    desc: '船头那只不能动，动了船就不走了。自己包一只吧，背着它。',
    tip: '在龙舟上点“包粽子”。粽叶和糯米鲁伯那儿有。',
    deed: ['MSG_MAKE_FESTIVAL_FOOD', '', 'ACCUMULATE', 1, 'early'],
    rewardItems: [[Item.ITEM_ID_PADDLE, 10]],
  },
]);
export const dragonBoatBegins = asksAtFeast(FIRST, 'dragonBoat');
