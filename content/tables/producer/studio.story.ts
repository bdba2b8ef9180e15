/*
 * Leads the player to the producer's work at the studio. A call from the window starts a talk
 * there, a second task asks for level six at the express station, and a third for a first finished
 * game. The tasks, the conversation and the thanks find each other by id, and the finished bundle
 * goes through wayIn.
 */
import { asks, BRANCH, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';

/**
 * Names the opening task both in the series and in the call that offers it.
 */
const FIRST = 224_006_010;
/**
 * The same building is used by the job's leadsTo, so the task and the job lead to one place.
 */
const STUDIO = 'BuildingGameCompany';
/**
 * Links the first task to the conversation it opens; both must use this id.
 */
const SHOUT = 324_006_010;
/** The way into the studio of 江总, who needs somebody to say no. */
const studio: Told = series(624_006_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '八楼：',
    title: '三楼窗口有人喊你',
    shortDesc: '去八楼工作室看看',
    desc: '学院路三楼的窗开着，一个戴眼镜的人喊：“你！对，你！你会说‘不’吗？”',
    ...talkAt(STUDIO, '会。不会。看情况', SHOUT),
  },
  {
    id: 224_006_015,
    baseTaskId: 624_006_015,
    preTitle: '八楼：',
    title: '第六点技巧',
    shortDesc: '飞鸟驿站干到 %m 级',
    desc: '考试要六点技巧。江总自己有五点，他说差一点的人最懂差一点的人。',
    tip: '在飞鸟驿站干活，升一级长一点技巧。不着急，椅子给你留着。',
    deed: ['MSG_EXPRESS_LEVEL', '', 'GREATOREQUAL', 6, 'early'],
    receiveTaskPathPointId: 'BuildingExpress',
  },
  {
    id: 224_006_020,
    baseTaskId: 624_006_020,
    preTitle: '八楼：',
    title: '明天上线',
    shortDesc: '做完第一个游戏',
    desc: '先考试，再开工。招人、研发、测试、上线，一关一关过，最后一晚才知道是赚是赔。',
    tip: '先看玩家最看重什么，钱就花在那儿。别超过预算，超出去的回不来。中途可以下班，明天接着做。',
    deed: ['MSG_FINISH_PRODUCER_GAME', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: STUDIO,
    rewardItems: [[2, 200]],
  },
]);
/**
 * The condition holds only while the producer level is 0, so someone who has passed the exam is
 * not called again.
 */
const studioBegins = asks(FIRST, [8, 17], 'PRODUCERLV==0');

/**
 * Each line is a speaker with a face and then the words; null marks narration, and role is the
 * player. A third entry holds questions the player may ask, each with its reply.
 */
const studioMeetings: StoryRow[] = [
  ...story(SHOUT, [
    ['jiangzong/happy', '你来了！我们做游戏。八个人，七张椅子，一个愿景。'],
    [null, '墙上贴着今天的愿景。胶带底下是昨天的，再底下是前天的，很厚。'],
    ['role', '……哪个是真的？'],
    [
      'jiangzong/wow',
      '看！就是这个！从来没人这么问过我！',
      [
        asked('所以做哪个？', '你定。真的。我一定，大家就开始收拾东西。'),
        asked('桌子底下有人', '（他压低声音。）那是我们最好的程序。别吵醒他，他在编译。'),
      ],
    ],
    ['jiangzong/smile', '六点技巧，五道题，及格就是制作人。傍晚六点前来，六点以后我说的话不算数。'],
  ]),
];

/**
 * Both lists get the same opening, built with 40. The thanks are tied to the last task, so they
 * must follow its id if that changes.
 */
export default wayIn({
  asksHim: [studioBegins(40)],
  asksHer: [studioBegins(40)],
  series: [studio],
  stories: studioMeetings,
  thanks: [[224_006_020, 'jiangzong/happy', '上线了！截止日期过了，我们还活着！下一个，明天！']],
});
