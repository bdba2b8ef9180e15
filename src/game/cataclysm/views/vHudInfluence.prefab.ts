import { color } from '@/kit/style';
import { area, bubble, callSign, group, icon, image, say, text, touchable } from '@/kit/words';

const change = <const N extends string, const B extends string, const A extends string>(field: N, before: B, after: A, arrow: string, ink: number) =>
  group(
    field,
    bubble(
      'toast',
      [icon('glowing-star', 26), text(before, 'number', { color: color.white }), icon(arrow, 20), text(after, 'bigNumber', { color: ink })],
      {
        row: true,
        height: 46,
        gap: 8,
        padding: { left: 16, right: 18, top: 0, bottom: 0 },
      },
    ),
    { x: -168, y: 170, anchor: 'LLT', hidden: true },
  );

/** What the player counts for, where his title stood; and below it whatever has just changed about it. */
export default area({ width: 1024, height: 576 }, [
  touchable(
    'buttonInfluence',
    area({ width: 96, height: 44 }, [
      image('spriteInfluenceBg', { width: 92, height: 28 }, { x: 0, y: 0 }),
      icon('glowing-star', 20, { x: -30, y: 1 }),
      text('labelInfluence', 'number', { size: 15, width: 52, overflow: 'shrink', color: color.white, x: 12, y: 1 }),
    ]),
    { x: -455, y: 204, anchor: 'LLT' },
  ),
  change('nodeInfluenceUp', 'labelUpBefore', 'labelUpAfter', 'up-arrow', 0xa8f0a0),
  change('nodeInfluenceDown', 'labelDownBefore', 'labelDownAfter', 'down-arrow', 0xffb0a0),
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
  // A list hangs out that he has not read yet.
  group('nodeStarResult', callSign('task'), { x: -232, y: 230, anchor: 'LLT', hidden: true }),
]);
