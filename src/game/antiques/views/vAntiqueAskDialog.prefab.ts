import { figure } from '@/kit/figure';
import { here } from '@/kit/here';
import { markedThing } from '@/kit/markedThing';
import { standing } from '@/kit/people';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, at, blueButton, bubble, column, group, mainButton, panel, picture, pill, roundButton, row, say, text } from '@/kit/words';
import { priceScroll } from '../PriceScroll';

/** A row with one place for each mark; the view shows as many as there are. */
const tally = <const N extends string>(field: N) =>
  group(
    field,
    bubble(
      'speech',
      Array.from({ length: 8 }, () => picture('game/antiques/open')),
      { row: true, gap: 4, padding: 5 },
    ),
  );
const fact = <const N extends string>(says: string, field: N) => row([say(says, 'note'), text(field, 'number')], { width: 216, spread: true });
/** Card that shows by how much an answer moved the price. */
const change = <const N extends string, const T extends string, const L extends string>(node: N, tag: T, label: L) =>
  area({ width: 43, height: 60 }, [
    bubble('card', [], { width: 43, height: 60, ...here }),
    group(
      node,
      area({ width: 43, height: 60 }, [
        text(tag, 'note', { x: 0, y: 13 }),
        text(label, 'number', { x: 0, y: -11, width: 41, textAlign: 'center', overflow: 'shrink' }),
      ]),
      {
        ...here,
        hidden: true,
      },
    ),
  ]);

/** The player asks 白先生 five questions about a thing, which lies under his lamp. */
export default area({ width: 1024, height: 576 }, [
  picture('game/antiques/shop', here),
  group('nodeRolePanel', standing('role', { who: 'role', says: '', face: 'smile' }, { width: 156, widest: 150, x: 0, y: 0 }), at(104, 324)),
  group('nodeBossPanel', standing('boss', { who: 'NPCantiquerian', says: '', face: 'smile' }, { width: 156, widest: 142, x: 0, y: 0 }), at(668, 324)),
  markedThing('thing', 390, at(392, 288)),
  group(
    'nodeHint',
    bubble('toast', [text('labelHint', 'label', { color: color.white })], { padding: { left: 16, right: 16, top: 7, bottom: 9 } }),
    at(392, 124),
  ),
  group('spriteSeal', area({ width: 150, height: 150 }, [picture('game/antiques/deal1', here)]), { ...at(392, 290), hidden: true }),
  row([tally('nodeGoods'), tally('nodeBads')], { gap: 10, ...at(186, 84) }),
  group(
    'nodeChart',
    panel(
      [
        area({ width: 234, height: 196 }, [
          picture('game/antiques/scroll', here),
          priceScroll('chart', { width: 206, height: 128, x: 0, y: -14 }),
          figure('figureWalker', 0.16, { ...here, right: true }),
        ]),
        column([fact('起始价', 'labelOriginPrice'), fact('当前价', 'labelCurPrice'), fact('价值', 'labelValue')], { gap: 3 }),
        row(
          [
            change('nodeChange1', 'labelTag1', 'labelChange1'),
            change('nodeChange2', 'labelTag2', 'labelChange2'),
            change('nodeChange3', 'labelTag3', 'labelChange3'),
            change('nodeChange4', 'labelTag4', 'labelChange4'),
            change('nodeChange5', 'labelTag5', 'labelChange5'),
          ],
          { gap: 4 },
        ),
      ],
      { width: 254, gap: 10, padding: 10 },
    ),
    { ...at(884, 262), anchor: 'LR' },
  ),
  group('nodeMenu', row([sign('古玩店', { width: 150 }), pill('labelGold', 'coin', { width: 132 })], { gap: 22 }), { ...at(176, 36), anchor: 'LLT' }),
  blueButton('buttonFlip', '翻过来', { width: 132, height: 60, ...at(282, 524) }),
  mainButton('buttonAsk', '询问(5/5)', { width: 210, height: 60, label: 'labelAsk', ...at(470, 524) }),
  mainButton('buttonBuy', '成 交', { width: 210, height: 60, ...at(470, 524), hidden: true }),
  roundButton('buttonRule', 'open-book', '', { size: 60, ...at(632, 524) }),
]);
