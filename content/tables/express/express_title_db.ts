/*
 * Builds the ten levels of the station, each with a name, an icon, what it opens and what the head
 * of the station says about it. A level only writes down what is special to it, and the rest is
 * filled in when the rows are made. The ids it opens point to areas, scanners and shelves in their
 * own tables, and the checks look them up.
 */
import { titleNeeds } from '#content/goods/titles';
import { rows } from '@/cfg';
import type { ExpressTitleRow } from '@/game/express/rows';

/**
 * The first page and its buttons are required, further pages are not. A button's param has the
 * same place as the button: 2 or 3 leads to that page, and -1 ends the talk. On level 2 the first
 * button goes to page 2, then 3, while the second goes straight to page 3.
 */
type Talk = Pick<ExpressTitleRow, 'bossWords1' | 'bossBtns1'> & Partial<ExpressTitleRow>;
/**
 * The place in the list decides the level. Areas 2, 3 and 4 are opened by levels 4, 6 and 8, the
 * same numbers as unlockLv in express_area_db, so a level put in between means changing both.
 */
type Title = readonly [name: string, icon: string, opens: Partial<ExpressTitleRow>, talk: Talk];

// 冯站长, the head of the station, can hear what is in a parcel. On each new level he brings a parcel along.
const titles: readonly Title[] = [
  ['新开小站', 'egg', {}, { bossWords1: ['站交给你了。鸟不飞，件飞。'], bossBtns1: ['好'] }],
  [
    '有人问路',
    'hatching-chick',
    { unlockShelvesId: 2, bUnlockRecycle: true },
    {
      bossWords1: ['嘘。……听见没有？这箱是一双拖鞋，左脚先响。', '刚才有人问路，问的就是我们站。这是好事。'],
      bossBtns1: ['怎么听出来的?', '需要我做什么?'],
      bossBtnsParam1: [2, 3],
      bossWords2: ['摇一摇，心里静一静，它自己会说。你多搬几年就会了。'],
      bossBtns2: ['记下了'],
      bossBtnsParam2: [3],
      bossWords3: ['有人一出门就拆包裹，纸丢一地。我搬了个绿桶来，捡进去，有人收。'],
      bossBtns3: ['交给我'],
      bossBtnsParam3: [-1],
    },
  ],
  [
    '街坊认得',
    'baby-chick',
    { unlockMachineId: 1 },
    {
      bossWords1: ['街坊叫得出你的名字了。叫错两回，不算。', '可以添个扫描门。它不会听声音，但它不请假。'],
      bossBtns1: ['去看看', '它会不会坏?'],
      bossBtnsParam1: [-1, 2],
      bossWords2: ['冒烟就保养，坏了就修。不想花钱，就关了再开，跟我那台收音机一样。'],
      bossBtns2: ['明白了'],
      bossBtnsParam2: [-1],
    },
  ],
  [
    '常来常往',
    'front-facing-baby-chick',
    { unlockAreaId: 2 },
    { bossWords1: ['学院路的人找上门了，说他们的快递总送到食堂。', '签不签你定。学生的箱子轻，心思重。'], bossBtns1: ['想一想'] },
  ],
  [
    '一街都夸',
    'bird',
    { unlockShelvesId: 3 },
    {
      bossWords1: ['昨晚有个包裹在货架上叹气。', '我一看，是挤的。换个宽点的架子吧，它们也要睡觉。'],
      bossBtns1: ['这就换', '它真叹气了?'],
      bossBtnsParam1: [-1, 2],
      bossWords2: ['是个充气枕头。漏了。'],
      bossBtns2: ['……'],
      bossBtnsParam2: [-1],
    },
  ],
  [
    '名声过河',
    'dove',
    { unlockMachineId: 2, unlockAreaId: 3 },
    { bossWords1: ['河那边的西厂区来问了。他们寄的东西，我一听就腰疼。', '新的扫描门也到了，眼睛比我尖。'], bossBtns1: ['都看看'] },
  ],
  [
    '远近闻名',
    'duck',
    { unlockShelvesId: 4 },
    { bossWords1: ['有人专门绕路来取件，就为听你念编号。', '货架可以加到顶了，最上面那层，你够得着吧？'], bossBtns1: ['够得着', '跳起来够'] },
  ],
  [
    '半城来取',
    'parrot',
    { unlockAreaId: 4 },
    {
      bossWords1: ['清水湖的管家来过了，包裹用丝带捆的。我摇都不敢摇。', '他问我们送不送，我说我们是驿站，人得自己来。他记在了本子上。'],
      bossBtns1: ['做得对', '他会来吗?'],
      bossBtnsParam1: [-1, 2],
      bossWords2: ['会。他走的时候，回头看了三次那只鸟。'],
      bossBtns2: ['那就签吧'],
      bossBtnsParam2: [-1],
    },
  ],
  [
    '永兴有名',
    'eagle',
    { unlockMachineId: 3 },
    { bossWords1: ['总部的人来学习，站在门口记了一页。', '我偷看了，上面写着：他们真的在笑。'], bossBtns1: ['那就多笑笑'] },
  ],
  [
    '飞鸟满天',
    'peacock',
    { unlockShelvesId: 5 },
    {
      bossWords1: ['我闭上眼，满屋子的包裹，一个都没听见。', '不是我聋了，是都到家了。', '这站，早就是你的了。'],
      bossBtns1: ['站长……', '您再听听'],
      bossBtnsParam1: [-1, 2],
      bossWords2: ['……听见了。是你肚子在叫。走，吃面去。'],
      bossBtns2: ['走'],
      bossBtnsParam2: [-1],
    },
  ],
];

/**
 * The zeros stand for nothing opened and must come before the spreads, or they would wipe out what
 * a level opens. titleNeeds has to hold a value for each of the ten levels. The end time of 19 is
 * the latest the checks let through.
 */
export default rows(
  'express_title_db',
  'common',
  titles.map(([name, icon, opens, talk], i) => ({
    id: i + 1,
    name,
    icon: `icon/${icon}`,
    openStartTime: 8,
    openEndTime: 19,
    levelUpNeed: titleNeeds[i]!,
    skill: i === 0 ? 0 : 1,
    unlockAreaId: 0,
    unlockMachineId: 0,
    unlockShelvesId: 0,
    ...opens,
    ...talk,
  })),
);
