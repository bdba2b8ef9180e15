/*
 * Defines the museum shop's goods and what each of them gives, then splits the one list into shop
 * rows and drop pools. A shop row doesn't name its items: it points to a pool by `dropId`, and
 * both sides work out that number from the position in `goods`.
 */
import type { DropItem } from '@/game/bag/rows';
import type { MuseumShopRow } from '@/game/museum/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { SOUVENIR } from './furniture';
import { lumps } from './relics';

/**
 * Takes the third and fourth lump by position, so a new order in `lumps` would change what the
 * shop sells. The cast is needed because `map` returns an array of unknown length.
 */
const [, , HORN, SHINING] = lumps.map(({ id }) => id) as [number, number, number, number];
const HOE = 9301;
const POOL = 727_001_000;

type Good = Omit<MuseumShopRow, 'id' | 'dropId' | 'lockDesc'> & { gives: DropItem[] };
/**
 * A pool with a single entry. The last number is its share: 100 here, while the seven shares of
 * the blind box add up to 100.
 */
const one = (itemId: number): DropItem[] => [[itemId, 1, 1, 100]];

/**
 * Goods of the museum's shop, which are paid with museum points. A point is worth 3 元. The weekly limits are low, so that nobody can live on selling
 * these goods.
 */
const goods: Good[] = [
  {
    name: '考古盲盒',
    icon: 'icon/box-relic-lump1',
    desc: '比这家店还老。里面是什么，只有它自己忘了。满十个，必有一个小搬砖俑。',
    tag: '拆',
    price: 12,
    limit: 8,
    gives: [
      [Item.ITEM_ID_CULTURAL_RELIC_DETECTOR, 1, 1, 24],
      [lumps[0]!.id, 1, 2, 36],
      [lumps[1]!.id, 1, 1, 18],
      [Item.ITEM_ID_FLASH_LIGHT, 1, 1, 12],
      [HORN, 1, 1, 6],
      [SOUVENIR.worker, 1, 1, 3],
      [SHINING, 1, 1, 1],
    ],
  },
  {
    name: '文物探测器',
    icon: 'icon/gold-detector',
    desc: '一个找一处。找到了它就下班，喊不醒。',
    tag: '挖',
    price: 12,
    limit: 2,
    gives: one(Item.ITEM_ID_CULTURAL_RELIC_DETECTOR),
  },
  { name: '采矿锄', icon: 'icon/pick', desc: '馆里备用的。上一位同事用了它三十年，它一天没请假。', tag: '挖', price: 12, limit: 1, gives: one(HOE) },
  {
    name: '手电筒',
    icon: 'icon/flashlight',
    desc: '闭馆以后，伍大爷就靠它跟展品道晚安。',
    tag: '亮',
    price: 5,
    limit: 1,
    gives: one(Item.ITEM_ID_FLASH_LIGHT),
  },
  {
    name: '露角的泥块',
    icon: 'icon/relic-lump3',
    desc: '库房里翻出来的，标签让老鼠吃了。',
    tag: '谜',
    price: 45,
    limit: 1,
    needKinds: 6,
    gives: one(HORN),
  },
  {
    name: '发光的泥块',
    icon: 'icon/relic-lump4',
    desc: '放在库房最里面。自从有了它，库房就没换过灯泡。',
    tag: '谜',
    price: 120,
    limit: 1,
    needKinds: 12,
    gives: one(SHINING),
  },
  {
    name: '看家陶狗',
    icon: 'icon/home-clayDog',
    desc: '照着展厅里那只烧的。伍大爷说烧好那天，原来那只往旁边让了让。',
    tag: '摆',
    price: 60,
    limit: 1,
    bCanNotSupply: true,
    needKinds: 8,
    gives: one(SOUVENIR.dog),
  },
];

/**
 * The fifth good gets id 5 and pool 727001005, and its `needKinds` of 6 is written into the lock
 * text. A good inserted higher up shifts the ids of all that follow, so new ones belong at the
 * end.
 */
export const museumShop: MuseumShopRow[] = goods.map(({ gives: _, ...row }, i) => ({
  id: i + 1,
  dropId: POOL + i + 1,
  lockDesc: row.needKinds ? `展厅里有${row.needKinds}种文物后开放` : '',
  ...row,
}));
/**
 * Must keep the same formula for `dropId` as the shop rows, or goods would point to the wrong
 * pool.
 */
export const museumPools = goods.map(({ gives }, i) => ({ dropId: POOL + i + 1, gives }));
