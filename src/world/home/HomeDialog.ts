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
  /** Whether the dialog shows a night at home, and not a visit. */
  bChangeDay?: boolean;
  /** Called when the night is over, with the chat that waits on the phone; 0 for none. */
  fOnFinished?(chatId: number): void;
  houseId?: number;
  /** 1 or 2. Only villas have a second floor. */
  villaFloor?: number;
  /** Whether the player was in this house when the day ended, so that they don't walk home. */
  bIsThere?: boolean;
  /** Whether the player comes by the stairs, and not through the door. */
  bByStairs?: boolean;
  /** Whether the player has come to eat. */
  bSupper?: boolean;
}

/** Height at which the camera looks at people. */
const CAMERA_HEIGHT = 62;
/** Height of buttons above the floor, so that they are over people's heads. */
const BUTTON_HEIGHT = 156;
/** Distance from a person at which the player stops to speak. */
const TALK_DISTANCE = 40;
/** Seconds that the player lies in bed before they are asked about the night. */
const LIES = 0.7;
/** Seconds from the door to the question what to eat. */
const COMES_IN = 0.7;
/** Seconds for which a thought about a thing is shown. */
const THOUGHT = 3;
/** Hour at which the player is told that the day ends soon: ten minutes before. */
const WARNING_HOUR = 21 - 1 / 6;

/**
 * A dialog that shows a home from inside: rooms, furniture, the family by its hours, and the night. A view extends it and says which plan
 * (`world/home/plans`) it has, what stands there and who lives there. Examples are `vHouseBrowsingDialog`, and `vRentingHouseDialog` with furniture
 * that can't be moved.
 * @piece home
 */
export abstract class HomeDialog extends dialog<typeof homeStage, HomeContext>() implements HomeScene {
  /** Name of the plan of the house. */
  protected abstract readonly prefab: string;
  /** Place in town where the player stands after leaving; '' if they stay where they were. */
  protected abstract readonly wayPoint: string;
  protected abstract readonly night: NightLook;
  /** The furniture of each room. */
  protected abstract placed(): Readonly<Record<number, readonly PlacedFurniture[]>>;
  /** Whether the family is at home here, and on this floor. */
  abstract livesHere(): boolean;
  /** Whether the family sleeps in this house, on either floor. */
  isWithFamily(): boolean {
    return this.livesHere();
  }
  /** Opens the editor for the furniture. Without this method nothing can be moved. */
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
    // One picture of a person loads all parts of the figure, so that no bed stays empty because its sleeper loads late.
    const looks = ['NPCFather', 'NPCMother', 'NPCSister'].map((one) => `people/${one}/head`);
    return [
      ...['game/home/planks', 'game/furniture/chair', 'game/home/quilts', ...looks].map((path) => ({ path, assetType: ASSET.spriteFrame })),
      ...family.map((path) => ({ path, assetType: ASSET.skeleton })),
    ];
  }
  get family(): HouseBrowsingRole[] {
    return [this.houseBrowsingFa, this.houseBrowsingMa, this.houseBrowsingSister].filter((one) => one !== null);
  }
  /** The members of the family that can be called to the table. */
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
      // At night the player can't leave, walk or see the clock, also while the figures of the family still load.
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
      // If the house can't be shown, the night still passes, without pictures.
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
    Object.assign(follow, { map: house, above: CAMERA_HEIGHT });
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

    // A tap makes the player walk to the tapped place, also if it is in the area of the joystick.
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
    // Signs that can be tapped are on a layer of their own, above the joystick. This layer has to move with the house.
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
        // The room where the piece stands now, which may not be the one in which it was saved.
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
  /** Adds a button over a place, hidden until the player stands there. */
  private addDeed(place: Node, says: string, act: () => void): Node {
    const [x, y] = [place.x + (0.5 - place.anchorX) * place.width, place.y + (0.5 - place.anchorY) * place.height];
    // Above names and bubbles, so that a person in the door doesn't cover the button for leaving.
    const node = this.nodeSigns.addChild(mainButton('', says, { width: 86, height: 46 }).build(), 4).setPosition(x, y + BUTTON_HEIGHT);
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
        this.lookAt(this.houseBrowsingController!.roleNode, CAMERA_HEIGHT);
        comforts.clearTable();
      });
    });
  }
  onTouchButtonTogether(): void {
    if (!this.bClosing && !this.supper) comforts.pass('together');
  }
  /** Whether the family can sit together: after supper, if both parents are there. */
  private maySitTogether(): boolean {
    const here = this.atHome.map(({ npcName }) => npcName);
    return here.includes('NPCFather') && here.includes('NPCMother') && !comforts.isSupperTime() && comforts.mayPass('together');
  }
  /** Lets the camera follow a person, or look at a place. */
  lookAt(target: Node | Point, above = 0): void {
    const { cameraFollow } = this.houseBrowsingController!;
    const eye = target instanceof Node ? target : this.nodeRoot.addChild(new Node('eye')).setPosition(target.x, target.y);
    Object.assign(cameraFollow, { target: eye, above });
    cameraFollow.start?.();
  }

  /** Handles a tap as in the street: the player speaks to a person, or goes to a thing. */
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
    const beside = who && { x: who.x + (from.x < who.x ? -TALK_DISTANCE : TALK_DISTANCE), y: who.y };
    const goal = thing?.approach ?? house.floorAt(beside ?? point);
    controller.houseBrowsingRoleController.follow(house.wayTo(from, goal), () => {
      if (who && who.opacity > 0 && who.getDistance() < 3 * TALK_DISTANCE) GameController.ins?.startInteractive(who);
    });
  }

  /** Lets a tapped thing jump a little, and shows what the player thinks about it. */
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
    // A `vPromptDialog` that was open before bedtime stays hidden behind the house until the morning, so it doesn't stop the night.
    const bAsked = (DialogBase.CUR_VIEWS.vPromptDialog && !this.bChangeDay) || DialogBase.CUR_VIEWS.vStoryDialog;
    // The clock stops while the player sits at the table.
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
    if (!this.bChangeDay && !this.bLate && hour >= WARNING_HOUR && !game.mgrGameTimer.isDayOver()) this.tellLate();
  }
  /** Warns the player, so that the end of the day doesn't come as a surprise. */
  private tellLate(): void {
    this.bLate = true;
    const [somebody] = this.atHome;
    if (somebody) somebody.showDialogue('快九点了，洗洗睡吧。', 6);
    else game.mgrTip.showMsgTip('快九点了，该睡了');
  }
  /** Says when the family comes back, if nobody is at home. */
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

  // ——— rooms and furniture, for the residents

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
    // Long texts get two lines of the same length, so that no single character is left over.
    const node = speech(say(text, 'label', text.length > 12 ? { width: 16 * Math.ceil(text.length / 2) + 20 } : {}));
    node.scale = 0.8;
    return node;
  }

  /** Called when the day ends here. Returns the scene, so that it stays on the screen after the dialog has closed. */
  leaveRoom(): Node {
    const { nodeRoot } = this;
    for (const one of this.family) one.arrive();
    nodeRoot.removeFromParent();
    return nodeRoot;
  }

  // ——— leaving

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
