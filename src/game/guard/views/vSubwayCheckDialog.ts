/*
 * Runs a shift at the subway check. Loading builds the hall, sets up the guard, the intervals and
 * the video listener, and opens the briefing. Each call of work then moves the passengers, derives
 * the door's alarm and the scanner's picture from where they and their bags are, moves the belt
 * and lets new people in. Passengers and props are handed this dialog, whose public methods give
 * them positions, hold their bags and count rewards and fines. Each counted change is also kept in
 * mgrShift, and settle passes the same totals to the result dialog.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import { Mask } from '@/engine/mask';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { picture, show, words } from '@/kit/build';
import { Figure } from '@/kit/figure';
import { color } from '@/kit/style';
import { floatUp } from '@/world/stage/floatUp';
import { at, wallIn } from '@/world/stage/place';
import { Speaking } from '@/world/stage/Speaking';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import type { Spine } from '@/zvframework/Spine';
import { SOUND } from '@/zvframework/sounds';
import { RoundTableProbability, random, randomOne } from '@/zvframework/tools/random';
import { guardShift, SCALE } from '../GuardShift';
import { type SubwayLineType, type SubwaySpecialNpcType, SUBWAY_SPECIAL_NPC_TYPE as special, SUBWAY_LINE_TYPE as way } from '../mgrSubway';
import { pointIn } from '../post/ways';
import { ComSubwayTransportBelt } from '../subway/ComSubwayTransportBelt';
import { BELT, DOOR } from '../subway/hall';
import { orderOfTheDay } from '../subway/orders';
import type { SubwayCheckBox } from '../subway/SubwayCheckBox';
import { SubwayCheckNpc } from '../subway/SubwayCheckNpc';
import type { SubwayCheckNpcBase } from '../subway/SubwayCheckNpcBase';
import { SubwayCheckProp } from '../subway/SubwayCheckProp';
import { specialNpcs } from '../subway/specialNpcs';
import type prefab from './vSubwayCheckDialog.prefab';
import type { SubwayTotals } from './vSubwayOverDialog';

const FLOOR = { left: -500, right: 500, top: -6, bottom: -236 } as const;
const SPEED = 120;
/** Factor of the guard's speed after a video. */
const FASTER = 1.5;
const VIDEO = AD_EVENT_DB_ID.kvideo_add_speed_in_subway;
/** Seconds between two trains. */
const TRAIN = 14;
const SCREEN = { x: 90, y: 170, width: 226, height: 120 } as const;
const BAGS = ['bag1', 'bag2', 'bag3', 'bag4'] as const;
const alarmed = ['响了！快去问！', '嘀了！我听见了！', '别看我，看门！'] as const;

/** The hall of 地铁永兴口: the guard questions passengers at the metal detector. */
export class vSubwayCheckDialog extends guardShift<typeof prefab>() {
  override readonly keptBy = 'mgrSubway';
  generateNpcInterval = 5;
  generateNpcTime = 0;
  generateSpecialNpcInterval = 5;
  generateSpecialNpcTime = 0;
  passSoundTime = 1;
  readonly soundDuration = 1;
  dealNpcCount = 0;
  totalReward = 0;
  totalFine = 0;
  totalWinningAmount = 0;
  private npcPool: string[] = [];
  /**
   * Keyed by NPC id, or by spineId for special passengers with a figure of their own. The key
   * keeps the same figure from being in the hall twice.
   */
  private readonly activingNpc = new Map<string, SubwayCheckNpcBase>();
  /**
   * A special type that waits for the next ordinary passenger, who then appears as this type.
   */
  private nextSpecialType: SubwaySpecialNpcType | null = null;
  private announced: SubwaySpecialNpcType | null = null;
  private readonly boxes = new Set<SubwayCheckBox>();
  private bCanWithBag = true;
  /**
   * Props are added and not taken out again, so the length is the number thrown in this shift,
   * which throwProp holds against throwCount.
   */
  private readonly props: SubwayCheckProp[] = [];
  private belt!: ComSubwayTransportBelt;
  private nodeRed!: Node;
  private nodeGreen!: Node;
  private nodeLight!: Node;
  private inside!: Sprite;
  private chief!: Speaking;
  protected readonly leaves = '确定要退出地铁安检工作吗?';

