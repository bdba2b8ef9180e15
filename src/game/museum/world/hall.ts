/*
 * Sets up the museum's hall: a pair of stands for each relic, and an area that reports whether the
 * player is inside. Both stands of a pair take the relic's id from their name and ask the museum
 * manager for the donated count, so that one is opaque while the other is transparent. A donated
 * relic can be looked at, which opens its detail dialog. The area writes its result into the
 * manager, where the trip at the end reads it.
 */
import { cfg } from '@/cfg';
import { picture } from '@/kit/build';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

const STAND = 'BuildingMuseumRelic';
const FIRST = 127_001_001;
/**
 * The names end in 127001001 to 127001024. They serve as keys for the registration and as names of
 * the empty stands, and the relic's id is parsed from them.
 */
const stands = Array.from({ length: 24 }, (_, i) => `${STAND}${FIRST + i}`);
const NEAR = { interactiveDisX: 100, interactiveDisY: 100, titleOffsetX: 0, titleOffsetY: 35 } as const;
/** Height of the middle of a stand's picture. */
const MIDDLE = 117;

abstract class Stand extends BuildingBase {
  protected abstract readonly shows: string;

  protected get relicId(): number {
    // BuildingMuseumRelic127001003 gives 127001003, so a stand with any other form of name would
    // have no usable id.
    return Number.parseInt(this.name.replace(STAND, ''), 10);
  }
  protected get bGiven(): boolean {
    return game.mgrMuseum.getDonateRelicCount(this.relicId) > 0;
  }
  override loadRes(): void {
    this.actorResData.type = ACTOR_RES_TYPE.node;
    const node = new ActorResNode(this);
    node.addChild(picture(this.shows)).setPosition(0, MIDDLE);
    this.setResNode(node, false);
  }
}

/** The stand of a donated relic. */
export class BuildingMuseumRelic extends Stand {
  itemId = 0;

  override loadBaseData(): void {
    super.loadBaseData();
    // The picture's path is built from itemId, so this has to be set before loadRes asks for it.
    this.itemId = this.relicId;
    // Stays transparent until the first updateLazy has looked at the donations.
    this.opacity = 0;
  }
  protected get shows(): string {
    return `game/museum/stand${this.itemId}`;
  }
  override updateLazy(): void {
    this.opacity = this.bGiven ? 255 : 0;
    if (this.bGiven) this.showSpecialInteractiveTitle({ label: '查看', kind: 'talk', deed: 'eyes', place: NEAR, onClick: () => this.look() });
    else this.hideInteractiveTitle();
  }
  private look(): void {
    // The dialog relies on the row being there, so a missing one is logged here instead.
    if (cfg.get_museum_relic_db(this.itemId)) game.mgrDirector.openDialog('vMuseumRelicDetailDialog', { itemId: this.itemId });
    else console.error(`当前选项id:${this.itemId}在museum_relic_db上不存在`);
  }
}
for (const name of stands) BuildingBase.registerNpcLogicEntity(name, BuildingMuseumRelic);

/** The empty stand of a relic that has not been donated. */
class EmptyStand extends Stand {
  protected readonly shows = 'game/museum/empty';

  override updateLazy(): void {
    // The reverse of BuildingMuseumRelic, from the same bGiven, so the two never show together.
    this.opacity = this.bGiven ? 0 : 255;
  }
}
populate('game', (world) => {
  for (const name of stands) world.addActor(new EmptyStand(name, 0, world.node));
});

/** The area of the hall, which notices whether the player is in it. */
class BuildingMuseumShowArea extends BuildingBase {
  /**
   * Keeps the check running when the player is far away; otherwise the flag could stay true after
   * they left in one step.
   */
  override bGlobalUpdate = true;

  override updateLazy(): void {
    const role = GameController.ins?.role;
    // Here x is the middle of the area but y its lower edge: with a height of 200 and y = 0, the
    // middle is at 100. The border itself counts as outside, and so does a missing role.
    const inside = role != null && Math.abs(role.x - this.x) < this.width / 2 && Math.abs(role.y - (this.y + this.height / 2)) < this.height / 2;
    game.mgrMuseum.bInAreaMuseumShow = inside;
  }
}
BuildingBase.registerNpcLogicEntity('BuildingMuseumShowArea', BuildingMuseumShowArea);
trips.add({ name: 'museumHall', isOn: () => game.mgrMuseum.bInAreaMuseumShow, hud: 'bMuseumShow' });
