/*
 * Gives the wishing pool its descriptions and one option, which opens the blessing dialog. The
 * option depends on `YEARSTREET==1`, while the descriptions have no such condition.
 */
import { house } from '#content/goods/answering';
import { opens } from '#content/goods/opens';
import { wayIn } from '#content/wayIn';

const POOL = 242;

export default wayIn({
  answers: [house(POOL, 'BuildingWishPool')],
  offers: { blessing: { id: 529_002_020, name: '放一盏花灯', Condition: 'YEARSTREET==1', effects: [opens('v2024YearBlessingDialog')] } },
  talk: [
    [
      POOL,
      '',
      [
        '池子里漂着几盏花灯，一只青蛙蹲在荷叶上，像在排队。',
        '水底有硬币。青蛙数过，说少了一枚，一直看着你。',
        '池边刻着一行字：愿望自己会走，请勿用棍子推。',
      ],
      ['blessing'],
    ],
  ],
});
