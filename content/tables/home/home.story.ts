import type { Step } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';

const KEY = 313_007_010;
/** Condition: the father is at home, not at work, at the market, or in town to meet the player. */
const AT_HOME = 'FAOUT==0';
const NOT_LATE = 'FALATE==0';
/** Condition: the player has a house of their own. */
const HAS_HOUSE = 'OWNHOUSE()==1';

/** The first day in the family's own house, as soon as the player has the key. */
export const firstDay: readonly Step[] = [
  {
    id: 213_007_010,
    baseTaskId: 613_007_010,
    preTitle: '自己的家：',
    bDry: true,
    title: '一人一张床',
    shortDesc: '%beds',
    desc: '屋里只有回声。妈妈说：先买床，一人一张，谁也别让。买回来点“装修”，拖进屋里就行。',
    deed: ['MSG_BEDS_MISSING', '', 'LESS', 1],
    waits: [[HAS_HOUSE, '先有自己的家，再摆床']],
    receiveTaskPathPointId: 'familyBeds',
    rewardItems: [[104004055, 1]],
  },
  {
    id: 213_007_020,
    baseTaskId: 613_007_020,
    preTitle: '自己的家：',
    bDry: true,
    title: '门边的钉子',
    shortDesc: '傍晚回家，跟爸爸说句话',
    desc: '爸爸在门边敲了一颗钉子，敲得很正。他说等你回来再挂东西。',
    tip: '爸爸五点下班。进门走近他，点他的名字。加班的那天他回来得晚，第二天再说。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', KEY],
    condition: `${AT_HOME}&&${NOT_LATE}&&${HAS_HOUSE}`,
    waits: [
      [HAS_HOUSE, '等有了自己的门，再来挂钥匙'],
      [NOT_LATE, '爸爸今天忙到夜里，明天再说'],
      [AT_HOME, '17:00以后再来', 17],
    ],
    receiveTaskPathPointId: 'familyHome',
    executeTaskNpcTag: 'NPCFather',
    executeTitle: '挂什么？',
    executeTaskStoryId: KEY,
    rewardItems: [[104004043, 1]],
  },
];

const theKey = story(KEY, [
  ['father', '回来了。……把那个递给我。'],
  [null, '他从布包里拿出一把钥匙，锈的，齿都磨圆了。'],
  ['role/wow', '这是……老家的？'],
  ['father>sad', '门没了，钥匙在我兜里。水来那天，我锁了门才走的。'],
  ['mother/smile', '锁它干什么，连墙都没剩。'],
  ['father>sad', '习惯了。'],
  [
    null,
    '他把旧钥匙挂在钉子上，退后一步，看正不正。',
    [asked('正的', '（他没说话，拿袖子擦了擦钥匙。）'), asked('左边低一点', '（他又敲了半下。墙那边有人问：谁呀？）')],
  ],
  ['father', '新的你拿着。旧的挂这儿。往后谁出门，摸它一下，就知道要回来。'],
  ['role/shy', '……嗯。'],
  ['mother/happy', '行了行了，洗手，吃饭。钉子又不顶饱。'],
]);

export default wayIn({
  stories: theKey,
});
