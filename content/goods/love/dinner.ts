/*
 * Builds the rows for dinners in a restaurant: the dishes, the talks at the table and the
 * heroine's opinion of what she eats. The texts stand in `cards` and in one `AtTable` per heroine;
 * `told` gives each talk its id, and both the dialogue rows and the lists of the restaurants are
 * made from it, so that their ids agree. Ids come from positions in the lists, so moving an entry
 * changes the ids after it. The rows of all heroines go into the same restaurants; the condition
 * `TREATING==…` on a talk's first line keeps them apart.
 */
import type { LoveMenuFavorityRow, LoveRestaurantMenuRow, LoveTreatDialogueRow, RestaurantRow } from '@/game/love/rows';
import { atTable } from './atTable';
import { thanksAfter } from './meals';

/** Restaurants in which the player and a heroine can sit down. The menu is a list of dishes with their price in 元; its order is part of their ids. */
type Place = 'china' | 'west' | 'market';
/**
 * A card has room for ten dishes, because the ids of the next card begin ten higher: an eleventh
 * dish in `china` would get 21, which is 长面包. New dishes go to the end of a card, so that the
 * others keep their ids.
 */
const cards: Readonly<Record<Place, readonly (readonly [name: string, price: number, icon: string])[]>> = {
  china: [
    ['宽粉', 6, 'icon/steaming-bowl'],
    ['小白菜', 6, 'icon/leafy-green'],
    ['土豆片', 6, 'icon/potato'],
    ['香菇', 10, 'icon/brown-mushroom'],
    ['羊肉片', 26, 'icon/cut-of-meat'],
    ['河虾', 28, 'icon/shrimp'],
    ['虾丸', 16, 'icon/oden'],
    ['大闸蟹', 58, 'icon/crab'],
  ],
  west: [
    ['长面包', 8, 'icon/baguette-bread'],
    ['浓汤', 18, 'icon/bowl-with-spoon'],
    ['绿叶拌绿叶', 16, 'icon/green-salad'],
    ['番茄意面', 26, 'icon/spaghetti'],
    ['牛排', 58, 'icon/cut-of-meat'],
    ['炸虾', 30, 'icon/fried-shrimp'],
    ['小蛋糕', 14, 'icon/shortcake'],
    ['葡萄汁', 12, 'icon/wine-glass'],
  ],
  market: [
    ['烤玉米', 6, 'icon/ear-of-corn'],
    ['烤茄子', 8, 'icon/eggplant'],
    ['烤馕', 5, 'icon/flatbread'],
    ['大串羊肉', 14, 'icon/meat-on-bone'],
    ['烤鱼', 22, 'icon/stewed-fish'],
    ['烤鸡腿', 12, 'icon/poultry-leg'],
    ['烤辣椒', 5, 'icon/hot-pepper'],
    ['酸梅汤', 4, 'icon/cup-with-straw'],
  ],
};
/**
 * Id of the first dish on each card. 大闸蟹 is the eighth dish of `china`, so its id is 11 + 7 = 18.
 */
const firstDish: Readonly<Record<Place, number>> = { china: 11, west: 21, market: 31 };
/**
 * Looks a dish up by its exact name. A name that isn't on the card gives index -1 and thus the
 * number before the first dish, 10 for `china`, without an error. So a dish renamed in `cards`
 * must be renamed in the heroines' `tastes` too.
 */
const dishId = (place: Place, name: string): number => firstDish[place] + cards[place].findIndex((dish) => dish[0] === name);

/**
 * A subject of a talk at dinner: the text of its button, and the lines. `我：…` is the player, all others are the heroine's; `/happy …` adds a gesture.
 * `trust`, `rely`: what the talk adds to her feelings.
 */
type Talk = readonly [title: string, lines: readonly string[], more?: { when?: string; trust?: number; rely?: number }];
interface AtTable {
  /**
   * Part of the ids of her talks and tastes, and the number that `TREATING` is compared with.
   */
  npcId: number;
  /** Talks after which the menu opens. */
  begins: readonly Talk[];
  /**
   * Talks for every restaurant. There is room for thirty, since they have the numbers 10 to 39 and
   * those of `china` begin at 40.
   */
  anywhere: readonly Talk[];
  /**
   * Talks that fit one place only, up to ten for each. Every place needs a list, even if it is
   * empty, because `told` maps over it.
   */
  at: Readonly<Record<Place, readonly Talk[]>>;
  /** The heroine's words about a dish that she has eaten. Her favourite stands first; a negative score means that she can't stand it. */
  tastes: Readonly<Record<Place, readonly (readonly [dish: string, score: number, says: string])[]>>;
}

