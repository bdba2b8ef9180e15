/*
 * Lays out the screen of the sale: the store, the joystick for walking, and above them the title
 * row, the clock, the video button and five places for skills. The skill places are empty spots;
 * `addSkill` in the dialog class puts the buttons in once it knows who takes part. Names given
 * here, such as `labelRestTime`, are the ones by which that class reaches the nodes.
 */
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, group, icon, plainButton, roundButton, row, spot, text } from '@/kit/words';
import { joystick } from '@/world/stage/joystick';
import { flashSaleStore } from '../store/flashSaleStore';

/** Places of the skill buttons: the player's own under the thumb, those of the helpers beside it. */
const SKILLS = [
  [436, -198],
  [346, -222],
  [272, -222],
  [198, -222],
  [124, -222],
] as const;

/**
 * `n` counts from 1, the table from 0: `skill(1)` becomes `nodeSkill1` at (436, -198). The literal
 * type of `n` keeps each exact name known to the type of the prefab.
 */
const skill = <const N extends 1 | 2 | 3 | 4 | 5>(n: N) => spot(`nodeSkill${n}`, { x: SKILLS[n - 1]![0], y: SKILLS[n - 1]![1] });

export default area({ width: 1024, height: 576 }, [
  flashSaleStore,
  joystick('noderockeClickRange', 'FLASH_SALE_ROLE_MOVE', 'FLASH_SALE_ROLE_MOVE_END', { height: 236 }),
  group(
    'nodeUI',
    area({ width: 1024, height: 576 }, [
      group(
        'nodeLeftTop',
        row(
          [
            sign('大抢购', {}),
            plainButton('buttonBack', '提前结束', { width: 118, height: 44, size: 18 }),
            roundButton('buttonExplain', 'red-question-mark', '', { size: 48 }),
          ],
          {
            gap: 12,
          },
        ),
        { x: -306, y: 252, anchor: 'LLT' },
      ),
      group(
        'nodeTime',
        bubble(
          'plateRed',
          [
            icon('alarm-clock', 40),
            text('labelRestTime', 'bigNumber', { color: color.white, size: 32, lineHeight: 40, width: 100, textAlign: 'center' }),
          ],
          {
            row: true,
            gap: 8,
            padding: { left: 18, right: 18, top: 8, bottom: 12 },
          },
        ),
        { x: 30, y: 250, anchor: 'LT' },
      ),
      roundButton('buttonAd', 'clapper-board', '自动抢', { size: 76, x: 462, y: 240, anchor: 'LRT' }),
      group('nodeSkills', area({ width: 1024, height: 576 }, [skill(1), skill(2), skill(3), skill(4), skill(5)]), { x: 0, y: 0, anchor: 'LRB' }),
    ]),
    { x: 0, y: 0 },
  ),
]);
