import { rankTitles } from '#content/goods/rankTitles';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const GOLD = Item.ITEM_ID_GOLD;
const TICKET = Item.ITEM_ID_FREE_AD_TICKET;
const LOYALTY = Item.ITEM_ID_LOYALTY;

// The winner of a season gets about a day's wages, everybody else on the board a bun.
export default rows('rank_reward_db', 'common', [
  {
    id: 1,
    minRank: 1,
    maxRank: 1,
    titleIcon: 'icon/1st-place-medal',
    titleTxt: '第1名',
    rankRewards: [
      [GOLD, 300],
      [TICKET, 5],
      [LOYALTY, 200],
      [rankTitles[0].id, 1],
    ],
  },
  {
    id: 2,
    minRank: 2,
    maxRank: 2,
    titleIcon: 'icon/2nd-place-medal',
    titleTxt: '第2名',
    rankRewards: [
      [GOLD, 240],
      [TICKET, 4],
      [LOYALTY, 150],
      [rankTitles[1].id, 1],
    ],
  },
  {
    id: 3,
    minRank: 3,
    maxRank: 3,
    titleIcon: 'icon/3rd-place-medal',
    titleTxt: '第3名',
    rankRewards: [
      [GOLD, 200],
      [TICKET, 3],
      [LOYALTY, 120],
      [rankTitles[1].id, 1],
    ],
  },
  {
    id: 4,
    minRank: 4,
    maxRank: 10,
    titleIcon: 'icon/trophy',
    titleTxt: '第4-10名',
    rankRewards: [
      [GOLD, 150],
      [TICKET, 2],
      [LOYALTY, 80],
      [rankTitles[2].id, 1],
    ],
  },
  {
    id: 5,
    minRank: 11,
    maxRank: 50,
    titleIcon: 'icon/sports-medal',
    titleTxt: '第11-50名',
    rankRewards: [
      [GOLD, 100],
      [TICKET, 1],
      [rankTitles[3].id, 1],
    ],
  },
  { id: 6, minRank: 51, maxRank: 300, titleIcon: 'icon/military-medal', titleTxt: '第51-300名', rankRewards: [[GOLD, 60]] },
  { id: 7, minRank: 301, maxRank: 999_999_999, titleIcon: 'icon/star', titleTxt: '300名以后', rankRewards: [[GOLD, 20]] },
]);
