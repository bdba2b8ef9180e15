/*
 * Lays out one cell of the list: the won hand on top, then the free prize and the prize for a
 * video. Both prizes have the same parts, named alike except for the ending `Normal` or `Ad`,
 * because the item class builds these names in a loop. A part that is renamed or added on one side
 * has to follow on the other.
 */
import { area, bubble, group, icon, image, okButton, picture, plainButton, text } from '@/kit/words';

/**
 * Two cards of 112 centred at 28 and −88 leave a gap of 4 between them.
 */
const [WIDTH, HIGH] = [83, 112];
/**
 * Button, lock and check mark share one place, since the state of the prize decides which is
 * shown.
 */
const button = { width: 77, height: 44, x: 0, y: -30 } as const;

/** A won hand on its peg, and two prizes below it. */
export default area({ width: 85, height: 290 }, [
  picture('game/doudizhu/peg', { x: 0, y: 131 }),
  group('nodeHand', picture('game/doudizhu/wonHand'), { x: 0, y: 108 }),
  group(
    'nodeNormal',
    area({ width: WIDTH, height: HIGH }, [
      group('nodeBgNormal', bubble('card', [], { width: WIDTH, height: HIGH }), { x: 0, y: 0 }),
      text('labelLevelNormal', 'note', { x: 0, y: 44 }),
      image('spriteIconNormal', 42, { x: -8, y: 14 }),
      text('labelAmountNormal', 'number', { width: 56, textAlign: 'right', overflow: 'shrink', x: 10, y: 0 }),
      okButton('buttonGetNormal', '领取', button),
      group('nodeLockNormal', icon('locked', 26), { x: 0, y: -31 }),
      group('nodeGetedNormal', icon('check-mark-button', 28), { x: 0, y: -31 }),
    ]),
    { x: 0, y: 28 },
  ),
  group(
    'nodeAd',
    area({ width: WIDTH, height: HIGH }, [
      group('nodeBgAd', bubble('card', [], { width: WIDTH, height: HIGH }), { x: 0, y: 0 }),
      text('labelLevelAd', 'note', { x: 0, y: 44 }),
      image('spriteIconAd', 42, { x: -8, y: 14 }),
      text('labelAmountAd', 'number', { width: 56, textAlign: 'right', overflow: 'shrink', x: 10, y: 0 }),
      plainButton('buttonGetAd', '', { ...button, icon: 'video' }),
      group('nodeLockAd', icon('locked', 26), { x: 0, y: -31 }),
      group('nodeGetedAd', icon('check-mark-button', 28), { x: 0, y: -31 }),
    ]),
    { x: 0, y: -88 },
  ),
]);
