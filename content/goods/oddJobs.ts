import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { OddJobRow } from '@/game/jobs/rows';
import type { StoryRow } from '@/game/story/rows';
import { WORK } from '@/world/work/kinds';
import { E_JOB_ID } from '@/zvframework/Const';
import { type OddHourId, oddHours } from './oddHours';
import { story, type Who } from './talk';

/** What the player may do, how he says it, and what comes of it: said by the guest, or told in brackets. */
type Deed = readonly [title: string, says: string, then: string];
/** A guest with a wish, and the hint by which it can be guessed. The first answer helps him, the second doesn't. */
type Guest = readonly [who: Who, wants: string, helps: Deed, answers: Deed];

interface OddJob extends Pick<OddJobRow, 'scene' | 'house' | 'workId' | 'reason' | 'noTips'> {
  id: OddHourId;
  /** First of the ids of its stories; each guest has ten. */
  storyId: number;
  over: string;
  guests: readonly Guest[];
}

const jobs: readonly OddJob[] = [
  {
    id: E_JOB_ID.netManager,
    workId: WORK.netManager,
    reason: ITEM_REASON_DB_ID.netManager,
    storyId: 304_001_000,
    scene: 'internetBar',
    house: 'BuildingInternetBar',
    over: '墙上的钟走完一圈，网管打着哈欠回来了，头发上还压着键盘印。',
    noTips: '今天没人给小费。',
    guests: [
      [
        'xiaofei',
        '/shy 您好。单子送完了，真的，先送的。能坐半个钟头吗？（口袋里露着半张单子。）',
        ['先看看单子', '拿来我瞧瞧，最后一单送了没有？', '……您怎么知道是最后一单。我再跑一趟。'],
        ['给他开一台', '行，三号机。', '（五分钟后，三号机没人。桌上摆着一碗别人的面，还热着。）'],
      ],
      [
        'ge',
        '这机器里能打牌？要不要！（他的手已经在空气里出牌了。）',
        ['帮他点开', '我给您点开了，牌往中间推。', '要不起！……哎，它怎么自己就出了？'],
        ['说没有', '没有牌，只有扫地雷。', '地雷？我这把年纪，不扫。'],
      ],
      [
        'che',
        '/sad 网断了，我的歌也断在一半……押韵了，不是我。（桌子底下有根线，绷得很直。）',
        ['看看他的脚', '线是您的脚勾出来的，抬一下。', '脚啊脚，别乱跑……你看，又来了。'],
        ['写封信报修', '我给修线的写封信。', '等信走到，我都改唱别的了。'],
      ],
      [
        'hua',
        '/angry 这台怎么没声音？坏了坏了！（旁边的人冲他喊了两声，他没回头。他胸前别着一支笔。）',
        ['写在纸上给他', '（写）音量已经最大了，全屋都听得见。', '哦——！我说他们怎么都看我！'],
        ['凑近了喊', '声音最大了！！', '吃过了吃过了！你呢？'],
      ],
      [
        'zhai',
        '七号那个，前天就坐在那儿。你去看看，还有气没有？（七号的嘴唇干得起了皮。）',
        ['给他倒杯水', '喝口水吧，外头已经换了两回天。', '（七号喝完水，付了两天的钱，回家去了，走路有点不会。）'],
        ['推推他', '醒醒，星期三了。', '（他问是哪个星期三。问完又睡着了。）'],
      ],
      [
        'tangdie',
        '你这儿没风，我站会儿。糖怕风。（门开着，糖稀往一边歪。）',
        ['让到墙角去', '您坐这儿，风绕着担子走。', '给，一只不化的兔子。不化的才叫兔子。'],
        ['问他开不开机', '您开哪一台？', '我开？我一开，它就粘住了。'],
      ],
      [
        'liu',
        '/shy 打字我会。就是“喜欢”两个字，怎么打？（他只敢伸出一根手指头。）',
        ['帮他打', '先打“吃了没”，喜欢放后面。', '发出去了！她回了：吃了。有戏，有戏！'],
        ['教他拼音', '拼音，x，i。', '西……洗……坏了，我发了个“洗欢”。'],
      ],
      [
        'xiaofei',
        '/happy 七号机的炒面！哎，七号人呢？（他一只脚还在门外。）',
        ['指给他看', '趴着那个就是，头发底下有脸。', '放他手边了！我已经走了！'],
        ['叫他等等', '他睡着了，你等他醒。', '等不了，面会坨，我也会。'],
      ],
      [
        'shen',
        '打扰了。我家先生要一台最安静的电脑，坐一个钟头。（三号机的风扇，昨天坏了。）',
        ['请他坐三号', '三号，风扇坏了，一点声音没有。', '甚好。先生常说，坏了的东西最省心。'],
        ['说都很吵', '都吵，您听。', '那我替先生吵一个钟头。请问，要坐得很直吗？'],
      ],
    ],
  },
  {
    id: E_JOB_ID.bathReception,
    workId: WORK.bathReception,
    reason: ITEM_REASON_DB_ID.bathReception,
    storyId: 304_002_000,
    scene: 'bath',
    over: '热气散了一点，搓澡师傅拧着毛巾回来接班。他认得每一个背，就是不认得脸。',
    noTips: '小费都忘在衣柜里了。',
    guests: [
      [
        'shi',
        '/happy 哈哈，我的拖鞋！哈哈，左脚那只，它自己走了！（他右手背在身后。）',
        ['看看他的手', '您手里那只是谁的？', '哈哈哈哈！它没走，是我拿着它走的！'],
        ['借他一双', '先穿我的，四十五码。', '哈哈，还热着！你穿什么？哈哈！'],
      ],
      [
        'gao',
        '/sad 里头这么大的雾，要下雨了吧？（他撑着伞站在门口，一只脚不敢迈进来。）',
        ['说是热水', '那是热水，往上走的，下不来。', '往上走……那我就放心进去了。'],
        ['劝他多泡会儿', '说不准，您多泡会儿避一避。', '再泡？肥皂味太重，我老婆要问。'],
      ],
      [
        'tony',
        '我这头发早上刚做的，不能沾水。相信我。（他用两只手护着头顶。）',
        ['给他浴帽', '粉的，就剩这一顶了。', '相信我，明天满街都是这个颜色。'],
        ['问他来干什么', '那您来澡堂做什么？', '……观察。理发的人，要从湿的看起。'],
      ],
      [
        'laoqi',
        '/shy 洗一位。钱嘛……我先给你一句好话。（他的口袋翻在外面，是空的。）',
        ['好话也收', '好话也算。进去吧，水正热。', '记着：零钱放左边，主意放右边，别放反了。'],
        ['一位五块', '一位五块。', '（他摸了半天，摸出一只红手套，又放了回去。）'],
      ],
      [
        'jin',
        '/shy 我包场。就我一个人……别说出去。（他把钱包捂得很紧。）',
        ['角上算您包的', '靠窗那格没人，算您包的。', '好。那你每隔一会儿问我一声水温，行不行？'],
        ['包场一千', '包场一千。', '一千？那还是人多，热闹。'],
      ],
      [
        'nuan',
        '/sad 水不够热。手伸进去，心里没动静。（炉子里只剩一点红。）',
        ['去添把火', '我去添把火，您先暖着手。', '嗯……有了。这才叫水。'],
        ['泡泡就热了', '泡着泡着就热了。', '那是我把水泡热了，该我收钱。'],
      ],
      [
        'min',
        '从前洗澡，要自己带柴。（他不急着进去，等着你问。）',
        ['陪他说两句', '那会儿谁烧火？', '我烧！烧得整条街的猫都来睡。……这澡没白洗。'],
        ['递毛巾', '给您，毛巾。', '从前一条毛巾洗一家人。这条，就我一个。'],
      ],
      [
        'long',
        '/happy 三十，三十一……你们三十二个柜子，三十一把钥匙！（抽屉没关严，露出一截胶布。）',
        ['翻翻抽屉', '三十二号的在抽屉里，缠着胶布。', '三十二！……舒服了，可以洗了。'],
        ['说一直这样', '一直就是三十一把。', '一直……那我洗的时候，会一直想着它。'],
      ],
      [
        'su',
        '/happy 这热气好！新人往这儿一站，不用打光。（她的镜头上全是雾。）',
        ['开扇窗', '我开扇窗，不然镜头要哭。', '靠近一点，再近一点……好！就缺一对新人。'],
        ['说这是澡堂', '姐，这儿是澡堂。', '哦。那我先洗，洗完再想。'],
      ],
    ],
  },
  {
    id: E_JOB_ID.disFlyer,
    workId: WORK.disFlyer,
    reason: ITEM_REASON_DB_ID.disFlyer,
    storyId: 304_003_000,
    scene: 'street',
    over: '手里的一沓变成了满街的一张一张。有三张已经折成了飞机，飞得比站着发的人还远。',
    noTips: '接传单的，都没带零钱。',
    guests: [
      [
        'qiu',
        '（啪！）什么纸？（啪！）包锅盔行不行？（他翻来翻去，怕字印到饼上。）',
        ['字朝外就行', '行，字朝外，印不到饼上。', '（啪！）给我二十张！'],
        ['说这是广告', '这是广告，不是包装。', '（啪！）那我不识字。（啪！）'],
      ],
      [
        'hua',
        '/happy 啊？发糖？给我两颗！（他盯着你的手，没看你的嘴。）',
        ['指给他看', '（指着纸上的大字）这个。', '打折！早说嘛，喊那么大声干什么！'],
        ['大声说', '是传单！', '船？船在海边！往前走右拐！'],
      ],
      [
        'tangdie',
        '纸上写的什么？我用糖画给你看。（他两只手都粘着糖。）',
        ['念给他听', '开业大吉，全场八折。', '给，一只八折的兔子，少两只耳朵。'],
        ['请他自己看', '您自己看嘛。', '看完了。给，这只刺猬也是八折。'],
      ],
      [
        'lu',
        '你在风口站了多久？（白大褂被风吹得鼓起来。）',
        ['也给他一张', '您也拿一张，能挡挡风。', '行。这颗润喉糖给你，这颗不收钱。'],
        ['说不冷', '不冷，我年轻。', '嗯。说这话的，明天都来排队。'],
      ],
      [
        'ge',
        '/angry 一张单的？要不起！（他比了两根手指头。）',
        ['给他一对', '那给您一对。', '一对？管上！……哎，我怎么拿了这么多。'],
        ['就一张', '就一张。', '那我过。'],
      ],
      [
        'lubo',
        '/happy 这沓纸，八斤！……好吧，五两。（他把纸翻过来，背面是空的。）',
        ['背面能记鱼', '背面是空的，能记您钓的鱼。', '那给我十张。小的那种鱼，一张记不下。'],
        ['请他拿好', '您拿好，别掉海里。', '掉了也没事，海不识字。'],
      ],
      [
        'ruan',
        '/wow 八折？我们店昨天才七九折！（她已经把笔掏出来了。）',
        ['请她比一比', '您拿一张去比比，还是您家便宜。', '会说话！给我二十张，我发给他们自己的店员。'],
        ['说差不多', '差一分，差不多。', '差一分？一分是我们经理的命！'],
      ],
      [
        'bai',
        '这张纸，再过一百年……（他捏着纸角，舍不得折。）',
        ['请他收着', '您收着，一百年以后就是老东西。', '（他把传单夹进一本书里，夹在另一张传单旁边。）'],
        ['问他会怎样', '一百年以后怎么样？', '一百年以后，我大概已经……'],
      ],
      [
        'xiaofei',
        '/happy 给我一沓，我顺路！（他的车头朝着城西。）',
        ['城西归他', '城西的归你，一户一张。', '发完了！……还没，我先跑起来！'],
        ['只给一张', '一张就够你看了。', '贴头盔上了！前面的人看不见，后面的都看得见！'],
      ],
    ],
  },
];

