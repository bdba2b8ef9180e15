/** Until the stories are built: nothing is performed. */
export const mgrPerform = { isPerforming: (_name?: string): boolean => false, updatePerforming: (_dt: number): void => {} };
/** Until they can be told: each is over at once. */
export const mgrStory = {
  playStory: (_storyId: number, _extraContent?: string | null, _extraOptions?: null, callback?: (option: number) => void): void => callback?.(1),
};
declare module '@/zvframework/game' {
  interface Game {
    mgrPerform: typeof mgrPerform;
    mgrStory: typeof mgrStory;
  }
}
