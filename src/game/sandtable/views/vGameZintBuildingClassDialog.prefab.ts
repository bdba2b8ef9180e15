import { list } from '@/kit/list';
import { fullScreenDialog } from '@/kit/screens';
import { column, text } from '@/kit/words';

export default fullScreenDialog({ title: '老街面馆', ground: 'game/sandhub/room' }, [
  column(
    [
      text('labelClassDesc', 'label', { color: 0xfff3dc, width: 900, textAlign: 'center' }),
      list('nodeList', { width: 940, height: 440, cell: [920, 104], gap: 5, padding: 5 }),
    ],
    { gap: 6, width: 984, height: 492 },
  ),
]);
