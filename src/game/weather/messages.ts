export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    SHAKE_TREE_CAT: { catId: number; x: number; y: number };
  }
}