  /**
   * The hall comes first, because work needs the belt, the door's lights, the screen and the chief
   * that buildPlace creates.
   */
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.buildPlace();
    this.init();
    game.mgrSound.play(SOUND.workBegins);
    game.mgrDirector.openDialog('vSubwayCheckPreDialog');
  }

  // ——— the hall

  private buildPlace(): void {
    const { nodeRoot, nodeTrain, nodeTransportBelt: belt } = this;
    // Places a holder on the floor at x, y and hangs the picture higher by the given offset. The
    // default order is −y, so what stands lower on the screen is drawn in front: y = −150 gives
    // 150. The result is the picture, not its holder.
    const stand = (name: string, x: number, y: number, above: number, order = Math.round(-y)) =>
      at(nodeRoot, x, y, order)
        .addChild(picture(`game/subway/${name}`))
        .setPosition(0, above);
    wallIn(nodeRoot, FLOOR);
    // An order of 400 keeps the pillar in front of people on the floor, where −y reaches 236 at
    // most.
    stand('pillar', -566, -150, 196, 400);
    stand('beltFrame', (BELT.start + BELT.end) / 2, BELT.y, -8, -BELT.y - 20);
    this.buildBelt(belt);
    stand('machine', this.nodeCheckBox.x, BELT.y - 6, 46).scale = 0.8;
    this.buildScreen();
    // The back of the door stands 50 higher than its front, so its order is 50 lower, and a figure
    // in the doorway with an order of −y falls between the two.
    stand('doorBack', DOOR.x, DOOR.y + 24, 96);
    const front = (name: string) => stand(name, DOOR.x, DOOR.y - 26, 124);
    front('doorIdle');
    // Green and red lie exactly over the idle door. refreshCheckDoor shows at most one of them at
    // a time.
    this.nodeGreen = front('doorGreen');
    this.nodeRed = front('doorRed');
    this.nodeLight = stand('rays', DOOR.x - 14, DOOR.y - 26, 229, 300);
    // 360 and 0 degrees look the same, so the reset between two turns can't be seen.
    tween(this.nodeLight).to(5, { angle: 360 }).set({ angle: 0 }).repeat().start();
    // 安站长, who only watches.
    const chief = at(nodeRoot, -300, -2, 2);
    const figure = chief.addComponent(Figure);
    figure.show('StationMaster');
    chief.scaleX = -SCALE;
    chief.scaleY = SCALE;
    // The speech has its own node in nodeWords, because the chief's figure is mirrored by a
    // negative scaleX, which would mirror words attached to it as well.
    this.chief = at(this.nodeWords, -300, -2).addComponent(Speaking);
    const train = nodeTrain.addChild(picture('game/subway/train'));
    train.x = -1200;
    // One round takes 24.2 seconds: 2.6 to arrive, 5 at the platform, 2.6 to leave and 14 of
    // waiting. The jump back to the left happens after the wait, when the train is out at 1300.
    tween(train)
      .to(2.6, { x: 40 })
      .delay(5)
      .to(2.6, { x: 1300 })
      .delay(TRAIN)
      .call(() => void (train.x = -1200))
      .repeat()
      .start();
  }
  private buildBelt(belt: Node): void {
    belt.setAnchorPoint(0, 0.5).setPosition(BELT.start, BELT.y + 8);
    // Two above the order of beltFrame, so that the rubber is drawn on its frame.
    belt.zIndex = -BELT.y - 18;
    belt.addComponent(Mask);
    // Two pieces as long as the belt lie end to end, the second starting one belt length to the
    // left. The mask hides what is outside, so the rubber can move right without leaving a gap.
    const half = (x: number) => {
      const rubber = belt.addChild(picture('game/subway/belt'));
      rubber.setAnchorPoint(0, 0.5).setPosition(x, 0);
      rubber.setContentSize(belt.width, belt.height);
      return rubber;
    };
    this.belt = Object.assign(belt.addComponent(ComSubwayTransportBelt), { belt1: half(0), belt2: half(-belt.width) });
  }
  private buildScreen(): void {
    const frame = at(this.nodeRoot, SCREEN.x, SCREEN.y, -200);
    frame.addChild(picture('game/subway/screen')).setPosition(0, -10);
    const glass = frame.addChild(picture('', { width: SCREEN.width, height: SCREEN.height }));
    // The mask crops the bag's picture at the edge of the glass while refreshCheckBox slides it
    // in.
    glass.addComponent(Mask);
    const bag = glass.addChild(picture('', { width: 190, height: 104 }));
    this.inside = bag.getComponent(Sprite)!;
    bag.active = false;
  }

  private init(): void {
    const { generateNpcInterval, generateSpecialNpcInterval } = game.mgrSubway.baseConfig;
    this.enter({ x: 40, y: -120 });
    this.role.setMoveSpeed(SPEED);
    this.npcPool = Object.keys(cfg.get_subway_check_npc_db_map());
    this.generateNpcInterval = generateNpcInterval;
    this.generateSpecialNpcInterval = generateSpecialNpcInterval;
    // The first passenger needn't wait: the time starts at the interval and exceeds it after one
    // step. Special passengers start from 0 and wait a full interval.
    this.generateNpcTime = this.generateNpcInterval;
    // The briefing shows the first part of the same order, so the type announced there is the one
    // kept here.
    [, this.announced] = orderOfTheDay();
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: (event) => this.onMsgAdvSuc(event) });
    this.buttonSpeed.node.active = game.mgrAd.preCheckCanTriggerAdEvent(VIDEO);
    if (this.buttonSpeed.node.active) game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
  }
  protected get duration(): number {
    return game.mgrSubway.baseConfig.duration;
  }
  protected work(dt: number): void {
    // Loops over a copy, since a passenger's update may call removeNpc. Door and scanner follow
    // after it and so see this step's positions.
    for (const person of [...this.activingNpc.values()]) person.tryUpate(dt);
    this.refreshCheckDoor(dt);
    this.refreshCheckBox();
    this.belt.tryUpdate(dt);
    for (const prop of this.props) prop.tryUpate(dt);
    this.generateNpc(dt);
  }

  // ——— door, belt and screen

  private refreshCheckDoor(dt: number): void {
    this.passSoundTime += dt;
    const { x, width } = this.nodeCheckDoor;
    const within = [...this.activingNpc.values()].filter((one) => one.bCheckDoor && Math.abs(one.x - x) < width / 2);
    const bAlarm = within.some(({ bWarning }) => bWarning);
    // Must be read before nodeRed changes below: the chief speaks when an alarm begins, not in
    // every step while it lasts.
    if (bAlarm && !this.nodeRed.active) this.chief.say(randomOne(alarmed)!, 3);
    this.nodeRed.active = bAlarm;
    this.nodeLight.active = bAlarm;
    this.nodeGreen.active = within.length > 0 && !bAlarm;
    // The time runs on without an alarm too and starts at the full second, so a first alarm sounds
    // at once and a lasting one repeats after more than a second.
    if (!bAlarm || this.passSoundTime <= this.soundDuration) return;
    this.passSoundTime = 0;
    game.mgrSound.play(SOUND.alarm);
  }
  /** Shows the content of the bag in the scanner, until its owner has taken it. */
  private refreshCheckBox(): void {
    const { x, width } = this.nodeCheckBox;
    // Takes the leftmost bag that has passed the machine's left edge, which is the latest to
    // enter. With x = 100 and width = 80 the edge is at 60: of bags at 50, 70 and 150, the one at
    // 70 is shown. A bag beyond the machine stays a candidate until removeBox.
    const seen = [...this.boxes].filter((box) => box.x > x - width / 2).sort((a, b) => a.x - b.x)[0];
    const { node } = this.inside;
    if (!seen) {
      node.active = false;
      return;
    }
    // The node's name records which picture is loaded, so show runs just when the bag changes or
    // the screen was dark.
    if (!node.active || node.name !== seen.inside) {
      node.name = seen.inside;
      node.active = true;
      show(this.inside, seen.inside);
    }
    // Scales the distance from the machine's centre to the screen: a bag at the left edge gives
    // −113, half of 226, and one at or past the centre gives 0, where the picture stays.
    node.x = Math.min(0, (seen.x - x) * (SCREEN.width / width));
  }
  /**
   * The dialog just stores this flag for those who hold the dialog, and takes no decision from it.
   */
  isCanWithBag(): boolean {
    return this.bCanWithBag;
  }
  setCanWithBag(flag: boolean): void {
    this.bCanWithBag = flag;
  }
  addBox(box: SubwayCheckBox): void {
    this.boxes.add(box);
  }
  removeBox(box: SubwayCheckBox): void {
    this.boxes.delete(box);
  }

  // ——— people

  private generateNpc(dt: number): void {
    // Gives undefined when everyone in the pool is in the hall already. It is called anew for the
    // special passenger, so an id that createNpc has just used is left out.
    const free = () => randomOne(this.npcPool.filter((id) => !this.activingNpc.has(id)));
    if (this.generateNpcTime > this.generateNpcInterval) {
      this.generateNpcTime = 0;
      this.createNpc(free());
    } else this.generateNpcTime += dt;
    if (this.generateSpecialNpcTime > this.generateSpecialNpcInterval) {
      this.generateSpecialNpcTime = 0;
      this.createSpecialNpc(free());
    } else this.generateSpecialNpcTime += dt;
  }
  private createNpc(id?: string): void {
    // Returns before the waiting special type is cleared, so that type is kept for the next
    // passenger who can be created.
    if (id === undefined || !cfg.get_subway_check_npc_db(id)) return;
    const { nextSpecialType } = this;
    this.nextSpecialType = null;
    const Passenger = nextSpecialType === null ? SubwayCheckNpc : specialNpcs[nextSpecialType];
    this.activingNpc.set(id, new Passenger(id, this, this.nodeRoot));
  }
  private createSpecialNpc(id?: string): void {
    // These types take their figure from their own row and need no free id, so they can come even
    // when the pool is used up.
    const own = [special.examinee, special.fishmonger, special.beggar];
    const drawn = randomOne<SubwaySpecialNpcType>(id === undefined ? own : Object.values(special))!;
    // The first special passenger is the announced one.
    const type = id === undefined ? drawn : (this.announced ?? drawn);
    this.announced = null;
    // These two appear as ordinary passengers with a special class, so nothing is created now. The
    // next createNpc picks up the type and gives it an id.
    if (type === special.petMan || type === special.skater) this.nextSpecialType = type;
    else {
      // ignoreMan borrows an ordinary id, others use the spineId of their row. Without a key, or
      // with one still in the hall, nobody comes this time.
      const key = type === special.ignoreMan ? id : cfg.get_subway_check_npc_special_type_db(type)?.spineId;
      if (key !== undefined && !this.activingNpc.has(key)) this.activingNpc.set(key, new specialNpcs[type](key, this, this.nodeRoot));
    }
  }
  removeNpc(id: string): void {
    this.activingNpc.delete(id);
  }

  /**
   * The holder hangs 40 above the floor and the spoon jumps down by 40, while the order is taken
   * from the landing place: from y = −120 it starts at −80, lands at −120 and has order 120. At
   * the end the holder is destroyed along with the spoon.
   */
  dropSpoon({ x, y }: Point): void {
    const spoon = at(this.nodeRoot, x, y + 40, Math.round(-y)).addChild(picture('game/subway/spoon'));
    spoon.angle = random(0, 360);
    tween(spoon)
      .jump(0.5, { x: random(-50, 50), y: -40 }, 40)
      .delay(3)
      .to(0.4, { opacity: 0 })
      .call(() => spoon.parent?.destroy())
      .start();
  }

  // ——— positions and objects

  getStartPos(line: SubwayLineType): Point {
    return { [way.normal]: this.nodeStartPos, [way.pushIn]: this.nodeStartPos2, [way.abnormal]: this.nodeStartPos3 }[line].position;
  }
  getDoorPos(line: SubwayLineType): Point {
    return { [way.normal]: this.nodeDoorPos, [way.pushIn]: this.nodeDoorPos2, [way.abnormal]: this.nodeDoorPos3 }[line].position;
  }
  /**
   * The way out has two points, this one first and getLeavePosB second. The B in a method's name
   * means the second point, but in a node's name it means the way with a bag: getLeavePosB(false)
   * returns nodeLeavePos2.
   */
  getLeavePos(bWithBag: boolean): Point {
    return (bWithBag ? this.nodeLeavePosB : this.nodeLeavePos).position;
  }
  getLeavePosB(bWithBag: boolean): Point {
    return (bWithBag ? this.nodeLeavePosB2 : this.nodeLeavePos2).position;
  }
  getBackCenterPos(): Point {
    return this.nodeBackCenterPos.position;
  }
  getGabbageStartPos(): Point {
    return this.nodeBaggageStartPos.position;
  }
  getGabbageEndPos(): Point {
    return this.nodeBaggageEndPos.position;
  }
  randomThrowPos(): Point {
    return pointIn(randomOne([this.nodePropArea1, this.nodePropArea2])!);
  }
  getBox(): string {
    return `game/subway/${randomOne(BAGS)}`;
  }
  getDog(): Spine | null {
    return game.mgrPool.get('spine', 'dogWhite');
  }
  getCat(): Spine | null {
    return game.mgrPool.get('spine', 'cat');
  }
  /** Returns the skater's board in two layers: behind the skater, and in front. */
  getVehicle(): [Spine | null, Spine | null] {
    return [game.mgrPool.get('spine', 'vehicleBack'), game.mgrPool.get('spine', 'vehicleFront')];
  }

  /** Returns the label of the countdown at a thing on the floor. */
  getCountDown(): ReturnType<typeof words> {
    return words('', 'number', { color: color.white, outline: { color: color.tomatoDark, width: 6 } });
  }

  throwProp(position: Point): void {
    if (this.props.length >= game.mgrSubway.baseConfig.throwCount) return;
    // When the switch is 1, all kinds get the same weight of 1000 and are equally likely.
    // Otherwise the weights of the rows decide.
    const bEven = game.mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') === 1;
    const kinds = Object.values(cfg.get_subway_check_prop_db_map()).map(({ id, weight }) => ({ id, weight: bEven ? 1000 : weight }));
    const drawn = RoundTableProbability(kinds, 'weight');
    if (drawn) this.props.push(new SubwayCheckProp(drawn.id, this, this.nodeRoot, position));
  }

  // ——— the totals

  private totals(): Required<SubwayTotals> {
    const { dealNpcCount, totalReward, totalFine, totalWinningAmount, hours } = this;
    return { dealNpcCount, totalReward, totalFine, totalWinningAmount, hours };
  }
  /**
   * All four counters change through here, so the totals kept in mgrShift match the ones on this
   * dialog after each change.
   */
  private count(counter: 'dealNpcCount' | 'totalFine' | 'totalReward' | 'totalWinningAmount', amount: number): void {
    this[counter] += amount;
    game.mgrShift.keep('mgrSubway', this.totals());
  }
  /**
   * Raises just the number of passengers. The floating amount is for show and isn't added to
   * totalReward.
   */
  addDealNpcCount(): void {
    this.count('dealNpcCount', 1);
    // Shown over the guard and not beside the purse, because it is paid at the end.
    const { x, y } = this.getRole();
    floatUp(this.nodeMarks, { x, y: y + 126 }, `+${game.mgrSubway.baseConfig.dealtReward}`, color.sun, 'heading');
  }
  addTotalFine(amount: number): void {
    this.count('totalFine', amount);
  }
  addTotalReward(amount: number): void {
    this.count('totalReward', amount);
  }
  addTotalWinningAmount(amount: number): void {
    this.count('totalWinningAmount', amount);
  }
  /** Adds a fine because of a complaint to 安站长, and shows the complaint. */
  complain(desc: string, spineId?: string): void {
    this.addTotalFine(game.mgrSubway.baseConfig.fine);
    game.mgrSound.play(SOUND.wrong);
    // spineId is left out when there is none, and the notice then shows 安站长 in its place.
    game.mgrDirector.openDialog('vSubwayNoticeDialog', { desc, ...(spineId && { spineId }) });
  }
  praise(desc: string, spineId: string, bag?: string): void {
    this.addTotalReward(game.mgrSubway.baseConfig.reward);
    game.mgrSound.play(SOUND.right);
    game.mgrDirector.openDialog('vSubwayRewardDialog', { desc, spineId, ...(bag && { bag }) });
  }

  onTouchButtonSpeed(): void {
    game.mgrAd.triggerAdEvent(VIDEO, undefined, true);
  }
  /**
   * The visible button marks that the offer is still open, so a repeated message changes nothing.
   * The guard's speed goes from 120 to 180.
   */
  private onMsgAdvSuc({ adEventId }: VideoSeen): void {
    if (adEventId !== VIDEO || !this.buttonSpeed.node.active) return;
    this.buttonSpeed.node.active = false;
    this.role.setMoveSpeed(SPEED * FASTER);
    game.mgrTip.showMsgTip('换了双快鞋，这一班都跑得快!');
  }

  // ——— the end

  protected settle(bWhole: boolean): void {
    game.mgrTask.commitData('MSG_FINISH_SUBWAY_CHECK', 1);
    // The hall stays open behind the result and closes when that dialog does, passing bWhole on.
    game.mgrDirector.openDialog('vSubwayOverDialog', { ...this.totals(), fOnDialogClose: () => this.closeDialog(bWhole) }, bWhole);
  }
}
