/*
 * Tells the story of the player's first haircut, in one version for him and one for her. Both are
 * built by the same function from three steps: a talk at the salon, the haircut, and a talk at the
 * hotel where someone judges the result. The versions differ in their base id, two descriptions
 * and the two conversations they open. The conversations are written further down under the same
 * ids that the steps refer to. The export hands the series, their starting conditions and all the
 * conversations to wayIn.
 */
import { asks, BRANCH, type Step, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';

const [SALON, HOTEL] = ['BuildingHairSalon', 'BuildingHotel'];
/**
 * Ids of the four conversations: the talk at the salon and the talk at the hotel, for him and for
 * her. A step names its conversation by this id and hairMeetings defines it under the same one, so
 * both sides use these constants.
 */
const [FOR_HIM, FOR_HER, SEEN_HIM, SEEN_HER] = [324_101_010, 324_101_030, 324_101_050, 324_101_070];
/**
 * The id of the first step. The other two are FIRST + 10 and FIRST + 20, and hairBegins uses it to
 * name where the series starts.
 */
const FIRST = 224_101_010;

/**
 * Builds one version of the series. `invited` is the conversation that the first step opens and
 * `seen` the one that the last step opens; `shortest` and `who` are the descriptions of those same
 * two steps. The haircut in the middle is the same for both versions.
 */
const told = (baseId: number, invited: number, seen: number, { shortest, who }: { shortest: string; who: string }): Told => {
  // The steps are listed in the order of play. In the two talking steps talkAt supplies the
  // remaining fields; it is spread after the texts, so a field that it sets would replace one of
  // the same name above it.
  const steps: Step[] = [
    {
      id: FIRST,
      preTitle: '头等大事：',
      title: '相信我',
      shortDesc: '去剪刀手理发找托尼老师',
      desc: shortest,
      ...talkAt(SALON, '老师，我头发怎么了？', invited),
    },
    {
      id: FIRST + 10,
      preTitle: '头等大事：',
      title: '就剪一点点',
      shortDesc: '在托尼老师那儿剪个头',
      desc: '两面镜子，两个你，都比你先知道结果。挑一个看着不哭的。',
      tip: '到剪刀手理发点“理发”。六十元起，板寸和锅盖头最便宜。剪了哪儿都看得见。',
      deed: ['MSG_HAIR_CUT', '', 'ACCUMULATE', 1, 'early'],
      receiveTaskPathPointId: SALON,
    },
    {
      id: FIRST + 20,
      preTitle: '头等大事：',
      title: '还认得出来吗',
      shortDesc: '回好再来宾馆让人看看',
      desc: who,
      ...talkAt(HOTEL, '（转一圈）', seen),
      rewardItems: [[2, 30]],
    },
  ];
  // Both versions pass the same step ids, so the base id is what tells them apart here. The result
  // carries the `base` and `plot` rows that the table files pick up.
  return series(baseId, BRANCH, steps);
};
/** The son's first haircut, shortly before his parents come to town. */
const hairForHim = told(624_101_010, FOR_HIM, SEEN_HIM, {
  shortest: '托尼老师在街上拦住你，退后一步，眯起一只眼，又眯起另一只。他说：先别动，你头上有件作品没做完。',
  who: '爸妈的火车快到了。你想先找个人试试：这颗头，还像不像家里出来的那颗。',
});
/**
 * Her first haircut, with her little brother along to supervise. The base id is 100 above his,
 * because the base rows of both versions end up together in base_task_db.
 */
const hairForHer = told(624_101_110, FOR_HER, SEEN_HER, {
  shortest: '小满拿两根手指比了比你的刘海，又比了比自己的眼睛。他说：姐，你看路的时候，它们也在看。',
  who: '小满一路上绕着你走，前面看完看后面，一句话不说。宋姐在柜台后面等着听他的结论。',
});
/**
 * Still a function: the export calls it with 36 for him and 31 for her, and both start at the same
 * first step.
 */
const hairBegins = asks(FIRST, [7, 17]);

/**
 * A line is a speaker with a mood, the words and, where the player can choose, a list of answers
 * that each bring their own reply. A null speaker is the narrator. After a choice the list goes on
 * with the same next line, so that line has to fit both answers. story returns several rows, which
 * are spread to keep this one flat list.
 */
const hairMeetings: StoryRow[] = [
  ...story(FOR_HIM, [
    ['tony/smile', '坐。'],
    ['role/talk', '我就问问多少钱。'],
    ['tony/talk', '上回谁剪的？'],
    ['role/smile', '我妈。拿的是剪羊毛那把。'],
    [null, '他绕着你走了一圈，又倒着走了一圈，在本子上画了一个圆，把圆擦了。'],
    [
      'tony/happy',
      '手艺很好，羊选错了。剪完去见谁？',
      [
        asked('去见我爸妈', '（他把剪刀放下，洗了手，又拿起来。）……那得认真剪。'),
        asked('谁也不见', '（他点点头。）那就是去见所有人。走在街上，人家先看的就是头。'),
      ],
    ],
    ['tony/smile', '相信我。'],
    ['>shy', '剪刀咔嚓响了一下。还没剪，他在热身。'],
  ]),
  ...story(FOR_HER, [
    ['tony/smile', '两位？一位剪，一位劝？'],
    ['brother/talk', '我监督。'],
    ['tony/talk', '监督什么？'],
    ['brother/talk', '在家都是她自己剪。左边剪短了修右边，右边短了修左边。修到吃饭才停。'],
    ['tony/wow', '用什么剪的？', [asked('厨房剪子', '（他闭上眼睛，默哀了三秒。）'), asked('指甲刀', '（他扶住了椅子。小满给他倒了杯水。）')]],
    ['tony/happy', '没事，头发会长的。这是我这一行最大的秘密。'],
    ['brother/smile', '记一条：头发会长的。'],
    ['tony/smile', '所以，相信我。'],
  ]),
  ...story(SEEN_HIM, [
    ['song/smile', '住不住？不住也坐。'],
    ['role/smile', '宋姐，是我。'],
    ['song/wow', '……哎哟！我还当是哪儿来的实习生！'],
    [null, '她从柜台后面出来，把你转了半圈，拍掉你肩膀上三根头发。'],
    [
      'song/talk',
      '托尼剪的？他跟你说什么了？',
      [asked('他说相信他', '他跟谁都这么说。可这回……（她又看了看。）这回能信。'), asked('他说还差一点', '千万别回去！他的“差一点”，能差到头皮。')],
    ],
    ['song/smile', '你爸妈见了要愣一愣。站着别动，认不出头，也认得出那股傻劲儿。'],
  ]),
  ...story(SEEN_HER, [
    ['song/wow', '快快快，转过来我看看！……小满，你说。'],
    [null, '小满背着手，看了很久。宾馆里的钟走了四下。'],
    ['brother/talk', '左边，好。右边，好。后面……'],
    ['song/talk', '后面怎么了？'],
    [
      'brother/smile',
      '后面像妈妈。',
      [asked('（摸摸他的头）', '（他躲了一下，没躲远。）……我的不剪。'), asked('那你以后走我后面', '（他想了想。）行。我本来就走后面。')],
    ],
    ['song/smile', '这颗头，我这儿免费照镜子。'],
  ]),
];

/**
 * His and her series go in separately because they share their step ids. The conversations need no
 * such split, as each has an id of its own.
 */
export default wayIn({
  asksHim: [hairBegins(36)],
  asksHer: [hairBegins(31)],
  seriesForHim: [hairForHim],
  seriesForHer: [hairForHer],
  stories: hairMeetings,
});
