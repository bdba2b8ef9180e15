/*
 * Builds the list of small daily favours as plain data, evaluated once when the module loads. A
 * favour either wraps a counted deed in one step, has the player hand items to the same neighbour
 * who asked, or, for number 27 alone, is written out in full because its only step is a talk. The
 * favours for the new district are built the same way and then mapped through `forDistrict`, which
 * adds a condition and puts a reward on the last step. The numbers run from 19 to 37 and from 43
 * to 48 without repeats, and a new favour needs one that is not taken.
 */
import { ItemConst } from '@/zvframework/ItemConst';
import type { Deed } from '../series/series';
import type { Turn } from '../talk';
import type { Commission, Items, Neighbour } from './commission';

/**
 * Names and ids are matched by position alone, so add or move both together: swapping two ids
 * still compiles, and neighbours would then ask for the wrong goods. Favours use these in pairs of
 * id and count, and the Chinese text repeats the count by hand. Favour 31 has `[[MANTOU, 3]]`, and
 * its thanks share out exactly three: half for the sparrows, half for himself, two put away.
 * Favour 37 has 4, told as two for bait and two for lunch. Change a count and the title, request,
 * reply and thanks need a look too. Prices in the tips are also plain text and don't follow the
 * shops.
 */
const [MANTOU, GUOKUI, POPCORN, MILK] = [104001001, 104001007, 104001202, 104001501];
/**
 * Matched by position like the row above. Each favour that uses one of these asks for a single
 * piece, but two ids are shared: BANDAGE serves 36 and 48, SOAP serves 33 and 47, so a new id here
 * changes both favours. The item goes to the neighbour who asks, because `brought` uses `who` for
 * the request, for `to` and as the speaker of `opens`. That is why the soap in 47 is handed to
 * 'zhai', although her text says that it is meant for the craftsmen across the river.
 */
const [PLASTER, BANDAGE, BATTERY, SOAP, NOTEPAD] = [104001802, 104001803, 104003013, 104003105, 104003124];
const CARDBOARD = '102';

/**
 * Spread first into every favour here, so a field of the same name written after it would win.
 * `forDistrict` keeps both values, because it copies all fields but `steps` and then sets `when`.
 * It leaves a step alone while `i < steps.length - 1`: with three steps, 0 and 1 pass unchanged
 * and 2 gets the reward, replacing one it already had. The district favours have one step each, so
 * `0 < 0` is false and that step is rewarded. In `done`, a missing `at` adds no key at all, as in
 * favours 20, 22, 26 and 44. The goal of a deed is separate from its wording: 30 bricks in favour
 * 19 also stand as 三十 in the text.
 */
const small = { daily: true, feel: 3 } as const;

/** Returns a favour that ends when the player has done something a number of times. They needn't report it. */
const done = (
  no: number,
  who: Neighbour,
  coin: number,
  desc: string,
  [title, short, about, tip]: readonly [title: string, short: string, about: string, tip: string],
  deed: Deed,
  at?: string,
): Commission => ({
  ...small,
  no,
  who,
  coin,
  desc,
  steps: [{ title, short, desc: about, tip, deed, ...(at && { at }) }],
});

/** Returns a favour for which the player brings items. */
const brought = (
  no: number,
  who: Neighbour,
  coin: number,
  items: Items,
  desc: string,
  step: { title: string; short: string; about: string; tip: string; opens: string; gives: string; thanks: readonly Turn[]; later: string },
): Commission => ({
  ...small,
  no,
  who,
  coin,
  desc,
  steps: [
    {
      title: step.title,
      short: step.short,
      desc: step.about,
      tip: step.tip,
      bring: {
        to: who,
        items,
        asks: '我带来了',
        opens: [who, step.opens],
        gives: ['给您', step.gives],
        thanks: step.thanks,
        later: step.later,
      },
    },
  ],
});

/** Adds building material to the rewards of favours for the new district. */
const forDistrict = ({ steps, ...favour }: Commission): Commission => ({
  ...favour,
  when: 'DISTRICT==1',
  steps: steps.map((step, i) => (i < steps.length - 1 ? step : { ...step, reward: [[ItemConst.ITEM_ID_BUILD_SPEDD_ADD_ITEM, 1]] })),
});

