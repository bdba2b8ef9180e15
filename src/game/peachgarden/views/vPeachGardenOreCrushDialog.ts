/*
 * Lets the player feed ores to the crusher, by dragging one or by sending all at once. Both ways
 * drop pictures into the machine with sink and then run bite, which marks the ores as crushed,
 * redraws the list and, a second later, accepts input again. bBanDrag spans that whole time, so
 * two bites never overlap. The crushed ids are kept in this dialog alone and go on to the purify
 * dialog as its work list.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { contains, type Point } from '@/engine/geometry';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { DragFromList } from '@/kit/dragFromList';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { SOUND } from '@/zvframework/sounds';
import { clamp } from '@/zvframework/tools/data';
import { random, randomFloat } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import { oreCell, oreOf } from '../cells';
import type { OreCell, vPeachGardenOreCell } from './vPeachGardenOreCell';
import type prefab from './vPeachGardenOreCrushDialog.prefab';

const HELD = 64;
/** Seconds in which an ore sinks into the crusher, and then in which it is crushed. */
const BITE = 1;

interface Stone {
  uuid: number;
  cell: OreCell;
}

/** The crusher, the first step before ores are sold. They lose no weight here. */
export class vPeachGardenOreCrushDialog extends dialog<typeof prefab>() {
  /**
   * Uuids of the ores crushed since this dialog opened, without duplicates. mgrPeachGarden is not
   * told of them.
   */
  private crushedOreIds: number[] = [];
  /**
   * True from the start of a crush until the last step of bite, two seconds in all.
   */
  private bBanDrag = false;
  private ores!: ReuseList<Stone | null, vPeachGardenOreCell>;
  private readonly drags = new DragFromList(this);

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    // The list may pass null for an empty place, which the cell draws as a bare slot.
    this.ores = this.nodeOreList.setCells('vPeachGardenOreCell', (cell: vPeachGardenOreCell, ore: Stone | null) => cell.fillData(ore?.cell ?? null));
    this.drags.from(this.ores, {
      take: (ore) => (ore && this.mayCrush(ore.uuid) ? picture(ore.cell.icon, { width: HELD, height: HELD }) : null),
      drop: (at, ore) => ore && contains(this.nodeCrushNode.worldBounds, at) && this.crush(ore, at),
    });
    this.buttonToPurify.node.active = false;
    this.fill();
  }
  /**
   * Rebuilds the list from the bag's ores and the crushed ids, so it must run again whenever
   * crushedOreIds changes. With no ore left to crush, or no ores at all, the button for all of
   * them disappears.
   */
  private fill(): void {
    const stones = game.mgrPeachGarden.getAllOreItems().map((item) => {
      const { uuid, oreId, weight } = oreOf(item);
      return { uuid, cell: oreCell(oreId, weight, this.crushedOreIds.includes(uuid)) };
    });
    this.ores.setDatas(stones);
    this.buttonCrushAll.node.active = stones.some(({ cell }) => !cell.bDone);
  }
  /**
   * Asked when a drag starts. It also shows the tip while the crusher is busy, so call it only in
   * answer to the player.
   */
  private mayCrush(uuid: number): boolean {
    if (this.bBanDrag) game.mgrTip.showMsgTip('正在粉碎中!');
    return !this.bBanDrag && !this.crushedOreIds.includes(uuid);
  }

  /**
   * Drops a picture through the machine; from is in the coordinates of nodeCrushNode. The start is
   * pulled to x within 50 of the centre and y of at least 40, so a drop at (120, 10) begins at
   * (50, 40) and ends at y -40. The picture then destroys itself.
   */
  private sink(icon: string, from: Point, delay = 0): void {
    const stone = picture(icon, { width: HELD, height: HELD });
    this.nodeCrushNode.addChild(stone.setPosition(clamp(from.x, -50, 50), Math.max(40, from.y)));
    tween(stone)
      .delay(delay)
      .to(BITE, { y: -40, scale: 0.5 }, ease.quadIn)
      .call(() => stone.destroy())
      .start();
  }
  private crush({ uuid, cell }: Stone, at: Point): void {
    this.bBanDrag = true;
    this.sink(cell.icon, this.nodeCrushNode.toLocal(at));
    this.bite([uuid], BITE);
  }
  /**
   * Expects bBanDrag to be set by the caller and clears it at the end. The delay lets a stone sink
   * before the crash is heard.
   */
  private bite(uuids: readonly number[], delay: number): void {
    tween(this.nodeCrusher)
      .delay(delay)
      .call(() => {
        // The Set lets callers pass ids that are already crushed: [7] with [7, 9] gives [7, 9].
        this.crushedOreIds = [...new Set([...this.crushedOreIds, ...uuids])];
        game.mgrSound.play(SOUND.crash);
        CustomTween.shake(this.nodeCrusher);
        this.fill();
      })
      .delay(BITE)
      .call(() => {
        this.bBanDrag = false;
        this.heap();
        this.buttonToPurify.node.active = this.crushedOreIds.length > 0;
      })
      .start();
  }
  /** Adds some crumbs to the heap below. */
  private heap(): void {
    const { width, height } = this.nodeStones;
    const icons = Object.values(cfg.get_peach_garden_ore_type_db_map()).map(({ icon }) => icon);
    // One to three crumbs for each bite, however many ores it took. They stay, so the heap grows
    // while the dialog is open.
    for (let i = random(1, 3); i > 0; i--) {
      const crumb = picture(icons[random(0, icons.length - 1)]!, { width: 26, height: 26 });
      crumb.angle = randomFloat(0, 360);
      this.nodeStones.addChild(crumb.setPosition(randomFloat(-width / 2, width / 2), randomFloat(-height / 2, height / 2)));
    }
  }

  onTouchButtonCrushAll(): void {
    if (this.bBanDrag) {
      game.mgrTip.showMsgTip('正在粉碎中!');
      return;
    }
    this.bBanDrag = true;
    const ores = game.mgrPeachGarden.getAllOreItems().map(oreOf);
    // Stones start 0.1 s apart, and the delay wraps at 3 s: index 12 waits 1.2 s, index 31 only
    // 0.1 s.
    for (const [i, { uuid, oreId }] of ores.entries())
      if (!this.crushedOreIds.includes(uuid)) this.sink(cfg.get_peach_garden_ore_db(oreId)!.icon, { x: random(-50, 50), y: 90 }, (0.1 * i) % 3);
    this.bite(
      ores.map(({ uuid }) => uuid),
      BITE,
    );
  }
  onTouchButtonToPurify(): void {
    if (this.bBanDrag || this.bClosing) return;
    if (this.crushedOreIds.length === 0) {
      game.mgrTip.showMsgTip('需要先粉碎矿石才能去提纯哦!');
      return;
    }
    // Passes a copy of the ids. Ores not crushed are left out, and so are neither washed nor sold.
    this.stepTo('vPeachGardenOrePurifyDialog', { oreOnlyIds: [...this.crushedOreIds] });
  }
}
