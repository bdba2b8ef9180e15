/*
 * Tells how the player comes to work for 祁厂长: steel first, then wood, tiles, the processing
 * machine and his lists of materials. Each of the five parts opens with a talk whose id points
 * into `worksMeetings`, and goes on with deeds that the workshops report. The `asks` conditions
 * decide when a part may begin, and most of them look at an earlier part's first step. `wayIn`
 * receives the steps, conversations, conditions, options and thanks together, so an id changed in
 * one of them has to change in the others.
 */
import { asks, BRANCH, join, type Step, series, talkAt, untilFlood } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { OptionRow } from '@/game/options/rows';
import type { StoryRow } from '@/game/story/rows';

const GOLD = 2;
const [WORKS, YARD, MACHINE] = ['BuildingMaterialsFactory', 'BuildingWoodYard', 'BuildingProcessingPlant'];
/**
 * First steps of the three workshops. The conditions below test these ids, so they stand for the
 * whole part there.
 */
const [STEEL, WOOD, TILE] = [220_001_010, 220_001_110, 220_001_210];
/** Steps in which 祁厂长 tells of 永兴一号 (`PLANT`) and of his lists (`LISTS`). */
export const [PLANT, LISTS] = [220_001_310, 220_001_410];
/**
 * Conversation ids, paired by position. Five are opened by a `talkAt` step; no step in this list
 * points at `ENVELOPE`.
 */
const [ABOUT_STEEL, ENVELOPE, ABOUT_WOOD, ABOUT_TILE, ABOUT_PLANT, ABOUT_LISTS] = [
  320_001_010, 320_001_110, 320_001_210, 320_001_310, 320_001_410, 320_001_510,
];
/** The step that 祁厂长 rewards together with his first list. */
export const FIRST_LIST = 220_001_420;
/**
 * The same ids as in `items.ts`; the ladder's is also its recipe's id in the processing table.
 */
const [PAGE, LADDER] = [120_006_001, 120_006_011];
/** The player takes the driver's envelope. */
const TAKES_IT = 520_001_110;

/**
 * Talk, order a load, then fill 20 moulds. The tip names eight in the evening, which is `endHour`
 * 20 in the steel workshop's settings.
 */