/**
 * 雨烟 often answers twice: first politely, then truthfully after `……`, as in `一百二十张。` and then
 * `……八十张。`. The talk 今天没有第二遍 plays on this, so new lines should keep the habit.
 */
const yuyan: AtTable = {
  npcId: 18,
  begins: [
    ['你先点', ['我：你先点，别看价钱。', '我随便，都行。……菜单给我一下！']],
    ['一人点一样', ['我：一人点一样？', '好。……一人两样，行吗？']],
    ['饿不饿', ['我：饿不饿？', '不饿。……快，先点快的。']],
  ],
  anywhere: [
    ['今天发了几张', ['我：今天发了几张？', '一百二十张。', '/shy ……八十张。剩下的我自己看了。']],
    ['你的伞呢', ['我：要下雨了，你的伞呢？', '借出去了，他会还的。', '/sad ……不一定。可他当时在淋。']],
    ['夜校学什么', ['我：夜校今天教什么？', '记账。', '/happy ……我记了你请过我几回。不给看。']],
    ['栖云乡远吗', ['我：栖云乡远不远？', '不远，坐船半天。', '/sad ……想家的时候，要走一年。'], { trust: 1 }],
    ['你妹妹什么样', ['我：你妹妹什么样？', '跟我一样，很文静。', '/happy ……我家椅子就是她笑塌的。']],
    ['刚才那句是真的吗', ['我：刚才那句是真的吗？', '真的。', '我：真的？', '/wow 真的呀！你看，两遍一样！']],
    ['谁借伞最久', ['我：谁借你的伞最久？', '老七。他说丢了。', '……他拿去给猫搭棚了。我没要。'], { trust: 1 }],
    ['以后想做什么', ['我：以后想做什么？', '什么都行，能坐着就好。', '/shy ……要一张靠窗的桌子，有我的名字。'], { trust: 1 }],
    ['讲个笑话', ['我：有把伞去应聘，没选上。', '为什么？', '我：人家说它太能撑。', '/happy 不好笑。……哈哈哈哈！']],
    ['鞋又湿了', ['我：你的鞋又湿了。', '没湿。', '/shy ……左边没湿。右边在养鱼。']],
    ['有人说谢谢吗', ['我：今天有人说谢谢吗？', '有，好多。', '……一个。蓝布鞋，左脚鞋带散了。']],
    ['我妈问起你', ['我：我妈问，你吃了没有。', '说我吃了，别让她操心。', '/happy ……说还能吃！'], { when: 'LIFE==1', rely: 1 }],
    ['小满画了你', ['我：小满画了你，打着伞。', '画得真像！', '/happy ……我的腿真有那么短？'], { when: 'LIFE==2', rely: 1 }],
    ['共一把伞回去', ['我：回去共一把伞？', '伞够大。', '/shy ……不够大才好。'], { when: 'LOVED==18', rely: 1 }],
    ['今天没有第二遍', ['我：今天没听见你说第二遍。', '/happy 因为第一遍就是真的。你才发现？'], { when: 'LOVED==18', trust: 1 }],
  ],
  at: {
    china: [
      ['先下什么', ['我：先下什么？', '都行，我不挑。', '/wow ……宽粉！宽粉要煮很久的！快！']],
      ['我的虾呢', ['我：我碗里的虾呢？', '没看见。', '/shy ……看见了。它往我这边游的。']],
    ],
    west: [
      ['数数有几把叉', ['我：四把叉。哪把干什么的？', '我知道，学过。', '/happy ……没学过。这把像挠痒的！']],
      ['牛排几分熟', ['我：你要几分熟？', '七分。', '/shy ……我说的是夜校的分数。']],
    ],
    market: [
      ['辣不辣', ['我：辣不辣？', '不辣。', '/wow ……倒水。倒两杯！']],
      ['烟往你那边飘', ['我：烟怎么老往你那边飘？', '没事，我喜欢。', '/sad ……这是熏的，不算哭。']],
    ],
  },
  tastes: {
    china: [
      ['宽粉', 5, '宽粉最好！……第二好的是你没跟我抢。'],
      ['虾丸', 3, '虾丸会弹！……我追了它半张桌子。'],
      ['大闸蟹', -1, '蟹很好。……它一直看着我，我吃不下。'],
    ],
    west: [
      ['小蛋糕', 5, '蛋糕一般。……我能把盘子也带走吗？'],
      ['番茄意面', 3, '面好吃！……就是太长，我一路跑着吸。'],
      ['绿叶拌绿叶', -1, '很健康。……我以为是桌上的花，没敢吃。'],
    ],
    market: [
      ['大串羊肉', 5, '还行。……签子给我，我再闻闻。'],
      ['烤馕', 3, '馕好！……下雨能顶在头上，我试过。'],
      ['烤辣椒', -1, '不辣。……我听不见你说话了。'],
    ],
  },
};

