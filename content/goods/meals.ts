/*
 * Turns hand-written lists of meals into two tables: the delivery orders and the customers'
 * reviews of them. A meal names a kitchen and a customer by key; their map names give positions,
 * and the distance between them sets the time limit and the wage. Numbering comes first, because
 * reviews meant for a single meal find their order by its id, while the others carry order 0.
 * Everything is computed once, when the module loads, so the constants must stay above the code
 * that uses them, and a place missing from the map stops the load. Review ids come from position
 * alone, so the order of the parts matters.
 */
import { people, places, points } from '#content/city/plan';
import { RIDERS_STEP } from '@/game/delivery/ridersStep';
import type { DeliveryEvaluateRow, DeliveryRow } from '@/game/delivery/rows';

/** A person or house: row of `fix_NPC_feedback_db`, and name on the map. */
type Somebody = readonly [id: number, tag: string];
/**
 * Places that cook. The keys are used only in this module, to name a kitchen in a meal; the number
 * goes out as `startNpcId`, and the tag looks up the position. The tag must be spelt exactly as on
 * the map, or `far` throws. `as const satisfies` checks each pair and still keeps the exact keys,
 * so a mistyped kitchen in a meal fails to compile.
 */
const kitchens = {
  buns: [16, 'NPCBaozi'],
  noodles: [17, 'NPCNoodles'],
  guokui: [19, 'NPCGuokui'],
  potato: [20, 'NPCSweetPotate'],
  sugar: [21, 'NPCTangRen'],
  popcorn: [22, 'NPCBaomihua'],
  hotpot: [107, 'BuildingRestaurantChina'],
  nightMarket: [126, 'BuildingNightMarket'],
  steak: [127, 'BuildingRestaurantWest'],
} as const satisfies Record<string, Somebody>;
/**
 * Those who order. The number becomes `endNpcId` and the tag gives the end of the way. One place
 * may stand in both tables: 127 is the kitchen `steak` and also the customer `cooks`, who order
 * noodles from elsewhere.
 */
const customers = {
  clinic: [114, 'Buildinglinic'],
  barber: [122, 'BuildingHairSalon'],
  agency: [104, 'BuildingTalentMarket'],
  bank: [109, 'BuildingBank'],
  hotel: [105, 'BuildingHotel'],
  store: [30, 'NPCStore'],
  massage: [123, 'BuildingMassage'],
  hospital: [108, 'BuildingHospital'],
  site: [101, 'BuildingConstrabutionSite'],
  school: [136, 'BuildingSchool'],
  internet: [134, 'BuildingInternetBar'],
  toilet: [125, 'BuildingToilet'],
  registry: [113, 'BuildingMarriage'],
  bath: [131, 'BuildingBath'],
  station: [132, 'BuildingExpress'],
  butler: [34, 'NPCGuanjia'],
  builders: [102, 'BuildingYongXingConstruction'],
  materials: [103, 'BuildingMaterialsShop'],
  clothes: [110, 'Buildingclothes'],
  supermarket: [111, 'BuildingSuperMarket'],
  townHall: [112, 'BuildingConvenienceCenter'],
  clockTower: [117, 'BuildingZhongLou'],
  postbox: [119, 'BuildingPostbox'],
  park: [120, 'BuildingPark'],
  tenants: [121, 'BuildingRentedhouse'],
  houseAgent: [124, 'BuildingHouseAgent'],
  cooks: [127, 'BuildingRestaurantWest'],
  furniture: [128, 'BuildingFurnitureShop'],
  arcade: [129, 'BuildingArcade'],
  gameMakers: [135, 'BuildingGameCompany'],
  streamer: [138, 'BuildingLiveStudio'],
  seedlings: [145, 'BuildingAgriculturalCenter'],
  seafood: [156, 'BuildingSeafoodMarket'],
  drivingSchool: [164, 'BuildingDrivingSchool'],
  guards: [166, 'BuildingSecurityCompany'],
  wholesale: [168, 'BuildingWholesale'],
} as const satisfies Record<string, Somebody>;

