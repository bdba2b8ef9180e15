/*
 * Lays out the three steps beside the reward, and one button whose caption the dialog changes. The
 * "x500" is fixed text and must match what mgrGame pays.
 */
import { windowDialog } from '@/kit/screens';
import { column, icon, inset, mainButton, row, say } from '@/kit/words';

const step = (number: string, words: string) => row([say(number, 'bigNumber'), say(words, 'body')], { gap: 12 });

export default windowDialog({ title: '侧边栏奖励', keeper: { who: 'NPCxiaoye', says: '往边上看，我在那儿招手。' }, width: 500, gap: 18 }, [
  row(
    [
      column([step('1', '去首页的侧边栏'), step('2', '从那里点开永兴镇'), step('3', '回来领奖励，只此一次')], { gap: 8, items: 'start' }),
      inset([icon('coin', 72), say('x500', 'bigNumber')], { width: 140, gap: 6, padding: 12 }),
    ],
    { gap: 20 },
  ),
  mainButton('buttonAct', '跳转到侧边栏', { width: 230, height: 58, label: 'labelAct' }),
]);
