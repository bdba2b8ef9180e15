/*
 * Builds the cowshed and the sheepfold of the old ranch from three kinds of actor: a floor below
 * the animals, a roofed house with walls, and a sliding door. They do not call one another, but
 * share the table of sheds and the area and level that game.mgrRanch keeps. A level-up message
 * makes the house refresh its bays and the door measure the area again, while the floor asks for
 * the area at every lazy update. Once isRanchAfterCata() is true, all three turn transparent and
 * the walls of the house stop nobody.
 */
import { contains, type Point, type Rect } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { stopTweens, tween } from '@/engine/tween';
import { Actor, depthOf } from '@/world/actors/Actor';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { RANCH_STATE } from '../codes';
import { animTypeOf, type Shed, sheds } from './places';
import type { RanchAnimal } from './RanchAnimal';

/** Distance from a wall at which people and animals are stopped. */
const WALL = 16;
/** Half the width of a door. */
const DOORWAY = 58;
/** Opacity of the roof while the player is below it. */
const SEE_THROUGH = 40;
/** `HOLD`: game seconds that a door stays open. `ROUND`: distance around a shed that must be free before its door shuts. */
const HOLD = 180;
const ROUND = { x: 50, y: 40 } as const;
/** Seconds in which a door slides. */
const SLIDE = 0.3;
/** Distance that a door slides. */
const ASIDE = 118;

const picture = (parent: Node, path: string, x: number, y: number, anchorY = 0): Node => {
  const node = parent.addChild(new Node(path)).setAnchorPoint(0.5, anchorY).setPosition(x, y);
  node.addComponent(Sprite).loadSpriteFrame(`game/ranch/${path}`);
  return node;
};
/** Returns the x of the middle of each part, measured from the door. */
const middles = ({ side, parts }: Shed): number[] =>
  parts.map((_, i) => (i === 0 ? 0 : side * (parts[0]! / 2 + parts.slice(1, i).reduce((sum, part) => sum + part, 0) + parts[i]! / 2)));

/** A building of the old ranch, hidden once the ranch is rebuilt after the flood. */
export class OldRanch extends BuildingBase {
  override updateLazy(): void {
    const bGone = game.mgrRanch.isRanchAfterCata();
    this.opacity = bGone ? 0 : 255;
    if (bGone) this.hideInteractiveTitle();
    else this.updateOld();
  }
  protected updateOld(): void {}
}
/** A building that belongs to a shed: the house, its door or its sign. */
export abstract class ShedPart extends OldRanch {
  /**
   * A name that begins with 'BuildingRanchSheepfold' gives sheep and any other gives cattle, so a
   * renamed building must keep that beginning.
   */
  protected readonly animType = animTypeOf(this.name);
}

/** The floor of a shed, drawn below the animals. */
class ShedFloor extends Actor {
  constructor(
    private readonly shed: Shed,
    private readonly area: () => Rect | undefined,
    parent: Node,
  ) {
    super(`ranchFloor_${shed.look}`, 0, parent);
  }
  override loadBaseData(): void {
    const width = this.shed.parts.reduce((sum, part) => sum + part, 0);
    // Puts the anchor at the middle of the first part, so that x can be the door's. Cowshed: 140 /
    // 880, about 0.16; sheepfold, which grows to the left: 1 - 140 / 930, about 0.85.
    this.setAnchorPoint(this.shed.side > 0 ? this.shed.parts[0]! / 2 / width : 1 - this.shed.parts[0]! / 2 / width, 0);
    this.setContentSize(width, 550);
    this.x = this.shed.door.x;
    this.y = this.shed.door.y;
  }
  override tryUpdateZIndex(): void {
    this.zIndex = depthOf(this.y + 560);
  }
  private floors: Node[] = [];
  override loadRes(): void {
    this.actorResData.type = ACTOR_RES_TYPE.node;
    const node = new ActorResNode(this);
    this.floors = middles(this.shed).map((x, i) => picture(node, `${this.shed.look}Floor${i + 1}`, x, 0));
    this.setResNode(node);
  }
  override updateLazy(): void {
    const width = this.area()?.width ?? 0;
    this.opacity = game.mgrRanch.isRanchAfterCata() ? 0 : 255;
    this.floors.forEach((floor, i) => {
      // A part shows when the area holds it and the parts before it, with a tolerance of 40. In
      // the cowshed a width of 580 shows the first two parts (280 and 580) but not the third
      // (880). Without an area the width is 0 and nothing shows.
      floor.active = this.shed.parts.slice(0, i + 1).reduce((sum, part) => sum + part, 0) <= width + 40;
    });
  }
}

