import { rows } from '@/cfg';

/** Lines of each heroine, by her id: when the player comes to help her move, and when the van is full. */
const said: Readonly<Record<number, readonly [hello: readonly string[], thanks: readonly string[]]>> = {
  4: [
    ['箱子，纸的，里面是舍不得。', '别扔。这只碗认得路。', '你拿轻的。你手贵。'],
    ['这面墙空着，挂什么都行。', '搬完了。新家，今天，真品。'],
  ],
  11: [
    ['弯腿！腰在看着你！', '花先下来，它们怕黑。', '歇一下，肩膀要喝水。'],
    ['窗户朝东，种子同意了。', '好了！大家都住下来了！'],
  ],
  18: [
    ['我跑得快，我先上！', '不重。……重，你接一下！', '还有几趟？我还能跑！'],
    ['这个角落，能放张桌子。', '到家了。第一遍就到了。'],
  ],
};

export default rows(
  'love_house_moving_npc_dialogue_db',
  'common',
  Object.entries(said).flatMap(([npcId, groups]) =>
    groups.flatMap((lines, i) => {
      const group = 10 * Number(npcId) + i + 1;
      return lines.map((dialogue, n) => ({ id: 100 * group + n + 1, group, dialogue }));
    }),
  ),
);
