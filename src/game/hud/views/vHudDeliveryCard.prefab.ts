/*
 * Lays out one delivery order in three alternative faces stacked at the same place: an offer with
 * its two buttons, an order in progress, and the result. The card's class shows one face at a time
 * and fills the labels. The `area`s of height 0 put y = 0 at the upper edge, and since `fold`
 * moves `nodeCard` up by half the current height, the negative y values stay right at each size.
 * Only the result face is centred, at -47, so its y of 29 is 18 units below the edge.
 */
import { color } from '@/kit/style';
import { area, bubble, chosen, column, group, icon, image, okButton, plainButton, price, row, say, text, touchable } from '@/kit/words';

/**
 * Shared by all four sizes, so folding changes only the height. The x values count from the
 * middle, with the edges at -165 and 165: the button for accepting ends at 119 + 39 = 158.
 */
const WIDTH = 330;
/**
 * An unfolded order in progress, or a result. Three of them with the gaps of 6 need 3 * 94 + 2 * 6
 * = 294 of the column's 324 units.
 */
export const CARD = { width: WIDTH, height: 94 } as const;
/**
 * Taller than `CARD`, because the lowest row of the terms is centred at -89 and its picture of 20
 * reaches down to -99. Three offers with gaps take 3 * 104 + 2 * 6 = 324, exactly the height of
 * the column, so a greater height here needs a taller column too.
 */
export const OFFER = { width: WIDTH, height: 104 } as const;
/** Sizes of a folded order and a folded offer. Only the upper part stays, at the same place. */
export const LINE = { width: WIDTH, height: 44 } as const;
/**
 * Must hold the buttons, which stay usable while the offer is folded: centred at -27 and 42 high,
 * they reach down to -48. The height also sets the step between folded offers, 54 + 6 = 60.
 */
export const OFFER_LINE = { width: WIDTH, height: 54 } as const;

/** Height of the page below the order's number. */
const BODY = -11;
/**
 * Builds a result page for an order that failed. `const N` keeps the name as a literal type, so
 * that the node can be typed by its own name. The page starts hidden, and `showEnd` turns on the
 * one it is given. Its words are fixed here, as `fine` fills in no labels, so a different amount
 * has to be changed in the text. At `BODY` the icon of 44 reaches up to 11, just below the
 * number's plate, which ends at 16.
 */
const end = <const N extends string>(name: N, sign: string, says: string, why: string) =>
  group(name, row([icon(sign, 44), column([say(says, 'title'), say(why, 'note')], { gap: 0 })], { gap: 14 }), { x: 8, y: BODY, hidden: true });
/** Width and place of an offer's text, beside its buttons. */
const OFFERED = { width: 176, x: -66 } as const;
/** Width and place of the texts below the head of an order. */
const BELOW = { width: 306, x: 0 } as const;

/** All parts hang from the upper edge of the card. */
export default area(CARD, [
  group(
    'nodeCard',
    area({ width: WIDTH, height: 0 }, [
      // The whole card takes taps, so that none reaches the street behind it.
      touchable('buttonGo', bubble('panelSmall', [], { ...CARD, x: 0, y: 0 })),
      chosen(CARD),
      group(
        'nodeInHand',
        area({ width: WIDTH, height: 0 }, [
          bubble('plate', [text('labelLineNumber', 'label', { color: color.white, size: 17 })], {
            width: 28,
            height: 28,
            padding: 2,
            x: -143,
            y: -21,
          }),
          group(
            'nodeGlance',
            area({ width: WIDTH, height: 0 }, [
              image('spriteStop', 34, { x: -109, y: -21 }),
              text('labelWho', 'name', { width: 150, overflow: 'shrink', x: -14, y: -21 }),
              row(
                [
                  group('nodeHot', icon('fire', 28)),
                  group('nodeSpilt', icon('sweat-droplets', 28)),
                  group('nodeLimit', icon('alarm-clock', 28)),
                  text('labelLeft', 'bigNumber'),
                  group('nodeCooks', say('分钟出锅')),
                ],
                { gap: 3, width: 150, height: 34, justify: 'end', x: 81, y: -21 },
              ),
            ]),
            { x: 0, y: 0 },
          ),
          text('labelLoss', 'label', { size: 20, width: 284, overflow: 'shrink', color: color.tomatoDark, x: 16, y: -21 }),
          group(
            'nodeDetails',
            area({ width: WIDTH, height: 0 }, [
              text('labelFromTo', 'label', { width: BELOW.width, overflow: 'shrink', x: BELOW.x, y: -54 }),
              row(
                [
                  row([text('labelNumber', 'note'), say('订单奖励', 'note'), price('labelEarns')], { gap: 4 }),
                  row([say('限', 'note'), text('labelTime', 'number'), say('分钟', 'note')], { gap: 2 }),
                ],
                { width: BELOW.width, spread: true, x: BELOW.x, y: -77 },
              ),
            ]),
            { x: 0, y: 0 },
          ),
        ]),
        { x: 0, y: 0 },
      ),
      group(
        'nodeOffered',
        area({ width: WIDTH, height: 0 }, [
          row([price('labelReward', { big: true }), group('nodeCaption', say('订单奖励', 'note'))], { gap: 6, ...OFFERED, y: -15 }),
          text('labelRound', 'title', { size: 22, overflow: 'shrink', ...OFFERED, y: -37 }),
          group(
            'nodeTerms',
            area({ width: WIDTH, height: 0 }, [
              text('labelWay', 'label', { ...BELOW, overflow: 'shrink', y: -66 }),
              row([text('labelOfferNumber', 'note'), image('spriteType', 20), text('labelWithin', 'note'), text('labelTip', 'note')], {
                gap: 5,
                ...BELOW,
                y: -89,
              }),
            ]),
            { x: 0, y: 0 },
          ),
          plainButton('buttonReject', '拒绝', { width: 48, height: 42, x: 50, y: -27, size: 16 }),
          okButton('buttonReceive', '接单', { width: 78, height: 42, x: 119, y: -27, size: 20 }),
        ]),
        { x: 0, y: 0 },
      ),
      group(
        'nodeEnd',
        area(CARD, [
          group(
            'pageFinished',
            area(CARD, [
              row(
                [
                  say('订单状态:', 'note', { size: 16 }),
                  group('nodeStars', row([icon('star', 16), icon('star', 16), icon('star', 16)], { gap: -1 })),
                  text('labelPaid', 'label', { size: 17, width: 98, overflow: 'shrink' }),
                ],
                { gap: 3, width: 230, justify: 'start', x: 43, y: 29 },
              ),
              say('评价:', 'note', { size: 16, x: -130, y: BODY }),
              text('labelEvalute', 'label', { width: 258, height: 50, size: 17, x: 30, y: BODY }),
            ]),
            { x: 0, y: 0, hidden: true },
          ),
          end('pageDamage', 'sweat-droplets', '淋了暴雨', '赔了 50 块，下回带把伞'),
          end('pageTimeOut', 'snail', '没人等了', '赔了 50 块'),
          bubble('plate', [text('labelEndNumber', 'label', { color: color.white, size: 16, width: 70, overflow: 'shrink', textAlign: 'center' })], {
            width: 82,
            height: 26,
            padding: 2,
            x: -117,
            y: 29,
          }),
        ]),
        { x: 0, y: -CARD.height / 2, hidden: true },
      ),
    ]),
    { x: 0, y: 0 },
  ),
]);
