import { Const } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** Another game on the same channel. */
export interface JumpInfo {
  /** Without one, the game can't be started from here. */
  index?: number | string;
  /** Address of its picture. */
  url?: string;
  /** Rewards for trying the other game. */
  rewards?: [itemId: number, amount: number][];
  bReceived?: boolean;
  appName?: string;
}

export const REWARD = 'reward';
export const askForGames = (): void => game.mgrSdk.openJump(String(Const.gameId), REWARD);
/** The address comes from outside: only web addresses are loaded. */
export const pictureOf = ({ url = '' }: JumpInfo): string => (/^https?:\/\//.test(url) ? url : '');
