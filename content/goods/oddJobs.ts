import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { OddGuest, OddJobRow } from '@/game/jobs/rows';
import type { StoryRow } from '@/game/story/rows';
import { WORK } from '@/world/work/kinds';
import { E_JOB_ID } from '@/zvframework/Const';
import { type OddHourId, oddHours } from './oddHours';
import { type Reply, story, type Turn, type Who } from './talk';

/** A guest's story rows, and his entry in the job's row. */
interface Served {
  stories: StoryRow[];
  guest: OddGuest;
}
type Order = NonNullable<OddGuest['order']>;
/** Builds the `i`th guest of a job. His stories have the ten ids from `id` on. */
type Serve = (id: number, i: number) => Served;

/** The last line of a guest's talk: his words, or a narration when it stands in brackets. */
const outcome = (id: number, who: Who, then: string, face: 'smile' | 'talk' = 'talk'): StoryRow[] =>
  story(id, [then.startsWith('（') && then.endsWith('）') ? [null, then.slice(1, -1)] : [`${who}/${face}`, then]]);
/** Row of the question, behind all answers. */
const ASKS = 9;
/** Guests who let drop a hint before they ask: whoever listens only to the question is wrong with them. */
const keenly =
  <A extends readonly [who: Who, ...unknown[]]>(serves: (...guest: A) => Serve) =>
  (hint: string, ...guest: A): Serve =>
  (id, i) => {
    const { stories, guest: served } = serves(...guest)(id, i);
    const [asks, ...answers] = stories;
    return {
      stories: [...story(id, [[guest[0], hint]], { continueJumpId: id + ASKS }), { ...asks!, id: id + ASKS, bBelow: true }, ...answers],
      guest: { ...served, bKeen: true },
    };
  };
/** Puts the right answer among the wrong ones, at another place for each guest. */
function among<T>(right: T, wrong: readonly T[], place: number): T[] {
  const at = place % (wrong.length + 1);
  return [...wrong.slice(0, at), right, ...wrong.slice(at)];
}

// ——— Flyers: what a passer-by is doing shows what he wants. The first answer suits him, and after another one the player hears `why` not.

/** An answer: its button, the player's words, and the passer-by's reaction. */
type Deed = readonly [title: string, says: string, then: string];
const reads =
  (who: Who, wants: string, why: string, ...deeds: readonly [right: Deed, wrong: Deed, wrong: Deed]): Serve =>
  (id, i) => {
    const [right, ...wrong] = deeds.map(([title, says], k): Reply => [title, says, id + k + 1]);
    const stories = [
      ...story(id, [[who, wants, among(right!, wrong, i)]]),
      ...outcome(id + 1, who, deeds[0][2], 'smile'),
      ...deeds
        .slice(1)
        .flatMap(([, , then], k) => outcome(id + k + 2, who, then.endsWith('）') ? `${then.slice(0, -1)}${why}）` : `${then}（${why}）`)),
    ];
    return { stories, guest: { who, storyId: id, good: id + 1 } };
  };

const readsKeenly = keenly(reads);

