import { area, bubble, group, picture, roundButton, row, touchable } from '@/kit/words';

/** The row of events, which unfolds from the button beside it. */
export default bubble(
  'panelSmall',
  [
    group(
      'nodeLayout',
      row(
        [
          roundButton('buttonSign', 'calendar', '签到', { size: 76 }),
          roundButton('buttonGameVip', 'crown', '大会员', { size: 76 }),
          roundButton('buttonWarOrder', 'station', '战令', { size: 76 }),
          roundButton('buttonNextForecast', 'crystal-ball', '预测', { size: 76 }),
          roundButton('buttonChessDiy', 'chess-pawn', '残局', { size: 76 }),
          roundButton('buttonBBQ', 'lamb-skewer', '烧烤', { size: 76 }),
          roundButton('buttonQiXi', 'two-hearts', '七夕', { size: 76 }),
          roundButton('buttonLimitTime', 'door', '体验', { size: 76 }),
          roundButton('buttonSparkCar', 'automobile', '新车', { size: 76 }),
        ],
        { gap: 8 },
      ),
    ),
    touchable('buttonBack', area({ width: 44, height: 44 }, [picture('2d/ui/kit/arrowRight', { x: 0, y: 0 })])),
  ],
  { row: true, gap: 6, height: 96, padding: { left: 14, right: 8, top: 0, bottom: 5 } },
);
