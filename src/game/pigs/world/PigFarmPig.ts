/*
 * Draws a farm pig on the map and moves it from goal to goal. Each frame `update` picks one
 * branch: dead, at a meal, held by the boar's visit, or walking and then resting. `send` sets a
 * goal, `go` walks there, and `stay` counts down a rest that ends in `stroll`, which chooses the
 * next goal. `updateLazy` fetches the record again, hides or shows the pig and redraws its signs.
 * Messages interrupt this loop by changing the state, the goal or the timers. The pigs are
 * registered in `world.allPig`, through which other actors find them.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point, Rect } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { Animal } from '@/world/actors/Animal';
import { besideRole, farFromRole } from '@/world/actors/Following';
import { MAP_SCALE } from '@/world/actors/NPCBase';
import { PathWalk } from '@/world/actors/PathWalk';
import { GameController } from '@/world/control/GameController';
import { populate, spawnOn } from '@/world/control/population';
import { GARBAGE_TYPE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND } from '@/zvframework/sounds';
import { pDistance } from '@/zvframework/tools/geometry';
import { random, randomFloat, randomOne } from '@/zvframework/tools/random';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { PIG_BEHAVIOR_STATE, PIG_ESTRUS_STATE, PIG_STAGE } from '../codes';
import { markOf, traitOf } from '../names';
import type { PigInfo } from '../record';
import type { PigFarmWildBoarPig } from './PigFarmWildBoarPig';

/**
 * `bHide` makes `updateLazy` keep the pig invisible, and `bChildBorn` suspends `update` while a
 * tween moves the newborn.
 */
export const PIG_FARM_PIG_STATE = { none: 0, bChildBorn: 1, bHide: 2, bRandomMoveOver: 3 } as const;
type State = (typeof PIG_FARM_PIG_STATE)[keyof typeof PIG_FARM_PIG_STATE];
const { none, bChildBorn, bHide, bRandomMoveOver } = PIG_FARM_PIG_STATE;

/** Drawn size and touch area by stage. */
const SIZES = [0.82, 1.22, 1.6, 1.6, 1.6] as const;
/**
 * Indexed by the record's stage, as `SIZES` is. Both lookups assert that an entry exists, so a new
 * stage needs a row in both.
 */
const TOUCH = [
  [70, 44],
  [110, 70],
  [150, 77],
  [150, 80],
  [150, 80],
] as const;
/**
 * The comparison is strict: a pig at exactly 0.3 is not yet hungry.
 */
const HUNGRY = 0.3;
const SPEED = { walk: 46, run: 190 } as const;
/** Seconds of rest at a place. */
const STAY = [4, 13] as const;
/** The ground on which the pigs stroll. */
const GROUND: Rect = { x: 11_260, y: -700, width: 1180, height: 380 };
/** Seconds for which a pig is offended after being chased away. */
const OFFENDED = 14;
/** Height of a newborn's jump. */
const JUMP = 150;
/** Motions during a rest. Each pig has two of them. */
const PASTIMES = ['roll', 'wash', 'eat', 'happy', 'proud', 'angry'] as const;

/**
 * Here x and y are the centre of the area. With x 500 and width 100, points between 450 and 550
 * match, the edges excluded.
 */
const hasCentre = ({ x, y, width, height }: Rect, point: Readonly<Point>): boolean =>
  Math.abs(point.x - x) < width / 2 && Math.abs(point.y - y) < height / 2;
/**
 * Gives an empty list when the map has no decoration of that name, so `groundOf` can yield
 * undefined.
 */
const groundsOf = (name: string) => Object.values(game.mgrGame.decorateDatas[game.mgrGame.mapId]?.[name] ?? {});
const groundOf = (name: string) => groundsOf(name)[0];

