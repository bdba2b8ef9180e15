/*
 * Sets out the ranch for `game.mgrRanch` and draws the state that it reads back from there. The
 * land hands over its areas once at loading and then reports on each lazy update whether the
 * player stands inside. Shed signs listen for messages, while the other buildings ask the manager
 * again on each lazy update, so a rebuilt ranch or a bought effect shows up at the next pass. The
 * loop at the end registers the classes under the names by which buildings find their logic.
 */
import { contains } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { words } from '@/kit/build';
import { color, icon } from '@/kit/words';
import { ActorResNode } from '@/world/actors/ActorResNode';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND } from '@/zvframework/sounds';
import { RANCH_ANIM_TYPE } from '../codes';
import { OldRanch, ShedPart } from './Shed';

const { cattle, sheep } = RANCH_ANIM_TYPE;
/** Camera on the ranch: nearer than in the street, so that faces can be seen. */
const NEAR = { up: 84, zoom: 1.14 } as const;

/** The land of the ranch from fence to fence. It tells `mgrRanch` where animals graze and sleep, and whether the player is here. */
class BuildingRanchArea extends BuildingBase {
  /**
   * Result of the last pass. It is written after the camera code, which compares it with the new
   * value to notice the moment of leaving.
   */
  private bHere = false;

  override loadBaseData(): void {
    super.loadBaseData();
    this.bGlobalUpdate = true;
    const { mgrRanch } = game;
    const { x, y } = this;
    // Offsets count from the position of this building, so moving it moves all areas along.
    const rect = (left: number, bottom: number, width: number, height: number) => ({ x: x + left, y: y + bottom, width, height });
    mgrRanch.setFreeGrazeArea(rect(-970, -593, 1940, 520));
    // Reaches from 571 below this point to 589 above it and so takes in the ground of the sheds,
    // while the area before ends 73 below the point.
    mgrRanch.setNewFreeGrazeArea(rect(-970, -571, 1940, 1160));
    // One area for each size of the shed, growing away from the middle. Cattle keep the left edge
    // at 55 and grow to the right; sheep keep the right edge, as -300 + 280, -640 + 620 and -950 +
    // 930 all give -20.
    mgrRanch.setCowshedAreas([rect(55, 15, 280, 550), rect(55, 15, 580, 550), rect(55, 15, 880, 550)], cattle);
    mgrRanch.setCowshedAreas([rect(-300, 15, 280, 550), rect(-640, 15, 620, 550), rect(-950, 15, 930, 550)], sheep);
  }
  override loadRes(): void {
    this.setResNode(new ActorResNode(this, this.parent, true));
  }
  override updateLazy(): void {
    const role = GameController.ins?.role;
    // Without a role nothing is reported, and `bHere` keeps its value for the next pass.
    if (!role) return;
    const bHere = contains(this.runTimeRect, role.position);
    if (bHere) game.mgrRanch.stayRanch();
    else game.mgrRanch.leaveRanch();
    // The near view is wished for on each pass inside, but the usual one is restored only once, on
    // leaving. Otherwise this land would reset the camera on every pass while the player is
    // elsewhere.
    if (bHere) GameController.ins!.wantedView = NEAR;
    else if (this.bHere) GameController.ins!.lookAsUsual();
    this.bHere = bHere;
  }
}

/** The sign of a shed. It shows the level, and its bell rings when the shed opens. */
class ShedSign extends ShedPart {
  private bell: Node | null = null;
  private mark: Node | null = null;
  private lv = 0;