/**
 * Both `places` and `people` hold several lists under their own keys. The outer step opens the two
 * groups, the inner one their lists, and each entry shrinks to a pair of name and coordinates,
 * ready for `Object.fromEntries`.
 */
const standing = [places, people].flatMap((lists) => Object.values(lists).flatMap((list) => list.map(({ name, x, y }) => [name, [x, y]] as const)));
/**
 * With equal names the last one wins: people replace places, and `points.doors` replaces both. So
 * where a building has a door, the distance is measured to the door.
 */
const positions: Record<string, readonly [number, number]> = { ...Object.fromEntries(standing), ...points.doors };
/**
 * Straight-line distance in map units, not the length of the streets. Only the tags count here;
 * the ids are skipped. From (0, 0) to (300, 400) it is 500.
 */
const far = ([, a]: Somebody, [, b]: Somebody): number => {
  const [from, to] = [positions[a], positions[b]];
  // The type of `positions` promises a value for every string, so the compiler doesn't catch an
  // unknown tag. Without this check, the next line would fail with a message that names neither
  // place. A position of (0, 0) passes, since the pair itself is tested and not its numbers.
  if (!from || !to) throw new Error(`nobody knows the way from ${a} to ${b}`);
  return Math.hypot(from[0] - to[0], from[1] - to[1]);
};

/** Game minutes in which the rider reaches the kitchen from anywhere. */
const APPROACH_MINS = 18;

/**
 * One meal, written as a tuple to keep the lists short. `type` decides the cooking time, the wage
 * and the tip: 1 is soup, 3 is food in a bag, and 2 lies between them in wage and tip. `name` is
 * also the key into `shaken`, so a renamed meal must be renamed there too. Each line in `says`
 * becomes a review of its own, and `when` is one more condition for the order.
 */
