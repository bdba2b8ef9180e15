import type { BalloonTypeRow } from '@/game/anniversary/balloons/rows';
import type { DropItem } from '@/game/bag/rows';
import { VEHICLE_ID } from '@/world/items/VEHICLE_ID';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const { ITEM_ID_ANNIVERSARY_2024_TICKET: TICKET, ITEM_ID_ANNIVERSARY_2024_CLOTHES_FRAGMENT: FRAGMENT, ITEM_ID_SLINGSHOT_BULLET: BULLET } = Item;
const { ITEM_ID_GOLD: GOLD } = Item;
const [BUN, CANDY, LOLLIPOP, POP] = [104001002, 104001201, 104001303, 104001503];

/** Gifts that fall from the balloons, by colour. */
export const GIFTS = { blue: 129_031_010, yellow: 129_031_020, pink: 129_031_030 } as const;
export const balloonDrop = { blue: 729_031_010, yellow: 729_031_020, pink: 729_031_030, cards: 729_031_040 } as const;

// A marble for the slingshot and a ticket are worth 1 元 each. A gift is worth a little more than a marble, so hitting two balloons with one marble
// pays best.
export const inside: Record<keyof typeof balloonDrop, DropItem[]> = {
  blue: [
    [TICKET, 1, 2, 50],
    [LOLLIPOP, 1, 2, 18],
    [GOLD, 1, 3, 16],
    [BULLET, 1, 2, 16],
  ],
  yellow: [
    [FRAGMENT, 1, 3, 60],
    [LOLLIPOP, 1, 1, 20],
    [TICKET, 1, 1, 20],
  ],
  pink: [[TICKET, 2, 4, 1]],
  // The special card game, in which the player pays 15 tickets to turn a card over.
  cards: [
    [BUN, 3, 6, 16],
    [CANDY, 2, 4, 14],
    [POP, 2, 4, 12],
    [GOLD, 6, 16, 18],
    [BULLET, 6, 12, 16],
    [FRAGMENT, 2, 5, 14],
    [104002108, 1, 1, 5],
    [104002111, 1, 1, 5],
  ],
};

const calm = { animShow: 'rise', animIdle: 'sway', animBoom: 'burst', animBigBoom: 'bang' } as const;
export const balloonTypes: readonly BalloonTypeRow[] = [
  {
    id: 1,
    ...calm,
    giftItemId: GIFTS.blue,
    dropId: balloonDrop.blue,
    name: '蓝的',
    desc: '胆小，礼物拴在绳上',
    says: ['我肚子里没有东西！', '礼物不是我的！', '别瞄我！', '左边！左边那个！'],
  },
  {
    id: 4,
    ...calm,
    giftItemId: GIFTS.yellow,
    dropId: balloonDrop.yellow,
    name: '黄的',
    desc: '挂着一截礼服，怕弄脏',
    says: ['这件还没熨！', '袖子不是我的！', '等我换一件！'],
  },
  {
    id: 5,
    ...calm,
    giftItemId: GIFTS.pink,
    dropId: balloonDrop.pink,
    maxAmount: 2,
    name: '粉的',
    desc: '一身门票，少见，也想得开',
    says: ['来吧，我看开了。', '风吹哪儿算哪儿。', '轻一点就行。'],
  },
  {
    id: 6,
    ...calm,
    maxAmount: 2,
    tip: '它抱的是仙人掌！疼!',
    name: '黑的',
    desc: '抱着仙人掌，别碰它',
    says: ['你试试。', '哼。', '它比我扎。'],
  },
  {
    id: 7,
    ...calm,
    maxAmount: 2,
    name: '红的',
    desc: '就等你瞄它，一响响一片',
    says: ['瞄我！瞄我！', '都靠过来嘛！', '快！引线短！'],
  },
];

type Prize = readonly [itemId: number, amount: number];
/** Number of cards in a round of the ordinary card game: one great prize and 14 small ones. Turning a card over costs ten tickets. */
export const ROUND = 15;
const small: readonly Prize[] = [
  [BUN, 4],
  [CANDY, 3],
  [LOLLIPOP, 8],
  [POP, 3],
  [GOLD, 8],
  [GOLD, 12],
  [BULLET, 8],
  [BULLET, 10],
  [FRAGMENT, 3],
  [FRAGMENT, 4],
  [TICKET, 8],
  [104001709, 1],
  [104001302, 2],
  [104002001, 1],
];
const great: readonly Prize[] = [
  [104002102, 1],
  [104002103, 1],
  [104002113, 1],
  [104002201, 1],
  [104002114, 1],
];
export const rounds = great.map((prize) => [prize, ...small]);

/** Great prizes of the special card game. A prize that is missing in one round is more likely in the next. */
export const SPECIAL = { crown: 129_031_040, balloonHat: 129_031_050, skateboard: VEHICLE_ID.XIGUA_HUABAN } as const;
