import { rows } from '@/cfg';

type Guest = readonly [spineId: string, startX: number, endX: number, endY: number, word: string];
/** `parentId` of guests in front of the table, and behind it. */
const [FRONT, BEHIND] = [1, 2];

// Guests behind the table, each with a line that suits only them.
const behind: readonly Guest[] = [
  ['NPCNoodles', -640, -392, 40, '加不加辣？……今天都加。'],
  ['NPCGongtou', -700, -300, 46, '站好！……坐好！吃！'],
  ['NPCHotel', -760, -208, 40, '椅子够。我数的。'],
  ['NPCBeggar', 640, 206, 40, '这顿不算施舍，算入股。'],
  ['NPCFishMan', 700, 300, 46, '这鱼三斤！……这回真三斤。'],
  ['NPCTangRen', 760, 394, 40, '给你捏了个杯子，趁热碰。'],
];
const before: readonly Guest[] = [
  ['NPCBaozi', -680, -430, -92, '今天的包子一个没破！'],
  ['NPCGoBangGenius', -620, -330, -104, '您先请。……我饿了，我先请。'],
  ['NPCTony', 620, 330, -104, '靠拢点，我给合影做了造型。'],
  ['NPCRecycle', 690, 432, -92, '酒瓶别扔，我坐着等。'],
];

// The host is the last row: the dinner dialog looks for the host there.
export default rows(
  'anniversary_dinner_db',
  'common',
  [
    ...[...behind.map((guest) => [BEHIND, guest] as const), ...before.map((guest) => [FRONT, guest] as const)],
    [BEHIND, ['Director', 96, 96, 44, '都记下来了。一个没少。'] as Guest] as const,
  ].map(([parentId, [spineId, startX, endX, endY, word]], i) => ({
    id: i + 1,
    parentId,
    spineId,
    idleAnim: 'idle',
    walkAnim: 'walk',
    startX,
    startY: endY,
    endX,
    endY,
    wordIdx: i,
    word,
  })),
);
