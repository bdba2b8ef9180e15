/** Until the game knows gift codes of its own: the host is asked. */
export const mgrLocalCdk = {
  useCdk: (_code: string): { code: 'none' | 'taked' | 'successful'; rewards: { itemId: number; amount: number }[] } => ({
    code: 'none',
    rewards: [],
  }),
};
declare module '@/zvframework/game' {
  interface Game {
    mgrLocalCdk: typeof mgrLocalCdk;
  }
}
