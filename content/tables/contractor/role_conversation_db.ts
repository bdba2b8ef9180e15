/*
 * Turns the workers' street lines, grouped by speaker and loyalty, into one row for each sentence.
 * The groups overlap: at loyalty 60 the conditions for 20 and for 60 both hold.
 */
import { fits } from '#content/goods/fitting';
import { rows } from '@/cfg';

/** Lines of the player's workers in the street, by their loyalty. */
const lines: [npcName: string, condition: string, ...contents: string[]][] = [
  ['NPCBrickWorker1', 'LOYAL(1)>=0&&LOYAL(1)<20', '今天没笑话。', '哦，头儿。', '砖数我记着呢。'],
  ['NPCBrickWorker1', 'LOYAL(1)>=20', '哈哈，头儿来了！', '头儿，先笑为敬！'],
  ['NPCBrickWorker1', 'LOYAL(1)>=60', '看，这就是我头儿！', '头儿，我给你留了块好砖！'],
  ['NPCBrickWorker3', 'LOYAL(3)>=0&&LOYAL(3)<20', '……看天，没看你。', '昨晚睡的厨房。'],
  ['NPCBrickWorker3', 'LOYAL(3)>=20', '头儿，带伞没有？', '头儿，趁天晴走。'],
  ['NPCBrickWorker3', 'LOYAL(3)>=60', '我老婆问你吃了没。', '头儿，这把伞你拿着。'],
];

/**
 * Numbering comes after the flattening, so ids run on across groups: the first group's three
 * sentences get 708_007_001 to 708_007_003, and the next group starts at 708_007_004. A sentence
 * put in the middle shifts the ids behind it.
 */
export default rows(
  'role_conversation_db',
  'common',
  lines
    .flatMap(([npcName, condition, ...contents]) => contents.map((content) => ({ npcName, condition: fits(content, condition), content })))
    .map((row, i) => ({ id: 708_007_001 + i, ...row })),
);
