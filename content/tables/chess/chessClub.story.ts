/*
 * Tells the story of the chess club in two series of steps. The first brings a chess board to the
 * club and then asks for three wins; the second climbs a ladder of four stages, with a talk before
 * each. A talk step names a story id, and `chessClubMeetings` holds the dialogue under the same
 * id, so the two must stay in step. At the end `wayIn` receives the series, the dialogues, the
 * requests that start them and the words of thanks.
 */
import { asks, BRANCH, type Step, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, tellWith } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';

/**
 * Serves both as the place of the talks and as the goal that the path leads to.
 */
const CLUB = 'BuildingQishe';
const [GOLD, CHESSMAN] = [2, 117_020_001];
/**
 * Story ids, in the order in which the steps reach them. Each is used by one talk step and by one
 * dialogue below.
 */
const [BOARD, NAME, CUFF, TWO_LEFT, LAST] = [317_020_010, 317_020_030, 317_020_050, 317_020_070, 317_020_090];
/**
 * The request and the first series share this id, so that accepting leads to the step that opens
 * the series.
 */
const FIRST = 217_020_010;

/** The player takes a chess board from 段老师 to the club. */
const chessClub: Told = series(617_020_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '棋社：',
    title: '第二好的棋盘',
    shortDesc: '把棋盘送到聚贤棋社',
    desc: '段老师有两块棋盘。最好的那块谁也不借。第二好的这块，他让你抱去聚贤棋社，说那儿天天坐着三个人，等输等了好些年。',
    ...talkAt(CLUB, '段老师让我送棋盘来', BOARD),
    rewardItems: [[CHESSMAN, 1]],
  },
  {
    id: 217_020_020,
    preTitle: '棋社：',
    title: '三张凳子',
    shortDesc: '在棋社赢 %c/%m 盘',
    desc: '三张桌子，三个人，三壶茶。你坐的那张凳子带轮子，输了赢了都能滑到下一桌。',
    tip: '聚贤棋社点“今日挑战”。每天三位，输了能再来，全赢下来有奖。一盘四十分钟。',
    deed: ['MSG_CHALLENGE_CHINESE_CHESS_WIN', '', 'ACCUMULATE', 3],
    receiveTaskPathPointId: CLUB,
    rewardItems: [[GOLD, 30]],
  },
]);
/**
 * Made once and called twice below, with 77 for him and 79 for her, so both players get the same
 * first step.
 */
const chessClubBegins = asks(FIRST, [9, 17]);

/** Returns the step for a stage of the ladder. A stage that was won before the step began counts as well. */
const stage = (id: number, number: number, title: string, desc: string, prize: number): Step => ({
  id,
  preTitle: '擂台：',
  title,
  shortDesc: number < 4 ? `在擂台过第${' 一二三'[number]}轮` : '在擂台赢下最后一个',
  desc,
  tip: '聚贤棋社点“擂台”。每轮赢下一半对手就算过，剩下的他们自己下。新名单隔天才写上去。',
  deed: ['MSG_CHESS_STAGE', '', 'GREATOREQUAL', number, 'early'],
  receiveTaskPathPointId: CLUB,
  rewardItems: [[GOLD, prize]],
});
/**
 * A talk step sets no reward of its own; the prize comes with the stage that follows. `story` has
 * to be an id that `chessClubMeetings` defines.
 */
const talk = (id: number, title: string, desc: string, words: string, story: number): Step => ({
  id,
  preTitle: '擂台：',
  title,
  shortDesc: '去棋社找段老师',
  desc,
  ...talkAt(CLUB, words, story),
});
/** For each stage of the ladder: id of the step that the player must have reached before the stage opens. */
export const LADDER = [59020, 59023, 59025, 59027];
/**
 * Talks have even ids and stages odd ones: 59020 is a talk, 59021 is stage 1 and 59027 is stage 4.
 * `LADDER`, the thanks below and the conditions in the club's own wayIn repeat some of these
 * numbers, so a changed id must be changed there as well. The last step overrides the
 * `rewardItems` that `stage` made, because it gives chessmen besides the gold; its 120 therefore
 * stands twice, and the one in the list counts.
 */
