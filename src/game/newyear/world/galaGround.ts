import { ASSET, assets } from '@/engine/assets';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { weakTip } from '@/world/work/weakTip';
import { game } from '@/zvframework/game';

/** Registers a building that shows its picture from the map. `place`: name of a node in it for things that the game adds. */
function register(name: string, place?: string): void {
  assets.register(`game/prefabs/${name}`, ASSET.prefab, () => () => {
    const node = new Node(name);
    const icon = node.addChild(new Node('icon')).setAnchorPoint(0.5, 0);
    icon.addComponent(Sprite).loadSpriteFrame(`map/${name}`);
    if (place) node.addChild(new Node(place));
    return node;
  });
}
register('BuildingYear2024GalaBefore');
register('BuildingYear2024WuTai', 'year2024WuTai');

/** Poles and planks that stand in place of the stage until the town has collected all the wood. */
class BuildingYear2024GalaBefore extends BuildingBase {
  override loadBaseData(): void {
    super.loadBaseData();
    this.bGlobalUpdate = true;
    this.extraActive = false;
  }
  override updateLazy(): void {
    const { mgrNewYear2024: feast } = game;
    this.extraActive = feast.isInYear2024Area() && !feast.isServerScoreFull();
    super.updateLazy();
  }
}

class BuildingYear2024WuTai extends BuildingBase {
  private mount: Node | null = null;

  override loadBaseData(): void {
    super.loadBaseData();
    this.bGlobalUpdate = true;
    this.extraActive = false;
  }
  override loadRes(): void {
    super.loadRes();
    this.resNode!.registerInstallEndCallback(() => {
      const { renderNode } = this.resNode!;
      renderNode.getChildByName('icon')!.active = false;
      this.mount = renderNode.getChildByName('year2024WuTai');
    });
  }
  override update(): void {
    this.extraActive = game.mgrNewYear2024.isServerScoreFull();
  }
  override updateLazy(): void {
    super.updateLazy();
    if (this.extraActive && this.mount) game.mgrNewYear2024.generateWuTai(this.mount);
  }
}

/** The view of the whole stage over the benches. */
const OVER_THE_BENCHES = { up: 300, zoom: 0.8 } as const;

/** The area in front of the stage. A player inside it is at the gala. */
export class Building2024GalaArea extends BuildingBase {
  override loadBaseData(): void {
    super.loadBaseData();
    this.bGlobalUpdate = true;
  }
  override updateLazy(): void {
    const role = GameController.ins?.role;
    const x = this.x + this.width * (0.5 - this.anchorX);
    const y = this.y + this.height * (0.5 - this.anchorY);
    const bIn = role != null && Math.abs(role.x - x) < this.width / 2 && Math.abs(role.y - y) < this.height / 2;
    const { mgrNewYear2024: feast } = game;
    feast.bInAreaGala = bIn;
    const world = GameController.ins;
    if (!world || feast.mySeatId) return;
    if (bIn) world.wantedView = OVER_THE_BENCHES;
    else if (world.wantedView === OVER_THE_BENCHES) world.lookAsUsual();
  }
}

/** Distances from a chair within which the player can sit down. */
const REACH = { interactiveDisX: 40, interactiveDisY: 40, titleOffsetX: 0, titleOffsetY: 20 } as const;
/** Last hour at which sitting down is possible. */
const LATEST = 21;

class Year2024GalaSeat extends BuildingBase {
  override updateInSight(): void {
    const { mgrNewYear2024: feast } = game;
    const bFree = feast.isServerScoreFull() && !feast.mySeatId && !feast.getSeatInfoBySeatId(this.id);
    if (bFree) this.showSpecialInteractiveTitle({ label: '坐下', deed: 'chair', place: REACH, onClick: () => this.sitDown() });
    else this.hideInteractiveTitle();
  }
  private sitDown(): void {
    const refused = weakTip() ?? (game.mgrGameTimer.getHour() > LATEST ? '现在太晚了!' : null);
    if (refused) game.mgrTip.showMsgTip(refused);
    else GameController.ins?.role?.parts.newYear.seat2024GalaSeat(this.id, this.position);
  }
}

const classes = { BuildingYear2024GalaBefore, BuildingYear2024WuTai, Building2024GalaArea, Year2024GalaSeat };
for (const [name, type] of Object.entries(classes)) BuildingBase.registerNpcLogicEntity(name, type);
