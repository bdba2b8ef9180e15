import { cfg } from '@/cfg';
import { ASSET, type AssetKind } from '@/engine/assets';
import { Camera } from '@/engine/camera';
import { ease } from '@/engine/easing';
import { engine, FRAME } from '@/engine/engine';
import { overlaps, type Point, type Rect } from '@/engine/geometry';
import { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { clamp } from '@/zvframework/tools/data';
import { registerTouchHandler, unregisterTouchHandler } from '@/zvframework/touchHandler';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import { dialog } from '@/zvframework/view/view';
import { Carriers } from './Carriers';
import { comforts } from './comforts';
import { DEPTH } from './depth';
import type { editorStage } from './editorStage';
import { Furniture, nextType } from './Furniture';
import type { HomeStore } from './HomeRecord';
import { House, type Room } from './House';
import { AT_HOME, GARDEN } from './plans';
import { FURNITURE_USE_TYPE, type FurnitureRow, type FurnitureType, furniture_type } from './rows';

export interface EditorContext {
  houseId?: number;
  villaFloor?: number;
  /** Whether the player comes from inside the house, and goes back there. */
  bFromHome?: boolean;
}
/** A cell of the furniture list. It reports every movement of a finger that touches it. */
interface ListCell extends ViewBase<{ fOnClick?(furnitureId: number, touch: Touch): void }> {
  fillData(furnitureId: number): void;
}

/** Largest zoom, even if the whole house would fit at a larger one. */
const MAX_ZOOM = 1.25;
const EAVES = 12;
/** Width of the garden that is shown on either side. */
const STRIP = 50;
const SMALLEST = 0.6;
/** Height of the strip for the screen's title. The house is placed below this strip, or the title would hide things on the walls. */
export const SIGN = 64;
/** Hour whose light is shown, so that the player sees the rooms well at any hour. */
const NOON = 12;
const DRAGGED = DEPTH.above;
/** Opacity of walls in front of the piece that is moved. */
const WALL_OPACITY = 60;
const SQUARES = 12;

/**
 * A dialog in which the player arranges the furniture of a home. Pieces are dragged from a list into the rooms, moved, turned, and put back into the
 * bag. Every change is stored at once in a `HomeStore`.
 * @piece home
 */
export abstract class HomeEditor extends dialog<typeof editorStage, EditorContext>() {
  protected abstract readonly prefab: string;
  protected abstract readonly store: HomeStore;
  /** The `live_type` of the home. */
  protected abstract readonly liveType: number;
  protected abstract getFurnitureIds(): number[];
  /** Lets a person comment on what the player does. `_why`: the reason why a piece doesn't fit. */
  protected comment(_about: 'opened' | 'placed' | 'refused', _why?: string): void {}

  /** Whether this kind of furniture may stand in that room. */
  protected mayStandIn(_roomId: number, _row: FurnitureRow): boolean {
    return true;
  }
  /** Cells on a page of the furniture list, and their scale. */
  protected readonly page: number = 9;
  protected readonly cellScale: number = 1;

  houseId = 1;
  houseWidth = 0;
  houseHeight = 0;
  roomInfo: Readonly<Record<number, Room>> = {};
  layerUi: readonly Node[] = [];
  allFurnitures: Furniture[] = [];
  curFurnitureNode: Furniture | null = null;
  gridsPa!: Node;
  readonly gridPool: Node[] = [];
  gridsPaWidth = 0;
  gridsPaHeight = 0;
  roomId = 0;
  bPut = false;
  putPos: Point = { x: 0, y: 0 };
  lastRightPos: Point = { x: 0, y: 0 };
  curFurnitureIndex = 0;
  protected house!: House;
  private carriers: Carriers | null = null;
  /** The finger that holds a piece; others are ignored. */
  private finger: number | null = null;

  override isFullscreenView(): boolean {
    return true;
  }
  override _getPreloadRess(): { path: string; assetType: AssetKind }[] {
    const pieces = Object.values(cfg.get_furniture_db_map()).flatMap(({ prefabFront, prefabLeft = prefabFront }) => [prefabFront, prefabLeft]);
    return ['game/home/planks', ...pieces].map((path) => ({ path, assetType: ASSET.spriteFrame }));
  }
  protected get side(): number {
    return cfg.get_house_decoration_base_config_db(1)!.gridWidth;
  }
  private get camera(): Camera {
    return this.nodeCamera.getComponent(Camera)!;
  }

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.houseId = this.context.houseId ?? 1;
    // The area for dragging also covers the sides of a wide screen.
    this.nodeGame.setContentSize(engine.width, engine.height);
    registerTouchHandler(this.nodeGame, (touch) => touch.bMove && this.pan(touch.getDeltaX(), touch.getDeltaY()));
    this.nodeList.setTouchScrollEnabled(false).setCells('vFurnitureItem', (cell: ListCell, furnitureId: number) => {
      cell.scale = this.cellScale;
      cell.context.fOnClick = (id, touch) => this.onClickItem(id, touch);
      cell.fillData(furnitureId);
    });
    this.buildUi();
    this.fillData();
    engine.on(FRAME.beforeDraw, () => this.placeOperations(), this);
    this.comment('opened');
  }

  // ——— the house

  protected buildUi(): void {
    // If a finger changes the floor while another one holds a piece, the piece goes back into the bag, or to where it stood.
    this.letGo();
    this.nodeRoot.removeAllChildren();
    this.allFurnitures = [];
    this.curFurnitureNode = null;
    const house = new House(this.prefab);
    this.house = house;
    this.nodeRoot.addChild(house, 0);
    house.raise(this.nodeRoot);
    house.shine(NOON, new Set(), []);
    this.houseWidth = house.width;
    this.houseHeight = house.height;
    this.roomInfo = house.roomInfo;
    this.layerUi = house.layerUi;
    for (const door of [house.nodeOut, house.nodeChangeFloor]) if (door) door.node.active = false;
    this.gridsPa = this.nodeRoot.addChild(new Node('grids'), 1);
    this.gridPool.length = 0;
    while (this.gridPool.length < SQUARES) this.gridPool.push(this.newSquare());
    this.initFurniture(this.houseId);
    this.frame();
    this.house.makeRoom(this.allFurnitures);
  }
  /**
   * Called when the day ends here. Returns the scene, so that it stays on the screen after the dialog has closed. Before that a held piece goes back
   * to its place, and the furniture ignores touches.
   */
  leaveRoom(): Node {
    const { nodeRoot, camera } = this;
    this.buildUi();
    for (const piece of this.allFurnitures) unregisterTouchHandler(piece);
    // All rooms are lit. 0 is for the furniture, because the editor doesn't set the room of each piece.
    this.house.shine(game.mgrGameTimer.getHour(), new Set([0, ...Object.keys(this.roomInfo).map(Number)]), this.allFurnitures);
    camera.bounds = null;
    camera.zoomRatio = AT_HOME;
    camera.lookAt(this.houseWidth / 2, this.houseHeight / 2);
    nodeRoot.removeFromParent();
    return nodeRoot;
  }
  /** Shows the whole house beside the list, unless it would be too small for a finger. */
  protected frame(): void {
    const { below, above, side } = GARDEN;
    const { x, y, width, height } = this.freeOfList;
    const [wide, tall] = [this.houseWidth - 2 * side + 2 * STRIP, this.houseHeight - below - above + 2 * EAVES];
    const whole = Math.min(MAX_ZOOM, engine.height / tall);
    const zoom = Math.min(whole, Math.max(SMALLEST * whole, Math.min(width / wide, height / tall)));
    this.camera.zoomRatio = zoom;
    this.camera.bounds = this.reach();
    this.camera.lookAt(this.houseWidth / 2 - (x + width / 2) / zoom, (this.houseHeight + below - above) / 2 - (y + height / 2) / zoom);
  }
  /** Returns how far the camera can move: the player can also drag into view what the list covers. */
  private reach(): Rect {
    const { zoomRatio } = this.camera;
    const { x, y, width, height } = this.freeOfList;
    const [left, below] = [(x + engine.width / 2) / zoomRatio, (y + engine.height / 2) / zoomRatio];
    const [right, above] = [(engine.width - width) / zoomRatio - left, (engine.height - height) / zoomRatio - below];
    return { x: -left, y: -below, width: this.houseWidth + left + right, height: this.houseHeight + below + above };
  }
  private newSquare(): Node {
    const square = new Node('grid').setContentSize(this.side, this.side);
    for (const name of ['green', 'red']) {
      const half = square.addChild(picture(`game/home/${name}`, { width: this.side, height: this.side }));
      half.name = name;
      half.setPosition(this.side / 2, this.side / 2);
    }
    square.setAnchorPoint(0, 0);
    return square;
  }
  private initFurniture(houseId: number): void {
    for (const [roomId, pieces] of Object.entries(this.store.getHouseData(houseId))) {
      if (!this.roomInfo[Number(roomId)]) continue;
      for (const { idx, furnitureId, x, y, type } of pieces) {
        const piece = this.place(new Furniture(furnitureId, type), { x, y });
        piece.idx = idx;
        this.allFurnitures.push(piece);
      }
    }
  }
  private place(piece: Furniture, at: Point): Furniture {
    this.nodeRoot.addChild(piece);
    piece.position = at;
    piece.sortIn();
    registerTouchHandler(piece, (touch) => this.touchFuniture(touch, piece));
    return piece;
  }
  private pan(dx: number, dy: number): void {
    const { node, zoomRatio } = this.camera;
    this.camera.lookAt(node.x - dx / zoomRatio, node.y - dy / zoomRatio);
  }

  // ——— the list

  protected fillData(): void {
    this.turnTo(this.curFurnitureIndex);
  }
  protected turnTo(first: number): void {
    const ids = this.getFurnitureIds();
    const pages = Math.max(1, Math.ceil(ids.length / this.page));
    const page = clamp(Math.floor(first / this.page), 0, pages - 1);
    this.curFurnitureIndex = page * this.page;
    this.nodeList.setDatas(ids.slice(this.curFurnitureIndex, this.curFurnitureIndex + this.page));
    this.nodeNoneTip.active = ids.length === 0;
    this.labelPage.string = `${page + 1}/${pages}`;
    this.buttonPrew.node.active = page > 0;
    this.buttonNext.node.active = page < pages - 1;
  }
  onTouchButtonPrew(): void {
    this.turnTo(this.curFurnitureIndex - this.page);
  }
  onTouchButtonNext(): void {
    this.turnTo(this.curFurnitureIndex + this.page);
  }

  // ——— carrying

  /** Whether this finger holds the piece. Until it is lifted, no other finger can hold one. */
  private isHeldBy(touch: Touch): boolean {
    if (touch.bBegin && this.finger === null) this.finger = touch.getID();
    return this.finger === touch.getID();
  }
  private static isLifted(touch: Touch): boolean {
    return touch.bEnded || touch.bCancled;
  }

  /** Handles a finger that takes a new piece from the bag. */
  onClickItem(furnitureId: number, touch: Touch): void {
    if (!this.isHeldBy(touch)) return;
    const at = this.camera.toContent(touch.getLocation());
    if (touch.bBegin) {
      this.bPut = false;
      const piece = this.place(new Furniture(furnitureId, furniture_type.front), at);
      this.lift(piece, at);
      return;
    }
    const piece = this.curFurnitureNode;
    if (!piece) return;
    if (!HomeEditor.isLifted(touch)) {
      this.carry(piece, touch, at);
      return;
    }
    if (this.bPut) {
      this.setDown(piece, at);
      return;
    }
    this.refuse('无效!请拖动到有效的位置!');
    this.discard(piece);
    this.letGo();
  }
  /** Handles a finger on a piece that stands in a room. */
  touchFuniture(touch: Touch, piece: Furniture): void {
    if (!this.isHeldBy(touch)) return;
    stopTweens(piece);
    const at = this.camera.toContent(touch.getLocation());
    if (touch.bBegin) {
      this.lastRightPos = piece.position;
      this.lift(piece, at);
    } else if (HomeEditor.isLifted(touch)) this.setDown(piece, at);
    else this.carry(piece, touch, at);
  }

  private lift(piece: Furniture, at: Point): void {
    this.curFurnitureNode = piece;
    this.nodeOperation.active = false;
    this.nodeFurnitureBg.opacity = 0;
    piece.position = at;
    piece.zIndex = DRAGGED;
    this.generateGrid(piece.width, piece.height);
    this.refreshGrid(at);
    this.refreshLayerUi(at.x, at.y, piece);
    this.carriers?.leave();
    // Nobody carries what hangs on a wall, because they would stand in front of it.
    this.carriers = piece.row.type === FURNITURE_USE_TYPE.onWall ? null : new Carriers(piece, this.nodeRoot);
  }
  private carry(piece: Furniture, touch: Touch, at: Point): void {
    const { zoomRatio } = this.camera;
    piece.setPosition(piece.x + touch.getDeltaX() / zoomRatio, piece.y + touch.getDeltaY() / zoomRatio);
    const { x, y } = this.gridsPa;
    this.refreshGrid(at);
    if (x !== this.gridsPa.x || y !== this.gridsPa.y) game.mgrSound.play(SOUND.furnitureStep);
    this.refreshLayerUi(at.x, at.y, piece);
    this.carriers?.walk(this.bPut);
  }
  private setDown(piece: Furniture, at: Point): void {
    this.tryPutFurniture(piece);
    if (piece.isValid) {
      piece.sortIn();
      this.refreshGrid(at);
    }
    this.letGo();
    this.house.makeRoom(this.allFurnitures);
    this.fillData();
  }
  private letGo(): void {
    this.finger = null;
    this.nodeFurnitureBg.opacity = 255;
    this.resetLayerUi();
    this.carriers?.rest();
    this.carriers = null;
  }
  private discard(piece: Furniture): void {
    piece.destroy();
    this.curFurnitureNode = null;
    this.clearGrids();
    this.nodeOperation.active = false;
  }
  protected refuse(why: string): void {
    game.mgrTip.showMsgTip(why);
    game.mgrSound.play(SOUND.furnitureNo);
    this.comment('refused', this.whyNot());
  }
  /** Returns what is in the way where the finger pointed last; undefined if nothing is known. */
  private whyNot(): string | undefined {
    const piece = this.curFurnitureNode;
    const room = this.roomInfo[this.roomId];
    if (!piece || !room || !this.gridsPa.active) return undefined;
    const { x, y } = this.gridsPa;
    if (!this.mayStandIn(room.roomId, piece.row)) return room.bWall ? '它挂不住，得放地上。' : '这个得挂墙上。';
    if (x + this.gridsPaWidth > room.x + room.width || y + this.gridsPaHeight > room.y + room.height) return '伸到墙里去了，往回挪挪。';
    const other = this.inTheWay({ x, y });
    return other && `${other.row.name}在那儿呢。`;
  }

  // ——— free cells

  isInRoom(point: Point): number {
    return this.house.isInRoom(point);
  }
  refreshGrid(at: Point): void {
    const room = this.roomInfo[this.isInRoom(at)];
    this.gridsPa.active = room !== undefined;
    if (!room) return;
    const { side } = this;
    this.roomId = room.roomId;
    const snap = (point: number, corner: number) => corner + side * Math.floor((point - corner) / side);
    const corner = { x: snap(at.x, room.x), y: snap(at.y, room.y) };
    // A wall isn't high. If the finger points above or below it, the piece still hangs on the wall.
    if (room.bWall) corner.y = Math.max(room.y, Math.min(corner.y, room.y + room.height - this.gridsPaHeight));
    this.gridsPa.position = corner;
    this.bPut = this.checkCanPut(room.roomId, corner);
    if (this.bPut) {
      this.putPos = corner;
      this.setGridLight();
    } else this.setGridBlack();
    this.gridsPa.zIndex = (this.curFurnitureNode?.zIndex ?? 0) - side - 1;
  }
  checkCanPut(roomId: number, { x, y }: Point): boolean {
    const room = this.roomInfo[roomId];
    if (!room) return false;
    const inside = x >= room.x && x + this.gridsPaWidth <= room.x + room.width && y >= room.y && y + this.gridsPaHeight <= room.y + room.height;
    const piece = this.curFurnitureNode;
    return inside && (!piece || this.mayStandIn(roomId, piece.row)) && !this.checkIfInOtherFurniture({ x, y });
  }
  /** Whether another piece is in the way. Carpets lie under everything but carpets. */
  checkIfInOtherFurniture(at: Point): boolean {
    return this.inTheWay(at) !== undefined;
  }
  private inTheWay({ x, y }: Point): Furniture | undefined {
    const chosen = this.curFurnitureNode;
    const box = { x, y, width: this.gridsPaWidth, height: this.gridsPaHeight };
    const bCarpet = chosen?.row.bCarpet ?? false;
    return this.allFurnitures.find((other) => other !== chosen && (other.row.bCarpet ?? false) === bCarpet && overlaps(box, other.box));
  }

  generateGrid(width: number, height: number): void {
    this.gridsPaWidth = width;
    this.gridsPaHeight = height;
    this.clearGrids();
    const { side } = this;
    const rows = Math.floor(height / side);
    for (let i = 0; i < Math.floor(width / side) * rows; i++) {
      const square = (this.gridPool[i] ??= this.newSquare());
      this.gridsPa.addChild(square).setPosition(side * Math.floor(i / rows), side * (i % rows));
    }
  }
  clearGrids(): void {
    for (const square of this.gridsPa.children) square.removeFromParent();
  }
  private paintGrid(bFits: boolean): void {
    for (const square of this.gridsPa.children) {
      square.getChildByName('green')!.active = bFits;
      square.getChildByName('red')!.active = !bFits;
    }
  }
  setGridLight(): void {
    this.paintGrid(true);
  }
  setGridBlack(): void {
    this.paintGrid(false);
  }

  // ——— placing, turning and removing

  tryPutFurniture(piece: Furniture): void {
    if (!this.bPut) {
      this.refuse('无效!请拖动到有效的位置!');
      piece.position = this.lastRightPos;
      this.clearGrids();
      this.showTranslateBtn(piece);
      return;
    }
    const { x, y } = this.putPos;
    piece.setPosition(x, y);
    if (piece.idx) {
      this.store.changeHouseData(piece.idx, x, y, piece.furnitureType);
      if (piece.bBed) this.carryOwnBed(this.putPos);
    } else {
      const idx = this.store.addHouseData(this.houseId, this.roomId, piece.furnitureId, x, y, piece.furnitureType);
      if (idx < 1) {
        this.discard(piece);
        return;
      }
      piece.idx = idx;
      this.allFurnitures.push(piece);
    }
    this.showTranslateBtn(piece);
    this.land(piece);
    this.comment('placed');
  }
  /** The bed in which the player lay down last stays theirs when it is moved. */
  private carryOwnBed(to: Point): void {
    const { x, y } = this.lastRightPos;
    const own = comforts.getBed(this.liveType);
    if (own && own.x === x && own.y === y) comforts.keepBed(this.liveType, { ...own, x: to.x, y: to.y });
  }
  /** Shows the piece as it comes down, with its sound and some dust. */
  private land(piece: Furniture): void {
    game.mgrSound.play(SOUND.furnitureDown);
    for (const drawn of piece.children) {
      stopTweens(drawn);
      drawn.scaleY = 1;
      tween(drawn).to(0.07, { scaleY: 0.92 }).to(0.16, { scaleY: 1 }, ease.backOut).start();
    }
    for (const side of [0, 1]) {
      const dust = this.nodeRoot.addChild(picture('game/home/dust'), piece.zIndex + 1).setPosition(piece.x + side * piece.width, piece.y + 6);
      dust.scale = 0.4;
      tween(dust)
        .to(0.5, { x: dust.x + (side ? 26 : -26), scale: 1, opacity: 0 }, ease.sineOut)
        .removeSelf()
        .start();
    }
  }

  showTranslateBtn(piece: Furniture): void {
    this.curFurnitureNode = piece;
    this.nodeOperation.active = true;
    this.nodeTranslate.node.active = !piece.row.bBanRotate;
  }
  /** Puts the buttons over the piece, always on the screen, and never under the list. */
  private placeOperations(): void {
    const piece = this.curFurnitureNode;
    if (!piece?.isValid || !this.nodeOperation.active) return;
    const { x, y } = this.nodeUI.toLocal(
      this.camera.toScreen({ x: piece.x + piece.width / 2, y: piece.y + Math.max(piece.height, piece.row.height) }),
    );
    const free = this.freeOfList;
    this.nodeOperation.setPosition(clamp(x, free.x + 96, free.x + free.width - 96), clamp(y + 46, free.y + 50, free.y + free.height - 50));
  }
  /** The part of the screen beside the list. */
  protected get freeOfList(): Rect {
    const { x, width } = this.nodeFurnitureBg;
    return { x: -engine.width / 2, y: -engine.height / 2, width: x - width / 2 + engine.width / 2, height: engine.height - SIGN };
  }

  onTouchNodeTranslate(): void {
    this.changeFurnitureType();
  }
  onTouchNodeDelete(): void {
    this.takeBack();
  }
  changeFurnitureType(): void {
    const piece = this.curFurnitureNode;
    if (piece && !piece.row.bBanRotate) this.translateFurniture(piece, nextType(piece.furnitureType));
  }
  /**
   * Turns a piece by replacing it with a new one that faces the next side. If the new piece doesn't fit, it is shown all the same, but the record
   * keeps the old side.
   */
  private translateFurniture(old: Furniture, type: FurnitureType): void {
    const piece = this.place(new Furniture(old.furnitureId, type), old.position);
    piece.idx = old.idx;
    this.allFurnitures = [...this.allFurnitures.filter((one) => one !== old), piece];
    old.destroy();
    this.curFurnitureNode = piece;
    this.generateGrid(piece.width, piece.height);
    const at = piece.position;
    this.refreshGrid(at);
    if (this.checkCanPut(this.isInRoom(at), at)) {
      this.store.changeHouseData(piece.idx, undefined, undefined, type);
      game.mgrSound.play(SOUND.furnitureStep);
    } else this.refuse('旋转后家具当前的位置不适用,请重新调整一下位置!');
    this.showTranslateBtn(piece);
  }
  private takeBack(): void {
    const piece = this.curFurnitureNode;
    if (!piece) return;
    if (piece.idx) this.store.deleteHouseData(piece.idx);
    this.allFurnitures = this.allFurnitures.filter((one) => one !== piece);
    this.discard(piece);
    this.house.makeRoom(this.allFurnitures);
    this.nodeFurnitureBg.opacity = 255;
    this.fillData();
  }

  // ——— walls

  private get segments(): Node[] {
    return this.layerUi.filter(({ name }) => name.startsWith('wallH')).flatMap((wall) => wall.children);
  }
  refreshLayerUi(x: number, y: number, { width, height }: Furniture): void {
    const box = { x, y, width, height };
    for (const segment of this.segments) {
      const wall = segment.parent!;
      const over: Rect = { x: wall.x + segment.x, y: wall.y + segment.y, width: segment.width, height: segment.height };
      segment.opacity = overlaps(box, over) ? WALL_OPACITY : 255;
    }
  }
  resetLayerUi(): void {
    for (const segment of this.segments) segment.opacity = 255;
  }
}
