/*
 * Shows trouble on the patches of the new pasture, lets the player clear it with the right tool,
 * and puts the pasture's grade on a sign as stars. What is wrong with a patch and which tool is
 * held are kept by game.mgrRanch; a patch reads both at every update and reports work back through
 * cleanGrass(). Before isRanchAfterCata() is true, patches are transparent and the sign is
 * inactive. The entries at the end tie the held tool to the stay in the ranch and to the way the
 * player moves.
 */
import { cfg } from '@/cfg';
import type { Rect } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture as drawn } from '@/kit/build';
import { icon } from '@/kit/words';
import { ACTOR_TYPE, Actor, depthOf } from '@/world/actors/Actor';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { roleWays } from '@/world/role/roleWays';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { random } from '@/zvframework/tools/random';
import { CURES } from '../grassland';

const SIZE = { width: 302, height: 177 } as const;
/** Part of the patch that a tool must reach, measured from the middle of its upper edge: for the watering can, and for net and shovel. */
const areas: Record<number, Rect> = { 1: { x: -110, y: -150, width: 220, height: 110 } };
const usualArea: Rect = { x: -80, y: -140, width: 160, height: 90 };
/** Area before the player's feet that a tool reaches. */
const TOOL = { ahead: 44, width: 80, height: 44 } as const;
/** Seconds that an insect rests, and that it then needs to cross its patch. */
const [REST, CROSS] = [3, Math.hypot(140, 10) / 10];

/** A patch of the new pasture on which trouble appears from time to time. */
class RanchMatterGrass extends Actor {
  private matters: Node[] = [];
  private xingxing: Node | null = null;
  private chongzi: Node | null = null;
  /**
   * Infinity means that the insect is on its way and no rest is being counted.
   */
  private restLeft = REST;

  override loadBaseData(): void {
    this.type = ACTOR_TYPE.DYNAMIC;
    this.bGlobalUpdate = true;
    const at = game.mgrGame.getPathPointData(cfg.get_grassland_matter_pos_db(this.id)?.pathPoint ?? '') ?? { x: 0, y: 0 };
    // The anchor is the middle of the upper edge, which is why the tool areas have a negative y.
    this.setAnchorPoint(0.5, 1);
    this.setContentSize(SIZE.width, SIZE.height);
    this.x = at.x;
    this.y = at.y;
    this.opacity = 0;
  }
  /** Grass is drawn below all animals. */
  override tryUpdateZIndex(): void {
    this.zIndex = depthOf(this.y + 300);
  }
  override loadRes(): void {
    this.actorResData.type = ACTOR_RES_TYPE.node;
    const node = new ActorResNode(this);
    this.matters = [1, 2, 3].map((kind) => node.addChild(drawn(`game/ranch/matter${kind}`)).setPosition(0, -SIZE.height / 2));
    // As a child of the third picture, the insect shows and hides together with trouble 3.
    this.chongzi = this.matters[2]!.addChild(icon('bug', 34).build()).setPosition(0, -45);
    this.xingxing = node.addChild(icon('sparkles', 60).build()).setPosition(0, -70);
    for (const part of [...this.matters, this.xingxing]) part.active = false;
    this.setResNode(node);
  }

