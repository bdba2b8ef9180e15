import { cfg } from '@/cfg';
import type { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { picture, skin, words } from '@/kit/build';
import { color } from '@/kit/style';
import { SecurityPostRoleController } from '@/world/stage/SecurityPostRoleController';
import { Speaking } from '@/world/stage/Speaking';
import { game } from '@/zvframework/game';
import { SOUND, tone } from '@/zvframework/sounds';
import { randomOne } from '@/zvframework/tools/random';
import type { FlashSaleSkillRow } from '../rows';
import type { BigFlashSaleController } from './BigFlashSaleController';
import type { ComBigFlashSaleShelves } from './ComBigFlashSaleShelves';
import { DRAWN, FIGURE, NEARER } from './places';
import { Trolley } from './Trolley';
import type { Roller, Units } from './team';

export const SKILL = { rolling: 1, drumming: 2, warning: 3 } as const;
/** Units with which the trolley looks full. The player can take more. */
const TROLLEY_FULL = 210;
/** `every`: seconds between two lines that a person calls out. `last`: seconds for which a line stays. */
export const WORDS = { every: 5, last: 3 } as const;
/** Height of a speech bubble over a standing and a lying person. */
export const [STANDING, ON_FLOOR] = [120, 52] as const;
/** Distance from the player to the trolley. */
const AHEAD = 96;
const TROLLEY_SCALE = 0.68 * DRAWN;
/** Seconds for which the player stands guard after drawing the line. */
const GUARD_SECONDS = 1;
/** Distance from a rack at which the player guards it. */
const GUARD_DISTANCE = 100;
/** Store units a second. */
const SPEED = 500;
/** Seconds without new goods after which the pitch of the pops begins again with the lowest. */
const POP_ROW_BREAK = 1.2;

/** Lets a person in the store speak. The bubble is scaled up, so that it isn't smaller than elsewhere. */
export function mouthOf(node: Node): Speaking {
  const mouth = node.addChild(new Node('mouth'), 10);
  mouth.scale = DRAWN;
  return Object.assign(mouth.addComponent(Speaking), { head: STANDING });
}

/** The player with a trolley, and their skill: rolling on the floor, drumming, or guarding a rack. */
export class BigFlashSaleRoleController extends SecurityPostRoleController implements Roller {
  readonly ST_ROLLING = 3;
  readonly ST_TO_WARNING = 4;
  readonly ST_WARNING = 5;
  protected override readonly steering = { pull: 'FLASH_SALE_ROLE_MOVE', release: 'FLASH_SALE_ROLE_MOVE_END' };
  gameController!: BigFlashSaleController;
  skillId = 0;
  bInDrumming = false;
  /** Units by item id. */
  readonly buyedItemInfo: Units = {};
  private restDrummingTime = 0;
  private restRollingTime = 0;
  private restWarningTime = 0;
  private passedWordTime = 0;
  private guarded: ComBigFlashSaleShelves | null = null;
  private readonly trolley = new Trolley();
  private readonly plate = new Node('buyedAmount');
  private buyedAmount!: Label;
  private speaking!: Speaking;
  /** `pops`: pitch of the next pop. `sincePop`: seconds since the last pop. */
  private pops = 0;
  private sincePop = 0;

  enter(): void {
    this.tryStart(this.gameController.roleScale * FIGURE);
    this.setMoveSpeed(SPEED);
    game.mgrGame.tryUpdateRoleAppearance(this.spine);
    this.speaking = mouthOf(this.node);
    this.FSM.rgState(
      this.ST_ROLLING,
      () => this.lieDown(),
      (dt) => this.roll(dt),
      null,
    );
    this.FSM.rgState(
      this.ST_TO_WARNING,
      () => this.goGuarding(),
      () => this.walkToRack(),
      null,
    );
    this.FSM.rgState(
      this.ST_WARNING,
      () => this.guard(),
      (dt) => this.standGuard(dt),
      null,
    );
    const ring = this.node.addChild(picture('map/roleRing'), -2);
    ring.scale = 1.3 * DRAWN;
    this.node.addChild(this.trolley, 1);
    const { node, label } = words('0', 'number', { color: color.white });
    this.buyedAmount = label;
    this.plate.addChild(skin('badge', 46, 26));
    this.plate.addChild(node);
    this.plate.scale = DRAWN;
    this.node.addChild(this.plate, 2);
    this.holdTrolley();
  }

  private get skillConfig(): FlashSaleSkillRow {
    return cfg.get_flash_sale_skill_db(this.skillId)!;
  }
  /** Where the player looks: 1 to the right, −1 to the left. */
  private get forward(): 1 | -1 {
    return this.spine.scaleX < 0 ? 1 : -1;
  }

  // ——— each frame

  override tryUpdate(dt: number): void {
    this.anims = this.motions;
    super.tryUpdate(dt);
    const ratio = cfg.get_role_move_anim_db(this.spine.getCurAnimation())?.playRatioEverHundred;
    this.spine.setTimeScale(ratio ? (SPEED / 100) * ratio * NEARER : 1);
    this.tryEndDrumming(dt);
    this.holdTrolley();
    this.sincePop += dt;
  }
  private get motions(): { run: string; idle: string } {
    const { curState } = this.FSM;
    if (curState === this.ST_ROLLING) return { run: '', idle: 'skill_daodi' };
    if (curState === this.ST_TO_WARNING) return { run: '', idle: 'ty_run' };
    if (curState === this.ST_WARNING) return { run: '', idle: 'skill_jingshi' };
    return this.bInDrumming ? { run: 'skill_qiaoluo_run', idle: 'skill_qiaoluo' } : { run: 'gouwuche_run', idle: 'gouwuche_idle' };
  }
  /** Keeps the trolley before the player. It is hidden while they drum. */
  private holdTrolley(): void {
    const { forward, trolley, plate } = this;
    trolley.active = !this.bInDrumming;
    plate.active = trolley.active;
    trolley.setPosition(AHEAD * forward, -4);
    trolley.scaleX = forward * TROLLEY_SCALE;
    trolley.scaleY = TROLLEY_SCALE;
    plate.setPosition((AHEAD + 10) * forward, 52);
  }

  // ——— skills

  useSkill(): void {
    this.stopMove();
    this.passedWordTime = WORDS.every;
    if (this.skillId === SKILL.rolling) this.FSM.setNextState(this.ST_ROLLING);
    else if (this.skillId === SKILL.drumming) {
      this.bInDrumming = true;
      this.restDrummingTime = this.skillConfig.duration;
    } else this.FSM.setNextState(this.ST_TO_WARNING);
  }
  private standUp(): void {
    this.moveDir = { x: 0, y: 0 };
    this.FSM.setNextState(this.ST_IDLE);
  }
  /** Says a line of the skill every few seconds. */
  private callOut(dt: number): void {
    this.passedWordTime += dt;
    if (this.passedWordTime < WORDS.every) return;
    this.passedWordTime = 0;
    this.showDialogue(randomOne(this.skillConfig.words) ?? '', WORDS.last);
  }
  showDialogue(text: string, duration = 0): void {
    this.speaking.say(text || '没有找到对话!', duration);
  }

  isInRolling(): boolean {
    return this.FSM.curState === this.ST_ROLLING || this.FSM.nextState === this.ST_ROLLING;
  }
  private lieDown(): void {
    this.moveDir = { x: 0, y: 0 };
    this.restRollingTime = this.skillConfig.duration;
    this.speaking.head = ON_FLOOR;
    this.gameController.startRolling(this);
  }
  /** Keeps the player on the floor for a while. From there they can still take goods of a rack. */
  private roll(dt: number): void {
    this.callOut(dt);
    this.restRollingTime -= dt;
    if (this.restRollingTime > 0) return;
    this.speaking.hush();
    this.speaking.head = STANDING;
    this.standUp();
  }

  private tryEndDrumming(dt: number): void {
    if (!this.bInDrumming) return;
    this.callOut(dt);
    this.restDrummingTime -= dt;
    if (this.restDrummingTime <= 0) this.bInDrumming = false;
    this.gameController.tryDrummingNpc(this.node.position);
  }

  private goGuarding(): void {
    this.guarded = this.gameController.nearestToGuard(this.node.x);
  }
  private walkToRack(): void {
    const rack = this.guarded?.node;
    if (!rack) {
      this.standUp();
      return;
    }
    const [dx, dy] = [rack.x - this.node.x, rack.y - GUARD_DISTANCE - this.node.y];
    const way = Math.hypot(dx, dy);
    // A player who stands before the rack already needn't walk.
    if (this.guarded!.bSelfInTakeArea || way < 20) {
      this.moveDir = { x: 0, y: 0 };
      this.FSM.setNextState(this.ST_WARNING);
      return;
    }
    this.moveDir = { x: dx / way, y: dy / way };
    this.face(dx);
  }
  private guard(): void {
    this.guarded?.showWarningLine();
    this.restWarningTime = GUARD_SECONDS;
  }
  private standGuard(dt: number): void {
    this.callOut(dt);
    this.restWarningTime -= dt;
    if (this.restWarningTime <= 0) this.standUp();
  }
  private face(dx: number): void {
    this.spine.scaleX = (dx > 0 ? -1 : 1) * Math.abs(this.spine.scaleX);
  }

  // ——— the player's goods

  /** Returns where taken goods land: over the trolley, or in the player's arms while they drum. */
  getTakeGoodsPos(): { x: number; y: number } {
    const { x, y } = this.node;
    return this.bInDrumming ? { x, y: y + 60 } : { x: x + (AHEAD + 10) * this.forward, y: y + 60 };
  }
  getBuyedAmount(): number {
    return Object.values(this.buyedItemInfo).reduce((sum, units) => sum + units, 0);
  }
  addBuyedItem(itemId: number, amount: number): void {
    this.buyedItemInfo[itemId] = (this.buyedItemInfo[itemId] ?? 0) + amount;
    const all = this.getBuyedAmount();
    this.buyedAmount.string = String(all);
    const before = this.trolley.count;
    this.trolley.fill(all / TROLLEY_FULL, cfg.get_flash_sale_item_db(itemId)!.icon);
    this.trolley.shake();
    this.pop();
    if (this.trolley.count > before) game.mgrSound.play(SOUND.trolleySqueak);
    this.gameController.keepSale();
  }
  /** Plays a pop for new goods: the faster they come, the higher it sounds. */
  private pop(): void {
    this.pops = this.sincePop < POP_ROW_BREAK ? Math.min(SOUND.trolley.length - 1, this.pops + 0.34) : 0;
    this.sincePop = 0;
    game.mgrSound.play(tone(SOUND.trolley, Math.floor(this.pops)));
  }
}
