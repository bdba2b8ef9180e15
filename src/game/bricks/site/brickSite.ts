import { Camera } from '@/engine/camera';
import { Node } from '@/engine/node';
import { Skeleton } from '@/engine/skeleton';
import { name, picture, words } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { heelDust } from '@/world/actors/heelDust';
import { carrierBody } from '@/world/carrying/carrierBody';
import { at, wallIn } from '@/world/stage/place';
import { StageCamera } from '@/world/stage/StageCamera';
import { ComBrickGameControllerV2 } from './ComBrickGameControllerV2';
import { ComBrickRoleV2, FULL } from './ComBrickRoleV2';
import { FLOOR } from './smallSite';

/** Scale of all figures, larger than in town. */
const PERSON = 0.5;

function figure(parent: Node): Skeleton {
  const node = parent.addChild(new Node());
  node.scale = PERSON;
  return node.addComponent(Skeleton);
}

function player(ground: Node): ComBrickRoleV2 {
  const node = at(ground, -210, -50);
  const role = node.addComponent(ComBrickRoleV2);
  role.roleSkeletonBack = figure(node);
  role.brickRoot = node.addChild(new Node('bricks'));
  role.roleSkeletonFront = figure(node);

  carrierBody(role, FULL);
  role.runDust = node.addChild(heelDust(12), -1);
  role.load = words('', 'number', { outline: { color: color.ink, width: 5 } }).label;
  role.thoughts.addChild(role.load.node);
  return role;
}

function foreman(ground: Node): Skeleton {
  const skeleton = figure(ground);
  // Behind the gate the foreman is out of sight, but drawn already, so that his first step into the site doesn't make the game stutter.
  skeleton.node.setPosition(-900, 88);
  skeleton.load('spine/NPCGongtou');
  skeleton.setSkin('normal');
  return skeleton;
}

/** The building site with everything that stands on it, and the shift that runs there. */
export const brickSite = (scenery: string): Piece<{ nodeRoot: Node }> =>
  piece(() => {
    const root = new Node().setContentSize(1024, 576);
    const ground = root.addChild(new Node('site').setContentSize(1640, 900));
    wallIn(ground, FLOOR);

    const controller = root.addComponent(ComBrickGameControllerV2);
    controller.nodeBg = ground.addChild(picture(scenery), -10001);
    controller.nodeRoot = ground;
    // Listed from the middle outward, because a new basket takes the first free place.
    controller.basketPos = [
      at(ground, 0, 34),
      at(ground, 110, -106),
      at(ground, -110, -106),
      at(ground, 220, 34),
      at(ground, -220, 34),
      at(ground, 330, -106),
    ];
    // Belts stand on both sides of the baskets, so that a player who has delivered bricks goes on to the next press and never back.
    controller.linePos = {
      near: [at(ground, -440, -50), at(ground, 440, -50)],
      two: [at(ground, -500, -50), at(ground, 500, -50)],
      three: [at(ground, -640, 12), at(ground, 640, -50), at(ground, -640, -106)],
    };
    controller.discardArena = at(ground, 0, -186).setContentSize(1640, 12);
    // Several signs along the pit, because the foreman's words cover one of them.
    for (const x of [-600, -300, 0, 300, 600]) {
      const pit = words('多余的砖扔这儿', 'label', { color: color.white, outline: { color: color.ink, width: 4 } });
      ground.addChild(pit.node, -9999).setPosition(x, -218);
    }
    controller.player = player(ground);
    controller.NpcGongtou = foreman(ground);

    const eye = root.addChild(new Node('camera'));
    eye.addComponent(Camera).content = ground;
    controller.eye = Object.assign(eye.addComponent(StageCamera), { map: ground, target: controller.player.node });
    return name(root, 'nodeRoot', root);
  });
