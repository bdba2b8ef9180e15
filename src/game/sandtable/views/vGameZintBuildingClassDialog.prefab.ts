/*
 * Lays out a building's page: a line of opponents' names beside the boss button, above the list of
 * battles; the title here is replaced by the building's name on loading.
 */
import { list } from '@/kit/list';
import { fullScreenDialog } from '@/kit/screens';
import { area, column, dangerButton, text } from '@/kit/words';

export default fullScreenDialog({ title: '老街面馆', ground: 'game/sandhub/room' }, [
  column(
    [
      area({ width: 930, height: 46 }, [
        text('labelClassDesc', 'label', { color: 0xfff3dc, width: 700, textAlign: 'center', x: 0, y: 0 }),
        dangerButton('buttonBoss', '首领战', { width: 130, x: 395, y: 0 }),
      ]),
      list('nodeList', { width: 940, height: 432, cell: [920, 104], gap: 5, padding: 5 }),
    ],
    { gap: 6, width: 984, height: 492 },
  ),
]);