  override update(dt: number): void {
    const { mgrRanch } = game;
    if (!mgrRanch.isRanchAfterCata()) {
      this.opacity = 0;
      return;
    }
    // Comes before the read below, so that matterId already reflects this update.
    mgrRanch.tryUpdateGrassInfo(this.id);
    const { matterId } = mgrRanch.getGrassPosInfo(this.id);
    this.opacity = matterId ? 255 : 0;
    this.matters.forEach((matter, i) => {
      matter.active = matterId === i + 1;
    });
    // Cleaning needs everything at once: trouble on the patch, a tool in operation, the very tool
    // that CURES lists for this trouble, and the patch within its reach.
    const bCleans = matterId > 0 && mgrRanch.bInOperate && mgrRanch.useToolId === CURES[matterId] && this.isReached(matterId);
    if (this.xingxing) this.xingxing.active = bCleans;
    if (bCleans) mgrRanch.cleanGrass(this.id, dt);
    if (matterId === 3) this.crawl(dt);
  }
  private isReached(matterId: number): boolean {
    const role = GameController.ins?.role;
    if (!role) return false;
    const { x, y, width, height } = areas[matterId] ?? usualArea;
    // Distances between the middles of two rectangles, which overlap when both are less than half
    // the summed sizes. For usualArea the middle is 95 below the upper edge, and the limits are
    // (80 + 160) / 2 = 120 across and (44 + 90) / 2 = 67 up or down.
    const [dx, dy] = [role.x - role.getForward() * TOOL.ahead - (this.x + x + width / 2), role.y - (this.y + y + height / 2)];
    return Math.abs(dx) < (TOOL.width + width) / 2 && Math.abs(dy) < (TOOL.height + height) / 2;
  }
  private crawl(dt: number): void {
    const { chongzi } = this;
    if (!chongzi || this.restLeft === Number.POSITIVE_INFINITY) return;
    this.restLeft -= dt;
    if (this.restLeft > 0) return;
    // Keeps later updates from starting a second tween. The callback sets REST again on arrival.
    this.restLeft = Number.POSITIVE_INFINITY;
    const x = random(-70, 70);
    chongzi.scaleX = x > chongzi.x ? -1 : 1;
    // CROSS is about 14 seconds whatever the distance. The longest way, from (-70, -50) to (70,
    // -40), is thus covered at 10 a second, and shorter ones more slowly.
    tween(chongzi)
      .to(CROSS, { x, y: random(-50, -40) })
      .call(() => {
        this.restLeft = REST;
      })
      .start();
  }
}
populate('game', (world) => {
  for (const { id } of Object.values(cfg.get_grassland_matter_pos_db_map())) world.addActor(new RanchMatterGrass('RanchMatterGrass', id, world.node));
});

/** The sign that shows how good the new pasture is. */
class RanchGrassGrade extends BuildingBase {
  private stars: Node | null = null;
  private grade = 0;

  override updateLazy(): void {
    this.extraActive = game.mgrRanch.isRanchAfterCata();
    if (!this.extraActive || !this.isResLoaded()) {
      this.hideInteractiveTitle();
      return;
    }
    const grade = game.mgrRanch.getGrassGrade();
    // The stars are rebuilt when the grade changes, not at every update. The field starts at 0, so
    // a first grade of 0 draws nothing.
    if (grade !== this.grade) {
      this.grade = grade;
      this.stars?.destroy();
      this.stars = this.resNode!.addChild(new Node(`level${grade}`), 2).setPosition(0, 72);
      // Centres the row: three stars stand at -22, 0 and 22, two at -11 and 11.
      for (let i = 0; i < grade; i++) this.stars.addChild(icon('star', 22).build()).setPosition((i - (grade - 1) / 2) * 22, 0);
    }
    this.showSpecialInteractiveTitle({
      label: '查看',
      kind: 'talk',
      deed: 'eyes',
      place: { interactiveDisX: 250, interactiveDisY: this.height / 2 + 60, titleOffsetX: 0, titleOffsetY: 110 },
      onClick: () => game.mgrDirector.openDialog('vRanchGrasslandDialog'),
    });
  }
}
BuildingBase.registerNpcLogicEntity('RanchGrassGrade', RanchGrassGrade);

trips.add({
  name: 'ranch',
  isOn: () => game.mgrRanch.isStayInRanch(),
  hud: 'bStayInRanch',
  // A player who leaves the ranch puts the tool away.
  end: () => game.mgrRanch.takeTool(0),
});

roleWays.add({
  name: 'ranchTool',
  // Tool 0 means empty hands; it is the value that the trip above passes to takeTool() when it
  // ends.
  isOn: () => game.mgrRanch.isStayInRanch() && game.mgrRanch.useToolId !== 0,
  move: 'ny_walk',
  idle: 'ny_idle',
});