const passersBy: readonly Serve[] = [
  reads(
    'qiu',
    '（啪！）什么纸？（啪！）（他没看字，拿它跟锅盔比了比大小。）',
    '他是想拿它包锅盔。',
    ['说不透油', '厚，不透油，字朝外就行。', '给我二十张！（啪！）明天全城的锅盔，都替你们打折！'],
    ['念给他听', '开业大吉，全场八折！', '八折的什么？（啪！）……说慢了，饼糊了。'],
    ['讲讲新店', '新开的店，就在前头。', '我走了，谁翻面？（啪！）'],
  ),
  readsKeenly(
    '/happy 炉子响了半天，我塞了两团棉花！（左边那团掉在肩膀上，他没发觉。）',
    'hua',
    '啊？你手里拿的什么？',
    '他左边那团棉花掉了，只有左耳听得见。',
    ['凑到左边说', '（凑到左耳边。）八折！', '/happy 打折！早说嘛！街上的人怎么都不说话？'],
    ['凑到右边说', '（凑到右耳边。）八折！', '谁在挠我棉花？（他往右边看了看，把棉花塞紧了一点。）'],
    ['站在原地喊', '是——传——单！', '船？船在海边！往前走右拐！'],
  ),
  readsKeenly(
    '我这双眼睛分了工：左边看远，右边看近。',
    'tangdie',
    '拿来我瞧瞧，这上头画的什么？（他把左眼闭上了。）',
    '左边看远，他闭上了，得拿近。',
    ['递到他鼻子前', '（递过去，差一点碰到鼻子。）', '哦，是字。八折。给，一只八折的兔子，少两只耳朵。'],
    ['举着退三步', '（举高，退三步。）', '远处有个人，举着块白的。……你投降什么？'],
    ['念给他听', '是字：开业大吉，全场八折。', '我问眼睛，你答耳朵。它俩不说话好几年了。'],
  ),
  reads(
    'lu',
    '你在这儿站了多久？（他没看传单，看的是你的鼻子。）',
    '他看的是你冻红的鼻子。',
    ['挪到避风处', '半个钟头。我这就站到墙那边去。', '行。传单给我，这颗润喉糖给你。一张换一颗，不找零。'],
    ['说不冷', '不冷，我年轻。', '嗯。说这话的，明天都来排队。'],
    ['请他看八折', '全场八折，您看看。', '我看的是你。把舌头伸出来，也看看。'],
  ),
  readsKeenly(
    '/happy 走走走，打牌去！四个人，就老段不识字，他管洗牌！',
    'ge',
    '这纸给我们带上，识字的一人一张！快，等着出牌呢！',
    '四个人，一个不识字，三张正好。',
    ['给三张', '给您三张。', '三张，正好！三个带一个，老段就是那个一！'],
    ['给四张', '给您四张。', '四张？炸弹啊？……多一张。老段拿它扇风，把牌扇跑了。'],
    ['给两张', '给您两张。', '一对？管不了三个人！他们俩看一张，看着看着，看到我的牌了。'],
  ),
  reads(
    'lubo',
    '/happy 这沓纸，八斤！……好吧，五两。（他翻过来看了看，从耳朵后面摸出一截铅笔。）',
    '他翻到背面，摸出铅笔，是要记鱼。',
    ['说能记鱼', '背面是空的，记鱼正好。', '那给我十张。小的那种鱼，一张记不下。'],
    ['请他看正面', '字在这一面。', '字又不咬钩。'],
    ['说还有六两', '这沓有六两。', '六两？那就是八斤了！我没说错！'],
  ),
  reads(
    'ruan',
    '/wow 八折？我们超市昨天才七九折！（她笔都掏出来了，手有点抖。）',
    '她怕的是输给八折。',
    ['说还是她便宜', '那还是您家便宜，便宜一分。', '会说话！给我二十张，我贴在自己牌子旁边。'],
    ['说差不多', '差一分，差不多。', '差不多？一分钱，是我们经理的命！'],
    ['劝她也八折', '那您也改八折。', '改贵？……你等等，我回去算算谁吃亏。'],
  ),
  reads(
    'bai',
    '这张纸，再过一百年……（别人都是对折了塞兜里。他捏着一个角，不敢使劲。）',
    '他捏得那么轻，是舍不得，想留着。',
    ['请他收着', '您收着，一百年以后就是老东西。', '（他把传单夹进一本书里，夹在另一张传单旁边。）'],
    ['帮他折好', '我给您折小一点。', '别折！一道印子，一百年后少一半……'],
    ['问他会怎样', '一百年以后怎么样？', '一百年以后，我大概已经……'],
  ),
  reads(
    'xiaofei',
    '/happy 都给我！全城我都顺路！（他的车头朝着太阳下山的那边，筐里四碗面，冒着热气。）',
    '他的车朝着城西，只顺那一路。',
    ['只给城西的', '城西这几户归你，别的我来。', '发完了！……还没，可是就快了！面也是！'],
    ['都给他', '那就都拜托你。', '（半个钟头后，一沓传单压在电线杆底下，上面写着：马上回来。）'],
    ['不给他', '你先送面吧。', '面已经到了！……我是说，它们已经很热了！'],
  ),
  reads(
    'xiaoyu',
    '/happy 别停别停！（他在原地跑，两只手甩得看不清。）',
    '他停不下来，得跟着他跑。',
    ['跟着跑着给', '（跟着跑了三步。）全场八折！', '接力！下一棒是我妈！（他举着传单跑远了。）'],
    ['请他站一下', '站一下，就一下。', '站……不……住……（声音越来越远。）'],
    ['塞他手里', '拿着！', '（手一甩，传单上了树。）树也八折！'],
  ),
  reads(
    'zhai',
    '一条消息一块钱，我卖你一条，你也卖我一条。（她看了看左右，把耳朵凑过来。）',
    '她要的是别人还没听过的。',
    ['说还没人知道', '还没贴出去，您是头一个。', '头一个！……给我二十张，我一张一张地说漏嘴。'],
    ['说全城都知道', '全城都知道了，八折！', '都知道？那不叫消息，那叫天气。'],
    ['说不要钱', '不收您钱，白听。', '白听的，准是假的。'],
  ),
  reads(
    'tony',
    '相信我，这张纸太长了。（剪刀在他手指头上转了两圈。）',
    '他手痒，想剪一刀。',
    ['请他剪一刀', '那您修个边，别剪着字。', '/happy （咔嚓。）“折”剪成了“斤”。全场八斤！相信我，更划算。'],
    ['说不能剪', '这个不能剪。', '不能剪，那我拿它干什么？看字？'],
    ['给他一沓', '一沓都给您。', '太厚，得推。等我回去拿推子。……（他没回来。）'],
  ),
  reads(
    'ping',
    '您好，打扰了。（他手里有三张传单，在地上摆成了一排，旁边空着一格。）',
    '他摆了三张，就等第四张。',
    ['再给他一张', '再来一张。', '/happy 四张！……（他不客气了。）你堵不住我了！'],
    ['说他拿过了', '你拿过三张了。', '是的，打扰了。（他走了，又回头看了看空着的那格。）'],
    ['捡回一张', '多了，我收回来一张。', '（他看着中间的洞。）您这一手，很厉害。'],
  ),
  reads(
    'an',
    '请注意脚下。（他站在一道砖缝后头，脚尖对得整整齐齐，一步也不往前。）',
    '那道砖缝是他的站台边，他不越线。',
    ['走到他跟前', '（迈过砖缝，递过去。）', '先下后上，有序。（他把传单收进上衣，拍了拍。）'],
    ['招手叫他来', '您过来拿一张！', '车没停稳，不能越线。'],
    ['隔着缝递', '（伸长了手。）给您！', '手不要伸进轨道！'],
  ),
  reads(
    'feng',
    '先别说里头是什么。（他闭上眼睛，把耳朵凑到传单边上。）',
    '他闭着眼，是要用耳朵听。',
    ['抖一抖', '（抖了抖，哗啦。）', '纸。八折。红字。……右下角还有个错字。'],
    ['念给他听', '全场八折！', '说了别说。这跟拆别人包裹一样。'],
    ['递到他眼前', '您看看。', '我闭着呢。睁开就没本事了。'],
  ),
  readsKeenly(
    '纸我问过价，三分钱一张。（她翻开本子，笔尖停在“收入”那一栏。）',
    'xiaolan',
    '那我领九分钱的。',
    '三分一张，九分钱就是三张。',
    ['给三张', '给你三张。', '/smile 三张，对上了。（她写：收入，九分。又数了一遍。）'],
    ['给九张', '给你九张。', '九张是两毛七。你这么发，店没开就倒了。'],
    ['说不要钱', '传单不要钱。', '不要钱的，账上怎么写？'],
  ),
  readsKeenly(
    '/happy 前头那栋我熟，五层！一楼是店面，四楼空着，沙发都没有。',
    'pang',
    '有人住的，一层一张！我顺楼梯带上去，数给我！',
    '五层楼，去掉店面和空着的四楼，是三张。',
    ['给三张', '给您三张。', '/happy 三张，一张没多！上楼，多一两都是我扛。'],
    ['给五张', '给您五张。', '多两张。一张在四楼门缝里，等人搬来；一张我垫了沙发。'],
    ['给四张', '给您四张。', '四楼没人，我敲了半天。……回声说，它不买。'],
  ),
  readsKeenly(
    '大字都是给人高兴的。我在柜台后头，只信字最小的那行。',
    'qin',
    '您这张，该从哪儿看起？',
    '她只信最小的字。',
    ['指最小那行', '这儿，最底下：打折不送葱。', '/smile （她掏出放大镜。）不送葱。……这家店老实，我去。'],
    ['指最大那行', '这儿：全场八折！', '嗯，高兴过了。然后呢？'],
    ['说都重要', '每一行都重要。', '都重要，就是没有一行算数。'],
  ),
  reads(
    'gu',
    '嘘。（他端着一盘小苗站在太阳底下，挨个点名。）小六？小六有点蔫了。',
    '小六晒蔫了，它要的是阴凉。',
    ['给苗遮太阳', '（举着传单，给苗挡太阳。）', '/happy 小六抬头了！它说，八折好。……它说，凉快好。'],
    ['念给他听', '全场八折！', '小声点，小七刚睡着。'],
    ['放进盘子里', '放盘里，您慢慢看。', '压着小九了！（他抱起传单，替它道了歉。）'],
  ),
  reads(
    'long',
    '一！二！（他头顶着一扇门板，汗流进了眼睛，腾不出手。）',
    '汗进了眼睛，他腾不出手来擦。',
    ['替他擦汗', '（叠厚一点，替他擦了擦。）', '三！……看见了！全场八折！四！'],
    ['念给他听', '全场八折！', '八？我才数到二！……一！'],
    ['塞他兜里', '给您放兜里。', '痒！痒！（门板晃了三晃。）'],
  ),
  reads(
    'che',
    '/talk 走过了长街，磨破了……（他停在这一句上，看看天，又看看自己的脚。）',
    '他看着脚，缺的是“鞋”。',
    ['接“一双鞋”', '……一双鞋？', '/happy 押上了！给我十张，副歌写背面！'],
    ['接“八折”', '……全场八折？', '磨破了八折。……听着比我还穷。'],
    ['接“嘴皮子”', '……嘴皮子？', '那是你。我磨破的，不是那儿。'],
  ),
];

