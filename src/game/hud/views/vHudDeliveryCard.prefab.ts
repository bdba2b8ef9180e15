import { area, bubble, column, group, icon, image, price, roundButton, row, text } from '@/kit/words';

export default area({ width: 262, height: 80 }, [
  group(
    'nodeCard',
    bubble(
      'panelSmall',
      [
        group(
          'pageExecuting',
          row(
            [
              column(
                [
                  row([image('spriteType', 22), text('labelNumber', 'label', { size: 15 }), price('labelReward')], { gap: 5 }),
                  text('labelWay', 'note', { size: 14, width: 136, overflow: 'shrink' }),
                ],
                { items: 'start', gap: 3 },
              ),
              group('nodeTime', row([icon('alarm-clock', 20), text('labelTime', 'number')], { gap: 4 })),
              group(
                'nodeAnswers',
                row(
                  [roundButton('buttonReject', 'cross-mark', '', { size: 48 }), roundButton('buttonReceive', 'check-mark-button', '', { size: 48 })],
                  {
                    gap: 2,
                  },
                ),
              ),
            ],
            { width: 242, spread: true },
          ),
        ),
        group(
          'pageEnd',
          column(
            [
              group('nodeStars', row([icon('star', 24), icon('star', 24), icon('star', 24)], { gap: 2 })),
              text('labelEvalute', 'label', { width: 236, textAlign: 'center', overflow: 'shrink' }),
            ],
            {
              gap: 1,
            },
          ),
          { hidden: true },
        ),
      ],
      { width: 262, height: 80, justify: 'center', padding: { left: 10, right: 8, top: 4, bottom: 8 } },
    ),
    { x: 0, y: 0 },
  ),
]);
