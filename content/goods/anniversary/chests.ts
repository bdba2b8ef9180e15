import type { DropItem } from '@/game/bag/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/** Drop pools of the gifts on the dice board. */
export const BOARD_DROPS = { today: 729_021_010, always: 729_021_020 } as const;

const GOLD = Item.ITEM_ID_GOLD;
const GOOD_TICKET = Item.ITEM_ID_ANNIVERSARY_GOOD_TICKET;
const [BUN, CANDY, LOLLIPOP, CHOCOLATE, POP, MELON, POTATO] = [104001002, 104001201, 104001303, 104001302, 104001503, 104001709, 104001008];
const [YOYO, KITE, BEAR, PUZZLE, BALL, DISC, DOLLS, CHECKERS, DICE, SKATES, CONSOLE] = [
  104002101, 104002102, 104002103, 104002104, 104002105, 104002108, 104002109, 104002111, 104002112, 104002113, 104002114,
];
const [ROSE, SUNFLOWER, SCARF, CHIME, BOX, FAN] = [104002001, 104002002, 104002201, 104002208, 104002218, 104002209];

/** Items that can be had only during 永兴节. */
export const LIMITED = { hat: 129_021_010, town: 129_021_020, stool: 129_021_030, umbrella: 129_021_040 } as const;

/** Greatest share of dice throws that end on a gift, if the player always chooses the better die. */
export const FOUND = 0.56;
// A gift is worth 18 元 on average.
export const onBoard: DropItem[] = [
  [GOLD, 12, 24, 18],
  [BUN, 3, 5, 12],
  [CANDY, 2, 4, 8],
  [LOLLIPOP, 5, 8, 8],
  [MELON, 1, 2, 8],
  [POP, 2, 3, 6],
  [GOOD_TICKET, 2, 4, 14],
  [YOYO, 1, 1, 6],
  [DICE, 2, 2, 4],
  [KITE, 1, 1, 6],
  [PUZZLE, 1, 1, 5],
  [BEAR, 1, 1, 3],
  [SKATES, 1, 1, 2],
];

interface Chest {
  name: string;
  nameColor: string;
  icon: string;
  needTicketNum: number;
  /** Number of items that come out of the chest. */
  things: number;
  inside: DropItem[];
}

// A festival ticket is worth 5 元. The things in a chest cost as much as its tickets, but sell for a little less.
export const chests: readonly Chest[] = [
  {
    name: '街坊的心意',
    nameColor: '#2f7d28',
    icon: 'icon/box-red-heart',
    needTicketNum: 20,
    things: 3,
    inside: [
      [BUN, 5, 8, 12],
      [CHOCOLATE, 4, 6, 10],
      [POTATO, 4, 6, 10],
      [ROSE, 2, 3, 10],
      [SUNFLOWER, 2, 3, 10],
      [DISC, 1, 1, 8],
      [CHECKERS, 1, 1, 8],
      [BALL, 1, 1, 8],
      [FAN, 1, 1, 8],
      [BEAR, 1, 1, 8],
      [LIMITED.hat, 1, 1, 8],
    ],
  },
  {
    name: '忘了还的东西',
    nameColor: '#1d5293',
    icon: 'icon/box-key',
    needTicketNum: 40,
    things: 3,
    inside: [
      [DOLLS, 1, 1, 12],
      [SCARF, 1, 1, 12],
      [CHIME, 1, 1, 12],
      [SKATES, 1, 1, 12],
      [BOX, 1, 1, 10],
      [BEAR, 1, 2, 12],
      [PUZZLE, 2, 3, 12],
      [LIMITED.umbrella, 1, 1, 9],
      [LIMITED.hat, 1, 1, 9],
    ],
  },
  {
    name: '长桌底下',
    nameColor: '#b53321',
    icon: 'icon/box-fork-and-knife',
    needTicketNum: 80,
    things: 3,
    inside: [
      [CONSOLE, 1, 1, 10],
      [SCARF, 1, 2, 14],
      [SKATES, 2, 2, 14],
      [DOLLS, 2, 4, 14],
      [BOX, 2, 3, 12],
      [Item.ITEM_ID_TRUST_COIN, 6, 12, 12],
      [LIMITED.town, 1, 1, 12],
      [LIMITED.stool, 1, 1, 12],
    ],
  },
];
export const chestDrop = (i: number): number => 729_021_110 + 10 * i;