// ——— The bath: two steps in the order that hangs on the wall. The bather's body shows how far he is.

const steps = {
  eat: ['吃个茶叶蛋', '先吃个茶叶蛋，柜台请的。'],
  wash: ['冲一冲', '先去冲一冲。'],
  soak: ['泡一泡', '下池子泡一泡吧。'],
  scrub: ['搓一搓', '躺上来，搓一搓。'],
  rest: ['歇一歇', '先躺会儿，喝口茶。'],
} as const;
type Step = keyof typeof steps;
/** The reaction to each step that is offered. */
type Care = Readonly<Partial<Record<Step, string>>>;
/** A bather with two questions; the right step is the first entry of each. */
const cares =
  (who: Who, comes: string, first: Care, then: Care): Serve =>
  (id, i) => {
    const [[start, better], ...early] = Object.entries(first) as [[Step, string], ...[Step, string][]];
    const [[next, well], ...late] = Object.entries(then) as [[Step, string], ...[Step, string][]];
    const [second, good, bad] = [id + 1, id + 2, id + 4];
    const reply = (step: Step, jump: number): Reply => [steps[step][0], steps[step][1], jump];
    const turn = (said: string, right: Reply, wrong: readonly Reply[], place: number): Turn => [who, said, among(right, wrong, place)];
    const offFirst = early.map(([step], k) => reply(step, bad + k));
    const offThen = late.map(([step], k) => reply(step, bad + early.length + k));
    return {
      stories: [
        ...story(id, [turn(comes, reply(start, second), offFirst, i)]),
        ...story(second, [turn(better, reply(next, good), offThen, i + 1)]),
        ...outcome(good, who, well, 'smile'),
        ...[...early, ...late].flatMap(([, told], k) => outcome(bad + k, who, told)),
      ],
      guest: { who, storyId: id, good, needs: `${start} ${next}` },
    };
  };

