import { Camera } from '@/engine/camera';
import { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import { name, type Place } from '@/kit/build';
import { type All, type Piece, type Pieces, piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { area, bubble, column, flat, group, icon, image, mainButton, picture, row, say, spot, text } from '@/kit/words';
import { joystick } from '../stage/joystick';

const SCREEN = { width: 1024, height: 576 } as const;

export interface StageLook {
  /** The painted ground. If it is wider than the screen, the camera follows the walker. */
  ground: string;
  width?: number;
  /** Texts of the task card: where this is, and what to do there. Without a place there is no card. */
  place?: string;
  icon?: string;
  task?: string;
  /** Message that the joystick sends. When it is released, the message with `_END` at the end of its name follows. */
  steers?: 'MSG_DREAM_ROLE_MOVE' | 'MSG_FLOOD_ROLE_MOVE';
}

/** Builds the ground with its things, and the camera. */
const ground = <const P extends Pieces>(
  { ground: path, width = 1440 }: StageLook,
  things: P,
): Piece<All<P> & { nodeRoot: Node; nodeCamera: Node; spriteGround: Sprite }> =>
  piece(() => {
    const node = new Node().setContentSize(SCREEN.width, SCREEN.height);
    const size = { width, height: SCREEN.height };
    const root = node.addChild(area(size, [image('spriteGround', size, { x: 0, y: 0, path }), ...things]).build());
    const eye = node.addChild(new Node());
    eye.addComponent(Camera).content = root;
    name(root, 'nodeRoot', root);
    name(eye, 'nodeCamera', eye);
    return node;
  });
/** The picture of the player's state, as in the street. Nothing in it changes during a scene. */
const states = group(
  'nodeStates',
  bubble(
    'panelSmall',
    [
      picture('portrait/role/face', { width: 48, height: 48 }),
      column(
        [
          ['mood', color.mood],
          ['steaming-bowl', color.food],
          ['red-heart', color.leaf],
        ].map(([which, fill]) => row([icon(String(which), 14), flat(Number(fill), { width: 66, height: 7 })], { gap: 5 })),
        { gap: 3 },
      ),
    ],
    { row: true, gap: 9, padding: { left: 9, right: 12, top: 7, bottom: 12 } },
  ),
  { x: -425, y: 244, anchor: 'LLT' },
);
const card = ({ place = '', icon: which = 'running-shoe', task = '' }: StageLook) =>
  group(
    'nodeMainTask',
    bubble(
      'panelSmall',
      [
        icon(which, 38),
        column([say(place, 'note'), text('labelTaskDesc', 'title', { first: task, width: 196, overflow: 'shrink', textAlign: 'left' })], {
          gap: 2,
          items: 'start',
        }),
      ],
      {
        row: true,
        gap: 12,
        width: 282,
        height: 70,
        padding: { left: 16, right: 20, top: 8, bottom: 12 },
      },
    ),
    { x: -184, y: 244, anchor: 'LLT', hidden: !place },
  );

/**
 * Builds a little stage, seen from the side. `things` stand on the ground and are placed from its middle; `signs` are buttons beside them, which lie
 * above the joystick and move with the ground; `parts` keep their place on the screen.
 */
export const stage = <const P extends Pieces, const S extends Pieces = [], const U extends Pieces = []>(
  look: StageLook,
  things: P,
  signs: S = [] as unknown as S,
  parts: U = [] as unknown as U,
  { steers = 'MSG_DREAM_ROLE_MOVE' } = look,
) =>
  area(SCREEN, [
    ground(look, things),
    group(
      'nodeUI',
      area(SCREEN, [
        joystick('noderockeClickRange', steers, `${steers}_END` as const),
        group('nodeHead', area(SCREEN, [states, card(look)]), { x: 0, y: 0, hidden: !look.place }),
      ]),
      { x: 0, y: 0 },
    ),
    group('nodeSigns', area({}, signs), { x: 0, y: 0 }),
    area(SCREEN, parts),
    group(
      'nodeSplash',
      area({}, [
        flat(0x1d1633, { width: 3200, height: 1200, x: 0, y: 0 }),
        text('labelSplashTip', 'story', { x: 0, y: 0, width: 620, textAlign: 'center', color: color.paper }),
      ]),
      { x: 0, y: 0, hidden: true },
    ),
  ]);

/** The place of a person. It is the middle of the figure, not the feet. */
export const person = spot;
/** A button that is shown when the walker is near. */
export const sign = <const N extends string>(field: N, says: string, place: Place) =>
  mainButton(field, says, { height: 50, size: 21, hidden: true, ...place });
/** Something painted that stands on the ground. */
export const thing = <const N extends string>(field: N, path: string, place: Place) => group(field, area({}, [picture(path, { x: 0, y: 0 })]), place);
