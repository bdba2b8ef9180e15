/*
 * Builds the contractor's site as one kit piece, for a short shift or for the long project. A root
 * node carries the controller and the camera, while a ground node beneath it holds the scenery and
 * the workers, so the camera can move the view without moving the controller's node. The nodes are
 * made first and then handed to the controller and worker components through their fields. Both
 * kinds share baskets, belts and three workers; the project adds lighting, a house, and a cure
 * button and flame for each worker.
 */
import { Camera } from '@/engine/camera';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { name, picture, words } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { bubble, mainButton, okButton, say } from '@/kit/words';
import { ZV2DLight } from '@/world/light/ZV2DLight';
import { ZVPointLight } from '@/world/light/ZVPointLight';
import { at } from '@/world/stage/place';
import { thought, toolMarks } from '@/world/stage/thought';
import { ScleableButton } from '@/zvframework/component/ScleableButton';
import { bright } from './bright';
import { ComContracterLongTerm } from './ComContracterLongTerm';
import { ComContracterMoveBrick } from './ComContracterMoveBrick';
import { LongTermMoveBrickWorker } from './LongTermMoveBrickWorker';
import { MoveBrickWorker } from './MoveBrickWorker';
import { ProjectHouse } from './ProjectHouse';

/** Scale of people, beside the 0.9 that a worker gives their own figure. They are larger than in town, because the site is seen from nearer. */
const PERSON = 0.62;
/** Height above the feet up to which a worker can be tapped. */
const TALL = 150;

/** Puts a button over a worker's head. */
function over(node: Node, button: Node): { node: Node; button: ScleableButton } {
  // Sits at height 178 (150 + 28), with z 6 to stay above the state icon at z 4. `bright` reaches
  // just the children that exist when it runs, so the button must come here already built.
  node.addChild(bright(button), 6).setPosition(0, TALL + 28);
  return { node: button, button: button.getComponent(ScleableButton)! };
}

/** Mark on top of a pile to which no more bricks can be added. */
const full = bubble('badge', [say('满', 'note', { color: color.white })], { padding: { left: 7, right: 7, top: 1, bottom: 2 } });

function workerNode<W extends MoveBrickWorker>(ground: Node, x: number, y: number, kind: new () => W): W {
  const node = at(ground, x, y).setContentSize(96, TALL);
  // With the anchor at the bottom middle, local y is the height above the feet, which the offsets
  // below rely on.
  node.setAnchorPoint(0.5, 0);
  const worker = node.addComponent(kind);
  const body = (): Node => {
    const root = node.addChild(new Node());
    root.scale = PERSON;
    return root;
  };
  // Shown while the worker rests, so that no sign is needed for it.
  worker.nodeResting = node.addChild(new Node(), -1);
  worker.nodeResting.addChild(picture('game/crew/umbrella')).setPosition(30, 92);
  worker.nodeResting.addChild(picture('game/crew/sack')).setPosition(-8, 8);
  worker.nodeResting.addChild(words('Z z', 'name', { color: 0xffffff, outline: { color: color.plate, width: 6 } }).node).setPosition(48, TALL - 8);
  worker.nodeRing = node.addChild(picture('game/crew/ring'), -2);
  worker.nodeRing.active = false;
  // Back figure, bricks and front figure are added in this order without a z, so that the pile
  // lies between the two figures. The bricks don't get the PERSON scale.
  worker.backSpineRoot = body();
  worker.brickRoot = node.addChild(new Node('bricks'));
  worker.frontSpineRoot = body();

  const rest = over(node, okButton('', '歇会儿', { icon: 'teacup-without-handle', height: 48 }).build());
  worker.nodeButtonRest = rest.node;
  worker.buttonRest = rest.button;

  const frame = node.addChild(new Node(), 4).setPosition(0, TALL + 16);
  const icon = frame.addChild(bright(picture('2d/ui/engineeringMoveBrick/stateWord3')));
  worker.nodeSpriteStateIcon = icon.getComponent(Sprite)!;
  worker.nodeSpriteStateIcon.sizeMode = 'raw';
  // The huge z keeps the mark above whatever else is stacked under `brickRoot`.
  worker.fullWeightTip = worker.brickRoot.addChild(bright(full.build()), 1e6);
  worker.wordsAt = TALL + 24;
  const word = thought(node, worker.wordsAt);
  worker.nodeWorkerWord = bright(word.node);
  worker.labelWorkerWord = word.label;
  // Copies the returned marks onto the worker under their own keys, so these keys must match the
  // worker's field names.
  Object.assign(worker, toolMarks(node, TALL + 6));
  return worker;
}
function projectWorker(ground: Node, x: number, y: number): LongTermMoveBrickWorker {
  const worker = workerNode(ground, x, y, LongTermMoveBrickWorker);
  // Takes the very spot of the rest button, so the two would overlap if shown together.
  const cure = over(worker.node, mainButton('', '叫小佟 200', { icon: 'thermometer', height: 48 }).build());
  worker.nodeButtonCure = cure.node;
  worker.buttonCure = cure.button;
  worker.nodeFlame = worker.node.addChild(bright(picture('game/crew/flame')), -1).setPosition(0, 92);
  return worker;
}

