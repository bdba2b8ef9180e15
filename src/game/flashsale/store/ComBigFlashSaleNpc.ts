/*
 * Moves one person through the sale with a state machine: look for a rack, run to the booked
 * place, take units until the rack is sold out, then look again. Outside calls break into this
 * loop for watching, drums, warnings, refills and skills; they give up the booked place first and
 * then change the state or the booking. The side states end by themselves and lead back to the
 * search. tryStart has to run before tryUpdate has any effect, and a helper differs from a shopper
 * by having friendInfo.
 */
import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { wearLook } from '@/kit/look';
import type { Speaking } from '@/world/stage/Speaking';
import { StageWalker } from '@/world/stage/StageWalker';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { randomOne } from '@/zvframework/tools/random';
import type { FlashSaleNpcRow, FlashSaleSkillRow } from '../rows';
import type { BigFlashSaleController, Booking } from './BigFlashSaleController';
import { mouthOf, ON_FLOOR, SKILL, STANDING, WORDS } from './BigFlashSaleRoleController';
import type { ComBigFlashSaleShelves } from './ComBigFlashSaleShelves';
import { DRAWN, FIGURE, NEARER, ROOM } from './places';
import { type FlashSaleFriend, lookOf, type Roller, type Units } from './team';

/**
 * Numbers start at 1 because `state` returns 0 as long as there is no state machine. Each state
 * needs a row in MOTIONS, which updateAnimation reads without a check.
 */
export const ST_FIND_SHELVES = 1;
export const ST_RUN = 2;
export const ST_TAKE = 3;
export const ST_TO_WATCH = 4;
export const ST_WATCH = 5;
export const ST_BE_DRUMMING = 6;
export const ST_DRUMMING_IDLE = 7;
export const ST_BE_WARNED = 8;
export const ST_BE_WARNED_IDLE = 9;
export const ST_ROLLING = 10;
export const ST_TO_WARNING = 11;
export const ST_WARNING = 12;
export const ST_DO_DRUMMING = 13;

/** Animations by state, for shoppers and for the player's helpers. */
const MOTIONS: Record<number, readonly [shopper: string, helper: string]> = {
  [ST_FIND_SHELVES]: ['idle', 'ty_idle'],
  [ST_RUN]: ['run', 'ty_run'],
  [ST_TAKE]: ['qiang', 'qiang'],
  [ST_TO_WATCH]: ['run', 'run'],
  [ST_WATCH]: ['idle', 'ty_idle'],
  [ST_BE_DRUMMING]: ['run', 'ty_run'],
  [ST_DRUMMING_IDLE]: ['idle', 'ty_idle'],
  [ST_BE_WARNED]: ['run', 'ty_run'],
  [ST_BE_WARNED_IDLE]: ['idle', 'ty_idle'],
  [ST_ROLLING]: ['skill_daodi', 'skill_daodi'],
  [ST_TO_WARNING]: ['ty_run', 'ty_run'],
  [ST_WARNING]: ['skill_jingshi', 'skill_jingshi'],
  [ST_DO_DRUMMING]: ['skill_qiaoluo_run', 'skill_qiaoluo_run'],
};

/** Distance up to which a drum drives shoppers off. */
const DRUM_RANGE = 200;
/** Distance that shoppers step back down the aisle. */
const ASIDE = 100;
/** Seconds. `DRUMMED` and `WARNED`: shoppers stand aside after a drum or a line. `LOOKS_ROUND`: between two looks for a rack. */
const [DRUMMED, WARNED, LOOKS_ROUND] = [10, 2, 0.25] as const;
/** A shopper who is taking goods doesn't go to a refilled rack with more units than this. */
const PLENTY_OF_UNITS = 200;
/**
 * How far below a rack's y the drumming helper walks.
 */
const DRUMS_BELOW = 70;
/** Where a helper stands who guards a rack, measured from the rack. */
const GUARDS = { x: 170, y: -60 } as const;

