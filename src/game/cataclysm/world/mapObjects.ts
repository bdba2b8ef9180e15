import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { game } from '@/zvframework/game';
import { getCataclysmStage, isAterCataclysm } from '../flood/stage';
import { isRainstorm } from '../flood/storm';
import { isFinishedRebuilding } from '../rebuilding/buildings';

const [FARM, RANCH] = [35, 36];
const STAR = 19_028_001;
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
function lay(parent: Node, picture: string, x: number, y: number): Node {
  const node = parent.addChild(new Node()).setPosition(x, y);
  node.addComponent(Sprite).loadSpriteFrame(`game/flood/${picture}`);
  return node;
}

/** The river in its other coat: pieces of it, from bank to bank. */
class YellowRiver extends Flotsam {
  protected override isThere(): boolean {
    return getCataclysmStage() >= 2;
  }
  protected override build(node: Node): void {
    const [across, along] = [350, 200];
    for (let y = along / 2; y < this.height; y += along)
      for (let x = across / 2; x < this.width; x += across) lay(node, 'yellow', x - this.width * this.anchorX, y - this.height * this.anchorY);
  }
}
class WaterPit extends Flotsam {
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
abstract class Ruins extends Flotsam {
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
    return isAterCataclysm() && !(FIRST_ROADS.includes(this.id) && game.mgrPlot.isTaskFinished(STAR));
  }
}

const things = { YellowRiver, WaterPit, CataBank, CataShip, CataDestroyFarm, CataDestroyRanch, noPathCataWall: NoPathCataWall, luzhanga: RoadBlock };
for (const [name, type] of Object.entries(things)) BuildingBase.registerNpcLogicEntity(name, type);