/** Cowshed and sheepfold. The roof turns transparent when the player goes in. */
class RanchShed extends ShedPart {
  private bays: Node[] = [];
  private plots: (Node | null)[] = [];

  private get shed(): Shed {
    return sheds[this.animType]!;
  }
  override loadBaseData(): void {
    super.loadBaseData();
    this.bBlocking = true;
    MsgHandler.registerListeners(this, { [MESSAGE.MSG_RANCH_COWSHED_LV_UP]: () => this.refreshLv() });
  }
  override loadRes(): void {
    this.actorResData.type = ACTOR_RES_TYPE.node;
    const node = new ActorResNode(this);
    const { look, door } = this.shed;
    // middles() measures from the door, but the pictures are placed from the building's own x. The
    // middles are 0, 290 and 590 for the cowshed, and 0, -310 and -635 for the sheepfold.
    const at = middles(this.shed).map((x) => door.x - this.x + x);
    this.plots = at.map((x, i) => (i > 0 ? picture(node, `${look}Plot${i + 1}`, x, 30) : null));
    this.bays = at.map((x, i) => picture(node, `${look}Bay${i + 1}`, x, -8));
    this.setResNode(node);
    this.refreshLv();
  }
  private refreshLv(): void {
    const lv = game.mgrRanch.getAnimFoldLv(this.animType);
    // At level 2 the first two bays show, and the third part still shows its plot.
    this.bays.forEach((bay, i) => {
      bay.active = i < lv;
      if (this.plots[i]) this.plots[i].active = i >= lv;
    });
  }
  protected override updateOld(): void {
    const role = GameController.ins?.role;
    const area = game.mgrRanch.getCowshedArea(this.animType);
    const bInside = role && area && contains(area, role.position);
    for (const bay of this.bays) bay.opacity = bInside ? SEE_THROUGH : 255;
  }
  /** Whether a wall of the shed stands at this point. The doorway is free. */
  override stopsAt({ x, y }: Point): boolean {
    const area = game.mgrRanch.getCowshedArea(this.animType);
    if (!area || game.mgrRanch.isRanchAfterCata()) return false;
    const { door } = this.shed;
    // Both distances are negative inside the area and positive outside, so the greater one tells
    // how far the point is from the outline. A point 10 inside the nearest wall gives -10 and is
    // stopped; one 30 inside gives -30 and is free.
    const aside = Math.max(area.x - x, x - area.x - area.width);
    const up = Math.max(area.y - y, y - area.y - area.height);
    const bWall = Math.max(aside, up) > -WALL && Math.max(aside, up) < WALL;
    return bWall && !(Math.abs(x - door.x) < DOORWAY && y < door.y + 100);
  }
  override get corners(): readonly Point[] {
    const area = game.mgrRanch.getCowshedArea(this.animType);
    if (!area) return [];
    const { door } = this.shed;
    // 40 is more than WALL, so the four outer points clear the band in which stopsAt() answers
    // true. The last two points lie before and behind the doorstep, in the free doorway.
    const [left, right, front, back] = [area.x - 40, area.x + area.width + 40, area.y - 40, area.y + area.height + 40];
    return [
      { x: left, y: front },
      { x: right, y: front },
      { x: left, y: back },
      { x: right, y: back },
      { x: door.x, y: door.y - 40 },
      { x: door.x, y: door.y + 50 },
    ];
  }
}

/** The shed's door. It slides open for the player and the animals, and shuts after the last one. */
class ShedDoor extends ShedPart {
  bOpend = true;
  lastOpenTime = 0;
  private nodeDoor: Node | null = null;
  /**
   * The area of the whole shed, not of the door. doorRectBig is filled together with it, so a
   * check of this one covers both.
   */
  private doorRect: Rect | null = null;
  private doorRectBig: Rect | null = null;

