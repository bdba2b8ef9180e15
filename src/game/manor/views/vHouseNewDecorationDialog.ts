/*
 * Adds four kinds of goods to the shared home editor and takes `mgrHouseManor` as its store.
 * `curSelectType` holds the open tab and decides what the list offers. Furniture and pictures go
 * through the base's dragging, while floors and wallpaper are stored and shown at a tap. Comfort
 * is worked out again after a fill and after a new cover.
 */
import { cfg } from '@/cfg';
import { engine } from '@/engine/engine';
import type { Rect } from '@/engine/geometry';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { HomeEditor, SIGN } from '@/world/home/HomeEditor';
import type { HomeStore } from '@/world/home/HomeRecord';
import { FURNITURE_USE_TYPE, type FurnitureRow } from '@/world/home/rows';
import { live_type } from '@/zvframework/Const';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';

const { onFloor, onWall, floor, wall } = FURNITURE_USE_TYPE;
/**
 * In the order of the tabs: index 2 is the floor, which belongs to `nodeActive3`. Changing the
 * order here would light the wrong tab.
 */
const kinds = [onFloor, onWall, floor, wall];
/** Rooms that take only one kind of furniture. */
const rooms: Readonly<Record<number, number>> = { 1: onFloor, 2: onWall };
/** Height of the panel with the list, in design units. */
const PANEL = 224;

/** Furnishes the house in the country, with pictures, floor and wallpaper. */
export class vHouseNewDecorationDialog extends HomeEditor {
  declare readonly labelComfort: Label;
  declare readonly buttonShow: ScleableButton;
  declare readonly nodeActive1: Node;
  declare readonly nodeActive2: Node;
  declare readonly nodeActive3: Node;
  declare readonly nodeActive4: Node;
  /** The kind on the open tab. */
  curSelectType = 0;
  protected override readonly store: HomeStore = game.mgrHouseManor;
  protected override readonly liveType = live_type.manor;
  protected override readonly prefab = 'houseNew1';
  protected override readonly page = 5;
  protected override readonly cellScale = 1.4;

  protected override getFurnitureIds(): number[] {
    return game.mgrHouseManor.getCanUseFurnitureIds(this.curSelectType);
  }
  /**
   * A room without an entry falls back to the piece's own type, so it takes everything. Room 2
   * compares with `onWall` and turns away what stands on the floor.
   */
  protected override mayStandIn(roomId: number, { type }: FurnitureRow): boolean {
    return (rooms[roomId] ?? type) === type;
  }
  /**
   * The part of the screen left for the room, measured from the centre. With a height of 640 and
   * the panel open, y is 224 - 320 = -96 and the height 416. With the panel folded, nothing is cut
   * off below, but `SIGN` is kept free above.
   */
  protected override get freeOfList(): Rect {
    const [below, above] = this.nodeFurnitureBg.active ? [PANEL, 0] : [0, SIGN];
    return { x: -engine.width / 2, y: below - engine.height / 2, width: engine.width, height: engine.height - below - above };
  }

  /**
   * The covers wait for the base, because `coverWith` needs `house`.
   */
  protected override buildUi(): void {
    super.buildUi();
    const { floorId, wallId } = game.mgrHouseManor.getHouseWallAndFloorInfo(this.houseId);
    this.coverWith(floorId);
    this.coverWith(wallId);
  }
  /**
   * Any type other than floor goes to the wall, so callers pass only floors and wallpaper. Id
   * without a row or picture: nothing changes.
   */
  private coverWith(furnitureId: number): void {
    const row = cfg.get_furniture_db(furnitureId);
    if (row?.img) this.house.cover(row.type === floor ? 'floor' : 'wall', row.img);
  }

  /**
   * The kind is 0 until the first fill, which opens the first tab instead of filling a list
   * without a kind.
   */
  protected override fillData(): void {
    if (this.curSelectType) super.fillData();
    else this.selectType(onFloor);
    this.showComfort();
  }
  private showComfort(): void {
    game.mgrHouseManor.refreshProsperity();
    this.labelComfort.string = String(game.mgrHouseManor.getProsperity());
  }
  selectType(useType: number): void {
    if (useType === this.curSelectType) return;
    // Set before the page is turned, since `getFurnitureIds` reads it.
    this.curSelectType = useType;
    this.turnTo(0);
    const marks = [this.nodeActive1, this.nodeActive2, this.nodeActive3, this.nodeActive4];
    for (const [i, mark] of marks.entries()) mark.active = kinds[i] === useType;
  }

  /** Floors and wallpaper are chosen by a tap; everything else is dragged. */
  override onClickItem(furnitureId: number, touch: Touch): void {
    const row = cfg.get_furniture_db(furnitureId);
    if (row?.type !== floor && row?.type !== wall) {
      super.onClickItem(furnitureId, touch);
      return;
    }
    // A touch that is not a click, such as a swipe over the list, must not change the room.
    if (!touch.isClick()) return;
    if (row.type === floor) game.mgrHouseManor.setFloorId(this.houseId, furnitureId);
    else game.mgrHouseManor.setWallId(this.houseId, furnitureId);
    this.coverWith(furnitureId);
    this.showComfort();
  }

  private openTab(useType: number): void {
    this.selectType(useType);
  }
  onTouchButtonType1 = (): void => this.openTab(onFloor);
  onTouchButtonType2 = (): void => this.openTab(onWall);
  onTouchButtonType3 = (): void => this.openTab(floor);
  onTouchButtonType4 = (): void => this.openTab(wall);

  private showFurnitureBg(bShown: boolean): void {
    this.nodeFurnitureBg.active = bShown;
    this.buttonShow.node.active = !bShown;
    // `freeOfList` depends on whether the panel is active, so the room is framed again after the
    // switch.
    this.frame();
  }
  onTouchButtonShow(): void {
    this.showFurnitureBg(true);
  }
  onTouchButtonHide(): void {
    this.showFurnitureBg(false);
  }
  override onTouchButtonClose(): void {
    // Without this, a second tap during closing would open the browsing dialog twice.
    if (this.bClosing) return;
    this.closeDialog(true);
    if (this.context.bFromHome) game.mgrDirector.openDialog('vHouseNewBrowsingDialog', { houseId: this.houseId });
  }
}
