/*
 * Lays out the drink offer with its effects, the drinks left and two answers. `spriteIcon` and
 * `labelLeft` are filled by the dialog class on loading, so the 3 in the text is only a
 * placeholder until the real count is known.
 */
import { windowDialog } from '@/kit/screens';
import { column, image, inset, mainButton, plainButton, row, say, text } from '@/kit/words';

export default windowDialog({ title: '提 示', width: 440, closable: false, gap: 20 }, [
  inset(
    [
      image('spriteIcon', 84),
      column([say('打鸡血', 'name'), ...['增加移速', '增加负重', '增加搬砖经验'].map((line) => say(line, 'body'))], { gap: 4 }),
    ],
    {
      row: true,
      justify: 'center',
      width: 380,
      gap: 24,
      padding: 16,
    },
  ),
  text('labelLeft', 'note', { first: '还能喝3次，再多就要打鸣了' }),
  row(
    [
      column([plainButton('button1', '放 弃', { width: 150 }), say('直接开工', 'note')], { gap: 6 }),
      column([mainButton('button2', '立即获得', { width: 190, icon: 'video' }), say('不花钱，管一分钟', 'note')], { gap: 6 }),
    ],
    { gap: 16, items: 'start' },
  ),
]);
