/*
 * Builds the node tree of the station and wires it to the controllers. `stationFloor` makes the
 * root with its `ExpressGameCtl`, then lets one helper for each part add nodes, attach a component
 * and fill in that component's node fields. The finished parts end up as fields of the controller,
 * which is how they reach each other. Depth is set by the zIndex of the root's direct children, so
 * some nodes hang on the floor instead of on the part that they belong to.
 */
import { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { ParticleSystem } from '@/engine/particleSystem';
import { ProgressBar } from '@/engine/progressBar';
import { Sprite } from '@/engine/sprite';
import { cover, fill, name, picture, words } from '@/kit/build';
import { bar } from '@/kit/controls';
import { type AnyPiece, type Piece, piece } from '@/kit/piece';
import { speech } from '@/kit/speech';
import { color } from '@/kit/style';
import { blueButton, okButton, say } from '@/kit/words';
import { at } from '@/world/stage/place';
import { glass } from '@/world/stage/StageWeather';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { Spine } from '@/zvframework/Spine';
import { ExpressGameCtl } from './ExpressGameCtl';
import { ExpressGratuity } from './ExpressGratuity';
import { ExpressMachine } from './ExpressMachine';
import { ExpressRecycle } from './ExpressRecycle';
import { ExpressRoleCtl } from './ExpressRoleCtl';
import { ExpressShelves } from './ExpressShelves';
import { ExpressSpeech } from './ExpressSpeech';

/**
 * Scale of the two player figures and of the man behind the counter, so that they match in size.
 */
const PERSON = 0.54;

const put = (parent: Node, path: string, x: number, y: number, zIndex = 0): Node => parent.addChild(picture(path), zIndex).setPosition(x, y);

/** A number on a red disc. */
function count(parent: Node, x: number, y: number): Label {
  // Only the height is fixed. The width is left to the row, with 9 of padding on either side, so
  // that the disc can follow the number of digits.
  const disc = parent.addChild(new Node(), 5).setPosition(x, y);
  cover(disc, 'badge');
  const { node, label } = words('0', 'note', { color: color.white });
  disc.addChild(node);
  fill(disc, 'row', [], { height: 26, padding: { left: 9, right: 9 } });
  return label;
}

/**
 * Both figures are built at the same spot. The scale goes on the spine alone, so whatever else is
 * hung into `itemRoot` or the node keeps its own size.
 */
function role(floor: Node, figure: string): ExpressRoleCtl {
  const node = at(floor, -132, -208);
  const control = node.addComponent(ExpressRoleCtl);
  control.itemRoot = node.addChild(new Node());
  control.spine = control.itemRoot.addChild(new Spine(figure));
  control.spine.scale = PERSON;
  return control;
}

/**
 * The component spans two places of the floor: the shelves themselves and the cart that refills
 * them.
 */
function shelves(floor: Node): ExpressShelves {
  const node = at(floor, -94, 103, 20).setContentSize(424, 246);
  const part = node.addComponent(ExpressShelves);
  part.spriteShelf = node.addChild(picture('game/express/shelf1')).getComponent(Sprite)!;
  part.nodeNumbers = node.addChild(new Node('numbers'));
  part.nodeGoodsRoot = node.addChild(new Node('goods'));
  part.nodeWarningSupply = at(node, 236, 92, 3);
  part.nodeWarningSupply.addChild(speech(say('快空了!', 'title', { color: color.tomatoDark })));

  // The cart is a child of the floor, not of the shelves. There it has its own depth of 262 and
  // stands in front, while the shelves stay at 20.
  const cart = at(floor, -322, -236, 262).setContentSize(190, 120);
  part.nodeTuicheRoot = at(cart, 11, -46);
  part.nodeSupplyRoot = cart;
  part.nodeTuicheGoodsRoot = at(cart, 10, 28);
  part.nodeBtnSupply = at(cart, 20, 76, 3);
  part.nodeBtnSupply.addChild(speech(say('补货', 'title')));
  return part;
}

/**
 * Angles from 70 to 110 lean at most 20 to either side of 90, so the puffs rise in a narrow
 * column. They grow while their alpha falls from 0.5 to 0, which lets them vanish without a
 * visible cut.
 */
const smoke = (parent: Node, tint: number, rate: number): Node => {
  const node = at(parent, 0, 140, 8);
  node.addComponent(ParticleSystem).use({
    pictures: ['2d/particle/dot'],
    duration: 0,
    rate,
    life: [0.8, 1.3],
    area: [70, 10],
    angle: [70, 110],
    speed: [30, 60],
    size: [[1.2, 2], 3],
    alpha: [0.5, 0],
    colors: [tint],
    position: 0,
  });
  return node;
};

function machine(floor: Node): ExpressMachine {
  // The ground line is a separate child of the floor at depth 1, so that it stays under everything
  // that stands on it. Within `node` it would be drawn at 109.
  const ground = at(floor, 268, -108, 1);
  ground.addChild(picture('2d/ui/kit/rule', { width: 170, height: 4 }));
  // The back is at depth 109 and the front at 112, which leaves 110 and 111 for a person between
  // them. Keep that gap when these numbers change.
  const node = at(floor, 268, -108, 109);
  const part = node.addComponent(ExpressMachine);
  part.nodeGround = ground;
  part.nodeSpineBack = at(node, 0, 0);
  // The machine's front, drawn over people who stand in it.
  const front = at(floor, 268, -108, 112);
  part.nodeSpineFront = front;
  part.nodeNpcStand = at(node, 0, -2);
  part.nodeNpcPass = at(node, -90, -10);
  // This hangs on the front and not on `node`, so what is put here is drawn with the front's
  // depth.
  part.nodeGoodsPut = at(front, -26, 62);
  part.nodeSmokeAnim = smoke(node, 0xffffff, 30);
  // Both plumes start at the same point and differ in tint and rate only: white with 30, grey with
  // 9.
  part.nodeSmokeWarning = smoke(node, 0x8a8a98, 9);

  part.nodeDurability = at(node, 0, 168, 6);
  const track = part.nodeDurability.addChild(bar('', { width: 110, height: 13, fill: 0x47bfe6 }).build());
  part.progressDurability = track.getComponent(ProgressBar)!;
  const { node: text, label } = words('', 'note');
  part.nodeDurability.addChild(text).y = 17;
  part.labelDurability = label;

  // The buttons are children of the floor at depth 400, above the machine and the cart, so their
  // position has to be worked out from the machine's. For the repair button that is 268 + 0 and
  // -108 + 222, so (268, 114). Moving the machine moves them too, but only at build time.
  const marker = (button: AnyPiece, x: number): Node => {
    const made = floor.addChild(button.build(), 400).setPosition(node.x + x, node.y + 222);
    made.active = false;
    return made;
  };
  part.nodeBtnRepair = marker(okButton('buttonMachineRepair', '0', { icon: 'wrench', numeric: true }), 0);
  // Upkeep and restart lie 52 to the left and right of the middle, so these two fit side by side;
  // the repair button takes the middle for itself.
  part.nodeBtnKeepFit = marker(okButton('buttonMachineKeepFit', '0', { icon: 'oil-drum', numeric: true }), -52);
  part.nodeBtnRestart = marker(blueButton('buttonMachineRestart', '重启'), 52);
  // The labels are searched inside the finished buttons, so this has to come after `marker` has
  // built them.
  part.labelBtnRepair = part.nodeBtnRepair.getComponentInChildren(Label)!;
  part.labelBtnKeepFit = part.nodeBtnKeepFit.getComponentInChildren(Label)!;
  return part;
}

function recycle(floor: Node): ExpressRecycle {
  const node = at(floor, -196, -250, 250);
  const part = node.addComponent(ExpressRecycle);
  part.nodeRubbishSpr = put(node, 'game/express/heap', 0, 34);
  part.nodeRubbishRecycle = put(node, 'game/express/bin', 0, 0);
  part.labelCount = count(node, 34, 28);
  // Depth -5 puts the litter under the machine's ground line at 1, but still over the room at
  // -10001.
  part.nodeRubbishParent = floor.addChild(new Node('rubbish'), -5);
  part.nodeArea = at(floor, 130, -214).setContentSize(420, 110);
  return part;
}

function counter(floor: Node): ExpressGratuity {
  // The order of depth is man 38, counter 40, jar 41, so he stands behind the counter and the jar
  // stands on it.
  const chief = floor.addChild(new Spine('ExpressChief'), 38);
  chief.setPosition(-412, -36);
  // The negative scale mirrors the figure. The height needs its own line, because a single `scale`
  // can't flip one axis only.
  chief.scaleX = -PERSON;
  chief.scaleY = PERSON;
  chief.play('idle');
  put(floor, 'game/express/counter', -404, -6, 40);
  const jar = at(floor, -334, 46, 41);
  const part = jar.addComponent(ExpressGratuity);
  part.nodeClickArea = jar.addChild(picture('game/express/jar'));
  part.labelCount = count(jar, 0, 6);
  return part;
}

/**
 * What a view can reach by name. The three buttons get these names in `machine`, so both places
 * have to change together.
 */
interface Floor {
  nodeRoot: Node;
  buttonMachineRepair: ScleableButton;
  buttonMachineRestart: ScleableButton;
  buttonMachineKeepFit: ScleableButton;
}

/** The station with all that stands in it, and the shift that runs there. */
export const stationFloor = (): Piece<Floor> =>
  piece(() => {
    const root = new Node().setContentSize(1640, 900);
    const control = root.addComponent(ExpressGameCtl);
    control.nodeRoot = root;
    // The view finds the controller by this name and doesn't import its class, so the code comes with the first screen of the station only.
    name(at(root, 0, 0), 'gameCtl', control);
    // The room lies behind everything else on the root, even behind nodes with a negative zIndex
    // such as the litter.
    control.nodeRoom = put(root, 'game/express/room', 0, 0, -10_001);
    glass(control.nodeRoom, { x: 427, y: 94, width: 128, height: 213 });

    control.role = role(root, 'role');
    control.role2 = role(root, 'role2');
    control.shelves = shelves(root);
    control.machine = machine(root);
    control.recycle = recycle(root);
    control.gratuity = counter(root);
    // Speech at 8000 covers the machine's buttons at 400, and stays below the rising amounts,
    // which `floatUp` adds at 9000.
    control.speech = at(root, 0, 0, 8000).addComponent(ExpressSpeech);

    control.nodeRandomMoveArea = at(root, 160, -184).setContentSize(440, 160);
    control.nodeRandomScareArea = at(root, 350, -180).setContentSize(150, 130);
    // Each queue root stays at the origin, so the position of its child is also a position on the
    // floor. The children of a root are its places; here each root has one.
    control.nodeQueueLocRoot = at(root, 0, 0);
    at(control.nodeQueueLocRoot, -40, -146);
    control.nodeQueue2LocRoot = at(root, 0, 0);
    at(control.nodeQueue2LocRoot, -324, -112);
    control.nodeSend = at(root, -440, 20);
    return name(root, 'nodeRoot', root);
  });