/**
 * 七月 judges everything like goods, by age, price and whether it is real. The speaker is read from
 * each line by itself, so `我：` can come back in the middle of a talk, as in 看盘子背面.
 */
const qiyue: AtTable = {
  npcId: 4,
  begins: [
    ['你看着点', ['我：你眼光好，你点。', '可以。贵的不一定真，真的不一定贵。']],
    ['先看看碗', ['我：先看碗，还是先看菜单？', '碗看过了。菜单，拿来。']],
    ['今天我请', ['我：今天我请。', '收据开你的名字。点吧。']],
  ],
  anywhere: [
    ['给我估个价', ['我：今天的我，值多少？', '三块八。涨了三毛。', '我：凭什么涨的？', '/happy 袖口自己补的。针脚丑，是真的。']],
    ['问她家的作坊', ['我：作坊的招牌在哪儿？', '当铺。樟木，祖父刻的。', '会回家的。日子没定，价钱定了。'], { trust: 1 }],
    ['今天收了什么', ['我：今天收了什么？', '一只碗，说是五百年。', '/happy 碗底写着：可进微波炉。']],
    ['什么都能补吗', ['我：裂了的，都能补？', '东西能。三颗钉子，一下午。', '人，得他自己说裂在哪儿。'], { trust: 1 }],
    ['吃饭也开收据', ['我：吃饭也开收据？', '开。', '/shy 背面有行字。回家再看。']],
    ['见过最假的', ['我：你见过最假的是什么？', '明朝的手电筒。', '/happy 他说，宫里停电用的。']],
    ['你一天笑几回', ['我：你一天笑几回？', '两回。开门一回，关门一回。', '/shy 今天三回。多的那回不入账。']],
    ['你爸好些没有', ['我：你爸好些没有？', '手稳，嘴硬，茶浓。', '他昨晚偷偷补碗。我偷偷没看见。'], { rely: 1 }],
    ['我说句假话', ['我：我一点都不饿。', '仿的。', '/happy 你的肚子刚才报了真名。']],
    ['围巾有年头了', ['我：这条围巾有年头了吧？', '八年，羊毛，我妈织的。', '少一针。她说留着，以后好拆。'], { trust: 1 }],
    ['隔壁桌在吵架', ['我：隔壁桌吵起来了。', '男的那句对不起，是仿的。', '/happy 女的那句滚，倒是老货。']],
    ['我妈给的咸菜', ['我：我妈让我带坛咸菜给你。', '坛子三十年，咸菜三天。', '/shy 人情，估不了。我收下。'], { when: 'LIFE==1', rely: 1 }],
    ['小满的弹珠', ['我：小满问，弹珠能鉴定吗？', '玻璃，今年，有个气泡。', '/happy 跟他说：气泡是真的。'], { when: 'LIFE==2', rely: 1 }],
    ['现在值多少', ['我：今天的我，值多少？', '/shy 非卖品。别问第二遍。'], { when: 'LOVED==4', rely: 1 }],
    ['借我放大镜', ['我：放大镜借我看看你。', '/shy 可以。三秒。……三秒到了。我没说停。'], { when: 'LOVED==4', trust: 1 }],
  ],
  at: {
    china: [
      ['碗底写了什么', ['我：碗底写了什么？', '永兴瓷厂。我爸烧的那批。', '/happy 所以这汤，算我家请你半口。']],
      ['这口锅多大了', ['我：这口锅多大年纪？', '二十年，紫铜，补过两回。', '煮过的家常话，比汤多。']],
    ],
    west: [
      ['看盘子背面', ['我：你翻盘子做什么？', '看款。盘子是老的，牛排才是新的。', '我：牛排要跑！', '/wow ……跑的那块，是真牛。']],
      ['这把刀怎么样', ['我：这把刀怎么样？', '钢，今年，没见过世面。', '/happy 切面包，它都紧张。']],
    ],
    market: [
      ['这是什么炭', ['我：闻得出是什么炭吗？', '果木。梨，三年。', '/happy 麦麦提说是他唱进去的。也算。']],
      ['这串肉新鲜吗', ['我：这串肉新鲜吗？', '今早的。', '/happy 比你迟到的理由新鲜。']],
    ],
  },
  tastes: {
    china: [
      ['羊肉片', 5, '羊肉，薄，匀，对得起那把刀。'],
      ['香菇', 3, '香菇，山上的。伞没开全，正好。'],
      ['虾丸', -1, '虾丸。虾没来，丸来了。'],
    ],
    west: [
      ['牛排', 5, '牛排，正面会演，背面诚实。好。'],
      ['浓汤', 3, '汤，熬了四个钟头。急不得的，都贵。'],
      ['葡萄汁', -1, '葡萄汁，装作是酒。我不收仿的。'],
    ],
    market: [
      ['烤茄子', 5, '茄子，裂了才香。跟我铺子里一样。'],
      ['烤鱼', 3, '鱼，今天的，永河的。刺也是真的。'],
      ['酸梅汤', -1, '酸梅汤。酸是真的，梅没来过。'],
    ],
  },
};

