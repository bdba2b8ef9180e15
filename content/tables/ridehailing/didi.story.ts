/*
 * Tells how the player becomes a driver: a message leads to a talk with 舒心, then come a free trial
 * ride and an hour of paid work. The talk that ends the first task is written below the tasks, and
 * `wayIn` joins both with the beginning and the closing thanks.
 */
import { asks, BRANCH, series } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';

/**
 * Shared by the first task and by `didiBegins`, so the beginning can't point elsewhere.
 */
const FIRST = 222_002_010;
/**
 * The first task both plays this story and waits for its end; with two different ids it would stay
 * open.
 */
const MEETING = 322_002_010;
const AT = 'BuildingCarRent';

/** 舒心 looks for careful drivers. */
const didi = series(622_002_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '小滴：',
    title: '电台没人换',
    shortDesc: '去小滴租车找舒心',
    desc: '新驾照还没焐热，手机响了一声：“听严教练说，你开车茶都不洒。我这儿有辆车，三天没人跟它说话了。——小滴租车，舒心”',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', MEETING],
    receiveTaskPathPointId: AT,
    executeTaskNpcTag: AT,
    executeTitle: '哪辆车？',
    executeTaskStoryId: MEETING,
  },
  {
    id: 222_002_015,
    preTitle: '小滴：',
    title: '先试一单',
    shortDesc: '找舒心当司机，免费试一单',
    desc: '试的这一单不收你钱，也不给你钱。把人送到，舒心就把钥匙挂在你名下。',
    tip: '跟舒心说话，点“当司机”。跟着地上的箭头开，停进蓝框，客人才会上车。',
    deed: ['MSG_CARRY_A_PEOPLE', '', 'ACCUMULATE', 1],
    over: 'DIDI==2',
    receiveTaskPathPointId: AT,
  },
  {
    id: 222_002_020,
    preTitle: '小滴：',
    title: '后座有人',
    shortDesc: '租一辆车，跑满一小时',
    desc: '钥匙挂在你名下了。租一辆车，街上的人会自己招手。',
    tip: '跟舒心说话，点“租车开工”；还没试过车，就先点“当司机”。收工要把车开回小滴租车。',
    deed: ['MSG_DIDI_WORK_TIME', '', 'ACCUMULATE', 1],
    receiveTaskPathPointId: AT,
    rewardItems: [[2, 80]],
  },
]);
/** The story begins when the player has the driving licence. */
const didiBegins = asks(FIRST, [7, 17], 'DRIVING==5&&DIDI==0');

/**
 * A line with null for its speaker is narration.
 */
const didiMeeting = story(MEETING, [
  [null, '橱窗里停着一排小车。最里头那辆开着收音机，没人，在放一首很老的歌。'],
  ['shuxin/smile', '听见没？上一位司机走的时候，放的就是这首。那天他闺女出嫁。'],
  ['role/wow', '这您也知道？'],
  [
    'shuxin',
    '听电台就知道。听新闻的，钱不够；听相声的，没人说话；什么都不听的，那天得给他倒杯水。',
    [asked('那我听什么？', '先听客人的。他们比电台好听。'), asked('车费怎么算？', '按公里。租金三十起，油钱自己出，剩下的全是你的。')],
  ],
  ['shuxin/happy', '先试一单，不收你钱，也不给你钱。把人送到，我就把钥匙挂你名下。'],
]);

/**
 * The key in `thanks` repeats the id of the last task and must change with it.
 */
export default wayIn({
  asksHim: [didiBegins(29)],
  asksHer: [didiBegins(45)],
  series: [didi],
  stories: didiMeeting,
  thanks: [[222_002_020, 'shuxin/smile', '你还车的时候，电台停在老歌那一台。客人今天坐得挺舒服吧？']],
});
