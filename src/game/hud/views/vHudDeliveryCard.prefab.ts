import { color } from '@/kit/style';
import { area, bubble, chosen, column, group, icon, image, okButton, plainButton, price, row, say, text, touchable } from '@/kit/words';

const WIDTH = 330;
export const CARD = { width: WIDTH, height: 88 } as const;
/** An offer is as high as its two buttons. */
export const OFFER = { width: WIDTH, height: 102 } as const;
/** The same while its rider looks at the road: an order in hand, and an offer with the button that takes it. */
export const LINE = { width: WIDTH, height: 44 } as const;
export const OFFER_LINE = { width: WIDTH, height: 52 } as const;
/** Seen from the upper rim of a card, whatever its height: so no finger misses the button as an offer folds. */
export const RECEIVE = { width: 96, height: 44, x: 112, below: 26 } as const;
/** Where a card tells the minutes: an offer beside its tip. */
export const TIME = { offered: { x: -101, y: -19 }, inHand: { x: 126, y: 29 } } as const;
/** What the line of an order in hand says, and how far that reaches. */
export const WORDS = { from: -126, alone: 284, besideFeet: 236 } as const;

/** Height of the page below the order's number. */
const BODY = -11;
const end = <const N extends string>(name: N, sign: string, says: string, why: string) =>
  group(name, row([icon(sign, 44), column([say(says, 'title'), say(why, 'note')], { gap: 0 })], { gap: 14 }), { x: 8, y: BODY, hidden: true });
const number = <const N extends string>(name: N, y: number) =>
  bubble('plate', [text(name, 'label', { color: color.white, size: 17 })], { width: 28, height: 28, padding: 2, x: -145, y });
/** A tap sends him there next. */
const feet = <const N extends string>(name: N, size: number, y: number) =>
  group(name, bubble('button-plain', [icon('footprints', size - 14)], { width: size + 8, height: size, padding: 2 }), { x: 134, y });

export default area(CARD, [
  group(
    'nodeCard',
    area(CARD, [
      group(
        'nodeLine',
        touchable(
          'buttonLine',
          area(LINE, [
            bubble('panelSmall', [], { ...LINE, x: 0, y: 0 }),
            group('nodeLineNext', bubble('cardOn', [], { ...LINE, x: 0, y: 0 }), { x: 0, y: 0 }),
            number('labelLineNumber', 1),
            text('labelLine', 'label', { width: WORDS.alone, overflow: 'shrink', x: WORDS.from + WORDS.alone / 2, y: 1 }),
            feet('nodeLineFeet', 38, 1),
          ]),
        ),
        { x: 0, y: 0, hidden: true },
      ),
      group(
        'nodeOfferLine',
        touchable(
          'buttonOffer',
          area(OFFER_LINE, [
            bubble('panelSmall', [], { ...OFFER_LINE, x: 0, y: 0 }),
            number('labelOfferNumber', 1),
            text('labelOffer', 'label', { width: 180, overflow: 'shrink', x: -35, y: 13 }),
            text('labelOfferRound', 'label', { width: 180, overflow: 'shrink', x: -35, y: -10 }),
          ]),
        ),
        { x: 0, y: 0, hidden: true },
      ),
      group(
        'nodeOpen',
        area(CARD, [
          // All of it answers: nobody who taps on his order means the street behind it.
          touchable('buttonGo', area(CARD, [bubble('panelSmall', [], { ...CARD, x: 0, y: 0 })]), { x: 0, y: 0 }),
          chosen(CARD),
          group(
            'pageExecuting',
            area(CARD, [
              group(
                'nodeAnswers',
                area(OFFER, [
                  bubble('panelSmall', [], { ...OFFER, x: 0, y: 0 }),
                  text('labelRound', 'label', { size: 17, width: 208, overflow: 'shrink', x: -51, y: -35 }),
                  text('labelTip', 'label', { size: 17, width: 116, overflow: 'shrink', x: -2, y: -12 }),
                  plainButton('buttonReject', '拒绝', { width: RECEIVE.width, height: 44, size: 18, x: RECEIVE.x, y: -23 }),
                ]),
                { x: 0, y: (CARD.height - OFFER.height) / 2 },
              ),
              row([say('订单奖励', 'note', { size: 16 }), price('labelReward')], { gap: 2, width: 136, justify: 'start', x: -11, y: 29 }),
              group(
                'nodeTime',
                row([text('labelTime', 'bigNumber', { size: 20 }), text('labelLimit', 'note', { size: 16 })], {
                  gap: 2,
                  width: 112,
                  justify: 'start',
                }),
                TIME.inHand,
              ),
              image('spriteType', 22, { x: -144, y: 5 }),
              text('labelWay', 'label', { size: 17, width: 184, overflow: 'shrink', x: -38, y: 5 }),
              group('nodeWhere', area({ width: 284, height: 30 }, [text('labelWhere', 'label', { width: 258, overflow: 'shrink', x: 0, y: 0 })]), {
                x: -26,
                y: -20,
              }),
              feet('nodeFeet', 40, -12),
            ]),
            { x: 0, y: 0 },
          ),
          group(
            'pageFinished',
            area(CARD, [
              row(
                [
                  say('订单状态:', 'note', { size: 16 }),
                  group('nodeStars', row([icon('star', 16), icon('star', 16), icon('star', 16)], { gap: -1 })),
                  text('labelPaid', 'label', { size: 17, width: 98, overflow: 'shrink' }),
                ],
                { gap: 3, width: 236, justify: 'start', x: 39, y: 29 },
              ),
              say('评价:', 'note', { size: 16, x: -130, y: BODY }),
              text('labelEvalute', 'label', { width: 258, height: 50, size: 17, x: 30, y: BODY }),
            ]),
            { x: 0, y: 0, hidden: true },
          ),
          end('pageDamage', 'sweat-droplets', '淋了暴雨', '赔了 50 块，下回带把伞'),
          end('pageTimeOut', 'snail', '没人等了', '赔了 50 块'),
          bubble('plate', [text('labelNumber', 'label', { color: color.white, size: 16 })], { width: 72, height: 26, padding: 2, x: -122, y: 29 }),
        ]),
        { x: 0, y: 0 },
      ),
      okButton('buttonReceive', '接单', { width: RECEIVE.width, height: RECEIVE.height, size: 20, x: RECEIVE.x, y: 0 }),
    ]),
    { x: 0, y: 0 },
  ),
]);
