/*
 * Lays out the list of neighbours beside a panel with the chosen one and the button that starts
 * the video.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { column, image, inset, mainButton, say, space, text } from '@/kit/words';

/**
 * Three cells of 114 and two gaps of 10 take 362 of the list's 372 units.
 */
export default windowDialog({ title: '指名帮忙', width: 720, height: 452, row: true, items: 'start', gap: 18 }, [
  list('nodeList', { width: 372, height: 378, cell: [114, 114], columns: 3, gap: 10 }),
  inset(
    [
      image('spriteHeadIcon', { width: 190, height: 203 }),
      text('labelName', 'name'),
      column([say('问问他有什么要帮忙的，', 'note'), say('这一次报酬翻倍。', 'note')], { gap: 0 }),
      space(),
      mainButton('buttonRefresh', '去问问', { width: 220, height: 56, icon: 'clapper-board' }),
    ],
    { width: 292, height: 378, gap: 4 },
  ),
]);
