import { windowDialog } from '@/kit/screens';
import { column, icon, inset, mainButton, plainButton, row, say } from '@/kit/words';

export default windowDialog({ title: '共享雨伞', width: 440, closable: false, gap: 20 }, [
  inset(
    [
      icon('umbrella-with-rain-drops', 76),
      column([say('借一把，雨里也能快走。', 'body'), say('天晴了放回原处就行。', 'note')], { gap: 4, items: 'start' }),
    ],
    { row: true, width: 380, gap: 16, justify: 'center' },
  ),
  row([plainButton('button1', '淋着走', { width: 150 }), mainButton('button2', '借伞', { width: 180, icon: 'video' })], { gap: 16 }),
]);
