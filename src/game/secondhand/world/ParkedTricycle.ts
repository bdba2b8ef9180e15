import { Actor } from '@/world/actors/Actor';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { MAP_SCALE } from '@/world/actors/NPCBase';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';

/** Distance from 谢师傅, who stands at his repair shop, in map units. */
const BESIDE = { x: -165, y: 0 } as const;
const REACH = { interactiveDisX: 160, interactiveDisY: 70, titleOffsetX: 0, titleOffsetY: 90 } as const;

/** The player's tricycle, in front of the repair shop while nobody rides it. */
class ParkedTricycle extends Actor {
  override loadBaseData(): void {
    const { x, y } = game.mgrGame.getNpcPos('NPCRepair') ?? { x: 0, y: 0 };
    Object.assign(this, { x: x + BESIDE.x, y: y + BESIDE.y });
    Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.spine, path: 'slc' });
    this.setAnchorPoint(0.5, 0);
    this.setContentSize(280, 200);
    this.scale = MAP_SCALE;
    this.opacity = 0;
  }
  override loadRes(): void {
    const node = new ActorResNode(this);
    node.registerInstallEndCallback(() => node.spine?.play('slc_idle'));
    this.setResNode(node);
  }
  override updateInSight(): void {
    const { mgrSecondHand } = game;
    const bHere = mgrSecondHand.hasCart() && !mgrSecondHand.isInSecondHand();
    this.opacity = bHere ? 255 : 0;
    if (!bHere) this.hideInteractiveTitle();
    else
      this.showSpecialInteractiveTitle({
        label: '骑车收旧货',
        kind: 'bike',
        deed: 'cargo-tricycle',
        place: REACH,
        onClick: () => mgrSecondHand.changeSecondHandState(),
      });
  }
}
populate('game', (world) => world.addActor(new ParkedTricycle('ParkedTricycle', 0, world.node)));