/** One of the player's pigs on the map. It follows its record, strolls about, comes to the gong, and runs from the broom. */
export class PigFarmPig extends Animal {
  /**
   * Replaced on every `updateLazy`, so don't keep a copy of it across frames.
   */
  info!: PigInfo;
  /** Extra distance that keeps pigs apart in a crowd. */
  space = 0;
  /**
   * Set when the boar is created and cleared by the boar before it leaves. Meanwhile the pig
   * stands still, unless it is dead or at a meal.
   */
  targetWildBoarPig: PigFarmWildBoarPig | null = null;
  private readonly way = new PathWalk();
  /**
   * Null means that there is nowhere to go, which `go` reports as having arrived.
   */
  private goal: Point | null = null;
  private bHurry = false;
  /**
   * Seconds left of the current rest. At zero or below, `stay` begins a new one.
   */
  private idleFor = 0;
  /**
   * Counts on below zero; `stay` looks only at whether it is positive.
   */
  private offendedFor = 0;
  private pigState: State = none;
  /**
   * Stage for which the sizes were last applied; -1 matches no stage.
   */
  private _curTouchStage = -1;
  private nodeTouch: Node | null = null;
  private nodeZZZ: Node | null = null;
  private nodeFind: Node | null = null;
  private mark = '';
  private bResting = false;
  private bBathing = false;
  /** Uuid of a find at its feet; 0 for none. */
  private find = 0;

  // ——— identity

  get pigDbData() {
    return game.mgrPig.getPigDbData(this.info.pigId)!;
  }
  override loadBaseData(): void {
    super.loadBaseData();
    this.info = game.mgrPig.getPigByUid(this.id)!;
    this.setContentSize(130, 80);
    // Ranges from 0 to 100 in steps of 20; id 8 gives 40.
    this.space = (this.id % 6) * 20;
    // A stored place wins. Otherwise the pig starts near the sign, spread by its traits: a first
    // trait of 8 puts it 132 to the right. That place is stored at once, so the next load finds
    // it.
    const kept = game.mgrGame.getNpcState(this.name, this.id);
    const sign = game.mgrGame.getNpcPos('PigFarmSign');
    const { x, y } = kept ?? { x: sign.x + 44 * (traitOf(this.id, 6, 11) - 5), y: sign.y - 20 - 16 * traitOf(this.id, 8, 7) };
    Object.assign(this, { x, y });
    if (!kept) this.keepPlace();
    // Messages reach every listening pig, so those meant for one pig are filtered by uid. The
    // broom and the gong address all pigs, and their handlers decide who reacts.
    MsgHandler.registerListeners(this, {
      [MESSAGE.MSG_PIG_HIDE]: (uids) => uids.includes(this.id) && this.turn(bHide),
      [MESSAGE.MSG_PIG_INIT_BORN]: (birth) => birth.uid === this.id && this.onMsgPigInitBorn(birth.childUids),
      MSG_PIG_CHILD_BORN_ANI: (jump) => jump.uid === this.id && this.onMsgPigChildBornAni(jump),
      MSG_PIG_DESTROY: (uid) => uid === this.id && this.onMsgPigDestroy(),
      [MESSAGE.MSG_PIG_DIRVE_AWAY]: () => this.onMsgPigDriveAway(),
      MSG_PIG_AGGREGATE: () => this.onMsgPigAggregate(),
    });
  }
  protected override get figure(): string {
    return this.pigDbData.spineId;
  }
  protected override get size(): number {
    return SIZES[this.info.stage]!;
  }
  override loadRes(): void {
    super.loadRes();
    const node = this.resNode!;
    // The low anchor puts most of the touch area above the pig's feet.
    this.nodeTouch = node.addChild(new Node('touch').setAnchorPoint(0.5, 0.1), 1);
    this.nodeZZZ = node.addChild(new Node('zzz'), 2).setPosition(30, 56);
    this.nodeZZZ.addComponent(Sprite).loadSpriteFrame('game/pigs/zzz');
    this.nodeFind = node.addChild(new Node('find'), 2).setPosition(0, 92 * this.size);
    this.nodeFind.scale = 0.45;
    for (const sign of [this.nodeZZZ, this.nodeFind]) sign.active = false;
    registerTouchHandler(this.nodeTouch, () => this.greet());
    // Makes the next `updateState` size the new touch node and spine, even if the stage has not
    // changed.
    this._curTouchStage = -1;
  }
  /** Called when the player touches the pig: it grunts, and hands over its find or shows its card. */
  private greet(): void {
    if (this.opacity === 0) return;
    // The trait depends on the id, so a pig keeps the same voice here and in its hungry cry.
    game.mgrSound.play(SOUND.oinks[traitOf(this.id, 4, SOUND.oinks.length)]!);
    if (this.find) this.handOver();
    else game.mgrDirector.openDialog('vPigDetailDialog', { uid: this.id });
  }
  private turn(state: State): void {
    this.pigState = state;
  }
  /**
   * Reads the stored state and param first and writes them back, so that saving a position doesn't
   * wipe them.
   */
  private keepPlace(): void {
    const { state = 0, param = 0 } = game.mgrGame.getNpcState(this.name, this.id) ?? {};
    game.mgrGame.setNpcState(this.name, this.id, this.x, this.y, state, param);
  }

