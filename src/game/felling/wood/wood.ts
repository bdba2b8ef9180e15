import { Camera } from '@/engine/camera';
import { Node } from '@/engine/node';
import { name, picture } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { at, wallIn } from '@/world/stage/place';
import { Speaking } from '@/world/stage/Speaking';
import { StageCamera } from '@/world/stage/StageCamera';
import { Spine } from '@/zvframework/Spine';
import { FellingGameCtl } from './FellingGameCtl';
import { FellingTreeRole } from './FellingTreeRole';

const [UNDER_ALL, ABOVE_ALL] = [-10_000, 9998] as const;
const FLOOR = { left: -880, right: 880, top: 66, bottom: -236 } as const;
/** `ROWS`: y of each row of trees. `COLUMNS`: places in a row. `APART`: distance between two places. */
const ROWS = [44, -36, -116, -196] as const;
const COLUMNS = 7;
const APART = 246;

const places = ROWS.flatMap((y, line) =>
  Array.from({ length: COLUMNS }, (_, column) => ({
    x: (column - (COLUMNS - 1) / 2) * APART + (line % 2 ? 74 : -44),
    y: y + ((column * 7 + line * 3) % 5) * 5 - 10,
  })),
);

/** Builds a clearing that is wider than the screen, with the forester drinking tea beside it. */
export const wood: Piece<{ nodeRoot: Node }> = piece(() => {
  const root = new Node().setContentSize(1024, 576);
  const ground = root.addChild(new Node('wood').setContentSize(1900, 640));
  ground.addChild(picture('game/felling/land'), UNDER_ALL);
  ground.addChild(picture('game/felling/fence'), ABOVE_ALL).setPosition(0, -272);
  wallIn(ground, FLOOR);

  const controller = root.addComponent(FellingGameCtl);
  controller.nodeRoot = ground;
  controller.treePos = places.map(({ x, y }) => at(ground, x, y));
  // The player begins between two rows of trees, so as not to cover the squirrel and the tag on the nearest tree.
  controller.player = at(ground, -110, -215).addComponent(FellingTreeRole);

  const forester = at(ground, 560, 74, -74);
  const figure = new Spine('NPCWoodSeller');
  figure.scale = 0.5;
  forester.addChild(figure);
  controller.forester = Object.assign(forester.addComponent(Speaking), { head: 128 });
  const squirrel = at(ground, 0, 260);
  squirrel.addChild(picture('game/felling/squirrel'));
  controller.squirrel = Object.assign(squirrel.addComponent(Speaking), { head: 62 });

  const eye = root.addChild(new Node('camera'));
  eye.addComponent(Camera).content = ground;
  Object.assign(eye.addComponent(StageCamera), { map: ground, target: controller.player.node });
  return name(root, 'nodeRoot', root);
});
