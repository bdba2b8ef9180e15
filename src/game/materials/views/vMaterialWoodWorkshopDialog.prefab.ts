import { figure } from '@/kit/figure';
import { area, at, bubble, column, group, mainButton, picture, pill, price, row, say, spot, text } from '@/kit/words';
import { hallBar, onlooker, WHOLE } from '../workshop/hallBar';

const GREEN = 0xd8ffb0;

export default area(WHOLE, [
  picture('game/woodworks/hall', { x: 0, y: 0 }),
  spot('nodeWaiting', at(104, 330)),
  group(
    'nodeRoot',
    area(WHOLE, [
      group('nodeBird', picture('game/woodworks/woodpecker'), at(50, 352)),
      spot('nodeLogs', at(560, 386)),
      group('nodeLine', picture('game/woodworks/line', { width: 4, height: 274 }), at(560, 256)),
    ]),
    { x: 0, y: 0 },
  ),
  figure('figureRole', 0.6, at(712, 492)),
  onlooker('Dealer', 0.5, { right: true, ...at(84, 556) }),
  group('nodeSaw', picture('game/woodworks/blade', { width: 170, height: 170 }), at(560, 186)),
  spot('nodeEff', at(560, 386)),
  group(
    'nodeBalance',
    area({ width: 200, height: 130 }, [
      picture('game/woodworks/scales', { x: 0, y: -12 }),
      column([text('labelWeight', 'number', { color: GREEN, first: '0' }), text('labelPrice', 'label', { color: 0xffe08a, first: '0' })], {
        gap: 0,
        x: 0,
        y: -28,
      }),
      group('nodeTray', area({ width: 196, height: 30 }, [picture('game/woodworks/tray', { x: 0, y: 0 }), spot('nodePieces', { x: 0, y: 12 })]), {
        x: 0,
        y: 36,
      }),
    ]),
    at(806, 484),
  ),
  group('nodeTrashCan', picture('game/woodworks/bin'), at(962, 486)),
  hallBar('木材车间'),
  group(
    'nodeRest',
    bubble('card', [row([say('剩余木头：', 'note'), text('labelRestWoodNum', 'number')], { gap: 2 })], { width: 142, height: 38, padding: 4 }),
    {
      ...at(418, 37),
      anchor: 'LLT',
    },
  ),
  group(
    'nodeTakeWood',
    column(
      [
        say('已获得', 'label'),
        pill('labelWage', 'coin', { width: 112 }),
        pill('labelWoodAmount1', 'logs', { width: 112 }),
        pill('labelWoodAmount2', 'good-planks', { width: 112 }),
      ],
      { gap: 6 },
    ),
    { ...at(826, 104), anchor: 'LRT', hidden: true },
  ),
  bubble('card', [text('labelWoodName', 'title'), text('labelUnitPrice', 'label', { color: 0xb53321 })], {
    gap: 2,
    padding: 10,
    ...at(404, 124),
  }),
  group(
    'nodeCutting',
    area({ width: 230, height: 110 }, [
      mainButton('buttonCutting', '切 割', { width: 210, height: 68, size: 30, x: 0, y: 14 }),
      row([price('labelCuttingPrice'), say('(累计切割次数：', 'note'), text('labelCuttingCount', 'note', { first: '0' }), say(')', 'note')], {
        gap: 3,
        x: 0,
        y: -38,
      }),
    ]),
    at(350, 500),
  ),
]);
