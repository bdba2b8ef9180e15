/*
 * Sets out the training tent: a single row of wide fighter cells, with the amount of belief points
 * and the button for the mood rules above it.
 */
import { list } from '@/kit/list';
import { fullScreenDialog } from '@/kit/screens';
import { area, pill, plainButton } from '@/kit/words';

export default fullScreenDialog({ title: '练兵帐篷', ground: 'game/sandhub/room' }, [
  area({ width: 984, height: 492 }, [
    list('nodeFighters', { width: 984, height: 450, cell: [241, 434], rows: 1, gap: 16, padding: 5, toEdge: true, x: 0, y: -18 }),
    pill('labelCoin', 'folded-hands', { width: 130, x: 270, y: 293, anchor: 'LR' }),
    plainButton('buttonKezhi', '谁压得住谁？', { width: 150, height: 44, x: 420, y: 293, anchor: 'LR' }),
  ]),
]);
