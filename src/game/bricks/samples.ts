/*
 * Supplies sample content for the brick trade: one settlement screen with made-up orders, and
 * several scenes that start a real shift. Each scene loads a role first, then sets experience and
 * job state, and only then opens the site. An optional last step changes the running site, for
 * example by handing over a tool and bricks.
 */
import type { Samples } from '@/play/samples';
import { Brick } from '@/world/carrying/Brick';
import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import type { ViewName } from '@/zvframework/view/view';
import { TEA, TEA_MONEY } from './brickWage';
import type { vMoveBrickGameDialogV2 } from './views/vMoveBrickGameDialogV2';

/** Starts the son's life with this experience, and opens the brick site. */
const shift =
  (exp: number, view: ViewName = 'vMoveBrickGameDialogV2', context = {}, then = (_: vMoveBrickGameDialogV2): void => {}) =>
  (): Promise<void> =>
    new Promise((entered) => {
      game.mgrGameRole.gameRoleId = 1;
      const loadOverCb = () => {
        game.mgrGameTimer.reStart();
        // Also stores the current game time as that of the last shift, so it follows the restart
        // of the clock.
        game.mgrMoveBrick.setCurExp(exp);
        // With the job marked as used, the shift ends without the first-shift story and without a
        // top-up to the minimum pay.
        game.mgrJob.setJobUsed(E_JOB_ID.moveBrick);
        // Keeps offers of videos from covering the site.
        game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
        const site = game.mgrDirector.openDialog(view, context) as vMoveBrickGameDialogV2;
        site.waitLoadingFinished(() => Timer.callLater(0.5, () => then(site), site));
        // Resolves once the dialog is opened, so `then` may still be waiting for loading and its
        // half second.
        entered();
      };
      game.mgrDirector.openDialog('vGameRoleLoadDialog', { loadOverCb });
    });

/** Gives the player this tool and this many bricks. */
const uses = (toolId: number, bricks: number) =>
  shift(20_000, undefined, {}, ({ gameController: { player } }) => {
    player.takeStanding([toolId], player.node);
    for (let i = 0; i < bricks; i++) player.takeBrick(new Brick(1));
  });
const [PANNIER, CART] = [708_002_003, 708_002_005];

export default {
  views: {
    // Seven baskets pay 5 + 3 + 6 + 3 + 4 + 6 + 4 = 31 元, and the tea money comes last, as after a
    // full shift.
    vMoveBrickOverDialog: () => ({
      finishOrders: [
        ...[5, 3, 6, 3, 4, 6, 4].map((reward, i) => ({ basketId: 10 + (i % 2), reward, exp: 26 })),
        { basketId: TEA, reward: TEA_MONEY, exp: 0 },
      ],
    }),
  },
  scenes: {
    bricks: shift(0),
    bricksWondering: shift(0, undefined, {}, ({ gameController: { player, basketPos } }) => {
      // Index 0 is the middle place for hurried baskets, so index 1 is a place at the side.
      player.node.setPosition(basketPos[1]!.x, basketPos[1]!.y + 30);
    }),
    bricksMaster: shift(20_000),
    bricksCart: uses(CART, 4),
    bricksPannier: uses(PANNIER, 0),
    bricksFlooded: shift(5000, 'vMoveBrickGameDialogV2ForBreak', { bTakeBrick: true, bUseGlove: true }),
  },
} satisfies Samples;
