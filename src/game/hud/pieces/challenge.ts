import { bubble, color, icon, text, touchable } from '@/kit/words';

/** Which of the seven days it is; a touch ends the challenge. */
export const challenge = touchable(
  'buttonGiveUpChallenge',
  bubble('panelSmall', [icon('trophy', 24), text('labelChallengeDay', 'label', { color: color.ink })], {
    row: true,
    height: 46,
    gap: 6,
    padding: { left: 10, right: 12, top: 4, bottom: 8 },
  }),
  { x: -168, y: 194, anchor: 'LLT', hidden: true },
);
