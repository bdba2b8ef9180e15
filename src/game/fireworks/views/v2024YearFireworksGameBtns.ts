/*
 * Keeps a sliding panel of the bag's fireworks and lights the one that is tapped. The list is
 * filled on loading and again when the amount of a firework changes. A tap first takes the item
 * through the manager, and only if that succeeds does the firework fly or the sparkler burn.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { stopTweens, tween } from '@/engine/tween';
import { hudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type prefab from './v2024YearFireworksGameBtns.prefab';
import type { v2024YearFireworksGameItem } from './v2024YearFireworksGameItem';

const SHOWN = 0;
/**
 * As far down as the panel is high, 130 units.
 */
const HIDDEN = -130;
const SLIDES = 0.3;
/** Kinds of fireworks: thrown ones, and those of a secret order. */
const [THROWN, SECRET] = [1, 3];

/** Shows the fireworks in the player's bag, to be launched with a tap, while they are on the square. */
export class v2024YearFireworksGameBtns extends hudPart<typeof prefab>() {
  override onResourceLoaded(): void {
    this.nodeList.setCells('v2024YearFireworksGameItem', (cell: v2024YearFireworksGameItem, itemId: number) => {
      cell.context.fOnClick = (id) => this.onClickItem(id);
      cell.fillData(itemId);
    });
    this.fill();
    this.nodeTarget.y = SHOWN;
    MsgHandler.registerListeners(this, {
      MSG_ITEM_AMOUNT_CHANGED: ({ itemId }) => {
        // Changes of other items don't concern the panel.
        if (cfg.get_year2024_fireworks_db(itemId)) this.fill();
      },
    });
  }
  private fill(): void {
    const rows = Object.values(cfg.get_year2024_fireworks_db_map());
    // Unlike the rack's list, this one includes sparklers; only the fireworks of secret orders are
    // left out.
    const ids = rows.filter(({ id, type }) => type !== SECRET && game.mgrBag.getItemAmount(id) > 0).map(({ id }) => id);
    this.nodeList.setDatas(ids);
    this.nodeHaveItem.active = ids.length > 0;
    this.nodeNoItem.active = ids.length === 0;
  }

  onClickItem(itemId: number): void {
    const { mgrBag, mgrTask, mgrNewYear2024: feast } = game;
    // The manager may refuse, and then nothing may be lit or counted for the task.
    if (!feast.takeFirework(itemId)) return;
    if (cfg.get_year2024_fireworks_db(itemId)?.type === THROWN) feast.throwFirework(itemId);
    else MsgHandler.sendMsg('MSG_YEAR2024_FIREWORKS_PLAY_XIANNVBANG', { itemId });
    mgrTask.commitData('MSG_YEAR2024_FIREWORKS_PLAY', 1);
    // While some are left, redrawing the amounts is enough. With the last one gone, the list has
    // to be built anew to drop its card, or to show the way to the shop.
    if (mgrBag.getItemAmount(itemId) > 0) this.nodeList.refreshActiveCells();
    else this.fill();
  }

  private slide(bShown: boolean): void {
    this.buttonBack.node.active = bShown;
    this.buttonOut.node.active = !bShown;
    // A slide that is still running would pull at the same y, so it ends before the new one
    // starts.
    stopTweens(this.nodeTarget);
    tween(this.nodeTarget)
      .to(SLIDES, { y: bShown ? SHOWN : HIDDEN }, ease.backIn)
      .start();
  }
  onTouchButtonBack(): void {
    this.slide(false);
  }
  onTouchButtonOut(): void {
    this.slide(true);
  }
  onTouchButtonBuy(): void {
    game.mgrDirector.openDialog('v2024YearFireworksSaleDialog');
  }
}