/** A lamp at the fence, for work after six. */
function floodLamp(ground: Node, x: number): void {
  ground.addChild(picture('game/crew/lamp'), -9999).setPosition(x, 129);
  const shine = ground.addChild(picture('game/crew/shine'), -9998).setPosition(x, 79);
  shine.getComponent(Sprite)!.material = 'light';
  shine.addComponent(ZVPointLight);
}

/** The contractor's site. All of it fits on a wide screen; on a narrow one the player can move the view. */
export const crewSite = (kind: 'shift' | 'project'): Piece<{ nodeRoot: Node; nodeBg: Node }> =>
  piece(() => {
    const root = new Node().setContentSize(1440, 640);
    const ground = root.addChild(new Node('site').setContentSize(1440, 640));
    const controller = root.addComponent(kind === 'shift' ? ComContracterMoveBrick : ComContracterLongTerm);
    controller.nodeBg = ground.addChild(picture('game/crew/ground'), -10_001);
    controller.nodeRoot = ground;
    // Even indexes form the upper row and odd ones the lower, with x growing by 110 each time.
    controller.basketPos = [
      [60, -4],
      [170, -122],
      [280, -4],
      [390, -122],
      [500, -4],
      [610, -122],
    ].map(([x, y]) => at(ground, x!, y!));
    controller.linePos = [
      [-380, -6],
      [-380, -122],
      [-440, -64],
    ].map(([x, y]) => at(ground, x!, y!));
    controller.discardArena = at(ground, 0, -204).setContentSize(1100, 10);
    const places = [
      [-210, -34],
      [-110, -80],
      [-10, -126],
    ] as const;
    // Testing the class rather than `kind` narrows the controller's type, which the project's own
    // fields need.
    if (controller instanceof ComContracterLongTerm) {
      controller.workers = places.map(([x, y]) => projectWorker(ground, x, y));
      controller.aidInitPos = at(ground, 800, -90);
      controller.baoAnShowPos = at(ground, 120, -70);
      ground.addComponent(ZV2DLight);
      for (const x of [-130, 470]) floodLamp(ground, x);
      // Stays empty until `build(phase)` runs, which must also come before `moveIn`. In phase 2,
      // `show(0.5)` gives 0.5 * 6 = 3, so the lower three rows of the second storey are full and
      // the others empty.
      controller.house = ground.addChild(new Node('house'), -10_000).setPosition(190, 36).addComponent(ProjectHouse);
    } else {
      controller.workers = places.map(([x, y]) => workerNode(ground, x, y, MoveBrickWorker));
      ground.addChild(picture('game/crew/works'), -10_000).setPosition(360, 152);
    }
    const eye = root.addChild(new Node('camera'));
    controller.nodeCamera = eye;
    controller.camera = eye.addComponent(Camera);
    controller.camera.content = ground;
    // The background gets no offset within the ground, so its local bounds serve as limits for the
    // ground too.
    controller.camera.bounds = controller.nodeBg.localBounds;
    name(controller.nodeBg, 'nodeBg', controller.nodeBg);
    // Here `nodeRoot` names the outer root, whereas the controller's field `nodeRoot` holds the
    // ground.
    return name(root, 'nodeRoot', root);
  });