/**
 * 婷儿 lets shoulders, pots and vegetables speak for themselves. The number in `LOVED==11` is
 * written out in the talks and doesn't follow `npcId`, so the two must be kept equal by hand; the
 * same holds for the other heroines.
 */
const tinger: AtTable = {
  npcId: 11,
  begins: [
    ['问问肚子', ['我：你肚子想吃什么？', '它说要问你的肚子。两个商量一下！']],
    ['你手累，我来翻', ['我：你手累，菜单我来翻。', '那我指！指头不累，指头最爱点菜。']],
    ['点绿的还是红的', ['我：点绿的，还是点红的？', '都要！桌子也想开花。']],
  ],
  anywhere: [
    ['肩膀说了什么', ['我：我肩膀今天说什么了？', '它说，星期三的砖还没走。', '/happy 我让它先吃饭，吃完再聊。']],
    ['今天谁最疼', ['我：今天谁最疼？', '宋姐的脖子，看了一天账。', '/happy 我送她向日葵，她抬头了！']],
    ['兜里是什么籽', ['我：兜里又是什么籽？', '不知道。它们自己也不知道。', '/happy 长出来，大家一起吓一跳！']],
    ['龙哥数到几了', ['我：龙哥今天数到几？', '三十七。后面是二十九。', '/happy 客人说，多的算送的。']],
    ['手累不累', ['我：手累不累？', '手说不累，手腕说手撒谎。', '/shy ……你问它，它就不酸了。'], { trust: 1 }],
    ['这菜配什么花', ['我：这道菜配什么花？', '茉莉。土豆什么都不配。', '/happy 土豆一个人就很好。']],
    ['看那个跑堂的', ['我：跑堂的走路怎么歪了？', '脖子僵了三天。等我一下。', '/happy 按好了！他说多送一碟花生！']],
    ['我坐得直吗', ['我：我坐得直吗？', '直！', '/happy 左边比右边骄傲一点点。']],
    ['花会疼吗', ['我：摘花，花会疼吗？', '会。所以我先跟它说三遍。', '/shy 说：你要去的地方，有人等你。'], { trust: 1 }],
    ['翟姨的新消息', ['我：翟姨有什么新消息？', '她说，她腰疼是个秘密。', '/happy 一块钱一个，我听了两遍。']],
    ['四十个花盆', ['我：花盆又多了？', '四十个。它们夜里挤着睡。', '/sad 我想给它们一块躺得下的地。'], { trust: 1 }],
    ['我爸的腿', ['我：我爸的腿，下雨就疼。', '那是它在报天气，报得准。', '艾草我明天放门口。别说是我。'], { when: 'LIFE==1', rely: 1 }],
    ['小满的膝盖', ['我：小满说膝盖夜里响。', '响两下？', '/happy 那是在长高！给他炖骨头！'], { when: 'LIFE==2', rely: 1 }],
    ['手给我', ['我：手给我。', '/shy 它先答应的，我还没说话呢。'], { when: 'LOVED==11', rely: 1 }],
    ['你哪儿疼', ['我：今天你哪儿疼？', '/shy ……没人问过我。左手小指，一点点。'], { when: 'LOVED==11', trust: 1 }],
  ],
  at: {
    china: [
      ['锅在唱什么', ['我：锅在唱什么？', '咕嘟，咕嘟。', '/happy 腰好的锅，才唱得这么低！']],
      ['救救香菜', ['我：香菜漂走了。', '我来救！', '/happy 救上来了。……吃掉了。']],
    ],
    west: [
      ['蜡烛是什么花', ['我：蜡烛算什么花？', '火柴的花，一晚上开一次。', '/shy 小声点，它怕风，也怕笑。']],
      ['椅子舒服吗', ['我：椅子舒服吗？', '屁股说舒服。', '/happy 腰说，它不认识这位。']],
    ],
    market: [
      ['麦麦提又唱了', ['我：麦麦提又唱上了。', '他一唱高音，肩膀就松！', '/happy 下回不收他钱，收两首歌。']],
      ['花被熏着了', ['我：你头上的花熏着了。', '它咳嗽了。', '/happy 跟它换个座位，你来挡烟！']],
    ],
  },
  tastes: {
    china: [
      ['小白菜', 5, '小白菜！它在锅里打开手，像在说你好！'],
      ['土豆片', 3, '土豆躺着最舒服，嘴也这么觉得。'],
      ['大闸蟹', -1, '螃蟹的肩膀太紧了，我吃得好心疼。'],
    ],
    west: [
      ['绿叶拌绿叶', 5, '一盘春天！我把最小那片留给窗台了。'],
      ['小蛋糕', 3, '蛋糕是躺着的云，脖子都软了！'],
      ['牛排', -1, '牛排太硬，下巴说明天要来找我按。'],
    ],
    market: [
      ['烤玉米', 5, '玉米一排一排的，像睡得很好的人！'],
      ['酸梅汤', 3, '酸梅汤一下去，眉毛自己做了个操！'],
      ['大串羊肉', -1, '好大一串……我的手腕举了它半个钟头。'],
    ],
  },
};

