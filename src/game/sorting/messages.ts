/**
 * Adds three messages that carry no data to the message types.
 */
export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_RESUME_DIVERSION_TIME_SCALE: undefined;
    MSG_SEND_DIVERSION_GUIDE_GOODS1: undefined;
    MSG_SEND_DIVERSION_GUIDE_GOODS2: undefined;
  }
}