/** A shopper, or a helper of the player. */
export class ComBigFlashSaleNpc extends StageWalker implements Roller {
  gameController!: BigFlashSaleController;
  /** Number from 1 on, under which this person books places. */
  roleId = 0;
  npcId = 0;
  /** Null for a shopper who is no helper. */
  friendInfo: FlashSaleFriend | null = null;
  npcConfig!: FlashSaleNpcRow;
  skillConfig: FlashSaleSkillRow | null = null;
  /**
   * Own copy of the controller's booking. giveUpPlace clears both together; tryBeWarn relies on
   * this copy to tell whose rack is being warned.
   */
  bookedshelvesInfo: Booking | null = null;
  /** Units by item id. */
  readonly buyedItemInfo: Units = {};
  bInDrumming = false;
  private FSM: SFSM | null = null;
  private speaking!: Speaking;
  private bWalking = false;
  /**
   * Seconds since the last attempt to take a unit, not since the last unit taken.
   */
  private passedTakeTime = 0;
  private passedWordTime = 0;
  private restDrummingTime = 0;
  private restRollingTime = 0;
  private restWarningTime = 0;
  /** Seconds left of standing aside. */
  private restIdleTime = 0;
  /**
   * Starts at 0, so the first frame of searching looks for a rack at once.
   */
  private untilLook = 0;
  /**
   * Offset from the watched person at which this shopper stands, so the goal depends on where that
   * person lies.
   */
  private watchPos = { deltaX: 0, deltaY: 0 };
  private watched: Roller | null = null;
  /**
   * Shared by two skills: the rack to guard until its line is shown, or the rack that the drummer
   * is walking to. Null makes the drummer pick another.
   */
  private targetShelves: ComBigFlashSaleShelves | null = null;

  get node(): Node {
    return this;
  }

  tryStart(): void {
    const { gameController: sale, friendInfo } = this;
    this.npcConfig = cfg.get_flash_sale_npc_db(this.npcId)!;
    this.moveSpeed = sale.baseConfig.npcMoveSpeed;
    this.speaking = mouthOf(this);
    const size = sale.roleScale * FIGURE;
    if (friendInfo) {
      this.skillConfig = cfg.get_flash_sale_skill_db(friendInfo.skillId) ?? null;
      this.wear(game.mgrGameRole.figure, size);
      if (this.spine) wearLook(this.spine, lookOf(friendInfo));
      // A ring marks the player's helpers.
      const ring = this.addChild(picture('map/roleRing'), -2);
      ring.scale = 1.1 * DRAWN;
      ring.color = 0x8fd4ff;
    } else this.wear(this.npcConfig.spineId, size);
    // Without a spine the state machine stays null. Then tryUpdate returns early, and `go` and
    // `is` have no effect, so the other methods need no check of their own for it.
    if (!this.spine) {
      console.log('不存在spineid', this.npcId, this.npcConfig.spineId);
      return;
    }
    this.FSM = this.buildStates();
  }

  private buildStates(): SFSM {
    const FSM = new SFSM();
    const state = (id: number, enter: (() => void) | null, each: ((dt: number) => void) | null = null) =>
      FSM.rgState(
        id,
        () => {
          // Restarts the pause between lines on each entry, so a line said on entering isn't
          // followed by another too soon.
          this.passedWordTime = 0;
          enter?.();
        },
        each,
        null,
      );
    const { skillWords1, skillWords2, skillWords3, noFindWords } = this.npcConfig;
    state(
      ST_FIND_SHELVES,
      () => this.makeFace(null),
      (dt) => this.look4Shelves(dt, noFindWords),
    );
    state(ST_RUN, () => this.goToRack());
    state(
      ST_TAKE,
      () => {
        this.passedTakeTime = 0;
      },
      (dt) => this.tryTakeGoods(dt),
    );
    state(ST_TO_WATCH, () => this.goGaping(skillWords1));
    state(ST_WATCH, null, (dt) => this.gape(dt, skillWords1));
    state(ST_BE_DRUMMING, () => this.stepAside(skillWords2, ST_DRUMMING_IDLE));
    state(
      ST_DRUMMING_IDLE,
      () => this.waitAside(DRUMMED),
      (dt) => this.standAside(dt, skillWords2),
    );
    state(ST_BE_WARNED, () => this.stepAside(skillWords3, ST_BE_WARNED_IDLE));
    state(
      ST_BE_WARNED_IDLE,
      () => this.waitAside(WARNED),
      (dt) => this.standAside(dt, skillWords3),
    );
    state(
      ST_ROLLING,
      () => this.lieDown(),
      (dt) => this.roll(dt),
    );
    state(ST_TO_WARNING, () => this.goGuarding());
    state(
      ST_WARNING,
      () => this.guard(),
      (dt) => this.standGuard(dt),
    );
    state(
      ST_DO_DRUMMING,
      () => this.drum(),
      (dt) => this.walkDrumming(dt),
    );
    // Must come after the registrations above, as the machine starts from one of them.
    FSM.setNextState(ST_FIND_SHELVES);
    return FSM;
  }

