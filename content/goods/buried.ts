import type { DigTreasureItemRow } from '@/game/digging/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import type { Thing } from './goods';

type Level = 1 | 2 | 3 | 4 | 5;
const FIRST = 127_003_001;
/** Tickets of 永兴节 that a treasure is worth, by level. */
const TICKETS = { 1: 1, 2: 2, 3: 4, 4: 10, 5: 20 } as const;

/**
 * Things that were lost, hidden or thrown away. `price`: 元 for a new piece, twice what a dealer pays. `seen`: text about what shows in the hole
 * first.
 */
const things: readonly (readonly [name: string, icon: string, price: number, desc: string, level: Level, seen: string])[] = [
  ['瓶盖', 'bottle-cap', 0.6, '再来一瓶。过期二十年。', 1, '圆圆的，亮了一下，又不太亮。'],
  ['玻璃弹珠', 'marble', 2, '那年输掉的，今天赢回来了。', 1, '有个小东西滚到了坑边，看着你。'],
  ['铜顶针', 'thimble', 3, '针脚没了，手艺还在上面。', 1, '像个戒指，又比戒指能干。'],
  ['铁皮青蛙', 'frog', 10, '上了弦还会跳，跳得有点不好意思。', 2, '土里有一只眼睛，眨也不眨。'],
  ['银勺子', 'pale-spoon', 12, '喂大过一个不爱吃饭的人。', 2, '露出一截细长的柄，有花纹。'],
  ['旧奖章', 'brown-military-medal', 14, '背面刻着：全厂最早到。', 2, '别针还在，布条没了。'],
  ['咸菜坛', 'clay-jar', 40, '埋的人忘了埋在哪儿。打开了，半条街都想起来了。', 3, '一个大肚子，封得很紧，有点味道。'],
  ['银元罐', 'jar-coin', 160, '罐底有张纸条：给孩子念书。后来孩子自己挣到了。', 4, '晃一下，里面的声音很厚。'],
  ['玉坠', 'jade-pendant', 180, '红绳断了，人没断。', 4, '绿莹莹的一点，土都不敢沾。'],
  ['金戒指', 'gold-ring', 700, '里面刻着两个名字，一个划掉了，又刻了一遍。', 5, '坑底下像是有人点了盏灯。'],
];
export const buriedThings: Thing[] = things.map(([name, icon, price, desc], i) => [FIRST + i, name, icon, price, desc]);
export const buried: DigTreasureItemRow[] = [
  ...things.map(([, , , , level, desc], i) => ({ id: FIRST + i, level, weight: 10, ticketNum: TICKETS[level], desc })),
  { id: Item.ITEM_ID_IRON_BOX, level: 3, weight: 10, ticketNum: TICKETS[3], desc: '锄头响了一声，当！有棱有角。' },
];