type Meal = readonly [from: keyof typeof kitchens, to: keyof typeof customers, name: string, type: 1 | 2 | 3, says: readonly string[], when?: string];
/** Meals to deliver, by the rider's level. */
const meals: readonly (readonly Meal[])[] = [
  [
    ['noodles', 'clinic', '热汤面', 1, ['汤比我还热。建议它多喝水。', '面很好。你坐会儿，你比我的病人还喘。', '按时吃饭这句，今天轮到我自己听。']],
    ['buns', 'barber', '六个肉包', 3, ['相信我，包子的发型完美。', '六个褶子都朝一边，一看就是有设计的。', '客人头还湿着，先吃。头发不会凉。']],
    [
      'guokui',
      'agency',
      '锅盔加蛋',
      3,
      ['我看人只看一眼，看锅盔也是。好。', '脆的。你走路它没受潮，说明你不磨蹭。', '鸡蛋没掉。腿稳的人，我这儿有的是活。'],
    ],
    ['potato', 'bank', '烤红薯', 3, ['小票上的小字我也念了：趁热。', '红薯一个，皮完整，数目对。下一位。', '窗口前忽然多了三个人，说是来存钱的。']],
    [
      'noodles',
      'hotel',
      '加辣汤面',
      1,
      ['洒没洒？没洒！进来坐，不住也坐！', '辣得好！我一口把全楼的客人都喊醒了！', '你跑这一趟，比我送客人上三楼还快！'],
    ],
    [
      'buns',
      'store',
      '豆沙包',
      3,
      ['哎哟！跑这么快！要不要买双鞋？', '哎哟！烫手！给你看个隔热手套？', '哎哟！又是你！咱俩这缘分，买一送一都不够。'],
    ],
    ['potato', 'toilet', '两个红薯', 3, ['搁这儿。消息要不要？这条免费。', '刚才有人进去没带纸。我先不说是谁。', '一个给我，一个给下一位出来的。']],
    [
      'guokui',
      'massage',
      '酥皮锅盔',
      3,
      ['你肩膀有点紧，跑慢点，我等得起。', '酥皮一粒没掉。你走路用的是腰，对的。', '我一按就知道：外头硬，里头没睡好。'],
    ],
  ],
  [
    [
      'noodles',
      'massage',
      '三鲜汤面',
      1,
      ['汤稳稳的。你这手，能学推拿。', '面都没打结。筋和面一样，顺着来就好。', '客人闻着味翻了个身。省我半个钟。'],
    ],
    ['hotpot', 'clinic', '清汤小锅', 1, ['清淡，健康，准时。开给全城都行。', '一日三次，随你来。', '锅比我的热水袋管用。处方上加一条。']],
    ['buns', 'site', '二十个肉包', 3, ['都别抢！……谁多拿了一个？！', '二十个！数了！二十个！……现在十九个！', '包子比砖好搬！都学学人家，一趟不掉！']],
    ['guokui', 'internet', '网吧套餐', 3, ['键盘上没掉渣。谢谢你，也谢谢我。', '我打赢了。也可能是饿赢的。', '放左手边。右手这会儿不是我的。']],
    [
      'hotpot',
      'bank',
      '午休小锅',
      1,
      ['请在此处签收。还有此处。还有此处。', '午休十五分钟，锅开要六分钟。来得及。', '汤底已核对。豆腐三块，实收三块。'],
    ],
  ],
  [
    ['hotpot', 'hotel', '番茄锅', 1, ['汤一滴没少！你是把路熨平了吧？', '番茄锅！客人问怎么住店还管飘香！', '累了来躺着，沙发不收钱！坐坏了才收！']],
    [
      'steak',
      'registry',
      '双人牛排',
      2,
      ['新人吃得很甜。刀叉也很般配。', '最后一块他们推来推去，推凉了。不怪你。', '今天第七对。闻着牛排说的“我愿意”。'],
    ],
    [
      'noodles',
      'school',
      '素汤面',
      1,
      ['谢谢。你跑过来的样子，孩子们都看见了。', '面不用吹。你在路上已经吹过了？', '作文题我改好了：《一个跑着的人》。'],
    ],
    [
      'hotpot',
      'barber',
      '酸菜锅',
      1,
      ['客人吹着风吃着锅，说这是顶级服务。', '酸得头发都立起来了。省了发胶。', '相信我，刘海可以沾汤，汤不能沾刘海。'],
    ],
  ],
  [
    ['steak', 'clinic', '七分熟牛排', 2, ['七分熟，十分准时。', '刀工我来。开刀我比厨师熟。', '医嘱：这块肉，趁热，全部。']],
    ['steak', 'agency', '招聘会套餐', 2, ['你这样的，我板上缺十个。', '来应聘的闻了一口，先问管不管饭。', '牛排准时到岗。今天就它一个。']],
    [
      'hotpot',
      'hospital',
      '养生锅',
      1,
      ['病人说闻着味就好了一半。我……我先喘口气。', '三床说这汤比点滴快。我没敢记下来。', '放推车上！不是那辆！那辆有人！'],
    ],
    [
      'nightMarket',
      'bath',
      '二十串羊肉',
      3,
      ['泡着吃串，神仙也就这样。', '二十根签子都漂着呢，数目对。', '羊肉是热的，水是热的，我是熟的。'],
      'HOUR>=17',
    ],
  ],
  [
    [
      'steak',
      'hospital',
      '夜班牛排',
      2,
      ['切好的！你怎么知道我只有一只手有空！', '上一顿是哪顿来着？这顿我记住了。', '吃了两口，铃响了。回来还是热的！'],
    ],
    [
      'hotpot',
      'station',
      '全家福锅',
      1,
      ['不用开，听声音就知道：没洒。', '轻放，向上，防潮。你一样没落。', '全家福里有八样。我们站就三个人，正好。'],
    ],
    [
      'nightMarket',
      'internet',
      '通宵大拼盘',
      2,
      ['天黑了吗？哦，又黑了。谢谢。', '全屋都暂停了。上次这样还是停电。', '鸡翅归左边，薯条归右边，我归中间。'],
      'HOUR>=17',
    ],
  ],
  [
    [
      'hotpot',
      'massage',
      '鸳鸯大锅',
      1,
      ['一半红一半白，中间那道线都没歪。手真稳。', '客人吃辣的那半边，肩膀自己松了。', '锅是正的。你也是正的。少见。'],
    ],
    ['steak', 'station', '站长特餐', 2, ['这份牛排，比我的快递先到。', '签收人：我。代收：没门。', '来我们站上班吧。……算了，显得我们慢。']],
    ['hotpot', 'school', '六十人份清汤', 1, ['六十个碗，一滴没洒。全班给你鼓掌了。', '六十个人一起吹汤，窗户都起雾了。', '今天没人问几点放学。']],
  ],
];
/** Meals added later, by the same levels. They are numbered after those above, because saves remember orders and reviews by number. */
const laterMeals: readonly (readonly Meal[])[] = [
  [
    [
      'noodles',
      'clockTower',
      '多下的一碗',
      1,
      ['我没点。汤婶说下多了。她天天下多。', '赏钱拿着。我以前开店，最会这个。', '我以前卖钟。还是卖面好，没人嫌多一碗。'],
      'HOUR<19',
    ],
    [
      'popcorn',
      'park',
      '一锅爆米花',
      3,
      ['说好谁输谁付。现在谁也不肯走棋。', '他输了。他说是花爷那一声太响。', '和棋。爆米花一人一半，单的那颗归棋盘。'],
    ],
    [
      'sugar',
      'hospital',
      '姜糖水',
      1,
      ['三床怕苦。杯沿的糖老虎先吃，他才吃。', '老虎少了只耳朵。三床的药少了一粒。', '三床出院了，老虎留给四床。四床也怕苦。'],
    ],
    [
      'noodles',
      'guards',
      '鱼丸汤面',
      1,
      ['值班五个人，鱼丸六颗。……猫也签了到。', '规定：巡逻不带猫。是猫带的我们。', '猫转正了。制服没它的号，鱼丸有。'],
    ],
    ['buns', 'builders', '酱肉包', 3, ['图纸沾了油。那块现在叫阳台。', '又滴了一滴。业主多了个阳台，很高兴。', '楼盖好了。就数那个油点阳光最好。']],
    [
      'potato',
      'postbox',
      '暖手红薯',
      3,
      ['有位大爷天天来等信。红薯给他捂手。', '信没来。大爷说，手不冷就能再等等。', '信来了！闺女头一句：爸，手冷不冷？'],
    ],
    ['sugar', 'school', '考前糖水', 1, ['考前一人一杯。糖猴坐杯沿上监考。', '糖猴少了一只。全班抿着嘴说没看见。', '成绩出来了。最后一名先挑糖猴。']],
    [
      'popcorn',
      'houseAgent',
      '现爆米花',
      3,
      ['没爆开的那几颗，我们叫有潜力。', '客户问楼下吵不吵。我说：香。', '签了！第二天来问：能不能香得小声点？'],
    ],
  ],
  [
    [
      'noodles',
      'cooks',
      '大厨的汤面',
      1,
      ['别说是西餐大厨点的。就说有人想家。', '客人问什么这么香。我说，酱汁。', '今天汤婶点了份牛排。我们谁也没提。'],
    ],
    [
      'hotpot',
      'materials',
      '行情小锅',
      1,
      ['今天锅什么价？……早知道昨天就饿了。', '趁低价囤了一锅。汤囤不住，囤肚里了。', '我按吨问的价。厨师把电话挂了。'],
    ],
    [
      'popcorn',
      'gameMakers',
      '加班爆米花',
      3,
      ['今天的愿景：爆米花游戏。玩法是等它响。', '改了：响之前不许吃。全组没人通关。', '游戏不做了，改爆米花。花爷没要我们。'],
    ],
    [
      'noodles',
      'furniture',
      '十五个水饺',
      1,
      ['来看床的小两口，点了十五个。这下好了。', '剩一个，谁也不让。他们吵了三张沙发。', '床买了。最后那个饺子，一人一口。'],
    ],
    [
      'potato',
      'streamer',
      '直播红薯',
      3,
      ['直播吃红薯，来了十二个人。两个走错了。', '红薯的粉丝比我多。它还没开口。', '我下播了，红薯还在播。涨了三十个人。'],
    ],
    [
      'hotpot',
      'townHall',
      '便民小锅',
      1,
      ['您好，您需要什么？……哦，是我点的。', '我写下来了：需要一双筷子。三天内答复。', '筷子批下来了，两双。坐，有一双是你的。'],
    ],
  ],
  [
    [
      'steak',
      'clothes',
      '试衣间牛排',
      2,
      ['吃完牛排，裤子小了一码。谁也没说破。', '裤子换大一码。牛排也跟着换大一份。', '今天没买衣服，就来吃牛排。镜子显瘦。'],
    ],
    ['noodles', 'tenants', '隔壁汤面', 1, ['隔壁敲墙。我以为嫌吵，他问哪家的面。', '隔壁今天敲得很有礼貌。用的是空碗。', '今天他先点了。换我敲墙。']],
    [
      'hotpot',
      'arcade',
      '单手小锅',
      1,
      ['娃娃没抓着，锅先到了。算抓着一样。', '今天碰到它耳朵了！豆腐都掉回锅里。', '抓到了！它坐对面，看我吃完一锅。'],
    ],
  ],
  [
    ['steak', 'wholesale', '一打牛排', 2, ['我们这儿没有“一份”。点了一打。', '吃了一份，剩十一份。批发的毛病。', '十一份转手卖了。正好够再点一打。']],
    [
      'hotpot',
      'seedlings',
      '青菜小锅',
      1,
      ['这片菠菜是我种的，叫小五。……真脆。', '小五的弟弟也来了。我闭着眼吃的。', '今天光捞豆腐。豆腐我不认识。'],
    ],
    [
      'hotpot',
      'supermarket',
      '员工小锅',
      1,
      ['转身贴个价签，小锅被当试吃吃完了。', '贴了“非试吃”。他们问，试吃在哪儿。', '我也不拦了。试吃一锅，卖出去三口锅。'],
    ],
  ],
  [
    [
      'noodles',
      'seafood',
      '鱼贩的牛肉面',
      1,
      ['卖鱼的吃牛肉面，不敢看鱼。鱼也没看我。', '对面卖肉的点了鱼。我们都没抬头。', '跟卖肉的拼了桌。一人一半，谁也别说。'],
    ],
    [
      'nightMarket',
      'site',
      '一箱羊肉串',
      2,
      ['有人用签子摆她的名字。人没来，串没了。', '他换了一位。这回挑了个笔画少的。', '这礼拜这位复姓欧阳。签子不够，再来。'],
      'HOUR>=17',
    ],
  ],
  [
    [
      'noodles',
      'drivingSchool',
      '考场汤面',
      1,
      ['学员考第三回。车没问题，车一直很好。', '撞杆了。杆没事，车没事，面也没事。', '过了！车很争气。……他也吃一碗吧。'],
    ],
    ['noodles', 'butler', '红汤面', 1, ['报告：面安好，地毯安好。', '报告：面安好。地毯尝了一口。', '报告：换了红地毯。今后不再报告。']],
  ],
];
/**
 * Gives each meal the id 100 * (level + 1) + its place in the level, counted from 1. `after` holds
 * the lists numbered before, and their length at the same level is skipped. The first level has
 * eight early meals, 101 to 108, so its later ones start at 109. A level must stay below 100 meals
 * in both lists together, or its ids run into the next level's.
 */