const caresKeenly = keenly(cares);
/** Men are served in his life, and women in hers. */
const servedIn =
  (life: 1 | 2) =>
  (serve: Serve): Serve =>
  (id, i) => {
    const { stories, guest } = serve(id, i);
    return { stories, guest: { ...guest, life } };
  };

const men: readonly Serve[] = [
  caresKeenly(
    '/happy 哈哈，光顾着笑，饭盒怎么拿去的，怎么拿回来了！',
    'shi',
    '今天的砖可真红！（他跺了跺脚，门口的地砖换了个颜色。）',
    {
      eat: '/happy 哈哈，蛋也让我吃红了！（他在蛋上留了五个红指头印。）',
      wash: '（他冲到一半，扶着墙蹲下了。）哈哈，地砖在转！谁饿的？……哦，我。',
      soak: '（池子里的人都站了起来。水是红的，石大勇是白的。）',
    },
    { wash: '/happy 哈哈，底下还有一个我！', soak: '（池子里的人都站了起来。水是红的，石大勇不好意思地笑了。）' },
  ),
  cares(
    'gao',
    '/sad 我从工地直接来的，没绕路，没买东西……（咕——说话的不是他。）',
    {
      eat: '/talk 蛋黄也吃了，没浪费。（他抹了抹嘴，嘴角多了一道灰。）',
      soak: '（五分钟后他扶着池边出来，说看见两个老婆，都在问他去哪儿了。）',
      scrub: '别搓了，搓掉一层，更饿了。',
    },
    { wash: '干净了，没用肥皂。肥皂味太香，我老婆要问。', soak: '（他坐下的那一圈，水先阴了。他抬头找云。）' },
  ),
  cares(
    'tony',
    '相信我，我冲了三遍。（他浑身滴着水，十根手指头还是光溜溜的。）',
    {
      soak: '/talk 相信我，二十分钟，刚好。（他的手指头皱得像核桃。）',
      wash: '第四遍。……相信我，头发在求饶。',
      scrub: '/wow 轻点轻点！相信我，那不是灰，是皮！',
    },
    { scrub: '相信我，这个背，明天会发光。', soak: '（又过了二十分钟。发型先走了，人还在。）' },
  ),
  caresKeenly(
    '/smile 我进来的时候，门口那只猫是一只。泡到现在，它是两只。',
    'laoqi',
    '水是不另外算钱的，对吧？（他手指头上的褶子，能夹住一枚硬币。）',
    {
      rest: '/smile 嗯，又是一只猫了。（他坐稳了，伸出泡软的背。）',
      scrub: '（他在搓澡床上转了半圈，掉了下来。）……两张床，我躺了中间那张。',
      soak: '再泡，我就是汤了。汤比人贵。',
    },
    { scrub: '舒服。记着：灰要搓，钱不要搓，越搓越薄。', soak: '（他在池子里睡着了。捞上来的时候，他说梦见进货。）' },
  ),
  caresKeenly(
    '/happy 来的路上，一块钱滚进了煤堆。我找了半个钟头，找着了！',
    'jin',
    '/shy 我在家冲过了，让人看见灰不好。……水里人多不多？（他把钱包捂得很紧。）',
    {
      wash: '/talk 怪了，在家冲的时候，水没这么黑。（他把那块钱也冲了冲。）',
      soak: '（水一圈一圈黑了。他把那块钱举过头顶，只有它是干净的。）',
      scrub: '/wow 哎哟！干搓？……多少钱，你能当没搓过？',
    },
    { soak: '人多，暖和。……别说出去。', scrub: '/wow 轻点！钱包那块，它也没受过这个！' },
  ),
  cares(
    'nuan',
    '/sad 手是热的，心里没动静。烤了一炉，全给别人捂手了。（他咽了口唾沫。）',
    {
      eat: '/smile 嗯……有动静了。（他拍拍手，袖口里掉出一撮炉灰。）',
      soak: '（他晃了晃，坐在池边上了。他说，炉子没添柴，是这样的。）',
      scrub: '凉炉子，擦得再亮，也不热。',
    },
    { wash: '灰走了，热气留下了。这才叫水。', soak: '（池子里飘起一股烤红薯味。大家都饿了。）' },
  ),
  cares(
    'min',
    '从前洗澡，要自己带柴。（他刚坐下，板凳上就落了一圈木屑。）',
    {
      wash: '/talk 从前冲一回，要挑四担水。（他想弯腰捡毛巾，弯到一半，跟毛巾商量了一下。）',
      soak: '（木屑漂了一池子。有人问：今天是药浴？）',
      scrub: '你这是刨木头。从前，我们管这个叫开料。',
    },
    { soak: '从前泡完，整条街的猫都来睡。……今天来了一只，也行。', scrub: '/wow 哎哟！从前也有人这么搓。后来他刷锅去了。' },
  ),
  cares(
    'long',
    '/happy 在里头三十二分钟！整的！（他数手上的褶子，数到第九道，又从头来。）',
    {
      scrub: '/talk 左边三十二下，右边三十二下，舒服！（他站起来晃了一下，扶着墙，忘了数。）',
      soak: '再泡就三十三了！三十三不行！',
      wash: '一冲全平了！我刚数到第九道！',
    },
    { rest: '歇三十二口气。……三十二。好了，可以走了。', soak: '（他在池子里数到九，就数不下去了。两个人把他抬了出来。）' },
  ),
].map(servedIn(1));
const women: readonly Serve[] = [
  cares(
    'su',
    '/happy 这热气好，不用打光！（她跑了半天外景，眨一下眼，掉一点土。）',
    {
      wash: '/smile 原来我今天是这个颜色。（相机放下了，两条胳膊还端着，收不回来。）',
      soak: '（她下水前拍了一张，下水后拍了一张。第二张，像黄河。）',
      scrub: '停！越搓越像老照片！',
    },
    { soak: '放下来了……两条都放下来了。就缺一对新人。', scrub: '/wow 哎哟！这个表情别拍！' },
  ),
  cares(
    'song',
    '钥匙都挂好了，就剩我这把老骨头没地方挂。（她刚从风里进来，干干净净，脚是冰的。）',
    {
      soak: '/smile 暖到脚后跟了。（她的手指头，皱得像没铺平的床单。）',
      wash: '我洗过才来的。你再冲，冲的就是我的好意了。',
      scrub: '/wow 哎哟，还没泡开呢！',
    },
    { scrub: '轻了二两。今晚上楼，不用在三楼歇了。', soak: '（她在池子里数房客，数到七，自己先睡着了。）' },
  ),
  cares(
    'yuan',
    '/happy 看我白不白？都是面粉！（她一拍袖子，屋里下了场小雪。）',
    {
      wash: '好家伙，地上这些，能包二十个！（她缩了缩脖子，身上还是凉的。）',
      soak: '（池子里的水稠了。有人尝了尝，说差点盐。）',
      scrub: '/wow 别搓！再搓就上劲了！',
    },
    { soak: '热气往上走，我往下沉。我算知道包子在里头想什么了！', scrub: '面还凉着呢，醒一醒再揉！' },
  ),
  caresKeenly(
    '/happy 头一锅面卖得一根不剩！忙到这会儿，我自己就闻了个味儿。',
    'tang',
    '先给我冲冲？灶上的灰，一半在我这儿。（她胳膊上粘着一圈葱花。）',
    {
      eat: '/smile 别人煮的蛋，就是香。（她擦了擦嘴，毛巾上多了个黑手印。）',
      wash: '（她冲到一半，扶着墙说，怎么有三个水龙头。）',
      soak: '（池子里漂起一圈葱花。有人问，几号桌？）',
    },
    { wash: '葱花呢？……冲走了？我留着回去下面的！', soak: '（水上浮着一层油花。大家都饿了。）' },
  ),
  cares(
    'chaishen',
    '这一车四百斤铁，三百斤是锈。（锈都在她胳膊上。）',
    {
      wash: '/happy 冲下来八两！进上去，一斤！（她扶着墙，说墙在转。）',
      soak: '（水成了铁锈色。外头有人听说是温泉，排起了队。）',
      scrub: '/wow 你这是除锈！砂纸呢？',
    },
    { rest: '躺了七分钟。进上去，十分钟！够本了。', soak: '（她在池子里晃了两晃。捞上来一称，重了三斤水。）' },
  ),
  caresKeenly(
    '/happy 我在池子里坐了三集电视剧的工夫，该听的，都听完了！',
    'zhai',
    '要不再泡会儿？听说一会儿还有人来。（她的手指头，皱得像晒干的枣。）',
    {
      scrub: '/smile 舒服！……我刚才说到谁了？（她坐起来，晃了两晃。）',
      soak: '（她又泡了一集。故事没等着，自己成了故事。）',
      wash: '冲什么？我这一身，哪儿还有干的？',
    },
    { rest: '茶不错。你坐下，我跟你说件事，别告诉别人。', scrub: '/wow 别搓了！再搓，秘密都要掉出来了！' },
  ),
  cares(
    'ruan',
    '/sad 盘了半天冷柜。盒饭七九折，我都没舍得。（咕——）',
    {
      eat: '/smile 柜台请的？那是零折！我们店可没这个价！（她的手碰了碰你，冰的。）',
      soak: '（她泡到一半，看见水上漂来一只烧鸡，打七九折。）',
      scrub: '先别搓，再轻点，我就飘走了。',
    },
    { soak: '化开了……这水要是论斤卖，我给你七九折。', scrub: '/wow 哎哟！冻货不能这么搓！' },
  ),
].map(servedIn(2));

