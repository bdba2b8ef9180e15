import { color } from '@/kit/style';
import { area, bubble, column, group, icon, image, okButton, plainButton, price, row, say, text, touchable } from '@/kit/words';

const size = { width: 248, height: 96 } as const;
/** Height of the page below the order's number. */
const BODY = -11;
const end = <const N extends string>(name: N, sign: string, says: string, why: string) =>
  group(name, row([icon(sign, 44), column([say(says, 'title'), say(why, 'note')], { gap: 0 })], { gap: 14 }), { x: 8, y: BODY, hidden: true });

export default area(size, [
  group(
    'nodeCard',
    area(size, [
      bubble('panelSmall', [], { ...size, x: 0, y: 0 }),
      bubble('plate', [text('labelNumber', 'label', { color: color.white, size: 14 })], { width: 62, height: 24, padding: 2, x: -86, y: 33 }),
      group(
        'pageExecuting',
        area(size, [
          row([say('订单奖励', 'note', { size: 14, width: 58, overflow: 'shrink' }), price('labelReward')], { gap: 2, x: 6, y: 33 }),
          image('spriteType', 22, { x: -104, y: 11 }),
          text('labelWay', 'label', { width: 146, overflow: 'shrink', x: -16, y: 11 }),
          bubble('inset', [], { width: 52, height: 42, x: 91, y: 23 }),
          text('labelTime', 'bigNumber', { size: 22, width: 46, textAlign: 'center', overflow: 'shrink', x: 91, y: 31 }),
          say('分钟', 'note', { size: 14, x: 91, y: 12 }),
          group(
            'nodeAnswers',
            row(
              [
                plainButton('buttonReject', '拒绝', { width: 96, height: 44, size: 17 }),
                okButton('buttonReceive', '接单', { width: 130, height: 44, size: 17 }),
              ],
              { gap: 6 },
            ),
            { x: 0, y: -22 },
          ),
          touchable(
            'buttonGo',
            area({ width: 232, height: 44 }, [
              text('labelWhere', 'note', { width: 186, overflow: 'shrink', x: -22, y: 0 }),
              icon('footprints', 28, { x: 92, y: 0 }),
            ]),
            { x: 0, y: -22 },
          ),
        ]),
        { x: 0, y: 0 },
      ),
      group(
        'pageFinished',
        area(size, [
          row(
            [
              say('订单状态:', 'note', { size: 14, width: 66, overflow: 'shrink' }),
              group('nodeStars', row([icon('star', 18), icon('star', 18), icon('star', 18)], { gap: 0 })),
              text('labelPaid', 'label', { size: 14, width: 48, overflow: 'shrink' }),
            ],
            { gap: 2, x: 33, y: 33 },
          ),
          say('评价:', 'note', { width: 44, overflow: 'shrink', x: -95, y: BODY }),
          text('labelEvalute', 'label', { width: 188, height: 48, size: 16, x: 22, y: BODY }),
        ]),
        { x: 0, y: 0, hidden: true },
      ),
      end('pageDamage', 'sweat-droplets', '淋了暴雨', '赔了 50 块'),
      end('pageTimeOut', 'snail', '没人等了', '赔了 50 块'),
    ]),
    { x: 0, y: 0 },
  ),
]);
