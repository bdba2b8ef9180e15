/**
 * Adds the messages about pits and ores, with their payloads, to MsgHandler.
 */
export {};

type DivideId = number;
type MapItemId = number;

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_DELETE_PIT: { divideId: number };
    MSG_EXPOSE_ORE: undefined;
    MSG_NEW_ORE: MapItemId;
    MSG_NEW_PIT: DivideId;
  }
}
