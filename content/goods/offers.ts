import { NOT_YET_THERE, ON_OWN_LAND } from '#content/goods/manor';
import { opens } from '#content/goods/opens';
import { FLUTE, NEW_THING, ROOM_JOYS, ROOM_THINGS, SHOES, TRACKSUIT, VEST } from '#content/goods/savedFor';
import { MELTING } from '#content/goods/townWork';
import { INSTALLING, OPENING } from '#content/tables/bank/bank.story';
import { ROUND } from '#content/tables/cars/cars.story';
import { CHECKUP } from '#content/tables/guard/subway.story';
import { LISTS, PLANT } from '#content/tables/materials/works.story';
import { CHOOSE_BOX } from '#content/tables/pigs/pigs.story';
import { BROTHERS_COAT, BUY_COATS, BUY_PADDED, PARENTS_COATS } from '#content/tables/shop/shops.story';
import type { Effect, OptionRow } from '@/game/options/rows';
import type { PetId } from '@/game/pets/rows';
import { Const, E_JOB_ID } from '@/zvframework/Const';
import { ItemConst } from '@/zvframework/ItemConst';
import type { Offers } from '../wayIn';
import { tellAtPot } from './bigPot';
import { CAR } from './cars';
import { tellAtFire } from './fireside';
import { BIG_POT, FIRESIDE } from './firesideSeats';
import { loveOffers } from './love/offers';
import { MUSSEL } from './mussels';
import { bestHour, GUESTS, type OddHourId, oddHours } from './oddHours';
import { DRIED_FISH } from './pets';
import { ranchOffers } from './ranchOffers';
import { shutDoors } from './shutDoors';

/** Items: 馒头, 肉包 and 玉米. */
const [BUN, BAOZI, CORN] = [104001001, 104001002, 104001009];
const REGISTERED = 503001480;

/** Kinds of tasks that the player can finish by buying something: to have an item, to get one, or to eat. */
const BUYS = ['MSG_HAVE_ITEM', 'MSG_GOT_ITEM', 'MSG_PLAYER_STATE'] as const;
const shop = (type: number): Effect[] => [opens('vGeneralShopDialog', { type })];
/** Returns an effect: the player says one of these thoughts aloud afterwards. */
const says = (...texts: string[]): Effect[] => [{ do: 'say', who: 'role', texts }];
const saysSitting = (...texts: string[]): Effect[] => [{ do: 'say', who: 'role', texts, bSits: true }];
/** Returns the effects of a purchase. The item goes into the bag without a message; with `bWorn` the player puts it on at once. */
const gets = (itemId: number, bWorn = false): Effect[] => [
  { do: 'items', list: [[itemId, 1]], silent: true },
  ...(bWorn ? [{ do: 'wear', cloth: itemId } as const] : []),
];
/** Returns an effect that gives the player an animal, but asks first. */
const adopts = (petId: PetId, price: [itemId: number, amount: number], text: string): Effect[] => [
  { do: 'ask', title: '小叶问', text, yes: [{ do: 'act', verb: 'pet.adopt', petId, price }] },
];
/** Returns an option to buy something for the bare room of the sister and 小满. Players with a house of their own use the whole shop. */
const forTheRoom = (id: number, name: string, thing: keyof typeof ROOM_THINGS, needCoin: number): OptionRow => ({
  id,
  name,
  Condition: `LIFE==2&&DAY>=45&&ROOM==1&&OWNHOUSE()==0&&OWNED(${ROOM_THINGS[thing]})==0`,
  needCoin,
  deal: `${needCoin}块，当场送到出租屋。\n${ROOM_JOYS[thing]}。`,
  effects: [{ do: 'items', list: [[ROOM_THINGS[thing], 1]] }],
});
/** Condition for selling logs: the sawmill works, and the flood isn't about to come. */
const LOGS_SOLD = 'WORKSHOP(2)==1&&FLOODSTAGE<3&&WARNED==0';
/** Returns a condition: the workshop is open, or this talk has sent the player there. */
const toldOrOpen = (talkId: number): string => `WORKSHOP(2)==1||PLOTTASK(${talkId})>2`;
/** Returns an hour of simple work, once a day. `why`: what the player is told about its advantage. */
function hour(jobId: OddHourId, why: string): Partial<OptionRow> {
  const { pay, tip, ...body } = oddHours[jobId];
  return {
    once: 'day',
    work: { from: 7, to: 20, clumsy: pay, hour: bestHour(jobId), jobId },
    deal: `${why}\n底钱${pay}块，帮上一个人加${tip}块。\n一共来${GUESTS}个人，每天一次。`,
    toll: { hours: 1, ...body },
    effects: [opens('vOddJobDialog', { jobId })],
  };
}

/** The player has a mussel that can be opened at the counter. */
const HAS_MUSSEL = [MUSSEL.river, MUSSEL.fan, MUSSEL.black, MUSSEL.old].map((id) => `ITEM(${id})>0`).join('||');

/** The player has already spoken with 苗姐 of the job agency. Before that she offers neither the board with jobs nor the exam. */
const KNOWN = 'PLOTTASK(1051)!=2&&PLOTTASK(30000010)!=2';

/** 元 for the school's lunches for one season. */
export const LUNCHES = 12_000;

/** The restaurant hires from the second day on, in the sister's life from the third, because her second day is for bricks. */
export const WAITERS_WANTED = 'DAY>1&&LIFE==1||DAY>2';

