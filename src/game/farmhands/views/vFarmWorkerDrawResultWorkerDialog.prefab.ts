import { figure } from '@/kit/figure';
import { list } from '@/kit/list';
import { color } from '@/kit/style';
import { area, bubble, column, picture, row, text } from '@/kit/words';
import { drawResult } from './drawResult';
import { fact } from './handParts';

const STAGE = { width: 220, height: 250 };

export default drawResult('来了一位！', 640, [
  row(
    [
      area(STAGE, [
        picture('game/farmhands/welcome', { ...STAGE, x: 0, y: 0 }),
        figure('figureWorker', 0.78, { x: 0, y: -98, right: true }),
        bubble('plate', [text('labelName', 'title', { color: color.white })], {
          x: 0,
          y: -108,
          height: 38,
          padding: { left: 20, right: 20, bottom: 4 },
          justify: 'center',
        }),
      ]),
      column(
        [
          text('labelIdentity', 'title', { width: 270 }),
          text('labelDesc', 'label', { width: 270 }),
          fact('alarm-clock', '每天', 'labelWorkDuration', 270),
          fact('flexed-biceps', '能干', 'labelCapability', 270),
          fact('bullseye', '专心', 'labelFocus', 270),
          list('nodeTalentList', { width: 262, height: 44, cell: [256, 30], columns: 1, gap: 4, padding: 3 }),
        ],
        { gap: 5, items: 'start' },
      ),
    ],
    { gap: 20 },
  ),
]);
