/*
 * Types the litter messages; taken litter travels whole, as its record is already deleted.
 */
import type { Garbage } from './mgrGarbage';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_NEW_GARBAGE: Garbage['uuid'];
    MSG_TAKE_GARBAGE: Garbage;
  }
}
