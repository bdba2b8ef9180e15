import { counter, eaten, type Good, taken as takenAway } from '#content/goods/counter';
import { BAIT, ROD } from '#content/goods/fish';
import { parkItems } from '#content/goods/parks';
import { BATTERY, BONE, coats, DRIED_FISH } from '#content/goods/pets';
import { rows } from '@/cfg';
import type { ItemTemplateRow } from '@/game/bag/rows';
import type { NpcShopRow } from '@/game/shop/rows';
import { VEHICLE_ID } from '@/world/items/VEHICLE_ID';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import foodItems from '../bag/foods';
import money from '../bag/money';
import presents from '../bag/presents';
import tools from '../bag/tools';
import vehicles from '../cars/items';
import treasures from '../digging/items';
import wood from '../felling/items';
import weddings from '../love/items';
import museum from '../museum/items';
import online from '../onlineShop/items';
import park from '../parks/items';
import ores from '../peachgarden/items';
import forPets from '../pets/items';
import river from '../salvage/items';
import tackle from '../seaside/items';

/** Lasts for some trips into the pine wood. */
const AXE = 9314;
const PICKAXE = 9301;
const YARN = 104003112;

const items = new Map(
  [foodItems, money, presents, tools, river, tackle, vehicles, forPets, wood, park, museum, online, treasures, ores, weddings]
    .flatMap(({ rows }) => rows as ItemTemplateRow[])
    .map((item) => [item.id, item]),
);
const taken = (itemId: number, more?: Partial<Good>): Good => takenAway(items.get(itemId)!, more);
/** Returns all items whose `access` names this shop. */
const fromShop = (access: string): Good[] =>
  [...presents.rows, ...tools.rows, ...weddings.rows].flatMap((row) => {
    const item = row as ItemTemplateRow;
    return item.access === access ? [taken(item.id)] : [];
  });
/** Returns a scratch ticket for the counter. */
const ticket = (kind: 1 | 2 | 3, more: Partial<Good> & { price: number }): Good => {
  const { name, icon, desc } = items.get(Item.ITEM_ID_LOTTERY)!;
  return { name, icon, desc, ticket: kind, needMins: 5, ...more };
};
const done = (
  name: string,
  icon: string,
  price: number,
  needMins: number,
  desc: string,
  states: Pick<NpcShopRow, 'feelNum' | 'fullNum' | 'healthNum'>,
  /** The good helps once a day. The keeper says this to a second purchase. */
  enough: string,
): Good => ({
  name,
  icon: `icon/${icon}`,
  desc,
  price,
  needMins,
  ...states,
  enough,
});

/** For a good that is given away after a video: the torn bun and the old potato. */
const given = (offer: string, says: string) => ({ bHot: true, adEventId: 'video_shop_treat', treat: [offer, says] }) as const;

/**
 * The counters that belong to no feature. A feature keeps its own counter beside its rows (`counter`), and also the goods that it adds to one of
 * these (`alsoOn`).
 */
