/*
 * Tells how the player gets a first axe and learns to fell trees: a talk with an old woodcutter, a
 * first shift in the wood, then ten logs sold. The talk completes the first step, which hands over
 * the axe, and `wayIn` offers the series in both lives.
 */
import { opens } from '#content/goods/opens';
import { asks, BRANCH, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';

const OLD_AXE = 323_002_010;
const [GOLD, FIRST_AXE] = [2, 10_040];
const FIRST = 50_100;
/**
 * This option only opens the dialog that shows the axe. The axe itself comes as the reward of step
 * `FIRST`, so removing that reward would leave the player with a picture.
 */
const TAKE = 523_002_030;

/** 闵师傅, an old woodcutter, can't fell trees any more and gives the player his axe. */
export const felling: Told = series(623_002_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '伐木：',
    title: '斧头想上山',
    shortDesc: '去永兴工地找闵师傅',
    desc: '闵师傅在藤椅后面翻出一把斧头，擦了半天，又举起来试了试，然后慢慢地、慢慢地放下来，扶住了腰。',
    ...talkAt('BuildingConstrabutionSite', '闵师傅，您没事吧？', OLD_AXE),
    rewardItems: [[FIRST_AXE, 1]],
  },
  {
    id: 50_101,
    preTitle: '伐木：',
    title: '头一棵',
    shortDesc: '去松树林走一趟',
    desc: '闵师傅说，先听，再看，再砍。听什么他没说，他说听见了就知道了。',
    tip: '松树林早上七点到下午六点能进。一趟三个钟头，走近松树，按住“砍”，到它倒下。',
    deed: ['MSG_ENTER_FELLING_PLACE', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: 'BuildingFelling',
  },
  {
    id: 50_102,
    preTitle: '伐木：',
    title: '十根木头',
    shortDesc: '在木材场卖掉 %c/%m 根木头',
    desc: '木材场的老板收木头不看，敲。敲一下，歪头听一听，跟医生一样。',
    tip: '木头在背包里，到木材场点“卖木头”。',
    deed: ['MSG_STELL_WOOD', '*', 'ACCUMULATE', 10, 'early'],
    receiveTaskPathPointId: 'BuildingWoodYard',
    rewardItems: [[GOLD, 40]],
  },
]);
/**
 * Sets no condition besides the window from 7 to 17, unlike the farmhand series.
 */
const fellingBegins = asks(FIRST, [7, 17]);

/**
 * The line with `null` is narration without a speaker. Answers made by `asked` bring their own
 * reply and need no option id.
 */
const fellingMeetings: StoryRow[] = story(OLD_AXE, [
  ['min/tired', '没事。早年我跟它一块儿上山，一块儿下来。现在它还能上，我就剩下来了。'],
  ['role/smile', '这斧头真亮。'],
  ['min/smile', '四十年，换过三个柄，换过两个头。还是那一把。'],
  [null, '你想了想，觉得哪儿不对，又觉得他说得很对。'],
  ['min/talk', '你拿去，它闲不住。', [['接过斧头', '比看着沉。', undefined, TAKE]]],
  [
    'min/talk',
    '记着：砍开了头的树，就把它砍完。',
    [
      asked('为什么？', '（他把茶喝了一口。）最后那根木头，跟着最后那一斧头下来。人也一样。'),
      asked('要是砍空了呢？', '（他笑了，胡子歪到一边。）那就转一圈，当作是故意的。'),
    ],
  ],
  ['min/happy', '山上有只松鼠，姓什么我不知道，搬过十一次家。替我问个好。'],
]);

export default wayIn({
  asksHim: [fellingBegins(18)],
  asksHer: [fellingBegins(32)],
  series: [felling],
  stories: fellingMeetings,
  options: [{ id: TAKE, name: '', effects: [opens('vShowItemInConversationDialog', { itemId: FIRST_AXE })] }],
  thanks: [[50_102, 'min/smile', '十根，都是听着声砍下来的。我当年头一斧子，砍的是自己的帽子。']],
});
