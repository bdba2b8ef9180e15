import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { ACTOR_TYPE } from '@/world/actors/Actor';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { NPCBase } from '@/world/actors/NPCBase';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { lend } from '@/zvframework/lend';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { randomFloat } from '@/zvframework/tools/random';
import { CreatureLook } from '../CreatureLook';
import { Crawl } from '../crawl';
import { CATCH_DIALOG, INITIAL_BEHAVIOR, type Range, type SeaCreature } from '../mgrGoSea';
import type { GoSeaCreatureRow } from '../rows';
import { handOf } from './handOf';

/** Size of the area in which the player can catch a creature. `STEP`: how far a creature moves at once. */
const CATCH_AREA = { width: 104, height: 90 } as const;
const STEP = 100;
/** Crabs after a big wave: how far beyond the beach they run, and between which speeds. */
const RAMPAGE = { beyond: 500, speed: [150, 200] } as const;

/** Random step from `at`, never towards an edge that is less than `STEP` away. */
const stepIn = (at: number, [low, high]: Range): number => at + randomFloat(at - STEP < low ? 0 : -STEP, at + STEP > high ? 0 : STEP);

/** A creature on the beach, until a wave takes it. */
export class GoSeaCreature extends NPCBase {
  private creatureInfo!: SeaCreature;
  private creatureConfig!: GoSeaCreatureRow;
  private look: CreatureLook | null = null;
  private crawl!: Crawl;

  override loadBaseData(): void {
    this.creatureInfo = game.mgrGoSea.getCreatureInfo(this.id)!;
    this.creatureConfig = cfg.get_go_sea_creature_db(this.creatureInfo.creatureId)!;
    this.type = ACTOR_TYPE.DYNAMIC;
    this.bGlobalUpdate = true;
    this.setAnchorPoint(0.5, 0.5);
    this.setContentSize(60, 60);
    this.x = this.creatureInfo.initX;
    this.y = this.creatureInfo.initY;
    if (this.area?.bPool) this.opacity = 0;
    this.crawl = new Crawl(this.creatureConfig, this, {
      target: () => this.generateTargetPos(),
      speed: () => (this.bRampage ? randomFloat(...RAMPAGE.speed) : this.creatureConfig.moveSpeed),
      begins: (direction) => {
        this.look?.faceTo(direction);
        this.look?.play(this.creatureConfig.moveAnim ?? 'idle');
      },
      arrives: () => {
        this.look?.play('idle');
        if (this.bRampage) game.mgrGoSea.clearSeaCreatureByUID(this.id);
      },
    });
    lend(this, () => this.crawl);
  }
  private get area() {
    return cfg.get_go_sea_area_db(this.creatureInfo.areaId);
  }
  private get bRampage(): boolean {
    return this.creatureInfo.initialBehavior === INITIAL_BEHAVIOR.rampage;
  }

  override loadRes(): void {
    Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.node });
    const node = new ActorResNode(this);
    this.setResNode(node);
    // A creature in a pool isn't seen, only the rings on the water.
    if (this.area?.bPool) return;
    this.look = node.addChild(new CreatureLook(this.creatureConfig));
    lend(this, () => this.look!);
    if (this.creatureConfig.bHide) this.look.hide();
    else if (this.creatureConfig.bPicture) this.look.sparkle();
  }
  override updateInSight(): void {}

  override update(dt: number): void {
    super.update(dt);
    if (this.opacity === 0 || !game.mgrGoSea.getCreatureInfo(this.id)) return;
    this.crawl.update(dt);
    this.checkRoleStayIn();
    this.look?.updateShuiZhu(dt);
  }

  private generateTargetPos(): Point {
    const { goSeaAreaXRange, goSeaAreaYRange } = game.mgrGoSea;
    if (this.bRampage) return { x: goSeaAreaXRange[1] + RAMPAGE.beyond, y: this.y };
    const middle = this.creatureConfig.blimitMove && this.area && game.mgrGame.getPathPointData(this.area.pathPoint);
    const around = (at: number, size: number): Range => [at - size / 2, at + size / 2];
    const [x, y] = middle ? [around(middle.x, this.area!.width), around(middle.y, this.area!.height)] : [goSeaAreaXRange, goSeaAreaYRange];
    return { x: stepIn(this.x, x), y: stepIn(this.y, y) };
  }

  private checkRoleStayIn(): void {
    const role = GameController.ins?.role;
    if (!role) return;
    const within = (x: number) => Math.abs(x - this.x) < CATCH_AREA.width / 2;
    const bThere = Math.abs(role.y - this.y) < CATCH_AREA.height / 2 && (within(handOf(role)) || within(role.x));
    if (bThere) game.mgrGoSea.addCanCatchCreatureUID(this.id);
    else game.mgrGoSea.removeCanCatchCreatureUID(this.id);
  }

  /** Puts a creature that is easy to catch into the bucket at once. For all others, opens the dialog for catching them. */
  tryCatchCreature(): void {
    if (this.creatureConfig.catchType !== 'normal') {
      game.mgrDirector.openDialog(CATCH_DIALOG, { creatureId: this.id });
      return;
    }
    const gPos = this.resNode?.toWorld();
    if (gPos) MsgHandler.sendMsg(MESSAGE.MSG_FLY_GO_SEA_ITEM, { itemId: this.creatureInfo.creatureId, gPos });
    game.mgrGoSea.catchCreature(this.id);
  }
}

NPCBase.registerNpcLogicEntity('GoSeaCreature', GoSeaCreature);
