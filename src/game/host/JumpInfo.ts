import { Const } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** Another game that the host offers. */
export interface JumpInfo {
  /** Undefined if that game can't be started from here. */
  index?: number | string;
  /** Address of its picture. */
  url?: string;
  /** Items for trying that game. */
  rewards?: [itemId: number, amount: number][];
  bReceived?: boolean;
  appName?: string;
}

export const REWARD = 'reward';
export const askForGames = (): void => game.mgrSdk.openJump(String(Const.gameId), REWARD);
/** The host names the address, so only web addresses are loaded. */
export const pictureOf = ({ url = '' }: JumpInfo): string => (/^https?:\/\//.test(url) ? url : '');
