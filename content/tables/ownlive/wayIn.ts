/*
 * Leads the player to a channel of their own: a message from 阿绫, a meeting with her at the studio,
 * a first stream, and her thanks for it. Shared ids hold the parts together, so the invitation,
 * the first step and the offer to go live all rest on `FIRST`. The moments add what people in town
 * say while a stream runs, or when the fans reach certain numbers.
 */
import { opens } from '#content/goods/opens';
import { asks, BRANCH, series, talkAt } from '#content/goods/series/series';
import { asked, tellWith } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';

/**
 * Story lines and thanks refer to her by the key `ling`, with a mood after the slash.
 */
const LING = { ling: ['阿绫', 'Streamer'] } as const;
const story = tellWith(LING);

/**
 * Both the offer to go live and 阿绫's own moments hang on this number.
 */
const BASE = 138;
const STUDIO = 'BuildingLiveStudio';
/** The step that opens the player's own channel on the phone. */
const FIRST = 10_006_500;
/**
 * `talkAt` puts this id into the first step and `story` files the lines under it. If the two
 * differed, the step would point to a talk without lines.
 */
const MEETING = 328_011_010;
const [GOLD, MEGAPHONE] = [2, 128_011_001];
/**
 * Binds the step and the range 8 to 19 once; the calls below add only the number that differs, 34
 * for him and 46 for her.
 */
const invited = asks(FIRST, [8, 19]);

/**
 * The offer needs both halves of its condition: the first step above 2, and no stream running.
 */
export default wayIn({
  offers: {
    goLive: {
      id: 528_011_010,
      name: '我要开播',
      Condition: `PLOTTASK(${FIRST})>2&&LIVE()==0`,
      hours: { from: 7, to: 20 },
      effects: [opens('vOutdoorLivePrepareDialog')],
    },
  },
  talk: [[BASE, '', [], ['goLive']]],
  moments: [
    [BASE, 'LIVE()==1', '/wow 你在播！别看我，看镜头！三、二、一，笑！'],
    [BASE, 'FANS>0&&FANS<100&&LIVE()==0', '你的粉丝我数过，一个一个数的。数得完，说明才开始。'],
    [BASE, 'FANS>1000&&LIVE()==0', '/happy 一千！我倒着数了一下午，嗓子都哑了。'],
    [13, 'LIVE()==1&&RUINED(6)==0', '你在跟谁说话？……哦，大家好。标间十八，有热水。'],
    [8, 'LIVE()==1', '拍我干什么！拍砖！砖好看！'],
    [16, 'LIVE()==1', '那边的，闻得到吗？闻不到就来一趟。'],
    [17, 'LIVE()==1', '我忙着呢，你拍锅。锅不害羞。'],
    [33, 'LIVE()==1', '我当年也有人看。后来，他们把灯关了。你慢慢播。'],
    [47, 'LIVE()==1', '多少人看？三百？三百加一，我也看！'],
    [23, 'LIVE()==1', '此物……能照见人。照见的，是不是人……'],
    [21, 'LIVE()==1', '给你们捏一个。（他对着镜头，捏了一只举着杆子的猴。）'],
  ],
  asksHim: [invited(34)],
  asksHer: [invited(46)],
  series: [
    series(628_011_110, BRANCH, [
      {
        id: FIRST,
        preTitle: '亮相：',
        title: '五、四、三',
        shortDesc: '去直播基地找阿绫',
        desc: '手机亮了：“五、四——算了，不数了。你走路的样子，有人愿意看。来一趟直播基地，杆子给你备好了。——阿绫”',
        ...talkAt(STUDIO, '谁愿意看？', MEETING),
      },
      {
        id: 10_006_510,
        preTitle: '亮相：',
        title: '二、一',
        shortDesc: '播头一场',
        desc: '阿绫说，头一场不用准备。准备好的人，看着都像在背书。',
        tip: '手机上点开“亮相”，往下翻，最后一间是你自己的；直播基地门口也能开播。播到什么时候都行，自己点“下播”。',
        deed: ['MSG_FINISH_OUTDOOR_LIVE', '', 'ACCUMULATE', 1],
        receiveTaskPathPointId: STUDIO,
        rewardItems: [
          [GOLD, 40],
          [MEGAPHONE, 2],
        ],
      },
    ]),
  ],
  stories: story(MEETING, [
    ['ling/happy', '三、二、一——你好！刚才那三秒，你眨了两次眼。'],
    ['role/wow', '这也数？'],
    ['ling', '我什么都数。上回你从面摊走到车站，四百一十二步，六楼有个人端着碗，看到你拐弯才去洗。'],
    ['role/shy', '……我就是走路。'],
    [
      'ling/smile',
      '对。这城里好些人，一天没跟人说上一句话。你走路，他们就跟着走一段。',
      [
        asked('那我说什么？', '看见什么说什么。没话说就倒数，百试百灵。'),
        asked('没人看怎么办？', '那就播给一个人看。头一个人最难得，记住他的名字。'),
      ],
    ],
    [null, '她递过来一根杆子。握的地方已经磨亮了，上面有一行小字：别挡着后面。'],
    ['role/talk', '后面有什么？'],
    ['ling/happy', '不知道！每次我一回头，就没了。'],
  ]),
  speakers: LING,
  thanks: [[10_006_510, 'ling/happy', '三、二、一……停。播完了。他们舍不得走，跟我当年一样。']],
});