// ——— The net bar: three guests order, and come for it later in another order. The player has to remember.

const orders =
  (who: Who, wants: string, halves: Order['halves'], back: string, right: string, mixed: string, first?: Order['halves']): Serve =>
  (id) => {
    const [comes, good, mixedUp] = [id + 1, id + 2, id + 3];
    return {
      stories: [...story(id, [[who, wants]]), ...story(comes, [[who, back]]), ...outcome(good, who, right, 'smile'), ...outcome(mixedUp, who, mixed)],
      guest: { who, storyId: id, good, order: { halves, comes, mixedUp, ...(first && { first }) }, ...(first && { bKeen: true }) },
    };
  };

const gamers: readonly Serve[] = [
  orders(
    'xiaofei',
    '/happy 我就坐一刻钟！真的！再来碗炒面，我边走边吃！',
    ['一刻钟', '炒面'],
    '我的呢？我已经走了！',
    '对！就是这个！我吃完了！……还没，我先端着跑！',
    '不是这个！……没事，跑着跑着就对了！',
  ),
  orders(
    'ge',
    '打牌！开四十分钟，瓜子一包！……老段也来？他想得慢，改七十分钟！',
    ['七十分钟', '瓜子'],
    '该我出牌了！我要的什么？',
    '管上！你记牌，比我对家强。',
    '要不起！……这张牌我刚才收回去了！',
    ['四十分钟', '瓜子'],
  ),
  orders(
    'che',
    '我要半个钟头写歌，一杯热水润喉。……喉，后头押什么？',
    ['半个钟头', '热水'],
    '歌卡住了，我那份呢？',
    '都对。“喉”押“等候”，你没让我等候。……写完了！',
    '不是我的。……也好，缺一段伤心的。',
  ),
  orders(
    'hua',
    '/happy 声音最大的那台！一个钟头！再剥个茶叶蛋！',
    ['一个钟头', '茶叶蛋'],
    '啊？到我了？我说的什么来着？',
    '对对对！你这耳朵，是借我的吧！',
    '啊？这谁点的？……挺香，归我了！',
  ),
  orders(
    'zhai',
    '两个钟头，看电视剧。花生一包……不，纸巾。今天这集要死人。',
    ['两个钟头', '纸巾'],
    '片头放完了，我的东西齐了没有？',
    '齐了。他要是不死，我退你半包。',
    '不对。……拿这个怎么擦眼泪？这事我可得跟人说说。',
    ['两个钟头', '花生'],
  ),
  orders(
    'tangdie',
    '听说电脑里有兔子，我看二十分钟。凉水一碗，糖怕热。',
    ['二十分钟', '凉水'],
    '兔子出来了没有？我要的呢？',
    '对。给，一只兔子。电脑里那只，没我这只甜。',
    '不是这个。……不要紧，刺猬也是从兔子改的。',
  ),
  orders(
    'liu',
    '/shy 五十分钟，我写封信。汽水一瓶……插两根吸管。',
    ['五十分钟', '汽水'],
    '我写到“你好”了。我那份好了吗？',
    '都对！……对面还没人。不要紧，吸管先坐着。',
    '不是我的。……没事，她也老记不住我叫什么。',
  ),
  orders(
    'shen',
    '打扰了。我替先生坐三个钟头。请备绿茶。……先生来电话了，他说红茶。',
    ['三个钟头', '红茶'],
    '打扰了。先生问，他的那份可好了。',
    '分毫不差。先生若在，会点一下头。（他替先生点了一下头。）',
    '甚好。先生教过，拿错了，就说甚好。',
    ['三个钟头', '绿茶'],
  ),
  orders(
    'bai',
    '只开十分钟。键盘上磨掉的那几个字，才是……对了，酸梅汤。',
    ['十分钟', '酸梅汤'],
    '我方才要的，是……',
    '正是。这样的记性，如今只有老物件才……',
    '错了。不过错的东西，往往更……',
  ),
];

