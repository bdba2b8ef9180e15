/*
 * Stacks the pieces of a fighter's cell in one touchable area, so a tap anywhere on it counts as
 * `buttonChoose`. The marks for chosen and locked start hidden.
 */
import { color } from '@/kit/style';
import { area, bubble, card, column, group, icon, image, text, touchable } from '@/kit/words';

/**
 * Equals the `cell` size of `nodeList` in the dialog for choosing a fighter. Change both together,
 * or the cells no longer fit their places.
 */
const SIZE = { width: 211, height: 258 } as const;

/** A possible fighter for the player's side. */
export default touchable(
  'buttonChoose',
  area(SIZE, [
    group('nodeNormal', card([], SIZE), { x: 0, y: 0 }),
    group('nodeSelected1', bubble('cardOn', [], SIZE), { x: 0, y: 0, hidden: true }),
    image('spriteFighter', { width: 118, height: 132 }, { x: 0, y: 44 }),
    image('spriteEmotionType', 40, { x: -78, y: 98 }),
    column([text('labelName', 'name', { size: 21, lineHeight: 26 }), text('labelSkillDesc', 'note', { width: 186, textAlign: 'center' })], {
      gap: 2,
      x: 0,
      y: -76,
    }),
    bubble('toast', [text('labelLevel', 'note', { color: color.white })], { x: 76, y: 100, padding: { left: 11, right: 11, top: 2, bottom: 4 } }),
    group('nodeSelected2', icon('check-mark-button', 32), { x: 82, y: 62, hidden: true }),
    group('nodeLock', icon('locked', 54), { x: 0, y: 36, hidden: true }),
  ]),
);