  // ——— each frame

  get state(): number {
    return this.FSM?.curState ?? 0;
  }
  private go(state: number): void {
    this.FSM?.setNextState(state);
  }
  /**
   * The state asked for next counts as well. A second call before the next update therefore sees a
   * change that is already on its way.
   */
  private is(...states: number[]): boolean {
    return this.FSM !== null && (states.includes(this.FSM.curState) || states.includes(this.FSM.nextState));
  }

  /**
   * The state machine runs before the walk, so a goal set on entering a state is already followed
   * in the same frame.
   */
  tryUpdate(dt: number): void {
    if (!this.FSM) return;
    this.FSM.update(dt);
    if (this.bWalking) this.goOn(dt);
    this.sortIn();
    this.updateAnimation();
  }
  private updateAnimation(): void {
    const name = MOTIONS[this.state]![this.friendInfo ? 1 : 0];
    if (this.spine!.skeleton.animation === name) return;
    this.play(name);
    // The row gives the playing speed at a moveSpeed of 100: with a ratio of 2 and a moveSpeed of
    // 150 the scale is 1.5 * 2 * NEARER. Animations without a ratio play at 1.
    const ratio = cfg.get_role_move_anim_db(name)?.playRatioEverHundred;
    this.spine!.setTimeScale(ratio ? (this.moveSpeed / 100) * ratio * NEARER : 1);
  }

  /** Shows a feeling in the face; null brings the usual face back. */
  private makeFace(face: 'wow' | 'hurt' | null): void {
    if (face) this.spine?.trySetAttachment('face', face);
    else this.spine?.skeleton.restoreSlot('face');
  }

  /** Walks in a straight line. A new goal replaces the old one. */
  private goTo(x: number, y: number, arrived: () => void): void {
    this.look(x > this.x ? 1 : -1);
    this.targetPos = { x, y };
    this.bWalking = true;
    this.targetFunc = () => {
      // Must precede the callback, which may call goTo again and would otherwise have its walk
      // cancelled here.
      this.bWalking = false;
      arrived();
    };
  }
  private stopWalk(): void {
    // The old goal and its callback stay set but do nothing, because tryUpdate calls goOn only
    // while bWalking is true.
    this.bWalking = false;
  }

  /** Says one of the lines every few seconds. */
  private sayNowAndThen(words: readonly string[], dt: number): void {
    this.passedWordTime += dt;
    if (this.passedWordTime < WORDS.every) return;
    this.passedWordTime = 0;
    this.sayOne(words);
  }
  private sayOne(words: readonly string[]): void {
    this.showDialogue(randomOne(words) ?? '', WORDS.last);
  }
  showDialogue(text: string, duration = 0): void {
    this.speaking.say(text || '没有找到对话!', duration);
  }
  private closePaopao(): void {
    this.speaking.hush();
  }

  // ——— a place at a rack

