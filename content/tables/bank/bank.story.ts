/*
 * Tells how the player comes to the bank twice, first to open an account and later to install the
 * fund app. Each visit is a series with a single task, an invitation that depends on the balance,
 * and a story. The invitation leads to the task, and the task is done once its story has finished.
 * At the end everything is handed to `wayIn` together.
 */
import { asks, BRANCH, series } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';

const GOLD = 2;
const AT = 'BuildingBank';
/**
 * The tasks, each tied to its story below through `deed`.
 */
const [ACCOUNT, APP] = [212_012_010, 212_012_110];
/** Stories for opening the account, and for installing the fund app. */
export const [OPENING, INSTALLING] = [312_012_010, 312_012_110];

/** The first steps at the bank, with the clerk 秦柜员. */
const account = series(612_012_010, BRANCH, [
  {
    id: ACCOUNT,
    preTitle: '银行：',
    title: '钱也要有张床',
    shortDesc: '去永兴银行开户',
    desc: '兜里的钱会响，一响就有人听见，多半是你自己。秦柜员说，开户不要钱，要耐心。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', OPENING],
    receiveTaskPathPointId: AT,
    rewardItems: [[GOLD, 20]],
  },
]);
const funds = series(612_012_110, BRANCH, [
  {
    id: APP,
    preTitle: '银行：',
    title: '会坐过山车的钱',
    shortDesc: '请秦柜员装个攒攒',
    desc: '你的存款在保险柜里睡胖了。秦柜员说，有些钱喜欢睡觉，有些钱喜欢出门。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', INSTALLING],
    receiveTaskPathPointId: AT,
    rewardItems: [[GOLD, 30]],
  },
]);
/**
 * Two separate series, handed on as one.
 */
const bank = { plot: [...account.plot, ...funds.plot], base: [...account.base, ...funds.base] };

/** Only players without an account, or without the app, are invited. */
const accountBegins = asks(ACCOUNT, [7, 18], 'BANK<0');
/**
 * A balance of 999 is not enough, 1000 is. The clerk names this sum in her first line, so change
 * both together.
 */
const fundsBegin = asks(APP, [7, 18], 'BANK>=1000&&FUNDAPP==0');

/**
 * A `null` speaker marks narration. After a choice and its reply, the talk goes on the same way
 * for either answer.
 */
const bankStories = [
  ...story(OPENING, [
    ['qin', '您好。请先看这行小字。'],
    ['role/talk', '“本行概不负责……”后面太小了。'],
    ['qin/smile', '后面是：“……雨伞。”去年丢过一把。'],
    ['role/smile', '那钱呢？'],
    ['qin', '钱负责。一年三分利，每天算一次，算到小数点后面睡着为止。'],
    [
      'qin',
      '请设个密码。别用生日，别用六个八。',
      [asked('六个九', '（她看了你一眼，写下：“客户很有创意。”）'), asked('今天的日子', '（她点点头。从来没人忘记自己第一次有存折的那天。）')],
    ],
    [null, '她盖了三个章，最后一个盖歪了，又补了一个正的。'],
    ['qin/happy', '好了。从现在起，您在永兴有一个抽屉。'],
  ]),
  ...story(INSTALLING, [
    ['qin', '您的存款满一千了。按规定，我得劝您别乱动。'],
    ['role/talk', '我没想动。'],
    ['qin', '按另一条规定，我得告诉您，还有个东西叫“攒攒”。'],
    [null, '手机屏幕上有一条线，爬上去，滑下来，又爬上去。'],
    ['role/wow', '这是……心电图？'],
    ['qin/smile', '是基金。看的人才有心电图。'],
    ['qin', '三点前下单，按今天的价；三点后，按明天的。买了就放着，放得越久，手续费越少。'],
    ['role/talk', '那什么时候卖？'],
    ['qin/shy', '这行字……合同上没有。'],
  ]),
];

/**
 * Him and her get the same invitations, but with different numbers.
 */
export default wayIn({
  asksHim: [accountBegins(21), fundsBegin(42)],
  asksHer: [accountBegins(12), fundsBegin(44)],
  series: [bank],
  stories: bankStories,
});