/**
 * A heroine gets her talks and tastes into the tables by standing in this list. Its order decides
 * only the order of the rows and of the ids in the restaurants' lists, not the ids themselves.
 */
const all = [qiyue, tinger, yuyan] as const;

// ——— table rows

const IDS_PER_TALK = 10;
/**
 * Returns the id of a talk's first line, from which the others count on. 雨烟's fourth talk in
 * `anywhere` has n = 10 + 3 = 13, so its three lines get 180130, 180131 and 180132. An eleventh
 * line would take the first id of the next talk.
 */
const idOf = (npcId: number, n: number): number => 10_000 * npcId + IDS_PER_TALK * n;

function talk(id: number, npcId: number, [title, lines, { when, trust, rely } = {}]: Talk, bMenu = false): LoveTreatDialogueRow[] {
  // Only the player and the heroine have a number here. A line of `妈：` or `爸：` would be left
  // without a `player`, so these talks can't use them.
  const rows: LoveTreatDialogueRow[] = atTable(id, lines, { 我: 0, '': 1 }, bMenu);
  // Only the first line has the title and the condition, as the later ones are linked from it by
  // `nextIds`. With `when` the condition becomes, for example, `TREATING==18&&LIFE==1`. A talk
  // without lines has no first row and would throw while the tables are built.
  Object.assign(rows[0]!, { title, condition: `TREATING==${npcId}${when ? `&&${when}` : ''}` });
  // The gain stands on the last line: 1 for favour, plus trust or reliance if the talk names them.
  // A talk that opens the menu gives nothing, so `trust` or `rely` in `begins` would have no
  // effect. `Object.assign` doesn't check these names against the row type, so a misspelt column
  // goes unnoticed.
  if (!bMenu) Object.assign(rows.at(-1)!, { addFavority: 1, ...(trust && { addTrust: trust }), ...(rely && { addRely: rely }) });
  return rows;
}