const numbered = (lists: readonly (readonly Meal[])[], after: readonly (readonly Meal[])[] = []) =>
  lists.flatMap((list, level) => list.map((meal, i) => ({ id: 100 * (level + 1) + (after[level]?.length ?? 0) + i + 1, level, meal })));
/**
 * A meal added to a level of `meals` would push up the ids of the later meals of that level. New
 * ones therefore belong at the end of a level in `laterMeals`, where no existing id moves.
 */
const [first, later] = [numbered(meals), numbered(laterMeals, meals)];

/** Returns the wage for a delivery: more for soup in a bowl than for a bun in a bag, and more at higher levels. */
const pay = (way: number, type: number, level: number): number =>
  Math.max(11, Math.round((7 + way / 200 + (type === 1 ? 3 : type === 2 ? 2 : 0)) * 1.08 ** level));

/**
 * The empty slot in the pattern skips `says`, which only the reviews need. Inside this callback
 * `when` is the meal's optional condition and hides the function of the same name further down.
 * `level` counts from 0 while the conditions count riders from 1: level 3 gives
 * `RIDER>=4&&RIDER<=6`, level 0 has no lower bound, and levels 4 and 5 have no upper one.
 * `filter(Boolean)` drops the missing parts, so no stray `&&` is left.
 */