/** Options at the doors and carts of the town, by the name that talks use. Ids never change, because saves remember them. */
export const offers: Offers = {
  buns: { id: 503001010, name: '买包子', does: BUYS, effects: shop(1) },
  guokui: { id: 503001020, name: '买锅盔', does: BUYS, effects: shop(2) },
  potato: { id: 503001030, name: '买红薯', does: BUYS, effects: shop(3) },
  sugar: { id: 503001040, name: '买糖人', does: BUYS, effects: shop(4) },
  popcorn: { id: 503001050, name: '买爆米花', does: BUYS, effects: shop(5) },
  noodles: { id: 503001060, name: '吃碗面', does: BUYS, effects: shop(6) },
  groceries: { id: 503001070, name: '看看货架', does: [...BUYS, 'MSG_SCRAPE_ONE_LOTTERY'], effects: shop(7) },
  supermarket: { id: 512002010, name: '逛超市', does: BUYS, effects: [opens('vSuperMarketDialog')] },
  parentsCoats: {
    id: 512009010,
    name: '给爸妈添大衣',
    Condition: `PLOTTASK(${BUY_COATS})==2`,
    needCoin: 480,
    feelNum: 10,
    effects: [{ do: 'items', list: [[PARENTS_COATS, 1]] }],
  },
  brothersCoat: {
    id: 512009020,
    name: '给小满买棉袄',
    Condition: `PLOTTASK(${BUY_PADDED})==2&&BROTHER!=2`,
    needCoin: 180,
    feelNum: 8,
    effects: [{ do: 'items', list: [[BROTHERS_COAT, 1]] }],
  },
  brothersShoes: {
    id: 512009030,
    name: '给小满买双鞋',
    Condition: `LIFE==2&&OWNED(${SHOES})==0&&DAY>1&&DAY<30`,
    needCoin: 56,
    feelNum: NEW_THING,
    // 小满 puts the shoes on at once, so the next option follows without a new greeting
    bLeadsOn: true,
    effects: gets(SHOES),
  },
  schoolLunches: {
    id: 512009090,
    name: '添一季午饭',
    Condition: 'PLOTTASK(206005340)==2',
    needCoin: LUNCHES,
    deal: `三十八个孩子，六十天，热的。一共${LUNCHES}块。`,
    once: 'day',
    feelNum: 20,
    effects: [],
  },
  workVest: {
    id: 512009040,
    name: '买件多袋马甲',
    Condition: `LIFE==1&&OWNED(${VEST})==0&&[DAY>1||HOUR>=12]&&DAY<30`,
    needCoin: 48,
    feelNum: NEW_THING,
    bLeadsOn: true,
    effects: gets(VEST, true),
  },
  tracksuit: {
    id: 512009070,
    name: '买身运动服',
    Condition: `LIFE==1&&OWNED(${TRACKSUIT})==0&&DAY>3&&DAY<30`,
    needCoin: 120,
    feelNum: NEW_THING,
    effects: gets(TRACKSUIT, true),
  },
  flute: {
    id: 512009050,
    name: '买支竹笛',
    Condition: `LIFE==1&&OWNED(${FLUTE})==0&&DAY>1`,
    needCoin: 45,
    feelNum: NEW_THING,
    effects: gets(FLUTE),
  },
  playAlong: {
    id: 512009060,
    name: '吹他后半句',
    Condition: `SEEN(${FLUTE})==1`,
    once: 'day',
    feelNum: NEW_THING,
    needMins: 10,
    effects: [
      {
        do: 'say',
        who: 'npc',
        texts: ['当年啊——（你接上了。）……对，就是那家店。', '今天这句，有两个人停下来听了。', '你一吹，我那店又开了一会儿门。'],
      },
    ],
  },
  clothes: { id: 512005010, name: '买件衣服', Condition: 'DAY>1', does: BUYS, effects: [opens('vClothDialog')] },
  materials: { id: 512004010, name: '买建材', Condition: 'DAY>15', effects: [opens('vBuildingMaterialsShopDialog')] },
  letters: { id: 530001010, name: '看看信箱', Condition: 'POST==1', effects: [opens('vPostboxDialog')] },
  writeLetter: { id: 530001020, name: '写封信', Condition: 'POST==1', effects: [{ do: 'act', verb: 'post.write' }] },
  ownCode: { id: 530001030, name: '我的邮编', Condition: 'POST==1', effects: [opens('vPostboxAccountLookDialog')] },
  loyalty: { id: 512003010, name: '用积分换', Condition: 'DAY>5', effects: [opens('vLoyaltyDialog')] },
  stove: { id: 510002010, name: '借灶台', Condition: 'DAY>1', takes: '自带食材', effects: [opens('vCookDialog')] },
  /** The landlord's kitchen, only for tenants. */
  ownStove: { id: 510002020, name: '借灶台', Condition: 'ROOM>0', takes: '自带食材', effects: [opens('vCookDialog')] },
  sellDishes: { id: 510002030, name: '卖自己做的菜', Condition: 'COOKED>0', effects: [opens('vCookSellDialog')] },
  changeFlour: { id: 510002040, name: '粮食换面粉', Condition: 'COOKED>0', effects: [opens('vFoodChangeDialog')] },
  clinic: { id: 503001080, name: '买点药', does: BUYS, effects: shop(8) },
  stall: {
    id: 510014010,
    name: '摆早餐摊',
    takes: '先进货',
    Condition: 'DAY>=3',
    // Not in the last half hour, because a shift would end at once
    work: { from: 7, to: 9.5, hour: 53 },
    effects: [{ do: 'act', verb: 'breakfast.open' }],
  },
  breakfast: { id: 503001100, name: '吃早点', hours: { from: 7, to: 10 }, effects: shop(10) },
  fastFood: { id: 503001110, name: '买盒饭', does: BUYS, effects: shop(11) },
  // Closed while the market is in ruins
  nightMarket: { id: 503001120, name: '逛吃一圈', Condition: 'RUINED(14)==0', effects: shop(12) },
  barbecue: {
    id: 510001610,
    name: '摆烧烤摊',
    Condition: 'DAY>9',
    // This street stays open longer than the rest of the town
    work: { from: 18, to: 21, until: 25, hour: 60, called: '在老街夜市摆烧烤' },
    effects: [{ do: 'act', verb: 'barbecue.open' }],
  },
  bath: { id: 503001140, name: '洗个澡', effects: shop(14) },

  warehouse: { id: 503001150, name: '存取东西', effects: [opens('vWarehouseDialog')] },
  shelves: { id: 503001160, name: '进去转转', effects: [opens('vWarehouseMoveDialog')] },

  bricks: {
    id: 503001200,
    name: '我来搬砖',
    work: { from: 7, to: 19, hour: 39, jobId: E_JOB_ID.moveBrick, called: '搬砖' },
    does: ['MSG_MOVE_A_BRICK', 'MSG_MOVE_BRICK_LEVEL'],
    effects: [opens('vMoveBrickStartDialog')],
  },
  siteExam: {
    id: 503001440,
    name: '考包工证',
    Condition: 'PLOTTASK(3001)==2',
    effects: [{ do: 'act', verb: 'contractor.exam' }],
  },
  recruit: {
    id: 503001210,
    name: '看招聘板',
    Condition: KNOWN,
    does: ['MSG_FINISH_SHIFT', 'MSG_MONEY_NUM', 'MSG_SAVED_NUM'],
    effects: [opens('vRecruitDialog')],
  },
  notices: { id: 537001010, name: '凑近看看', effects: [opens('vBulletinBoard')] },
  paper: { id: 503001450, name: '答七道题，认个脸', Condition: KNOWN, effects: [opens('vTestPaperDialog', { passedOptionId: REGISTERED })] },
  /** Follows after the passed exam: the agency remembers the player, as promised. */
  registered: {
    id: REGISTERED,
    name: '',
    once: 'save',
    effects: [
      {
        do: 'story',
        id: 306_001_010,
        after: [
          { do: 'relation', npc: 7, favour: 2 },
          { do: 'items', list: [[BAOZI, 2]] },
        ],
      },
    ],
  },
  netBar: { id: 503001220, name: '看网吧', ...hour(E_JOB_ID.netManager, '坐着挣，钱最稳当。\n三个人一块儿开口，得记住谁要什么。') },
  /** Two hours of lessons on a screen, with an exam that everybody passes. */
  stationPaper: {
    id: 509002020,
    name: '学驿站管理证',
    Condition: 'DAY>=30&&OWNED(109000001)==0',
    needCoin: 200,
    needMins: 120,
    feelNum: -2,
    effects: [{ do: 'items', list: [[109_000_001, 1]] }],
  },
  bathDesk: { id: 503001230, name: '看澡堂', ...hour(E_JOB_ID.bathReception, '热气养人，收工还能泡一泡。\n先洗什么后洗什么，墙上写着。') },
  flyers: { id: 503001240, name: '发传单', ...hour(E_JOB_ID.disFlyer, '站着挣，小费最厚。\n看他在做什么，那就是他要的。') },

  parcels: { id: 512001010, name: '取快递', does: ['MSG_HAVE_ITEM'], effects: [opens('vExpressInfosDialog', { bAtStation: true })] },
  station: {
    id: 509001010,
    name: '开工',
    Condition: 'DAY>=13',
    does: ['MSG_EXPRESS_LEVEL', 'MSG_EXPRESS_STAFF_LV'],
    work: { from: 8, to: 19, hour: 52, called: '在飞鸟驿站收发快递' },
    effects: [opens('vExpressStartDialog')],
  },
  onlineShop: {
    id: 512001020,
    name: '装个爱淘',
    Condition: 'TOWNCLOSED==0',
    once: 'save',
    does: ['MSG_HAVE_ITEM'],
    effects: [{ do: 'act', verb: 'taobao.install' }],
  },
  guardExam: {
    id: 521_001_010,
    name: '应聘',
    // Not in the first days, because a guard earns more than a bricklayer's helper.
    Condition: 'GUARD==0&&DAY>=9',
    needCoin: 50,
    bLeadsOn: true,
    effects: [opens('vSecurityGuardDetailTestDialog')],
  },
  guardPost: {
    id: 521_001_020,
    name: '去站岗',
    Condition: 'GUARD==1',
    work: { from: 8, to: 18, clumsy: 25, hour: 50 },
    effects: [{ do: 'act', verb: 'guard.post' }],
  },
  subwayDeposit: {
    id: 521_003_010,
    name: '交安检报名费',
    Condition: 'SUBWAY==0&&DAY>=13',
    effects: [{ do: 'act', verb: 'subway.deposit' }, ...shutDoors.checkup.offer.effects],
  },
  subwayCheckup: {
    id: 521_003_020,
    name: '入职体检',
    Condition: 'SUBWAY==1',
    needMins: 30,
    effects: [
      { do: 'act', verb: 'subway.checkup' },
      { do: 'story', id: CHECKUP },
    ],
  },
  subwayBook: { id: 521_003_030, name: '领上岗证', Condition: 'SUBWAY==3', effects: [{ do: 'act', verb: 'subway.book' }] },
  subwayShift: {
    id: 521_003_040,
    name: '去安检',
    Condition: 'SUBWAY==4',
    work: { from: 7, to: 17, clumsy: 40, hour: 71 },
    effects: [{ do: 'act', verb: 'subway.work' }],
  },
  guardParking: {
    id: 521_001_050,
    name: '去停车场',
    Condition: 'GUARD==1&&DAY>=12',
    work: { from: 9, to: 16, clumsy: 20, hour: 50 },
    effects: [{ do: 'act', verb: 'guard.parking' }],
  },
  sweeping: { id: 523_111_010, name: '规划路线', Condition: 'DAY>=30', effects: [{ do: 'act', verb: 'cleaning.plan' }] },
  sorting: { id: 509002010, name: '来分拣', Condition: 'DAY>3', effects: [{ do: 'act', verb: 'sorting.apply' }] },
  ownStall: { id: 512007010, name: '摆地摊', Condition: 'DAY>=4', work: { from: 7, to: 20, hour: 0 }, effects: [{ do: 'act', verb: 'stall.open' }] },
  webShop: { id: 512007020, name: '看看网店', Condition: 'DAY>5', effects: [opens('vStallOnlineDialog')] },
  dealer: { id: 512001030, name: '卖东西', effects: [opens('vStallSellDialog')] },
  encyclopedia: { id: 507001010, name: '装万事通，好查事', Condition: 'DAY>2', once: 'save', effects: [{ do: 'act', verb: 'phone.installQiandu' }] },

  hotel: {
    id: 503001250,
    name: '订今晚的房',
    Condition: 'RUINED(6)==0&&INN==0&&ROOM==0',
    does: ['MSG_SELECT_HOTEL', 'MSG_SLEEP_INDOORS'],
    effects: [opens('vHotelDialog')],
  },
  /** A hotel bed for players with a rented room, unless they have paid for a bed already. */
  nightAway: {
    id: 503001290,
    name: '换张床睡一晚',
    Condition: 'RUINED(6)==0&&INN==0&&ROOM>0',
    does: ['MSG_SELECT_HOTEL'],
    effects: [opens('vHotelDialog')],
  },
  otherRoom: { id: 503001280, name: '换间好点的', Condition: 'RUINED(6)==0&&INN>0&&INN<4', effects: [opens('vHotelDialog')] },
  toBed: {
    id: 503_026_010,
    name: '去睡觉',
    Condition: 'RUINED(6)==0&&INN>0',
    does: ['MSG_SLEEP_INDOORS'],
    effects: [{ do: 'act', verb: 'hotel.sleep' }],
  },
  alms: { id: 512_012_120, name: '施舍', does: ['MSG_GIVE_ALMS_TO_BEGGAR'], effects: [opens('vInvestAlmsDialog')] },
  /** For players with more buns than they can eat. */
  shareBuns: {
    id: 512_012_125,
    name: '分十个馒头',
    Condition: `ITEM(${BUN})>=10`,
    feelNum: 10,
    needMins: 10,
    once: 'day',
    effects: [
      { do: 'items', list: [[BUN, -10]] },
      {
        do: 'say',
        who: 'npc',
        texts: ['一人一个。多出来那个，大家让了三圈。', '今天这条街，谁也别说自己没吃。', '我替你分。掰开的那半个，是我的手续费。'],
      },
    ],
  },
  openShop: { id: 512_012_130, name: '租下楼下的店', Condition: 'PARTNERS==1&&OWNSHOP==0', effects: [opens('vInvestSetUpDiretionDialog')] },
  runShop: { id: 512_012_140, name: '打理妙妙屋', Condition: 'OWNSHOP==1', effects: [opens('vInvestSetUpDialog')] },
  /** A visit to the rented room by day. In the evening the player goes there to sleep. */
  ownRoom: { id: 513005070, name: '回家', Condition: 'ROOM>0', effects: [opens('vOwnRoomDialog')] },
  rent: { id: 503001260, name: '看看房子', does: ['MSG_RENT_HOUSE'], effects: [opens('vRentDialog')] },
  furniture: { id: 513005010, name: '看家具', Condition: `OWNHOUSE()==1||${ON_OWN_LAND}`, effects: [opens('vFurnitureShopDialog')] },
  noFurniture: {
    id: 513005015,
    name: '看家具',
    Condition: `LIFE==1&&OWNHOUSE()==0&&${NOT_YET_THERE}`,
    takes: '先有自己的房子',
    effects: [{ do: 'say', who: 'npc', texts: ['床得有地方摆。房产中介那儿拿了钥匙，这儿随你挑。'] }],
  },
  /** The sister always rents, and large furniture doesn't fit. */
  noneForARoom: {
    id: 513005016,
    name: '看家具',
    Condition: 'LIFE==2',
    takes: '租的屋子放不下大件',
    effects: [{ do: 'say', who: 'npc', texts: ['房东的屋，大件进不去。灯啊毯子啊，我替你留意着。'] }],
  },
  roomRug: forTheRoom(513_005_110, '买块红地毯', 'rug', 120),
  roomLamp: forTheRoom(513_005_120, '买盏落地灯', 'lamp', 130),
  roomFishTank: forTheRoom(513_005_130, '买只鱼缸', 'fishTank', 130),
  sellFurniture: { id: 513005020, name: '卖旧家具', effects: [opens('vFurnitureSellDialog')] },
  smallHome: { id: 513005030, name: '回家', Condition: 'OWNHOUSE(1)==1', effects: [{ do: 'act', verb: 'home.enter', type: 1 }] },
  mediumHome: { id: 513005040, name: '回家', Condition: 'OWNHOUSE(2)==1', effects: [{ do: 'act', verb: 'home.enter', type: 2 }] },
  villaHome: { id: 513005050, name: '回家', Condition: 'OWNHOUSE(3)==1', effects: [{ do: 'act', verb: 'home.enter', type: 3 }] },
  rentedFlat: {
    id: 513005060,
    name: '回家',
    Condition: 'LIFE==1&&SINCEFLOOD==0&&FAMILY>=2&&OWNHOUSE()==0',
    effects: [opens('vRentingHouseDialog')],
  },
  /** Players with the coupon from the notice board can come earlier. */
  haircut: {
    id: 524_101_010,
    name: '理发',
    Condition: 'DAY>=8||HAIRTAKEN(9006)==1',
    effects: [{ ...opens('vHaircutSelectDialog'), check: { verb: 'hair.cut' } }],
  },
  hairDye: { id: 524_101_030, name: '染发', Condition: 'LIFE==1&&DAY>=66||LIFE==2&&DAY>=55', effects: [opens('vHairDyeDialog')] },
  hairBook: { id: 524_101_020, name: '递发型书', Condition: 'HAIRBOOK==1', effects: [{ do: 'act', verb: 'hair.giveBook' }] },
  /** The first night is free, by a rule that the hotel has just invented for newcomers. */
  firstNight: { id: 503001270, name: '住下', effects: [{ do: 'act', verb: 'hotel.book', grade: 1 }] },

  giveSunglasses: { id: 506001030, name: '给他', effects: [{ do: 'items', list: [[10056, -1]] }] },
  brotherFollow: { id: 506001010, name: '跟我走', effects: [{ do: 'act', verb: 'brother.follow' }] },
  brotherPlay: { id: 506001020, name: '去玩吧', effects: [{ do: 'act', verb: 'brother.play' }] },

  waiter: {
    id: 510001010,
    name: '跑堂打工',
    Condition: WAITERS_WANTED,
    work: { from: 10, to: 19, hour: 45, jobId: E_JOB_ID.waiter, called: '跑堂' },
    effects: [opens('vPlateStartDialog')],
  },
  /** A meal alone: quick, and with little effect on mood. */
  hotpot: { id: 503001300, name: '吃顿热的', needCoin: 16, fullNum: 40, feelNum: 3, needMins: 15, does: ['MSG_PLAYER_STATE'] },
  /** The bowl of soup that the restaurant has promised to the player for rebuilding it. */
  firstBowl: {
    id: 503001301,
    name: '喝头一碗',
    Condition: 'SINCEFLOOD>0&&RUINED(9)==0',
    once: 'save',
    fullNum: 20,
    feelNum: 5,
    needMins: 20,
    does: ['MSG_PLAYER_STATE'],
    effects: says('碗底压着张条子：“灶台是你修的。碗不用你洗。”'),
  },
  /** A meal with others: it takes longer, and is good for the mood. */
  bigPot: {
    id: BIG_POT,
    name: '跟大家一锅',
    hours: { from: 17, to: 20.5 },
    once: 'day',
    needCoin: 16,
    fullNum: 40,
    feelNum: 15,
    needMins: 40,
    does: ['MSG_PLAYER_STATE'],
    effects: [tellAtPot],
  },
  steak: { id: 503001310, name: '用刀叉吃', needCoin: 32, fullNum: 45, feelNum: 12, needMins: 60 },
  toilet: { id: 503001320, name: '上个厕所', needCoin: 1, feelNum: 2, needMins: 5, once: 'day' },
  /** Waiting at the barbecue until the fire is lit. */
  waitForFire: {
    id: 503001335,
    name: '坐着等开炉',
    Condition: 'HOUR>=15&&HOUR<18',
    waitsFor: 18,
    feelNum: 4,
    needMins: 60,
    fades: '坐够了。板凳也想自己待一会儿',
    effects: saysSitting('（炭先红了一个角，别的看见，也跟着红。）', '（板凳不烫。是我先坐热的。）', '（天一点一点暗，签子一根一根排好。）'),
  },
  bench: {
    id: 503001330,
    name: '坐一个钟头',
    feelNum: 4,
    needMins: 60,
    // Less mood each time, because a player who sits down at noon could stay until the evening
    fades: '坐够了。长椅也想自己待一会儿',
    effects: saysSitting('（什么也没做。做得很好。）', '（长椅有点凉，坐一会儿它就认识你了。）', '（一片叶子落在膝盖上，没有急着走。）'),
  },
  arcade: {
    id: 503001350,
    name: '投两个币',
    needCoin: 2,
    feelNum: 5,
    needMins: 20,
    fades: '手指头今天玩腻了，明天再来吧',
    effects: says('（差一点。每次都差一点。）', '（我赢了！机器说：再来一次。）'),
  },
  cat: {
    id: 503001360,
    name: '摸摸猫',
    feelNum: 6,
    needMins: 15,
    once: 'day',
    effects: says('（它把肚子给我摸了，只收三下。）', '（经理打呼噜，像一台很小的拖拉机。）', '（手上都是毛。心里也软了一块。）'),
  },
  pets: { id: 525001020, name: '我的宠物', Condition: 'HAVEPET()>0', effects: [opens('vPetFosterDialog')] },
  petUpgrade: { id: 525001030, name: '突破', Condition: 'FOLLOWPET>0', effects: [opens('vPetUpgradeDialog')] },
  petGenes: { id: 525001040, name: '基因融合', Condition: 'HAVEPET()>0', effects: [opens('vPetGeneFusionDialog')] },
  adoptCat: {
    id: 525001050,
    name: '领养小猫',
    Condition: 'DAY>6&&HAVEPET(2)==0&&PLOTTASK(225004110)<3',
    does: [['MSG_FEED_PET', 'HAVEPET()==0']],
    effects: adopts(2, [DRIED_FISH, 5], '橘子跟谁走，就每天给谁叼个盒子。它的头几顿：五条小鱼干，你带。领它回家吗？'),
  },
  adoptAccounts: {
    id: 525001080,
    name: '领养账本',
    Condition: 'HAVEPET(2)==0&&PLOTTASK(225004110)>2',
    does: [['MSG_FEED_PET', 'HAVEPET()==0']],
    effects: adopts(2, [DRIED_FISH, 5], '账本是上班的名字，下了班它叫橘子。它跟谁走，就每天给谁叼个盒子。头几顿：五条小鱼干，你带。领它回家吗？'),
  },
  adoptBird: {
    id: 525001060,
    name: '领养小鸟',
    Condition: 'DAY>6&&HAVEPET(3)==0',
    does: [['MSG_FEED_PET', 'HAVEPET()==0']],
    effects: adopts(3, [CORN, 8], '小蓝跟谁走，就替谁先飞去敲门，送餐多挣一点。它的头几顿：八根煮玉米，你带。领它回家吗？'),
  },
  exchangeCalf: { id: 525001070, name: '兑换牛牛', Condition: 'ITEM(10000181)>0&&HAVEPET(4)==0', effects: [{ do: 'act', verb: 'pet.exchange' }] },
  petFood: { id: 525001010, name: '买宠物口粮', does: [['MSG_FEED_PET', 'HAVEPET()>0']], effects: shop(18) },
  fireside: {
    id: FIRESIDE,
    name: '火边坐坐',
    Condition: 'DAY>1',
    hours: { from: 17, to: 21 },
    once: 'day',
    feelNum: 7,
    needMins: 30,
    effects: [tellAtFire],
  },
  song: {
    id: 503001370,
    name: '听一首',
    feelNum: 5,
    needMins: 10,
    once: 'day',
    effects: says('（这句唱的不是我。……是我。）', '（走出去三条街，还在哼。）'),
  },
  sea: {
    id: 503001380,
    name: '吹吹海风',
    feelNum: 7,
    needMins: 40,
    once: 'day',
    effects: says('（浪来了，又走了，什么也没问。）', '（帽子差点给海了。海没要。）', '（风把要紧的事都吹小了一号。）'),
  },
  tackle: { id: 526001010, name: '买渔具', effects: shop(16) },
  goSea: {
    id: 526002010,
    name: '赶海',
    Condition: 'DAY>=10&&[RAIN==0||FLOODSTAGE!=2||CALM==1]',
    hours: { from: 7, to: 18 },
    once: 'day',
    bUntilWon: true,
    effects: [{ do: 'act', verb: 'sea.go' }],
  },
  seaClub: { id: 526002020, name: '赶海活动', Condition: 'DAY>=10', effects: [opens('vGoSeaActiveDialog')] },
  mussels: { id: 526003010, name: '买蚌', Condition: 'DAY>=10', does: ['MSG_GOT_ITEM'], effects: [opens('vMusselBuyDialog')] },
  openMussels: {
    id: 526003020,
    name: '开蚌',
    Condition: 'DAY>=10',
    // A player without a mussel has to buy one first
    does: [['MSG_GOT_ITEM', HAS_MUSSEL]],
    effects: [opens('vMusselOpenDialog')],
  },
  jewels: { id: 526003040, name: '做首饰', Condition: 'DAY>=10&&PLOTTASK(226003010)>2', effects: [opens('vMusselComposeDialog')] },
  moonlight: { id: 526003030, name: '月光蚌', Condition: `ITEM(${MUSSEL.moon})>0`, effects: [{ do: 'act', verb: 'mussel.moonlight' }] },
  sellSea: { id: 526002030, name: '卖海货', Condition: 'DAY>=10', effects: [opens('vMusselSellDialog')] },
  sellFish: { id: 526001020, name: '卖鱼', effects: [opens('vSeaFoodSupermarketDialog', { shopId: 1 })] },
  fishBook: { id: 526001030, name: '鱼类图鉴', effects: [opens('vFishIllustrateDialog')] },
  seeds: { id: 511_001_210, name: '买种子农具', Condition: 'PLOTTASK(211001010)>2', effects: [opens('vFarmStoreDialog')] },
  farmhands: {
    id: 511_020_210,
    name: '请人干活',
    Condition: 'DAY>=9&&PLOTTASK(211001010)>2',
    does: ['MSG_FARMWORKER_HIRE', 'MSG_FARMWORKER_HARVEST'],
    effects: [opens('vFarmWorkerManagerDialog')],
  },
  farmOrders: {
    id: 511_001_220,
    name: '交订单',
    Condition: 'PLOTTASK(42200)>2',
    does: ['MSG_FINISH_FARM_ORDER'],
    effects: [opens('vFarmOrderDialog')],
  },
  farmMarket: { id: 511_001_240, name: '托他卖菜', effects: [opens('vFarmMarketDialog')] },
  hybridBook: { id: 511_001_230, name: '杂交手册', Condition: 'PLOTTASK(10004000)>2', effects: [opens('vHybridizationNoticeDialog')] },
  coach: { id: 518_010_080, name: '找严教练', hours: { from: 10, to: 17 }, effects: [{ do: 'act', verb: 'driving.speak' }] },
  wheels: { id: 518001010, name: '挑辆车', does: BUYS, effects: shop(17) },
  carShow: { id: 518_002_010, name: '看车', Condition: 'DRIVING==5', effects: [opens('vCarPublicizeDialog')] },
  carLend: { id: 518_002_020, name: '借车试驾', Condition: `PLOTTASK(${ROUND})==2`, effects: [{ do: 'act', verb: 'car.lend', carId: CAR.sedan }] },
  carPickUp: { id: 518_002_030, name: '提车', Condition: 'CARWAITING>0', effects: [{ do: 'act', verb: 'car.pickUp' }] },
  petrol: {
    id: 518_002_040,
    name: '买桶油',
    Condition: 'DRIVING==5',
    needCoin: 60,
    effects: [{ do: 'items', list: [[ItemConst.ITEM_ID_CAR_TANK, 1]] }],
  },
  assemble: { id: 518_002_050, name: '组装', Condition: 'CARS>0', effects: [opens('vCarAssembleDialog')] },
  compound: { id: 518_002_060, name: '合成', Condition: 'CARS>0', effects: [opens('vCarAssemblePartCompoundDialog')] },
  dismantle: { id: 518_002_070, name: '拆车', Condition: 'CARS>0', effects: [opens('vCarDisassembleDialog')] },
  legend: { id: 518_002_080, name: '传说中的车', Condition: 'PLOTTASK(218002210)>2', effects: [opens('vHideCarDialog')] },
  drivePeople: { id: 522_002_010, name: '当司机', Condition: 'DIDI<2&&DRIVING==5', takes: '免费试一单', effects: [{ do: 'act', verb: 'didi.test' }] },
  rentCar: {
    id: 522_002_020,
    name: '租车开工',
    Condition: 'DIDI==2',
    work: { from: 7, to: 19, hour: 96, called: '租车拉客', less: '租金油钱已扣', bSeated: true },
    effects: [{ do: 'act', verb: 'didi.rent' }],
  },
  openAccount: {
    id: 512_012_010,
    name: '开户',
    Condition: 'DAY>=2&&BANK<0',
    effects: [{ do: 'story', id: OPENING, after: [{ do: 'act', verb: 'bank.open' }] }],
  },
  deposit: { id: 512_012_020, name: '存钱', Condition: 'BANK>=0', effects: [opens('vBankDepositDialog')] },
  withdraw: { id: 512_012_030, name: '取钱', Condition: 'BANK>0', effects: [opens('vBankDepositDialog', { way: 'out' })] },
  fundApp: {
    id: 512_012_040,
    name: '装个攒攒',
    Condition: 'BANK>=1000&&FUNDAPP==0',
    effects: [{ do: 'story', id: INSTALLING, after: [{ do: 'act', verb: 'bank.fund' }] }],
  },

  smallHouses: {
    id: 513_006_010,
    name: '看永兴小区',
    Condition: 'LIFE==1&&FAMILY>=2',
    does: [['MSG_BUY_HOUSE', 'OWNHOUSE()==0']],
    effects: [opens('vHouseBuyChooseDialog', { houseType: 1 })],
  },
  mediumHouses: {
    id: 513_006_020,
    name: '看清水园',
    Condition: 'LIFE==1&&HOUSEDRAWN==1',
    does: [['MSG_BUY_HOUSE', 'OWNHOUSE()==1']],
    effects: [opens('vHouseBuyChooseDialog', { houseType: 2 })],
  },
  villas: { id: 513_006_030, name: '看文友山庄', Condition: 'LIFE==1&&OWNHOUSE()==1', effects: [opens('vHouseBuyChooseDialog', { houseType: 3 })] },
  houseDraw: {
    id: 513_006_040,
    name: '清水园摇号',
    Condition: 'LIFE==1&&FAMILY>=2&&DAY>=43&&HOUSEDRAWN==0&&OWNHOUSE(2)==0&&HOUSEKEYS(2)==0',
    does: [['MSG_BUY_HOUSE', 'OWNHOUSE()==1']],
    effects: [{ do: 'act', verb: 'house.draw' }],
  },
  sellHouse: { id: 513_006_050, name: '卖房', Condition: 'OWNHOUSE()==1', effects: [opens('vHouseSellDialog')] },
  smallKeys: {
    id: 513_006_061,
    name: '拿永兴小区钥匙',
    Condition: 'HOUSEKEYS(1)==1',
    does: ['MSG_TAKE_HOUSE'],
    effects: [{ do: 'act', verb: 'house.take', type: 1 }],
  },
  mediumKeys: {
    id: 513_006_062,
    name: '拿清水园钥匙',
    Condition: 'HOUSEKEYS(2)==1',
    does: ['MSG_TAKE_HOUSE'],
    effects: [{ do: 'act', verb: 'house.take', type: 2 }],
  },
  villaKeys: {
    id: 513_006_063,
    name: '拿山庄钥匙',
    Condition: 'HOUSEKEYS(3)==1',
    does: ['MSG_TAKE_HOUSE'],
    effects: [{ do: 'act', verb: 'house.take', type: 3 }],
  },
  fiveDays: {
    id: 513_006_070,
    name: '打五日流水',
    Condition: 'LIFE==1&&FAMILY>=2&&SINCEFLOOD==0',
    effects: [{ do: 'act', verb: 'house.statement', type: 1 }],
  },
  tenDays: {
    id: 513_006_080,
    name: '打十日流水',
    Condition: 'HOUSEDRAWN==1&&SINCEFLOOD==0',
    effects: [{ do: 'act', verb: 'house.statement', type: 2 }],
  },
  makeUp: { id: 513_006_090, name: '补交房贷', Condition: 'HOUSELOAN==2', effects: [{ do: 'act', verb: 'house.makeUp' }] },
  houseContract: { id: 513_006_100, name: '看购房合同', Condition: 'HOUSELOAN>0', effects: [opens('vHouseBuyContractDialog')] },

  buySteel: { id: 520_001_010, name: '采购钢材', Condition: 'DAY>=17', effects: [{ do: 'act', verb: 'materials.buySteel' }] },
  workshops: {
    id: 520_001_020,
    name: '进车间',
    Condition: 'DAY>=17&&FLOODSTAGE<3',
    work: { from: 8, to: 19, until: 20, clumsy: 50, hour: 85, called: '建材厂车间' },
    effects: [opens('vMaterialSelectDialog')],
  },
  townWorkshops: {
    id: 520_001_025,
    name: '进车间',
    Condition: 'FLOODSTAGE>=3',
    work: { from: 8, to: 19, until: 20, clumsy: MELTING[0], hour: MELTING[1], called: '建材厂车间' },
    effects: [opens('vMaterialSelectDialog')],
  },
  lists: { id: 520_001_050, name: '交建材', Condition: toldOrOpen(LISTS), effects: [opens('vBuildingMaterialsTaskDialog')] },
  plant: { id: 520_001_060, name: '加工', Condition: toldOrOpen(PLANT), effects: [opens('vProcessingPlantDialog')] },
  logs1: {
    id: 520_001_030,
    name: '看木材',
    Condition: LOGS_SOLD,
    effects: [opens('vMaterialWoodSelectDialog', { woodsId: 1 })],
  },
  logs2: {
    id: 520_001_040,
    name: '看木材',
    Condition: LOGS_SOLD,
    effects: [opens('vMaterialWoodSelectDialog', { woodsId: 2 })],
  },

  scrap: { id: 503001430, name: '卖废品', effects: [opens('vGarbageSaleDialog')] },
  riverScrap: { id: 523001010, name: '卖河里捞的', Condition: 'DAY>9', effects: [opens('vRiverSaleDialog')] },
  goodsTrain: { id: 522_014_010, name: '火车货运', Condition: 'DAY>=28', effects: [opens('vTravelerMainDialog')] },
  moveHouses: { id: 522_013_040, name: '报名', Condition: 'DAY>=11&&MOVER==0', effects: [{ do: 'act', verb: 'moving.join' }] },
  movingFamilies: {
    id: 522_013_045,
    name: '看看谁家搬',
    Condition: 'MOVER==1',
    effects: [opens('vPhoneDialog', { appViewName: 'vPhoneHouseMoveing' })],
  },
  peach: {
    id: 526005010,
    name: '进桃源',
    Condition: 'DAY>20',
    work: { from: 7, to: 18, hour: 0 },
    effects: [{ do: 'act', verb: 'peach.enter', area: 1 }],
  },
  deepPeach: {
    id: 526005020,
    name: '去深处',
    Condition: 'DAY>20&&MININGLEVEL>=4',
    hours: { from: 7, to: 18 },
    effects: [{ do: 'act', verb: 'peach.enter', area: 2 }],
  },
  crushOre: { id: 526005030, name: '碎矿提纯', effects: [opens('vPeachGardenOreCrushDialog')] },
  sellMined: { id: 526005040, name: '卖稀罕物', effects: [opens('vPeachGardenSellDialog')] },
  miningLevel: { id: 526005050, name: '挖矿等级', effects: [opens('vPeachGardenUpgradeDialog')] },
  massage: {
    id: 524005010,
    name: '松松肩膀',
    Condition: 'DAY>5',
    hours: { from: 7, to: 20 },
    effects: [{ ...opens('vMassageDialog'), check: { verb: 'massage.choose' } }],
  },
  producerExam: {
    id: 524006010,
    name: '应聘制作人',
    Condition: 'DAY>=40&&PRODUCERLV==0&&SKILL>=6',
    hours: { from: 7, to: 18 },
    bLeadsOn: true,
    effects: [{ do: 'act', verb: 'producer.exam' }],
  },
  producerWork: {
    id: 524006020,
    name: '开工',
    Condition: 'PRODUCERLV>0',
    work: { from: 7, to: 20, hour: 173, called: '在八楼做游戏' },
    effects: [{ do: 'act', verb: 'producer.work' }],
  },
  hopscotch: { id: 503001400, name: '跳两格', feelNum: 5, needMins: 5, once: 'day' },
  model: { id: 503001410, name: '当会儿模特', needMins: 15, once: 'day', effects: [{ do: 'items', list: [[Const.ITEM_ID_GOLD, 5]] }] },
  sweet: { id: 503001420, name: '接过馒头', feelNum: 3, once: 'day', effects: [{ do: 'items', list: [[BUN, 1]] }] },
  /** The player finishes a game of chess for a walker who has forgotten how it went. */
  memoryChess: { id: 517001010, name: '替他走完', once: 'day', takes: '40分钟', effects: [{ do: 'act', verb: 'chess.remember', id: 4 }] },
  spar: {
    id: 517001020,
    name: '我来陪练',
    hours: { from: 9, to: 17 },
    once: 'day',
    deal: '下五盘，一盘40分钟，一起算钱：赢一盘50块，最多算三盘；输一盘扣5块。棋桌边空着的那张凳子，就是你的。',
    effects: [{ do: 'act', verb: 'chess.takeJob' }],
  },
  favours: { id: 506002010, name: '居民委托', effects: [{ ...opens('vTrustDialog'), check: { verb: 'trust.look' } }] },
  favourShop: { id: 506002020, name: '委托小铺', effects: [opens('vTrustShopDialog')] },
  people: { id: 506002030, name: '翻翻风云录', Condition: 'ITEM(9530)>0', effects: [opens('vCharacterBookDialog')] },
  toNewTown: { id: 503001460, name: '坐到新区', Condition: 'DISTRICT==1', needCoin: 2, effects: [{ do: 'ride', to: 'BuildingSubway' }] },
  // Only after the first trip to the village. 马村长, the village head, asks for it in a call, and the story about pigs begins with it.
  toVillage: { id: 519_040_010, name: '坐车回村', Condition: 'PLOTTASK(19030002)>2', effects: [{ do: 'act', verb: 'pig.village' }] },
  pigBox: { id: CHOOSE_BOX, name: '挑一只', effects: [opens('vPigOpenBoxDialog')] },
  fromVillage: { id: 519_040_030, name: '坐车回城', effects: [{ do: 'warp', to: 'BuildingBusStop', loadingId: 9 }] },
  pigFarm: { id: 519_040_040, name: '看看猪场', effects: [opens('vPigBaseInfoDialog')] },
  pigShop: { id: 519_040_050, name: '买猪和饲料', effects: [opens('vPigShopDialog')] },
  toOldTown: { id: 503001470, name: '坐回老城', Condition: 'GOLD>=2', needCoin: 2, effects: [{ do: 'ride', to: 'BuildingSubway2' }] },
  // Free for players without 2 元, so that nobody is stuck there
  toOldTownPoor: { id: 503_027_010, name: '坐回老城，不收钱', Condition: 'GOLD<2', effects: [{ do: 'ride', to: 'BuildingSubway2' }] },
  ...loveOffers,
  ...ranchOffers,
  bell: { id: 503001390, name: '对个表', feelNum: 1, needMins: 1, once: 'day' },
};

export const offer = (name: string): number => {
  const found = offers[name];
  if (!found) throw new Error(`nobody offers "${name}": add it to content/goods/offers.ts`);
  return found.id;
};
