/*
 * Lays out the donation screen: a grid of the relics held on the left, and the keeper above a
 * panel for the chosen relic on the right. Each side has a second state for when there is nothing
 * to show, nodeEmpty for the grid and nodeNothing for the panel. vMuseumDonateDialog switches
 * between them.
 */
import { list } from '@/kit/list';
import { standing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { area, blueButton, bubble, column, group, icon, image, inset, mainButton, panel, price, row, say, text } from '@/kit/words';
import { KEEPER } from '../desk';

/**
 * Four columns of 98 plus 4 of padding on both sides make 400, which fits the width of 404; four
 * rows make exactly the height of 400. That is why the class pads the grid to 16 places. Only
 * nodeEmpty starts hidden, so nodeItem and nodeNothing would overlap until refreshItem has set
 * both.
 */
export default fullScreenDialog({ title: '捐赠', ground: 'scene/museum' }, [
  panel(
    [
      area({ width: 408, height: 400 }, [
        list('nodeList', { width: 404, height: 400, cell: [98, 98], columns: 4, gap: 0, padding: 4, x: 0, y: 0 }),
        group(
          'nodeEmpty',
          column([icon('relic-bowl', 84), say('手里还没有认出来的文物。\n先把泥块拿来鉴定。', 'label', { textAlign: 'center', width: 300 })], {
            gap: 12,
          }),
          {
            x: 0,
            y: 0,
            hidden: true,
          },
        ),
      ]),
    ],
    { width: 440, height: 440 },
  ),
  area({ width: 500, height: 488 }, [
    standing('keeper', { who: KEEPER, says: '给了我们，它就有地方住了。', face: 'smile' }, { width: 220, widest: 200, x: -70, y: 100, beside: true }),
    panel(
      [
        group(
          'nodeItem',
          column(
            [
              row(
                [
                  bubble('insetLight', [image('spriteIcon', 84)], { width: 108, height: 108, padding: 12 }),
                  column(
                    [text('labelName', 'name'), row([say('每件', 'note'), price('labelPrice', { coin: 'coin-classical-building' })], { gap: 8 })],
                    {
                      gap: 8,
                      items: 'start',
                      width: 300,
                    },
                  ),
                ],
                { gap: 16 },
              ),
              inset([text('labelDesc', 'label', { width: 410 })], { width: 440, height: 102, padding: 12 }),
              row([blueButton('buttonOne', '捐一件', { width: 190, height: 54 }), mainButton('buttonAll', '全捐了', { width: 190, height: 54 })], {
                gap: 18,
              }),
            ],
            { gap: 10 },
          ),
        ),
        group('nodeNothing', column([icon('classical-building', 72), say('选一件，请它上台。', 'label')], { gap: 12 })),
      ],
      { width: 480, height: 318, x: 0, y: -84, justify: 'center' },
    ),
  ]),
]);
