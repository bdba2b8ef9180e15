/*
 * Builds a wedding list of four entries for each heroine: engagement, ring, dress and certificate.
 * Each entry pairs a text with a condition string that ticks it.
 */
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/**
 * Joins the tests with "or", so one item is enough: two ids a and b give `OWNED(a)>0||OWNED(b)>0`.
 */
const owned = (...items: number[]): string => items.map((id) => `OWNED(${id})>0`).join('||');

interface List {
  npcId: number;
  /** Text of the first entry, which is ticked as soon as the couple is engaged. */
  begun: string;
  ring: string;
  dress: string;
  /**
   * Either of these two dresses ticks the entry.
   */
  dresses: [number, number];
  paper: string;
  certificate: number;
}
/** Entries on the list of each heroine. */
const lists: readonly List[] = [
  {
    npcId: 4,
    begun: '招牌挂正，右边高一点',
    ring: '戒指一枚，尺寸偷偷量',
    dress: '红的，要像那条围巾',
    dresses: [10000235, 10000239],
    paper: '结婚证，先看背面',
    certificate: 10002726,
  },
  {
    npcId: 11,
    begun: '花籽种在正中间',
    ring: '戒指一枚，要轻的',
    dress: '袖口缝十四颗花籽',
    dresses: [10000233, 10000237],
    paper: '结婚证，夹一片花瓣',
    certificate: 10002724,
  },
  {
    npcId: 18,
    begun: '四十一把伞，都回来过了',
    ring: '戒指一枚，跑不掉的那种',
    dress: '裙子要能跑，以防万一',
    dresses: [10000234, 10000238],
    paper: '结婚证，名字念两遍',
    certificate: 10002725,
  },
];

/**
 * Ids are ten times the heroine's id plus the place in the list: 41 to 44 for heroine 4, 111 to
 * 114 for 11. Reordering the entries therefore changes their ids.
 */
export default rows(
  'love_marry_list_db',
  'common',
  lists.flatMap(({ npcId, begun, ring, dress, dresses, paper, certificate }) =>
    [
      [begun, `ENGAGED(${npcId})==1`],
      [ring, owned(Item.ITEM_ID_RING)],
      [dress, owned(...dresses)],
      [paper, owned(certificate)],
    ].map(([desc = '', condition = ''], i) => ({ id: 10 * npcId + i + 1, npcId, desc, condition })),
  ),
);
