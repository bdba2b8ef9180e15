/*
 * Supplies sample data and scenes with which the fireworks' views and the square can be shown
 * without playing up to them. A scene prepares the town, turns on the feast, sets the evening hour
 * and fills the bag, then waits for the world before it moves the player.
 */
import { platform } from '@/engine/platform/platform';
import { prepareScene, type Samples } from '@/play/samples';
import { GameController } from '@/world/control/GameController';
import { isFeast } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';

const SQUARE = { x: 17_560, y: 330 } as const;
const FIRST_TASK = 19_000_101;
const ROCKETS = [10_000_260, 129_011_001, 129_011_003, 129_011_002, 129_011_004, 10_000_267, 10_000_268] as const;

/** Puts the player on the square, with fireworks in the bag. */
const atSquare =
  (hour = 19.5, launch?: () => void) =>
  async (): Promise<void> => {
    await prepareScene('town');
    const { mgrGameTimer, mgrPlot } = game;
    // The feast is visited only if it isn't already on.
    if (!isFeast('newYear')) mgrGameTimer._visitFeast('newYear');
    mgrPlot.unlockNewTaskId(FIRST_TASK);
    mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex(), hour * 3600);
    fillPocket();
    const go = (): void => {
      // The controller may not exist yet, so this looks again every 100 milliseconds until it
      // does.
      if (!GameController.ins) {
        platform.after(100, go);
        return;
      }
      GameController.ins.transmitToPos(SQUARE.x, SQUARE.y);
      launch?.();
    };
    go();
  };
function fillPocket(): void {
  // Adds only the difference to the wanted amount, so filling twice still leaves 66 and 6.
  for (const [itemId, amount] of [[ItemConst.ITEM_ID_YEAR2024_FU_JIE, 66], ...ROCKETS.map((id) => [id, 6])] as [number, number][])
    game.mgrBag.addItemAmount(itemId, amount - game.mgrBag.getItemAmount(itemId), '', true);
}
/** Launches fireworks over the whole square, again and again, so that some are always in the air. */
const launchAll = (ids: readonly number[]) => (): void => {
  const world = GameController.ins;
  // Since 7 and 30 share no divisor, thirty fireworks get thirty different columns: 0, 252, 504
  // and so on, up to 1044 units from the left edge. Only the first counts as the player's own.
  for (const [i, itemId] of ids.entries())
    MsgHandler.sendMsg('MSG_YEAR2024_FIREWORKS_CREATE', {
      itemId,
      x: SQUARE.x - 520 + 36 * ((i * 7) % 30),
      y: SQUARE.y - 160 + 75 * (i % 4),
      offsetX: 0,
      bEmitByRole: true,
      bFromOtherPlayer: i > 0,
    });
  // Each round schedules the next one, without end, on the world it began in.
  world?.after(ROUND, launchAll(ids));
};
/** Seconds between two rounds: as long as a firework is seen. */
const ROUND = 3.3;
/**
 * Five of each of the first six kinds. The seventh, the sparkler, is left out because it isn't
 * launched into the sky.
 */
const THIRTY = Array.from({ length: 30 }, (_, i) => ROCKETS[i % 6]!);

export default {
  views: {
    v2024YearFireworksSaleAmountDialog: () => ({
      costItemId: ItemConst.ITEM_ID_YEAR2024_FU_JIE,
      buyItemId: 129_011_002,
      price: 5,
      max: 13,
    }),
    v2024YearFireworksPreviewDialog: () => ({ idx: 1 }),
  },
  fills: {
    v2024YearFireworksSaleDialog: fillPocket,
    v2024YearFireworksEmitDialog: fillPocket,
  },
  cells: {
    v2024YearFireworksGameItem: () => [10_000_260],
    v2024YearFireworksEmitItem1: () => [129_011_001, 4],
    v2024YearFireworksEmitItem2: () => [0, 129_011_003],
    v2024YearFireworksSale: () => [10_000_267],
  },
  scenes: {
    fireworksSquare: atSquare(),
    fireworksThirty: atSquare(19.5, launchAll(THIRTY)),
  },
} satisfies Samples;
