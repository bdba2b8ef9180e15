import { contains, type Point } from '@/engine/geometry';
import { Condition } from '@/world/condition/Condition';
import { MapData } from '@/world/MapData';
import { scene } from '@/world/scene';
import { isPunishing } from '@/world/whereabouts';
import { game } from '@/zvframework/game';
import { ACTOR_RES_TYPE, ActorResNode } from './ActorResNode';
import { BuildingBase } from './BuildingBase';
import { mapPicturePath } from './MapPicture';
import { figureOf, MAP_SCALE } from './NPCBase';
import { PassingWords } from './PassingWords';
import { placeOnMap } from './place';
import { theWorld } from './theWorld';

/** Map units between a cart and its owner, whom its roof would hide. */
const BESIDE_CART = 18;
/** Map units: size of the owner beside a cart. */
const OWNER = { width: 52, height: 100 } as const;

/** A thing without a class of its own that speaks to the player through the tables: a cart, a board, a stall. */
export class InteractiveDecorate extends BuildingBase {
  private readonly words = new PassingWords(this);
  private bOwnerBeside = false;

  override loadBaseData(): void {
    placeOnMap(this, MapData.decorateInteractive[MapData.mapId]);
  }
  /** Also draws people who never leave their place, by themselves or beside their cart. */
  override loadRes(): void {
    // People with the same name, such as two brothers, may each have a figure of their own: `NPCWoodSeller_2`.
    const figure = figureOf(this.interactiveName) ?? figureOf(this.name);
    const cart = mapPicturePath(this);
    if (figure && !cart) Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.spine, path: figure });
    const node = new ActorResNode(this);
    node.registerInstallEndCallback(() => {
      const person = node.spine ?? (figure && game.mgrPool.get('spine', figure));
      if (!person) return;
      person.scale = MAP_SCALE;
      person.play('idle');
      this.bOwnerBeside = cart !== null;
      if (cart) node.addChild(person.setPosition(this.besideCart, 0));
    }, 1);
    this.setResNode(node);
  }

  private get besideCart(): number {
    return -this.width / 2 - BESIDE_CART;
  }
  override isSeenAt(point: Readonly<Point>): boolean {
    const owner = { ...OWNER, x: this.x + this.besideCart - OWNER.width / 2, y: this.y };
    return super.isSeenAt(point) || (this.bOwnerBeside && contains(owner, point));
  }

  /** Shows the thing while the condition of its row holds; without a row always. */
  override updateInSight(): void {
    if (!theWorld.current?.bGameMode || !this.isResLoaded()) return;
    const row = MapData.getNpcFeedbackConfig(this.interactiveName);
    const there = !isPunishing(this.interactiveName) && (!row || Condition.holds(row.Condition, this.interactiveName));
    this.opacity = there ? 255 : 0;
    if (scene.cast) return;
    this.showGenerallInteractiveTitle();
    this.words.updateDialogue();
  }
}
