/*
 * Leads the player from three free beds to the hybrid book in two task series. The first covers
 * the meeting, sowing, harvest and the report after which land is sold; the second hands over the
 * extractor and then asks for one hybrid after another. The list of experiments drives the second:
 * its order decides step ids, rewards and the pages of the book. Conversations, reply options and
 * start conditions are tied to the steps by the ids at the top, and wayIn receives it all.
 */
import { cropOf, hybrids, whileGrowing } from '#content/goods/crops';
import { EXTRACTOR, toolOf } from '#content/goods/farmTools';
import { opens } from '#content/goods/opens';
import { asks, BRANCH, join, type Step, series } from '#content/goods/series/series';
import { story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { OptionRow } from '@/game/options/rows';
import type { StoryRow } from '@/game/story/rows';

const GOLD = 2;
/**
 * Serves both as the place a step leads to and as the tag of the person to talk to there.
 */
const CENTRE = 'BuildingAgriculturalCenter';
/**
 * The trials lead to the field, while sowing and harvesting the first cabbages lead to the
 * player's own beds.
 */
const [FIELD, BEDS] = ['farmField', 'ownBeds'] as const;
/**
 * fix_NPC_feedback_db.ts has this number inside its condition text, so a change here must be
 * repeated there.
 */
const FIRST = 211_001_010;
/** After this step land is for sale, and customers place orders. */
const LAND_SALE_STEP = 42_200;
/**
 * First step of the hybrid book. Its start condition, the first page in `notices` and, through
 * bookBegins, the farm settings all depend on it.
 */
const GENES = 10_004_000;
/**
 * Like FOR_SALE and STRAW, this has to be the same in a step's deed, in the story it opens and in
 * the conversation below.
 */
const MEETING = 311_001_010;
const FOR_SALE = 311_001_030;
const STRAW = 311_001_050;
/**
 * Option ids. A reply in a conversation names one as its fourth entry, and the option row with
 * that id holds what then happens.
 */
const [TAKE, TAKE_STRAW] = [511_001_010, 511_002_010];
const cabbage = cropOf('白菜');

/** The player gets three beds for nothing. */
const land = series(611_001_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '下地：',
    title: '三块没人认领的地',
    shortDesc: '到助农中心找谷技术员',
    desc: '助农路上有个人，蹲着跟一排菜苗开会。他说有三块地一直没人认领，地自己也挺着急。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', MEETING],
    receiveTaskPathPointId: CENTRE,
    executeTaskNpcTag: CENTRE,
    executeTitle: '听说有地没人要？',
    executeTaskStoryId: MEETING,
    rewardItems: [
      [toolOf('锄头'), 1],
      [toolOf('洒水壶'), 1],
      [cabbage.seedId, 3],
    ],
  },
  {
    id: 211_001_020,
    preTitle: '下地：',
    title: '给白菜安个家',
    shortDesc: '翻土、播种 %c/%m 块地',
    desc: '三块地在农场最上面一排，露着土的那三格。锄头在手，种子在兜，腰在自己身上。',
    tip: '走到地上。下面点锄头，右边点“翻土”；再点“种子”里的白菜，右边点“播种”。下午五点前种下，明早就熟。',
    deed: ['MSG_DO_SEEDING', '', 'ACCUMULATE', 3, 'early'],
    receiveTaskPathPointId: BEDS,
    rewardItems: [[toolOf('除虫喷壶'), 1]],
  },
  {
    id: 211_001_030,
    preTitle: '下地：',
    title: '明早见，白菜',
    shortDesc: '收白菜 %c/%m 棵',
    desc: '白菜要睡一觉才长得大，你也是。五点前种下的，早上会先看见你；种晚了的，赖床到下午。',
    tip: '熟了的菜会睁开眼睛。站上去，点右边的“收获”，用力。地干了就浇水，有虫就喷一喷。',
    deed: ['MSG_GOT_ITEM', String(cabbage.itemId), 'ACCUMULATE', 6, 'early'],
    receiveTaskPathPointId: BEDS,
    rewardItems: [
      [cropOf('萝卜').seedId, 6],
      [cabbage.seedId, 6],
    ],
  },
  {
    id: LAND_SALE_STEP,
    preTitle: '下地：',
    title: '带小白去报喜',
    shortDesc: '回助农中心报喜',
    desc: '他嘴上说不着急，其实每天都绕到你地头看一眼，还跟白菜说了你的名字。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', FOR_SALE],
    receiveTaskPathPointId: CENTRE,
    executeTaskNpcTag: CENTRE,
    executeTitle: '您看，它长大了！',
    executeTaskStoryId: FOR_SALE,
    rewardItems: [[GOLD, 30]],
  },
]);