export const orders: DeliveryRow[] = [...first, ...later].map(({ id, level, meal: [from, to, name, type, , when] }) => {
  // The same distance feeds the time limit and the wage. For 1000 units, a soup at level 0 pays 7
  // + 5 + 3 = 15, and at level 5 this grows by 1.08 ** 5 to 22. Short ways with cheap food end at
  // the floor of 11.
  const way = far(kitchens[from], customers[to]);
  // Minutes in the kitchen by type. The lookup has an entry for each type that `Meal` allows, so a
  // new type needs one here, in `tips` and in `pay`.
  const cookMins = { 1: 8, 2: 10, 3: 4 }[type];
  // The rider approaches while the food cooks, so the time limit takes the longer of the two and
  // not their sum. The longest cooking time is 10 and the approach 18, so at present each limit is
  // 26 minutes plus the way, rounded. Cooking would only matter above 18.
  return {
    id,
    weight: 10 + 3 * level,
    // Experienced riders don't get the simplest orders any more.
    Condition: [level > 0 && `RIDER>=${level + 1}`, level < 4 && `RIDER<=${level + 3}`, when].filter(Boolean).join('&&'),
    startNpcId: kitchens[from][0],
    endNpcId: customers[to][0],
    type,
    name,
    cookMins,
    timeLimitMins: Math.round(Math.max(cookMins, APPROACH_MINS) + 8 + way / RIDERS_STEP),
    maxTimeoutMins: 15,
    rewardAmount: pay(way, type, level),
  };
});

