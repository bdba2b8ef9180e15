import { dragonBoat, dragonBoatBegins, FIRST, ROWER_WANTED } from '#content/goods/dragonboat/series';
import { LEAVES, STICKY_RICE } from '#content/goods/dragonboat/zongzi';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';

const PIER = 31;
/** He has told of his boat. */
const TOLD = `DRAGONBOAT==1&&PLOTTASK(${FIRST})>2`;

export default wayIn({
  offers: {
    rowDragonBoat: { id: 529_034_010, name: '上龙舟', Condition: TOLD, effects: [{ do: 'open', view: 'vDragonBoatDialog' }] },
    zongziLeaves: {
      id: 529_034_020,
      name: '买粽叶和糯米',
      Condition: TOLD,
      needCoin: 6,
      effects: [
        {
          do: 'items',
          list: [
            [LEAVES, 3],
            [STICKY_RICE, 3],
          ],
        },
      ],
    },
  },
  talk: [[PIER, '', [], ['rowDragonBoat', 'zongziLeaves']]],
  moments: [
    [PIER, TOLD, '/happy 划得好！我坐盆跟着，盆稳。'],
    [PIER, TOLD, '船头那只粽子别动。去年动了，船在河中间想了一下午。'],
  ],
  asksHim: [dragonBoatBegins(8)],
  series: [dragonBoat],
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
});
