import { cfg } from '@/cfg';
import { SPINE_DB_ID } from '@/cfgIds';
import { ASSET, type AssetKind } from '@/engine/assets';
import { Camera } from '@/engine/camera';
import { ease } from '@/engine/easing';
import { engine, FRAME } from '@/engine/engine';
import { contains, type Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { speech } from '@/kit/speech';
import { callSign, column, mainButton, namePlate, say } from '@/kit/words';
import { ComRocker } from '@/world/control/ComRocker';
import { GameController } from '@/world/control/GameController';
import { StageCamera } from '@/world/stage/StageCamera';
import { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { Once } from '@/zvframework/Once';
import { Timer } from '@/zvframework/Timer';
import { randomOne } from '@/zvframework/tools/random';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { DialogBase, type DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { showBody } from './bodyPanel';
import { tellTime } from './clockPlate';
import { comforts } from './comforts';
import type { ComHouseBrowsingDoor } from './doors';
import { Furniture } from './Furniture';
import { HouseBrowsingFa, HouseBrowsingMa, HouseBrowsingSister } from './family';
import { BODY, findFreeFloor } from './freeFloor';
import { HomeNight, type NightLook } from './HomeNight';
import type { PlacedFurniture } from './HomeRecord';
import type { HomeScene } from './HomeScene';
import { HomeSupper } from './HomeSupper';
import { House, type Room, roomBefore } from './House';
import { HouseBrowsingController } from './HouseBrowsingController';
import type { HouseBrowsingRole } from './HouseBrowsingRole';
import type { homeStage } from './homeStage';
import { EVENING, household } from './household';
import { AT_HOME } from './plans';

export interface HomeContext {
  /** The night at home instead of a visit. */
  bChangeDay?: boolean;
  /** The night is over; the chat waits on the phone, 0 is none. */
  fOnFinished?(chatId: number): void;
  houseId?: number;
  /** Only villas have a second. */
  villaFloor?: number;
  /** The player was in this house when the day ended: nobody walks home. */
  bIsThere?: boolean;
  /** Comes down or up the stairs instead of through the door. */
  bByStairs?: boolean;
  /** The player has come to eat. */
  bSupper?: boolean;
}

/** The camera looks at their belts. */
const BELT = 62;
/** Buttons hang over people's heads. */
const OVERHEAD = 156;
/** Distance from somebody at which one stops to speak. */
const ARM = 40;
/** Seconds that he lies before he is asked anything. */
const LIES = 0.7;
/** Seconds from the door to the question what there is to eat. */
const COMES_IN = 0.7;
/** Seconds that one thinks of a thing. */
const THOUGHT = 3;
/** Ten minutes before the day ends. */
const LATE = 21 - 1 / 6;

/**
 * A home from inside: rooms, doors, furniture, the family by its hours, and the night (`HomeNight`). A view extends it and says which plan
 * (`world/home/plans`), what stands there and who lives there. `vHouseBrowsingDialog` is one, `vRentingHouseDialog` another, with furniture that
 * stays where it is.
 * @piece home
 */
export abstract class HomeDialog extends dialog<typeof homeStage, HomeContext>() implements HomeScene {
  /** The name of its plan. */
  protected abstract readonly prefab: string;
  /** Where the player stands in town when he has left; nowhere else than before when it is empty. */
  protected abstract readonly wayPoint: string;
  protected abstract readonly night: NightLook;
  /** What stands in each room. */
  protected abstract placed(): Readonly<Record<number, readonly PlacedFurniture[]>>;
  /** Whether the family is at home here, and on this floor. */
  abstract livesHere(): boolean;
  /** Whether it sleeps under this roof, on whichever floor. */
  isWithFamily(): boolean {
    return this.livesHere();
  }
  /** Without it everything stays where it is. */
  protected decorate?(): void;

  bChangeDay = false;
  bInitFurniture = false;
  private bLate = false;
  roomInfo: Readonly<Record<number, Room>> = {};
  allFurnitures: Furniture[] = [];
  houseBrowsingController: HouseBrowsingController | null = null;
  houseBrowsingFa: HouseBrowsingFa | null = null;
  houseBrowsingMa: HouseBrowsingMa | null = null;
  houseBrowsingSister: HouseBrowsingSister | null = null;
  protected house: House | null = null;
  private readonly deeds: Node[] = [];
  private sleep: HomeNight | null = null;
  private supper: HomeSupper | null = null;
  private thought: Node | null = null;
  private readonly nightOver = new Once();

  constructor(context: HomeContext & DialogContext = {}) {
    const end = () => {
      this.endNight();
      context.fOnDialogClose?.();
    };
    super({ ...context, bImmediately: true, fOnDialogClose: end });
  }
  override isFullscreenView(): boolean {
    return true;
  }
  override _getPreloadRess(): { path: string; assetType: AssetKind }[] {
    const family = [SPINE_DB_ID.kfather, SPINE_DB_ID.kmother, SPINE_DB_ID.ksister];
    // With one picture of somebody come all that he is drawn with: no bed is empty because he is late.
    const looks = ['NPCFather', 'NPCMother', 'NPCSister'].map((one) => `people/${one}/head`);
    return [
      ...['game/home/planks', 'game/furniture/chair', 'game/home/quilts', ...looks].map((path) => ({ path, assetType: ASSET.spriteFrame })),
      ...family.map((path) => ({ path, assetType: ASSET.skeleton })),
    ];
  }
  get family(): HouseBrowsingRole[] {
    return [this.houseBrowsingFa, this.houseBrowsingMa, this.houseBrowsingSister].filter((one) => one !== null);
  }
  /** The family that can be called to the table. */
  get atHome(): HouseBrowsingRole[] {
    return this.family.filter(({ bAtHome }) => bAtHome);
  }
  get signs(): Node {
    return this.nodeSigns;
  }

  get bOffersDeed(): boolean {
    return this.deeds.some(({ active }) => active);
  }

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.bChangeDay = this.context.bChangeDay ?? false;
    if (this.bChangeDay) {
      this.sleep = new HomeNight(this, this.night);
      // Nobody leaves in his sleep, looks at the clock or moves his furniture, also while his family still comes in.
      for (const node of [this.nodeSigns, this.nodeTime, this.noderockeClickRange]) node.active = false;
      this.sleep.begin();
    }
    this.bTimeLapse = true;
    this.buttonDecorate.node.active = this.decorate !== undefined && !this.bChangeDay;
    if (!this.decorate) for (const { node } of [this.buttonSupper, this.buttonTogether]) node.y = this.buttonDecorate.node.y;
    this.nodeBody.active = !this.bChangeDay;
    if (!this.bChangeDay) showBody(this);
    if (this.wayPoint) GameController.ins?.transmitToFunc(this.wayPoint, 0);
    try {
      this.moveIn();
    } catch (error) {
      // A night without a house is a night all the same.
      console.error(error);
      if (this.sleep) this.sleep.skip();
      else this.closeDialog(true);
    }
    if (this.context.bSupper) Timer.callLater(COMES_IN, () => comforts.isSupperTime() && this.onTouchButtonSupper(), this);
    this.showTime();
    Timer.callLoop(0.1, () => this.showTime(), this);
  }

  private moveIn(): void {
    const house = new House(this.prefab);
    this.house = house;
    this.nodeRoot.addChild(house, 0);
    house.raise(this.nodeRoot);
    this.roomInfo = house.roomInfo;
    const follow = this.nodeCamera.addComponent(StageCamera);
    Object.assign(follow, { map: house, above: BELT });
    const controller = this.nodeRoot.addComponent(HouseBrowsingController);
    Object.assign(controller, { panel: this, cameraFollow: follow, walls: house.walls });
    for (const door of [house.nodeOut, house.nodeChangeFloor]) if (door) door.panel = this;
    controller.comHouseBrowsingOutDoor = house.nodeOut;
    controller.comHouseBrowsingChangeFloor = house.nodeChangeFloor;
    if (house.nodeOut) house.nodeOut.nodeBtn = this.addDeed(house.nodeOut.node, '离开', () => this.tryLeave());
    house.nodeOut?.initRoomId();
    const stairs = this.context.villaFloor === 2 ? '下楼' : '上楼';
    if (house.nodeChangeFloor) house.nodeChangeFloor.nodeBtn = this.addDeed(house.nodeChangeFloor.node, stairs, () => this.tryChangeFloor());
    this.houseBrowsingController = controller;

    // A finger leads to what it touches, also where the stick would come to it.
    const touch = (at: Point) => this.touchHouse(this.nodeCamera.getComponent(Camera)!.toContent(at));
    this.nodeTouch.setContentSize(2 * engine.width, 2 * engine.height);
    registerTouchHandler(this.nodeTouch, (finger) => finger.isClick() && touch(finger.getLocation()));
    this.noderockeClickRange.getComponent(ComRocker)!.onTap = touch;

    controller.tryStart();
    if (this.context.bByStairs && house.nodeChangeFloor) controller.transmitToPos(house.nodeChangeFloor.node.x, house.nodeChangeFloor.node.y - 20);
    this.nodeCamera.getComponent(Camera)!.zoomRatio = AT_HOME;
    this.initFurniture();
    if (!this.bChangeDay) house.furnish(this.allFurnitures, controller.roleNode.position);
    if (this.livesHere()) {
      this.meetFamily();
      if (!this.bChangeDay) this.tellWhoIsOut();
    }
    // What can be tapped lies over the stick, where it is seen: the two layers move as one.
    engine.on(FRAME.beforeDraw, () => Object.assign(this.nodeSigns, { x: this.nodeRoot.x, y: this.nodeRoot.y, scale: this.nodeRoot.scale }), this);
  }

  protected meetFamily(): void {
    const room = () => randomOne(Object.values(this.roomInfo).filter(({ bWall }) => !bWall))!.roomId;
    this.houseBrowsingFa = new HouseBrowsingFa(SPINE_DB_ID.kfather, this, this.nodeRoot, room());
    this.houseBrowsingMa = new HouseBrowsingMa(SPINE_DB_ID.kmother, this, this.nodeRoot, room());
    if (household.isSisterComed()) this.houseBrowsingSister = new HouseBrowsingSister(SPINE_DB_ID.ksister, this, this.nodeRoot, room());
  }
  private initFurniture(): void {
    for (const [roomId, pieces] of Object.entries(this.placed())) {
      if (!this.roomInfo[Number(roomId)]) continue;
      for (const { furnitureId, type, x, y } of pieces) {
        const piece = new Furniture(furnitureId, type).setPosition(x, y);
        this.nodeRoot.addChild(piece);
        piece.sortIn();
        // A piece counts where it stands, wherever it stood first.
        piece.roomId = roomBefore(this.isInRoom(piece.position) || Number(roomId));
        const controller = () => this.houseBrowsingController!.houseBrowsingRoleController;
        if (piece.bSeat) piece.btn = this.addDeed(piece, '坐下', () => controller().sit(piece));
        if (piece.bBed) piece.btn = this.addDeed(piece, '躺下', () => this.lieDown(piece));
        if (piece.row.bStove) piece.btn = this.addDeed(piece, '做菜', () => this.cook());
        this.allFurnitures.push(piece);
      }
    }
    this.house?.makeRoom(this.allFurnitures);
    this.bInitFurniture = true;
  }
  /** A button over a place, hidden until the player stands there. */
  private addDeed(place: Node, says: string, act: () => void): Node {
    const [x, y] = [place.x + (0.5 - place.anchorX) * place.width, place.y + (0.5 - place.anchorY) * place.height];
    // Over names and words, so that somebody in the door keeps nobody in.
    const node = this.nodeSigns.addChild(mainButton('', says, { width: 86, height: 46 }).build(), 4).setPosition(x, y + OVERHEAD);
    node.getComponent(ScleableButton)!.registerOnTouchCallback(() => act());
    node.scale = 0.8;
    node.active = false;
    this.deeds.push(node);
    return node;
  }

  private lieDown(bed: Furniture): void {
    const controller = this.houseBrowsingController!.houseBrowsingRoleController;
    controller.sleep(bed);
    comforts.keepBed(this.night.liveType, { x: bed.x, y: bed.y, villaFloor: this.context.villaFloor ?? 1 });
    Timer.callLater(LIES, () => !controller.isShowBtn() && comforts.lieDown(), this);
  }
  private cook(): void {
    const { houseId, villaFloor } = this.context;
    const { _viewName } = this;
    const guests = this.atHome.map(({ npcName }) => npcName);
    this.closeDialog(true);
    comforts.cook(guests, () =>
      game.mgrDirector.openNamed(_viewName, { ...(houseId && { houseId }), ...(villaFloor && { villaFloor }) } as HomeContext),
    );
  }

  onTouchButtonSupper(): void {
    if (this.bClosing || this.supper) return;
    const guests = this.atHome.map(({ npcName }) => npcName);
    comforts.laySupper(guests, (meal) => {
      if (!this.isValid || this.bClosing || this.supper) return;
      this.supper = new HomeSupper(this, meal, () => {
        this.supper = null;
        this.lookAt(this.houseBrowsingController!.roleNode, BELT);
        comforts.clearTable();
      });
    });
  }
  onTouchButtonTogether(): void {
    if (!this.bClosing && !this.supper) comforts.pass('together');
  }
  /** After supper, when both parents are there. */
  private maySitTogether(): boolean {
    const here = this.atHome.map(({ npcName }) => npcName);
    return here.includes('NPCFather') && here.includes('NPCMother') && !comforts.isSupperTime() && comforts.mayPass('together');
  }
  /** The eye goes with somebody, or rests on a place. */
  lookAt(target: Node | Point, above = 0): void {
    const { cameraFollow } = this.houseBrowsingController!;
    const eye = target instanceof Node ? target : this.nodeRoot.addChild(new Node('eye')).setPosition(target.x, target.y);
    Object.assign(cameraFollow, { target: eye, above });
    cameraFollow.start?.();
  }

  /** As in the street: a tap on a person speaks to him, a tap on a thing leads there. */
  private touchHouse(point: Point): void {
    const { house, houseBrowsingController: controller, supper } = this;
    if (!house || !controller || this.bChangeDay) return;
    if (supper) {
      supper.next();
      return;
    }
    const met = this.family.filter(
      ({ opacity, x, y }) => opacity > 0 && Math.abs(point.x - x) < BODY.side && point.y > y - 10 && point.y < y + BODY.height,
    );
    const who = met.sort((a, b) => a.y - b.y)[0];
    const thing = who ? undefined : this.allFurnitures.find((piece) => piece.btn && contains(piece.seen, point));
    const toy = who || thing ? undefined : this.allFurnitures.find((piece) => !piece.row.bCarpet && contains(piece.seen, point));
    if (toy) this.answerFor(toy);
    const from = controller.roleNode.position;
    const beside = who && { x: who.x + (from.x < who.x ? -ARM : ARM), y: who.y };
    const goal = thing?.approach ?? house.floorAt(beside ?? point);
    controller.houseBrowsingRoleController.follow(house.wayTo(from, goal), () => {
      if (who && who.opacity > 0 && who.getDistance() < 3 * ARM) GameController.ins?.startInteractive(who);
    });
  }

  /** Whatever is tapped gives a little start, and one thinks one's part about it. */
  private answerFor(piece: Furniture): void {
    this.thought?.destroy();
    const says = cfg.get_item_template_db(piece.furnitureId)?.desc;
    tween(piece as Node)
      .to(0.08, { scaleY: 1.08 })
      .to(0.2, { scaleY: 1 }, ease.backOut)
      .start();
    if (!says) return;
    const { x, width, seen } = piece;
    this.thought = this.nodeSigns.addChild(this.getBubbleSource(says), 3).setPosition(x + width / 2, seen.y + seen.height + 14);
    tween(this.thought).delay(THOUGHT).removeSelf().start();
  }

  override update(dt: number): void {
    if (!this.isResourceLoaded() || this.bClosing) return;
    const controller = this.houseBrowsingController?.houseBrowsingRoleController;
    // What was said before he went to bed waits for the morning under his house, and the night doesn't wait for it.
    const bAsked = (DialogBase.CUR_VIEWS.vPromptDialog && !this.bChangeDay) || DialogBase.CUR_VIEWS.vStoryDialog;
    // Nobody's evening runs on while he sits at the table.
    if (!this.bChangeDay) {
      this.bTimeLapse = !this.supper;
      this.noderockeClickRange.active = !this.supper;
    }
    this.buttonSupper.node.active = !this.bChangeDay && !this.supper && comforts.isSupperTime();
    if (!this.bChangeDay) {
      this.buttonSkip.node.active = this.supper !== null;
      this.buttonDecorate.node.active = this.decorate !== undefined && !this.supper;
    }
    if (bAsked) {
      controller?.stopMove();
      return;
    }
    if (!this.bChangeDay && DialogBase.opened.length > 1) {
      this.closeDialog(true);
      return;
    }
    if (this.supper) {
      for (const deed of this.deeds) deed.active = false;
      this.supper.update(dt);
      return;
    }
    this.houseBrowsingController?.tryUpdate(dt);
    for (const one of this.family) one.tryUpate(dt);
    this.sleep?.update(dt);
  }
  private showTime(): void {
    const hour = game.mgrGameTimer.getHour();
    this.labelDate.string = tellTime();
    this.buttonTogether.node.active = !this.bChangeDay && !this.supper && this.maySitTogether();
    this.house?.shine(hour, new Set(this.litRooms()), this.allFurnitures);
    if (!this.bChangeDay && !this.bLate && hour >= LATE && !game.mgrGameTimer.isDayOver()) this.tellLate();
  }
  /** Nobody is sent to bed out of the blue. */
  private tellLate(): void {
    this.bLate = true;
    const [somebody] = this.atHome;
    if (somebody) somebody.showDialogue('快九点了，洗洗睡吧。', 6);
    else game.mgrTip.showMsgTip('快九点了，该睡了');
  }
  /** Says when the family comes back, where nobody is at home. */
  private tellWhoIsOut(): void {
    const out = this.family.map((one) => one.errand);
    if (out.some((errand) => !errand)) return;
    const hours = [...new Set(out.map((errand) => errand!.backTime))].sort((a, b) => a - b);
    const at = (hour: number) => out.flatMap((errand) => (errand!.backTime === hour ? errand!.says : [])).join('、');
    game.mgrTip.showMsgTip(hours.map((hour) => `${at(hour)}，${hour}点回来`).join('；'));
  }

  private litRooms(): number[] {
    if (this.bChangeDay) return [];
    const awake = [this.houseBrowsingController?.roleNode, ...this.family.filter(({ opacity }) => opacity > 0)];
    const lamps = this.allFurnitures.filter(({ row }) => row.bLamp);
    return [...awake, ...lamps].flatMap((one) => (one ? roomBefore(this.isInRoom(one.position)) : []));
  }

  // ——— what those who live here ask

  isInRoom(point: Point): number {
    return this.house?.isInRoom(point) ?? 0;
  }
  getRandomRoomPos(roomId: number, who?: HouseBrowsingRole): Point {
    const role = this.houseBrowsingController?.roleNode;
    const others = this.family.filter((one) => one !== who && one.opacity > 0).map(({ place }) => place);
    const isWayClear = (place: Point) => !who || Boolean(this.house?.isClear(who.position, place));
    return findFreeFloor(this.roomInfo[roomId]!, this.allFurnitures, role ? [...others, role] : others, isWayClear);
  }
  wayOf({ position }: HouseBrowsingRole, to: Point): Point[] {
    return this.house?.strollTo(position, to) ?? [to];
  }
  getRoomDoors(roomId: number): ComHouseBrowsingDoor[] {
    return this.house?.doors.filter((door) => door.getLinkRoomIds().includes(roomId)) ?? [];
  }
  getOneSitFurniture(roomId: number): Furniture | undefined {
    return randomOne(this.allFurnitures.filter((piece) => piece.bSeat && !piece.bSit && piece.roomId === roomId));
  }
  tableAt(seat: Furniture): Furniture | undefined {
    return this.allFurnitures.find((piece) => piece.row.bTable && seat.isBeside(piece));
  }
  hasMeal(seat: Furniture): boolean {
    return this.tableAt(seat) !== undefined && game.mgrGameTimer.getHour() < EVENING;
  }
  checkFurnitureInRight(seat: Furniture): boolean {
    return seat.looksLeft(this.tableAt(seat) ?? this.roomInfo[seat.roomId] ?? seat);
  }
  refreshFurnitureBtn(x: number, y: number): void {
    const bMay = this.houseBrowsingController?.houseBrowsingRoleController.isShowBtn() ?? false;
    for (const piece of this.allFurnitures) if (piece.btn) piece.btn.active = bMay && !this.bChangeDay && !piece.bSit && piece.isUsedFrom(x, y);
  }
  getTitleSource(name: string): Node {
    const node = column([callSign('talk'), namePlate(name)], { gap: 0 }).build();
    node.scale = 0.8;
    return node;
  }
  getBubbleSource(text: string): Node {
    // Two lines of the same length read better than one and a sign.
    const node = speech(say(text, 'label', text.length > 12 ? { width: 16 * Math.ceil(text.length / 2) + 20 } : {}));
    node.scale = 0.8;
    return node;
  }

  /** The day ends here: what he sees stays before his eyes when the house closes. */
  leaveRoom(): Node {
    const { nodeRoot } = this;
    for (const one of this.family) one.arrive();
    nodeRoot.removeFromParent();
    return nodeRoot;
  }

  // ——— ways out

  tryLeave(): void {
    this.closeDialog();
  }
  tryChangeFloor(): void {
    const { houseId, villaFloor = 1 } = this.context;
    this.closeDialog(true);
    game.mgrDirector.openNamed(this._viewName, { ...(houseId && { houseId }), villaFloor: 3 - villaFloor, bByStairs: true } as HomeContext);
  }
  onTouchButtonDecorate(): void {
    if (!this.bClosing) this.decorate?.();
  }
  onTouchButtonSkip(): void {
    (this.supper ?? this.sleep)?.skip();
  }
  private endNight(): void {
    const { sleep } = this;
    if (sleep) this.nightOver.run(() => this.context.fOnFinished?.(sleep.end()));
  }
}