/**
 * What a review must state itself: the stars and the text. Other fields may be given to replace
 * the defaults in `when`. Leave out `id`, since it would replace the number given at the end.
 */
type Comment = Partial<DeliveryEvaluateRow> & Pick<DeliveryEvaluateRow, 'star' | 'evaluate'>;
/**
 * Makes full review rows for one span of delay, in minutes after the time limit; negative means
 * early. The order of the spreads matters: defaults first, then the comment's own fields, then the
 * span, which a comment can't change. `orderId: 0` stays for reviews not tied to one meal. Callers
 * that need `spilt` set it on the finished rows.
 */
const when = (overTimeR0: number, overTimeR1: number, comments: readonly Comment[]): Omit<DeliveryEvaluateRow, 'id'>[] =>
  comments.map((comment) => ({
    orderId: 0,
    spilt: 0,
    bCold: false,
    weight: 10,
    bFaild: false,
    compensateCoin: 0,
    extraReward: 0,
    ...comment,
    overTimeR0,
    overTimeR1,
  }));
/**
 * Ends for spans that are open to one side, in minutes like the other limits.
 */
const [EARLY, LATEST] = [-1000, 1000];

/**
 * Reviews for any meal, by delay. Neighbouring spans leave a gap of 0.001 instead of sharing an
 * end: one stops at -8 and the next begins at -7.999. Others overlap on purpose of choice, such as
 * 0 to 3 with 0.001 to 6. The cold reviews need `3 as const`, because `map` runs before the
 * argument is checked against `Comment`, and a plain 3 would widen to `number`.
 */
