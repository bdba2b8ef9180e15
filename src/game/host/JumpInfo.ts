import { Const } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** Another game that the channel leads to. */
export interface JumpInfo {
  /** Without one it can only be looked at. */
  index?: number | string;
  /** Of its picture. */
  url?: string;
  /** Rewards for trying the other game. */
  rewards?: [itemId: number, amount: number][];
  bReceived?: boolean;
  appName?: string;
}
export interface JumpList {
  type?: string;
  jumpInfo?: JumpInfo[];
}

export const REWARD = 'reward';
export const askForGames = (): void => game.mgrSdk.openJump(String(Const.gameId), REWARD);
/** The address comes from outside: it is only ever a picture. */
export const pictureOf = ({ url = '' }: JumpInfo): string => (/^https?:\/\//.test(url) ? url : '');