  override loadBaseData(): void {
    super.loadBaseData();
    this.bGlobalUpdate = true;
    MsgHandler.registerListeners(this, {
      [MESSAGE.MSG_RANCH_COWSHED_OPEN]: (kinds) => this.tryOpenDoor(kinds),
      [MESSAGE.MSG_RANCH_COWSHED_CLOSE]: () => this.tryCloseDoor(),
      [MESSAGE.MSG_RANCH_COWSHED_LV_UP]: () => this.refreshRects(),
    });
  }
  override loadRes(): void {
    this.actorResData.type = ACTOR_RES_TYPE.node;
    const node = new ActorResNode(this);
    this.nodeDoor = picture(node, 'door', this.bOpend ? ASIDE : 0, 0);
    this.setResNode(node);
  }
  /** The door is drawn above the wall on which it slides. */
  override tryUpdateZIndex(): void {
    this.zIndex = depthOf(this.y - 1);
  }
  private refreshRects(): void {
    const rect = game.mgrRanch.getCowshedArea(this.animType);
    if (!rect) return;
    this.doorRect = { ...rect };
    this.doorRectBig = { x: rect.x - ROUND.x, y: rect.y - ROUND.y, width: rect.width + 2 * ROUND.x, height: rect.height + 2 * ROUND.y };
  }
  tryOpenDoor(kinds: Record<number, boolean>): void {
    if (!kinds[this.animType]) return;
    // Set before the check for an open door, so that a further request starts HOLD anew.
    this.lastOpenTime = game.mgrGameTimer.getCurTime();
    if (this.bOpend) return;
    this.bOpend = true;
    this.slide();
  }
  tryCloseDoor(): void {
    if (!this.bOpend) return;
    this.bOpend = false;
    this.slide();
  }
  private slide(): void {
    // Blocking changes when the slide starts, not when it ends, and before the check below, so
    // that it also holds for a door without a picture yet.
    this.bBlocking = !this.bOpend;
    if (!this.nodeDoor) return;
    // Without this, a door that turns back halfway would have two tweens pulling its x in opposite
    // directions.
    stopTweens(this.nodeDoor);
    tween(this.nodeDoor)
      .to(SLIDE, { x: this.bOpend ? ASIDE : 0 })
      .start();
  }
  /**
   * Reaches 74 to either side, 16 more than the gap of 58 that the walls of the house leave. The
   * state of the door is not tested here; slide() keeps it in bBlocking.
   */
  override stopsAt({ x, y }: Point): boolean {
    return Math.abs(x - this.x) < DOORWAY + WALL && Math.abs(y - this.y) < WALL;
  }
  protected override updateOld(): void {
    if (!this.doorRect) this.refreshRects();
    if (!this.doorRect || game.mgrGameTimer.elapsed(this.lastOpenTime) <= HOLD) return;
    const role = GameController.ins?.role;
    const bRole = role != null && contains(this.doorRectBig!, role.position);
    if (!this.bOpend && bRole) this.tryOpenDoor({ [this.animType]: true });
    else if (this.bOpend && !bRole && !this.isWaitedFor()) this.tryCloseDoor();
  }
  /**
   * Tells whether an animal of this shed still needs the door, and on the way calls comeIn() on
   * returning ones. The loop ends at the first animal that needs it.
   */
  private isWaitedFor(): boolean {
    for (const animal of (GameController.ins?.allCattles ?? []) as RanchAnimal[]) {
      const { info, cattleData, destroyed } = animal;
      if (destroyed || !info || info.bDead || cattleData?.animType !== this.animType) continue;
      if (info.state === RANCH_STATE.backToCowshed) animal.comeIn();
      // A returning animal counts until it is inside the shed itself. A free one counts while it
      // is in the shed or within ROUND of it.
      if (info.state === RANCH_STATE.backToCowshed && !contains(this.doorRect!, animal.position)) return true;
      if (info.state === RANCH_STATE.free && contains(this.doorRectBig!, animal.position)) return true;
    }
    return false;
  }
}

for (const [name, type] of Object.entries({
  BuildingRanchCowshed: RanchShed,
  BuildingRanchSheepfold: RanchShed,
  BuildingRanchCowshedDoor: ShedDoor,
  BuildingRanchSheepfoldDoor: ShedDoor,
}))
  BuildingBase.registerNpcLogicEntity(name, type);

populate('game', (world) => {
  // Object.entries() turns the keys into strings, hence Number(). The area is passed as a function
  // because it can change after the floor is made.
  for (const [animType, shed] of Object.entries(sheds))
    world.addActor(new ShedFloor(shed, () => game.mgrRanch.getCowshedArea(Number(animType)), world.node));
});
