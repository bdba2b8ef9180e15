/*
 * Lays out the purchase scene, with the player on the left, the seller on the right and the item
 * between them. The names given as strings become the fields that vSecondHandBuyDialog reads
 * through the type of this prefab, so a name changed here must change there too. nodeItemInfoPa1
 * and nodeItemInfoPa2 are empty and only hold positions, which the dialog copies to nodeItemInfo.
 * The spots nodePaopao and nodePaopao2 lie above the seller and the player and receive their
 * speech bubbles. All five buttons stand in one row, and the dialog chooses which of them show.
 */
import { figure } from '@/kit/figure';
import { here } from '@/kit/here';
import { markedThing } from '@/kit/markedThing';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import {
  area,
  at,
  blueButton,
  bubble,
  closeButton,
  column,
  flat,
  group,
  image,
  mainButton,
  panel,
  picture,
  pill,
  plainButton,
  row,
  say,
  spot,
  text,
  touchable,
} from '@/kit/words';

/**
 * Shared by the touch area, the card and the frame of the selected card, so that they stay
 * aligned. Three offers with gaps of 12 make a column 3 × 92 + 2 × 12 = 300 high. The dialog fills
 * exactly three slots, so a fourth offer needs a change in its loops as well.
 */
const square = { width: 92, height: 92 } as const;
/** An item on offer. */
const offer = <const B extends string, const I extends string, const S extends string>(button: B, icon: I, select: S) =>
  touchable(
    button,
    area(square, [bubble('card', [], { ...square, ...here }), group(select, bubble('cardOn', [], square), here), image(icon, 62, here)]),
  );
/** The mark of a question, with an arrow for the change of the price. */
const point = <const N extends string, const U extends string, const D extends string>(node: N, up: U, down: D) =>
  group(
    node,
    area({ width: 28, height: 28 }, [
      picture('game/secondhand/open', here),
      group(up, picture('game/secondhand/up'), here),
      group(down, picture('game/secondhand/down'), here),
    ]),
  );
/**
 * The inner width of the facts panel: 254 less the padding of 14 on both sides is 226. The item's
 * name and the price chip repeat this number, so a change of the panel's width or padding concerns
 * them too.
 */
const line = { width: 226, spread: true } as const;

/** A seller in the street, with one of their items in the middle. */
export default area({ width: 1024, height: 576 }, [
  picture('game/secondhand/street', here),
  picture('game/secondhand/cart', at(92, 420)),
  figure('figureRole', 1, { ...at(216, 494), right: true }),
  figure('nodeNpc', 0.98, at(704, 494)),
  group('nodeBigItem', area({ width: 300, height: 300 }, [picture('game/secondhand/glow', here), markedThing('thing', 290, here)]), at(462, 316)),
  group('nodeItemInfoPa1', area({ width: 254, height: 214 }, []), at(462, 326)),
  group('nodeItemInfoPa2', area({ width: 254, height: 214 }, []), { ...at(882, 190), anchor: 'LR' }),
  group(
    'nodeItemInfo',
    panel(
      [
        text('labelItemName', 'name', { width: 226, textAlign: 'center', overflow: 'shrink' }),
        row([say('重量', 'note'), text('labelWeight', 'number')], line),
        row([say('问过', 'note'), row([point('nodePoint1', 'nodeUp1', 'nodeDown1'), point('nodePoint2', 'nodeUp2', 'nodeDown2')], { gap: 8 })], line),
        bubble(
          'chip',
          [
            group(
              'nodeOrigin',
              area({ width: 56, height: 30 }, [
                text('labelOrigin', 'number', { color: color.ink2, ...here }),
                flat(color.tomato, { width: 52, height: 3, ...here }),
              ]),
            ),
            text('labelPrice', 'bigNumber'),
          ],
          { row: true, width: 226, height: 54, gap: 16, justify: 'center' },
        ),
      ],
      { width: 254, gap: 7, padding: { left: 14, right: 14, top: 14, bottom: 18 } },
    ),
    at(462, 326),
  ),
  spot('nodePaopao', at(704, 226)),
  spot('nodePaopao2', at(222, 226)),
  group(
    'nodeOffers',
    column(
      [offer('buttonItem1', 'itemIcon1', 'select1'), offer('buttonItem2', 'itemIcon2', 'select2'), offer('buttonItem3', 'itemIcon3', 'select3')],
      { gap: 12 },
    ),
    { ...at(62, 250), anchor: 'LL' },
  ),
  group(
    'nodeBtns',
    row(
      [
        plainButton('buttonQuit', '放下', { width: 106, height: 58 }),
        blueButton('buttonFlip', '翻过来', { width: 130, height: 58 }),
        blueButton('buttonDetail', '拿起来看看', { width: 176, height: 58 }),
        plainButton('buttonAsk', '询问（0/2）', { width: 186, height: 58, label: 'labelAsk' }),
        mainButton('buttonBuy', '买 下', { width: 150, height: 58 }),
      ],
      { gap: 14 },
    ),
    at(512, 534),
  ),
  group(
    'nodeMenu',
    row(
      [
        sign('收旧货', { width: 150 }),
        group('nodeGold', pill('labelGold', 'coin', { width: 132 })),
        pill('labelDate', 'mantelpiece-clock', { width: 112 }),
      ],
      { gap: 22 },
    ),
    { ...at(250, 38), anchor: 'LLT' },
  ),
  closeButton('buttonClose', { ...at(984, 38), anchor: 'LRT' }),
]);