const steel: Step[] = [
  {
    id: STEEL,
    preTitle: '建材厂：',
    title: '一天三十吨',
    shortDesc: '去建材厂找祁厂长',
    desc: '西厂区的烟囱今天只冒了半截烟。祁厂长站在底下抬头看，像在等它把话说完。',
    ...talkAt(WORKS, '烟囱怎么了？', ABOUT_STEEL),
  },
  {
    id: 220_001_020,
    preTitle: '建材厂：',
    title: '炉子饿了',
    shortDesc: '替厂里订一车钢',
    desc: '祁厂长说，订钢跟点菜一样：厂里付钱，你管够。',
    tip: '在建材厂点“采购钢材”。一天订一车，钱由厂里出。',
    deed: ['MSG_MATERIAL_FACTORY_BUY_STEEL', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: WORKS,
  },
  {
    id: 220_001_030,
    preTitle: '建材厂：',
    title: '四个轮子管一条火',
    shortDesc: '浇好模具 %c/%m 个',
    desc: '钢水不认路，认管子。管子不认人，认你手里那四个轮子。',
    tip: '在建材厂点“进车间”，选钢材。把钢拖进炉子，转轮子，让火流到模具里。晚上八点收工。',
    deed: ['MSG_DO_STEEL_WORK_ITEM', '', 'ACCUMULATE', 20, 'early'],
    receiveTaskPathPointId: WORKS,
    rewardItems: [[GOLD, 60]],
  },
];
/**
 * The tip quotes 8 to 12 logs, 300 to 600 元 and 6 元 a cut from `wood_workshop_base_config_db`, so
 * change the two together. The goal of 8 logs equals the smallest batch, and one purchase can be
 * enough.
 */
const wood: Step[] = [
  {
    id: WOOD,
    preTitle: '建材厂：',
    title: '第二扇门',
    shortDesc: '去建材厂找祁厂长',
    desc: '钢材车间旁边那扇门，今天自己开了一条缝。里面有松树的味道，还有一只鸟在骂人。',
    ...talkAt(WORKS, '隔壁开门了？', ABOUT_WOOD),
  },
  {
    id: 220_001_120,
    preTitle: '建材厂：',
    title: '看木头别看皮',
    shortDesc: '在木材场买一批木头',
    desc: '木材场有两个卖家，是两兄弟，十年没说过话，只用价钱交流。',
    tip: '走到卖木头的面前点“看木材”。一批八到十二根，三百到六百块；先看清结疤再掏钱。',
    deed: ['MSG_MATERIAL_FACTORY_BUY_WOOD', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: YARD,
  },
  {
    id: 220_001_130,
    preTitle: '建材厂：',
    title: '结疤有脾气',
    shortDesc: '锯好木头 %c/%m 根',
    desc: '好木头上秤，坏脾气进桶。一刀六块，所以要一刀见好。',
    tip: '在建材厂点“进车间”，选木材。拖动木头，红线右边的会被锯下来；带疤的进桶，干净的上秤。',
    deed: ['MSG_CUTTING_WOOD', '', 'ACCUMULATE', 8, 'early'],
    receiveTaskPathPointId: WORKS,
    rewardItems: [[GOLD, 80]],
  },
];
/**
 * The deed counts successful tiles only, twelve of them, so spoiled ones bring the player no
 * nearer.
 */
const tile: Step[] = [
  {
    id: TILE,
    preTitle: '建材厂：',
    title: '第三扇门',
    shortDesc: '去建材厂找祁厂长',
    desc: '祁厂长今天戴了一副袖套，碎花的。谁多看一眼，他就把手背到身后。',
    ...talkAt(WORKS, '这袖套……', ABOUT_TILE),
  },
  {
    id: 220_001_220,
    preTitle: '建材厂：',
    title: '就那一下',
    shortDesc: '做出好瓷砖 %c/%m 块',
    desc: '釉不等人，砖也不等人。它们俩只见一面，就在喷嘴底下。',
    tip: '在建材厂点“进车间”，选瓷砖。先把花色拖上机器，再开“出砖”；浓度靠“放釉”一开一关来追。',
    deed: ['MSG_MAKE_TILE_SUCCESS', '', 'ACCUMULATE', 12, 'early'],
    receiveTaskPathPointId: WORKS,
    rewardItems: [[GOLD, 100]],
  },
];
/**
 * The talk's 3 pages are exactly what the ladder's recipe needs, so the next step can't stall for
 * want of pages. The deed waits for the item itself, and its id is passed as a string.
 */
const plant: Step[] = [
  {
    id: PLANT,
    preTitle: '加工厂：',
    title: '永兴一号',
    shortDesc: '去加工厂看那台机器',
    desc: '祁厂长让人捎话：隔壁加工厂的机器修好了，就是没人记得它会做什么。',
    ...talkAt(MACHINE, '它会做什么？', ABOUT_PLANT),
    rewardItems: [[PAGE, 3]],
  },
  {
    id: 220_001_320,
    preTitle: '加工厂：',
    title: '第六级有点调皮',
    shortDesc: '用机器做一把人字梯',
    desc: '三张残页拼起来，正好是半张梯子，剩下半张是晚饭吃什么。',
    tip: '在加工厂点“加工”，用三张残页解开人字梯的配方。木板去建材店买，钢材在车间里浇模具时会得到。',
    deed: ['MSG_GOT_ITEM', String(LADDER), 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: MACHINE,
    rewardItems: [[GOLD, 120]],
  },
];
/**
 * The second step's text names 30 bricks and 10 bags of sand, the demands of the first row in
 * `building_materials_task_db`. That row points back here through `FIRST_LIST`, and its own reward
 * comes besides these 100.
 */
const lists: Step[] = [
  {
    id: LISTS,
    preTitle: '建材厂：',
    title: '一张写满的纸',
    shortDesc: '去建材厂找祁厂长',
    desc: '祁厂长拿着一张纸站在门口，正面写满了，正往背面写。',
    ...talkAt(WORKS, '您写什么呢？', ABOUT_LISTS),
  },
  {
    id: FIRST_LIST,
    preTitle: '建材厂：',
    title: '猫不肯来上班',
    shortDesc: '交齐第一张建材单子',
    desc: '三十块砖，十袋沙子，铺一条不湿脚的路。脚是猫的。',
    tip: '在建材厂点“交建材”。有多少先交多少，分几趟都行；砖和沙子建材店有。',
    deed: ['MSG_FINISH_BUILDING_TASK', '', 'GREATOREQUAL', 1, 'early'],
    receiveTaskPathPointId: WORKS,
    rewardItems: [[GOLD, 100]],
  },
];

/** 祁厂长 opens one workshop after the other. The steps about logs and tiles end with the flood, because the workshops then work for the town. */
const works = join(
  series(620_001_010, BRANCH, steel),
  untilFlood(series(620_001_110, BRANCH, wood)),
  untilFlood(series(620_001_210, BRANCH, tile)),
  series(620_001_310, BRANCH, plant),
  series(620_001_410, BRANCH, lists),
);

/**
 * Needs no earlier part: steel is the way into all the others.
 */
const steelBegins = asks(STEEL, [7, 16]);
/**
 * Waits for workshop 2 and for the steel part. The id is written into the text, so the middle term
 * reads PLOTTASK(220001010)>2. The flood limit matches the factory's ordinary job, which also ends
 * at stage 3.
 */
const woodBegins = asks(WOOD, [7, 16], `WORKSHOP(2)==1&&PLOTTASK(${STEEL})>2&&FLOODSTAGE<3`);
/**
 * Looks at the wood part instead of steel, so tiles come third.
 */
const tileBegins = asks(TILE, [7, 16], `WORKSHOP(3)==1&&PLOTTASK(${WOOD})>2&&FLOODSTAGE<3`);
/**
 * Has no flood limit, in keeping with `join` above, where `plant` and `lists` aren't wrapped in
 * `untilFlood`.
 */
const plantBegins = asks(PLANT, [7, 16], `PLOTTASK(${STEEL})>2`);
const listsBegin = asks(LISTS, [7, 16], `PLOTTASK(${STEEL})>2`);

/**
 * Runs when the player keeps the envelope. The answer 收下 carries this id; the one that gives it
 * back has none, and so no effect of its own.
 */
const worksOptions: OptionRow[] = [{ id: TAKES_IT, name: '', effects: [{ do: 'act', verb: 'materials.takeEnvelope' }] }];

/**
 * `asked` pairs an answer with its reply. The envelope's first answer is written out as a tuple
 * because it also needs an option id, which sits in the fourth place; the `undefined` before it
 * has to stay.
 */
const worksMeetings: StoryRow[] = [
  ...story(ABOUT_STEEL, [
    ['qi/tired', '一天三十吨。今天，三吨。你说它是不是有心事？'],
    ['role/talk', '烟囱？'],
    ['qi', '炉子。炉子有两个，人只有一个半。'],
    [
      'role/smile',
      '哪半个？',
      [asked('是您？', '我算一个。那半个是高老三的表弟，一听见响就请假。'), asked('是猫？', '猫算正式工。它每天都到，比谁都准时。')],
    ],
    ['qi/smile', '你在工地上搬过砖，手稳。来，四个轮子你来转，火往哪儿走，你说了算。'],
    ['role/wow', '万一转错了呢？'],
    ['qi/happy', '转错了，我正好煎个鸡蛋。'],
  ]),
  ...story(ENVELOPE, [
    [null, '送钢的司机卸完车，没走。他左右看了看，从座位底下摸出一个信封，封口粘得很客气。'],
    [
      'role/wow',
      '这是什么？',
      [
        ['收下', '（司机已经发动了车，喊：“辛苦费，辛苦费！”）', undefined, TAKES_IT],
        asked('还给他', '（司机叹了口气：“你这样的，我一年碰不到两个。”）'),
      ],
    ],
    [null, '车开走了。厂门口的猫一直看着你，它什么都记得。'],
  ]),
  ...story(ABOUT_WOOD, [
    ['qi/smile', '炉子吃饱了，我把隔壁也开了。那儿凉快。'],
    ['role/smile', '里头谁在骂人？'],
    ['qi', '啄木鸟。跟着木头来的，它说那棵树是它先看上的。'],
    [
      'role/talk',
      '木头哪儿来？',
      [asked('厂里买？', '这回你买，你锯，你卖。亏了算你的，赚了我请你喝茶。'), asked('山上捡？', '捡？木材场那哥俩会追到你家里去。')],
    ],
    ['qi/happy', '记住，疤不是木头的错，是你下刀的机会。'],
  ]),
  ...story(ABOUT_TILE, [
    ['qi/shy', '看什么。瓷砖车间要细活，袖子太粗，它们害怕。'],
    ['role/wow', '瓷砖会害怕？'],
    ['qi', '烧坏的那块，看见锤子，脸都白了。本来是青花的。'],
    [
      'role/smile',
      '难吗？',
      [asked('跟煮面比呢？', '煮面能尝。这个只能看一眼，就那一眼。'), asked('跟浇钢比呢？', '浇钢靠胆子，上釉靠等。你会等吗？')],
    ],
    ['qi/smile', '釉这东西，停不住，只会涨，只会落。你别按住它，你等它路过。'],
  ]),
  ...story(ABOUT_PLANT, [
    ['qi/happy', '来得正好！它叫永兴一号。没有二号，厂长那年退休了。'],
    ['role/wow', '它在看我。'],
    ['qi', '它谁都看。往嘴里放四样东西，关门，抖一抖，出来就是别的东西。'],
    [
      'role/talk',
      '什么别的东西？',
      [asked('放错了呢？', '放错了它吐出来，客客气气的，一样不少。'), asked('能放午饭吗？', '（祁厂长捂住了机器的嘴。）别教坏它！')],
    ],
    ['qi/smile', '配方本让老鼠借走了一半。这三张先给你，别的在车间机器底下，活儿干得好，它自己会露头。'],
  ]),
  ...story(ABOUT_LISTS, [
    ['qi/tired', '单子。谁家缺什么，谁跟我说一句，我就写一行。这是从三月份开始的。'],
    ['role/wow', '……鸭子也跟您说了？'],
    ['qi', '鸭子没说。鸭子看了我一眼。'],
    [
      'role/smile',
      '那谁来备料？',
      [asked('我来', '好！有多少先给多少，我记着，你也记着。'), asked('给钱吗？', '给，比你买的时候多两成。剩下那份是谢你走这几趟。')],
    ],
    ['qi/happy', '先铺门口这条路。猫踩着水进来，一整天不理人。'],
  ]),
];

/**
 * His and her conditions share the numbers 17, 22 and 27 but differ for the last two: 52 and 53
 * for him, 50 and 51 for her. Each of the thanks names the last step of its part as a plain
 * number, so a renumbered or added last step has to be carried over here by hand.
 */
export default wayIn({
  asksHim: [steelBegins(17), woodBegins(22), tileBegins(27), plantBegins(52), listsBegin(53)],
  asksHer: [steelBegins(17), woodBegins(22), tileBegins(27), plantBegins(50), listsBegin(51)],
  series: [works],
  stories: worksMeetings,
  options: worksOptions,
  thanks: [
    [220_001_030, 'qi/happy', '一个没漏！炉子今天打了个饱嗝，少说三吨！'],
    [220_001_130, 'qi/smile', '好木头一根没冤枉。那两兄弟今天说话了，说的是：“谁锯的？”'],
    [220_001_220, 'qi/happy', '就那一下，你回回都接住了！这花，跟我袖套上的一样！'],
    [220_001_320, 'qi/wow', '六级，一级不少！第六级还是有点调皮，你踩轻点。'],
    [220_001_420, 'qi/happy', '路铺好了，猫来上班了。迟到两个钟头，可是来了！'],
  ],
});