interface OddJob extends Pick<OddJobRow, 'scene' | 'house' | 'workId' | 'reason' | 'noTips' | 'advice'> {
  id: OddHourId;
  /** First of the ids of its stories; each guest has ten, and so have the ends of the hour. */
  storyId: number;
  over: readonly string[];
  guests: readonly Serve[];
}
const jobs: readonly OddJob[] = [
  {
    id: E_JOB_ID.netManager,
    workId: WORK.netManager,
    reason: ITEM_REASON_DB_ID.netManager,
    storyId: 304_001_000,
    scene: 'internetBar',
    house: 'BuildingInternetBar',
    advice: '记住谁要了什么',
    over: [
      '墙上的钟走完一圈，网管打着哈欠回来了，头发上还压着键盘印。',
      '网管端着泡面回来接班。他从第一排夸你，夸到最后一排，面坨了。',
      '网管回来，把机器数了一遍，一台没少。椅子多了一把，谁也说不清。',
      '网管说出去五分钟，回来时头发剪好了。剪了一个钟头，短了一指。',
      '空调滴了一个钟头的水。盆满了，网管也回来了，他俩总是一起到。',
      '一排耳机漏出三首歌，合在一起，正好像下班铃。网管推门进来了。',
      '网管回来，先摸了摸你坐的椅子：热的。他说，这才叫有人看着。',
    ],
    noTips: '今天没人给小费。',
    guests: gamers,
  },
  {
    id: E_JOB_ID.bathReception,
    workId: WORK.bathReception,
    reason: ITEM_REASON_DB_ID.bathReception,
    storyId: 304_002_000,
    scene: 'bath',
    advice: '饿了先吃，有灰先冲，泡透再搓，晕了就歇',
    over: [
      '热气散了一点，搓澡师傅拧着毛巾回来接班，认得每一个背，就是不认得脸。',
      '师傅回来接班，先试水温，再看你的手。十个指头都皱了，点点头：合格。',
      '门帘一掀，进来一股凉风，后头跟着师傅。池子里一起喊：关门！',
      '门口的拖鞋，走的时候都成了双。师傅看了半天，说这比搓背难。',
      '师傅回来数毛巾，多了一条。问了一圈，都说不是自己的，都往身上围了围。',
      '镜子上的雾退了一半，照出半个师傅。另外半个，正在给你倒茶。',
    ],
    noTips: '小费都忘在衣柜里了。',
    guests: [...men, ...women],
  },
  {
    id: E_JOB_ID.disFlyer,
    workId: WORK.disFlyer,
    reason: ITEM_REASON_DB_ID.disFlyer,
    storyId: 304_003_000,
    scene: 'street',
    advice: '先看他在做什么，那就是他要的',
    over: [
      '手里的一沓变成了满街的一张一张。有三张已经折成了飞机，飞得比站着发的人还远。',
      '最后一张发完，手还往前伸着。对面的大爷以为要握手，就握了握。',
      '一沓发完了，风又送回来一张。你想了想，发给了风。',
      '手里空了。街上垫桌脚的、包瓜子的、给孩子画马的，都是你发的。',
      '发到最后一张，你自己读了一遍。原来那家店，就在你背后。',
      '最后一张给了个小孩。他还不识字，很认真地给你念了一遍。',
      '最后一张让黄狗叼走了。它走了几步，又回来，看看还有没有。',
    ],
    noTips: '接传单的，都没带零钱。',
    guests: passersBy,
  },
];
const served = jobs.map(({ storyId, guests }) => guests.map((serve, i) => serve(storyId + 10 * (i + 1), i)));

export const oddJobStories: readonly StoryRow[] = jobs.flatMap(({ storyId, over }, job) => [
  ...over.flatMap((words, i) => story(storyId + i, [[null, words]])),
  ...served[job]!.flatMap(({ stories }) => stories),
]);

export const oddJobs: readonly OddJobRow[] = jobs.map(({ storyId, over, guests: _guests, ...row }, job) => ({
  ...row,
  ...oddHours[row.id],
  overStoryIds: over.map((_, i) => storyId + i),
  guests: served[job]!.map(({ guest }) => guest),
}));
