import { color } from '@/kit/style';
import { area, bubble, group, icon, image, okButton, plainButton, price, row, say, text, touchable } from '@/kit/words';

const size = { width: 236, height: 82 } as const;
const page = { width: 224, height: 70 } as const;
const end = <const N extends string>(name: N, sign: string, says: string, why: string) =>
  group(name, area(page, [icon(sign, 40, { x: -78, y: -6 }), say(says, 'title', { x: 20, y: 8 }), say(why, 'note', { x: 20, y: -16 })]), {
    x: 0,
    y: -4,
    hidden: true,
  });

export default area(size, [
  group(
    'nodeCard',
    area(size, [
      bubble('panelSmall', [], { ...size, x: 0, y: 0 }),
      bubble('plate', [text('labelNumber', 'label', { color: color.white, size: 15 })], { width: 74, height: 28, padding: 2, x: -74, y: 38 }),
      image('spriteType', 28, { x: -20, y: 38 }),
      group(
        'pageExecuting',
        area(page, [
          bubble('chip', [say('订单奖励', 'note', { size: 14 }), price('labelReward')], {
            row: true,
            gap: 3,
            height: 26,
            padding: { left: 8, right: 8, top: 0, bottom: 0 },
            x: 54,
            y: 40,
          }),
          text('labelWay', 'label', { width: 142, overflow: 'shrink', x: -38, y: 18 }),
          row([text('labelTime', 'bigNumber', { width: 44, textAlign: 'right', overflow: 'shrink' }), say('分钟', 'note', { size: 14 })], {
            gap: 3,
            x: 72,
            y: 18,
          }),
          group(
            'nodeAnswers',
            row(
              [
                plainButton('buttonReject', '拒绝', { width: 92, height: 44, size: 17 }),
                okButton('buttonReceive', '接单', { width: 124, height: 44, size: 17 }),
              ],
              { gap: 6 },
            ),
            { x: 0, y: -16 },
          ),
          touchable(
            'buttonGo',
            area({ width: 216, height: 44 }, [
              text('labelWhere', 'note', { width: 178, overflow: 'shrink', x: -18, y: 0 }),
              icon('footprints', 28, { x: 92, y: 0 }),
            ]),
            { x: 0, y: -16 },
          ),
        ]),
        { x: 0, y: -2 },
      ),
      group(
        'pageFinished',
        area(page, [
          row(
            [
              say('订单状态:', 'note'),
              group('nodeStars', row([icon('star', 22), icon('star', 22), icon('star', 22)], { gap: 0 })),
              text('labelPaid', 'label', { size: 15 }),
            ],
            {
              gap: 6,
              x: 0,
              y: 20,
            },
          ),
          say('评价:', 'note', { x: -94, y: -16 }),
          text('labelEvalute', 'label', { width: 178, height: 44, size: 15, x: 20, y: -16 }),
        ]),
        { x: 0, y: -2, hidden: true },
      ),
      end('pageDamage', 'sweat-droplets', '汤洒了', '赔了 50 块'),
      end('pageTimeOut', 'snail', '没人等了', '赔了 50 块'),
    ]),
    { x: 0, y: 0 },
  ),
]);