const general = [
  ...when(
    EARLY,
    0,
    [
      { star: 3 as const, evaluate: '不烫嘴了。也好，省得吹。' },
      { star: 2 as const, evaluate: '温的。它在你箱子里逛了一圈？' },
      { star: 3 as const, evaluate: '正好入口。想喊一声烫，没喊成。' },
      { star: 2 as const, evaluate: '没冒气。我替它叹了一口。' },
      { star: 3 as const, evaluate: '微波炉说，它早就想认识这道菜。' },
      { star: 2 as const, evaluate: '你先去了谁家？他那份热不热？' },
    ].map((comment) => ({ ...comment, bCold: true })),
  ),
  ...when(0, 3, [{ star: 2, evaluate: '送到了，也吃完了。' }]),
  ...when(EARLY, -8, [
    { star: 3, evaluate: '这么快？我还没觉得饿呢！', extraReward: 3 },
    { star: 3, evaluate: '你是不是在我楼下等着？', extraReward: 3 },
    { star: 3, evaluate: '飞来的吧？头盔都歪了。', extraReward: 4 },
  ]),
  ...when(-7.999, 0, [
    { star: 3, evaluate: '刚刚好，筷子还没掰开。', weight: 16 },
    { star: 3, evaluate: '热的！连塑料袋都是热的！', weight: 16, extraReward: 1 },
    { star: 2, evaluate: '挺好，就是少了双筷子。我用笔吃的。', weight: 8 },
  ]),
  ...when(0.001, 6, [
    { star: 2, evaluate: '晚了一点点，面也软了一点点。', weight: 20 },
    { star: 2, evaluate: '没事，我把茶喝完了等你的。', weight: 14 },
  ]),
  // This customer says that he has counted 320 seconds, so the review begins at a delay of 320 seconds.
  ...when(320 / 60, 6, [{ star: 1, evaluate: '我数到了三百二十。', weight: 6 }]),
  ...when(6.001, 11, [
    { star: 1, evaluate: '饭凉了，我也凉了。', extraReward: -5 },
    { star: 1, evaluate: '下次能不能跟饭一起出门？', extraReward: -5 },
    { star: 1, evaluate: '我吃了邻居的。邻居吃了我的气。', extraReward: -5 },
  ]),
  ...when(11.001, LATEST, [
    { star: 1, evaluate: '我已经吃过了。点单的时候还饿着。', bFaild: true, compensateCoin: 10 },
    { star: 1, evaluate: '放门口吧，给猫。', bFaild: true, compensateCoin: 10 },
  ]),
];
/** A customer's review of this meal, if it was shaken once on the way. */
const shaken: Record<string, string> = {
  热汤面: '汤走了一半。面还有救，我尽力。',
  六个肉包: '相信我，这个包子本来就是偏分。',
  锅盔加蛋: '鸡蛋跳槽了。现在在袋子里上班。',
  烤红薯: '红薯一个，形状有变更。请在此处说明。',
  加辣汤面: '汤少了！没事！辣的一点没少！',
  豆沙包: '哎哟！豆沙自己出来逛了！买点什么？',
  两个红薯: '两个红薯挤成一个了。这条消息也免费。',
  酥皮锅盔: '酥皮散架了。躺下，我说的是你。',
  三鲜汤面: '面拧着筋了。我按了两下，好了。',
  清汤小锅: '汤比方子上少一口。路替我喝了？',
  二十个肉包: '二十个！……有两个抱一块儿了，算几个？！',
  网吧套餐: '可乐自己开了。它比我还激动。',
  午休小锅: '豆腐三块，实收五块，都比较小。',
  番茄锅: '一路红过来的？那条街现在都饿了！',
  双人牛排: '两块牛排换了位置。新人说不换回来了。',
  素汤面: '孩子们量过，少了一指。数学课有题了。',
  酸菜锅: '相信我，汤少了才显得菜有层次。',
  多下的一碗: '少了半碗。没事，它本来就是多的。',
  一锅爆米花: '少了几颗。他说是我悔棋悔掉的。',
  姜糖水: '老虎掉水里了。三床说它在学游泳。',
  鱼丸汤面: '少一颗鱼丸。猫有不在场证明。',
  酱肉包: '肉出来了一截。图上这叫飘窗。',
  暖手红薯: '红薯扁了。这下投得进邮筒了。',
  考前糖水: '糖猴湿了。孩子们排着队给它扇干。',
  现爆米花: '撒了小半袋。空间一下就大了。',
  大厨的汤面: '汤洒了。我给它摆了个盘，看不出来。',
  行情小锅: '少了一勺。我们管这叫运输损耗。',
  加班爆米花: '颠出来几颗。先上线，下个版本再补。',
  十五个水饺: '有两个粘一起了。现在是双数，不吵了。',
  直播红薯: '红薯塌了。大家说，里面还是甜的。',
  便民小锅: '您需要什么？我需要路上的那口汤。',
  试衣间牛排: '酱汁上身了。别说，挺合身。',
  隔壁汤面: '少了一口。我先看了看隔壁。',
  单手小锅: '少了块豆腐。你那爪子也松？',
  一打牛排: '一打里混进一份肉饼。照单全收。',
  青菜小锅: '菠菜溅到盖子上了。小五从小爱爬高。',
  员工小锅: '洒了一成。那就是九折，我懂。',
  鱼贩的牛肉面: '牛肉滑出来了。在我们这儿，这叫新鲜。',
  一箱羊肉串: '签子全散了。他说，这是她的回信。',
  考场汤面: '汤压线了。扣十分，剩九十，能吃。',
  红汤面: '很遗憾：汤少了。很荣幸：面还在。',
};
/**
 * Finds the text by the meal's name and ties it to the order's id. A meal without an entry in
 * `shaken` adds no row, as with the early meals from level 3 up. `when` fills in `spilt: 0`, so
 * the 1 has to be set afterwards.
 */