const shops: Parameters<typeof counter>[] = [
  [
    1,
    '包子摊',
    'dumpling',
    'NPCBaozi',
    '破了皮的不卖，我自己吃。',
    [
      eaten(104001001),
      eaten(104001002, given('破皮的，送你', '蒸破了，不能卖，扔了它要哭。趁热。')),
      eaten(104001003),
      eaten(104001004),
      eaten(104001010),
      eaten(104001605),
    ],
  ],
  [2, '锅盔摊', 'stuffed-flatbread', 'NPCGuokui', '啪！刚出炉。', [eaten(104001007, { bHot: true }), eaten(104001006), eaten(104001011)]],
  [
    3,
    '红薯炉',
    'roasted-sweet-potato',
    'NPCSweetPotate',
    '先闻一闻，不急着买。',
    [eaten(104001008, given('烤焦的，送你', '焦的这半边我看着难受。你替我吃了，手也暖了。')), eaten(104001009), eaten(104001207)],
  ],
  [4, '糖人摊', 'carousel-horse', 'NPCTangRen', '说话？给你吹只兔子。', [eaten(104001201, { bHot: true }), eaten(104001203)]],
  [5, '爆米花炉', 'popcorn', 'NPCBaomihua', '啊？你夸我精神？', [eaten(104001202, { bHot: true })]],
  [
    6,
    '汤婶面摊',
    'steaming-bowl',
    'NPCNoodles',
    '加不加辣？已经加了。',
    [
      eaten(104001014, { bHot: true }),
      eaten(104001018),
      eaten(104001015),
      done('加辣', 'hot-pepper', 0.5, 2, '汤婶已经加了，这五毛是道谢。', { feelNum: 2 }, '再加，汤婶就要加钱了。'),
    ],
  ],
  [
    7,
    '有福杂货',
    'convenience-store',
    'NPCStore',
    '随便看，咱俩谁跟谁！',
    [
      ticket(1, { id: 32, price: 8, bHot: true }),
      ticket(2, { id: 34, name: '大刮刮', desc: '不收钱，收刮刮分。格子多，叹气也多。', price: 0 }),
      taken(104003101),
      taken(104003001),
      taken(104003012),
      taken(104003013),
      taken(104003105),
      taken(104003106),
      taken(104003107),
      taken(104003108),
      taken(104003103),
      taken(104003111),
      taken(104003011),
      taken(Item.ITEM_ID_FLASH_LIGHT),
      taken(Item.ITEM_ID_MAGNET),
      taken(104003124),
      taken(ROD.bamboo),
      taken(BAIT.worm),
      taken(BONE),
      taken(AXE),
      taken(Item.ITEM_ID_DETECTOR),
      taken(PICKAXE),
      ticket(3, { id: 35, name: '球球刮', desc: '八个球，一个号，还有一块奖章。', price: 16 }),
    ],
  ],
  [
    8,
    '街坊诊所',
    'stethoscope',
    'NPCYiSheng',
    '先睡觉，睡不着再买药。',
    [
      taken(104001801),
      taken(104001802),
      taken(104001803),
      taken(104001804),
      taken(104001805),
      taken(104001806),
      taken(104001807),
      taken(104001901),
      taken(104001902),
      taken(104001903),
    ],
  ],
  [
    9,
    '奶茶铺',
    'bubble-tea',
    'MilkTeaShop',
    '三分糖？生活已经够苦了。',
    [eaten(104001601, { bHot: true }), eaten(104001602), eaten(104001603), eaten(104001604), eaten(104001605)],
  ],
  [
    10,
    '早点铺',
    'baguette-bread',
    'SoyMilkShop',
    '豆浆刚开，小心烫嘴。',
    [eaten(104001005), eaten(104001012, { bHot: true }), eaten(104001208), eaten(104001501)],
  ],
  [11, '站前快餐', 'bento-box', 'FastFoodShop', '车等人，饭不等人。', [eaten(104001016, { bHot: true }), eaten(104001017), eaten(104001013)]],
  [
    12,
    '老街夜市',
    'oden',
    'Maimaiti',
    '炭火一唱，肉就熟了。',
    // The goods that are drawn on the signs of the stalls.
    [eaten(104001204, { bHot: true }), eaten(104001205), eaten(104001206), eaten(104001014), eaten(104001601), eaten(104001203)],
  ],
  [
    13,
    '糕点铺',
    'moon-cake',
    'PastryShop',
    '今天的酥，昨天的价。',
    [eaten(104001401), eaten(104001402), eaten(104001403), eaten(104001404), eaten(104001405), eaten(104001406)],
  ],
  [
    14,
    '大众澡堂',
    'hot-springs',
    'Bath',
    '水热着呢，心事先脱。',
    [
      done('泡一池热水', 'bathtub', 10, 60, '骨头先化，烦恼后化。', { feelNum: 8, healthNum: 8, fullNum: -3 }, '今天泡过了，再泡就能下锅了。'),
      done('搓个背', 'sponge', 15, 40, '搓下来半斤，轻了一斤。', { feelNum: 10, healthNum: 8, fullNum: -2 }, '今天搓过了，再搓就该搓到骨头了。'),
    ],
  ],
  [15, '花店', 'bouquet', 'FlowerShop', '送谁？不说我也猜得到。', [...fromShop('花店'), ...parkItems.map(({ id }) => taken(id))]],
  [
    16,
    '鲁伯渔具',
    'rod-glass',
    'NPCFishMan',
    '竿我卖，钓位另算，一天一百。',
    [taken(ROD.bamboo), taken(ROD.glass, { bHot: true }), taken(ROD.carbon), taken(BAIT.worm), taken(BAIT.corn)],
  ],
  [
    17,
    '老板来修',
    'bicycle',
    'NPCRepair',
    '（咚咚）这辆，骨头是好的。',
    [
      taken(Item.ITEM_ID_BICYCLE, { bHot: true }),
      taken(VEHICLE_ID.YGBC),
      taken(Item.ITEM_ID_DPC),
      taken(VEHICLE_ID.XIGUA_HUABAN),
      taken(VEHICLE_ID.WUSHI_HUABAN),
      taken(104003201),
      taken(104003202),
      taken(104003203),
      taken(104003204),
      taken(104003205),
      taken(104003207),
    ],
  ],
  [
    18,
    '小叶猫舍',
    'cat',
    'NPCxiaoye',
    '给谁买的？……它在门口看着你呢。',
    [taken(DRIED_FISH, { bHot: true }), taken(BONE), taken(BATTERY), taken(Item.ITEM_ID_PET_GENE), ...coats.map(({ id }) => taken(id))],
  ],
  [
    22,
    '博物馆前台',
    'classical-building',
    'NPCMuseum',
    '底下的事，问它。它响，我信。',
    [taken(Item.ITEM_ID_CULTURAL_RELIC_DETECTOR, { bHot: true }), taken(PICKAXE), taken(Item.ITEM_ID_FLASH_LIGHT)],
  ],
  [
    21,
    '老罗的家伙',
    'detector',
    'NPCTreasurePark',
    '这台陪我挖了一辈子。瓶盖都认得它。',
    [taken(Item.ITEM_ID_DETECTOR, { bHot: true }), taken(PICKAXE)],
  ],
  [23, '文具店', 'pencil', 'StationeryShop', '买一支笔，送一句话：好好写。', [...fromShop('文具店'), taken(104003124)]],
  [24, '书店', 'closed-book', 'BookShop', '嘘。这排在睡觉。', fromShop('书店')],
  [25, '金豆子首饰', 'ring', 'JewelryShop', '戒指可以改大小，主意不行。', fromShop('金豆子首饰')],
  // Things that the doctor's survey and the town's contest ask for, if no other counter always has them.
  [
    20,
    '小贾的后货架',
    'convenience-store',
    'NPCStore',
    '陆医生那张单子？我抄了一份。',
    [
      Item.ITEM_ID_FLASH_LIGHT,
      201,
      104002207,
      104003107,
      104003011,
      104003101,
      104003012,
      104003104,
      104001105,
      104001502,
      104003013,
      104003117,
      104003114,
      104003128,
      104001605,
      104003001,
      104003010,
      104003115,
      YARN,
    ].map((id) => taken(id)),
  ],
];

export default rows(
  'npc_shop_db',
  'later',
  shops.flatMap((shop) => counter(...shop)),
);
