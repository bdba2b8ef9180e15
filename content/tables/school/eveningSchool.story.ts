import { awake } from '#content/goods/school/awake';
import { asks, BRANCH, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';

const GOLD = 2;
const FIRST = 234_010_010;
const TALK = 334_010_010;

/** The story that opens the evening school: 雨烟 hands out its flyers, but sits in the class nearly alone. */
const eveningSchool: Told = series(634_010_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '夜校：',
    title: '传单背面',
    shortDesc: '找发传单的雨烟',
    desc: '雨烟发了那么多传单，昨晚教室里还是只来了七个人。其中一个，是来躲雨的。',
    ...talkAt('NPCGuDaVuz', '夜校还收人吗？', TALK),
    rewardItems: [[GOLD, awake.fee]],
  },
  {
    id: 234_010_020,
    preTitle: '夜校：',
    title: '矮椅子',
    shortDesc: '去永兴学校上一节夜校',
    desc: '椅子是给八岁的人坐的。文老师说，膝盖放不下，就放在旁边。',
    tip: '下午一点到六点，在永兴学校点“夜校报名”。一节课两个钟头，先吃饱再去。',
    deed: ['MSG_FINISH_LEARN_CLASS', '*', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: 'BuildingSchool',
  },
  {
    id: 234_010_030,
    preTitle: '夜校：',
    title: '小红章',
    shortDesc: '学完一门课，考过它',
    desc: '一门课四节，一天一节。考过了，技巧加一，还有一张文老师亲手写的证书。',
    tip: '课上讲过的，点“资料”能翻雨烟的笔记。六十分就算过。',
    deed: ['MSG_PASS_LEARN_TEST', '*', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: 'BuildingSchool',
    rewardItems: [[GOLD, 60]],
  },
]);
/**
 * In the sister's life the story comes when the player has handed out the school's flyers, or on day 22 without that. It comes between 8:00 and
 * 16:00, so that the first lesson is possible on the same day.
 */
const HANDED_OUT = 'PLOTTASK(214010011)>2||DAY>=22&&HOUR>=8&&HOUR<16';

const schoolBegins = {
  // Not while 雨烟, who hands out the flyers, is away.
  his: asks(FIRST, [8, 16], 'MISSING(18)==0'),
  hers: asks(FIRST, [8, 16], HANDED_OUT),
};

const schoolTalk: StoryRow[] = story(TALK, [
  ['yuyan/wow', '收！……咳。我是说，还有几个位子。四十三个。'],
  ['role/smile', '都教什么？'],
  [
    'yuyan/smile',
    '会计，打字，还有怎么坐着不睡着。第三门最难，隔壁那位的头，一节课能按三次铃。',
    [
      asked('头按铃？', '（她拿脑门在传单上点了一下。）就这样。要是你先按，就是你答。'),
      asked('我怕学不会', '我第一天把名字写错了。……真的。写成别人的了。'),
    ],
  ],
  ['yuyan/shy', '老生带新生，第一节的学费我出。不是送，是借。你考过一门，就算还了。'],
  [null, '她把二十块钱夹在传单里，叠得很小，像怕它反悔。'],
  ['yuyan/happy', '下午一点以后都行，六点关门。坐前排！后排的都在梦里。'],
]);

export default wayIn({
  asksHim: [schoolBegins.his(19)],
  asksHer: [schoolBegins.hers(15)],
  series: [eveningSchool],
  stories: schoolTalk,
  thanks: [[234_010_030, 'teacher/smile', '矮椅子没白坐。这个红章，我盖了两遍才盖正。']],
});
