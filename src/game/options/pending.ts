/** Until options do something: the row is only read. */
export const GameProxy = { useOption: (_row: object | undefined, _npcTag?: string, _extra?: object | null): void => {} };
declare module '@/zvframework/game' {
  interface Game {
    GameProxy: typeof GameProxy;
  }
}
