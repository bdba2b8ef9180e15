/*
 * Declares the tree of nodes for a home as nested data: the scene with its camera first, then the
 * controls, a cut scene, a dark splash with text, and the skip button. The lists carry no game
 * logic, so the strings in them are what other code has to go by, and renaming one affects its
 * users. The cut scene and the splash start hidden, as do `buttonSupper` and `buttonTogether`.
 * Those two share the place (456, 128), so they would cover each other if both were shown.
 */
import { Camera } from '@/engine/camera';
import { DESIGN } from '@/engine/engine';
import { Node } from '@/engine/node';
import { name } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { saying } from '@/kit/saying';
import { skipButton } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, flat, group, image, roundButton, say, spot, text } from '@/kit/words';
import { joystick } from '@/world/stage/joystick';
import { openSky } from '@/world/stage/StageWeather';
import { bodyPanel } from './bodyPanel';
import { clockPlate } from './clockPlate';

/**
 * Size of the cut scene's area and of its background picture, which have to stay equal. The doors
 * and the figure stand at fixed coordinates, so they don't move along when this changes.
 */
const ground = { width: 1440, height: 576 } as const;

/** The scene `nodeRoot`, and a camera that shows it. */
export const sceneCamera: Piece<{ nodeRoot: Node; nodeCamera: Node }> = piece(() => {
  const node = new Node().setContentSize(DESIGN.width, DESIGN.height);
  const root = node.addChild(new Node());
  // The camera's node is a sibling of `root`, not its child, so it stays outside the content that
  // it shows.
  const eye = node.addChild(new Node());
  eye.addComponent(Camera).content = root;
  // Both names have to match the keys in the type of `sceneCamera`, which promises a `Node` under
  // each.
  name(root, 'nodeRoot', root);
  name(eye, 'nodeCamera', eye);
  return node;
});

/** The inside of a home: a visit, and the night from the way home to the morning. */
export const homeStage = area(DESIGN, [
  group('nodeGame', sceneCamera),
  group(
    'nodeUI',
    area(DESIGN, [
      spot('nodeTouch', { x: 0, y: 0 }),
      joystick('noderockeClickRange', 'MSG_HOUSE_MOVING_ROLE_MOVE', 'MSG_HOUSE_MOVING_ROLE_MOVE_END'),
      // Names and buttons lie above the people, and above the joystick, so that a thumb finds them there too.
      spot('nodeSigns', { x: 0, y: 0 }),
      clockPlate,
      bodyPanel,
      roundButton('buttonDecorate', 'hammer', '装修', { x: 456, y: 228, anchor: 'LRT' }),
      roundButton('buttonSupper', 'steaming-bowl', '开饭', { x: 456, y: 128, anchor: 'LRT', hidden: true }),
      roundButton('buttonTogether', 'teapot', '坐会儿', { x: 456, y: 128, anchor: 'LRT', hidden: true }),
    ]),
  ),
  group(
    'nodeCutSceneAnimation1',
    area(ground, [
      image('nodeLightBg', ground, { x: 0, y: 0 }),
      openSky,
      bubble('plate', [say('夜间 21:50', 'number', { color: color.white })], { x: 0, y: 240, padding: { left: 26, right: 26, top: 7, bottom: 11 } }),
      spot('nodeDoor1', { x: 176, y: -186 }),
      spot('nodeDoor2', { x: 206, y: -186 }),
      spot('nodeDoor3', { x: 246, y: -186 }),
      group('nodeRoleFirst', area({ width: 10, height: 10 }, [saying('nodePaopao', 'labelPaoao', 236)]), { x: -470, y: -206 }),
    ]),
    { hidden: true },
  ),
  group(
    'nodeSplash',
    area({ width: 10, height: 10 }, [
      flat(0x1d1633, { width: 3200, height: 1200, x: 0, y: 0 }),
      text('labelSplashTip', 'story', { x: 0, y: 90, width: 620, textAlign: 'center', color: color.paper }),
      group('nodeRoleSplash', area({ width: 10, height: 10 }, [saying('nodePaopaoSplash', 'labelPaoaoSplash', 170)]), {
        x: 0,
        y: -200,
        hidden: true,
      }),
    ]),
    { x: 0, y: 0, hidden: true },
  ),
  skipButton,
]);