/** Small favours for which the neighbours ask again and again. Each takes less than an hour of work. */
export const daily: readonly Commission[] = [
  done(
    19,
    'lei',
    3,
    '今天还差三十块砖！不是墙差，是我心里差！',
    ['三十块砖', '搬砖 %c/%m 块', '雷叔说，差一块叫缝，差三十块叫门。', '在永兴工地搬，哪一班的都算。'],
    ['MSG_MOVE_A_BRICK', '', 'ACCUMULATE', 30],
    'BuildingConstrabutionSite',
  ),
  done(
    20,
    'chai',
    2,
    '街上躺着六样东西。看样子，不是在睡觉。',
    ['六样东西', '捡废品 %c/%m 次', '瓶子站着是瓶子，躺着就是柴叔的事了。', '瓶子、纸壳、废铁，街边看见就捡。'],
    ['MSG_TAKE_GARBAGE', '', 'ACCUMULATE', 6],
  ),
  done(
    21,
    'chaishen',
    2,
    '今天秤闲着，他也闲着，老看我。来卖点什么！',
    ['秤闲着', '卖废品 %c/%m 元', '柴婶说，秤一闲，柴叔就开始称猫。', '哪样都行，卖给老柴废品站就算。'],
    ['MSG_SALE_GARBAGE', '', 'ACCUMULATE', 5],
    'BuildingRecycle',
  ),
  done(
    22,
    'song',
    2,
    '前台的花瓶空着。空瓶子，显得我们也很空。',
    ['空花瓶', '摇树找点花叶 %c/%m', '不用好看，能插进去就行。宋姐对客人也是这个要求。', '公园里、马路边的树，走近了就能摇。'],
    ['MSG_SHAKE_TREE', '', 'ACCUMULATE', 4],
  ),
  done(
    23,
    'tang',
    2,
    '看你们一个个瘦的。去吃饱。谁家的都行。',
    ['去吃饱', '吃到饱腹 %c/%m', '汤婶没说一定要吃她的面。她只是一直看着你。', '饭馆的、面摊的、背包里的，都算。'],
    ['MSG_PLAYER_STATE', '2', 'GREATOREQUAL', 90],
    'BuildingRestaurantChina',
  ),
  done(
    24,
    'lu',
    3,
    '处方：今晚在屋里睡一个整觉。明天别来复诊。',
    ['一夜整觉', '在屋里躺一整夜', '药名：枕头。用法：躺着。副作用：天亮了。', '宾馆的床也算屋里。数着羊等天亮，也算。'],
    ['MSG_SLEEP_INDOORS', '', 'NONE', 1],
    'ownBed',
  ),
  done(
    25,
    'nuan',
    3,
    '去干一班活，手就热了，省我一个红薯。',
    ['热手的法子', '干活 %c/%m班，哪样都行', '暖叔说，手凉有两种治法，这一种还给钱。', '搬砖、端盘子、摆摊，都算。'],
    ['MSG_FINISH_SHIFT', '', 'ACCUMULATE', 1],
    'work',
  ),
  done(
    26,
    'yuan',
    2,
    '笼屉底下要垫纸壳子。三张，有字没字都行。',
    ['垫笼屉', '捡纸壳 %c/%m 张', '有字的更好，袁嫂等水开的时候能看两行。', '街边的垃圾里常有。踩扁了再装。'],
    ['MSG_TAKE_APPOINT_GARBAGE', CARDBOARD, 'ACCUMULATE', 3],
  ),
  {
    ...small,
    no: 27,
    who: 'shi',
    coin: 1,
    desc: '我有个笑话，今天还没人听！哈哈哈……你先来！',
    steps: [
      {
        title: '笑话马上到',
        short: '听石大勇讲个笑话',
        desc: '听说和昨天是同一个。听说和去年也是同一个。',
        talk: {
          to: 'shi',
          asks: '讲吧',
          says: [
            ['shi/happy', '哈哈哈……从前，有块砖……哈哈哈！'],
            ['role/smile', '然后呢？'],
            ['shi/happy', '它……它掉下来了！哈哈哈哈！'],
            [null, '笑话不好笑。他笑得很好笑。你也笑了。'],
          ],
        },
      },
    ],
  },
  brought(28, 'gao', 3, [[GUOKUI, 2]], '老婆没给我带饭。不是忘了，是生气。两个锅盔，谢谢。', {
    title: '没带的午饭',
    short: '给高老三带两个锅盔',
    about: '高老三说，他老婆生气有三级：不说话、不留灯、不带饭。',
    tip: '邱师傅的锅盔四块一个。',
    opens: '/sad 云我看过了，饭来了没有？',
    gives: '两个锅盔，热的。',
    thanks: [
      ['gao/smile', '一个我吃，一个带回家。……她也爱吃这个。'],
      ['gao/happy', '明天就有饭了。要是没下雨的话。'],
    ],
    later: '不急，我先看会儿天。',
  }),
  brought(29, 'qiu', 3, [[PLASTER, 1]], '（啪！）摔饼的肩膀，也是肩膀。（啪！）带贴膏药来。', {
    title: '摔饼的肩膀',
    short: '给邱师傅带一贴膏药',
    about: '一天三百下，案板没事，肩膀有意见。',
    tip: '街坊诊所卖膏药。',
    opens: '/tired （啪！）膏药呢？',
    gives: '膏药，陆医生家的。',
    thanks: [
      ['qiu', '（轻轻地，啪。）'],
      ['qiu/smile', '……贴上了，先小声点摔。谢谢。（啪！）'],
    ],
    later: '/tired （啪！）那先忍着！',
  }),
  brought(30, 'hua', 2, [[BATTERY, 1]], '助听器没电了！你说什么？对！没电了！', {
    title: '没电了',
    short: '给花爷带一节电池',
    about: '没有助听器，他听错。有助听器，他听得更清楚地错。',
    tip: '有福杂货卖电池。',
    opens: '什么？店？在对面！',
    gives: '电——池！',
    thanks: [
      ['hua/wow', '……哎？原来这么吵！'],
      ['hua/happy', '挺好，挺好。吵就是人都在。'],
    ],
    later: '啊？迟到了？没事没事！',
  }),
  brought(31, 'laoqi', 2, [[MANTOU, 3]], '今天不饿。带三个馒头来，看看我还饿不饿。', {
    title: '不饿',
    short: '给老七带三个馒头',
    about: '老七说，人说“不饿”的时候，要看他是看着你说，还是看着馒头说。',
    tip: '袁嫂的馒头七毛一个。',
    opens: '/shy 我说了不饿。……几个？',
    gives: '三个，热的。',
    thanks: [
      [null, '他掰了半个给麻雀，半个给自己，剩下两个包好，放进怀里。'],
      ['laoqi/smile', '饿不饿，得到晚上才知道。'],
    ],
    later: '/sad 没有也好，省得我说谎。',
  }),
  brought(32, 'xiaoye', 2, [[MILK, 1]], '经理今天要喝牛奶。它开会的时候说的。', {
    title: '会议饮料',
    short: '给小叶带一瓶牛奶',
    about: '会议内容：晒太阳。出席：七只。反对：没有。',
    tip: '学院路的早餐摊卖牛奶。',
    opens: '嘘——会还没散。牛奶呢？',
    gives: '在这儿，没凉。',
    thanks: [
      [null, '七只猫同时站了起来。散会。'],
      ['xiaoye/happy', '它们说，这个提议通过了。'],
    ],
    later: '那我跟它们说，下一项。',
  }),
  brought(33, 'zhai', 2, [[SOAP, 1]], '肥皂又小了。不是被偷，是被爱干净的人用了。', {
    title: '又小了',
    short: '给翟姨带一块肥皂',
    about: '翟姨能从肥皂的形状，看出昨天谁来过。',
    tip: '有福杂货卖肥皂。',
    opens: '一块钱……哦，是你。肥皂呢？',
    gives: '新的，还有棱角。',
    thanks: [['zhai/smile', '好，棱角分明。过两天就圆了，跟人一样。这句不收钱。']],
    later: '那今天大家都握手轻一点。',
  }),
  brought(34, 'ge', 2, [[POPCORN, 1]], '嘴一闲就爱报牌！带包爆米花来，堵一堵！', {
    title: '堵一堵',
    short: '给葛老爷子带爆米花',
    about: '他手里还有什么牌，全公园都知道。他自己报的。',
    tip: '花爷的爆米花两块一包。',
    opens: '我这把有一对……东西带来没有？',
    gives: '爆米花，快吃，别说了。',
    thanks: [
      ['ge/happy', '唔唔唔！（要不起！）'],
      [null, '那天下午，他第一次赢了。大家都说，这包爆米花太贵。'],
    ],
    later: '那我接着说，我有一对老K！',
  }),
  brought(35, 'ping', 2, [[NOTEPAD, 1]], '棋谱写满了，作业本还空着。妈妈说，不可以反过来。', {
    title: '写满了',
    short: '给小枰带个记事本',
    about: '他把每盘棋都记下来，赢的用黑笔，别人让的用铅笔。',
    tip: '有福杂货卖记事本。',
    opens: '/shy 您好。请问，是有格子的吗？',
    gives: '有，够下一百盘。',
    thanks: [['ping/happy', '谢谢您。第一页我写您的名字。第四步之前，都让着您。']],
    later: '/sad 没关系，我先记在脑子里，那儿还有几页。',
  }),
  brought(36, 'tangdie', 2, [[BANDAGE, 1]], '糖烫了手。手说没事，糖说有事。带个创可贴来。', {
    title: '糖说有事',
    short: '给唐老爹带创可贴',
    about: '熬糖要看火，看火要不眨眼。眨了一下，就是今天这样。',
    tip: '街坊诊所卖创可贴。',
    opens: '/sad （举着一根手指，像在捏一只看不见的兔子。）',
    gives: '别动，我给您贴上。',
    thanks: [['tangdie/happy', '你看，贴得像条小鱼。这个造型我没捏过。']],
    later: '那我先用左手捏。左手捏的都是鸭子。',
  }),
  brought(37, 'lubo', 3, [[MANTOU, 4]], '鱼今天不吃虫，吃馒头。昨天它们吃虫。四个。', {
    title: '鱼的口味',
    short: '给鲁伯带四个馒头',
    about: '永河码头有点远。鲁伯说不远，鱼都能游过来。',
    tip: '包子摊卖馒头，点一下这条能走到码头。',
    opens: '带了四个？……三个半也行，我不骗你，鱼吃不完。',
    gives: '四个，一个没少。',
    thanks: [
      [null, '两个当了鱼饵，两个当了午饭。鱼饵那两个，大一点。'],
      ['lubo/happy', '明天给你留条鱼，八斤！……好吧，看见它我就告诉你。'],
    ],
    later: '不着急，鱼也没有表。',
  }),
  // Favours that are asked only while the new district is being built.
  ...[
    done(
      43,
      'lei',
      3,
      '新区那条街也差砖！四十块！这回不是心里差，是地上差！',
      ['街也差砖', '搬砖 %c/%m 块', '雷叔站在河这边，量河那边的街。他说差四十块，一块不多。', '在永兴工地搬，哪一班的都算。'],
      ['MSG_MOVE_A_BRICK', '', 'ACCUMULATE', 40],
      'BuildingConstrabutionSite',
    ),
    done(
      44,
      'chaishen',
      2,
      '往新区的车过不去！地上躺着八样东西，都说是先来的！',
      ['先来的', '捡废品 %c/%m 次', '柴婶跟它们讲过道理了。讲不通，只好请你。', '瓶子、纸壳、废铁，街边看见就捡。'],
      ['MSG_TAKE_GARBAGE', '', 'ACCUMULATE', 8],
    ),
    done(
      45,
      'nuan',
      3,
      '新区的工匠在风里干活。你也去干一班，陪着冷。',
      ['陪着冷', '干活 %c/%m班，哪样都行', '暖叔的炉子够不着新区。他说，有人陪着，也能顶半个炉子。', '搬砖、端盘子、摆摊，都算。'],
      ['MSG_FINISH_SHIFT', '', 'ACCUMULATE', 1],
      'work',
    ),
    brought(46, 'shi', 3, [[GUOKUI, 2]], '新区的工匠笑不动了！哈哈哈……饿的！来两个锅盔！', {
      title: '笑不动了',
      short: '给石大勇带两个锅盔',
      about: '石大勇给新区的工匠讲了一上午笑话。没人笑，有人咽口水。',
      tip: '邱师傅的锅盔四块一个。',
      opens: '/happy 哈哈哈……锅盔呢？',
      gives: '两个，还脆着。',
      thanks: [['shi/happy', '我这就送过河去！哈哈哈……他们一嚼，比笑还响！']],
      later: '没事！哈哈……我再讲一个顶着！',
    }),
    brought(47, 'zhai', 2, [[SOAP, 1]], '新区还没有水池。工匠手上的灰，比墙上的厚。捎块肥皂来。', {
      title: '比墙厚',
      short: '给翟姨带一块肥皂',
      about: '翟姨说，盖房子的手要干净，不然门把手一装上就旧了。',
      tip: '有福杂货卖肥皂。',
      opens: '河那边等着洗手呢。肥皂呢？',
      gives: '新的，给他们。',
      thanks: [['zhai/smile', '我切成六块，一人一块。这句也不收钱。']],
      later: '那先让他们拍一拍。',
    }),
    brought(48, 'tony', 3, [[BANDAGE, 1]], '新区的工匠给自己剪头发，剪到了手。创可贴，相信我。', {
      title: '剪到了手',
      short: '给托尼带一个创可贴',
      about: '托尼老师过河看了一眼。手没大事，头发有大事。',
      tip: '街坊诊所卖创可贴。',
      opens: '/sad 你没看见他后脑勺。……创可贴呢？',
      gives: '在这儿，先贴手。',
      thanks: [['tony/smile', '手归你，头归我。明天他们六个，都来找我，相信我。']],
      later: '那我先去给他讲讲，剪刀怎么拿。',
    }),
  ].map(forDistrict),
];
