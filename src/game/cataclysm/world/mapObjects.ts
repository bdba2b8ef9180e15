import type { Point } from '@/engine/geometry';
import { MIN_Z, Node } from '@/engine/node';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { leadToPoint, wanderers } from '@/zvframework/leadTo';
import { getCataclysmStage, isAterCataclysm, STEP } from '../flood/stage';
import { isRainstorm } from '../flood/storm';
import { lay, layYellowRiver } from '../flood/traces';
import { isFinishedRebuilding } from '../rebuilding/buildings';

const [FARM, RANCH] = [35, 36];
/** Barriers that are taken away when the player is on the list for the star of the town. */
const FIRST_ROADS = [1, 2, 5];
/** Room for a person beside a barrier, and for the way around its end. */
const [SHOULDERS, ELBOW] = [14, 26];

/** Something on the map that appears and disappears with the flood. It is checked now and then. */
abstract class Flotsam extends BuildingBase {
  protected abstract isThere(): boolean;
  /** Draws the object, if the map has no picture of it. */
  protected build(_node: Node): void {}

  override loadBaseData(): void {
    super.loadBaseData();
    this.extraActive = this.isThere();
  }
  override loadRes(): void {
    super.loadRes();
    this.resNode?.registerInstallEndCallback(() => this.build(this.resNode!), 1);
  }
  override updateLazy(): void {
    this.extraActive = this.isThere();
  }
  override updateInSight(): void {}
}
/** Something flat, over which people walk. */
abstract class OnTheGround extends Flotsam {
  override tryUpdateZIndex(): void {
    this.zIndex = MIN_Z + 1;
  }
}

/** The yellow river, from bank to bank. Each of these actors covers a part of it. */
class YellowRiver extends OnTheGround {
  protected override isThere(): boolean {
    return getCataclysmStage() >= 2;
  }
  protected override build(node: Node): void {
    const river = node.addChild(new Node()).setPosition(-this.x, -this.y);
    layYellowRiver(river, this.y, this.y + this.height);
  }
}
class WaterPit extends OnTheGround {
  protected override isThere(): boolean {
    return isRainstorm();
  }
}
/** The sign over the bank's door, once the bank lends money for fields. */
class CataBank extends Flotsam {
  protected override isThere(): boolean {
    return getCataclysmStage() >= 4;
  }
  protected override build(node: Node): void {
    lay(node, 'bank', 0, 30);
  }
}
class CataShip extends Flotsam {
  protected override isThere(): boolean {
    return getCataclysmStage() >= 4;
  }
}
/** Damaged fields or pastures, until they are rebuilt. */
abstract class Ruins extends OnTheGround {
  protected abstract readonly project: number;

  protected override isThere(): boolean {
    return getCataclysmStage() >= 3 && !isFinishedRebuilding(this.project);
  }
  protected override build(node: Node): void {
    const step = 420;
    const kinds = ['patch', 'fence', 'patch', 'trunk', 'patch'];
    let i = 0;
    for (let y = -this.height / 2 + step / 3; y < this.height / 2; y += step * 0.7)
      for (let x = -this.width / 2 + step / 2; x < this.width / 2; x += step) {
        const stray = (i * 137) % 160;
        lay(node, kinds[i++ % kinds.length]!, x + stray - 80, y + ((i * 71) % 110) - 55);
      }
  }
}
class CataDestroyFarm extends Ruins {
  protected override readonly project = FARM;
}
class CataDestroyRanch extends Ruins {
  protected override readonly project = RANCH;
}
/** Closes the way to the new harbour until the ship is there. */
class NoPathCataWall extends Flotsam {
  override bBlocking = true;
  protected override isThere(): boolean {
    return getCataclysmStage() < 4;
  }
}
/** A barrier at the roadside. People walk behind and before it; neither people nor cars get through. */
class CleanItem extends Flotsam {
  override bBlocking = true;
  override stopsAt({ x, y }: Point): boolean {
    return Math.abs(x - this.x) < this.width / 2 + SHOULDERS && Math.abs(y - this.y) < SHOULDERS;
  }
  /** The corners, computed only once, because every walker in town asks for them and barriers never move. */
  private known: readonly Point[] | undefined;
  override get corners(): readonly Point[] {
    const [aside, before] = [this.width / 2 + ELBOW, ELBOW];
    return (this.known ??= [-aside, aside].flatMap((dx) => [-before, before].map((dy) => ({ x: this.x + dx, y: this.y + dy }))));
  }
  protected override isThere(): boolean {
    return isAterCataclysm() && !(FIRST_ROADS.includes(this.id) && game.mgrPlot.isTaskFinished(STEP.nominated));
  }
}

/** The tents of the camp, in which the player sleeps until the family has a house again. */
const camp = [
  { x: -790, y: 396 },
  { x: -450, y: 392 },
  { x: -330, y: 400 },
] as const;
const [, hisTent, next] = camp;
const inFront = { x: (hisTent.x + next.x) / 2, y: hisTent.y - 18 };
const BED = '你的帐篷在这儿。下午五点以后点“结束今天”，就睡这儿';
/** By day the tent only offers to wait for the evening. */
function waitForEvening(): boolean {
  const { mgrDay, mgrGameTimer, mgrNight } = game;
  const bDay = mgrGameTimer.getHour() < mgrDay.BEDTIME;
  if (bDay) mgrNight.tellUntilBed('回帐篷', mgrNight.tellBed(), ['走过去', () => leadToPoint(inFront)]);
  return bDay;
}
wanderers.camp = { where: () => inFront, here: BED, tells: () => BED, atHand: waitForEvening };
class CampTent extends Flotsam {
  override loadBaseData(): void {
    this.setPosition(camp[this.id]!.x, camp[this.id]!.y);
    this.setContentSize(112, 84);
    this.setAnchorPoint(0.5, 0);
    this.extraActive = this.isThere();
  }
  protected override isThere(): boolean {
    return isAterCataclysm() && !game.mgrHouseManor.hasHomestead();
  }
  protected override build(node: Node): void {
    lay(node, `tent${this.id + 1}`, 0, 50);
  }
}
populate('game', (world) => {
  for (const id of camp.keys()) world.addActor(new CampTent('CampTent', id, world.node));
});

const things = { YellowRiver, WaterPit, CataBank, CataShip, CataDestroyFarm, CataDestroyRanch, noPathCataWall: NoPathCataWall, luzhanga: CleanItem };
for (const [name, type] of Object.entries(things)) BuildingBase.registerNpcLogicEntity(name, type);
