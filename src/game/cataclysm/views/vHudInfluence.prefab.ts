import { color } from '@/kit/style';
import { area, bubble, callSign, group, icon, image, row, say, text, touchable } from '@/kit/words';

const change = <const N extends string, const D extends 'Up' | 'Down'>(field: N, way: D, arrow: string, ink: number) =>
  group(
    field,
    bubble(
      'toast',
      [
        row(
          [
            icon('glowing-star', 26),
            text(`label${way}Before`, 'number', { color: color.white }),
            icon(arrow, 20),
            text(`label${way}After`, 'bigNumber', { color: ink }),
          ],
          { gap: 8 },
        ),
        text(`label${way}Why`, 'note', { color: color.white, width: 148, textAlign: 'center', overflow: 'shrink' }),
      ],
      { width: 176, height: 66, gap: 0, padding: { left: 14, right: 14, top: 2, bottom: 4 } },
    ),
    // Placed below the messages, which can be so wide that they would cover it.
    { x: -168, y: 112, anchor: 'LLT', hidden: true },
  );

/** The player's influence, and below it the latest change of it. */
export default area({ width: 1024, height: 576 }, [
  touchable(
    'buttonInfluence',
    area({ width: 96, height: 44 }, [
      image('spriteInfluenceBg', { width: 92, height: 28 }, { x: 0, y: 0 }),
      say('影响力', 'note', { size: 14, width: 42, textAlign: 'center', overflow: 'shrink', color: color.white, x: -19, y: 1 }),
      text('labelInfluence', 'number', { size: 15, width: 40, textAlign: 'center', overflow: 'shrink', color: color.white, x: 22, y: 1 }),
    ]),
    { x: -455, y: 204, anchor: 'LLT' },
  ),
  change('nodeInfluenceUp', 'Up', 'up-arrow', 0xa8f0a0),
  change('nodeInfluenceDown', 'Down', 'down-arrow', 0xffb0a0),
  group(
    'nodeInfluenceStar',
    bubble(
      'plateRed',
      [
        icon('trophy', 20),
        say('评选还有', 'note', { size: 14, color: color.white }),
        text('labelStarDays', 'number', { size: 15, color: color.white }),
      ],
      {
        row: true,
        height: 30,
        gap: 4,
        padding: { left: 9, right: 11, top: 0, bottom: 3 },
      },
    ),
    { x: -168, y: 211, anchor: 'LLT', hidden: true },
  ),
  // Marks a result of the contest that the player hasn't read.
  group('nodeStarResult', callSign('task'), { x: -232, y: 230, anchor: 'LLT', hidden: true }),
]);
