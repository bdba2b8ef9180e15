/*
 * Tells a story in two steps: shake a kite out of one tree and bring it to the grandson, then do
 * the same with a straw hat for the leader. A step counts as done once the player has the item,
 * and the talk that closes it takes the item away again through an option. The start lies in
 * task_trigger_condition_db, which refers to `kite.taskId`.
 */
import { BRANCH, series } from '#content/goods/series/series';
import { tellWith } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import { speakers } from './wayIn';

/** Things that the wind has blown into a tree: the id of the tree, the step that asks for the thing, and the item. */
export const kite = { id: 56, taskId: 215_004_010, itemId: 115_004_001 } as const;
/**
 * Has the same shape as `kite`, so `treeOf` takes either. The item id serves twice: the step waits
 * for it, and `GIVE_HAT` removes it.
 */
export const hat = { id: 55, taskId: 215_004_020, itemId: 115_004_002 } as const;
/**
 * The path point of a tree: `treeOf(hat)` gives `InteractiveTree_55`.
 */
const treeOf = ({ id }: { id: number }): string => `InteractiveTree_${id}`;

/**
 * Binds the speakers of wayIn.ts, so that lines can use keys such as `parkLeader/happy`.
 */
const story = tellWith(speakers);
const [GOLD, BUN] = [2, 104_001_001];
/**
 * Each option takes one piece of its item, by an amount of -1. Both answers in a closing talk
 * carry the same option, so the choice changes the words but not what the player gives up.
 */
const [GIVE_KITE, GIVE_HAT] = [515_004_010, 515_004_020];
/**
 * In playing order: the first step opens with `LOST_KITE` and closes with `KITE_BACK`, the second
 * closes with `HAT_BACK`. The second has no opening talk; the end of `KITE_BACK` already mentions
 * the missing hat.
 */
const [LOST_KITE, KITE_BACK, HAT_BACK] = [315_004_010, 315_004_020, 315_004_030];

/** A story about a kite in a tree, and what comes down with it. */
export default wayIn({
  series: [
    series(615_004_010, BRANCH, [
      {
        id: kite.taskId,
        preTitle: '公园：',
        title: '风筝不肯下来',
        shortDesc: '摇一摇公园西头那棵树',
        desc: '陪练的孙子说，风筝没有挂住，是它自己不想下来。',
        tip: '一下摇不下来就多摇几下。',
        deed: ['MSG_HAVE_ITEM', String(kite.itemId), 'GREATOREQUAL', 1],
        firstReceiveTitle: '你在看什么？',
        firstReceiveStoryId: LOST_KITE,
        firstTaskReceiveTip: '<color=#2f74c0>陪练的孙子</color>仰着头，跟一棵树说话',
        receiveTaskPathPointId: treeOf(kite),
        finisTaskNpcTag: 'ParkGrandson',
        finishTaskPathPoint: 'ParkGrandson',
        finishTitle: '它下来了',
        finisTaskStoryId: KITE_BACK,
        rewardItems: [[GOLD, 10]],
      },
      {
        id: hat.taskId,
        preTitle: '公园：',
        title: '帽子也上去了',
        shortDesc: '摇一摇公园门口那棵树',
        desc: '风筝线从树上下来的时候，带走了一顶草帽。领操的奶奶每喊到四，就往上看一眼。',
        tip: '一下摇不下来就多摇几下。',
        deed: ['MSG_HAVE_ITEM', String(hat.itemId), 'GREATOREQUAL', 1],
        receiveTaskPathPointId: treeOf(hat),
        finisTaskNpcTag: 'ParkLeader',
        finishTaskPathPoint: 'ParkLeader',
        finishTitle: '您的草帽',
        finisTaskStoryId: HAT_BACK,
        rewardItems: [
          [BUN, 2],
          [GOLD, 20],
        ],
      },
    ]),
  ],
  stories: [
    ...story(LOST_KITE, [
      ['parkGrandson/sad', '嘘。它在上面。'],
      ['role/talk', '谁在上面？'],
      ['parkGrandson/talk', '我的风筝。它说上面风好，不下来了。'],
      ['role/smile', '你叫过它吗？'],
      ['parkGrandson/sad', '叫了三遍。它点点头，又往上挪了一根树枝。'],
      ['parkGrandson/talk', '奶奶说树我摇不动。你是大人，你摇得动吗？'],
    ]),
    ...story(KITE_BACK, [
      [
        'role/smile',
        '它下来了。',
        [
          ['给他', '它让我告诉你：上面的风，也就那样。', 0, GIVE_KITE],
          ['先试试线', '我替你拽了拽线，还结实。给你。', 0, GIVE_KITE],
        ],
      ],
      ['parkGrandson/happy', '我就知道！它每回都说不回来，每回到了吃饭就回来！'],
      [null, '他把风筝抱在怀里拍了拍，像拍一只刚洗完澡的狗。'],
      ['parkGrandson/wow', '……咦，奶奶的草帽呢？刚才还挂在栏杆上。'],
    ]),
    ...story(HAT_BACK, [
      [
        'role/smile',
        '奶奶，您的草帽。',
        [
          ['给她', '它在树上歇了一会儿，叶子我都摘干净了。', 0, GIVE_HAT],
          ['替她挂好', '您接着喊，我给您挂回去。', 0, GIVE_HAT],
        ],
      ],
      ['parkLeader/happy', '一、二、三，挂好。好，第四拍齐了。'],
      [null, '草帽在栏杆上晃了两下。后面三个人当是新动作，也跟着晃了两下。'],
      ['parkLeader/smile', '这两个馒头你拿着。明天还来的话，第二排给你留个空。'],
    ]),
  ],
  options: [
    { id: GIVE_KITE, name: '给他', effects: [{ do: 'items', list: [[kite.itemId, -1]] }] },
    { id: GIVE_HAT, name: '给她', effects: [{ do: 'items', list: [[hat.itemId, -1]] }] },
  ],
});
