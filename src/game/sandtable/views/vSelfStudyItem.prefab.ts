/*
 * Stacks a skill's icon, name and level in a small touchable card. The crown and the arrow share a
 * corner, so only one of them should show at a time.
 */
import { area, bubble, group, icon, image, text, touchable } from '@/kit/words';

/**
 * Equals the `cell` size of `nodeSkills` in the strategy dialog.
 */
const SIZE = { width: 92, height: 116 } as const;

/** A skill of a fighter, and its level. */
export default touchable(
  'buttonTouch',
  group(
    'nodeTouch',
    area(SIZE, [
      bubble('card', [], { ...SIZE, x: 0, y: 0 }),
      image('spriteSkillIcon', 46, { x: 0, y: 22 }),
      text('labelSkillName', 'note', { width: 86, textAlign: 'center', overflow: 'shrink', x: 0, y: -16 }),
      text('labelLevel', 'note', { x: 0, y: -38 }),
      group('spriteMaxLevel', icon('crown', 24), { x: 34, y: 48, hidden: true }),
      group('spriteLevel', icon('up-arrow', 20), { x: 34, y: 48, hidden: true }),
    ]),
  ),
);
