import { rounds } from './rounds';

const told = [
  ['影子从脚尖爬到膝盖，歇了歇，又往上爬。', '远处砰的一声，花爷的第三锅。', '我：……天就这么晚了。'],
  ['袁嫂路过，看了你一眼。过了一阵，又路过。', '袁：还在呢？', '我：我在等傍晚。', '袁：它比你准时。'],
  ['一只猫过来，挨着你坐下。你们谁也没忙。', '后来它先走了。它有事。'],
  ['你数外头的脚步，数到两百，忘了，从头数。', '七：三百一十二。我替你数着呢。'],
  ['云往东边走了一下午，一片也没落下。', '我：它们也收工了。'],
  ['邱师傅摔面的声音，响了一下午。后来停了。', '静下来，还挺响。天就是这个时候晚的。'],
] as const;

const { stories, tell } = rounds(313_209_800, { told });
export const restStories = stories;
/** Lets the hours until the evening pass, and tells who has passed by meanwhile. */
export const longRest = { id: 513_209_800, name: '歇到傍晚', effects: [tell('told')] };