  // ——— moving

  override get moveSpeed(): number {
    // Each pig has a slightly different speed.
    return (this.bHurry ? SPEED.run : SPEED.walk) * (0.85 + traitOf(this.id, 2, 7) * 0.05);
  }
  override playMoveAnim(): void {
    this.act(game.mgrPig.getPigAnim(this.bHurry ? 'run' : 'walk', this.info.stage));
    this.resNode?.spine?.setTimeScale(this.bHurry ? 1.3 : 0.9);
  }
  /**
   * Replaces any current trip and restarts the path. A null goal leaves the pig where it is, and
   * the next `go` reports arrival.
   */
  private send(to: Point | null, bHurry: boolean): void {
    this.goal = to;
    this.bHurry = bHurry;
    this.way.begin();
    this.bResting = false;
    this.bBathing = false;
    if (to && bHurry) this.raiseDust();
  }
  private raiseDust(): void {
    const { resNode, x, y, zIndex } = this;
    // The puff is added beside the pig's node, not inside it, so it stays where the run began.
    const dust = resNode?.parent?.addChild(picture('game/pigs/puff'), zIndex).setPosition(x, y + 8);
    if (!dust) return;
    dust.scale = 0.4;
    tween(dust)
      .to(0.6, { scale: 1.3, opacity: 0, y: y + 26 }, ease.quadOut)
      .removeSelf()
      .start();
  }
  /** Moves the pig towards its goal. Returns whether it has arrived, or has no goal. */
  private go(dt: number): boolean {
    if (!this.goal) return true;
    // Any result other than 'walking' ends the trip, and the caller can go on in the same frame.
    if (this.way.step(this, this.goal, dt) === 'walking') return false;
    this.goal = null;
    return true;
  }

  // ——— behaviour

  override update(dt: number): void {
    // A hidden pig stands still and its timers stop too. During the birth jump the tween owns the
    // position, and walking would fight with it.
    if (this.opacity === 0 || this.pigState === bChildBorn || !this.isVailed()) return;
    const { info } = this;
    this.offendedFor -= dt;
    // The order sets the priority: death comes before meals, and meals before the boar's visit.
    if (info.stage === PIG_STAGE.dead) this.act('die_idle');
    else if (info.state === PIG_BEHAVIOR_STATE.eatBreakfast || info.state === PIG_BEHAVIOR_STATE.eatDinner) this.dine(dt);
    else if (this.targetWildBoarPig) this.act('idle');
    else if (this.go(dt)) this.stay(dt);
  }
  /** Runs to its place at the trough; a pig without one waits behind the others. */
  private dine(dt: number): void {
    const { eatTroughIdx: seat, stage } = this.info;
    const { mgrPig, mgrGame } = game;
    const trough = mgrGame.getNpcPos('PigFarmThough');
    // Example without a seat: id 9 is odd and has a space of 60, so it waits 190 + 30 = 220 to the
    // right of the trough and 20 + 18 = 38 below it.
    const place =
      seat >= 0
        ? mgrPig.getTroughIdxPos(seat, stage as 0)
        : { x: trough.x + (this.id % 2 ? 190 : -190) + this.space / 2, y: trough.y - 20 - (this.id % 8) * 18 };
    if (pDistance(place, this) > 3) {
      // Sends the pig again only when the goal differs from its place. Without this test the path
      // would restart and dust would rise on every frame of the run.
      if (!this.goal || pDistance(place, this.goal) > 3) this.send(place, true);
      if (!this.go(dt)) return;
    }
    this.forward(trough.x - this.x);
    this.act(seat >= 0 ? 'eat' : 'hungry');
    // Makes `stay` begin a fresh rest once the meal is over.
    this.idleFor = 0;
  }
  /**
   * Begins a rest when the timer has run out, counts it down, and strolls off when it ends. A
   * normal rest lasts 4 to 13 seconds, one with a find 16 to 52.
   */
  private stay(dt: number): void {
    if (this.idleFor <= 0) {
      this.turn(bRandomMoveOver);
      this.lieDown();
      // A pig with a find waits longer, so that the player can take it.
      this.idleFor = randomFloat(...STAY) * (this.find ? 4 : 1);
    }
    this.idleFor -= dt;
    if (this.idleFor <= 0) {
      this.stroll();
      return;
    }
    // The first match wins: a find hides sulking, sulking hides hunger, and hunger keeps a pig
    // from sleeping or bathing.
    const { estrusState, stage } = this.info;
    if (this.find) this.act('proud');
    else if (this.offendedFor > 0) this.act('sad');
    else if (this.isHungry) this.act('hungry');
    else if (estrusState === PIG_ESTRUS_STATE.estrus && stage === PIG_STAGE.adult) this.act('love');
    else if (this.bResting) this.act('sleep');
    else if (this.bBathing) this.act('roll');
    else this.passTime(dt, 'idle', this.pastimes);
  }
  private get isHungry(): boolean {
    return this.info.full < HUNGRY;
  }
  /** Notes whether the pig rests under the oaks or in a puddle. */
  private lieDown(): void {
    // Checked once at the start of a rest; `send` clears both flags when the pig leaves.
    const oaks = groundOf('PigFarmAreaPlay3');
    this.bResting = oaks !== undefined && hasCentre(oaks, this);
    this.bBathing = groundsOf('PigFarmPuddle').some((puddle) => hasCentre(puddle, this));
  }
  private get pastimes(): readonly string[] {
    // The two draws are independent, so a pig may get the same pastime twice.
    return [PASTIMES[traitOf(this.id, 3, PASTIMES.length)]!, PASTIMES[traitOf(this.id, 5, PASTIMES.length)]!];
  }

