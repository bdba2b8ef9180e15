import { settle, skin } from '@/kit/build';
import { figure } from '@/kit/figure';
import { type Piece, piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { area, bubble, column, group, icon, image, mainButton, plainButton, richText, row, text, touchable } from '@/kit/words';

const SIZE = { width: 241, height: 434 } as const;
const mood = <const N extends number>(n: N) =>
  group(`nodeEmotion${n}`, image(`spriteMood${n}`, 40, { path: `game/sandtable/mood${n}` }), { x: -88, y: 182, hidden: true });

/** Covers only the figure, so that the skill can still be read. */
const veil: Piece = piece(() => {
  const node = skin('insetLight', SIZE.width - 12, 200);
  node.opacity = 170;
  return settle(node, { x: 0, y: 110 });
});

/** A fighter in the tent: their skill, and the price of the next level. */
export default area(SIZE, [
  bubble('card', [], { ...SIZE, x: 0, y: 0 }),
  group('nodeSpineRoot', figure('figureFighter', 0.56), { x: 0, y: 34 }),
  mood(1),
  mood(2),
  mood(3),
  bubble('toast', [text('labelLevel', 'note', { color: color.white })], { x: 68, y: 186, padding: { left: 12, right: 12, top: 2, bottom: 4 } }),
  column(
    [
      richText('richTextName', 'title', { width: 220 }),
      // One line or two.
      column([text('labelSkill', 'note', { width: 212, textAlign: 'center' })], { height: 40, justify: 'center' }),
      row([icon('hourglass', 20), text('labelValue', 'number')], { gap: 4 }),
    ],
    { gap: 5, x: 0, y: -44 },
  ),
  group('nodeConsume', row([icon('folded-hands', 24), text('labelConsume', 'number')], { gap: 4 }), { x: 0, y: -116 }),
  mainButton('buttonLevelUp', '升级', { width: 124, height: 52, label: 'labelLevelButton', x: -48, y: -164 }),
  plainButton('buttonStory', '', { width: 64, height: 52, icon: 'open-book', x: 66, y: -164 }),
  group('nodeTip', icon('up-arrow', 26), { x: 8, y: -138, hidden: true }),
  // A fighter who has not joined yet is shown pale.
  group('nodeLock', touchable('buttonLock', area(SIZE, [veil, icon('locked', 60, { x: 0, y: 90 })])), { x: 0, y: 0, hidden: true }),
]);
