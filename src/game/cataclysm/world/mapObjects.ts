import { MIN_Z, Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { getCataclysmStage, isAterCataclysm, STEP } from '../flood/stage';
import { isRainstorm } from '../flood/storm';
import { isFinishedRebuilding } from '../rebuilding/buildings';

const [FARM, RANCH] = [35, 36];
/** These are carried away before the town chooses its star. */
const FIRST_ROADS = [1, 2, 5];

/** Comes and goes with the water; looked at now and then. */
abstract class Flotsam extends BuildingBase {
  protected abstract isThere(): boolean;
  /** What it is made of, where the city's plan has no picture of it. */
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
/** One walks over it. */
abstract class OnTheGround extends Flotsam {
  override tryUpdateZIndex(): void {
    this.zIndex = MIN_Z + 1;
  }
}
function lay(parent: Node, picture: string, x: number, y: number): Node {
  const node = parent.addChild(new Node()).setPosition(x, y);
  node.addComponent(Sprite).loadSpriteFrame(`game/flood/${picture}`);
  return node;
}

/** The middle of the river from the sea to the north, and how wide it is there. */
const course = [
  [4240, -2950, 470],
  [4227, -2749, 420],
  [4200, -2486, 360],
  [4163, -2304, 320],
  [4090, -2120, 300],
  [4005, -1999, 300],
  [3894, -1881, 300],
  [3760, -1780, 300],
  [3594, -1706, 300],
  [3403, -1648, 300],
  [3220, -1590, 300],
  [3045, -1533, 300],
  [2835, -1455, 300],
  [2705, -1369, 300],
  [2616, -1263, 300],
  [2553, -1142, 300],
  [2510, -1000, 300],
  [2497, -650, 300],
  [2508, -480, 300],
  [2517, -380, 300],
  [2553, 0, 300],
  [2550, 110, 300],
  [2538, 460, 300],
  [2517, 900, 300],
  [2500, 1250, 300],
  [2508, 1680, 300],
  [2536, 1960, 300],
  [2540, 2000, 300],
] as const;
/** From there to the next point lies a bridge. */
const bridges = [-650, 110, 1680];
const NORTH = Math.PI / 2;
/** Where the water flows from at a point of the course; it meets bridges squarely. */
function headingAt(i: number): number {
  const [before, here, after] = [course[i - 1], course[i]!, course[i + 1]];
  if (!after || bridges.includes(here[1]) || (before && bridges.includes(before[1]))) return NORTH;
  const from = before ?? here;
  return Math.atan2(after[1] - from[1], after[0] - from[0]);
}
const PIECE = { width: 300, height: 100 } as const;
/** The river in its other coat, from bank to bank. Each of them dresses its own half. */
class YellowRiver extends OnTheGround {
  protected override isThere(): boolean {
    return getCataclysmStage() >= 2;
  }
  protected override build(node: Node): void {
    for (const [i, [x, y, width]] of course.entries()) {
      const next = course[i + 1];
      if (!next || bridges.includes(y) || y < this.y || y >= this.y + this.height) continue;
      const [dx, dy] = [next[0] - x, next[1] - y];
      const long = Math.hypot(dx, dy);
      const count = Math.ceil(long / PIECE.height);
      const [heading, turn] = [headingAt(i), headingAt(i + 1) - headingAt(i)];
      // Long enough for the outer bank of a bend.
      const tall = (long + (Math.abs(turn) * width) / 2) / count + 1;
      for (let n = 0; n < count; n++) {
        const at = (n + 0.5) / count;
        const piece = lay(node, 'yellow', x + at * dx - this.x, y + at * dy - this.y);
        piece.angle = ((heading + at * turn - NORTH) * 180) / Math.PI;
        piece.scaleX = (width + at * (next[2] - width)) / PIECE.width;
        piece.scaleY = tall / PIECE.height;
      }
    }
  }
}
class WaterPit extends OnTheGround {
  protected override isThere(): boolean {
    return isRainstorm();
  }
}
/** Over the bank's door: it lends to whoever ploughs. */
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
/** Fields or pastures after the water, until somebody has put them in order. */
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
/** Closes the way to the new harbour, until there is a ship. */
class NoPathCataWall extends Flotsam {
  override bBlocking = true;
  protected override isThere(): boolean {
    return getCataclysmStage() < 4;
  }
}
class RoadBlock extends Flotsam {
  protected override isThere(): boolean {
    return isAterCataclysm() && !(FIRST_ROADS.includes(this.id) && game.mgrPlot.isTaskFinished(STEP.nominated));
  }
}

/** The camp: where he goes to bed, and wakes up. It is there until his family has a house again. */
const camp = [
  { x: -790, y: 396 },
  { x: -450, y: 392 },
  { x: -330, y: 400 },
] as const;
class CampTent extends Flotsam {
  override loadBaseData(): void {
    this.setPosition(camp[this.id]!.x, camp[this.id]!.y);
    this.setContentSize(112, 84);
    this.setAnchorPoint(0.5, 0);
    this.extraActive = this.isThere();
  }
  protected override isThere(): boolean {
    return isAterCataclysm() && !game.mgrPlot.isTaskFinished(STEP.homestead);
  }
  protected override build(node: Node): void {
    lay(node, `tent${this.id + 1}`, 0, 50);
  }
}
populate('game', (world) => {
  for (const id of camp.keys()) world.addActor(new CampTent('CampTent', id, world.node));
});

const things = { YellowRiver, WaterPit, CataBank, CataShip, CataDestroyFarm, CataDestroyRanch, noPathCataWall: NoPathCataWall, luzhanga: RoadBlock };
for (const [name, type] of Object.entries(things)) BuildingBase.registerNpcLogicEntity(name, type);