/**
 * [hybrid, title, text in the hybrid book]. The series begins at the end of winter, so that each plant can be sown in the season when its turn comes.
 */
const experiments: [hybrid: string, title: string, desc: string][] = [
  ['各有所爱', '萝卜，这位是白菜', '俗话说萝卜白菜各有所爱。谷技术员想知道，要是它俩自己爱上了呢？'],
  ['蒜蓉白菜', '省一道工序', '汤婶听说以后，把蒜臼子收起来了。'],
  ['双茄记', '都姓茄', '番茄和茄子开了个亲戚会，查了三代，谁也没查着谁。'],
  ['火黄瓜', '降火的上火了', '黄瓜最近脾气大。谷技术员说是青春期，辣椒说不怪它。'],
  ['胡辣萝卜', '兔子的申请', '兔子们联名反对。反对信是咬出来的。'],
  ['葡莓', '一串草莓', '草莓一直想住楼房。葡萄说，上来吧。'],
  ['东西瓜', '这是个什么东西', '是瓜。东边看是西瓜，西边看是冬瓜。'],
];
/**
 * Entry i belongs to experiments[i], and both are read by the same index. A name that `hybrids`
 * doesn't know gives undefined here, and trial() then throws when it takes the crop from it.
 */
const recipes = experiments.map(([name]) => hybrids.find((one) => one.name === name)!);
/**
 * One sign for each season, in the order of the season numbers, which start at 1.
 */
const SEASONS = '春夏秋冬';
/** Genes for two failed attempts and a third one. */
const GENES_TO_TRY = 3;
/**
 * Turns one experiment into a step. Ids go up by ten from 211_002_010, so moving an entry in the
 * list gives its step another id.
 */
const trial = ([name, title, desc]: (typeof experiments)[number], i: number): Step => {
  const { crop, itemId } = recipes[i]!;
  // Undefined for the last experiment, which therefore pays gold but no gene.
  const next = recipes[i + 1];
  // Seasons 1 and 3 become 春、秋, since season 1 is at index 0.
  const seasons = crop.seasons.map((season) => SEASONS[season - 1]).join('、');
  // Nobody has given the player a gene before the first trial, so its tip explains how to draw
  // one. Every later trial starts with genes from the reward before it.
  const gene = i === 0 ? '先用小吸管从没熟的白菜里取基因' : '基因在“基因”那一栏里，用完了就用小吸管再取';
  // The third trial (i = 2) pays 80 + 40 * 2 = 160 gold and three genes for the fourth.
  // rewardItems comes after the spread of whileGrowing, so the spread can't replace it.
  return {
    id: 211_002_010 + 10 * i,
    preTitle: '杂交手册：',
    title,
    shortDesc: `种出${name} %c/%m`,
    desc,
    tip: `${gene}。给没熟的${crop.name}用上，收获时看缘分。${crop.name}${seasons}季能种。`,
    deed: ['MSG_FARM_FINISHING_HYBRIDIZATION_ITME', String(itemId), 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: FIELD,
    ...whileGrowing,
    rewardItems: [[GOLD, 80 + 40 * i], ...(next ? [[next.geneId, GENES_TO_TRY] as [number, number]] : [])],
  };
};
/**
 * The extractor comes first because the first trial can't be done without drawing a gene.
 */
const book = series(611_002_010, BRANCH, [
  {
    id: GENES,
    preTitle: '杂交手册：',
    title: '菜的大夫',
    shortDesc: '到助农中心领小吸管',
    desc: '谷技术员托人带话：来一趟，带上胆子，别带零食。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', STRAW],
    receiveTaskPathPointId: CENTRE,
    executeTaskNpcTag: CENTRE,
    executeTitle: '我带胆子来了',
    executeTaskStoryId: STRAW,
    rewardItems: [[EXTRACTOR, 1]],
  },
  ...experiments.map(trial),
]);

/**
 * The two parts still begin separately, each by its own condition below.
 */