  private giveUpPlace(): void {
    // Frees the place for others in the controller; clearing only the local copy would leave it
    // occupied.
    this.gameController.cancelLocation(this.roleId);
    this.bookedshelvesInfo = null;
  }
  /**
   * Returns false if the controller refuses, and leaves bookedshelvesInfo as it was.
   */
  private book(shelvesId: number): boolean {
    const { gameController: sale, roleId } = this;
    const bBooked = sale.bookingLocation(roleId, shelvesId);
    if (bBooked) this.bookedshelvesInfo = sale.getBookedshelvesId(roleId);
    return bBooked;
  }
  private look4Shelves(dt: number, words: readonly string[]): void {
    // The booking is checked before the search, so a place booked further down leads to ST_RUN one
    // frame later. A booking made by tryToReplenishShelves is picked up here too.
    if (this.gameController.getBookedshelvesId(this.roleId)) {
      this.go(ST_RUN);
      return;
    }
    this.untilLook -= dt;
    if (this.untilLook <= 0) this.findShelves();
    this.sayNowAndThen(words, dt);
  }
  private findShelves(): void {
    this.untilLook = LOOKS_ROUND;
    const shelvesId = this.gameController.findShelvesId(this.roleId);
    if (shelvesId !== undefined) this.book(shelvesId);
  }
  private goToRack(): void {
    this.closePaopao();
    // After a search the local copy is normally set; otherwise the controller's booking is
    // adopted, and without either the search starts again.
    const booked = this.bookedshelvesInfo ?? this.gameController.getBookedshelvesId(this.roleId);
    this.bookedshelvesInfo = booked;
    if (!booked) {
      this.go(ST_FIND_SHELVES);
      return;
    }
    const place = this.gameController.placeOf(booked);
    this.goTo(place.x, place.y, () => {
      // Even places face left and odd ones right: place 2 gives -1, place 3 gives 1.
      this.look(booked.bookedshelvesPosIndex % 2 === 0 ? -1 : 1);
      this.go(ST_TAKE);
    });
  }

  private tryTakeGoods(dt: number): void {
    const { gameController: sale, bookedshelvesInfo: booked } = this;
    if (!booked) {
      this.go(ST_FIND_SHELVES);
      return;
    }
    this.passedTakeTime += dt;
    if (this.passedTakeTime < sale.baseConfig.npcTakeInterval) return;
    // Reset before the rack is checked, so somebody who meets a rack being filled waits a whole
    // interval before trying again.
    this.passedTakeTime = 0;
    const rack = sale.getShelves(booked.bookedshelvesId);
    // The place stays booked while the boss fills the rack, so the shopper goes on taking there
    // afterwards.
    if (rack.bInPut) return;
    const field = rack.getHaveAmountRandomIndex();
    // Undefined means that no field has any units left.
    if (field === undefined) {
      this.giveUpPlace();
      this.go(ST_FIND_SHELVES);
      return;
    }
    const itemId = rack.takeItem(field);
    this.addBuyedItem(itemId);
    sale.flyUnit(itemId, rack.getItemIcon(field), { x: this.x, y: this.y + 38 });
  }
  private addBuyedItem(itemId: number): void {
    this.buyedItemInfo[itemId] = (this.buyedItemInfo[itemId] ?? 0) + 1;
    // Only helpers' goods are reported to the controller; a shopper's count stays in this object.
    if (this.friendInfo) this.gameController.keepTeam();
  }

  /** Called when a rack gets fresh goods. The shopper goes there if it has a free place, and nothing else keeps them busy. */
  tryToReplenishShelves(shelvesId: number): void {
    if (this.gameController.isPosFull(shelvesId) || !this.is(ST_FIND_SHELVES, ST_RUN, ST_TAKE)) return;
    const bSearching = this.state === ST_FIND_SHELVES;
    // Counts the units of all six fields. With 201 on the refilled rack a taking shopper stays
    // put; with 200 they may change over.
    if (this.state === ST_TAKE && this.gameController.getShelves(shelvesId).getItemAmount() > PLENTY_OF_UNITS) return;
    this.giveUpPlace();
    this.book(shelvesId);
    // Somebody who is searching needs no restart, as look4Shelves finds the new booking in its
    // next update.
    if (bSearching) return;
    // Without this the old walk would go on, and its arrival would start ST_TAKE at the wrong
    // place. Passing through ST_FIND_SHELVES leads to the new booking, or to a fresh search if
    // booking failed.
    this.stopWalk();
    this.go(ST_FIND_SHELVES);
  }

