import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { ViewBase } from '@/zvframework/view/ViewBase';

/** Another game that the channel recommends. */
export interface JumpEntry {
  index: number | string;
  /** Address of the game's picture. */
  url: string;
  rewards?: unknown[];
  bReceived?: boolean;
  appName?: string;
}
const GAME_ID = '1';

/** Asks the host for other games, and calls `fill` with each answer that names some. */
export function askForGames(view: ViewBase, fill: (games: JumpEntry[]) => void): void {
  MsgHandler.registerListeners(view, {
    MSG_SDK_OPEN_JUMP_RESULT: ({ code, jumpInfo = [] }) => {
      if (code === 1 && jumpInfo.length > 0) fill(jumpInfo);
    },
  });
  game.mgrSdk.openJump(GAME_ID, 'list');
}
export const jumpTo = ({ index }: JumpEntry): void => game.mgrSdk.jumpOtherGame(index, 'reward');
