import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { Actor } from '@/world/actors/Actor';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { NPCBase } from '@/world/actors/NPCBase';
import { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { DigSpot } from '@/world/digging/DigSpot';
import { ZV2DLight } from '@/world/light/ZV2DLight';
import { MapData } from '@/world/MapData';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';

/** The task after which the floor gives way. */
const FLOOR_IS_HOLLOW = 19_014_100;
/** Seconds until the hole is open. */
const OPENING_TIME = 0.6;
/** Area in the middle of the hole where the player falls. */
const FALLING = { width: 240, height: 90 } as const;

const BEST = 4;
/** Size of the beam of light, and its distance behind the player. */
const DAYLIGHT = { width: 440, height: 380, behind: 20 } as const;
/** Place of bubbles that are spoken from above: beside the clock, which covers the hole. */
const BUBBLE_OFFSET = { offsetX: -230, offsetY: 250 } as const;

/** The hole in the floor of the hall. It is invisible until the player has fallen through. */
class MuseumHole extends BuildingBase {
  override bGlobalUpdate = true;
  private hole: Node | null = null;
  private fallingArea: Node | null = null;
  private spine: Node | null = null;
  /** Whether the player is falling. */
  private bShowedHole = false;

  override init(): void {
    super.init();
    MsgHandler.registerListeners(this, {
      [MESSAGE.MSG_SHOW_COLLAPSE_HOLE]: () => this.open(),
      [MESSAGE.MSG_FALL_COLLAPSE_OVER]: () => {
        this.bShowedHole = false;
      },
    });
  }
  override loadRes(): void {
    this.actorResData.type = ACTOR_RES_TYPE.node;
    const node = new ActorResNode(this);
    const middle = this.height / 2;
    const part = (name: string, one: Node): Node => {
      one.name = name;
      return node.addChild(one.setPosition(0, middle));
    };
    this.spine = part('spine', picture('game/museum/cracks'));
    this.hole = part('hole', picture('map/MuseumHole'));
    this.fallingArea = part('fallingArea', new Node().setContentSize(FALLING.width, FALLING.height));
    this.spine.active = false;
    this.hole.active = false;
    this.setResNode(node, false);
  }

  override update(): void {
    const role = GameController.ins?.role;
    const { fallingArea } = this;
    if (!fallingArea || !this.hole || !this.spine || this.bShowedHole || !role || !game.mgrPlot.isTaskFinished(FLOOR_IS_HOLLOW)) return;
    const [x, y] = [this.x + fallingArea.x, this.y + fallingArea.y];
    if (Math.abs(role.x - x) >= fallingArea.width / 2 || Math.abs(role.y - y) >= fallingArea.height / 2) return;
    this.bShowedHole = true;
    role.fOnFallen = () => game.mgrMuseum.enterCollapseArea(true);
    if (game.mgrMuseum.isShowedHole()) role.bInFalling1 = true;
    else {
      role.holeFallPos = { x, y: y + 50 };
      role.bDithering = true;
    }
  }
  override updateLazy(): void {
    if (this.hole && this.active) this.hole.active = game.mgrMuseum.isShowedHole();
  }
  private open(): void {
    const { spine } = this;
    if (!spine) return;
    spine.active = true;
    spine.scale = 0.2;
    tween(spine).to(OPENING_TIME, { scale: 1 }, ease.backOut).start();
    Timer.callLater(OPENING_TIME, () => {
      game.mgrMuseum.showHole();
      if (!spine.isValid) return;
      spine.active = false;
      this.updateLazy();
    });
  }
}
BuildingBase.registerNpcLogicEntity('MuseumHole', MuseumHole);

/** The area of the cave. It is also updated while the player is far away, so that it notices if they have left it in one step. */
class BuildingCollapseArea extends BuildingBase {
  override bGlobalUpdate = true;

  override updateLazy(): void {
    const role = GameController.ins?.role;
    const x = this.x + this.width * (0.5 - this.anchorX);
    const y = this.y + this.height * (0.5 - this.anchorY);
    game.mgrMuseum.bInCollapseArea = role != null && Math.abs(role.x - x) < this.width / 2 && Math.abs(role.y - y) < this.height / 2;
  }
}
BuildingBase.registerNpcLogicEntity('BuildingCollapseArea', BuildingCollapseArea);
ZV2DLight.caves.push(() => game.mgrMuseum.bInCollapseArea);
trips.add({ name: 'museumCave', isOn: () => game.mgrMuseum.bInCollapseArea, hud: 'bInCollapseArea', bWantsQuiet: true });

/** The pit that a detector has found. */
class TreasurePoint2 extends DigSpot {
  /** Updated also far from the player, because the next pit may be far away. */
  override bGlobalUpdate = true;
  protected readonly colors = [0x57b34a, 0x47a6e6, 0xffa64d, 0xe8492f];

  /** The arm that reaches out of a pit with a find of the best grade. */
  private arm: Node | null = null;

  protected get place() {
    return game.mgrMuseum.getPitInfo();
  }
  override updateLazy(): void {
    const { mgrMuseum } = game;
    const pit = mgrMuseum.getPitInfo();
    if (!pit) {
      this.hideInteractiveTitle();
      this.opacity = 0;
      return;
    }
    this.opacity = 255;
    this.moveToPlace();
    if (this.bRoleHere) mgrMuseum.stayPos();
    else mgrMuseum.levelPos();
    const grade = mgrMuseum.gradeOf(pit);
    this.showDug(pit.digCount, Math.min(pit.digCount, grade));
    this.greet(pit.digCount >= grade && grade === BEST);
    if (pit.digCount >= grade) this.offerFind(() => mgrMuseum.takeTreasure());
    else this.hideInteractiveTitle();
  }
  private greet(on: boolean): void {
    if (!this.soil || on === (this.arm?.active ?? false)) return;
    this.arm ??= this.soil.parent!.addChild(picture('game/museum/arm')).setPosition(8, this.soil.y + 68);
    this.arm.active = on;
    if (on) this.playBubble('换班？', 'normal', { offsetY: 130, seconds: 4 });
  }
}
NPCBase.registerNpcLogicEntity('TreasurePoint2', TreasurePoint2);

/** The light from the hole, with a school class that looks down until the player has found something. */
class Daylight extends Actor {
  private faces: Node | null = null;

  override init(): void {
    super.init();
    MsgHandler.registerListeners(this, {
      [MESSAGE.MSG_FALL_COLLAPSE_OVER]: () => {
        if (!game.mgrMuseum.hasFoundAny()) this.playBubble('老师，这个展品会动！', 'normal', { ...BUBBLE_OFFSET, seconds: 4 });
      },
    });
  }
  override loadBaseData(): void {
    const { x, y } = MapData.getPathPointData('undergroundStart')!;
    this.setPosition(x, y + DAYLIGHT.behind);
    this.setAnchorPoint(0.5, 0);
    this.setContentSize(DAYLIGHT.width, DAYLIGHT.height);
  }
  override loadRes(): void {
    this.actorResData.type = ACTOR_RES_TYPE.node;
    const node = new ActorResNode(this);
    const beam = node.addChild(picture('game/museum/daylight')).setPosition(0, DAYLIGHT.height / 2 - 3 * DAYLIGHT.behind);
    beam.getComponent(Sprite)!.material = 'light';
    this.faces = node.addChild(picture('game/museum/class')).setPosition(0, DAYLIGHT.height - 52 - 3 * DAYLIGHT.behind);
    this.setResNode(node, false);
  }
  override updateLazy(): void {
    if (this.faces) this.faces.active = !game.mgrMuseum.hasFoundAny();
  }
}
populate('game', (world) => world.addActor(new Daylight('CaveDaylight', 0, world.node)));