  /** Chooses the next goal: grass or a find, the oaks, a puddle, or any place on the ground. */
  private stroll(): void {
    this.turn(none);
    // A find that the player didn't take is merely forgotten here; it is not collected.
    this.find = 0;
    const treat = this.smell();
    if (treat) {
      this.send({ x: treat.x, y: treat.y }, false);
      // The find is remembered by uuid until `handOver` collects it. Other fodder is collected at
      // the moment of choice, before the pig sets off.
      this.find = treat.type === GARBAGE_TYPE.pigHeiSongLu ? treat.uuid : 0;
      if (!this.find) game.mgrGarbage.collect(treat.uuid);
      return;
    }
    // With both ends of `random` included, a third of the strolls lead to the oaks, a sixth (2/3 ×
    // 1/4) to a puddle, and the other half to the open ground. A missing area also falls back to
    // the ground.
    const bed = random(1, 3) === 1 ? groundOf('PigFarmAreaPlay3') : random(1, 4) === 1 && randomOne(groundsOf('PigFarmPuddle'));
    // A decoration's x and y are its centre, so its lower corner is put in their place. `GROUND`
    // already starts at its corner: x runs from 11260 to 12440, y from -700 to -320.
    const { x, y, width, height } = bed ? { ...bed, x: bed.xMin, y: bed.yMin } : GROUND;
    const to = { x: randomFloat(x, x + width), y: randomFloat(y, y + height) };
    // When the spot can't be walked on, the pig stays and begins another rest on the next frame.
    this.send(game.mgrGame.isWalkable(to) ? to : null, false);
  }
  private smell() {
    // Three of four strolls ignore fodder, and piglets ignore it altogether.
    if (random(1, 4) > 1 || this.info.stage === PIG_STAGE.child) return undefined;
    const fodder: readonly number[] = [GARBAGE_TYPE.pigGrass, GARBAGE_TYPE.pigHeiSongLu];
    return randomOne(Object.values(game.mgrGarbage.garbages).filter(({ type }) => fodder.includes(type)));
  }
  private handOver(): void {
    const treat = game.mgrGarbage.getGarbageInfo(this.find);
    // Cleared before anything is given, so a second touch opens the card instead of paying twice.
    this.find = 0;
    // Nothing is given when the find has gone from the map or the pig is still on its way.
    if (!treat || this.goal) return;
    game.mgrGarbage.collect(treat.uuid);
    const { itemId, amount } = treat;
    game.mgrBag.addItemAmount(itemId, amount, '');
    game.mgrTip.addGotItemsTip([{ itemId, amount }], game.mgrStall.dealerFor(itemId));
    // Cuts the long wait with a find to 4 seconds.
    this.idleFor = STAY[0];
  }

  // ——— look