  override loadBaseData(): void {
    super.loadBaseData();
    MsgHandler.registerListeners(this, {
      [MESSAGE.MSG_RANCH_COWSHED_LV_UP]: () => this.refreshLv(),
      // `kinds` is looked up by animal, so a sign rings only for its own shed.
      [MESSAGE.MSG_RANCH_COWSHED_OPEN_RING]: (kinds) => kinds[this.animType] && this.ring(),
    });
  }
  override loadRes(): void {
    super.loadRes();
    this.resNode?.registerInstallEndCallback(() => {
      if (this.bell?.isValid) return;
      this.bell = this.resNode!.addChild(icon('bell', 30).build(), 2).setPosition(-46, 52);
      // The bell hangs from its top edge and swings around it.
      this.bell.setAnchorPoint(0.5, 1);
      // Forgets the drawn level, because `refreshLv` would otherwise return early and leave the
      // new node without a disc.
      this.lv = 0;
      this.refreshLv();
    }, 1);
  }
  private refreshLv(): void {
    const lv = game.mgrRanch.getAnimFoldLv(this.animType);
    // Before the node exists the level isn't stored, so the install callback still draws it. Level
    // 0 gets no disc.
    if (!this.resNode || lv === this.lv) return;
    this.lv = lv;
    this.mark?.destroy();
    this.mark = this.resNode.addChild(new Node(`level${lv}`), 2).setPosition(44, 98);
    const disc = this.mark.addChild(new Node('disc')).setContentSize(28, 28);
    const sprite = disc.addComponent(Sprite);
    sprite.sizeMode = 'custom';
    sprite.loadSpriteFrame('icon/green-circle');
    this.mark.addChild(words(String(lv), 'number', { color: color.white }).node);
  }
  private ring(): void {
    if (!this.bell?.isValid) return;
    tween(this.bell).to(0.08, { angle: 24 }).to(0.16, { angle: -24 }).to(0.16, { angle: 20 }).to(0.16, { angle: -16 }).to(0.1, { angle: 0 }).start();
    game.mgrSound.play(SOUND.herdBell);
  }
  protected override updateOld(): void {
    this.showGenerallInteractiveTitle();
  }
}
/** A building that is there only after the ranch was rebuilt. */
class NewRanch extends BuildingBase {
  override updateLazy(): void {
    this.opacity = game.mgrRanch.isRanchAfterCata() ? 255 : 0;
  }
}
class noPathBuildingRanchNewWall extends BuildingBase {
  override loadBaseData(): void {
    super.loadBaseData();
    // Sets the blocking at once, so that the wall doesn't wait for its first lazy update.
    this.updateLazy();
  }
  override updateLazy(): void {
    this.extraActive = game.mgrRanch.isRanchAfterCata();
    this.bBlocking = this.extraActive;
  }
}

/** A building with an effect that the player buys for some hours, and a sign as long as it lasts. */
abstract class Boost extends BuildingBase {
  private sign: Node | null = null;
  protected abstract readonly shows: string;
  protected abstract runs(): boolean;

  override updateLazy(): void {
    this.showGenerallInteractiveTitle();
    const bRuns = this.runs();
    // If the node isn't ready or the building isn't active, the sign is simply tried again on the
    // next pass.
    if (bRuns && !this.sign && this.resNode && this.active) {
      this.sign = this.resNode.addChild(icon(this.shows, 34).build(), 2).setPosition(0, this.height);
      // Both halves cancel out (10 - 10 and 8 - 8), so the endless repeat doesn't drift.
      tween(this.sign).by(0.5, { y: 10, angle: 8 }).by(0.5, { y: -10, angle: -8 }).repeat().start();
    } else if (!bRuns && this.sign) {
      this.sign.destroy();
      // Cleared so that the next purchase can create a sign again.
      this.sign = null;
    }
  }
}
class BuildingRanchPhongraph extends Boost {
  protected readonly shows = 'musical-notes';
  protected runs(): boolean {
    return game.mgrRanch.isAdPhonographDur();
  }
}
class BuildingRanchWaterPool extends Boost {
  protected readonly shows = 'droplet';
  protected runs(): boolean {
    return game.mgrRanch.isAdWaterPoolDur();
  }
}
class BuildingRanchDogRoom extends Boost {
  protected readonly shows = 'dog-face';
  protected runs(): boolean {
    return game.mgrRanch.isAdDogDur();
  }
  override updateLazy(): void {
    this.extraActive = !game.mgrRanch.isRanchAfterCata();
    if (this.extraActive) super.updateLazy();
    else this.hideInteractiveTitle();
  }
}

// Keys are the registered names. Entries in short form take the name of their class, so renaming
// such a class also changes its registration.
for (const [name, type] of Object.entries({
  BuildingRanchArea,
  BuildingRanchCowshedSign: ShedSign,
  BuildingRanchSheepfoldSign: ShedSign,
  BuildingRanchGrasslandSign: OldRanch,
  BuildingRanchNewFence: NewRanch,
  BuildingRanchNewGround: NewRanch,
  noPathBuildingRanchNewWall,
  BuildingRanchPhongraph,
  BuildingRanchWaterPool,
  BuildingRanchDogRoom,
}))
  BuildingBase.registerNpcLogicEntity(name, type);
