import { randomOne } from '@/zvframework/tools/random';
import { howMany } from '@/zvframework/tools/texts';

export const counts = '零一二三四五六';

/** Lines of the two children beside the board: the player's sister or brother on the left, polite 小枰 on the right. */
type Both = readonly [left: string, right: string];

export const firstWords: Both = ['你是棋子，\n不许自己走！', '请您站好。'];
const walks = ['不许耍赖！', '别踩线！', '数着呢！'];

export const said = {
  poor: ['没有券啦？', '干活去吧，\n我们等您。'],
  rolls: ['转！转！转！', '请它停一下。'],
  choose: ['挑一颗！\n就一颗！', '两颗都亮着，\n您慢慢想。'],
  twins: ['一样的！', '……那您随意。'],
  gift: ['踩到了！', '请您收下。'],
  broom: ['扫走！扫走！', '劳驾让一让。'],
  door: ['一块钱！', '里面有人吗？'],
  walk: (steps: number): Both => [`走${howMany(steps)}步！\n${randomOne(walks)}`, '请您……\n跑起来。'],
} satisfies Record<string, Both | ((steps: number) => Both)>;