  override updateLazy(): void {
    const info = game.mgrPig.getPigByUid(this.id);
    // A record that has vanished removes the actor too, even if no destroy message came.
    if (!info) {
      this.onMsgPigDestroy();
      return;
    }
    this.info = info;
    const bAway = info.state === PIG_BEHAVIOR_STATE.rest || this.pigState === bHide || game.mgrPig.isPigInHeartHouse(this.id);
    this.opacity = bAway ? 0 : 255;
    if (this.nodeTouch) this.nodeTouch.active = !bAway;
    if (bAway) return;
    // A position in mid-jump must not be stored, or the pig would later be loaded there.
    if (this.pigState !== bChildBorn) this.keepPlace();
    this.updateState();
  }
  private updateState(): void {
    const spine = this.resNode?.spine;
    // Without a spine nothing is noted as applied, so a later `updateLazy` does the whole work.
    if (!spine) return;
    const { stage, estrusState } = this.info;
    if (stage !== this._curTouchStage) {
      this._curTouchStage = stage;
      const [width, height] = TOUCH[stage]!;
      this.nodeTouch?.setContentSize(width, height);
      const size = MAP_SCALE * this.size;
      spine.scaleY = size;
      // Keeps the direction the pig faces: a negative scale stays negative. The `|| 1` covers
      // zero, whose sign would flatten the pig to nothing.
      spine.scaleX = Math.sign(spine.scaleX || 1) * size;
      spine.trySetAttachment('mark', markOf(this.id));
    }
    // Signs for hunger and for a willing sow; both can be shown at the same time.
    const mark = `${this.isHungry ? 'bowl' : ''}+${estrusState === PIG_ESTRUS_STATE.estrus ? 'hearts' : ''}`;
    // Both signs are compared as one string, such as "bowl+hearts" or "bowl+", so attachments are
    // set only when one of them changes.
    if (mark !== this.mark) {
      this.mark = mark;
      const [bowl, hearts] = mark.split('+');
      spine.trySetAttachment('bowl', bowl!);
      spine.trySetAttachment('hearts', hearts!);
    }
    this.showFind();
    this.nodeZZZ!.active = this.info.state === PIG_BEHAVIOR_STATE.free && this.bResting && !this.isHungry;
    if (this.isHungry && farFromRole(this) < 400) this.cry(SOUND.oinks[traitOf(this.id, 4, SOUND.oinks.length)]!);
  }
  /** Shows the find above the pig. */
  private showFind(): void {
    // Shown only after arrival, because a goal means that the pig is still walking to it.
    const treat = this.find && !this.goal ? game.mgrGarbage.getGarbageInfo(this.find) : undefined;
    const node = this.nodeFind!;
    // The icon is loaded when the sign appears, not on each refresh while it is visible.
    if (treat && !node.active)
      (node.getComponent(Sprite) ?? node.addComponent(Sprite)).loadSpriteFrameAdaptDouble(cfg.get_item_template_db(treat.itemId)!.icon);
    node.active = treat !== undefined;
  }

  // ——— births

  /** Lets the sow climb off the truck. */
  climbDown({ x, y }: Point): void {
    // Ends `bHide`; otherwise the next `updateLazy` would make her invisible again.
    this.turn(none);
    this.opacity = 255;
    this.setPosition(x, y);
    this.forward(1);
    this.send({ x: x - 40, y: y + 90 }, false);
  }

  private onMsgPigInitBorn(childUids: readonly number[]): void {
    this.turn(none);
    this.opacity = 255;
    this.doBornPigs([...childUids]);
  }
  /** Lets the piglets jump out one after the other. */
  private doBornPigs(uids: number[]): void {
    // The piglets jump to the side opposite to the sign of the sow's horizontal scale.
    const side = (this.resNode?.spine?.scaleX ?? 1) < 0 ? 1 : -1;
    // Three piglets jump after 0.5, 0.9 and 1.3 seconds.
    for (const [i, uid] of uids.entries())
      GameController.ins?.after(0.5 + i * 0.4, () => {
        // Worked out when the timer fires, so it follows the sow if she has moved since. A blocked
        // landing is replaced by her own position.
        const landing = { x: this.x + side * random(200, 280), y: this.y + random(-60, 30) };
        const end = game.mgrGame.isWalkable(landing) ? landing : this.position;
        const jump: Jump = { uid, beginX: this.x + side * 60, beginY: this.y + 50, endX: end.x, endY: end.y };
        // Received by the piglet with this uid, which runs the jump itself.
        MsgHandler.sendMsg('MSG_PIG_CHILD_BORN_ANI', jump);
      });
  }
  private onMsgPigChildBornAni({ beginX, beginY, endX, endY }: Jump): void {
    this.turn(bChildBorn);
    this.opacity = 255;
    this.setPosition(beginX, beginY);
    this.scale = 0.1;
    this.act('happy');
    game.mgrSound.play(SOUND.squeal);
    tween(this)
      .over(0.45, (part) => {
        // A straight line plus a parabola: the extra height is 0 at both ends, 112.5 after a
        // quarter and 150 halfway.
        this.setPosition(beginX + (endX - beginX) * part, beginY + (endY - beginY) * part + 4 * JUMP * part * (1 - part));
        this.scale = 0.1 + 0.9 * part;
      })
      .call(() => {
        // Gives control back to `update`. The timer then keeps the piglet near its landing place
        // for 4 seconds.
        this.turn(none);
        this.idleFor = STAY[0];
      })
      .start();
  }

