/*
 * Supplies ready-made states of the lottery: dialogs with the contexts they open with, and scenes
 * that bring the game to a given point. The scenes build on each other: `scratch` starts from
 * `town` and adds points, while the counter and the scratching scenes start from `scratch`. The
 * scratching ones then open a ticket by timer and later drive its silver areas directly, without
 * touch events.
 */
import { platform } from '@/engine/platform/platform';
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import type { ViewName } from '@/zvframework/view/view';
import type { lotteryLeft } from './scratch/lotteryLeft';
import type { ScratchArea } from './scratch/ScratchArea';

type Ticket = { areaLeft?: lotteryLeft; areaRight?: ScratchArea; areaCards?: ScratchArea };
/** Scratches off a part of the silver in zigzag. */
function rub(view: ViewName, part: number): void {
  // The ticket is looked up on the global object under its view name. If it isn't there, all three
  // areas are undefined and the loop does nothing.
  const ticket = Reflect.get(globalThis, view) as Ticket | undefined;
  for (const area of [ticket?.areaLeft, ticket?.areaRight, ticket?.areaCards]) {
    if (!area) continue;
    const { width, height } = area.maskBg;
    // For a cover 258 high this gives 10 lines, so a part of 0.7 rubs the upper 7, at y = 116, 90,
    // 64 and so on. The side alternates per line, which joins them into one zigzag.
    const lines = Math.ceil(height / 26);
    for (let i = 0; i < lines * part; i++)
      for (const side of i % 2 ? [1, -1] : [-1, 1]) area.rubTo({ x: (side * width) / 2, y: height / 2 - 13 - i * 26 });
  }
}

/** A ticket half scratched. */
const rubbing = (view: ViewName, part: number) => async (): Promise<void> => {
  await prepareScene('scratch');
  // Both delays start together, so the rubbing has to come later than the opening by enough time
  // for the ticket to be there.
  platform.after(600, () => game.mgrDirector.openDialog(view, { bShowAgain: true }));
  platform.after(1800, () => rub(view, part));
};

export default {
  views: {
    vLotteryDialog: () => ({ bShowAgain: true }),
    vLottery3Dialog: () => ({ bShowAgain: true }),
    vDebugLotteryInfoDialog: () => ({ lotteryType: 1, ...game.mgrLottery._debugTryStartAnyTimes(10_000) }),
  },
  scenes: {
    /** Enough points for a large ticket. */
    scratch: async () => {
      await prepareScene('town');
      for (let i = 0; i < 8; i++) game.mgrLottery.addLottery2Score();
    },
    ticketCounter: async () => {
      await prepareScene('scratch');
      platform.after(600, () => game.mgrDirector.openDialog('vGeneralShopDialog', { type: 7 }));
    },
    scratching1: rubbing('vLotteryDialog', 0.7),
    scratching2: rubbing('vLottery2Dialog', 0.8),
    scratching3: rubbing('vLottery3Dialog', 1),
  },
} satisfies Samples;
