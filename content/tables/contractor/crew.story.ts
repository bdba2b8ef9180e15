/*
 * Tells how the player goes from carrying bricks to leading a crew, as three series of steps that
 * are joined into `way` and handed to `wayIn`. The first series runs from the exam through two
 * recruits and the 300 in hand to the first shift. Its last step names 3201 in `brachStartIds`,
 * which heads the series about the long-term building, and 3201 in turn names 3102, the talk at
 * the gate. A step whose id changes has to be changed where another step branches to it, and in
 * `asks` and `thanks` too.
 */
import { asks, BRANCH, join, series } from '#content/goods/series/series';
import { wayIn } from '#content/wayIn';

/**
 * First number of a reward pair, which is followed by the amount: [GOLD, 30] gives 30 of item 2.
 */
const GOLD = 2;

/** Steps that lead to the last page of the job board wait while that page is closed, after the flood. */
const onTheBoard = { waits: [['TOWNCLOSED==0', '灾后先修房子；等镇上评出明星，板子上才有带队的活']] } as const;

/** From brick carrier to contractor, the same in both lives: an exam, three workers, and a first shift. */
const way = join(
  series(608_001_010, BRANCH, [
    {
      id: 3001,
      preTitle: '带队：',
      title: '找毛病的本事',
      shortDesc: '去永兴工地考包工证',
      desc: '雷叔说：“工地不缺搬砖的，缺看得出哪块砖要掉下来的。你来考考，考上了，我给你一顶白帽子。”',
      tip: '一张图上四处毛病，全找出来才算过。考不过不收钱，再考就是。',
      deed: ['MSG_FINISH_STROY', '', 'EQUAL', 308_002_010],
      receiveTaskPathPointId: 'BuildingConstrabutionSite',
      rewardItems: [[GOLD, 30]],
    },
    {
      id: 3002,
      preTitle: '带队：',
      title: '看天的人',
      shortDesc: '请工地上的高老三入伙',
      desc: '石大勇说，高老三搬砖又快又轻，就是一半的力气用来看天。',
      deed: ['MSG_FINISH_STROY', '', 'EQUAL', 308_002_110],
      receiveTaskPathPointId: 'NPCBrickWorker3',
      executeTaskNpcTag: 'NPCBrickWorker3',
      executeTitle: '跟我干吧',
      executeTaskStoryId: 308_002_110,
      rewardItems: [[GOLD, 30]],
    },
    {
      id: 3003,
      preTitle: '带队：',
      title: '早年的事',
      shortDesc: '到永兴工地请闵师傅',
      desc: '工地最里头有把藤椅，椅子上有个茶壶，茶壶后面是闵师傅。雷叔当学徒的时候，他就坐在那儿了。',
      deed: ['MSG_FINISH_STROY', '', 'EQUAL', 308_002_210],
      receiveTaskPathPointId: 'BuildingConstrabutionSite',
      executeTaskNpcTag: 'BuildingConstrabutionSite',
      executeTitle: '闵师傅在吗',
      executeTaskStoryId: 308_002_210,
      rewardItems: [[GOLD, 30]],
    },
    {
      id: 3004,
      preTitle: '带队：',
      title: '先垫三百',
      shortDesc: '手里留出本钱 %c/%m',
      desc: '砖要先拉来，楼才盖得起来。雷叔说，头一笔本钱都是自己垫的，他那年垫的是一辆自行车。',
      tip: '本钱三百买了砖，不退。卖砖的钱分完账，剩下的都是你的。',
      deed: ['MSG_MONEY_NUM', '', 'GREATOREQUAL', 300],
      rewardItems: [[GOLD, 20]],
    },
    {
      id: 3005,
      baseTaskId: 10_005,
      preTitle: '带队：',
      title: '头一回当头儿',
      shortDesc: '在招聘板后一页接“带队搬砖”',
      desc: '三个人看着你，等你说第一句话。石大勇已经笑了，你还没说呢。',
      tip: '进人才市场看招聘板，亮着的那张就是。早上七点到下午三点能开工。谁累了点谁，让他歇会儿。',
      deed: ['MSG_FINISH_CONTRACTER_JOB', '', 'ACCUMULATE', 1],
      receiveTaskPathPointId: 'BuildingTalentMarket',
      ...onTheBoard,
      rewardItems: [[GOLD, 60]],
      brachStartIds: [3201],
    },
  ]),
  series(608_001_110, BRANCH, [
    {
      id: 3201,
      preTitle: '长工程：',
      title: '一栋自己的楼',
      shortDesc: '从招聘板后一页接“长期工程”',
      desc: '祁厂长要盖一栋宿舍楼，三期。雷叔看了看你，又看了看楼，说：“人跟楼一样，得一层一层来。”',
      tip: '进人才市场看招聘板，亮着的那张就是。早上七点到下午三点前进场。一天干不完，明天它还在那儿。',
      deed: ['MSG_FINISH_CONTRACTER_JOB', '', 'ACCUMULATE', 1],
      receiveTaskPathPointId: 'BuildingTalentMarket',
      ...onTheBoard,
      rewardItems: [[GOLD, 60]],
      brachStartIds: [3102],
    },
    {
      id: 3202,
      preTitle: '长工程：',
      title: '封顶那天',
      shortDesc: '把三期工程都干完',
      desc: '三楼最东边那扇窗，有人已经问过能不能养花了。楼还没有，花盆先买了。',
      tip: '封顶有两千块。下雨前给高老三喝口姜茶。',
      deed: ['MSG_FINISH_LONG_TERM_ENGINEERING', '', 'GREATOREQUAL', 1, 'early'],
      receiveTaskPathPointId: 'BuildingTalentMarket',
      ...onTheBoard,
      rewardItems: [[GOLD, 100]],
    },
  ]),
  series(608_001_210, BRANCH, [
    {
      id: 3102,
      preTitle: '带队：',
      title: '门口的黄头发',
      shortDesc: '去永兴工地看看他是谁',
      desc: '工地门口这两天站着个黄头发的小伙子，不进来，也不走。闵师傅说，早年他也这么站过，为了一个姑娘。',
      deed: ['MSG_FINISH_STROY', '', 'EQUAL', 308_002_310],
      receiveTaskPathPointId: 'BuildingConstrabutionSite',
      executeTaskNpcTag: 'BuildingConstrabutionSite',
      executeTitle: '你找谁',
      executeTaskStoryId: 308_002_310,
      rewardItems: [[GOLD, 30]],
    },
  ]),
);

/** 雷叔, the foreman, invites players who have carried bricks for long enough: after the first series of steps that ends with that job. */
const crewBegins = { his: asks(3001, [7, 18], 'PLOTTASK(1682)>2'), hers: asks(3001, [7, 18], 'PLOTTASK(30000370)>2') };

/**
 * Both lives get the same `way` and differ in when step 3001 is offered: from day 16 and after
 * step 1682 for him, from day 23 and after step 30000370 for her. The conditions in
 * invitationSon.ts and invitationSister.ts name the same days and steps, so a change here belongs
 * there as well. An entry of `thanks` begins with the id of its step: 3005 is the first shift,
 * 3202 the finished building.
 */
export default wayIn({
  asksHim: [crewBegins.his(16)],
  asksHer: [crewBegins.hers(23)],
  series: [way],
  thanks: [
    [3005, 'lei/happy', '三个人出去，三个人回来！比我头一回强！'],
    [3202, 'qi/happy', '封顶了！这楼少说一千吨，花盆先上去了！'],
  ],
});
