/*
 * Defines the farm's buildings and what a tap on their signs opens. The base class shows the sign
 * while the building is in sight and then calls `refresh`, through which subclasses bring their
 * look in line with `mgrPig`. Buildings with a picture of their own create their node in `loadRes`
 * and leave the details to `draw`. At the end the classes are registered by name, so that the map
 * can create them.
 */
import { cfg } from '@/cfg';
import { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { show } from '@/kit/build';
import { color } from '@/kit/style';
import { bubble, text } from '@/kit/words';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { game } from '@/zvframework/game';
import type { ViewName } from '@/zvframework/view/view';

/** Height of the sign above a building. */
const TITLE = 50;
const open = (view: ViewName, context = {}) => game.mgrDirector.openDialog(view, context);

/** A building of the village with a sign for its use. Its look follows the state of the farm. */
abstract class VillageThing extends BuildingBase {
  protected abstract readonly title: string;
  /** Icon on the large button. */
  protected abstract readonly deed: string;
  protected abstract use(): void;
  /** The area in which the building can be used. */
  protected get reach() {
    // Half the width and height to each side of the building's own position.
    return { interactiveDisX: this.width / 2, interactiveDisY: this.height / 2, effX: this.x, effY: this.y };
  }
  override updateInSight(): void {
    this.showSpecialInteractiveTitle({
      label: this.title,
      kind: 'talk',
      deed: this.deed,
      place: { ...this.reach, titleOffsetX: 0, titleOffsetY: TITLE },
      onClick: () => this.use(),
    });
    // The sign can appear before the node is loaded; the look is updated once there is something
    // to draw on.
    if (this.resNode) this.refresh();
  }
  protected refresh(): void {}
}
/** A building with a picture of its own. */
abstract class DrawnThing extends VillageThing {
  protected sprite: Sprite | null = null;
  override loadRes(): void {
    this.actorResData.type = ACTOR_RES_TYPE.node;
    const node = new ActorResNode(this);
    const picture = node.addChild(new Node('picture'));
    this.sprite = picture.addComponent(Sprite);
    // `draw` must run before `refresh`, because it creates the nodes that `refresh` fills in.
    this.draw(node, picture);
    this.setResNode(node);
    this.refresh();
  }
  protected abstract draw(node: Node, picture: Node): void;
}

class PigFarmBreed extends VillageThing {
  protected readonly title = '爱心猪舍';
  protected readonly deed = 'red-heart';
  protected use(): void {
    open('vPigBreedDialog');
  }
}
class PigFarmPan extends VillageThing {
  protected readonly title = '烹饪';
  protected readonly deed = 'slop-tasty';
  protected use(): void {
    open('vPigMakeFoodsDialog');
  }
}

/** The board at the gate, with the farm's level and the number of orders. */
class PigFarmSign extends VillageThing {
  protected readonly title = '查看';
  protected readonly deed = 'clipboard';
  private label: Label | null = null;

  override loadRes(): void {
    super.loadRes();
    // The label is added once the installation has ended. Until then it is null and `refresh` does
    // nothing.
    this.resNode?.registerInstallEndCallback(() => {
      this.label = this.resNode!.addChild(text('label', 'number', { size: 15, color: 0x5b3a24 }).build(), 1)
        .setPosition(0, 82)
        .getComponent(Label);
      this.refresh();
    }, 1);
  }
  protected override refresh(): void {
    if (this.label) this.label.string = `${game.mgrPig.getFarmLv()}级 · 订单 ${game.mgrPig.getOrderCount()}`;
  }
  protected use(): void {
    open('vPigBaseInfoDialog');
  }
}

/** The trough. It runs towards the viewer; its place on the map is the far end. */
class PigFarmThough extends DrawnThing {
  protected readonly title = '查看';
  protected readonly deed = 'feed-corn';
  protected override get reach() {
    // Wider than the default and centred 90 below the position, since the trough extends down from
    // there. A width of 100 gives 210 to each side.
    return { interactiveDisX: 1.5 * this.width + 60, interactiveDisY: 110, effX: this.x, effY: this.y - 90 };
  }
  protected draw(_node: Node, picture: Node): void {
    picture.setAnchorPoint(0.5, 0).setPosition(0, -178);
  }
  /** Shows the filling in quarters. */
  protected override refresh(): void {
    const { mgrPig } = game;
    // Rounds up, so a single portion already shows as a quarter and only an empty trough shows
    // picture 0. With a limit of 100, 30 portions give 1.2 and thus picture 2. The minimum caps an
    // overfilled trough at 4.
    const full = Math.min(4, Math.ceil((mgrPig.getCurTroughFoodsCount() / mgrPig.config.troughFoodsLimit) * 4));
    if (this.sprite) show(this.sprite, `game/pigs/trough${full}`);
  }
  protected use(): void {
    open('vPigPutFoodsDialog');
  }
}

class PigFarmHouse extends DrawnThing {
  protected readonly title = '查看';
  protected readonly deed = 'door';
  private board: Node | null = null;
  private label: Label | null = null;

  /**
   * May be missing for an id; the callers then fall back to an empty text.
   */
  get houseData() {
    return cfg.get_pig_house_db(this.id);
  }
  protected draw(node: Node, picture: Node): void {
    picture.setAnchorPoint(0.5, 12 / 210);
    const board = bubble('toast', [text('label', 'title', { size: 17, color: color.white })], {
      padding: { left: 14, right: 14, top: 5, bottom: 9 },
    }).build();
    this.board = node.addChild(board, 1).setPosition(18, 34);
    this.label = board.getComponentInChildren(Label);
  }
  /**
   * An owned house shows its own picture without the board. Otherwise the plot is shown, and the
   * board says either that it can be built on or which condition is still open.
   */
  protected override refresh(): void {
    const { mgrPig } = game;
    const bOwn = mgrPig.isHouseOwn(this.id);
    if (this.sprite) show(this.sprite, bOwn ? `game/pigs/house${this.id}` : 'game/pigs/plot');
    if (this.board) this.board.active = !bOwn;
    if (this.label) this.label.string = mgrPig.isHouseUnlocked(this.id) ? '可建造' : (this.houseData?.conditionDesc ?? '');
  }
  /**
   * Follows the same three cases as the board: owned, ready to build, or locked, where a tip
   * repeats the condition.
   */
  protected use(): void {
    const { mgrPig, mgrTip } = game;
    if (mgrPig.isHouseOwn(this.id)) open('vPigHouseLightDialog', { pigHouseId: this.id });
    else if (mgrPig.isHouseUnlocked(this.id)) open('vPigHouseBuildDialog', { pigHouseId: this.id });
    else mgrTip.showMsgTip(this.houseData?.conditionDesc ?? '');
  }
}

// The shorthand keys make each class name the registered name, so renaming a class also changes
// the name under which the map must ask for it.
for (const [name, type] of Object.entries({ PigFarmBreed, PigFarmPan, PigFarmSign, PigFarmThough, PigFarmHouse }))
  BuildingBase.registerNpcLogicEntity(name, type);