export const chessLadder: Told = series(617_020_110, BRANCH, [
  talk(59020, '名字上墙', '棋社有面黑板，写着十六个名字。今天多了一个，在最下面，字最小，是你的。', '墙上那个是我？', NAME),
  stage(59021, 1, '十六个名字', '段老师说，黑板不大，一次写四个。赢两个，他就替你擦。', 40),
  talk(59022, '白袖口', '段老师擦黑板不用板擦，用袖口。擦完袖口还是白的，谁也不知道怎么回事。', '段老师，您的袖口……', CUFF),
  stage(59023, 2, '写上去三个', '名字少了，字就大了。坐在门口已经能看清谁还没输。', 50),
  talk(59024, '字越写越大', '黑板上空了一半，有人拿它记菜价。段老师没擦，改了一个错字。', '黑板怎么空了？', TWO_LEFT),
  stage(59025, 3, '只剩两个', '两个里赢一个。季大爷说他没紧张，他哼歌是因为高兴。', 60),
  talk(59026, '最后一行', '今天棋社没人说话，连马村长都把喇叭放下了。', '他们怎么都看着我？', LAST),
  {
    ...stage(59027, 4, '擦黑板的人', '黑板上只剩两个名字。一个是你的，字已经跟别人一样大了。', 120),
    rewardItems: [
      [GOLD, 120],
      [CHESSMAN, 8],
    ],
  },
]);

/**
 * Adds the two speakers that belong to the club. `duan` and `role` are used below without an entry
 * here. A line starts with speaker and mood, or with null when nobody speaks.
 */
const story = tellWith({ wang: ['王老板', 'ChessOwner'], ji: ['季大爷', 'ChessOldMan'] });
const chessClubMeetings: StoryRow[] = [
  ...story(BOARD, [
    ['wang/wow', '门！先关门！……不是她？哦，送棋盘的。'],
    ['role/talk', '段老师说，这是他第二好的棋盘。'],
    ['ji/smile', '第二好的都舍得了，看来是真盼着有人来。'],
    [
      'wang/happy',
      '坐坐坐。我们仨在这儿等了六年，就等一个会输的。',
      [asked('要是我赢了呢？', '（他想了想。）那就再等六年，等你输。', 'wang'), asked('那你们自己下呢？', '下啊。都熟了，输给谁都不新鲜。', 'ji')],
    ],
    ['ji/talk', '凳子带轮子，别往后靠。上一个往后靠的，现在在对面裁缝铺上班。'],
  ]),
  ...story(NAME, [
    ['duan/talk', '是你。赢过三个人，就有资格被写上去，再被擦下来。'],
    ['role/shy', '怎么写得这么小？'],
    ['duan/smile', '名字不是我写大的。前面擦掉一个，后面就大一号。'],
    [
      'duan/talk',
      '十六个人，一轮一轮来。输的擦掉，赢的留着。',
      [asked('擦了能写回来吗？', '能。写在明年。'), asked('我能自己擦吗？', '（他看了看你的袖口。）不能。')],
    ],
  ]),
  ...story(CUFF, [
    ['duan/talk', '袖口怎么了？'],
    ['role/wow', '擦了那么多名字，还是白的。'],
    ['duan/smile', '教了四十年书，粉笔灰认得我，不往我身上落。'],
    ['ji/happy', '他每天换三件。'],
    ['duan/angry', '……观棋不语。'],
    ['duan/talk', '明天来看新名单。今晚别研究棋谱，睡觉。'],
  ]),
  ...story(TWO_LEFT, [
    ['wang/happy', '空的地方我写了菜价。反正白菜也没输过。'],
    ['duan/talk', '“菠”字少一点。我添上了。'],
    [
      'role/smile',
      '接下来是谁？',
      [asked('是您吗？', '（他把粉笔放回盒子里，摆正了。）明天看。', 'duan'), asked('是白菜吗？', '白菜六毛。你下不过它。', 'wang')],
    ],
    ['duan/talk', '剩下的人都是自己赢上来的。别小看谁，也别数他们的车。'],
  ]),
  ...story(LAST, [
    [null, '三张桌子拼成了一张。茶倒好了，没人喝。'],
    ['ji/talk', '我们仨商量过了。不管你输还是赢，我们都说早就看出来了。'],
    ['wang/smile', '我把店关了。不是躲，是真关了一天。她说来看看，到底什么东西这么好看。'],
    ['duan/smile', '这一盘，用最好的那块棋盘。'],
    ['role/wow', '您不是谁也不借吗？'],
    ['duan/happy', '没借。我摆的。'],
  ]),
];

/**
 * Both series are the same for him and her, so they stand under `series`; only the requests
 * differ. Each thanks belongs to the last step of a series.
 */
export default wayIn({
  asksHim: [chessClubBegins(77)],
  asksHer: [chessClubBegins(79)],
  series: [chessClub, chessLadder],
  stories: chessClubMeetings,
  thanks: [
    [217_020_020, 'duan/smile', '你赢了三盘，他们今天都走得晚。第二好的棋盘，成了最好的。'],
    [59_027, 'duan/smile', '最后一个名字我不擦了。留着，好叫人知道这儿下过棋。'],
  ],
});