const reply = (id: number, who: Who, then: string): StoryRow[] =>
  story(id, [then.startsWith('（') && then.endsWith('）') && !then.startsWith('（啪') ? [null, then.slice(1, -1)] : [`${who}/smile`, then]]);

/** The helpful answer is not always the upper one. */
const isHelpFirst = (guest: number): boolean => guest % 3 !== 1;

export const oddJobStories: readonly StoryRow[] = jobs.flatMap(({ storyId, guests, over }) => [
  ...story(storyId, [[null, over]]),
  ...guests.flatMap(([who, wants, helps, answers], i) => {
    const id = storyId + 10 * (i + 1);
    const deeds = isHelpFirst(i) ? [helps, answers] : [answers, helps];
    return [
      ...story(id, [[who, wants, deeds.map(([title, says], k) => [title, says, id + k + 1] as const)]]),
      ...deeds.flatMap(([, , then], k) => reply(id + k + 1, who, then)),
    ];
  }),
]);

export const oddJobs: readonly OddJobRow[] = jobs.map(({ id, workId, reason, storyId, scene, house, noTips, guests }) => ({
  id,
  workId,
  reason,
  ...oddHours[id],
  scene,
  ...(house && { house }),
  noTips,
  overStoryId: storyId,
  guests: guests.map(([who], i) => ({ who, storyId: storyId + 10 * (i + 1), help: isHelpFirst(i) ? 1 : 2 })),
}));
