/*
 * Hooks the boat race into the pier: two offers, the talk that lists them, and two remarks. The
 * talk names the offers by their keys, so a renamed offer must be renamed there too. TOLD gates
 * both offers and both remarks, and nothing here shows before it holds.
 */
import { LEAVES, STICKY_RICE } from '#content/goods/dragonboat/zongzi';
import { opens } from '#content/goods/opens';
import { FIRST } from '#content/tables/dragonboat/dragonboat.story';
import { wayIn } from '#content/wayIn';

const PIER = 31;
/** Holds while the race is on, once 鲁伯 has told the player of his boat. */
const TOLD = `DRAGONBOAT==1&&PLOTTASK(${FIRST})>2`;

export default wayIn({
  offers: {
    rowDragonBoat: {
      id: 529_034_010,
      name: '上龙舟',
      Condition: TOLD,
      does: ['MSG_DRAGON_BOAT_MOVE', 'MSG_MAKE_FESTIVAL_FOOD'],
      effects: [opens('vDragonBoatDialog')],
    },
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
});