const farmSeries = join(land, book);
/** Pages of the hybrid book: a crop, and the gene that it gets. */
export const notices = [
  { id: GENES, itemLeft: cabbage.itemId, itemRight: EXTRACTOR },
  ...recipes.map(({ crop, geneId }, i) => ({ id: trial(experiments[i]!, i).id, itemLeft: crop.itemId, itemRight: geneId })),
];
/**
 * Lets farm_base_config_db.ts refer to this step without repeating its number.
 */
export const bookBegins = GENES;

/** The farm steps come in both lives. The genes wait until land is for sale. */
const farmBegins = asks(FIRST, [8, 18], 'GROWS==1');
/**
 * The number goes into the text without separators, as PLOTTASK(42200)>2.
 */
const genesBegin = asks(GENES, [8, 18], `GROWS==1&&PLOTTASK(${LAND_SALE_STEP})>2`);

/**
 * Taking the hoe is what runs farm.giveLand; the tools and seeds themselves are rewards of the
 * step. The second option only shows the extractor, which the player gets as the reward of the
 * GENES step.
 */
const farmOptions: OptionRow[] = [
  { id: TAKE, name: '', effects: [{ do: 'act', verb: 'farm.giveLand' }, opens('vShowItemInConversationDialog', { itemId: toolOf('锄头') })] },
  { id: TAKE_STRAW, name: '', effects: [opens('vShowItemInConversationDialog', { itemId: EXTRACTOR })] },
];

/**
 * MEETING and STRAW each contain a reply that sets off an option; FOR_SALE has none, as selling
 * land depends on the step and not on a reply.
 */
const farmStories: StoryRow[] = [
  ...story(MEETING, [
    ['gu', '小芳，往左一点。……对，这样大强也晒得到。'],
    ['role', '（他在跟菜苗说话。菜苗没有不耐烦。）'],
    ['gu/happy', '你会弯腰吗？会？那三块地归你了。没人要，地也难过，难过就长草。'],
    ['role/wow', '不要钱？'],
    ['gu', '不要。地要人，人要饭，中间隔着一把锄头。'],
    ['gu/smile', '锄头、水壶、三粒白菜。先翻土，再播种，早上种下去，明天早上它就站在那儿等你。', [['接过锄头', '那……白菜叫什么名字？', 0, TAKE]]],
    ['gu/happy', '问得好！长出来以后，它会告诉你。'],
  ]),
  ...story(FOR_SALE, [
    ['gu/wow', '是小白！……长这么大了，上次见它还没有我指甲盖高。'],
    ['role/smile', '您上次见它，是昨天。'],
    ['gu/cry>smile', '昨天它还小。'],
    ['gu', '行，你是种地的人。往后地里立着“扩建”牌子的，攒够了钱就能买；农场种得好，能买的就多。'],
    ['gu/smile', '这边柜台有人订菜，汤婶、宋姐她们，比菜市场给得多。种她们要的，别种你想吃的。'],
    ['role', '那我想吃的呢？'],
    ['gu/happy', '种在边上，别让她们看见。'],
  ]),
  ...story(STRAW, [
    ['gu', '嘘，它们刚睡着。……这个给你，小吸管。', [['接过小吸管', '这不是喝奶茶的？', undefined, TAKE_STRAW]]],
    ['gu/happy', '喝脾气的！对着没熟的菜吸一下，它的脾气就进瓶子了。再滴到别的菜上。'],
    ['role', '然后呢？'],
    ['gu', '然后它俩商量。商量得拢，长出来的东西，连我都没见过；商量不拢，就还是棵菜，不亏。'],
    ['gu/shy', '小吸管每天会自己长好，别问我为什么，我也没敢问它。手册在柜台上，慢慢翻。'],
  ]),
];

/**
 * The land condition gets the same number in both lives, the one for genes 47 or 49. The thanks go
 * to the seventh trial, 211_002_010 + 10 * 6 = 211_002_070; this id is written by hand and must
 * follow if an experiment is added or removed.
 */
export default wayIn({
  asksHim: [farmBegins(7), genesBegin(47)],
  asksHer: [farmBegins(7), genesBegin(49)],
  series: [farmSeries],
  stories: farmStories,
  options: farmOptions,
  thanks: [[211_002_070, 'gu/wow', '东……西……瓜！手册最后一格满了，我给你画了个边框！']],
});
