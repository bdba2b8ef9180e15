import { LEAVES, STICKY_RICE } from '#content/goods/dragonboat/zongzi';
import { asksAtFeast, BRANCH, series, type Told, talkAt, whileIn, work } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const ROWER_WANTED = 329_034_010;
export const FIRST = 229_034_010;
const PIER = 'NPCFishMan';

/** 鲁伯 asks the player to row his dragon boat. */
const dragonBoat: Told = series(629_034_010, BRANCH, [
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
    receiveTaskPathPointId: 'dragonBoat',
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
    receiveTaskPathPointId: 'dragonBoat',
    rewardItems: [[Item.ITEM_ID_PADDLE, 10]],
  },
]);
const dragonBoatBegins = asksAtFeast(FIRST, 'dragonBoat');

export default wayIn({
  asksHim: [dragonBoatBegins(8)],
  series: [whileIn('DRAGONBOAT', dragonBoat)],
  stories: story(ROWER_WANTED, [
    ['lubo/happy', '来了！快坐，位子随便挑。十六个呢。'],
    ['role/wow', '别人呢？'],
    ['lubo/talk', '都说忙。报名的就它一个。'],
    [null, '船上蹲着一只猫。它往旁边挪了挪，给你让出十五个位子。'],
    [
      'lubo/smile',
      '不怕，这船不靠人多。你看前头。',
      [asked('前头挂了只粽子。', '它惦记三十年了。它往前够，船就往前走。你只管划，别挡着它看。'), asked('龙在流口水。', '那是河水。……那一滴不是。')],
    ],
    ['role/talk', '那您坐哪儿？'],
    ['lubo/shy', '我坐盆。龙舟晃，我晕。这事别跟码头的人说。'],
    ['lubo/happy', '桨给你十支。往后干完一份活，就来领几支：手上有劲的人，船才肯走。'],
  ]),
  thanks: [[229_034_040, 'lubo/happy', '自己包的才算过节。这只二两，绳子倒用了半斤。']],
});
