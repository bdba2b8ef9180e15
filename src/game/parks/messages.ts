/*
 * Declares the park messages and their payloads, for typed sending and receiving.
 */
import type { GridChange } from './mgrParkDecoration';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_PARK_CUR_GRID_CHANGE: undefined;
    MSG_PARK_GRID_DEC_CHANGE: GridChange;
    MSG_PARK_IS_CLEAN: undefined;
  }
}
