import { color } from '@/kit/style';
import { area, bubble, chosen, column, group, icon, image, okButton, plainButton, price, row, say, text, touchable } from '@/kit/words';

export const CARD = { width: 300, height: 88 } as const;
/** An offer reaches farther down: its buttons are for thumbs. */
export const OFFER = { width: 300, height: 128 } as const;
/** The same while its rider looks at the road. */
export const LINE = { width: 330, height: 44 } as const;
/** Height of the page below the order's number. */
const BODY = -11;
const end = <const N extends string>(name: N, sign: string, says: string, why: string) =>
  group(name, row([icon(sign, 44), column([say(says, 'title'), say(why, 'note')], { gap: 0 })], { gap: 14 }), { x: 8, y: BODY, hidden: true });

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
            bubble('plate', [text('labelLineNumber', 'label', { color: color.white, size: 16 })], {
              width: 26,
              height: 26,
              padding: 2,
              x: -147,
              y: 1,
            }),
            image('spriteLineType', 24, { x: -119, y: 1 }),
            text('labelLine', 'label', { width: 262, overflow: 'shrink', x: 27, y: 1 }),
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
                  text('labelRound', 'label', { size: 17, width: 160, overflow: 'shrink', x: -60, y: 3 }),
                  text('labelTip', 'label', { width: 116, overflow: 'shrink', textAlign: 'right', color: color.ink2, x: 82, y: 3 }),
                  plainButton('buttonReject', '拒绝', { width: 96, height: 44, size: 18, x: -88, y: -35 }),
                  okButton('buttonReceive', '接单', { width: 168, height: 44, size: 20, x: 56, y: -35 }),
                ]),
                { x: 0, y: (CARD.height - OFFER.height) / 2 },
              ),
              row([say('订单奖励', 'note', { size: 14, width: 58, overflow: 'shrink' }), price('labelReward')], { gap: 2, x: -8, y: 30 }),
              row(
                [
                  text('labelTime', 'bigNumber', { size: 22, width: 36, textAlign: 'right', overflow: 'shrink' }),
                  text('labelLimit', 'note', { size: 14 }),
                ],
                {
                  gap: 3,
                  x: 97,
                  y: 29,
                },
              ),
              image('spriteType', 22, { x: -130, y: 6 }),
              text('labelWay', 'label', { size: 17, width: 256, overflow: 'shrink', x: 12, y: 6 }),
              group(
                'nodeWhere',
                area({ width: 284, height: 30 }, [
                  text('labelWhere', 'label', { width: 236, overflow: 'shrink', x: -22, y: 0 }),
                  icon('footprints', 28, { x: 122, y: 0 }),
                ]),
                { x: 0, y: -21 },
              ),
            ]),
            { x: 0, y: 0 },
          ),
          group(
            'pageFinished',
            area(CARD, [
              row(
                [
                  say('订单状态:', 'note', { size: 14, width: 58, overflow: 'shrink' }),
                  group('nodeStars', row([icon('star', 16), icon('star', 16), icon('star', 16)], { gap: 0 })),
                  text('labelPaid', 'label', { size: 17, width: 108, overflow: 'shrink' }),
                ],
                { gap: 2, x: 38, y: 29 },
              ),
              say('评价:', 'note', { width: 44, overflow: 'shrink', x: -119, y: BODY }),
              text('labelEvalute', 'label', { width: 236, height: 50, size: 17, x: 22, y: BODY }),
            ]),
            { x: 0, y: 0, hidden: true },
          ),
          end('pageDamage', 'sweat-droplets', '淋了暴雨', '赔了 50 块，下回带把伞'),
          end('pageTimeOut', 'snail', '没人等了', '赔了 50 块'),
          bubble('plate', [text('labelNumber', 'label', { color: color.white, size: 14 })], { width: 72, height: 24, padding: 2, x: -107, y: 30 }),
        ]),
        { x: 0, y: 0 },
      ),
    ]),
    { x: 0, y: 0 },
  ),
]);