  // ——— reactions to the skills of others; helpers are immune

  /** Sends the shopper to watch somebody on the floor. */
  goWatching(roller: Roller, watchPos: { deltaX: number; deltaY: number }): void {
    this.giveUpPlace();
    this.watched = roller;
    this.watchPos = watchPos;
    this.go(ST_TO_WATCH);
  }
  /** Whether this shopper would leave a rack to watch somebody. Helpers never do. */
  isCurious(): boolean {
    // Shoppers who stand aside after a warning still count as curious; those driven off by a drum
    // don't.
    return !this.friendInfo && this.FSM !== null && !this.is(ST_BE_DRUMMING, ST_DRUMMING_IDLE, ST_TO_WATCH, ST_WATCH);
  }
  private goGaping(words: readonly string[]): void {
    const { x, y } = this.watched!.node;
    this.makeFace('wow');
    this.sayOne(words);
    // The height is held between ROOM.bottom and ROOM.top, so an offset can't send a watcher out
    // of the room.
    this.goTo(x + this.watchPos.deltaX, Math.max(ROOM.bottom, Math.min(ROOM.top, y + this.watchPos.deltaY)), () => {
      this.look(this.x > x ? -1 : 1);
      this.go(ST_WATCH);
    });
  }
  private gape(dt: number, words: readonly string[]): void {
    this.sayNowAndThen(words, dt);
    // Watching has no time limit of its own; it lasts as long as the watched person is rolling.
    if (this.watched?.isInRolling()) return;
    this.closePaopao();
    this.go(ST_FIND_SHELVES);
  }

  tryBeDrumming({ x, y }: Point): void {
    // The drummer calls this in each frame. Without the state check a shopper in range would be
    // sent back again and again.
    if (this.friendInfo || !this.FSM || this.is(ST_BE_DRUMMING, ST_DRUMMING_IDLE)) return;
    // A shopper 100 across and 150 down is about 180 away and leaves; at 160 and 150 it is about
    // 219, and they stay.
    if (Math.hypot(x - this.x, y - this.y) > DRUM_RANGE) return;
    this.giveUpPlace();
    this.go(ST_BE_DRUMMING);
  }
  tryBeWarn(shelvesId: number): void {
    // The booking decides, not the position, so a shopper still on the way to the rack is turned
    // back too. Giving up the place also keeps the next frame's call from matching.
    if (this.friendInfo || this.bookedshelvesInfo?.bookedshelvesId !== shelvesId || this.is(ST_BE_WARNED, ST_BE_WARNED_IDLE)) return;
    this.giveUpPlace();
    this.go(ST_BE_WARNED);
  }
  /** Steps back down the aisle, as far as there is room. */
  private stepAside(words: readonly string[], then: number): void {
    this.makeFace('hurt');
    this.sayOne(words);
    // Near the lower edge the step gets shorter: 40 above ROOM.bottom, the shopper moves 40
    // instead of 100.
    this.goTo(this.x, Math.max(ROOM.bottom, this.y - ASIDE), () => {
      this.look(this.gameController.bigFlashSaleRoleController.node.x > this.x ? 1 : -1);
      this.go(then);
    });
  }
  private waitAside(seconds: number): void {
    this.restIdleTime = seconds;
  }
  private standAside(dt: number, words: readonly string[]): void {
    this.sayNowAndThen(words, dt);
    this.restIdleTime -= dt;
    if (this.restIdleTime > 0) return;
    this.closePaopao();
    this.go(ST_FIND_SHELVES);
  }

  // ——— helpers' skills