  // ——— gong and broom

  private get isOut(): boolean {
    return this.opacity > 0 && this.info.state === PIG_BEHAVIOR_STATE.free && this.info.stage !== PIG_STAGE.dead && this.pigState !== bChildBorn;
  }
  private onMsgPigAggregate(): void {
    const role = this.isOut && besideRole(70 + this.space);
    if (!role) return;
    this.find = 0;
    this.offendedFor = 0;
    // 2.4 radians are about 137.5 degrees, so pigs with consecutive ids come to different sides of
    // the player. Id 1, with a space of 20, aims about 59 to the left and 27 up.
    const angle = this.id * 2.4;
    const to = { x: role.x + Math.cos(angle) * (60 + this.space), y: role.y + Math.sin(angle) * (30 + this.space / 2) };
    // Without a free place nearby the goal is null and the pig stays where it is.
    this.send(game.mgrGame.nearestFree(to) ?? null, true);
    // Already set on arrival, so the pig waits there without starting a new rest.
    this.idleFor = randomFloat(...STAY);
  }
  private onMsgPigDriveAway(): void {
    if (!this.isOut || farFromRole(this) > 420) return;
    const to = this.findCanUseDriveAwayPos();
    if (!to) return;
    this.find = 0;
    this.send(to, true);
    // The time runs during the flight too, so a long run leaves less sulking afterwards.
    this.offendedFor = OFFENDED;
    this.cry(SOUND.squeal);
  }
  /** A place away from the player, or on the player's other side when there is no room. */
  findCanUseDriveAwayPos(): Point | undefined {
    const role = GameController.ins?.role;
    if (!role) return undefined;
    // The `|| 1` prevents a division by zero when pig and player stand on the same point.
    const way = pDistance(this, role) || 1;
    const [dx, dy] = [(this.x - role.x) / way, (this.y - role.y) / way];
    // Ten tries lead onward from the pig, then ten to the far side of the player. A pig to the
    // right of the player first tries 200 to 400 further right, then 200 to 400 to the player's
    // left.
    for (const [from, turn] of [
      [this, 1],
      [role, -1],
    ] as const)
      for (let i = 0; i < 10; i++) {
        const far = random(200, 400) * turn;
        const to = { x: from.x + dx * far, y: from.y + dy * far };
        if (game.mgrGame.isWalkable(to)) return to;
      }
    // The caller then leaves the pig alone: it neither runs nor takes offence.
    return undefined;
  }
  private onMsgPigDestroy(): void {
    const world = GameController.ins;
    world?.removeActor(this);
    // Drops the entry as well, so that `pigOnMap` no longer returns a removed actor.
    if (world) delete world.allPig[this.id];
  }
}

/**
 * One piglet's jump, from beside the sow to its landing; the uid is the piglet's.
 */
export interface Jump {
  uid: number;
  beginX: number;
  beginY: number;
  endX: number;
  endY: number;
}

export const pigOnMap = (world: GameController, uid: number): PigFarmPig | undefined => world.allPig[uid] as PigFarmPig | undefined;
/**
 * Adds the actor and its entry in `allPig` together; lookups and removal rely on both.
 */
const bring = (world: GameController, uid: number): PigFarmPig => {
  const pig = world.addActor(new PigFarmPig(`PigFarmPig_${uid}`, uid, world.node));
  world.allPig[uid] = pig;
  return pig;
};
populate('game', (world) => {
  for (const { uid } of Object.values(game.mgrPig.getPigInfos())) bring(world, uid);
});
spawnOn('MSG_PIG_NEW', (world, { uid, x, y }) => void bring(world, uid).setPosition(x, y));
