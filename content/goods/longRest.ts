import { rounds } from './rounds';

const told = [
  ['砰的一声，花爷开了一锅。', '又是砰的一声。中间还有一锅，你没听见。', '我：……天就这么晚了。'],
  ['袁嫂路过，看了你一眼。过了一阵，又路过。', '袁：还在呢？', '我：我在等傍晚。', '袁：它比你准时。'],
  ['一只猫过来，挨着你坐下。你们谁也没忙。', '后来它先走了。它有事。'],
  ['你数路过的脚步，数到两百，忘了，从头数。', '七：三百一十二。我替你数着呢。'],
  ['云往东边走了一下午，一片也没掉队。', '我：它们也收工了。'],
  ['邱师傅摔面的声音，响了一下午。后来停了。', '静下来，还挺响。天就是这个时候晚的。'],
] as const;
/** Lines for a rest in bed, in place of those in the street. */
const inBed = [
  ['墙上的亮一点一点往下走，走到了地板。', '它没急，你也没催。'],
  ['楼下有人喊吃饭，喊了三个名字，一个也没应。', '喊到第四遍，都应了。天也晚了。'],
  ['窗外的脚步声往东，往东，往东。后来全往西了。', '我：……都下班了。'],
  ['你动了动，地板响了一声。隔壁的也响了一声。', '就这么响到了傍晚。'],
  ['天花板看久了，像一张纸。', '你什么也没往上写，写得很舒服。'],
] as const;

const outside = rounds(313_209_800, { told });
const inside = rounds(313_210_800, { inBed });
export const restStories = [...outside.stories, ...inside.stories];
/** Option that skips the hours until the evening, and tells who has walked by. */
export const longRest = { id: 513_209_800, name: '歇到傍晚', effects: [outside.tell('told')] };
export const longRestInBed = { ...longRest, id: 513_209_810, effects: [inside.tell('inBed')] };
