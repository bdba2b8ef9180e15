import { list } from '@/kit/list';
import { fullScreenDialog } from '@/kit/screens';
import { area, blueButton, column, group, inset, mainButton, panel, plainButton, row, say, text } from '@/kit/words';

export default fullScreenDialog({ title: '装货', ground: 'scene/warehouse', money: true }, [
  panel([list('nodeCarriageList', { width: 150, height: 456, cell: [144, 62], gap: 6 })], { width: 182, height: 488 }),
  panel(
    [
      column(
        [
          row([say('车厢里', 'name'), row([text('labelCurCapacity', 'bigNumber'), text('labelAllCapacity', 'number')], { gap: 2 })], {
            width: 730,
            spread: true,
          }),
          inset([list('nodeList', { width: 706, height: 112, cell: [104, 105], rows: 1, gap: 12 })], { width: 730, height: 128, padding: 8 }),
          row([text('labelCurValue', 'label'), text('labelLoss', 'note')], { width: 730, spread: true }),
          row(
            [
              say('背包里能装的', 'name'),
              plainButton('buttonAddLimt', '加高车厢', { icon: 'video', width: 170, height: 46, size: 18, hidden: true }),
            ],
            {
              width: 730,
              height: 48,
              spread: true,
            },
          ),
          area({ width: 730, height: 118 }, [
            list('nodeBagList', { width: 726, height: 112, cell: [96, 105], rows: 1, gap: 6, x: 0, y: 0 }),
            group(
              'nodeNull',
              row([text('labelNull', 'label', { width: 500 }), blueButton('buttonFetch', '去找货', { width: 140, height: 54 })], { gap: 20 }),
              {
                x: 0,
                y: 0,
              },
            ),
          ]),
          row([text('labelAllValue', 'label'), mainButton('buttonEntrul', '装好了', { width: 170, height: 54 })], { width: 730, spread: true }),
        ],
        { gap: 8 },
      ),
    ],
    { width: 774, height: 488 },
  ),
]);
