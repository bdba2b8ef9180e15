/*
 * Builds the screen of the door game: the street, the piston, the stage with its controller, the
 * line of defeat, the hero and the door, and above them the displays and buttons. The positions of
 * piston, hero and door are starting values, since the dialog class moves piston and hero during
 * play and hands the door to the controller. The red line and its label both take their x from
 * LOST_AT, which is derived from the shield's end, so they move together if that value changes.
 */
import { Node } from '@/engine/node';
import { name } from '@/kit/build';
import { bar } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { piece } from '@/kit/piece';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import {
  area,
  at,
  bubble,
  card,
  closeButton,
  column,
  flat,
  group,
  icon,
  image,
  picture,
  plainButton,
  row,
  say,
  spot,
  text,
  touchable,
} from '@/kit/words';
import { SmallGame01Controller } from '../blocks/SmallGame01Controller';
import { SHIELD } from '../blocks/SmallGame01Shield';

/** x of the door's left side when the game is lost. */
const LOST_AT = SHIELD.end - 15;

/**
 * Registers the component, not its node, under the name controller. The dialog can therefore set
 * callbacks and call begin on it directly.
 */
const stage = piece<{ controller: SmallGame01Controller }>(() => {
  const node = new Node();
  return name(node, 'controller', node.addComponent(SmallGame01Controller));
});

/**
 * nodeTouch covers x from -134 to 426 and y from -277 to 133, if centred on its position. It has
 * no picture; the controller gets it in begin, together with the door.
 */
export default area({ width: 1024, height: 576 }, [
  image('spriteGround', { width: 1440, height: 576 }, { path: 'game/blocks/street', x: 0, y: 0 }),
  group('nodePiston', picture('game/blocks/tea'), { x: -664, y: -158 }),
  group('nodeStage', stage, { x: 0, y: 0 }),
  // The line at which the game is lost.
  flat(color.tomato, { width: 5, height: 300, x: LOST_AT, y: -114, opacity: 170 }),
  bubble('toast', [say('退到这儿就输', 'note', { color: color.white })], { x: LOST_AT, y: 54, padding: { left: 10, right: 10, top: 2, bottom: 4 } }),
  group('nodeHero', figure('figureHero', 0.9, { right: true }), { x: -300, y: -264 }),
  group('nodeDoor', picture('game/blocks/door'), { x: -177, y: -114 }),
  // The wall, for touches
  spot('nodeTouch', { x: 146, y: -72, width: 560, height: 410 }),
  sign('顶门', { ...at(104, 34), anchor: 'LL' }),
  group(
    'nodeTime',
    card([icon('alarm-clock', 32), text('labelTime', 'bigNumber', { color: color.tomato })], {
      row: true,
      gap: 8,
      padding: { left: 14, right: 16, top: 8, bottom: 11 },
    }),
    {
      ...at(88, 98),
      anchor: 'LL',
    },
  ),
  row(
    [
      touchable(
        'buttonReward',
        card(
          [
            column([text('labelReward', 'note'), bar('progressBar', { width: 150, height: 14, fill: color.sun })], { gap: 2 }),
            text('labelProgress', 'number'),
            area({ width: 44, height: 40 }, [
              image('spriteLight', 66, { x: 0, y: 0, path: '2d/ui/kit/rays' }),
              image('spriteReward', 38, { x: 0, y: 0 }),
              group('nodeGeted', icon('check-mark-button', 22), { x: 14, y: -12, hidden: true }),
            ]),
          ],
          { row: true, gap: 8, padding: { left: 16, right: 10, top: 4, bottom: 8 } },
        ),
      ),
    ],
    // The prize and its progress begin beside the title plate, however wide the letters of the title are.
    { width: 360, ...at(382, 36), anchor: 'LL' },
  ),
  plainButton('buttonRestart', '', { width: 46, icon: 'counterclockwise-arrows-button', ...at(930, 34), anchor: 'LR' }),
  closeButton('buttonExit', { ...at(986, 34), anchor: 'LR' }),
]);
