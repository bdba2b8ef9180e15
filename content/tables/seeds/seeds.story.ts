import { asks, BRANCH, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';

const NEWBORN = 316_224_010;
const [FIRST, MIX] = [216_224_010, 216_224_020];
const CENTRE = 'BuildingAgriculturalCenter';

/** After the flood the town has lost its seeds, and 谷技术员 shows the player how to make new ones from crops. */
const seedDrum: Told = series(616_224_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '种子：',
    title: '滚筒里的幼儿园',
    shortDesc: '去助农中心找谷技术员',
    desc: '种子库进过水，每一袋都发了芽，发在袋子里。谷技术员给它们一个一个念了名字，才倒掉。',
    ...talkAt(CENTRE, '这滚筒是做什么的？', NEWBORN),
  },
  {
    id: MIX,
    preTitle: '种子：',
    title: '生一个试试',
    shortDesc: '在助农中心合成一次种子',
    desc: '两样菜放进去，摇两下，出来的谁也不像。谷技术员说像，像它奶奶。',
    tip: '助农中心，点“种子合成”。两个同样的菜换一粒种子，凑对了还有惊喜。',
    deed: ['MSG_FINISH_SEED_SYNTHESIS', '', 'ACCUMULATE', 1],
    receiveTaskPathPointId: CENTRE,
  },
]);
const seedDrumBegins = asks(FIRST, [8, 17], 'FLOODSTAGE==4');

const seedDrumStories: StoryRow[] = story(NEWBORN, [
  ['gu/shy', '轻一点说话，它们刚睡着。这是洗衣机改的，转得很温柔。'],
  ['role/talk', '菜放进去，出来什么？'],
  ['gu/happy', '种子！大人进去，孩子出来。有时候是自己的，有时候……是个惊喜。'],
  [
    'gu/smile',
    '白菜和萝卜处得来，草莓和葡萄也行。番茄跟黄瓜老吵架，可吵出来的最值钱。',
    [
      asked('什么都没有呢？', '（她摸了摸滚筒。）那就是它们还没准备好。不怪谁。'),
      asked('剩下一个怎么办？', '（她很认真。）一个不会变成种子，它会变成回忆。所以凑双数。'),
    ],
  ],
]);

export default wayIn({
  asksHim: [seedDrumBegins(1)],
  series: [seedDrum],
  stories: seedDrumStories,
  thanks: [[216_224_020, 'gu/happy', '像它奶奶！我就说像它奶奶！']],
});