const shakenOnce = (list: typeof first) =>
  when(
    EARLY,
    6,
    list.flatMap(({ id, meal: [, , name] }) => (shaken[name] ? [{ star: 2 as const, evaluate: shaken[name], orderId: id }] : [])),
  ).map((row) => ({ ...row, spilt: 1 as const }));
/** Reviews for spilt meals. They end at six minutes of delay, because then only the delay counts. */
const spilt = [
  ...when(EARLY, 6, [
    { star: 2, evaluate: '到是到了，有一口留在路上了。' },
    { star: 2, evaluate: '它晕车了。让它先缓缓，我再吃。' },
    { star: 2, evaluate: '路平不平，我一看它就知道。' },
    { star: 2, evaluate: '盖子先尝过了。它说咸淡正好。' },
    { star: 2, evaluate: '上面的到了下面，下面的到了袋子上。' },
    { star: 2, evaluate: '它好像在路上跟谁吵了一架。' },
  ]).map((row) => ({ ...row, spilt: 1 as const })),
  ...shakenOnce(first),
  ...when(EARLY, 6, [
    { star: 1, evaluate: '一半给了路，一半给了我。路没付钱。' },
    { star: 1, evaluate: '我点的是一顿饭，不是一幅画。' },
    { star: 1, evaluate: '外头比里头多。我连外头一起吃了。' },
    { star: 1, evaluate: '袋子很香。我把袋子闻饱了。' },
    { star: 1, evaluate: '送来的是半顿。另外半顿几点到？' },
    { star: 1, evaluate: '猫一路跟着你来的，现在坐我门口。' },
  ]).map((row) => ({ ...row, spilt: 2 as const, extraReward: -2 })),
];
/** Tip in 元 for a meal in time, by its type: most for soup. */
const tips = { 1: 4, 2: 3, 3: 2 } as const;
/** Returns the customers' own reviews for meals in time. */
const thanks = (list: typeof first) =>
  list.flatMap(({ id, meal: [, , , type, says] }) =>
    when(
      EARLY,
      0,
      says.map((evaluate) => ({ star: 3, evaluate, orderId: id, extraReward: tips[type] })),
    ),
  );

/**
 * Ids are positions counted from 1: the 21 general reviews take 1 to 21, and the thanks for the
 * early meals begin at 22. A row added or removed in one part shifts the ids of all rows behind
 * it, which is why the reviews of later meals stand after everything else instead of beside those
 * of the early ones.
 */
export const evaluations: DeliveryEvaluateRow[] = [...general, ...thanks(first), ...spilt, ...thanks(later), ...shakenOnce(later)].map((row, i) => ({
  id: i + 1,
  ...row,
}));
