import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { DialogBase } from '@/zvframework/view/DialogBase';

/** Activities of the player that viewers can see. Each line in the tables belongs to one of them, or to any. */
export const LIVE_PLAY_STATE = { noraml: 0, fish: 1, forest: 2, ranch: 3, farm: 4, move_brick: 5, new_area: 6, security: 7, home: 8 } as const;
export type LivePlayState = (typeof LIVE_PLAY_STATE)[keyof typeof LIVE_PLAY_STATE];

const isOpen = (...views: string[]): boolean => views.some((view) => view in DialogBase.CUR_VIEWS);

/** Tests for the activities. The last one that holds counts, so that looking at a house comes before the patrol around it. */
const tests: readonly (readonly [LivePlayState, () => boolean])[] = [
  [LIVE_PLAY_STATE.fish, () => GameController.ins?.role?.parts.fishing.isFishing() ?? false],
  [LIVE_PLAY_STATE.forest, () => isOpen('vFellingDialog')],
  [LIVE_PLAY_STATE.ranch, () => game.mgrRanch.isStayInRanch()],
  [LIVE_PLAY_STATE.farm, () => game.mgrFarm.isStayInFarm()],
  [LIVE_PLAY_STATE.move_brick, () => isOpen('vMoveBrickGameDialogV2', 'vMoveBrickGameDialogV2ForBreak')],
  [LIVE_PLAY_STATE.new_area, () => game.mgrMapBuild.isStayInNewMap()],
  [LIVE_PLAY_STATE.security, () => game.mgrSecurityGuard.isWorking()],
  [LIVE_PLAY_STATE.home, () => isOpen('vHouseBrowsingDialog')],
];
export const playStateNow = (): LivePlayState => tests.findLast(([, holds]) => holds())?.[0] ?? LIVE_PLAY_STATE.noraml;
