/*
 * Builds the short texts that sum up how the player's story stands, in two lists for two lives. An
 * entry pairs a condition with the words it brings, and the export turns its place in the list
 * into a row id and adds the life. Order therefore decides both which words win and which id they
 * get. Conditions are plain strings, so a mistyped name or task id passes the type check.
 */
import { rows } from '@/cfg';
import type { SoFarRow } from '@/game/story/rows';

/** Sorted by time: a later row whose condition holds replaces the words of an earlier one. */
type Words = readonly [condition: string, words: Pick<SoFarRow, 'who' | 'last' | 'home'>];

/**
 * A wider condition has to stand before a narrower one. With FLOODSTAGE 2, CALM 0 and FAMILY 3,
 * both FLOODSTAGE==2 rows hold, and the one that sends the family up the hill wins because it
 * comes later; swapped, it would never show.
 */
const his: readonly Words[] = [
  ['', { who: '你二十岁，一个人从白马村来，挣钱养家。', last: '老家遭了泥石流，爸爸伤了腿，等着你寄钱。' }],
  ['PLOTTASK(1059)>1', { last: '活有了着落。车票和爸爸的药是老乡垫的，得还。' }],
  ['PLOTTASK(1058)>2', { last: '老乡的钱还清了。爸爸还在吃药，药费要一千二。' }],
  ['PLOTTASK(1685)>2', { last: '老乡的钱、药费都还了，街上的人也认得你了。' }],
  ['PLOTTASK(20000100)>1', { last: '爸爸的腿要动手术，五千六，你一天一天在攒。' }],
  ['PLOTTASK(20000104)==2', { last: '老屋的泥请机器挖，两千九。爸爸手术再要五千六。' }],
  ['PLOTTASK(20000150)>2', { last: '手术成了，爸爸能走。该接他们来永兴了。' }],
  ['PLOTTASK(20000153)==2', { last: '手术成了！表叔借过两千三，先还他，再接爸妈。' }],
  ['FAMILY>=2', { who: '你从白马村来，把爸妈接到了永兴。', last: '妹妹小禾也快来了。盖老屋的钱，还欠着。' }],
  ['SISTER==1', { who: '你从白马村来，把爸妈和妹妹小禾接到了永兴。', last: '一家四口团圆了，盖老屋欠的钱还没还完。' }],
  ['PLOTTASK(20504)>2', { last: '家里的账都还清了。你们想有个自己的房子。' }],
  ['PLOTTASK(20504)>2&&OWNHOUSE()==1', { last: '家里的账都还清了，自己的房子也住上了。' }],
  ['FLOODSTAGE==1&&CALM==0', { last: '这阵子全镇都梦见水。陆医生想弄明白为什么。' }],
  ['FLOODSTAGE==2&&CALM==0', { last: '永河黄了，还在涨。家家都在备吃的、备铲子。' }],
  ['FLOODSTAGE==2&&CALM==0&&FAMILY==3', { last: '永河黄了，还在涨。爸妈和小禾先上山住几天。' }],
  ['PLOTTASK(20548)>2&&FAMILY==2', { last: '帮过你的人，你都请过了。水没来，日子照旧。' }],
  [
    'SINCEFLOOD>0',
    {
      who: '大水淹过永兴。你留下来，跟街坊一起修房子。',
      last: '爸妈和小禾在山上，都平安，等着有个家回。',
      home: '城里泡过水，爸妈和小禾在山上借住，你留下来修房子。',
    },
  ],
  ['SINCEFLOOD>0&&PLOTTASK(19028001)>1', { last: '街坊提你当影响之星。爸妈和小禾还在山上。' }],
  ['PLOTTASK(19028500)>2', { who: '大水过去了。你在永兴有了自己的家园。', last: '爸妈和小禾下了山，一家人又坐一张桌子。', home: '' }],
];

/**
 * BROTHER==2 holds for one value only. Once that value changes, the latest of the other rows that
 * hold speaks again.
 */
const hers: readonly Words[] = [
  ['', { who: '你带着弟弟小满离开婶婶家，在永兴自己过。', last: '婶婶要把小满卖掉。你说：多少钱，我来还。' }],
  ['PLOTTASK(206201020)>1', { last: '活有了着落。婶婶先要两张车票的钱。' }],
  ['PLOTTASK(30000120)>2', { last: '车票钱还了。小满想要一扇自己能锁的门。' }],
  ['PLOTTASK(30000120)>2&&ROOM>0', { last: '车票钱还了。你们有了一扇自己能锁的门。' }],
  ['PLOTTASK(30000340)>1', { last: '你们有了自己的门。小满想上学，没说出口。' }],
  ['PLOTTASK(30000351)>2', { last: '小满上学了。借读费八百五，得你来挣。' }],
  ['PLOTTASK(30000360)>2', { last: '小满上学了。欠婶婶的账，还得一笔一笔还。' }],
  ['PLOTTASK(30000450)>1', { last: '婶婶的账还了一半。小满牙疼，他说不疼。' }],
  ['PLOTTASK(30000470)>2', { last: '小满的牙补好了。婶婶的账，只剩最后一笔。' }],
  ['BROTHER==2', { last: '小满放学没有回来。你在找他。' }],
  ['PLOTTASK(30000500)>2', { last: '婶婶的账还清了。爸妈的老屋，你想买回来。' }],
  [
    'PLOTTASK(30000540)>2',
    { last: '爸妈的老屋买回来了。小满还在永兴上学。', home: '老屋在村里，租给了老乡，一天收60块。小满在永兴上学，你们就在这儿租房住。' },
  ],
  ['PLOTTASK(30000600)>1', { who: '老屋买回来租给了老乡，你和小满在永兴租房住。', last: '小满有张单子，想办的事一条一条写着，你陪他办。' }],
  ['PLOTTASK(30000680)>2', { last: '你们看过海了。小满的单子，还剩最后几条。' }],
  ['PLOTTASK(30000740)>2', { last: '小满的单子办完了。最后一行空着，留给你。' }],
];

/**
 * His nineteen rows take ids 101 to 119, hers 201 to 215. A row inserted in the middle shifts the
 * id of each row after it in that list, and a 101st row of his would collide with 201.
 */
export default rows('so_far_db', 'later', [
  ...his.map(([condition, words], i) => ({ id: 101 + i, life: 1 as const, condition, ...words })),
  ...hers.map(([condition, words], i) => ({ id: 201 + i, life: 2 as const, condition, ...words })),
]);
