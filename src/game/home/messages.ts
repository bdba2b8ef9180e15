/**
 * Declares the message of a meal, which carries no data.
 */
export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_EAT_SOMETHING: undefined;
  }
}