const BEGINS = 0;
/**
 * The talks in `begins` have the numbers 0 to 9, so there can be ten of them before they run into
 * these.
 */
const ANYWHERE = 10;
const tags = { china: 'BuildingRestaurantChina', west: 'BuildingRestaurantWest', market: 'BuildingNightMarket' } as const;
/**
 * Each place has ten numbers. 婷儿's second talk at `west` has 50 + 1 = 51, and so the id 110510.
 */
const AT: Readonly<Record<Place, number>> = { china: 40, west: 50, market: 60 };
/**
 * All talks with their ids, before they are split into lines. `place` is null for talks that
 * aren't bound to a restaurant, and `bMenu` marks those that open the menu.
 */
const told = all.flatMap(({ npcId, begins, anywhere, at }) => [
  ...begins.map((one, i) => ({ place: null, bMenu: true, id: idOf(npcId, BEGINS + i), npcId, one })),
  ...anywhere.map((one, i) => ({ place: null, bMenu: false, id: idOf(npcId, ANYWHERE + i), npcId, one })),
  ...(Object.keys(AT) as Place[]).flatMap((place) =>
    at[place].map((one, i) => ({ place, bMenu: false, id: idOf(npcId, AT[place] + i), npcId, one })),
  ),
]);
/**
 * The id of a talk in `told` is also the id of its first row here, so the restaurants need to name
 * only that one.
 */
export const tableTalks: readonly LoveTreatDialogueRow[] = told.flatMap(({ id, npcId, one, bMenu }) => talk(id, npcId, one, bMenu));

/**
 * Every restaurant lists the talks of all three heroines. A talk with `place` null takes the
 * restaurant's own place in the comparison and so passes it; one for another place doesn't. That
 * makes 45 general talks and 6 local ones for each restaurant.
 */
const restaurant = (id: number, place: Place): RestaurantRow => ({
  id,
  startDialogueIds: told.filter(({ bMenu }) => bMenu).map((one) => one.id),
  normalChatDialogues: told.filter((one) => !one.bMenu && (one.place ?? place) === place).map((one) => one.id),
  menus: cards[place].map((_dish, i) => firstDish[place] + i),
  thanks: thanksAfter(tags[place]),
});
/** The table numbers: 一锅永兴, 刀叉西餐, the night market, and the table at the window of 刀叉西餐. */
export const restaurants: readonly RestaurantRow[] = [restaurant(1, 'china'), restaurant(2, 'west'), restaurant(3, 'market'), restaurant(4, 'west')];
/**
 * Dishes are made once per card and not per restaurant, so tables 2 and 4 share the ids 21 to 28.
 */
export const dishes: readonly LoveRestaurantMenuRow[] = (Object.keys(cards) as Place[]).flatMap((place) =>
  cards[place].map(([name, price, icon], i) => ({ id: firstDish[place] + i, name, price, icon, icon_small: icon })),
);
/**
 * A heroine has rows only for the dishes listed in her `tastes`, three on each card; the other
 * dishes have none here.
 */
export const tastes: readonly LoveMenuFavorityRow[] = all.flatMap(({ npcId, tastes: hers }) =>
  (Object.keys(hers) as Place[]).flatMap((place) =>
    hers[place].map(([dish, score, says]) => {
      const menuId = dishId(place, dish);
      // 牛排 is the fifth dish of `west` and has the id 25, so 七月's row is 425 and 婷儿's is 1125.
      // This stays unambiguous as long as dish ids are below 100. Her words go into exactly one of
      // the two columns, and a score of 0 would count as dislike.
      return { id: 100 * npcId + menuId, npcId, menuId, score, goodDialogue: score > 0 ? says : '', errorDialouge: score > 0 ? '' : says };
    }),
  ),
);