  useSkill(accountId: string): void {
    // Each person gets the account id and reacts only to their own; without a skill row nothing
    // happens.
    if (!this.skillConfig || this.friendInfo?.accountId !== accountId) return;
    // Stops a walk to a rack whose arrival would otherwise replace the skill's state with ST_TAKE.
    this.stopWalk();
    this.giveUpPlace();
    const { id } = this.skillConfig;
    // Any skill id other than rolling and drumming leads to guarding.
    this.go(id === SKILL.rolling ? ST_ROLLING : id === SKILL.drumming ? ST_DO_DRUMMING : ST_TO_WARNING);
  }
  private get words(): readonly string[] {
    return this.skillConfig?.words ?? [];
  }

  isInRolling(): boolean {
    return this.is(ST_ROLLING);
  }
  private lieDown(): void {
    // skillConfig is set here, because ST_ROLLING is entered only through useSkill, which checks
    // it. The same holds for guard and drum.
    this.restRollingTime = this.skillConfig!.duration;
    this.speaking.head = ON_FLOOR;
    this.sayOne(this.words);
    this.gameController.startRolling(this);
  }
  private roll(dt: number): void {
    this.sayNowAndThen(this.words, dt);
    this.restRollingTime -= dt;
    if (this.restRollingTime > 0) return;
    this.closePaopao();
    // Undoes the change from lieDown, so that later lines appear at standing height again.
    this.speaking.head = STANDING;
    this.go(ST_FIND_SHELVES);
  }

  /** Goes to guard the rack nearest to the player. */
  private goGuarding(): void {
    // Chosen by the player's x at the moment the helper sets off; it isn't corrected if the player
    // moves on.
    const rack = this.gameController.nearestToGuard(this.gameController.bigFlashSaleRoleController.node.x);
    this.targetShelves = rack;
    if (!rack) {
      this.go(ST_FIND_SHELVES);
      return;
    }
    const { x, y } = rack.node;
    this.goTo(x + GUARDS.x, y + GUARDS.y, () => this.go(ST_WARNING));
  }
  private guard(): void {
    // The helper stands 170 to the right of the rack, so facing left means facing it.
    this.look(-1);
    this.sayOne(this.words);
    this.restWarningTime = this.skillConfig!.duration;
    // The rack counts down its own line, so the line doesn't depend on the helper staying here.
    this.targetShelves?.showWarningLine();
    this.targetShelves = null;
  }
  private standGuard(dt: number): void {
    this.sayNowAndThen(this.words, dt);
    this.restWarningTime -= dt;
    if (this.restWarningTime <= 0) this.go(ST_FIND_SHELVES);
  }

  private drum(): void {
    this.bInDrumming = true;
    // Drops a rack left over from an earlier skill, so that walkDrumming picks a goal in its first
    // update.
    this.targetShelves = null;
    this.restDrummingTime = this.skillConfig!.duration;
    this.sayOne(this.words);
  }
  /** Walks from rack to rack with the drum. */
  private walkDrumming(dt: number): void {
    this.sayNowAndThen(this.words, dt);
    if (!this.targetShelves) {
      // The pick is random, so the same rack may come up twice in a row.
      const rack = randomOne(this.gameController.shelves)!;
      this.targetShelves = rack;
      this.goTo(rack.node.x, rack.node.y - DRUMS_BELOW, () => {
        // Arriving only clears the goal; the next update chooses the following rack.
        this.targetShelves = null;
      });
    }
    this.tryEndDrumming(dt);
  }
  private tryEndDrumming(dt: number): void {
    if (!this.bInDrumming) return;
    this.restDrummingTime -= dt;
    // Measured from the drummer's current position in each frame, so the drum clears a path along
    // the whole walk.
    this.gameController.tryDrummingNpc(this.position);
    if (this.restDrummingTime > 0) return;
    this.bInDrumming = false;
    // Time usually runs out between two racks, and the drummer must not keep walking while
    // searching.
    this.stopWalk();
    this.go(ST_FIND_SHELVES);
  }
}
