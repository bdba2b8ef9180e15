import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { MAX_Z, Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { theWorld } from '@/world/actors/theWorld';
import { MapData } from '@/world/MapData';
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';
import { randomOne } from '@/zvframework/tools/random';
import { motionsOf } from './errands';
import { RoleWalker } from './RoleWalker';

/** So far to the side of what it works on the role stands, and nearer at the edge of a field. */
const ARM = 55;
const AT_EDGE = 30;
/** Ends of a field, as the farm counts them. */
const EDGE = { left: 0, right: 1 } as const;
const SEEDS = -1;
const GENES = -2;
/** Seconds of a dig, of a grab on the mud, and of a shot. */
const DIG = 1;
const CATCH = 0.6667;
const SHOT = 0.4;
const BULLET = '2d/ui/game/shootBalloon/a6';
const GRASS = { ahead: 44, width: 80, height: 44 } as const;
/** The hand with the slingshot, over the feet. */
const SLINGSHOT: Point = { x: 26, y: 46 };

/**
 * What the role does with its hands, for the features whose work it is: they wait for `done`. One thing at a time: `mgrFarm.bInOperate`
 * says that it is on its way to something or at it.
 */
export abstract class RoleWork extends RoleWalker {
  /** What hangs on the magnet, 0–1. */
  weightProgress = 0;
  bInGoSeaAnim = false;
  bInShooting = false;
  private nyEffArea: Node | null = null;
  private readonly balloonBulletPool: Node[] = [];

  protected override get bBusyFigure(): boolean {
    return this.bAtWork || game.mgrSalvage.bInSalvageAnim || this.bInGoSeaAnim || this.bInShooting;
  }
  /** Whoever walks away has not begun. */
  override stopWalk(): void {
    super.stopWalk();
    if (!this.bAtWork) game.mgrFarm.bInOperate = false;
  }
  private bAtWork = false;

  // ——— fields and digging

  /** `begin` is called when he stands there, and names the motion; without it he does what the thing in his hand is for. */
  playFarmAnim(done: () => void, begin = (): string => this.toolMotion()): void {
    const { mgrFarm } = game;
    if (mgrFarm.bInOperate) return;
    this.OnMsgMainRoleMoveEnd();
    const grid = mgrFarm.getCurStayGridX();
    if (!grid) return;
    const edge = mgrFarm.getEdgeGridType();
    const right = this.x > grid.x;
    const reach = edge === (right ? EDGE.right : EDGE.left) ? AT_EDGE : ARM;
    const stand = { x: grid.x + (right ? reach : -reach), y: grid.y };
    this.workAt(stand, grid.x, () => this.playAnim(begin(), 0, false, () => this.finish(done)));
  }
  private toolMotion(): string {
    const { useToolId } = game.mgrFarm;
    if (useToolId === SEEDS) return 'zhongzi_atk';
    return useToolId === GENES ? 'baoan_laji' : (motionsOf(useToolId).playAnim ?? '');
  }
  playDigAnim(done: () => void): void {
    this.dig(game.mgrDigTreasure.getCurStayPos(), game.mgrDigTreasure.digToolId, done);
  }
  playDigOreAnim(done: () => void): void {
    this.dig(game.mgrPeachGarden.getCurStayPos(), game.mgrPeachGarden.digToolId, done);
  }
  playDigMuseumAnim(done: () => void): void {
    this.dig(game.mgrMuseum.bNearPit ? game.mgrMuseum.getPitInfo() : null, game.mgrMuseum.digToolId, done);
  }

  private dig(spot: Readonly<Point> | null, toolId: number, done: () => void): void {
    if (game.mgrFarm.bInOperate) return;
    this.OnMsgMainRoleMoveEnd();
    const strike = (): void => {
      this.playAnim(motionsOf(toolId).playAnim ?? '', 0, false);
      theWorld.current?.after(DIG, () => this.finish(done));
    };
    const beside = spot && { x: spot.x + (this.x > spot.x ? ARM : -ARM), y: spot.y };
    const stand = [beside, spot].find((point) => point && MapData.isWalkable(point));
    if (spot && stand) this.workAt(stand, spot.x, strike);
    else this.work(strike);
  }

  /** Walks there, turns to what is to be worked on, and begins. Without a way there nothing begins. */
  private workAt(stand: Point, facing: number, act: () => void): void {
    this.move2Pos(stand, (bArrived) => {
      if (!bArrived) return;
      this.forward(facing - this.x);
      this.work(act);
    });
    game.mgrFarm.bInOperate = true;
  }
  private work(act: () => void): void {
    this.bAtWork = true;
    game.mgrFarm.bInOperate = true;
    act();
  }
  private finish(done: () => void): void {
    this.bAtWork = false;
    game.mgrFarm.bInOperate = false;
    done();
  }

  /** What the tool for grass reaches: a patch before the feet. Nothing without a tool. */
  getNyEffArea(): Node | null {
    if (!game.mgrRanch.useToolId || !this.resNode) return null;
    this.nyEffArea ??= this.resNode.addChild(new Node('nyEffArea')).setContentSize(GRASS.width, GRASS.height);
    return this.nyEffArea.setPosition(-this.getForward() * GRASS.ahead, 0);
  }

  // ——— the magnet in the river

  playPaoAnim(): void {
    game.mgrSalvage.bInSalvageAnim = true;
    super.forward(game.mgrSalvage.checkIfRoleRight() ? 1 : -1);
    this.call({ figure: 'magnet', animation: 'citie_pao', zIndex: 1 });
    this.playAnim('citie_pao', 0, false, () => {
      game.mgrSalvage.bInSalvageAnim = false;
      this.playIdleAnim();
    });
    const words = Object.values(cfg.getDb('salvage_words_db') as Record<string, { content: string }>);
    const word = randomOne(words);
    if (word) this.playBubble(word.content);
  }
  /** Whoever holds the rope looks to the water. */
  override forward(dx: number): void {
    if (!game.mgrSalvage.isInSalvage()) super.forward(dx);
  }
  /** The river fills the magnet: quickly while it is dragged up or down, slowly otherwise. */
  tryAddWeightProgress(moving: number, dt: number): void {
    if (!game.mgrSalvage.isInSalvage()) return;
    const row = cfg.getDb('salvage_base_config_db')[1] as { addSpeed: number; addSlowSpeed: number } | undefined;
    this.weightProgress = clamp(this.weightProgress + dt * ((moving ? row?.addSpeed : row?.addSlowSpeed) ?? 0), 0, 1);
    if (this.weightProgress < 1) return;
    game.mgrTip.showMsgTip('重量已满自动收起!');
    game.mgrSalvage.closeSalvage();
  }
  protected override steer(direction: Point, dt: number): void {
    super.steer(direction, dt);
    this.tryAddWeightProgress(direction.y, dt);
  }
  override playIdleAnim(dt = 0): void {
    super.playIdleAnim(dt);
    this.tryAddWeightProgress(0, dt);
  }

  // ——— on the mud

  playCatchCreatureAnim(done: () => void): void {
    const { mgrGoSea } = game;
    if (mgrGoSea.getCurAbnormalState() || this.bInGoSeaAnim) return;
    this.bInGoSeaAnim = true;
    const creature = mgrGoSea.getCreatureInfo(mgrGoSea.getCurCatchCreatureUID());
    const row = creature && (cfg.getDb('go_sea_creature_db')[creature.creatureId] as { getAnim?: string } | undefined);
    this.playAnim(row?.getAnim || 'ganhai_wa', 0, false);
    theWorld.current?.after(CATCH, () => {
      this.bInGoSeaAnim = false;
      done();
    });
  }
  /** Stays under its shell until `endGoSeaHide`. */
  playGoSeaHideAnim(done: () => void): void {
    const { mgrGoSea } = game;
    if (mgrGoSea.getCurAbnormalState() || this.bInGoSeaAnim) return;
    mgrGoSea.bRoleInHide = true;
    this.bInGoSeaAnim = true;
    this.playAnim('ganhai_buff01', 0, false, () => {
      if (mgrGoSea.bRoleInHide) this.playAnim('ganhai_buff02', 0, true);
      done();
    });
  }
  /** The wave is over, or the outing is. */
  endGoSeaHide(): void {
    game.mgrGoSea.bRoleInHide = false;
    this.bInGoSeaAnim = false;
  }

  // ——— the slingshot

  playShootBalloonAnim(): void {
    this.bInShooting = true;
    this.playAnim('dangong_atk', 0, false);
    theWorld.current?.after(SHOT, () => {
      this.bInShooting = false;
    });
  }
  /** Lies at the slingshot, before everybody. Give it back with `putBallonToPool`. */
  getBallonBulletFromPool(): Node {
    const bullet = this.balloonBulletPool.shift() ?? new Node('bullet');
    bullet.needComponent(Sprite).loadSpriteFrame(BULLET);
    this.parent.addChild(bullet, MAX_Z);
    bullet.setPosition(this.x - this.getForward() * SLINGSHOT.x, this.y + SLINGSHOT.y);
    bullet.active = true;
    return bullet;
  }
  putBallonToPool(bullet: Node): void {
    bullet.active = false;
    bullet.removeFromParent();
    this.balloonBulletPool.push(bullet);
  }
}
