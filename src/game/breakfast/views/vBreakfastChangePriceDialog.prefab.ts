/*
 * Lays out the price window as rows from stepper to confirm button; the names given to its parts
 * are the members that the dialog class fills.
 */
import { windowDialog } from '@/kit/screens';
import { column, gap, mainButton, plainButton, row, say, text } from '@/kit/words';
import { buyLevels } from '../stall/buyLevels';

const arrow = { width: 60, height: 54, size: 30, numeric: true } as const;

/**
 * The lone ')' closes the bracket that the dialog's text for `labelDesc` opens.
 */
export default windowDialog(
  { title: '改价钱', width: 460, keeper: { who: 'SoyMilkShop', says: '人多就涨，没人就降。价签会说话。', face: 'smile' }, gap: 14 },
  [
    row(
      [
        plainButton('buttonReduce', '−', arrow),
        column([text('labelIncreaseValue', 'bigNumber', { size: 40 })], { width: 150 }),
        plainButton('buttonAdd', '+', arrow),
      ],
      {
        gap: 18,
      },
    ),
    row([text('labelDesc', 'label'), text('labelValue', 'number'), say(')', 'label')], { gap: 4 }),
    row([say('愿意停下的人', 'label'), buyLevels()], { gap: 10 }),
    gap(2),
    mainButton('buttonOk', '换价签', { width: 190, height: 56 }),
  ],
);
